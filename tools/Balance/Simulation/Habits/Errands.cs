/*
 * Hands the player the rewards that need no choice of his. Main tasks, level gifts, signing in and
 * map stages come at every look; daily tasks and achievements wait until the task function is
 * open. Progress in stages and level gifts is counted here, whereas the main line, sign-in day and
 * achievements are kept in the game's own record.
 */
namespace Shanmen.Game.Balance;

/// <summary>What comes by the way: tasks, achievements, signing in, the map's stages and the gifts for his own level.</summary>
sealed class Errands(AveragePlayer player) : Habit(player)
{
    const int TasksADay = 6, BonusForTasks = 50, LateTasksADay = 10, GearLevels = 9, BattleLevel = 10, ManualLevels = 12;

    readonly Allowance signIn = new(player.Calendar, 1), bonus = new(player.Calendar, 1);
    readonly Allowance tasks = new(player.Calendar, TasksADay), lateTasks = new(player.Calendar, LateTasksADay);
    int stages, ownLevel = 1;
    /// <summary>
    /// Calendar time, so the hours away between sittings count against a stage's limit as well.
    /// </summary>
    double stageBegan = player.Calendar.Now;

    public override bool IsOpen => true;

    public override void Look()
    {
        FollowMainLine();
        // Pays each level once, even when several came since the last look: going from 1 to 4 pays
        // rows 2, 3 and 4.
        for (; ownLevel < GameData.Lv; ownLevel++)
            Player.Take(new Goods(GoodsKind.Ingots, StaticData.GetInfo<WorldLvInfo>(ownLevel + 1)!.Yuanbao));
        Record.LvAwardsWaiting = 0;
        // The allowance is asked last, so the day's turn isn't used up while signing in is closed
        // or over.
        if (Player.Has(FunctionType.SignIn) && !GameData.IsSignInOver && signIn.Take() > 0)
            Player.Take(StaticData.GetInfo<Sign>(++Record.signInDay)!.ToGoods());
        while (StaticData.GetInfo<WorldStage>(stages + 1) is { } stage && stage.Stage < Record.MaxLevel)
        {
            GameData.ReceiveWorldMapReword(stage.Lv);
            Player.Take([stage.ToGoods()], GoodsSource.MapStage);
            // The limit is in minutes, the calendar in seconds: a limit of 30 allows 1800.
            if (Calendar.Now - stageBegan <= stage.LimitTme * 60) Player.Take([stage.ToTimedGoods()], GoodsSource.TimedStage);
            stages++;
            stageBegan = Calendar.Now;
        }
        if (!Player.Has(FunctionType.Task)) return;
        Repeat(tasks.Take(), () => Player.Take(StaticData.GetInfoList<Task>().Pick(task => task.Random)!.ToGoods()));
        Repeat(bonus.Take(), () => Player.Take(new Goods(GoodsKind.Ingots, BonusForTasks)));
        // One look may climb several steps of a ladder, until its target is above the measure.
        foreach (var ladder in Achievement.All)
            while (!ladder.IsFinished && Measure(ladder.Row) >= ladder.Target)
            {
                GameData.AchiUpStage(ladder.Position);
                Player.Take(ladder.Row.ToGoods());
            }
    }

    /// <summary>Of the early tasks only those that ask for a level hold him up.</summary>
    void FollowMainLine()
    {
        while (StaticData.GetInfo<MainTaskEarly>(Record.NowMissionIndex) is { } task)
        {
            // Returning here also keeps the late tasks back, and their allowance untouched, until
            // the early list is at its end.
            if (task.MainTaskTypes == "挑战关卡" && task.MainTask_n > Record.MaxLevel) return;
            Player.Take(task.ToGoods());
            Record.NowMissionIndex++;
        }
        Repeat(lateTasks.Take(), () => Player.Take(StaticData.Rows<MainTask>().PickAny().ToGoods()));
    }

    /// <summary>Those that count boxes, boosts and videos are left out.</summary>
    int Measure(Achievements row) => row.AchievementsID switch
    {
        < GearLevels => Record.MaxSoldierList.TryGet(row.AchievementsID)?.Grade ?? 0,
        GearLevels => Record.soldierWeaponList.Values.Concat(Record.soldierHeadList.Values).Sum(piece => piece.level),
        BattleLevel => Record.MaxLevel,
        ManualLevels => Record.TrainLevelInfo.Values.Sum(manual => manual.nowLevel),
        _ => 0,
    };
}
