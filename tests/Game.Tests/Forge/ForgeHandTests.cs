/*
 * Checks what the player's own hand does to the stones in the forge: merging, swapping, moving and
 * discarding them by drag, and making new ones at the cart. Each game test sets out a row of
 * stones with Open, plays through drags and taps, then compares the record with what the screen
 * shows. The record changes as soon as a stone is let go, while pictures and pop-ups follow within
 * 0.6 seconds, so the game has to run before the screen is checked. The test that kills the game
 * passes folder to Open and saves before each kill.
 */
using System.Numerics;
using static Shanmen.Game.Tests.ForgeGame;

namespace Shanmen.Game.Tests;

public sealed class ForgeHandTests : TestsOnDisk
{
    /// <summary>
    /// The second number is how many times the ingots of a level 4 stone are paid: once for yesBtn,
    /// twice for videoGetBtn, not at all for closeBtn.
    /// </summary>
    [Theory]
    [InlineData("yesBtn", 1)]
    [InlineData("videoGetBtn", 2)]
    [InlineData("closeBtn", 0)]
    public void AMergeAboveTheBestStoneIsRewardedOnce(string answer, int rewards)
    {
        using var game = Open([3, 3, 3, 3], highest: 3);
        var ingots = GameData.Diamond;
        game.Drag(Stand(0), Stand(1));
        // The merge is in the record at once, but the pop-up waits for the landing; Drag is used
        // here because Drop would run past that moment.
        Assert.Equal([0, 4, 3, 3], Levels);
        Assert.False(game.Shows("UIGetNewStonePop"));
        game.Run(0.6);
        Assert.Equal(Stones.Row(4).Name, game.Text("UIGetNewStonePop/stoneName"));
        game.Tap("UIGetNewStonePop/" + answer);
        // This merge also makes a level 4 stone, but 4 is now the best level, so no second pop-up
        // or payment may follow.
        game.Drop(2, Stand(3));

        game.AssertStands(0, 4, 0, 4);
        Assert.False(game.Shows("UIGetNewStonePop"));
        Assert.Equal(ingots + rewards * Stones.Row(4).Yuanbao, GameData.Diamond);
        Assert.Equal((4, 2, 2), (Player.NowMaxForgeStoneID, Player.DayReward_ComStone, game.Heard("gain")));
    }

    /// <summary>
    /// With null the pop-up is still open when the game dies, and the plain reward is expected all
    /// the same. Closing it by hand gives up the reward, and the restart must not bring it back.
    /// </summary>
    [Theory]
    [InlineData(null, 1)]
    [InlineData("yesBtn", 1)]
    [InlineData("videoGetBtn", 2)]
    [InlineData("closeBtn", 0)]
    public void AKillNeitherTakesNorDoublesTheRewardOfANewStone(string? answer, int rewards)
    {
        using var game = Open([3, 3, 0, 0], highest: 3, folder: folder);
        var ingots = GameData.Diamond;
        game.Drop(0, Stand(1));
        if (answer is not null) game.Tap("UIGetNewStonePop/" + answer);
        // The second round shows that a reward settled at the first restart is not paid again at
        // the next.
        for (var kills = 0; kills < 2; kills++)
        {
            GameData.SaveDataImmediate(isAsync: false);
            game.KillAndRestart();
            Assert.Equal((4, ingots + rewards * Stones.Row(4).Yuanbao), (Player.NowMaxForgeStoneID, GameData.Diamond));
        }
    }

    /// <summary>
    /// One game goes through the outcomes of a drop in turn: unequal stones trade places, an empty
    /// stand takes the stone, a spot without a stand sends it back, and the cart discards it.
    /// </summary>
    [Fact]
    public void AStoneIsSwappedMovedReturnedOrThrownAway()
    {
        const int Top = 30;
        using var game = Open([4, 2, Top, Top, 0], highest: Top);
        game.Drop(0, Stand(1));
        game.AssertStands(2, 4, Top, Top, 0);
        game.Drop(0, Stand(4));
        game.AssertStands(0, 4, Top, Top, 2);
        game.Drop(2, new Vector2(-340, 520));
        game.AssertStands(0, 4, Top, Top, 2);
        // Two equal stones of the top level do not merge; both stay, a toast tells why, and the
        // count of merges remains 0.
        game.Drop(2, Stand(3));
        Assert.Equal(("已达到最大等级", 0), (game.Toast, Player.DayReward_ComStone));
        game.AssertStands(0, 4, Top, Top, 2);
        game.Drop(1, Forge.createStoneBtn.Node.WorldPosition);
        game.AssertStands(0, 0, Top, Top, 2);
    }

