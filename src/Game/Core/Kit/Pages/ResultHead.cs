using System.Numerics;

namespace Shanmen.Game;

/// <summary>The head of a result page, which says how the fight has ended. It lands whenever it shows.</summary>
public sealed class ResultHead : Component
{
    public enum Result { Victory, Defeat, Draw }

    const float FromScale = 1.4f, LandSeconds = 0.25f;

    [Node] Node rays;
    [Node] Image emblem;
    [Node] WordArt verdict;

    public Result Outcome
    {
        get;
        set
        {
            field = value;
            // Set by a layout before its parts exist; shown when it wakes.
            if (emblem is not null) Dress();
        }
    }

    public void Fill(bool won) => Outcome = won ? Result.Victory : Result.Defeat;

    protected override void Enabled()
    {
        Dress();
        emblem.Node.KillTweens();
        emblem.Node.Scale = new Vector2(FromScale);
        // On real time, because the fight behind it may stand still.
        emblem.Node.ScaleTo(1, LandSeconds).SetEase(Ease.OutBack).OnRealTime();
    }

    void Dress()
    {
        rays.Active = Outcome == Result.Victory;
        (emblem.Sprite, verdict.Word) = Outcome switch
        {
            Result.Victory => ("ColiseumPanel/Title_Victory", "result-victory"),
            Result.Defeat => ("ColiseumPanel/Title_Fail", "result-defeat"),
            _ => ("ColiseumPanel/Title_Draw", "result-draw"),
        };
    }
}
