/*
 * Tests when the pop-ups that follow a fight or a new level may appear, and that gifts are paid
 * out once. Levels are gained directly through GainLv, while bosses are met, beaten or lost in the
 * running game. A pop-up that is due waits as long as a boss, a banner, a message or another
 * module is in the way, so the tests first assert that it is absent and then remove the obstacle.
 * Gifts that wait add up, survive a restart and are shown as one sum.
 */
using static Shanmen.Game.Tests.FightGame;

namespace Shanmen.Game.Tests;

public sealed class LevelUpTests : TestsOnDisk
{
    const string Pop = "UILevelUpPanel";

    /// <summary>Seconds until the pop-up has opened.</summary>
    const double Shown = 0.5;

    /// <summary>No scene begins with an offer.</summary>
    const double QuietStart = 6.5;

    static PlayerInfo Player => GameData.PlayerInfo;

    /// <summary>
    /// Adds the full experience that the current level asks for, so one call is enough to reach the
    /// next, whatever was earned before.
    /// </summary>
    static void GainLv() => GameData.AddExp(StaticData.GetInfo<WorldLvInfo>(GameData.Lv)!.Exp);

    static int Gift(int lv) => StaticData.GetInfo<WorldLvInfo>(lv)!.Yuanbao;

    [Fact]
    public void GiftsWaitForThePlayerAndAreHandedOutOnce()
    {
        using var game = new TestGame(folder);
        game.Run(QuietStart);

        // Before the forge opens nothing is announced.
        GainLv();
        game.Run(Shown);
        Assert.False(game.Shows(Pop));
        // Opens everything due by level 30, the forge included, so that new levels are announced
        // from here on.
        Player.FunctionTypes = [.. Features.Due(30)];
        GainLv();
        game.Run(Shown);
        Assert.Equal("3", game.Text(Pop + "/level"));
        // The gift for level 2 was held back and is now offered together with that of level 3.
        Assert.Equal($"{Gift(2) + Gift(3)}", game.Text(Pop + "/diamond"));
        // The battle goes on behind it.
        GainLv();
        game.Tap(Pop + "/sure");
        Assert.Equal(Gift(2) + Gift(3), GameData.Diamond);
        game.Run(0.5);
        Assert.Equal("4", game.Text(Pop + "/level"));

        // Closed without an answer the gifts wait, over a restart too.
        game.App.LoseFocus();
        game.KillAndRestart();
        game.Run(QuietStart);
        // Emptied first, so that the power afterwards is exactly what the level brings.
        Player.MagicPower = 0;
        game.Tap(Pop + "/doubleBtn");
        // This button pays the gift of level 4 twice.
        Assert.Equal(Gift(2) + Gift(3) + 2 * Gift(4), GameData.Diamond);
        Assert.Equal((int)StaticData.GetInfo<WorldLvInfo>(4)!.MP_h, Player.MagicPower);
        game.Run(0.5);
        Assert.False(game.Shows(Pop));

        // Behind another module, and then after some time to himself.
        UIButtonEffectParent.Instance!.Select(ModuleType.Forge);
        GainLv();
        GainLv();
        game.Run(Shown);
        Assert.False(game.Shows(Pop));
        UIMainPanel.Instance.OpenBattle();
        game.Run(Breath.Seconds);
        Assert.Equal($"{Gift(5) + Gift(6)}", game.Text(Pop + "/diamond"));
        game.Tap(Pop + "/sure");
        // Coming back once more must not offer gifts that were already taken.
        UIMainPanel.Instance.OpenBattle();
        game.Run(0.5);
        Assert.False(game.Shows(Pop));
    }

    [Fact]
    public void ANewLevelDoesNotCoverABoss()
    {
        using var game = Start(level: 19);
        game.MeetBoss();
        GainLv();
        game.Run(1);
        Assert.False(game.Shows(Pop));
        Kill();
        game.RunUntil(() => game.Shows(Pop), 15, "The new level");
    }

    [Fact]
    public void ANewLevelDoesNotCoverHowABossGetsAway()
    {
        using var game = Start(level: 19);
        game.MeetBoss();
        GainLv();
        // RunUntil stops on the first frame that shows the pop-up, and at that moment the escape
        // must already be over.
        game.RunUntil(() => game.Shows(Pop), 60, "The new level");
        Assert.False(LevelManager.Instance.isBossEscape);
    }

