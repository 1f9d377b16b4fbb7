namespace Shanmen.Game.Activities;

/// <summary>
/// The main line after its first stretch: its tasks come in turn, again and again, and every day begins with the first.
/// What doesn't suit the player is skipped.
/// </summary>
public sealed class UIMissionFloatWindow : MissionWindow
{
    /// <summary>Player levels from which tasks on training, on the forge and on hero draws come.</summary>
    const int TrainLv = 10, ForgeLv = 8, DrawLv = 4;

    /// <summary>A player this far below his best climbs fast, so tasks ask for three times as much.</summary>
    internal const int GradesBelow = 20, LevelsBelow = 10;

    /// <summary>What the current task asks for beyond its target.</summary>
    int maxlevelAdd;

    protected override MainTaskRow? Current => StaticData.GetInfo<MainTask>(Player.NowMissionIndex);

    protected override void Wake()
    {
        base.Wake();
        // A version with fewer tasks may have saved another place.
        if (Current is null) Choose(fromFirst: true);
        maxlevelAdd = Current is { } chosen ? ExtraTarget(chosen) : 0;
        this.Listen(BeginDay, Const.Event_NewDay);
    }

    protected override void Enabled()
    {
        base.Enabled();
        BeginDay();
    }

    public override void RefreshData()
    {
        // A task may become impossible halfway, as when the day's boosts are used up.
        if (Current is { } begun && Player.NowMissionCount < TargetOf(begun) && !Suits(begun)) Choose(fromFirst: false);
        if (Current is { } task) Follow(task, Player.NowMissionCount, TargetOf(task));
    }

    public override void ChangeMission(bool changeDay)
    {
        Choose(changeDay);
        RefreshData();
    }

    int TargetOf(MainTaskRow task) => task.MainTask_n + maxlevelAdd;

    void Choose(bool fromFirst)
    {
        var tasks = StaticData.Rows<MainTask>();
        // Once around at most: where nothing suits, the last one tried stays.
        for (var tried = 0; tried < tasks.Length; tried++)
        {
            var next = Player.NowMissionIndex + 1;
            GameData.RecordNowMissionIndex(fromFirst || next > tasks[^1].MainTaskID ? tasks[0].MainTaskID : next);
            fromFirst = false;
            if (Current is { } task && Suits(task)) break;
        }
        maxlevelAdd = Current is { } chosen ? ExtraTarget(chosen) : 0;
        App.Log.Info($"当前主线任务：{Player.NowMissionIndex}");
    }

    static bool Suits(MainTaskRow task) => task.MainTaskTypes switch
    {
        "秘籍参悟" or "任意修炼" => GameData.Lv >= TrainLv,
        "锻造矿石" => GameData.Lv >= ForgeLv,
        "锻造装备" => GameData.Lv >= ForgeLv && GearPiece.AllOwned().Any(static piece => piece.CanGrow),
        "商城侠客抽签" => GameData.Lv >= DrawLv,
        "铜钱加速" => GameData.HasGoldBoostLeft,
        _ => SoldierIn(task) == 0 || Player.SoldierList.TryGet(SoldierIn(task))?.Grade < GameData.HighestSoldierGrade,
    };

    static int ExtraTarget(MainTaskRow task) =>
        task.MainTaskTypes == "挑战关卡" ? MaxLevelCountlevel(task) : MaxLevelCount(SoldierIn(task), task);

    static int MaxLevelCountlevel(MainTaskRow task) => Player.MaxLevel - Player.Level >= LevelsBelow ? 2 * task.MainTask_n : 0;

    static int MaxLevelCount(int soldierID, MainTaskRow task)
    {
        if (Player.SoldierList.TryGet(soldierID) is not { } now || Player.MaxSoldierList.TryGet(soldierID) is not { } best) return 0;
        return best.Grade - now.Grade >= GradesBelow ? 2 * task.MainTask_n : 0;
    }

    void BeginDay()
    {
        if (!TimeUtil.IsAnotherDay(Player.NowMissionTime)) return;
        App.Log.Info("ChangeDay");
        GameData.RecordNowMissionTime();
        ChangeMission(changeDay: true);
    }
}
