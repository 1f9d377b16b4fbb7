/*
 * Checks what an absence from the game earns and when the player gets it. Each test builds a game
 * through Away.Start, lets time pass with Leave or a restart, and compares the offer in
 * Player.OffLineReward, or the gold and levels that follow from it, with whole minutes of
 * BossGold. The player record is static, so the helper properties read it afresh at each use.
 * Tests that kill and restart the game pass the folder to Away.Start; the others only minimise it.
 * The disciple from Away.Start wins nothing by himself, so tests that need levels from the absence
 * raise his grade.
 */
using System.Numerics;
using static Shanmen.Game.Tests.FightGame;

namespace Shanmen.Game.Tests;

public sealed class AbsenceTests : TestsOnDisk
{
    const string Offer = "UIOffLineRewardPop";
    /// <summary>
    /// A grade at which the disciple gains one level a minute from Away.Level on: 20 minutes away
    /// bring 20 levels.
    /// </summary>
    const int Unbeatable = 900;

    static PlayerInfo Player => GameData.PlayerInfo;

    static BigInteger Gold => Tools.ToBigNum(Player.Gold);

    /// <summary>
    /// No stored reward reads as zero gold and zero stones, so a test can compare it with default
    /// instead of checking for null first.
    /// </summary>
    static (BigInteger Gold, int Stones) Offered =>
        Player.OffLineReward is { } reward ? (Tools.ToBigNum(reward.Gold), reward.Stones) : default;

    /// <summary>What a minute pays without a boost.</summary>
    static BigInteger BossGold(int level = Away.Level)
    {
        // The level needs a row in the table, as a missing one is not handled here.
        var row = StaticData.GetInfo<LevelInfo>(level)!;
        // The cast binds to the first factor, so the product is worked out in double. The general
        // gold buff is read at the moment of the call, so a test must not change it between the
        // absence and the comparison.
        return KillRewards.GetEnemyGold(level, (double)row.Monster_Gold_xz * row.Boss_Gold_xz, StaticData.GoldAddBuff());
    }

    /// <summary>
    /// The button decides the share: yesBtn pays once, videoBtn twice and closeBtn nothing, but
    /// each of them uses the offer up. "slept" matches no branch that loses focus or saves, so
    /// there the clock simply jumps.
    /// </summary>
    [Theory]
    [InlineData("minimised", "yesBtn", 1)]
    [InlineData("closed", "videoBtn", 2)]
    [InlineData("killed", "yesBtn", 1)]
    [InlineData("slept", "closeBtn", 0)]
    public void TimeAwayIsPaidOnce(string how, string button, int times)
    {
        using var game = Away.Start(folder);
        var (gold, stones) = (Gold, ForgeGame.Ore);
        // 7265 seconds are 121 whole minutes. The text shows all 121, while the payment below
        // stops at 120.
        game.Leave(7265, how);
        Assert.Equal("121/240分钟", game.Text(Offer + "/progressText"));
        game.Tap($"{Offer}/{button}");
        // 290 seconds are too short to earn anything, so an offer shown after this could only be
        // the old one coming back.
        game.Leave(290, how);
        // The restart shows that the payment and the removal of the offer are both in the save.
        game.Leave(0, "killed");
        Assert.False(game.Shows(Offer));
        Assert.Equal((gold + times * 120 * BossGold(), stones + times * 10), (Gold, ForgeGame.Ore));
    }

    [Fact]
    public void WhatWasNotTakenOutlastsTheNextAbsenceAndAKill()
    {
        using var game = Away.Start(folder);
        var gold = Gold;
        // These ten minutes are left unclaimed, so the next absence has to add to them and not
        // replace them.
        game.Leave(610);
        // The limit holds for each absence by itself: this one adds 120 minutes to the 10 already
        // waiting, which makes 130.
        game.Leave(3000 * TimeUtil.Day);
        // The clock goes back by the same span. The stored offer must survive both that and the
        // restart, and the negative time must not reduce it.
        game.Leave(-3000 * TimeUtil.Day, "killed");
        game.Tap(Offer + "/yesBtn");
        Assert.Equal(gold + (10 + 120) * BossGold(), Gold);
    }

