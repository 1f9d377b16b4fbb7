using static Shanmen.Game.Tests.TrainingGame;

namespace Shanmen.Game.Tests;

public sealed class RetreatTests : TestsOnDisk
{
    const string Gate = "UIReclusionPop", Hint = "UIReclusionHintPop", Result = "UIXLCompeletPop", Focus = "UIXiuLianPop";
    const int Gold = 114244, Medals = 53;

    static void Begin(TestGame game, string way = "xiuLianBtn")
    {
        game.TapAndWait("reclusionBtn", $"{Gate}/{way}", $"{Hint}/Practice_Button");
        game.Tap($"{Hint}/yesBtn");
    }

    static void AwaitResult(TestGame game) => game.RunUntil(() => game.Shows(Result), 1.6, "The result");

    [Theory]
    [InlineData("xiuLianBtn", Medals, "53")]
    [InlineData("gjxiuLianBtn", 63, "53+<color=#2C7424>10</color>")]
    public void ARetreatPaysWhatItPromisedAndTakesOnlyLevelsAndGrades(string way, int medals, string shown)
    {
        using var game = Enter(static player => player.MaxSoldierList[1].Grade = 200);
        var gold = Tools.ToBigNum(Player.Gold);
        game.Tap("reclusionBtn");
        game.Run(1);
        Assert.Equal(($"{Gold}", $"{Medals}"), (game.Text($"{Gate}/getGold"), game.Text($"{Gate}/getMedal")));
        game.TapAndWait($"{Gate}/{way}");
        Assert.Equal(($"{medals}", "30"), (game.Text($"{Hint}/medalText"), game.Text($"{Hint}/levelRow/nextText")));
        game.TapAndWait($"{Hint}/Practice_Button", $"{Hint}/thinkBtn", $"{Gate}/closeBtn");
        Assert.Equal((Level, 0), (Player.Level, GameData.Medal));

        Begin(game, way);
        AwaitResult(game);
        Assert.Equal(shown, game.Text($"{Result}/medalText"));
        Assert.Equal((gold + Gold, medals, 1), (Tools.ToBigNum(Player.Gold), GameData.Medal, Player.DayReward_Train));
        Assert.Equal((30, 1, Level, 1), (Player.Level, Player.Wave, Player.MaxLevel, Player.SoldierList[1].Grade));

        game.Run(0.5);
        game.TapAndWait($"{Result}/yseBtn");
        Assert.True(game.Shows("UIGamePanel") && game.Shows("UICurrencyPnael") && FightGame.Runner.enemy is not null);
        // The next treasure is due at his best level; it is announced first.
        game.TapAndWait("UIUnlockTreasurePop/closeBtn");
        game.Run(4);
        Assert.Equal(("30", "+30"), (game.Text("UIXLTreaEffectPop/CurrEffTF"), game.Text("UIXLTreaEffectPop/ValueTF")));
    }

    [Fact]
    public void TheSwordKeepsGradesAndInnerPowerFallsWithThem()
    {
        using var game = Enter(static _ =>
        {
            TreasureCtro.Of(TreasureType.YiTianJian).UnLock();
            GameData.UpgradePlant(1, 149);
        });
        Begin(game);
        AwaitResult(game);
        var grade = TreasureCtro.Of(TreasureType.YiTianJian).GetUpConfig().Effect;
        Assert.Equal(grade, Player.SoldierList[1].Grade);
        var attack = StaticData.GetSoldierGradeInfo(1, grade).attack;
        GameData.UpgradePlant(1);
        Assert.Equal(attack, StaticData.GetSoldierGradeInfo(1, grade).attack);
    }

    [Fact]
    public void TheLastTwoTreasuresRaiseMedalsAndGoldAsTheySay()
    {
        TreasureType[] treasures = [TreasureType.JinSheJian, TreasureType.XueDao];
        using var game = Enter(_ => Array.ForEach(treasures, static type => TreasureCtro.Of(type).UnLock()));
        var percent = Array.ConvertAll(treasures, static type => 100 + TreasureCtro.Of(type).GetUpConfig().Effect);
        var gold = Tools.ToBigNum(Player.Gold);
        Begin(game, "gjxiuLianBtn");
        AwaitResult(game);
        Assert.StartsWith($"{Medals * percent[0] / 100}+", game.Text($"{Result}/medalText"));
        Assert.Equal(gold + Gold * percent[1] / 100, Tools.ToBigNum(Player.Gold));
    }

