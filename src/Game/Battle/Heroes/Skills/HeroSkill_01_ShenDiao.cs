namespace Shanmen.Game.Battle;

/// <summary>Eagles fall upon the enemy, in turn from the left and from the right.</summary>
public sealed class HeroSkill_01_ShenDiao : HeroSkill
{
    /// <summary>How far apart the two sides are, and by how much one may start lower than another.</summary>
    const float FieldWidth = 10, DeepestStart = 3;
    const float FlightSeconds = 0.5f;
    const int Cries = 2;

    int launched;

    protected override void Play()
    {
        App.Current.Log.Info("使用了技能");
        var percent = Number(1);
        var interval = Number(2);
        var seconds = Number(3);
        launched = 0;
        NowAndEvery(interval, Math.Max(1, (int)(seconds / interval)), () => Launch(percent));
        EndAfter(seconds);
    }

    void Launch(float percent)
    {
        if (launched < Cries) Sound("xk_attack1");
        Gesture();
        // The first of each side starts from the top.
        var low = launched < 2 ? 0 : App.Random.NextSingle() * DeepestStart;
        var from = Runner.left3.WorldPosition + WorldUnit.At(launched % 2 * FieldWidth, -low);
        launched++;
        ShowStroke("bullet_01_shendiao", from)?.AimAt(AtEnemy(0, 1.5f));
        LandAfter(FlightSeconds, () => Hit(percent));
    }

    public override void EndSkill()
    {
        base.EndSkill();
        EndGesture();
    }
}
