/*
 * Checks the treasures of the altar: their price, their unlocking, the pop-up that raises them and
 * the power they bring. The tests enter a game, some of them one level before the second treasure
 * opens, pay with GiveNextPrice and tap through the pages as a player would. Results are read from
 * the data as well as from labels, because a bought level has to reach soldiers, cultivations and
 * the battle page too. The tablet's chance is measured over many levels, without any taps.
 */
using static Shanmen.Game.Tests.TrainingGame;

namespace Shanmen.Game.Tests;

public sealed class TreasureTests : TestsOnDisk
{
    const string Pop = "UITreasureUpPop";

    static TestGame EnterBeforeTheSecondTreasure() =>
        Enter(static player => player.Level = player.MaxLevel = Features.LevelOf(FunctionType.HeavenlySword) - 1);

    /// <summary>
    /// Adds exactly what the next level costs, in the treasure's own fragments and in XiaKeLing.
    /// The treasure must be below its highest level, since the next row is read without a check for
    /// null.
    /// </summary>
    static void GiveNextPrice(TreasureItemData treasure)
    {
        treasure.AddTreasureDebirs(treasure.GetNextUpConfig()!.TreaCost);
        GameData.EctypeGoodsCountChange(EctypeGoodsType.XiaKeLing, treasure.GetNextUpConfig()!.XiaKeCost);
    }

    [Fact]
    public void TheExactPriceBuysALevelAndWhoIsShortIsLedToTheStore()
    {
        using var game = EnterBeforeTheSecondTreasure();
        var sabre = TreasureCtro.Of(TreasureType.TuLongDao);
        var before = sabre.GetUpConfig().Addtion;
        var attack = StaticData.GetSoldierGradeInfo(1, 200).attack;
        Assert.False(game.Shows("treasureRedPoint"));
        GiveNextPrice(sabre);
        Assert.True(game.Shows("treasureRedPoint"));

        game.TapAndWait("treasureBtn", "DetailUpBtn", $"{Pop}/UpBtn", $"{Pop}/closeBtn");
        var after = sabre.GetUpConfig().Addtion;
        // Both currencies end at 0, so the full price was taken and an exact sum is enough.
        Assert.Equal((2, 0, 0), (sabre.Level, sabre.Debirs, GameData.GetEctypeGoodsCount(EctypeGoodsType.XiaKeLing)));
        // Addtion is a percentage on top of 100. If it went from 10 to 20, the attack would grow
        // by 120 / 110, about 1.091; the tolerance leaves room for rounding.
        Assert.Equal((100.0 + after) / (100 + before), (double)StaticData.GetSoldierGradeInfo(1, 200).attack / (double)attack, 0.001);
        // Just after the pop-up closes the altar still shows the old bonus; the new one is
        // expected after the run below.
        Assert.Equal(($"+{before}%", false, 1), (game.Text("AllPowerTF"), game.Shows("treasureRedPoint"), game.Heard("mb_rise")));
        game.Run(3);
        Assert.Equal($"+{after}%", game.Text("AllPowerTF"));

        // Nothing is left to pay with, so the same button now asks whether to go to the store, and
        // the level stays 2.
        game.TapAndWait("DetailUpBtn", $"{Pop}/UpBtn", "UIEctypeJumpPop/yesBtn", "UISkinShopPop/closeBtn");
        Assert.Equal((2, false, true), (sabre.Level, game.Shows(Pop), game.Shows("UICurrencyPnael/addXiaKeLingBtn")));
        game.TapAndWait("trainBtn");
        Assert.Equal($"通关{sabre.GetUpConfig().Effect + 20}关卡后，可进行修炼", game.Text("unlockLvTips"));
    }

    [Fact]
    public void TheAltarShinesAgainHoweverItsPopUpIsClosed()
    {
        using var game = Enter();
        game.TapAndWait("treasureBtn", "DetailUpBtn");
        Assert.False(game.Shows("standbyEffect"));
        game.TapAndWait($"{Pop}/UpBtn", "UIEctypeJumpPop/yesBtn", "UISkinShopPop/closeBtn");
        Assert.True(game.Shows("standbyEffect"));
        game.TapAndWait("DetailUpBtn");
        UIManager.Instance.HideAllPopUp();
        Assert.True(game.Shows("standbyEffect"));
    }

