using System.Numerics;

namespace Shanmen.Game.Battle;

/// <summary>
/// What a hero performs, written as steps in time: effects, hits, sounds, leaps. Whatever it starts or shows hangs on its
/// own stage, so it can be cut off at any moment; only strokes that have left the hero still land. Times are seconds of
/// game time, places are offsets in field units.
/// </summary>
public abstract class Choreography : Component
{
    /// <summary>Page pixels above the ground at which names and bars begin to cover the field.</summary>
    const float HighestAim = 240;

    /// <summary>Owns the steps that are still to come.</summary>
    sealed class Steps : Component;

    public int ID;
    public Hero hero = null!;

    string[] parameters = [];
    Node? stage;
    Steps? steps;
    Tween? move;
    bool isRunning, isCut;
    /// <summary>The hero isn't where the line-up has him, or can't be seen.</summary>
    bool isAway;

    protected static LevelManager Runner => LevelManager.Instance;

    /// <summary>Everything that the performance shows hangs here.</summary>
    protected Node Stage => stage!;

    public virtual void Init(int id, Hero hero)
    {
        ID = id;
        this.hero = hero;
    }

    /// <summary>The performance: tells what happens now and later, and ends with <see cref="EndAfter"/>.</summary>
    protected abstract void Play();

    /// <summary>The four parameters at the hero's level, as texts.</summary>
    protected abstract string[] ReadParameters();

    /// <summary>Whether the hero is at it; meanwhile he does nothing else.</summary>
    protected abstract bool IsBusy { set; }

    /// <summary>The regular end drops the steps that are still to come. Otherwise they play out.</summary>
    protected virtual bool EndsAllSteps => false;

    public void UseSkill()
    {
        Cut();
        IsBusy = true;
        parameters = ReadParameters();
        stage ??= Runner.skillEffectParent.Add(GetType().Name);
        stage.SetParent(Runner.GetEffectParent(hero.tier));
        steps ??= stage.Add("steps").Add<Steps>();
        isRunning = true;
        Play();
    }

    /// <summary>
    /// The regular end. Effects that loop fade away. A kind that changed anything else undoes it here, also when it is cut off.
    /// </summary>
    public virtual void EndSkill()
    {
        IsBusy = isRunning = false;
        if (EndsAllSteps) Stop();
        if (stage is not { Alive: true }) return;
        foreach (var node in stage.Children.ToArray())
            if (node.Get<PooledEffect>() is { Stays: true } effect) effect.End();
    }

    /// <summary>Ends it at once: no further step, no effect, and the hero stands in his place.</summary>
    protected void Cut()
    {
        isCut = true;
        if (isRunning) EndSkill();
        isCut = false;
        Stop();
        if (stage is { Alive: true })
            foreach (var node in stage.Children.ToArray())
                if (node != steps!.Node) ObjectPool.Instance?.Unspawn(node);
        if (!isAway) return;
        isAway = false;
        move?.Kill();
        hero.Stand();
    }

    /// <summary>Drops the steps that are still to come.</summary>
    protected void Stop() => steps?.Node.StopAll();

    protected override void Destroyed()
    {
        Cut();
        stage?.Destroy();
    }

    // ---- parameters, counted from 1

    protected float Number(int parameter) => Tools.ToFloat(parameters[parameter - 1]);
    protected int Whole(int parameter) => Tools.ToInt(parameters[parameter - 1]);
    protected string Text(int parameter) => parameters[parameter - 1];

    // ---- when

    protected void After(float seconds, Action step) => Every(seconds, 1, step);

    /// <summary>After each interval, so many times; less than one is never.</summary>
    protected void Every(float seconds, int times, Action step)
    {
        if (times > 0 && !isCut && Stage.Alive) App.Timers.AddTimeTask(step, seconds, times, owner: steps);
    }

    /// <summary>Now, then after each interval, so many times in all.</summary>
    protected void NowAndEvery(float seconds, int times, Action step)
    {
        if (times < 1) return;
        step();
        Every(seconds, times - 1, step);
    }

    /// <summary>A stroke that is under way: it lands even when the performance is cut off meanwhile.</summary>
    protected static void LandAfter(float seconds, Action stroke) => Runner.LandAfter(seconds, stroke);