    [Fact]
    public void WhoClosesTheGameAgainWhileItStillLoadsLosesNothing()
    {
        using var game = Away.Start(folder);
        game.App.LoseFocus();
        // The game comes up at its loading stage after 20 minutes off, so the absence is known
        // before there is a battle to show it in.
        game.KillAndRestart(GameStart.Loading, secondsOff: 20 * TimeUtil.Minute);
        game.Run(0.5);
        // Pins the moment under test: the server has already answered, but the battle panel is not
        // there yet.
        Assert.True(TimeManager.Instance.IsNet && !game.Shows("UIGamePanel"));
        game.App.LoseFocus();
        // No time passes during this second restart, so the 20 minutes expected below can only
        // stem from the first. Closing the game while it loads must not overwrite them.
        game.KillAndRestart(GameStart.Main);
        game.Run(2);
        Assert.Equal(20 * BossGold(), Offered.Gold);
    }

    /// <summary>
    /// Five minutes or less earn nothing; beyond that, whole minutes count, up to 120. The stones
    /// in the rows equal (seconds - 1) / 300 rounded down, with 10 as the limit: 600 gives 1, 601
    /// gives 2 and 3000 gives 9.
    /// </summary>
    [Theory]
    [InlineData(300, 0, 0), InlineData(301, 5, 1), InlineData(600, 10, 1), InlineData(601, 10, 2), InlineData(3000, 50, 9)]
    [InlineData(TimeUtil.Day, 120, 10)]
    public void AnAbsenceEarnsByTheMinuteUpToItsLimit(int seconds, int minutes, int stones)
    {
        using var game = Away.Start();
        game.Leave(seconds);
        Assert.Equal((minutes * BossGold(), stones), Offered);
    }

    /// <summary>Fivefold gold for 115 minutes more, and a month card that ends in the 150th.</summary>
    [Theory]
    [InlineData(114, 5 * 114), InlineData(116, 5 * 115 + 1), InlineData(140, 5 * 115 + 25), InlineData(600, 5 * 115 + 35)]
    public void EachMinutePaysWhatHeldInIt(int minutes, int shares)
    {
        using var game = Away.Start();
        var now = TimeUtil.GetTimeStamp();
        // The boost ends after 115 minutes. An absence of 116 therefore pays 5 * 115 + 1 = 576
        // shares.
        Player.GetGoldDoubleTime = now + 115 * TimeUtil.Minute;
        Player.GameGetGoldMultiple = 5;
        Player.isYuekaVIP = true;
        // A card lasts 30 days, so this opening time leaves it 149 and a half minutes. It lifts
        // the limit of 120 minutes while it holds, and the minute in which it ends still counts:
        // after 600 minutes away 150 are paid, 115 of them fivefold and 35 plain.
        Player.YuekaVIPOpenTime = now - 30 * TimeUtil.Day + 149 * TimeUtil.Minute + 30;
        game.Leave(minutes * TimeUtil.Minute);
        Assert.Equal(shares * BossGold(), Offered.Gold);
        // A card is only praised to whoever has none.
        Assert.Equal(minutes >= 150, game.Shows(Offer + "/gotoAdBtn"));
    }

    [Fact]
    public void APrestigeBuffHelpsAsLongAsItHeld()
    {
        // The two games run one after the other, and each level is read before its game is
        // disposed, because both use the same static record. The grade of 450 lets the disciple
        // advance but leaves room for the buff to make a difference.
        int[] reached = [.. new[] { 0, 60 }.Select(static minutes =>
        {
            using var game = Away.Start(more: static player => player.SoldierList[1].Grade = 450);
            GameData.GetNewRankBuff(3, minutes * TimeUtil.Minute);
            game.Leave(2 * TimeUtil.Hour);
            return Player.Level;
        })];
        Assert.True(reached[0] < reached[1], string.Join(' ', reached));
    }

    [Fact]
    public void WithoutSoldiersThereIsNothingToEarn()
    {
        using var game = Away.Start(more: static player => player.SoldierList.Clear());
        game.Leave(3600);
        // There is no offer at all, not one that shows zero.
        Assert.Equal((false, default), (game.Shows(Offer), Offered));
    }

