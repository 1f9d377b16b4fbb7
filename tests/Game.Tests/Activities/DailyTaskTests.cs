/*
 * Tests the board of daily tasks and achievements: claiming, exchanging, the bonus for five
 * claims, the month card's extra slot and the change of day. Start gives a game in which nothing
 * counts by itself, and Reach then puts chosen tasks into the first slots with their targets met.
 * The tests press the slips on the open board and compare what they show with the player record.
 * Slips finds them through the board, so Open has to come first.
 */
namespace Shanmen.Game.Tests;

public sealed class DailyTaskTests : TestsOnDisk
{
    const string Board = "UIRewardPop";

    static PlayerInfo Player => GameData.PlayerInfo;

    /// <summary>Without soldiers and heroes nothing counts by itself.</summary>
    TestGame Start(bool hasMonthCard = false)
    {
        var game = new TestGame(folder, player: player =>
        {
            player.GuideTypes = [.. TestGame.AllTutorials];
            player.FunctionTypes = [FunctionType.Task];
            // Set while the record is being prepared, so the card already holds when the game
            // first runs.
            GameData.YueKaVIP(hasMonthCard);
        });
        game.Run(1);
        return game;
    }

    static void Open(TestGame game)
    {
        game.Tap("UIGamePanel/taskBtn");
        game.Run(0.3);
    }

    /// <summary>Gives the day's first slots these tasks, all reached.</summary>
    static void Reach(params int[] tasks)
    {
        // The day is renewed first, because a renewal afterwards would replace the list written
        // below.
        GameData.RenewDailyTasks();
        // Union puts the chosen tasks in front and drops their duplicates among those drawn; Take
        // then cuts the list back to its length. A chosen task that was already drawn just moves
        // forward.
        Player.DayRewardIntList = [.. tasks.Union(Player.DayRewardIntList).Take(DailyTask.Slots)];
        // The counters stand in the record in the order of the tasks.
        var counters = typeof(PlayerInfo).GetFields().Where(field => field.Name.StartsWith("DayReward_")).ToArray();
        // Task 1 belongs to the first counter, hence id - 1. The underscore in the prefix keeps
        // fields such as DayRewardIntList out. Adding the full target reaches the task in one
        // step.
        foreach (var id in tasks) GameData.RecordDayRewardCount(counters[id - 1].Name, Row(id).Task_n);
    }

    static Task Row(int id) => StaticData.GetInfo<Task>(id)!;

    /// <summary>
    /// Hidden slips are left out, so the length tells whether the month card's slip is on offer.
    /// </summary>
    static Node[] Slips<T>(TestGame game) where T : TaskSlip =>
        [.. game.Find(Board)!.All<T>().Select(slip => slip.Node).Where(slip => slip.ActiveInTree)];

    static string Read(Node slip, string id) => slip.Seek(id)!.Find<Label>()!.Text;

    /// <summary>
    /// The same button claims a reached task and exchanges an unreached one, so the effect of a
    /// press depends on the state of the slip.
    /// </summary>
    static void Press(TestGame game, Node slip) => game.Tap(GuideView.MiddleOf(slip.Seek("rewardBtn")!));

    /// <summary>
    /// Six tasks are reached but five claimed, so a sixth claim is left for the test that needs
    /// one. The fifth claim is what completes the bonus day.
    /// </summary>
    static void ClaimFive(TestGame game)
    {
        Reach(1, 2, 3, 4, 5, 6);
        foreach (var slip in Slips<MissionItem>(game).Take(5)) Press(game, slip);
    }

    [Theory]
    [InlineData(1, 40)]
    [InlineData(9, 0)]
    public void TheMonthCardsSlipPaysWhatItShowsAndOnlyOnce(int task, int ingots)
    {
        using var game = Start(hasMonthCard: true);
        Reach(task);
        // Moves the reached task from the first slot to the last, which belongs to the month card.
        Player.DayRewardIntList.Reverse();
        Assert.True(game.Shows("UIGamePanel/taskBtn/RedPoint"));
        Open(game);
        var slip = Slips<MissionItem>(game)[7];
        var fragments = ingots == 0 ? Row(task).GetCount : 0;
        // One of the two amounts is always 0, so their sum is the number on the slip: 40 ingots
        // for task 1, the row's count in fragments for task 9.
        Assert.Equal(($"X{ingots + fragments}", "领取"), (Read(slip, "amount"), Read(slip, "rewardBtn")));
        var before = GameData.Diamond;
        Press(game, slip);
        Press(game, slip);
        Assert.Equal((before + ingots, fragments, "完成"), (GameData.Diamond, Player.Horcrux_arms, Read(slip, "rewardBtn")));
        Assert.False(game.Shows("UIGamePanel/taskBtn/RedPoint"));
    }

