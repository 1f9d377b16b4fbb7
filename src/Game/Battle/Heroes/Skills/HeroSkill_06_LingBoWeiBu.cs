namespace Shanmen.Game.Battle;

/// <summary>
/// He rushes around the enemy so fast that his images stay behind. As long as his array lies under it, the enemy stuns
/// itself with each blow, and so does each tap of the player; in the end he strikes once.
/// </summary>
public sealed class HeroSkill_06_LingBoWeiBu : HeroSkill
{
    const float RushFrom = 0.5f, RushUntil = 1.5f, LeapSeconds = 0.1f, ReturnSeconds = 0.2f;

    int next;

    protected override void Play()
    {
        var percent = Whole(1);
        var seconds = Math.Max(2, Whole(3));
        hero.skillTime = 2;
        hero.isLoopSkill = true;
        next = 0;
        After(0.3f, () =>
        {
            ShowOn(hero, "effect_duangongzi_1", 0, 0.5f);
            Runner.lingboWeiBuDebuff = true;
            Runner.lbwbAttackValue = percent;
        });
        After(RushFrom, () =>
        {
            Sound("xk6_attack1");
            NowAndEvery(LeapSeconds, (int)MathF.Round((RushUntil - RushFrom) / LeapSeconds), Rush);
        });
        After(1, () => Show("effect_duangongziattack01", AtEnemy(0, 0)));
        After(RushUntil, () =>
        {
            EndGesture();
            hero.anim.SetDir(isLeft: true);
            Return(ReturnSeconds);
        });
        EndAfter(seconds);
        After(seconds + 0.2f, () =>
        {
            if (Hit(percent)) Show("effect_duangongziattack01-1", AtEnemy(0, 1));
        });
    }

    void Rush()
    {
        var place = Runner.lbwbPos[next];
        next = (next + 1) % Runner.lbwbPos.Length;
        AfterImage.Of(hero.anim.Figure, Stage);
        hero.anim.SetDir(place.Name.Contains("_Left"));
        Dash(place.WorldPosition, LeapSeconds);
        Gesture();
    }

    public override void EndSkill()
    {
        base.EndSkill();
        EndGesture();
        Runner.lingboWeiBuDebuff = false;
    }
}
