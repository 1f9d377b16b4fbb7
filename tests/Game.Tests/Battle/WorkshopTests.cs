/*
 * Checks the workshops that turn gold into soldiers: buying them, their cycle, the drum that
 * hurries it, grades bought by tapping or holding, and the messages that follow. Most tests start
 * with Rich, a new battle with chosen gold, or with InMidGame, an advanced player, and then press
 * the real buttons by their path. Arrivals is the common measure: it runs the game until a number
 * of soldiers have stepped onto the field and returns the moments, which are compared with Cycle
 * and HurriedCycle. Line and Grade look up the first workshop afresh on each use, so they need a
 * game that is running.
 */
namespace Shanmen.Game.Tests;

public class WorkshopTests
{
    const double Frame = 1 / 30.0;

    static PlantItem Line => PlantManage.Instance!.plantItemList[0];

    static SoldierGradeInfoAll FirstKind => StaticData.GetInfo<SoldierGradeInfoAll>(1)!;
    static float Cycle => FirstKind.ProductionTime;
    /// <summary>
    /// The turbo is the share of the time that is saved: at 0.25 a cycle of 4 s would take 3 s.
    /// </summary>
    static float HurriedCycle => Cycle * (1 - FirstKind.ProductionTime_Turbo);

    /// <summary>What the first workshop says of its cycle when it is new.</summary>
    internal static (string Plain, string Hurried) CycleTexts =>
        (FormattableString.Invariant($"{Cycle:F1}S"), FormattableString.Invariant($"{HurriedCycle:F1}S"));

    /// <summary>A battle, and enough gold for the first workshop with some left.</summary>
    static TestGame Rich(string gold = "100000")
    {
        var game = FightGame.Start();
        GameData.PlayerInfo.Gold = gold;
        // The gold was written straight into the record, so the event tells the listeners to look
        // again.
        EventSystem.Broadcast(Const.Event_FunctionUnlockChange);
        return game;
    }

    /// <summary>A player in the middle of the game, with any amount of gold and the first workshop before him.</summary>
    static TestGame InMidGame(Action<PlayerInfo> player)
    {
        var game = new TestGame(player: info =>
        {
            MidGame.Fill(info);
            info.Gold = "1" + new string('0', 40);
            // Runs after the filling, so a test can overrule any value, the gold included.
            player(info);
        });
        game.Run(1.1);
        UIManager.Instance.HideAllPopUp();
        UIGamePanel.Instance.ScrollToWorkshop(1, 0.1f);
        // Longer than the 0.1 s of scrolling, so that the workshop rests in its place before a
        // test asks for the middle of a button.
        game.Run(0.3);
        return game;
    }

    /// <summary>Seconds of play at which the next soldiers step onto the field.</summary>
    static List<double> Arrivals(TestGame game, int count, Action? eachFrame = null)
    {
        var times = new List<double>();
        // Soldiers who are already there do not count, only those who come after the call.
        var newest = SoldierManager.Instance.soldierList.LastOrDefault();
        game.RunUntil(() =>
        {
            var last = SoldierManager.Instance.soldierList.LastOrDefault();
            // Looks only at the end of the list once per frame, so two soldiers who come in the
            // same frame would count as one.
            if (last is not null && last != newest) times.Add(game.App.Clock.Time);
            newest = last;
            eachFrame?.Invoke();
            return times.Count == count;
        }, 60, "So many soldiers");
        return times;
    }

    [Theory]
    [InlineData("UIMainPanel/forge", "UIForgePanel")]
    [InlineData("UIGamePanel/setBtn", "UISetPanel")]
    public void ThePageOfAWorkshopDoesNotFollowAPlayerToAnother(string leadsOn, string to)
    {
        using var game = new TestGame(player: MidGame.Fill);
        game.Run(1.1);
        UIManager.Instance.HideAllPopUp();
        game.Tap("PlantItem/plantManageBtn");
        game.Tap(leadsOn);
        game.Run(1);
        // The page that was opened first must be gone, and not merely be covered by the new one.
        Assert.Equal((true, false), (game.Shows(to), game.Shows("UISoldierPanel")));
    }

