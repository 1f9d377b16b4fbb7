using System.Numerics;

namespace Shanmen.Game.Tests;

/// <summary>A player who does what he is asked to and nothing else: he taps where the finger points, goes on, and closes what is announced.</summary>
sealed class Pupil(TestGame game)
{
    /// <summary>Seconds between two taps.</summary>
    const double Pause = 0.2;

    static UIGuidePanel? Overlay => UIManager.Instance.GetBase<UIGuidePanel>();

    /// <summary>Where he would tap now, seen from the page's middle.</summary>
    public Vector2? Asked =>
        game.Shows("UIGuidePanel/shade") ? null
        : game.Find("UIGuidePanel/goOn") is not null ? Vector2.Zero
        : game.Find("UIGuidePanel/pointer") is { } finger ? finger.WorldPosition
        : (game.Find("UIUnlockPop/sureBtn") ?? game.Find("UIUnlockPanel/go")) is { } button ? GuideView.MiddleOf(button)
        : null;

    /// <summary>What he does of his own accord: he calls the boss, spends his gold, and taps the enemy.</summary>
    Vector2 OwnWish => GuideView.MiddleOf(game.Find("UIGamePanel/ChallengeBtn")
        ?? (game.Find("PlantItem/upgrade") is { } upgrade && !game.Shows("PlantItem/upgrade/upgradeBlack") ? upgrade : UIGamePanel.Instance.clickHarmBtn.Node));

    /// <summary>Plays until something holds.</summary>
    public void Follow(Func<bool> until, double atMost, string what)
    {
        var next = 0.0;
        game.RunUntil(() =>
        {
            if (until()) return true;
            if (game.App.Clock.Time < next) return false;
            next = game.App.Clock.Time + Pause;
            if (Asked is { } at) game.Tap(at);
            else if (!GuideManager.isDoing) game.Tap(OwnWish);
            return until();
        }, atMost, what);
    }
}
