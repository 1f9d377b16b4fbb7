using Shanmen.Game.Balance;

namespace Shanmen.Game.Tests;

/// <summary>What the newcomer does on one of the screens. It begins in the battle, and may end anywhere.</summary>
abstract class Visit(Newcomer newcomer)
{
    protected const string Store = nameof(UIStorePanel);

    protected Newcomer Newcomer => newcomer;
    protected Hands Hands => newcomer.Hands;
    protected TestGame Game => Hands.Game;
    protected Calendar Calendar => newcomer.Calendar;
    protected static PlayerInfo Player => GameData.PlayerInfo;
    protected static UIGamePanel Page => UIGamePanel.Instance;

    /// <summary>There is something to do there.</summary>
    public abstract bool IsDue { get; }

    public abstract void Make();

    protected static bool Has(FunctionType feature) => Features.IsOpen(feature);

    protected static bool Knows(GuideType tutorial) => Player.GuideTypes.Contains(tutorial);

    /// <summary>He keeps ingots for the day's cultivations and for the next bond.</summary>
    protected static bool CanSpare(int ingots) => GameData.IsHaveDiamond(ingots + AveragePlayer.Reserve + (Bonding.Next?.Cost ?? 0));

    /// <summary>Does it again as long as it works, and so often at most.</summary>
    protected static void Repeat(int atMost, Func<bool> action)
    {
        for (var done = 0; done < atMost && action();) done++;
    }

    protected bool OpenStore(StoreTab tab)
    {
        if (!Game.Shows(Store)) Hands.Take("UIMainPanel/shop");
        return Hands.Take(Hands.All<Toggle>(Store, "tabs").ElementAtOrDefault(tab - StoreTab.Goods));
    }

    /// <summary>Opens a screen by a button of the battle's column, which may be scrolled away or folded.</summary>
    protected bool OpenBySideButton(Button button, string stayIn = "")
    {
        if (!Hands.Reach(button.Node)) Hands.Tap(Page.switchBtn.Node);
        return Hands.Take(button.Node, stayIn);
    }
}