    [Fact]
    public void ABoughtWorkshopSendsASoldierWithEveryCycle()
    {
        using var game = Rich();
        var price = StaticData.GetSoldierPrice(1, 0, true);
        game.Tap("PlantItem/unlock");
        Assert.Equal(100000 - price, Tools.ToBigNum(GameData.PlayerInfo.Gold));

        // What the first figure has on, each change once.
        var figure = Line.Node.All<PlantRole>().First().anim.Figure;
        // A part counts only if the figure has it on and the content has a drawing under that
        // name.
        bool Wears(string part) => figure.Parts.Contains(part) && Figures.Of(TestGame.Content).Names.Contains(part);
        var looks = new List<string> { "bare" };
        var bought = game.App.Clock.Time;
        var times = Arrivals(game, 5, () =>
        {
            var look = Wears("bare") ? "bare" : Wears("unarmed") ? "dressed" : "armed";
            if (look != looks[^1]) looks.Add(look);
            // Up to three looks the figure is on its first way, and no soldier may be on the field
            // before it is armed. Later it starts again as bare while soldiers are already
            // fighting, so the rule ends there.
            if (looks.Count <= 3 && SoldierManager.Instance.soldierList.Count > 0) Assert.Equal("armed", look);
        });
        Assert.Equal(["bare", "dressed", "armed", "bare"], looks.Take(4));
        Assert.Equal(3, Line.Node.All<PlantRole>().Count(role => role.Node.ActiveInTree));
        // The first soldier needs three cycles, one for each look, and then one comes with every
        // cycle: the first after 3, the fifth after 7. This fits the three figures at work at
        // once.
        for (var i = 0; i < times.Count; i++) Assert.Equal(Cycle * (i + 3), times[i] - bought, 0.2);

        // A higher stage is faster at once, also for those who are on their way.
        GameData.UpgradePlant(1, 300);
        Line.UpdateUI();
        var expected = times[^1] + Cycle;
        times = Arrivals(game, 5);
        // The next soldier is already on his way when the stage rises. He comes earlier than the
        // old cycle says, but not by a whole new cycle's gain, so only a range is checked.
        Assert.InRange(times[0], expected - 0.5, expected - 0.02);
        // Starts at 1, because the first arrival was partly made at the old pace.
        for (var i = 1; i < times.Count; i++) Assert.Equal(Line.UnboostedTime, times[i] - times[i - 1], 0.1);
        Assert.True(Line.UnboostedTime < Cycle);
    }

    [Fact]
    public void TheDrumHurriesThoseWhoAreOnTheirWay()
    {
        using var game = Rich();
        game.Tap("PlantItem/unlock");
        var first = Arrivals(game, 1)[0];

        // Nine beats count while they last and a second longer, and leave nothing behind.
        for (var i = 0; i < 9; i++) game.Tap("PlantItem/speedUp");
        // A tap takes two frames, so nine take 18/30 = 0.6 s, and with the second that follows the
        // hurry lasts 1.6 s.
        var hurried = 9 * 2 * Frame + 1;
        Assert.Equal(CycleTexts.Hurried, game.Text("PlantItem/time"));
        game.Run(1.1);
        Assert.Equal(CycleTexts.Plain, game.Text("PlantItem/time"));
        Arrivals(game, 1);
        var later = Arrivals(game, 1)[0];
        // The remainder is the distance to the nearest whole number of cycles, above or below.
        // Adding the hurried time once more counts each hurried second as two, which fits only a
        // turbo of one half: 1.6 s then do the work of 3.2 s. Another turbo in the data needs
        // another sum here.
        Assert.Equal(0, Math.IEEERemainder(later - first + hurried, Cycle), 0.15);

        game.Run(9);
        for (var i = 0; i < 10; i++) game.Tap("PlantItem/speedUp");
        var full = game.App.Clock.Time;
        // The tenth beat makes the difference: nine fade after a second, ten give a full 20 s.
        Assert.Equal("00:20", game.Text("PlantItem/upTime"));
        // This soldier made part of his way at the plain pace, so he is left out of the measured
        // gaps.
        Arrivals(game, 1);
        var times = Arrivals(game, 3);
        Assert.Equal(HurriedCycle, times[1] - times[0], 0.05);
        Assert.Equal(HurriedCycle, times[2] - times[1], 0.05);
        game.RunUntil(() => game.Text("PlantItem/time") == CycleTexts.Plain, what: "The end of the hurry");
        Assert.Equal(20, game.App.Clock.Time - full, 0.1);
        Assert.Equal("00:00", game.Text("PlantItem/upTime"));
    }