    [Fact]
    public void WithoutTheMonthCardTheLastSlotIsNotOffered()
    {
        using var game = Start();
        Reach(1);
        // The reached task now lies in the eighth slot. It must neither appear nor light the red
        // point without a card.
        Player.DayRewardIntList.Reverse();
        Open(game);
        Assert.Equal(7, Slips<MissionItem>(game).Length);
        Assert.False(game.Shows(Board + "/titleRedPoint1"));
    }

    [Fact]
    public void TheMonthCardsSlipGoesFromTheOpenBoardWhenTheCardEnds()
    {
        using var game = Start(hasMonthCard: true);
        Open(game);
        // Two seconds are left on the card. After one the slip is still there; three more take the
        // open board past the end.
        game.App.RegainFocus(TimeUtil.SecondsUntil(GameData.MonthCardEnd) - 2);
        game.Run(1);
        Assert.Equal(8, Slips<MissionItem>(game).Length);
        game.Run(3);
        Assert.Equal(7, Slips<MissionItem>(game).Length);
    }

    [Fact]
    public void ATaskIsExchangedOnceADay()
    {
        using var game = Start();
        Open(game);
        var slip = Slips<MissionItem>(game)[2];
        // A copy, because the list in the record changes with the exchange.
        var drawn = Player.DayRewardIntList.ToArray();
        Press(game, slip);
        game.Run(0.5);
        var other = Row(Player.DayRewardIntList[2]);
        Assert.DoesNotContain(other.TaskID, drawn);
        Assert.Equal((string.Format(other.TaskText, other.Task_n), "进行中"), (Read(slip, "title"), Read(slip, "rewardBtn")));
        // The exchange is used up, so the second press leaves the task as it is and only brings
        // the message.
        Press(game, slip);
        Assert.Equal(other.TaskID, Player.DayRewardIntList[2]);
        Assert.Equal("未达到领取条件，请先达成目标", game.Toast);
    }

    [Fact]
    public void TheBonusOfFiveClaimsSurvivesARestartAndIsPaidOnce()
    {
        using var game = Start();
        Open(game);
        var before = GameData.Diamond;
        // Before five claims the bonus button pays nothing.
        game.Tap(Board + "/allRewardBtn");
        Assert.Equal(before, GameData.Diamond);
        ClaimFive(game);
        GameData.SaveDataImmediate(isAsync: false);
        game.KillAndRestart();
        game.Run(1);
        Open(game);
        // A sixth claim after the restart must not bring a second bonus. It may pay ingots itself,
        // so the balance is read again below.
        Press(game, Slips<MissionItem>(game)[5]);
        before = GameData.Diamond;
        game.Tap(Board + "/allRewardBtn");
        game.Tap(Board + "/allRewardBtn");
        Assert.Equal((before + 50, 1, "已领取"), (GameData.Diamond, Player.DayRewardWeedDay, game.Text(Board + "/allRewardBtn")));
    }

    [Fact]
    public void TheThirdAndTheSeventhBonusDayBringAChestThatWaits()
    {
        using var game = Start();
        Open(game);
        for (var day = 1; day <= 8; day++)
        {
            ClaimFive(game);
            // The chests are not opened during the loop, so each red point stays lit from its day
            // on, even through the eighth day.
            Assert.Equal((day >= 3, day >= 7), (game.Shows(Board + "/day3Btn/redPoint"), game.Shows(Board + "/day7Btn/redPoint")));
            // After the seventh there is no way left to go.
            Assert.Equal(day < 7, game.Shows(Board + "/weekHint"));
            game.App.RegainFocus(TimeUtil.Day);
            game.Run(0.2);
        }
        var before = GameData.Diamond;
        game.Tap(Board + "/day3Btn");
        game.Run(0.3);
        Assert.Equal("150", game.Text("UIMapRewordGetPop/count"));
        game.Tap("UIMapRewordGetPop/yesBtn");
        // The chest has been emptied, so this tap must not pay another 150.
        game.Tap(Board + "/day3Btn");
        Assert.Equal(before + 150, GameData.Diamond);
        game.Tap(Board + "/day7Btn");
        Assert.Equal((true, false), (game.Shows("UIOpenBoxPop"), Player.DayRewardDay7CanGet));
    }

