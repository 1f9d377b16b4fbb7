/*
 * Puts a chosen task before the player and checks what the mission window makes of it: which task
 * follows, what is paid and what progress it shows. The tests start a game, set the index, count
 * or time of the current task in the static player record, and then broadcast
 * Event_NowMissionCountAdd or play on. Record and window are reached through statics, so the game
 * must be started before BeginWith, Type or Player is used.
 */
using static Shanmen.Game.Tests.FightGame;

namespace Shanmen.Game.Tests;

public class MissionTests
{
    static PlayerInfo Player => GameData.PlayerInfo;

    /// <summary>
    /// The MainTask ids are taken to follow on from the early rows, so Early + 1 is the first task
    /// of the daily turn.
    /// </summary>
    static int Early => StaticData.Rows<MainTaskEarly>().Length;

    /// <summary>
    /// The early table is asked first and MainTask only if it has no such row; an index that
    /// neither table knows throws here.
    /// </summary>
    static string Type => (StaticData.GetInfo<MainTaskEarly>(Player.NowMissionIndex) as MainTaskRow
        ?? StaticData.GetInfo<MainTask>(Player.NowMissionIndex))!.MainTaskTypes;

    /// <summary>The window as it begins with a task.</summary>
    static void BeginWith(int index)
    {
        // The index is recorded before the window comes on again, because switching Active on last
        // is what makes it begin with that task.
        GameData.RecordNowMissionIndex(index);
        var window = UIGamePanel.Instance.mission;
        var early = window.Get<UIMissionFloatWindow_Early>()!;
        window.Active = false;
        window.On = false;
        early.On = true;
        window.Active = true;
    }

    [Fact]
    public void ATaskThatIsDonePaysAndTheNextOneShows()
    {
        using var game = Start();
        game.Tap("UIGamePanel/mission");
        Assert.Equal("请先完成任务，再领取奖励。", game.Toast);
        for (var kill = 1; kill <= 3; kill++)
        {
            // Read before each kill, so the three rounds expect 0/3, 1/3 and 2/3; the third kill
            // completes the task.
            Assert.Equal($"{kill - 1}/3", game.Text("UIGamePanel/mission/progress"));
            Kill();
            game.Run(0.75);
        }
        Assert.Equal((2, 10), (Player.NowMissionIndex, GameData.Diamond));
        Assert.Contains("到第2关", game.Text("UIGamePanel/mission/content"));
    }

    [Fact]
    public void AfterTheFirstStretchTasksComeInTurn()
    {
        using var game = Start(level: 4);
        Player.NowMissionTime = TimeUtil.GetTimeStamp();
        // That yesterday's are used up passes over no task today.
        Player.GameGetGoldDoubleCount = GameData.MostGoldDoubles;
        Player.GameGetGoldDoubleTime = Player.NowMissionTime - TimeUtil.Day;
        BeginWith(Early + 1);
        Assert.False(UIGamePanel.Instance.mission.Get<UIMissionFloatWindow_Early>()!.On);
        Assert.Equal("挑战关卡", Type);
        var seen = new List<string>();
        for (var i = 0; i < 12; i++)
        {
            // More than the tasks ask for, so a single broadcast completes whichever one is
            // current.
            Player.NowMissionCount = 1000;
            EventSystem.Broadcast(Const.Event_NowMissionCountAdd);
            seen.Add(Type);
        }
        // This player has no soldier, and nothing else can be opened yet.
        Assert.Equal(["商城宝箱抽奖", "侠客技能", "挑战关卡", "铜钱加速", "训练加速"], seen.Distinct());

        // Any other date begins them anew, also after a clock was set back.
        foreach (var days in (int[])[-1, 1])
        {
            // The steps are -1 and then +1. They would cancel out to today if the first new
            // beginning had not stamped the time afresh.
            Player.NowMissionTime += days * TimeUtil.Day;
            BeginWith(Early + 8);
            Assert.Equal((Early + 1, 0), (Player.NowMissionIndex, Player.NowMissionCount));
        }
        // Here the day changes while the window is already open.
        BeginWith(Early + 8);
        game.App.RegainFocus(TimeUtil.Day);
        game.Run(0.1);
        Assert.Equal((Early + 1, 0), (Player.NowMissionIndex, Player.NowMissionCount));
    }

    [Fact]
    public void ATaskThatCanNoLongerBeDoneMakesWayForTheNext()
    {
        using var game = ForgeGame.Open([1, 0], highest: 1);
        Player.NowMissionTime = TimeUtil.GetTimeStamp();
        GameData.Lv = 20;
        // Raises all gear as far as it goes, then takes one piece back to a single point below its
        // next level, so that one forging leaves nothing to forge.
        foreach (var piece in GearPiece.AllOwned()) GameData.SoliderEquipLevelUp(piece.Key, int.MaxValue, piece.IsArms);
        var last = GearPiece.AllOwned().First().Owned!;
        last.level--;
        last.Exp = last.nextExp - 1;
        BeginWith(StaticData.Rows<MainTask>().First(static row => row.MainTaskTypes == "锻造装备").MainTaskID);
        Assert.Equal(("锻造装备", 0), (Type, Player.NowMissionCount));

        game.Drop(0, ForgeGame.Stove);
        game.TapAndWait("UIReadyPop/AddBtn", "UISwichEquipPop/skipMovingBtn", "UISwichEquipPop/sureBtn");
        Assert.Equal(("挑战关卡", 0), (Type, Player.NowMissionCount));
        // Completes task after task until the index falls below its start, which means that the
        // turn has begun anew.
        for (var index = Player.NowMissionIndex; Player.NowMissionIndex >= index;)
        {
            Player.NowMissionCount = 1000;
            EventSystem.Broadcast(Const.Event_NowMissionCountAdd);
            Assert.NotEqual("锻造装备", Type);
        }
    }

    [Fact]
    public void FarBelowTheirBestPlayersAreAskedForMore()
    {
        using var game = Start(level: 4, best: OpensAt(FunctionType.Risk));
        Player.NowMissionTime = TimeUtil.GetTimeStamp();
        BeginWith(Early + 1);
        Assert.Equal("0/9", game.Text("UIGamePanel/mission/progress"));

        // The dungeons hide the window, and its task stays what it was.
        Player.Level = Player.MaxLevel;
        game.TapAndWait("UIMainPanel/rish", "UIMainPanel/battle");
        Assert.Equal("0/9", game.Text("UIGamePanel/mission/progress"));
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void OnlyADevelopersKeyCountsAsAFightInTheArena(bool isDeveloper, int reports)
    {
        using var game = new TestGame(developer: isDeveloper);
        var task = StaticData.Rows<MainTaskEarly>().First(static row => row.MainTaskTypes == "竞技场");
        GameData.RecordNowMissionIndex(task.MainTaskID);
        var counted = 0;
        // Registered after the task is recorded, so only what the key sets off is counted.
        EventSystem.Register(Const.Event_NowMissionCountAdd, _ => counted++);
        game.App.Input.SendKey("A");
        game.Run(0.1);
        Assert.Equal(reports, counted);
    }
}
