namespace Shanmen.Game.Tests;

/// <summary>A player in the store, who scrolls to what he taps.</summary>
static class Shopper
{
    public const string Panel = "UIStorePanel", GoodsPop = "UICongarGetPop";
    public const int Ingots = 10_000;

    public static PlayerInfo Player => GameData.PlayerInfo;

    /// <summary>Half the way through the game, with full pockets and a battle that brings no gold meanwhile.</summary>
    public static TestGame Enter(string? folder = null, int seed = 1, Action<PlayerInfo>? player = null)
    {
        var game = new TestGame(folder, seed, player: record =>
        {
            MidGame.Fill(record);
            GameData.Diamond = Ingots;
            record.NowMissionIndex = StaticData.Rows<MainTaskEarly>().Last(task => task.MainTaskTypes == "挑战关卡").MainTaskID;
            player?.Invoke(record);
        });
        game.VisitStore();
        return game;
    }

    public static void VisitStore(this TestGame game)
    {
        game.ClosePopUps();
        game.Tap("UIMainPanel/shop");
        game.Run(2);
    }

    static void ClosePopUps(this TestGame game)
    {
        UIManager.Instance.HideAllPopUp();
        game.Run(0.5);
        // This one comes back until it is answered.
        if (game.Shows("UIOffLineRewardPop")) game.Tap("UIOffLineRewardPop/closeBtn");
        UIManager.Instance.HideAllPopUp();
    }

    public static T[] Tiles<T>() where T : Component => [.. UIStorePanel.Instance.Node.All<T>().Where(static tile => tile.Running)];

    /// <summary>Taps a tile, or one of its buttons.</summary>
    public static void Tap(this TestGame game, Component tile, string? button = null)
    {
        var node = button is null ? tile.Node : tile.Node.Seek(button)!;
        Assert.True(node.ActiveInTree, $"{node} isn't shown.");
        Tiles<ScrollView>().FirstOrDefault()?.ScrollTo(node);
        game.Tap(GuideView.MiddleOf(node));
    }

    public static string Words(this Component tile, string part) =>
        string.Concat(tile.Node.Seek(part)!.All<Label>().Where(static label => label.Running).Select(static label => label.Text));

    public static void TakeGoods(this TestGame game)
    {
        game.Run(0.4);
        game.Tap(GoodsPop + "/yesBtn");
    }

    public static void TakeGear(this TestGame game)
    {
        game.Tap("UIOpenBoxPop/jumpBtn");
        game.Tap("UIGetNewEquipPop/yesBtn");
        if (game.Shows("UIGetNewEquipPop")) game.Tap("UIGetNewEquipPop/skipBtn");
    }

    public static void Wait(this TestGame game, long seconds)
    {
        game.App.RegainFocus(seconds);
        game.Run(1.1);
        game.ClosePopUps();
    }
}