    [Theory]
    [InlineData("boss", Medals)]
    [InlineData("march", 56)]
    [InlineData("victory", Medals)]
    public void WhateverTheFieldDoesItBeginsAnewOnceAndPaysTheLevelAtWhichHeAgreed(string moment, int medals)
    {
        using var game = Enter();
        game.TapAndWait("reclusionBtn", $"{Gate}/xiuLianBtn", $"{Hint}/Practice_Button");
        game.MeetBoss();
        if (moment == "march") FightGame.Kill();
        game.Tap($"{Hint}/yesBtn");
        if (moment == "victory") FightGame.Kill();
        AwaitResult(game);
        game.Run(5);
        Assert.Equal((30, 1, medals), (Player.Level, Player.Wave, GameData.Medal));
        Assert.Equal((1, false, false), (FightGame.Enemies, FightGame.Runner.isBoss, FightGame.Runner.isCuting));
    }

    [Fact]
    public void TheOpenGateFollowsTheLevelsOfAnAbsence()
    {
        using var game = Enter(static player => player.SoldierList[1].Grade = 900);
        game.PaysTimeAway = true;
        game.TapAndWait("reclusionBtn");
        game.Leave(10 * TimeUtil.Minute);
        Assert.Equal(($"当前关卡{Level + 10}", "81"), (game.Text($"{Gate}/nowLevel"), game.Text($"{Gate}/getMedal")));
        game.TapAndWait($"{Gate}/xiuLianBtn", $"{Hint}/Practice_Button");
        game.Leave(10 * TimeUtil.Minute);
        game.Tap($"{Hint}/yesBtn");
        AwaitResult(game);
        Assert.Equal((30, RetreatRewards.Offer(Level + 20).Medals), (Player.Level, GameData.Medal));
    }

    [Fact]
    public void ADungeonFightOutlastsARetreat()
    {
        using var game = Enter();
        GameData.ChangeEctypeState(0);
        FightGame.Runner.Cut(LevelMode.Turbulent);
        Dungeons.EctypeBattleManager.Instance.isBattle = true;
        FightGame.Runner.StartTurbulent();
        game.TapAndWait("reclusionBtn", $"{Gate}/xiuLianBtn", $"{Hint}/Practice_Button");
        var enemy = FightGame.Runner.enemy;
        game.Tap($"{Hint}/yesBtn");
        AwaitResult(game);
        Assert.True(enemy is not null && enemy == FightGame.Runner.enemy);
        FightGame.Runner.Cut(LevelMode.Level);
        game.Run(1);
        Assert.Equal((30, Medals, 1), (Player.Level, GameData.Medal, FightGame.Enemies));
    }

    [Fact]
    public void ADungeonIsWonWithTheBestGradesAndTheirSkillsAlsoAfterARetreat()
    {
        using var game = Travels.AtTheGate(player =>
        {
            player.Level = player.MaxLevel = 110;
            player.FunctionTypes = [.. Features.Due(110)];
            foreach (var kind in player.SoldierList.Keys.ToArray()) GameData.UpgradePlant(kind, 170 - player.SoldierList[kind].Grade);
        });
        GameData.ChangeEctypeUnLockLevel(2);
        var before = WinPoint();
        game.TapWhenShown("UIMainPanel/drill");
        Begin(game);
        game.TapWhenShown($"{Result}/yseBtn");
        game.Run(3);
        UIManager.Instance.HideAllPopUp();
        Assert.InRange(Player.SoldierList[1].Grade, 1, 60);
        game.TapWhenShown("UIMainPanel/rish");
        Assert.Equal(before, WinPoint());

        (string All, string Workshop) WinPoint()
        {
            game.BeginRun(level: 2);
            game.Run(1);
            var power = (game.Text("allPowerText"), game.Text("PlantItem/attack"));
            game.RunUntil(() => !Travels.Point.IsAtPoint, 5 * 45);
            game.TapWhenShown("UIEctypePointResultPop/winBtn");
            game.TapWhenShown("UIEctypePanel/giveUpBtn");
            game.TapWhenShown("UIEctypeGiveUpPop/yesBtn");
            game.TapWhenShown("UIEctypeResultPop/failBtn");
            return power;
        }
    }