    /// <summary>
    /// A stone in the hand must go back to its stand when the app loses focus or the player
    /// switches to the battle, although no pointer release is ever sent.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ADragThatIsCutOffReturnsTheStone(bool byFocus)
    {
        using var game = Open([2, 2, 0, 0], highest: 5);
        game.Hold(0, over: Stand(1));
        Assert.True(game.Shows("UIForgePanel/canCom"));
        Assert.Equal("立即丢弃", game.Text("UIForgePanel/stoneCountTitle"));
        if (byFocus)
        {
            game.App.LoseFocus();
            game.App.RegainFocus(1);
        }
        else
        {
            UIMainPanel.Instance.OpenBattle();
            game.Tap("UIMainPanel/forge");
        }
        game.Run(0.5);
        game.AssertStands(2, 2, 0, 0);
        Assert.Equal("矿石", game.Text("UIForgePanel/stoneCountTitle"));
        // The same pair still merges afterwards, so the broken drag has left neither stone locked.
        game.Drop(0, Stand(1));
        game.AssertStands(0, 3, 0, 0);
    }

    /// <summary>
    /// Stones of a batch come before those made of ore. The label counts what is left of the
    /// current source: 1/2 after one of two level 5 stones, then 1/10 for the single ore in a stock
    /// of ten.
    /// </summary>
    [Fact]
    public void TheCartMakesStonesOfTheBatchAndThenOfOre()
    {
        using var game = Open([7, 0, 0, 0], highest: 7, ore: 1);
        new Goods(GoodsKind.StoneBatch, 2, 5).Pay(GoodsSource.Pack);
        game.Tap("UIForgePanel/createStoneBtn");
        Assert.Equal(("1/2", Stones.Sprite(5)), (game.Text("UIForgePanel/stoneCountText"), Badge()));
        game.Tap("UIForgePanel/createStoneBtn");
        Assert.Equal(("1/10", "Icon/forge-stone-1"), (game.Text("UIForgePanel/stoneCountText"), Badge()));
        game.Tap("UIForgePanel/createStoneBtn");
        game.AssertStands(7, 5, 5, 1);
        // Now the ore is gone and the stands are full as well; the toast names the ore, so that
        // check comes first.
        game.Tap("UIForgePanel/createStoneBtn");
        Assert.Equal("矿石不足，请去战斗/商城获取！", game.Toast);

        GameData.SetForgeStoneCount(3);
        game.Tap("UIForgePanel/createStoneBtn");
        Assert.Equal(("格子已满", 3), (game.Toast, Player.ForgeStoneCount));
        // A full forge costs no ore, and the finger points between stands 1 and 2, which hold the
        // pair of level 5 that can be merged.
        Assert.InRange(game.Find("UIForgePanel/finger")!.WorldPosition.X, Stand(1).X - 1, Stand(2).X);

        // A huge bonus must stop at the highest level instead of passing it; the fifth stand makes
        // room for that stone.
        Player.TrainBuff.buff_HYJJ = "9000";
        GameData.SetForgePlant(5);
        game.Tap("UIForgePanel/createStoneBtn");
        game.AssertStands(7, 5, 5, 1, Stones.HighestLevel);
        Assert.False(game.Shows("UIForgePanel/finger"));

        string Badge() => game.Find("UIForgePanel/nextStone")!.Get<Image>()!.Sprite;
    }

    /// <summary>
    /// The rows fit (luck - roll) / 100 rounded up: 101 with roll 0 gives 2, with roll 1 gives 1,
    /// and 100 with roll 100 gives 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(100, 99, 1)]
    [InlineData(100, 100, 0)]
    [InlineData(101, 0, 2)]
    [InlineData(101, 1, 1)]
    [InlineData(200, 100, 1)]
    [InlineData(201, 0, 3)]
    public void LuckAddsLevels(int luck, int roll, int bonus) => Assert.Equal(bonus, Stones.LuckBonus(luck, roll));
}
