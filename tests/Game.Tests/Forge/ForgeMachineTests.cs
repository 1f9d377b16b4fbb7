/*
 * Checks the machines that make and merge stones by themselves, including the super merge that
 * speeds them up for a while. The tests let game time pass with Run or RunUntil and then compare
 * stones, ore and countdowns. A rule behind several of them is that the machines do not merge a
 * pair whose result would exceed the player's best stone; that merge is left to him. The longest
 * test lets hand and machines compete for the same stones and checks after every drag that no
 * ore's worth is lost or gained.
 */
using System.Numerics;
using static Shanmen.Game.Tests.ForgeGame;

namespace Shanmen.Game.Tests;

public sealed class ForgeMachineTests : TestsOnDisk
{
    static ForgeAutoTime Machines => ForgeAutoTime.Instance!;

    /// <summary>
    /// The two stones of level 2 become a 3 in slot 3 and the ore becomes a 1 in slot 4. The three
    /// stones of level 3 must then stay through another interval, since a 4 would beat the best.
    /// </summary>
    [Fact]
    public void TheMachinesWorkBehindTheBattleAndLeaveTheBestStonesAlone()
    {
        using var game = Open([3, 3, 2, 2, 0], highest: 3, ore: 1);
        game.Tap("UIMainPanel/battle");
        game.RunUntil(() => Player.DayReward_ComStone > 0, ForgeMachine.Merger.Interval + 1);
        UIManager.Instance.HideAllPopUp();
        game.Tap("UIMainPanel/forge");
        game.AssertStands(3, 3, 0, 3, 1);
        game.Run(ForgeMachine.Merger.Interval + 1);
        Assert.Equal(1, Player.DayReward_ComStone);
    }

    /// <summary>
    /// The purse holds the price of one upgrade, so the second tap on the merger changes nothing.
    /// The maker starts at its last level and answers with a toast.
    /// </summary>
    [Fact]
    public void AnUpgradeCostsIngotsAndShortensTheWait()
    {
        using var game = Open([0, 0, 0, 0], highest: 1);
        GameData.Diamond = ForgeMachine.Merger.Price;
        Player.AutoStoneLevel = StaticData.Rows<Mineral_Produce>().Length;
        game.TapAndWait("UIForgePanel/autoToolBtn");
        game.Tap("UIComToolPop/merger/upBtn");
        Assert.Equal(("Lv.2", 0), (game.Text("UIComToolPop/merger/levelText"), GameData.Diamond));
        // Interval is read after the upgrade, so the countdown must have started afresh with the
        // shorter wait.
        Assert.InRange(Machines.autoComTimeCountDown, ForgeMachine.Merger.Interval - 0.2, ForgeMachine.Merger.Interval);
        game.Tap("UIComToolPop/maker/upBtn");
        Assert.Equal("已满级", game.Toast);
        game.Tap("UIComToolPop/merger/upBtn");
        Assert.Equal(2, Player.AutoComLevel);
    }

    /// <summary>
    /// The effect lasts ten minutes and runs on while the game is closed: after about 5.5 seconds
    /// some 594 remain, so 240 seconds away leave about 354, and 600 end it.
    /// </summary>
    [Theory]
    [InlineData(240, true)]
    [InlineData(600, false)]
    public void ASuperMergeIsNotExtendedAndOutlastsARestart(int secondsOff, bool goesOn)
    {
        using var game = Open([0, 0, 0, 0], highest: 9, ore: 8, folder);
        game.Tap("UIForgePanel/superAutoComBtn");
        game.Run(5.5);
        game.Tap("UIForgePanel/superAutoComBtn");
        // The second tap is refused and the clock shows 09:54 instead of a new 10:00. Five of the
        // eight ores are spent, about one a second.
        Assert.Equal(("已激活效果，请稍后再试", "09:54", 3), (game.Toast, game.Text("UIForgePanel/superComText"), Player.ForgeStoneCount));

        GameData.SaveDataImmediate(isAsync: false);
        game.KillAndRestart(secondsOff: secondsOff);
        Assert.Equal(goesOn, Machines.isSuperCom);
        if (goesOn) Assert.InRange(Machines.superComTime, 352, 356);
    }

    /// <summary>
    /// The stands are full, and merging two stones of level 2 would make a new best, so the machine
    /// can do nothing and the finger must not flicker away.
    /// </summary>
    [Fact]
    public void TheFingerStaysAtTheMergeThatTheMachineLeavesToThePlayer()
    {
        using var game = Open([1, 2, 2, 2], highest: 2, ore: 8);
        game.Tap("UIForgePanel/superAutoComBtn");
        game.RunUntil(() => game.Shows("UIForgePanel/finger"), 6);
        game.Run(3);
        Assert.True(game.Shows("UIForgePanel/finger"));
        game.AssertStands(1, 2, 2, 2);
    }

    /// <summary>
    /// The seed makes the random play repeatable. All the ore is worth 500 + 7 = 507, while a level
    /// 10 stone needs 512, so no merge can pass the best level of 20 and open a pop-up.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void NoStoneIsDoubledOrLostBetweenHandAndMachines(int seed)
    {
        using var game = Open([1, 1, 2, 2, 1, 0, 0], highest: 20, ore: 500);
        var random = new Random(seed);
        var ore = Ore;
        game.Tap("UIForgePanel/superAutoComBtn");
        while (game.App.Clock.Time < 60)
        {
            // Both slots may be the same or empty, so pointless drags are played too. When no pair
            // exists the pattern below does not match, and these slots stay.
            var (from, to) = (random.Next(Levels.Length), random.Next(Levels.Length));
            // He likes to reach for what the merger is about to take.
            if (random.Next(2) == 0 && Stones.LowestPair(Stones.Slots) is var (first, second)) (from, to) = (second, first);
            if (random.Next(3) == 0) game.Tap("UIForgePanel/createStoneBtn");
            game.Drag(Stand(from), Stand(to) + new Vector2(20, 0), steps: random.Next(1, 10));
            game.Run(random.NextDouble() * 0.3);
            Assert.Equal(ore, Ore);
            game.Run(random.Next(4) == 0 ? 0.25 : 0);
            // Pictures lag behind the record while a stone is in the air, so they are compared
            // only when none is moving.
            if (!Forge.Node.All<PublicStone>().Any(static picture => picture.Active)) Assert.Equal(Levels, Pictures);
        }
        // Guards against a run in which the machines hardly worked and the checks above proved
        // little.
        Assert.True(Player.DayReward_ComStone > 60, $"Only {Player.DayReward_ComStone} merges.");

        // With the machines off, a second lets the last movement finish before the stands are
        // compared.
        Machines.On = false;
        game.Run(1);
        game.AssertStands(Levels);
        Assert.All(Forge.grid.itemList, static stand => Assert.Equal(Vector2.One, stand.Node.Child("stoneIcon")!.Scale));
        game.Drop(Stones.Slots.MaxBy(Stones.On), Stove);
        Assert.True(game.Shows("UIReadyPop"));
    }
}
