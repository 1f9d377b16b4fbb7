using System.Numerics;

namespace Shanmen.Game;

/// <summary>
/// What a hero performs, written as steps in time: effects, hits, sounds, leaps. Whatever it starts or shows hangs on its
/// own stage, so it can be cut off at any moment and leaves nothing behind. Times are seconds of game time, places are
/// offsets in field units.
/// </summary>
public abstract class Choreography : Component
{
    /// <summary>Height of a large boss in page pixels, and the share of it below which nobody counts as smaller.</summary>
    const float Tall = 300, Smallest = 0.55f;
    static readonly Color HitColor = new(255, 131, 131);

    /// <summary>Owns the steps that are still to come.</summary>
    sealed class Steps : Component;

    public int ID;
    public Hero hero = null!;

    string[] parameters = [];
    Node? stage;
    Steps? steps;
    Tween? move;
    bool isRunning, isCut;
    float share = 1;

    protected static LevelManager Runner => LevelManager.Instance;

    /// <summary>Everything that the performance shows hangs here.</summary>
    protected Node Stage => stage!;

    public virtual void Init(int id, Hero hero) => (ID, this.hero) = (id, hero);

    /// <summary>The performance: tells what happens now and later, and ends with <see cref="EndAfter"/>.</summary>
    protected abstract void Play();

    /// <summary>The four parameters at the hero's level, as texts.</summary>
    protected abstract string[] ReadParameters();

    public void UseSkill()
    {
        Cut();
        parameters = ReadParameters();
        stage ??= Runner.skillEffectParent.Add(GetType().Name);
        stage.SetParent(Runner.GetEffectParent(hero.tier));
        steps ??= stage.Add("steps").Add<Steps>();
        isRunning = true;
        Play();
    }

    /// <summary>
    /// The regular end. Effects that loop fade away; what is under way plays out. A kind that changed anything else undoes
    /// it here, also when it is cut off.
    /// </summary>
    public virtual void EndSkill()
    {
        isRunning = false;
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
        if (move is null) return;
        move.Kill();
        move = null;
        hero.Stand();
    }

    /// <summary>Drops the steps that are still to come.</summary>
    protected void Stop() => steps?.Node.EndLoan();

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
        if (times > 0 && !isCut) App.Timers.AddTimeTask(step, seconds, times, owner: steps);
    }

    /// <summary>Now, then after each interval, so many times in all.</summary>
    protected void NowAndEvery(float seconds, int times, Action step)
    {
        if (times < 1) return;
        step();
        Every(seconds, times - 1, step);
    }

    protected void EndAfter(float seconds) => After(seconds, EndSkill);

    // ---- where

    protected Vector2 AtHero(float x, float y) => hero.Node.WorldPosition + WorldUnit.At(x, y);

    /// <summary>Offsets are those of a large boss; on a smaller enemy the same place lies nearer to its feet.</summary>
    protected Vector2 AtEnemy(float x, float y)
    {
        if (Runner.enemy is { } enemy) share = Math.Clamp(enemy.Height / Tall, Smallest, 1);
        return Runner.enemySite.WorldPosition + WorldUnit.At(x, y) * share;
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

    /// <summary>Shows an effect that goes with a figure.</summary>
    protected PooledEffect? ShowOn(Component figure, string effect, float x, float y)
    {
        var shown = Show(effect, figure.Node.WorldPosition + WorldUnit.At(x, y));
        shown?.Follow(figure);
        return shown;
    }

    /// <summary>Hits the enemy with so many percent of the soldiers' damage. False when nobody stands there.</summary>
    protected static bool Hit(float percent) =>
        Runner.enemy is { } enemy && enemy.Hit(StaticData.GetAllSoldierHarm() * (int)percent / 100, 90, HitColor);

    /// <summary>Silent while the field marches on, when nothing is seen either.</summary>
    protected static void Sound(string name)
    {
        if (Runner.isShowSkillEffect) AudioManager.Play(name);
    }

    /// <summary>The hero leaps to a point of the page, in front of everybody; see <see cref="Return"/>.</summary>
    protected Tween Dash(Vector2 to, float seconds)
    {
        move?.Kill();
        hero.Node.SetParent(Runner.row1, keepWorld: true);
        return move = hero.Node.MoveWorldTo(to, seconds);
    }

    /// <summary>The hero leaps back to his place in the line-up.</summary>
    protected void Return(float seconds) => Dash(hero.Home, seconds).OnComplete(() =>
    {
        move = null;
        hero.Stand();
    });
}
