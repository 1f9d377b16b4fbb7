/*
 * Runs the operations of the static GameData on a small world with a fixed seed and start time,
 * and checks the record, the results and the events they cause. The constructor builds the app on
 * the world's content and registers listeners that write each event's id to a list, in order of
 * arrival. One test throws thousands of random operations at the record and checks its bounds
 * after each; the others follow single rules with known numbers.
 */
using System.Text.Json;

namespace Shanmen.Game.Tests;

public sealed class OperationTests : IDisposable
{
    readonly SmallWorld world = new();
    readonly App app;
    readonly List<int> events = [];

    public OperationTests()
    {
        app = new App(world.Content, new AppOptions { Seed = 1, StartedAt = new DateTimeOffset(2026, 3, 1, 9, 0, 0, TimeSpan.Zero) });
        Player.FunctionTypes = [FunctionType.Map];
        for (var id = 100; id < 1040; id++)
        {
            // A for loop has one variable for all its rounds, so without this copy every listener
            // would record 1040.
            var seen = id;
            EventSystem.Register(id, _ => events.Add(seen));
        }
    }

    /// <summary>
    /// Looked up on each use, so the tests see the record that GameData holds at that moment.
    /// </summary>
    static PlayerInfo Player => GameData.PlayerInfo;

    public void Dispose()
    {
        // The app goes first, as it runs on the world's content.
        app.Dispose();
        world.Dispose();
    }

    /// <summary>
    /// Thousands of operations in any order: level, wave, inner power and boosts stay within their bounds, a refusal changes nothing.
    /// </summary>
    [Fact]
    public void NoOrderOfOperationsBreaksTheRecord()
    {
        // The fixed seed repeats the same order of operations in each run.
        var random = new Random(7);
        for (var i = 0; i < 4000; i++)
        {
            // Now and then as much as a number can hold.
            var num = random.Next(20) == 0 ? int.MaxValue : random.Next(1, 1000);
            switch (random.Next(12))
            {
                case 0:
                    // The whole record is compared as text, so a refused payment that touches any
                    // saved field is noticed.
                    var before = JsonSerializer.Serialize(Player, RecordJson.Options);
                    if (!GameData.UseMagicPower(random.Next(1, 60)))
                        Assert.Equal(before, JsonSerializer.Serialize(Player, RecordJson.Options));
                    break;
                // From -50 to 49, so the pool is pushed against both of its ends, 0 and 100.
                case 1: GameData.AddMagicPower(random.Next(-50, 50)); break;
                case 2: GameData.UpdateMagicTime(); break;
                case 3: GameData.AddExp(num); break;
                case 4: GameData.PassWave(random.Next(2) == 0); break;
                case 5: GameData.BossWave(); break;
                case 6: GameData.ResetWave(); break;
                case 7: GameData.PassLevel(); break;
                case 8: GameData.RestartLevel(); break;
                case 9: GameData.AddSpeedUpTime(num); break;
                case 10: GameData.AddGetGoldDoubleTime(num); break;
                case 11: app.Step(0.05); break;
            }
            // Checked after each operation, so a failure points at the one just made.
            Assert.InRange(Player.Level, 1, Player.MaxLevel);
            Assert.InRange(Player.MaxLevel, 1, 6);
            Assert.InRange(Player.Wave, 1, 4);
            Assert.InRange(Player.MagicPower, 0, 100);
            Assert.InRange(GameData.Lv, 1, 101);
            Assert.InRange(Player.Exp, 0, int.MaxValue);
            // Both boosts hold the time at which they end, at most 12 hours or 43200 seconds from
            // now, even when int.MaxValue was added.
            Assert.InRange(Math.Max(Player.SpeedUpTime, Player.GetGoldDoubleTime), 0, TimeUtil.GetTimeStamp() + 12 * 3600);
        }
    }

