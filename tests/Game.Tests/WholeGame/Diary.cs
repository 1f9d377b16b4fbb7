using Shanmen.Game.Balance;
using Shanmen.Game.Store;
using static System.FormattableString;

namespace Shanmen.Game.Tests;

/// <summary>Notes when a player was taught, told or offered something that he hadn't asked for, and how long he was free before.</summary>
sealed class Diary
{
    /// <summary>These come when there is something to raise, or begin the game, and have no feature of their own.</summary>
    static readonly GuideType[] withoutFeature = [GuideType.StartGameGuide, GuideType.EquipStarGuide, GuideType.HeroStarGuide];

    readonly Calendar calendar;
    readonly Dictionary<FunctionType, double> breaths = [];
    string? shown;
    double freeSince, taughtUntil = double.NegativeInfinity;

    public Diary(Newcomer newcomer)
    {
        calendar = newcomer.Calendar;
        newcomer.Hands.Waited += Look;
    }

    public List<string> Lines { get; } = [];

    /// <summary>The features that have opened, with the seconds since the last lesson about another one.</summary>
    public IReadOnlyDictionary<FunctionType, double> Breaths => breaths;

    void Look()
    {
        var player = GameData.PlayerInfo;
        var now = calendar.Played;
        foreach (var feature in player.FunctionTypes) breaths.TryAdd(feature, now - taughtUntil);
        if (Guides.IsRunning && !withoutFeature.Contains(player.GuideState.type)) taughtUntil = now;

        var next = Guides.IsRunning ? $"{player.GuideState.type}" : UnaskedFor?.GetType().Name;
        if (next != shown && next is not null)
            Lines.Add(Invariant($"minute {now / 60:0.0}, level {player.MaxLevel}: {next} after {now - freeSince:0} s of free play"));
        shown = next;
        if (next is not null) freeSince = now;
    }

    static UIBase? UnaskedFor => UIManager.Instance.AllUIs.Values.FirstOrDefault(static screen =>
        screen is { Active: true, Layer: UIType.PopUp } and not DrawPop && Wanderer.ComesByItself(screen));
}
