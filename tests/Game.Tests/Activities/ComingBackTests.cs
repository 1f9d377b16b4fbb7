using System.Numerics;

namespace Shanmen.Game.Tests;

public sealed class ComingBackTests : TestsOnDisk
{
    const string Offer = "UIOffLineRewardPop";

    static PlayerInfo Player => GameData.PlayerInfo;

    /// <summary>Without soldiers and heroes nothing is earned but by an absence.</summary>
    TestGame Idle(Action<PlayerInfo>? more = null)
    {
        var game = new TestGame(folder, player: player =>
        {
            player.GuideTypes = [.. TestGame.AllTutorials];
            player.FunctionTypes = [.. Enum.GetValues<FunctionType>()];
            more?.Invoke(player);
        })
        { PaysTimeAway = true };
        game.Run(2);
        return game;
    }

    static void Leave(TestGame game, double seconds, string how = "minimised")
    {
        if (how is "minimised" or "closed") game.App.LoseFocus();
        if (how is "killed") GameData.SaveDataImmediate(isAsync: false);
        if (how is "closed" or "killed") game.KillAndRestart(secondsOff: seconds);
        else game.App.RegainFocus(seconds);
        game.Run(2);
    }

    static BigInteger BossGold(int level) =>
        StaticData.GetInfo<LevelInfo>(level) is { } row
            ? LevelManager.Instance.GetEnemyGold(level, (double)row.Monster_Gold_xz * row.Boss_Gold_xz)
            : 0;

    [Theory]
    [InlineData("minimised", "yesBtn", 1)]
    [InlineData("closed", "videoBtn", 2)]
    [InlineData("killed", "yesBtn", 1)]
    [InlineData("slept", "closeBtn", 0)]
    public void TimeAwayIsPaidOnce(string how, string button, int times)
    {
        using var game = Idle();
        var (gold, stones) = (Tools.ToBigNum(Player.Gold), ForgeGame.Ore);
        Leave(game, 7265, how);
        Assert.Equal("121/240分钟", game.Text(Offer + "/progressText"));
        game.Tap($"{Offer}/{button}");
        Leave(game, 290, how);
        Leave(game, 0, "killed");
        Assert.False(game.Shows(Offer));
        Assert.Equal((gold + times * 120 * BossGold(1), stones + times * 10), (Tools.ToBigNum(Player.Gold), ForgeGame.Ore));
    }

    [Fact]
    public void WhatWasNotTakenOutlastsTheNextAbsenceAndAKill()
    {
        using var game = Idle();
        var gold = Tools.ToBigNum(Player.Gold);
        Leave(game, 610);
        Leave(game, 3000 * TimeUtil.Day);
        Leave(game, -3000 * TimeUtil.Day, "killed");
        game.Tap(Offer + "/yesBtn");
        Assert.Equal(gold + (10 + 120) * BossGold(1), Tools.ToBigNum(Player.Gold));
    }

    [Fact]
    public void StrongSoldiersPassALevelAMinuteAndTheBattleGoesOnThere()
    {
        using var game = Idle(static player => player.SoldierList[1] = new() { ID = 1, Grade = 300 });
        Leave(game, 310);
        Assert.Equal(("1", "6", "6"), (game.Text(Offer + "/nowLevel"), game.Text(Offer + "/nextLevel"), game.Text(Offer + "/stoneCount")));
        Assert.Equal((6, 1), (Player.Level, Player.Wave));
        game.RunUntil(() => Player.Wave > 1, 30, "A kill in the new level");
    }