    [Fact]
    public void ABeatenBossOpensTheNextLevel()
    {
        GameData.PassLevel();
        Assert.Equal([21, 22, 23], Player.MonstersList);
        // Without the boss flag three passes end at wave 1 of the same level. With it three passes
        // lead from wave 1 to 4, and only the fourth returns true and opens level 3.
        for (var i = 0; i < 3; i++) Assert.False(GameData.PassWave(isBoos: false));
        Assert.Equal((2, 1), (Player.Level, Player.Wave));

        for (var i = 0; i < 3; i++) Assert.False(GameData.PassWave(isBoos: true));
        Assert.Equal(4, Player.Wave);
        Player.TrainBuff.buff_FDCX = "5";
        // Only the events of the winning pass are to be compared.
        events.Clear();
        Assert.True(GameData.PassWave(isBoos: true));
        Assert.Equal((3, 3, 1), (Player.Level, Player.MaxLevel, Player.Wave));
        // However many waves a player may skip, one is always fought.
        Assert.Equal([33], Player.MonstersList);
        // The order counts as well as the ids: moving a broadcast inside PassWave fails here.
        Assert.Equal([210, 119, 118, 104, 1014, 1016, 103], events);
    }

    [Fact]
    public void ARetreatBeginsAnewAndRemembersTheBest()
    {
        for (var i = 0; i < 4; i++) GameData.PassLevel();
        // Soldier 1 has outgrown its best of 180 and soldier 2 has no best yet, so the retreat
        // must raise the one to 200 and add the other with 3, before it sets both grades to 1.
        Player.SoldierList[1] = new() { ID = 1, Grade = 200 };
        Player.MaxSoldierList[1] = new() { ID = 1, Grade = 180 };
        Player.SoldierList[2] = new() { ID = 2, Grade = 3 };
        // Skips one wave, so level 1 starts with two monsters left.
        Player.TrainBuff.buff_FDCX = "1";
        GameData.RestartLevel();
        Assert.Equal((1, 5), (Player.Level, Player.MaxLevel));
        Assert.Equal([12, 13], Player.MonstersList);
        Assert.Equal([1, 1], Player.SoldierList.Values.Select(soldier => soldier.Grade));
        Assert.Equal([200, 3], Player.MaxSoldierList.Values.Select(soldier => soldier.Grade));
    }

    [Fact]
    public void ALevelOfThePlayerTakesAllExperience()
    {
        GameData.AddExp(9);
        // Together 509 points, yet the player gains a single level and the surplus is dropped, not
        // carried over.
        GameData.AddExp(500);
        Assert.Equal((2, 0), (GameData.Lv, Player.Exp));
        // Level 101 is the last: however much is added there, the level stays and the experience
        // remains 0.
        GameData.Lv = 100;
        GameData.AddExp(1000);
        GameData.AddExp(1000000);
        Assert.Equal((101, 0), (GameData.Lv, Player.Exp));
    }

    [Fact]
    public void FinishingTheHardestDungeonLeavesAllOpen()
    {
        // One past the hardest dungeon, where no further entry exists to be unlocked; the call
        // must still succeed.
        GameData.ChangeEctypeUnLockLevel((int)EctypeLevel.Master3 + 1);
        Assert.All(Player.EctypeData.UnlockEctype, Assert.True);
    }

    [Fact]
    public void AnUnknownReasonStillMovesTheMoney()
    {
        // C# lets any number be cast to an enum, so a reason without a name can reach these
        // methods; the balance must still go from 0 to 30 and then to 20.
        GameData.AddDiamond(30, (GetDiamondMethod)99);
        Assert.True(GameData.UseDiamond(10, (CostDiamondMethod)99));
        Assert.Equal(20, GameData.Diamond);
    }

