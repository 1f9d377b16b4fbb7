using System.Numerics;

namespace Shanmen.Game.Tests;

/// <summary>
/// A player who does what he is asked to and nothing else: he taps and drags as the finger shows, goes on, and closes what is announced.
/// </summary>
sealed class Pupil(TestGame game)
{
    /// <summary>Seconds between two taps.</summary>
    const double Pause = 0.2;

    /// <summary>What anybody would tap in a step that shows no finger, the first that can be reached.</summary>
    static readonly string[] obvious =
    [
        "UIUnlockPop/sureBtn",
        "UIUnlockPanel/closeBtn",
        "UIUnlockTreasurePop/closeBtn",
        "UITreasureUpPop/closeBtn",
        "UIGetNewMijiPop/sureBtn",
        "UIArenaNamePop/confirm",
        "UIArenaResult/sureBtn",
        "UISwichEquipPop/sureBtn",
        "UIForgeBuffSurePop/sureBtn",
        "UIGetNewEquipPop/yesBtn",
        "UIUpStarBuffSurePop/sureBtn",
        "UIShouChongPanel/closeBtn",
        "UILiBaoShowPanel/cancelBtn",
        "UIYueKaPop/closeBtn",
        "UIStoreBuyItemPop/closeBtn",
        "UIEctypePointResultPop/winBtn",
        "UIEctypePointResultPop/failBtn",
    ];

    static UIGuidePanel? Overlay => UIManager.Instance.GetBase<UIGuidePanel>();

    /// <summary>Does what he is asked to; false when nothing is.</summary>
    public bool Obey()
    {
        if (game.Shows("UIGuidePanel/shade")) return false;
        if (game.Shows("UIGuidePanel/goOn")) game.Tap(Vector2.Zero);
        else if (Overlay?.Drag is var (from, to)) game.Drag(from, to);
        else if (game.Find("UIGuidePanel/pointer") is { } finger)
        {
            if (IsRough) Flick(finger.WorldPosition);
            game.Tap(finger.WorldPosition);
        }
        else if (obvious.Select(game.Find).FirstOrDefault(game.CanTap) is { } button) game.Tap(GuideView.MiddleOf(button));
        else return false;
        return true;
    }

    /// <summary>He flicks up or down what he is to tap, and turns the wheel over it, before he taps it.</summary>
    public bool IsRough { get; init; }

    void Flick(Vector2 at)
    {
        var way = new Vector2(0, at.Y > 0 ? -300 : 300);
        game.Drag(at, at + way, steps: 3);
        game.App.Input.Send(PointerPhase.Wheel, at, Math.Sign(way.Y));
        game.Run(Pause);
    }

    /// <summary>What he does of his own accord: he leaves hall and arena, calls the boss, spends his gold, and taps the enemy.</summary>
    Vector2 OwnWish => GuideView.MiddleOf(
        game.Find(game.Shows("UITrainPanel") || game.Shows("UIColiseumPanel") ? "UIMainPanel/battle" : "UIGamePanel/ChallengeBtn")
        ?? (game.Find("PlantItem/upgrade") is { } upgrade && !game.Shows("PlantItem/upgrade/upgradeBlack")
            ? upgrade
            : UIGamePanel.Instance.clickHarmBtn.Node));

    /// <summary>Plays until something holds.</summary>
    public void Follow(Func<bool> until, double atMost, string what)
    {
        var next = 0.0;
        game.RunUntil(() =>
        {
            if (until()) return true;
            if (game.App.Clock.Time < next) return false;
            next = game.App.Clock.Time + Pause;
            if (!Obey() && !Guides.IsRunning) game.Tap(OwnWish);
            return until();
        }, atMost, what);
    }

    /// <summary>Follows the tutorial that has this step until it begins.</summary>
    public void FollowTo<TStep>(TStep step, double atMost = 60) where TStep : struct, Enum =>
        Follow(() => IsIn(step), atMost, $"The step {step} of {TypeOf<TStep>()}");

    /// <summary>Follows a tutorial to its end.</summary>
    public void Learn(GuideType type, double atMost = 120) => Follow(() => Knows(type), atMost, $"The end of {type}");

    /// <summary>
    /// Follows a tutorial to its end, though the game is killed once in every step, so many seconds after that began. Returns
    /// the steps in which it was. The game needs a save folder.
    /// </summary>
    public List<TStep> LearnBetweenKills<TStep>(double after = 0, double atMost = 120) where TStep : struct, Enum
    {
        var type = TypeOf<TStep>();
        var left = Enum.GetValues<TStep>().ToList();
        var cutOff = new List<TStep>();
        while (true)
        {
            Follow(() => Knows(type) || left.Exists(IsIn), atMost, $"What follows {string.Join(' ', cutOff)} of {type}");
            if (Knows(type)) return cutOff;
            cutOff.Add(left.Find(IsIn));
            left.Remove(cutOff[^1]);
            var until = game.App.Clock.Time + after;
            Follow(() => Knows(type) || game.App.Clock.Time >= until, after + 1, "The kill");
            GameData.SaveDataImmediate(isAsync: false);
            game.KillAndRestart();
        }
    }

    static bool Knows(GuideType type) => GameData.PlayerInfo.GuideTypes.Contains(type);

    /// <summary>A tutorial's steps are named within its class.</summary>
    static GuideType TypeOf<TStep>() => Enum.Parse<GuideType>(typeof(TStep).DeclaringType!.Name);

    static bool IsIn<TStep>(TStep step) where TStep : struct, Enum =>
        Guides.Runs(TypeOf<TStep>()) && GuideManager.Step == (int)(object)step;
}
