namespace Shanmen.Game.Activities;

/// <summary>The main line's first stretch: each task comes once, in its order. Then the endless one takes over.</summary>
public sealed class UIMissionFloatWindow_Early : MissionWindow
{
    protected override MainTaskRow? Current => StaticData.GetInfo<MainTaskEarly>(Player.NowMissionIndex);

    protected override void Enabled()
    {
        if (App.Options.Developer) App.Input.Key += ReportChallenge;
        base.Enabled();
    }

    protected override void Disabled()
    {
        App.Input.Key -= ReportChallenge;
        base.Disabled();
    }

    /// <summary>Lets a developer past the arena's task without a fight.</summary>
    static void ReportChallenge(string key)
    {
        if (key == "A") GameData.NowMissionCountAdd(NowMissionType.Arena);
    }

    public override void RefreshData()
    {
        if (Current is { } task) Follow(task, GetThisMissionCountByType(task), task.MainTask_n);
        else HandOver();
    }

    public override void ChangeMission(bool changeDay)
    {
        GameData.RecordNowMissionIndex(Player.NowMissionIndex + 1);
        RefreshData();
    }

    void HandOver()
    {
        On = false;
        Get<UIMissionFloatWindow>()!.On = true;
    }

    static int HighestGearLevel =>
        Player.soldierHeadList.Values.Concat(Player.soldierWeaponList.Values).Select(static piece => piece.level).DefaultIfEmpty().Max();

    /// <summary>How far the player is: what he has reached already counts too.</summary>
    static int GetThisMissionCountByType(MainTaskRow task) => task.MainTaskTypes switch
    {
        "秘籍参悟" => Player.TrainLevelInfo.Values.Select(static manual => manual.nowLevel).DefaultIfEmpty().Max(),
        "挑战关卡" => Math.Max(Player.Level, Player.MaxLevel),
        "装备到达" => HighestGearLevel,
        "免费礼包" => Player.FreeLiBaoGetCount,
        _ when SoldierIn(task) is > 0 and var kind => Player.MaxSoldierList.TryGetValue(kind, out var soldier) ? soldier.Grade : 0,
        _ => Player.NowMissionCount,
    };
}