    protected void EndAfter(float seconds) => After(seconds, EndSkill);

    // ---- where

    protected Vector2 AtHero(float x, float y) => hero.Node.WorldPosition + WorldUnit.At(x, y);

    /// <inheritdoc cref="LevelManager.AtEnemy"/>
    protected static Vector2 AtEnemy(float x, float y) => Runner.AtEnemy(x, y);

    /// <summary>The top of its head, but never so high that names and bars lie over it.</summary>
    protected static Vector2 EnemyTop
    {
        get
        {
            var height = Runner.EnemyHeight;
            // It looks left, and leans forward.
            return Runner.enemySite.WorldPosition + new Vector2(-0.14f * height, Math.Min(height, HighestAim));
        }
    }

    // ---- what

    /// <summary>Shows an effect. One that loops stays until the end, the others go when they have been shown.</summary>
    protected PooledEffect? Show(string effect, Vector2 at) => isCut ? null : PooledEffect.Show(effect, stage, at);

    /// <summary>The same, turned and stretched towards a point; what flies in it gets there.</summary>
    protected PooledEffect? Show(string effect, Vector2 at, Vector2 aim)
    {
        var shown = Show(effect, at);
        shown?.AimAt(aim);
        return shown;
    }

    /// <summary>Shows the effect of a stroke that is under way; see <see cref="LandAfter"/>.</summary>
    protected PooledEffect? ShowStroke(string effect, Vector2 at) => PooledEffect.Show(effect, Runner.GetEffectParent(hero.tier), at);

    /// <summary>Shows an effect that goes with a figure.</summary>
    protected PooledEffect? ShowOn(Component figure, string effect, float x, float y)
    {
        var shown = Show(effect, figure.Node.WorldPosition + WorldUnit.At(x, y));
        shown?.Follow(figure);
        return shown;
    }

    /// <summary>Hits the enemy with so many percent of the soldiers' damage. False when nobody stands there.</summary>
    protected static bool Hit(float percent) =>
        Runner.enemy is { } enemy && enemy.HitBySkill(StaticData.GetAllSoldierHarm() * (int)percent / 100);

    /// <summary>Silent while the field marches on, when nothing is seen either.</summary>
    protected static void Sound(string name)
    {
        if (Runner.isShowSkillEffect) AudioManager.Play(name);
    }

    /// <summary>The hero leaps to a point of the page, in front of everybody; see <see cref="Return"/>.</summary>
    protected Tween Dash(Vector2 to, float seconds)
    {
        isAway = true;
        move?.Kill();
        hero.Node.SetParent(Runner.HeroRow(1), keepWorld: true);
        return move = hero.Node.MoveWorldTo(to, seconds);
    }

    /// <summary>The hero leaps back to his place in the line-up.</summary>
    protected void Return(float seconds) => Dash(hero.Home, seconds).OnComplete(() =>
    {
        isAway = false;
        hero.Stand();
    });

    /// <summary>The hero is gone in a puff, until he appears elsewhere.</summary>
    protected void Vanish()
    {
        isAway = true;
        Show("effect_chuansong_1", AtHero(0, 0.2f));
        After(Hero.PuffSeconds, () => hero.Node.Alpha = 0);
    }

    /// <summary>A puff opens at a point of the page, and there he stands, in front of everybody.</summary>
    protected void Appear(Vector2 at, float size = 1)
    {
        hero.Node.SetParent(Runner.GetEffectParent(hero.tier));
        hero.Node.Index = 0;
        hero.Node.WorldPosition = at;
        hero.Node.Scale = new Vector2(size);
        OpenPuff(() => hero.Node.Alpha = 1);
    }

    /// <summary>The same in his place in the line-up.</summary>
    protected void AppearAtHome()
    {
        hero.Stand();
        OpenPuff(() =>
        {
            isAway = false;
            hero.Node.Alpha = 1;
        });
    }

    void OpenPuff(Action stands)
    {
        hero.Node.Alpha = 0;
        Show("effect_chuansong_2", AtHero(0, 0.2f));
        After(Hero.PuffSeconds, stands);
    }
}