    [Fact]
    public void ADungeonRunGoesOnAfterARetreatBetweenItsPoints()
    {
        using var game = Travels.AtTheGate();
        game.BeginRun();
        game.WinWaves();
        game.TapWhenShown("UIEctypePointResultPop/winBtn");
        var level = GameData.LevelAfterRetreat;
        game.TapWhenShown("UIMainPanel/drill");
        Begin(game);
        game.TapWhenShown($"{Result}/yseBtn");
        game.TapWhenShown("UIXLTreaEffectPop/sureBtn");
        Assert.Equal((level, LevelMode.Level), (Player.Level, FightGame.Runner.mode));

        game.TapAndWait("UIMainPanel/drill", "treasureBtn", "EctypeBtn");
        game.EnterPoint();
        game.AwaitEnemy();
        Assert.Equal((1, LevelMode.Turbulent), (Dungeons.DungeonRun.PointsWon, FightGame.Runner.mode));
    }

    [Theory]
    [InlineData(1.3, Level, 0)]
    [InlineData(1.6, 30, Medals)]
    public void AKilledGameHasBothRewardAndResetOrNeither(double after, int level, int medals)
    {
        using var game = Enter(folder: folder);
        Begin(game);
        game.Run(after);
        GameData.SaveDataImmediate(isAsync: false);
        game.KillAndRestart();
        game.Run(2);
        Assert.Equal((level, medals), (Player.Level, GameData.Medal));
    }

    [Fact]
    public void BelowItsLevelTheGateStaysShut()
    {
        using var game = Enter(static player => player.Level = 49);
        game.TapAndWait("reclusionBtn");
        Assert.Equal(("50关才能修炼", false), (game.Toast, game.Shows(Gate)));
    }

    [Fact]
    public void FocusedCultivationCostsMoreTheSecondTimeAndComesBackADayAfterTheFirst()
    {
        using var game = Enter(static _ => GameData.Diamond = 250);
        foreach (var left in (int[])[150, 0])
        {
            game.TapAndWait("reclusionBtn", $"{Gate}/qxxiuLianBtn", $"{Focus}/QXXiuLianBtn", $"{Result}/yseBtn");
            Assert.Equal(left, GameData.Diamond);
            game.App.RegainFocus(TimeUtil.Hour);
        }
        game.TapAndWait("reclusionBtn", $"{Gate}/qxxiuLianBtn", $"{Focus}/QXXiuLianBtn");
        Assert.Equal(("今日剩余次数不足", "潜心修炼(0/2)"), (game.Toast, game.Text($"{Focus}/lastCountText")));
        Assert.StartsWith("21:59:", game.Text($"{Focus}/refill"));

        game.App.RegainFocus(TimeUtil.SecondsUntil(GameData.CultivationRefillTime) - 3);
        game.Run(5);
        Assert.Equal(("100", "潜心修炼(2/2)"), (game.Text($"{Focus}/QXXiuLianBtn/amount"), game.Text($"{Focus}/lastCountText")));
        game.TapAndWait($"{Focus}/QXXiuLianBtn");
        Assert.Equal((2, Level, 2 * Medals), (Player.QXXiuLianCount, Player.Level, GameData.Medal));
        Assert.False(game.Shows("UIXLTreaEffectPop"));
    }

    [Fact]
    public void TheOpenOfferIsThatOfANewDayAlsoWhenOneWasLeft()
    {
        using var game = Enter(static _ => GameData.Diamond = 100);
        game.TapAndWait("reclusionBtn", $"{Gate}/qxxiuLianBtn", $"{Focus}/QXXiuLianBtn", $"{Result}/yseBtn");
        game.TapAndWait("reclusionBtn", $"{Gate}/qxxiuLianBtn");
        foreach (var offer in (string[])["150 潜心修炼(1/2)", "100 潜心修炼(2/2)"])
        {
            Assert.Equal(offer, $"{game.Text($"{Focus}/QXXiuLianBtn/amount")} {game.Text($"{Focus}/lastCountText")}");
            game.App.RegainFocus(TimeUtil.Day);
            game.Run(1);
        }
    }

    [Fact]
    public void CultivationsThatComeBackCallOnTheOpenPagesAndOnTheBar()
    {
        using var game = Enter(static player =>
        {
            player.QXXiuLianCount = 0;
            GameData.RecordQXXiuLianTime();
        });
        game.TapAndWait("reclusionBtn");
        string[] points = ["reclusionBtn/redPoint", $"{Gate}/redPoint", "UIMainPanel/drill/RedPoint"];
        game.App.RegainFocus(TimeUtil.SecondsUntil(GameData.CultivationRefillTime) - 3);
        game.Run(1);
        Assert.DoesNotContain(points, game.Shows);
        game.Run(4);
        Assert.All(points, point => Assert.True(game.Shows(point), point));
    }
}