    [Fact]
    public void ABossIsSeenToFallBeforeWhatHeBringsIsShown()
    {
        using var game = Start(Tables.Of(TestGame.Content).Find<WorldStage>(1)!.Stage);
        // One point short of the next level, so the boss's fall brings the level. Together with
        // the skill announced below, more than one pop-up wants to open behind the banner.
        Player.Exp = GameData.ExpToLeave(GameData.Lv) - 1;
        game.MeetBoss();
        Kill();
        UIUnlockSkillPop.Announce(StaticData.Rows<SoldierSkillInfo>()[0]);
        game.RunUntil(() => game.Shows("UIGamePanel/uiBossHint/bossHint3"), 1, "The banner");
        while (game.Shows("UIGamePanel/uiBossHint"))
        {
            Assert.False(UIManager.Instance.IsAnyPopUpOpen);
            game.Run(0.1);
        }
        game.RunUntil(static () => UIManager.Instance.IsAnyPopUpOpen, 2, "What he brings");
    }

    /// <summary>The advice waits while a message shows, and for a player who has left meanwhile.</summary>
    static void LoseBossAndLeave(TestGame game)
    {
        game.MeetBoss();
        Runner.bossTime = 0.1f;
        game.RunUntil(() => Runner.isBossEscape, 1);
        // The message comes shortly before the escape ends, so it is still showing when the advice
        // falls due. The player then leaves before the advice can open.
        game.Run(4.8);
        UIStoreTipsPop.Say("铜钱不足");
        game.Run(0.5);
        Assert.False(Runner.isBossEscape);
        game.Tap("UIMainPanel/hero");
    }

    [Fact]
    public void NobodyIsAdvisedOnABossWhomHeHasBeatenMeanwhile()
    {
        using var game = Start(level: 20);
        LoseBossAndLeave(game);
        // The boss is met and beaten while another module is in front, which makes the waiting
        // advice pointless.
        game.MeetBoss();
        Kill();
        game.Run(4);
        game.Tap("UIMainPanel/battle");
        game.Run(2);
        Assert.False(game.Shows("UIFailPanel"));
    }

    [Fact]
    public void ALostBossLeadsToAdvice()
    {
        using var game = Start(level: 20);
        LoseBossAndLeave(game);
        game.Run(4);
        Assert.False(game.Shows("UIFailPanel"));
        game.Tap("UIMainPanel/battle");
        game.RunUntil(() => game.Shows("UIFailPanel"), 1, "The advice");
        Assert.Contains("铜钱加速", game.Text("UIFailPanel/advice"));
        // Almost empty, so that the button has something to refill. It fills the power to 100 and
        // closes the advice.
        Player.MagicPower = 3;
        game.Run(0.3);
        game.Tap("UIFailPanel/regain");
        Assert.Equal((100, false), (Player.MagicPower, game.Shows("UIFailPanel")));

        // The pack of the day is over. The one that is advertised stands in the store.
        GameData.UnlockNewHero(1);
        GameData.UnlockNewHero(5);
        Player.NewLibaoAreadyUnlock.AddRange([1, 2]);
        Player.NewLibaoAreadyGet.Add(1);
        // The time lies one second more than a day back, which makes this pack of the day an
        // expired one.
        Player.LibaoRefreshInfoDic[2] = new() { BodyId = 5, GoodsID = 1, Time = TimeUtil.GetTimeStamp() - TimeUtil.Day - 1 };
        // A gold boost is running now, so the advice no longer recommends one.
        GameData.AddGetGoldDoubleTime(300);
        UIFailPanel.Announce();
        Assert.DoesNotContain("铜钱加速", game.Text("UIFailPanel/advice"));
        // Read before the pop-up closes, to be compared with the name of the pack in the store.
        var advertised = UIManager.Instance.GetBase<UIFailPanel>()!.Node.Seek("getText")!.Get<Label>()!.Text;
        game.Run(0.3);
        game.Tap("UIFailPanel/gotoShopBtn");
        Assert.Equal(advertised, game.Text("UIStorePanel/pack2/packName"));
    }
}