    /// <summary>The map's target moves on with the highest level, and what was reached in time can be claimed.</summary>
    [Fact]
    public void StagesReachedInTimeCanBeClaimed()
    {
        // The same object is read throughout, as GameData changes it in place.
        var rewards = GameData.WorldMapTimeRewardData;
        // The first target is open for half an hour, 1800 seconds from the start.
        Assert.Equal((1, TimeUtil.GetTimeStamp() + 1800), (rewards.CurrTarID, rewards.LimitTime));
        GameData.PassLevel();
        Assert.Equal(WorldMapTimeRewardIStatus.CannotGet, rewards.ItemsStatus[1]);
        GameData.PassLevel();
        Assert.Equal((2, WorldMapTimeRewardIStatus.CanGet), (rewards.CurrTarID, rewards.ItemsStatus[1]));
        // Level 6 is the highest, so these passes run against the end: stage 2 becomes claimable
        // and, with no target after it, stays the current one.
        for (var i = 0; i < 4; i++) GameData.PassLevel();
        Assert.Equal((2, WorldMapTimeRewardIStatus.CanGet), (rewards.CurrTarID, rewards.ItemsStatus[2]));
    }

    /// <summary>
    /// The same action may count for one task and not for another: passing a level counts for task
    /// 4, but not for 1 or 5.
    /// </summary>
    [Theory]
    [InlineData(1, NowMissionType.KillEnemy, true)]
    [InlineData(1, NowMissionType.LevelPass, false)]
    [InlineData(2, NowMissionType.SoldierUpLevel, true)]
    // Enemies count only in the first stretch.
    [InlineData(3, NowMissionType.KillEnemy, false)]
    [InlineData(4, NowMissionType.LevelPass, true)]
    [InlineData(5, NowMissionType.LevelPass, false)]
    public void TheMainLineCountsWhatItWaitsFor(int task, NowMissionType action, bool counts)
    {
        // The task must be set first, since it decides which actions are counted.
        GameData.RecordNowMissionIndex(task);
        GameData.NowMissionCountAdd(action, 2);
        Assert.Equal(counts ? 2 : 0, Player.NowMissionCount);
    }

    [Fact]
    public void ADaysTasksAreAllDifferent()
    {
        for (var day = 0; day < 50; day++)
        {
            GameData.ChangeDayRewardList();
            // A copy, because the next call changes the list itself. The task it returns must
            // differ from all eight, the replaced one included.
            var old = Player.DayRewardIntList.ToArray();
            Assert.Equal(8, old.Distinct().Count());
            Assert.DoesNotContain(GameData.ChangeOneDayRewardList(3), old);
            Assert.DoesNotContain(12, Player.DayRewardIntList);
        }
        GameData.RecordDayRewardCount("DayReward_Train", 3);
        // The counter is chosen by its name, and this one is special: it takes the current time
        // and ignores the 3.
        GameData.RecordDayRewardCount("DayRewardTime", 3);
        Assert.Equal((3, TimeUtil.GetTimeStamp()), (Player.DayReward_Train, Player.DayRewardTime));
        GameData.ReSetDayRewardCount();
        Assert.Equal(0, Player.DayReward_Train);
    }

    /// <summary>Time away comes back at once; a clock that was set back neither drains the pool nor brings a second day.</summary>
    [Fact]
    public void InnerPowerComesBackWithTime()
    {
        var now = TimeUtil.GetTimeStamp();
        // After 100 seconds 3 points come back, after 20 seconds 1. A last time that lies a day
        // ahead also gives 1, and a last time of 0 fills the pool to 100 and no further.
        foreach (var (last, points) in new[] { (now - 100, 3), (now - 20, 1), (now + TimeUtil.Day, 1), (0, 100) })
        {
            Player.MagicPower = 0;
            Player.MagicPowerTime = last;
            GameData.UpdateMagicTime();
            Assert.Equal(points, Player.MagicPower);
        }
        // Only the stamp from yesterday makes a new day; one from tomorrow, left by a clock set
        // back, does not.
        Assert.Equal([true, false, false], new[] { now - TimeUtil.Day, now, now + TimeUtil.Day }.Select(TimeUtil.IsNewDay));
    }
}