    /// <summary>Whatever he does before he sees the battle again, nothing is worked out from it.</summary>
    [Fact]
    public void TheBattleMovesOnBehindAnotherPageAndARetreatTakesNothingFromTheEarnings()
    {
        using var game = Away.Start(more: static player =>
        {
            player.SoldierList[1].Grade = Unbeatable;
            player.MaxWave = 9;
        });
        // With the training page in front, the absence is applied to the battle, but its offer has
        // to wait until the battle is seen again.
        game.TapAndWait("UIMainPanel/drill");
        game.Leave(20 * TimeUtil.Minute);
        // One level for each of the 20 minutes. The highest wave of 9 belonged to the old level,
        // so it starts again at 1.
        Assert.Equal((Away.Level + 20, 1, 1), (Player.Level, Player.Wave, Player.MaxWave));
        Assert.Equal((1, false), (Enemies, game.Shows(Offer)));
        // Taken before the retreat, because the offer must still pay this amount after the retreat
        // has thrown the level back.
        var earned = Offered;

        game.TapAndWait("UITrainPanel/trainBtn", "reclusionBtn", "UIReclusionPop/xiuLianBtn", "UIReclusionHintPop/Practice_Button",
            "UIReclusionHintPop/yesBtn");
        game.RunUntil(() => game.Shows("UIXLCompeletPop"), 2, "The result");
        game.Run(0.5);
        var gold = Gold;
        game.TapAndWait("UIXLCompeletPop/yseBtn");
        game.Run(0.6);
        Assert.Equal($"{Away.Level + 20}", game.Text(Offer + "/nextLevel"));
        game.Tap(Offer + "/yesBtn");
        // The gold is compared with "at least", which leaves room for what the battle adds
        // meanwhile. The level stays below the starting one, so taking the offer does not bring
        // back the level from before the retreat.
        Assert.True(Gold >= gold + earned.Gold && Player.Level < Away.Level);
    }

    /// <summary>How long he was away is told by a server that takes its time.</summary>
    [Fact]
    public void ARetreatWaitsUntilTheAbsenceIsWorkedOut()
    {
        using var game = Away.Start(more: static player => player.SoldierList[1].Grade = Unbeatable);
        game.TapAndWait("UIMainPanel/drill", "UITrainPanel/trainBtn");
        // The server now gives no answer, so the length of the absence stays unknown while the
        // retreat is being confirmed.
        game.Network.Silent = true;
        game.Leave(20 * TimeUtil.Minute);
        game.TapAndWait("reclusionBtn", "UIReclusionPop/xiuLianBtn", "UIReclusionHintPop/Practice_Button", "UIReclusionHintPop/yesBtn");
        // Gives a retreat that did not wait the time to finish with level 60 and so fail the
        // checks below.
        game.Run(2);
        game.Network.Silent = false;
        game.RunUntil(() => game.Shows("UIXLCompeletPop"), 8, "The result");
        Assert.Equal(Away.Level + 20, Player.OffLineReward?.LevelReached);
        // The medals are those for level 80, not for the 60 that the player had when he confirmed.
        Assert.Equal(RetreatRewards.Offer(Away.Level + 20).Medals, GameData.Medal);
    }

    [Fact]
    public void WhereNoLevelWasGainedSoldiersAndAidGoOnAndTheWavesBeginAgain()
    {
        using var game = Away.Start(more: static player => player.MaxWave = 9);
        LevelManager.Instance.Production(1);
        var soldier = SoldierManager.Instance.soldierList[^1];
        // So many hit points keep him alive until the check, which looks for this very soldier and
        // not for a new one.
        soldier.SetHp(BigInteger.Pow(10, 30));
        UIManager.Instance.ShowPopUp<UIHelpPop>();
        game.Run(0.3);
        game.Tap("UIHelpPop/videoGetBtn");
        game.MeetBoss();
        // 310 seconds are just enough for an offer, but the weak disciple gains no level in them.
        game.Leave(310);
        Assert.Equal((Away.Level, 1, 1), (Player.Level, Player.Wave, Enemies));
        Assert.False(Runner.isBoss);
        Assert.True(SoldierManager.Instance.soldierList.Contains(soldier) && Runner.nowJHJJBuff is not null);
        game.TapAndWait(Offer + "/closeBtn", "UIGamePanel/ChallengeBtn");
        // As the level is still the same, its highest wave of 9 was kept, and the challenge leads
        // straight back to it.
        Assert.Equal(9, Player.Wave);
    }

    /// <summary>The player stood before the game all the time.</summary>
    [Fact]
    public void ALostServerIsNoAbsence()
    {
        using var game = Away.Start(folder);
        game.MeetBoss();
        var boss = Runner.enemy;
        game.Network.Refuses = true;
        // 400 seconds would earn something if they counted as an absence. The same boss object and
        // wave afterwards show that the battle was not set up anew.
        game.Run(400);
        game.Network.Refuses = false;
        game.Run(6);
        Assert.Equal((boss, 9), (Runner.enemy, Player.Wave));
        Assert.Null(Player.OffLineReward);

        // Nor is it one for somebody who then starts the game again.
        game.Network.Refuses = true;
        game.Run(400);
        game.Network.Refuses = false;
        // Only the 5 seconds after closing are an absence. The 400 before it, without a server,
        // must not be added to them.
        game.Leave(5, "closed");
        Assert.Null(Player.OffLineReward);

        // Who leaves while it is lost is away all the same.
        game.Network.Refuses = true;
        game.Run(6);
        game.Leave(20 * TimeUtil.Minute);
        // The player is back but the server is not, so these 400 seconds must not count either.
        // With them the offer would come to 26 minutes instead of 20.
        game.Run(400);
        game.Network.Refuses = false;
        game.Run(6);
        Assert.Equal(20 * BossGold(), Offered.Gold);
        game.ClaimLostClock();
    }