    [Fact]
    public void HeldTheButtonBuysGradesUntilTheGoldIsGone()
    {
        using var game = Rich("50000000");
        game.Tap("PlantItem/unlock");
        // No new skill is announced on the way.
        GameData.PlayerInfo.MaxSoldierList[1].Grade = 400;
        game.Tap("PlantItem/upgrade");
        Assert.Equal(2, Grade);

        // Read after the single tap, so the sum below covers only what the hold bought.
        var gold = Tools.ToBigNum(GameData.PlayerInfo.Gold);
        var button = Line.upgrade.Node;
        var at = button.ToWorld(button.Corner + button.Size / 2);
        game.App.Input.Send(PointerPhase.Down, at);
        game.RunUntil(() => game.Shows("UIStoreTipsPop"), what: "The message that gold is short");
        var reached = Grade;
        // The third argument is the number of grades, counted from grade 2: had the hold reached
        // 70, it would have paid for 68. The gold must match exactly, with no grade charged twice
        // or given away.
        Assert.Equal(gold - PlantItem.GetRangeLvGold(1, 2, reached - 2), Tools.ToBigNum(GameData.PlayerInfo.Gold));
        // Fifty steps lie behind it, which grew from 1 grade to 20.
        Assert.True(reached > 60, $"Only grade {reached}");
        // The last ones were small again, so that not even one more can be paid.
        Assert.False(GameData.IsHaveGold(StaticData.GetSoldierPrice(1, reached, isUnlock: false)));
        game.Run(3);
        // The button is still held here, but after the message it buys nothing more.
        Assert.Equal(reached, Grade);
        game.App.Input.Send(PointerPhase.Up, at);
    }

    [Fact]
    public void ANewSkillIsToldWhenTheHoldThatBoughtItEnds()
    {
        // Both grades stand at 98. If the highest were left above 100, the skill would not be new
        // and nothing would be announced.
        using var game = InMidGame(static player => player.SoldierList[1].Grade = player.MaxSoldierList[1].Grade = 98);
        var upgrade = GuideView.MiddleOf(Line.upgrade.Node);
        game.App.Input.Send(PointerPhase.Down, upgrade);
        game.RunUntil(() => Grade > 100, 5, "The new skill");
        Assert.False(game.Shows("UIUnlockSkillPop"));
        game.App.Input.Send(PointerPhase.Up, upgrade);
        game.RunUntil(() => game.Shows("UIUnlockSkillPop"), 3, "The announcement");
    }

    [Fact]
    public void AHoldEndsUnderATutorialThatBegins()
    {
        // Every tutorial but this one counts as done, so the event below can start it and no other
        // gets in between.
        using var game = InMidGame(static player => player.GuideTypes = [.. TestGame.AllTutorials.Except([GuideType.UnlockMapGuide])]);
        game.App.Input.Send(PointerPhase.Down, GuideView.MiddleOf(Line.upgrade.Node));
        game.Run(0.5);
        EventSystem.Broadcast(Const.Event_UnlockMapGuide, GuideType.UnlockMapGuide);
        Assert.True(Guides.IsRunning);
        var grade = Grade;
        game.Run(2);
        // No release was sent, so it is the tutorial itself that must end the hold.
        Assert.Equal(grade, Grade);
    }

    [Fact]
    public void ASkillThatServesAllShowsInEveryWorkshop()
    {
        using var game = InMidGame(static player =>
        {
            GameData.UpgradePlant(1, 200 - player.SoldierList[1].Grade);
            player.SoldierList[1].Grade = 1;
            // Leads from grade 1 to 149, so that the one tap below is the step to 150.
            GameData.UpgradePlant(1, 148);
        });
        game.Tap("PlantItem/upgrade");
        game.Run(1);
        // Read from the label of the second workshop, which nobody touched. It must already show
        // the value that the upgrade in the first one gave to all.
        var second = PlantManage.Instance!.plantItemList[1].Node.Seek("attack")!.Get<Label>()!.Text;
        Assert.Equal((150, Tools.ToFormat(Army.OfLevels.ValuesOf(2).battle)), (Grade, second));
    }