    [Fact]
    public void ATutorialIsNotDisturbedByAnAbsence()
    {
        using var game = new TestGame(player: static _ => { }) { PaysTimeAway = true };
        game.Run(2);
        Leave(game, 3600);
        Assert.False(game.Shows(Offer));
        new Pupil(game).Follow(() => game.Shows(Offer), 150, "The offer");
        Assert.True(Guides.IsFinished(GuideType.StartGameGuide));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void SevenDaysBringSevenGifts(bool hasTheHero)
    {
        using var game = Idle(_ =>
        {
            if (hasTheHero) GameData.UnlockNewHero(Sign.HeroID);
        });
        game.PaysTimeAway = false;
        game.Tap("UIGamePanel/signInBtn");
        game.Run(1);
        Assert.Equal("次日可签", game.Text("UISignInPop/signInBtn"));
        var ingots = GameData.Diamond;
        for (var day = 1; day <= 7; day++)
        {
            Leave(game, TimeUtil.Day);
            game.Tap("UISignInPop/signInBtn");
            game.Run(1);
            Assert.Equal(day - 1, Player.signInDay);
            if (day == 1) Assert.Equal(hasTheHero ? "侠客碎片" : "侠客", game.Text("UISignInGetPop/goodsName"));
            game.Tap("UISignInGetPop/sureBtn");
            Assert.Equal(day > 2, DrawPop.IsAnyOpen);
            Assert.Equal(day < 7 ? "今日已签" : "已签完", UIManager.Instance.GetBase<UISignInPop>()!.Node.Seek("signInBtn")!.Find<Label>()!.Text);
            if (day == 2) Assert.Equal(ingots + StaticData.GetInfo<Sign>(2)!.GetCount, GameData.Diamond);
            while (DrawPop.IsAnyOpen) UIManager.Instance.HideAllPopUp(typeof(UISignInPop));
        }
        Assert.Contains(Sign.HeroID, Player.HeroListInfo.Keys);
    }

    [Theory]
    [InlineData("open"), InlineData("closed"), InlineData("off")]
    public void MidnightBringsOneGiftWhichAKillBeforeItsConfirmationDoesNotCost(string board)
    {
        using var game = Idle(static player => player.signInDay = 1);
        game.PaysTimeAway = false;
        Leave(game, TimeUtil.SecondsUntil(TimeUtil.NextMidnight()) - 4);
        if (board == "open") game.TapAndWait("UIGamePanel/signInBtn");
        Leave(game, board == "off" ? 5 : 0, board == "off" ? "killed" : "slept");
        game.Run(1);
        Assert.True(game.Shows("UIGamePanel/signInBtn/RedPoint"));
        if (board != "open") game.TapAndWait("UIGamePanel/signInBtn");
        var ingots = GameData.Diamond;
        game.TapAndWait("UISignInPop/signInBtn");
        Assert.True(game.Shows("UISignInGetPop"));

        Leave(game, 0, "killed");
        game.TapAndWait("UIGamePanel/signInBtn", "UISignInPop/signInBtn", "UISignInGetPop/closeBtn", "UISignInPop/signInBtn");
        Assert.False(game.Shows("UISignInGetPop"));
        Assert.Equal((2, ingots + StaticData.GetInfo<Sign>(2)!.GetCount), (Player.signInDay, GameData.Diamond));
    }

    [Fact]
    public void AGiftThatIsReadPastMidnightBelongsToTheDayOfItsTap()
    {
        using var game = Idle(static player => player.signInDay = 1);
        game.PaysTimeAway = false;
        Leave(game, TimeUtil.SecondsUntil(TimeUtil.NextMidnight()) + TimeUtil.Day - 60);
        game.TapAndWait("UIGamePanel/signInBtn", "UISignInPop/signInBtn");
        Leave(game, 60);
        game.TapAndWait("UISignInGetPop/sureBtn");
        Assert.Equal((2, "立即签到"), (Player.signInDay, game.Text("UISignInPop/signInBtn")));
    }

    [Theory]
    [InlineData(300, false, 0, 0), InlineData(301, false, 5, 1), InlineData(600, false, 10, 1), InlineData(601, false, 10, 2)]
    [InlineData(3000, false, 50, 9), InlineData(TimeUtil.Day, false, 120, 10), InlineData(TimeUtil.Day, true, 240, 10)]
    public void AnAbsenceEarnsByTheMinuteUpToItsLimit(int seconds, bool hasMonthCard, int minutes, int stones)
    {
        using var game = Idle(_ => GameData.YueKaVIP(hasMonthCard));
        Leave(game, seconds);
        var reward = Player.OffLineReward ?? new();
        Assert.Equal((minutes * BossGold(1), stones), (Tools.ToBigNum(reward.Gold), reward.Stones));
    }

    [Fact]
    public void ALotOfTheSignInLeadsToItsHeroWithNothingInFrontOfHim()
    {
        using var game = Idle(static player => player.signInDay = 3);
        GameData.Lv = 4;
        Leave(game, TimeUtil.Day, "killed");
        game.TapAndWait("UISignInPop/signInBtn", "UISignInGetPop/sureBtn", "UIOpenHeroPop/skipBtn", "UIGetNewHeroPop/upHeroBtn");
        Assert.Equal((ModuleType.Hero, false), (UIManager.Instance.Module, UIManager.Instance.IsAnyPopUpOpen));
        game.TapAndWait("UIMainPanel/battle");
        Assert.Equal((true, false), (game.Shows(Offer), game.Shows("UISignInPop")));
    }

    [Fact]
    public void TheDaysTicketsComeBeforeTheSignIn()
    {
        using var game = Idle(static _ => GameData.JoinGuanYingQuanVIP());
        game.PaysTimeAway = false;
        GameData.Lv = 4;
        Leave(game, TimeUtil.Day, "killed");
        Assert.Equal((true, false), (game.Shows("UICongarGetPop"), game.Shows("UISignInPop")));
        game.Tap("UICongarGetPop/yesBtn");
        game.RunUntil(() => game.Shows("UISignInPop"), 2, "The sign-in");
    }
}