    [Fact]
    public void ATutorialIsNotDisturbedByAnAbsence()
    {
        using var game = Away.Start(more: static player =>
        {
            player.SoldierList[1].Grade = Unbeatable;
            player.GuideTypes.Remove(GuideType.UnlockSoldierManageGuide);
        });
        Assert.True(Guides.Runs(GuideType.UnlockSoldierManageGuide));
        game.Leave(20 * TimeUtil.Minute);
        // The level stands still during the tutorial although the offer is already complete: 3
        // stones for the time and one for each of the 20 levels.
        Assert.Equal((Away.Level, 20 + 3), (Player.Level, Offered.Stones));
        // Made weak again, he cannot win levels during the tutorial, so the 20 levels at the end
        // come from the absence alone.
        Player.SoldierList[1].Grade = 1;
        new Pupil(game).Follow(() => game.Shows(Offer), 150, "The offer");
        Assert.True(Guides.IsFinished(GuideType.UnlockSoldierManageGuide));
        Assert.Equal(Away.Level + 20, Player.Level);
    }

    /// <summary>
    /// The absence itself brings no level here. Its result, worked out at level 60, must not undo
    /// the boss beaten before the offer could be shown.
    /// </summary>
    [Fact]
    public void ALevelWonBehindATutorialAfterTheReturnStaysWon()
    {
        using var game = Away.Start(more: static player => player.GuideTypes.Remove(GuideType.UnlockSoldierManageGuide));
        game.Leave(20 * TimeUtil.Minute);
        game.MeetBoss();
        Kill();
        new Pupil(game).Follow(() => game.Shows(Offer), 150, "The offer");
        Assert.Equal(Away.Level + 1, Player.Level);
    }

    [Fact]
    public void ADungeonsRunIsFoughtToItsEndBeforeTheFieldMovesOn()
    {
        using var game = Travels.AtTheGate();
        game.PaysTimeAway = true;
        game.BeginRun();
        game.AwaitEnemy();
        // This game does not come from Away.Start, so the level is measured and not taken from
        // Away.Level.
        var level = Player.Level;
        Player.SoldierList[1].Grade = Unbeatable;
        game.Leave(20 * TimeUtil.Minute);
        // The field has gained its levels, but the mode shows that the dungeon's fight is still
        // the one on screen.
        Assert.Equal((level + 20, LevelMode.Turbulent), (Player.Level, Runner.mode));
        game.RunUntil(() =>
        {
            if (Runner.enemy is { IsDie: false }) Kill();
            return DungeonRun.PointsWon == 1;
        }, 30, "The victory");
    }

    /// <summary>A pack's offer, a new feature and a tutorial that is due wait in the battle.</summary>
    [Theory]
    [InlineData("closed"), InlineData("forge")]
    public void TheEarningsComeBeforeAllThatWaitsForTheBattle(string where)
    {
        using var game = Away.Start(folder, static player => player.SoldierList[1].Grade = Unbeatable);
        if (where == "forge") game.TapAndWait("UIMainPanel/forge");
        Player.FunctionTypes.Remove(FunctionType.HeroPos3);
        Player.GuideTypes.Remove(GuideType.UnlockSoldierManageGuide);
        UILiBaoShowPanel.Open();
        if (where == "forge")
        {
            game.Leave(20 * TimeUtil.Minute);
            game.TapAndWait("UIMainPanel/battle");
        }
        else
        {
            // Leave is not used here, because this restart has to begin at the loading stage and
            // then wait until the battle appears.
            game.App.LoseFocus();
            game.KillAndRestart(GameStart.Loading, secondsOff: 20 * TimeUtil.Minute);
            game.RunUntil(() => game.Shows("UIGamePanel"), 6, "The battle");
            game.Run(3);
        }
        // Exactly one pop-up is open and no tutorial runs. The tap that follows shows that this
        // pop-up is the offer.
        Assert.Equal((1, false), (UIManager.Instance.OpenPopUps.Count(), Guides.IsRunning));
        game.Tap(Offer + "/yesBtn");
        game.RunUntil(static () => Guides.IsRunning || UIManager.Instance.IsAnyPopUpOpen, 5, "What has waited");
    }
}