    [Theory]
    [InlineData("open")]
    [InlineData("closed")]
    [InlineData("off")]
    public void MidnightRenewsTheDayOnceAndKeepsTheFirstAction(string board)
    {
        using var game = Start();
        game.App.RegainFocus(TimeUtil.SecondsUntil(TimeUtil.NextMidnight()) - 4);
        game.Run(0.2);
        Open(game);
        ClaimFive(game);
        // Stops in the last second of the day, so that the save below still belongs to the old day
        // and the next two seconds cross midnight.
        game.RunUntil(() => game.Text(Board + "/countDownText") == "01", 4, "The day's last second");
        if (board != "open") game.Tap(Board + "/closeBtn");
        GameData.SaveDataImmediate(isAsync: false);
        if (board == "off") game.KillAndRestart(secondsOff: 5);
        game.Run(2);
        if (board == "open") Assert.Equal("0/5", game.Text(Board + "/allDayRewardText"));
        // The first action of the new day, done before a closed board is opened again. If opening
        // it renewed the day once more, this count would be lost and other tasks drawn.
        GameData.UpgradePlant(1);
        var drawn = Player.DayRewardIntList.ToArray();
        if (board != "open") Open(game);
        game.Run(2);
        Assert.Equal(drawn, Player.DayRewardIntList);
        // The new day holds just this one upgrade, while the bonus day earned before midnight
        // stays.
        Assert.Equal((1, 0, 1), (Player.DayReward_UpSoldierLevel, Player.DayReward_OpenBox, Player.DayRewardWeedDay));
        Assert.All(Slips<MissionItem>(game), slip => Assert.Equal("刷新", Read(slip, "rewardBtn")));
    }

    [Fact]
    public void AClockSetBackBringsNoSecondDay()
    {
        using var game = Start();
        Open(game);
        ClaimFive(game);
        GameData.SaveDataImmediate(isAsync: false);
        // A renewal because of the different date would show 0/5 and let the player claim five
        // more.
        game.KillAndRestart(secondsOff: -9 * TimeUtil.Day);
        game.Run(1);
        Open(game);
        Assert.Equal("5/5", game.Text(Board + "/allDayRewardText"));
    }

    [Fact]
    public void AnAchievementRisesToTheTopAndPaysStageByStage()
    {
        using var game = Start();
        var row = StaticData.GetInfo<Achievements>(15)!;
        var targets = row.Achievements_n;
        GameData.AddWatchVideoCount(targets[0]);
        Assert.True(game.Shows("UIGamePanel/taskBtn/RedPoint"));
        Open(game);
        game.Tap(Board + "/achibtn");
        // Fetched once and used to the end: the slips keep their places while the achievements
        // move between them.
        var slips = Slips<MissionAchiItem>(game);
        var before = GameData.Diamond;
        Press(game, slips[0]);
        // After the claim the achievement has sunk to the last slip, so this press meets another
        // one, which pays nothing.
        Press(game, slips[0]);
        Assert.Equal((before + row.GetCount, $"{targets[0]}/{targets[1]}"), (GameData.Diamond, Read(slips[^1], "progress")));

        // Added to the first count, this passes every target that is left.
        GameData.AddWatchVideoCount(targets[^1]);
        // One press more than there are stages left, since the first is already paid. The total
        // below shows that the extra one pays nothing.
        foreach (var _ in targets) Press(game, slips[0]);
        Assert.Equal((before + row.GetCount * targets.Length, "全部完成"), (GameData.Diamond, Read(slips[0], "rewardBtn")));
        Assert.False(game.Shows(Board + "/titleRedPoint2"));
    }
}