    [Fact]
    public void TheBattlePageShowsThePowerThatALevelBrings()
    {
        using var game = Enter(static _ => GameData.UpgradePlant(1, 60));
        var before = StaticData.GetAllBattle();
        GiveNextPrice(TreasureCtro.Of(TreasureType.TuLongDao));
        game.TapAndWait("treasureBtn", "DetailUpBtn", $"{Pop}/UpBtn", $"{Pop}/closeBtn", "UIMainPanel/battle");
        Assert.NotEqual(before, StaticData.GetAllBattle());
        Assert.EndsWith(StaticData.GetAllBattle(), game.Text("allPowerText"));
    }

    [Fact]
    public void TheArmourAddsItsCultivationsAtOnce()
    {
        using var game = Enter(static player => player.QXXiuLianTime = TimeUtil.GetTimeStamp());
        UIFunctionNotice.Unlock(FunctionType.SoftHedgehog);
        UIManager.Instance.HideAllPopUp();
        var armour = TreasureCtro.Of(TreasureType.RuanWeiJia);
        var first = armour.GetUpConfig().Effect;
        // Unlocking alone brings the effect of the first level, on top of the 2 that the player
        // has.
        Assert.Equal(2 + first, Player.QXXiuLianCount);

        game.TapAndWait("treasureBtn");
        game.TapAndWait(Hall.treasurePanel.TreasureItems[3].Btn);
        game.TapAndWait("DetailUpBtn");
        // The price is given anew for each level. The check comes first because no next row can be
        // priced at the highest level.
        while (!armour.IsMaxLevel())
        {
            GiveNextPrice(armour);
            game.Tap($"{Pop}/UpBtn");
        }
        Assert.True(armour.GetUpConfig().Effect > first && game.Shows($"{Pop}/MaxLvBtn"));
        // The count contains the effect of the final level once. Adding the whole effect at each
        // level, and not just the increase, would give too much.
        Assert.Equal(2 + armour.GetUpConfig().Effect, Player.QXXiuLianCount);
    }

    [Fact]
    public void TheTabletSkipsAnEnemyAsOftenAsItSays()
    {
        const int Levels = 1000;
        using var game = TestGame.Quiet();
        var tablet = TreasureCtro.Of(TreasureType.ShengHuoLing);
        tablet.UnLock();
        while (!tablet.IsMaxLevel()) tablet.FreeUpTreasure();
        UIManager.Instance.Module = ModuleType.Drill;
        // A level counts as skipped when fewer monsters were set up than its row lists.
        var skipped = Enumerable.Range(0, Levels).Count(_ =>
        {
            GameData.PassLevel();
            return Player.MonstersList.Count < StaticData.GetInfo<LevelInfo>(Player.Level)!.MonsterID.Length;
        });
        // With an effect of 30, between 250 and 350 of the 1000 levels may be short of an enemy.
        // Chance alone strays by about 1.6 points at most as a standard deviation, so 5 points
        // leave a margin of three.
        Assert.Equal(tablet.GetUpConfig().Effect, 100.0 * skipped / Levels, tolerance: 5);
    }

    /// <summary>The battle goes on behind the altar, and the announcement waits there.</summary>
    [Fact]
    public void ATreasureCanBeUsedFromItsLevelOnAndIsAnnouncedInTheBattle()
    {
        using var game = EnterBeforeTheSecondTreasure();
        game.TapAndWait("treasureBtn");
        game.TapAndWait(Hall.treasurePanel.TreasureItems[1].Btn);
        Assert.Equal("58关解锁", game.Text("DetailUnUpBtn"));
        // Passing the level makes the treasure usable at once on the open page, while its
        // announcement appears after the switch to the battle.
        GameData.PassLevel();
        Assert.True(game.Shows("DetailUpBtn"));
        game.TapAndWait("UIMainPanel/battle", "UIUnlockTreasurePop/GoBtn");
        Assert.Equal("照夜剑 Lv.1", game.Text("DetailTitleTF"));
    }

    [Fact]
    public void TreasuresOfFeaturesThatOpenedEarlierUnlockOnLoading()
    {
        using var game = Enter(folder: folder);
        // The feature is put straight into the list, so the treasure is still locked when the game
        // is saved and must be unlocked by loading. Saving synchronously puts the data on disk
        // before the kill.
        Player.FunctionTypes.Add(FunctionType.HeavenlySword);
        GameData.SaveDataImmediate(isAsync: false);
        game.KillAndRestart();
        Assert.Equal([1, 1, 0, 0, 0, 0], TreasureCtro.TreasureData.TreasureInfo.Values.Select(treasure => treasure.Level));
    }
}