    [Fact]
    public void NobodyPaysForMoreThanTheHighestGrade()
    {
        // A 1 with 400 zeros is beyond the range of a double, so the gold can only be handled as a
        // big number.
        using var game = Rich("1" + new string('0', 400));
        game.Tap("PlantItem/unlock");
        // Buying the workshop gave grade 1, so this ends one below the highest. The first of three
        // taps buys the last grade, and the other two must cost nothing.
        GameData.UpgradePlant(1, GameData.HighestSoldierGrade - 2);
        var gold = Tools.ToBigNum(GameData.PlayerInfo.Gold);
        var price = StaticData.GetSoldierPrice(1, GameData.HighestSoldierGrade - 1, false);
        for (var i = 0; i < 3; i++) game.Tap("PlantItem/upgrade");
        Assert.Equal(GameData.HighestSoldierGrade, Grade);
        Assert.Equal(gold - price, Tools.ToBigNum(GameData.PlayerInfo.Gold));
    }

    [Fact]
    public void ACountedSoldierWaitsForTheEndOfTheMarch()
    {
        using var game = Rich();
        game.Tap("PlantItem/unlock");
        Line.SetSoldierCount(1);
        // Far more than the three cycles a soldier needs would pass here in a quick workshop, and
        // still nobody may step out during the march.
        FightGame.Runner.isCuting = true;
        game.Run(12);
        Assert.Empty(SoldierManager.Instance.soldierList);
        FightGame.Runner.isCuting = false;
        Arrivals(game, 1);
        // With his one soldier delivered the workshop is empty, and four more cycles bring nobody.
        Assert.DoesNotContain(Line.Node.All<PlantRole>(), role => role.Node.ActiveInTree);
        game.Run(4 * Cycle);
        Assert.Single(SoldierManager.Instance.soldierList);
        // A count of -1 lifts the limit, and the work starts again.
        Line.SetSoldierCount(-1);
        Arrivals(game, 2);
    }

    static int Grade => GameData.PlayerInfo.SoldierList[1].Grade;

    [Fact]
    public void BoughtTimeShowsItsHours()
    {
        using var game = Rich();
        game.Tap("PlantItem/unlock");
        GameData.AddSpeedUpTime(90);
        // Bought time is written with hours, unlike the drum's time, which shows 20 s as 00:20.
        Assert.Equal("00:01:30", game.Text("PlantItem/upTime"));
    }

    [Fact]
    public void AFigureSaysItsLineOnce()
    {
        using var game = Rich();
        game.Tap("PlantItem/unlock");
        Line.SetBirthSpeak("来了");
        var times = 0;
        var wasSeen = false;
        Arrivals(game, 6, () =>
        {
            var isSeen = game.Find("PlantItem/UIBossSpeakRight") is { Scale.X: > 0 } bubble && bubble.Find<Label>()!.Text == "来了";
            // Counts only the change from hidden to shown, so a bubble that stays for many frames
            // is one time. Six arrivals give later figures the chance to repeat the line.
            if (isSeen && !wasSeen) times++;
            wasSeen = isSeen;
        });
        Assert.Equal(1, times);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void TheSecondWorkshopBringsTheGoldBoostAtOnceAndTellsWhoeverHasNotUsedIt(bool isUsed)
    {
        using var game = FightGame.Start(level: FightGame.OpensAt(FunctionType.SoldierUnlock2));
        GameData.PlayerInfo.Gold = "100000";
        EventSystem.Broadcast(Const.Event_FunctionUnlockChange);
        UIGamePanel.Instance.ScrollToWorkshop(2, 0.1f);
        game.Run(0.2);
        // Makes sure that it is the purchase, and not the level, that opens the boost.
        Assert.False(Features.IsOpen(FunctionType.CoinSpeedUp));
        game.Tap(GuideView.MiddleOf(PlantManage.Instance!.plantItemList[1].unlock.Node));
        Assert.True(Features.IsOpen(FunctionType.CoinSpeedUp));
        if (isUsed)
        {
            game.TapAndWait(UIGamePanel.Instance.gameSkillPanel.getGoldBtn.Node);
            game.TapAndWait("UIGoldSpeedUpPanel/speedUpBtn");
            UIManager.Instance.HideAllPopUp();
        }
        var isTold = false;
        // The whole minute is played in both cases, because a player who has used the boost must
        // hear nothing in all that time. isTold keeps a message that was seen in any of the
        // seconds.
        for (var second = 0; second < 60; second++)
        {
            game.Run(1);
            isTold |= game.Shows("UIUnlockPop/caption") && game.Text("UIUnlockPop/caption").StartsWith("铜钱加速");
            // Closed every second, so that this panel does not stay open in front of the message
            // that is awaited.
            UIManager.Instance.GetBase<UILiBaoShowPanel>()?.Hide();
        }
        Assert.Equal(!isUsed, isTold);
    }
}
