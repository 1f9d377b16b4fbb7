namespace Shanmen.Game.Soldiers;

/// <summary>A skill of a kind of soldier, at the level that the player has it.</summary>
/// <param name="Level">0 while it is locked.</param>
/// <param name="OpensAt">The soldier's grade that opens it.</param>
public readonly record struct InnerPowerSkill(SoldierSkillInfo Row, int Level, int OpensAt)
{
    public bool IsLocked => Level < 1;
    public string Icon => "SoldierPanel_new/" + Row.Icon;
    public string LockText => $"解锁\r\nLv:{OpensAt}";

    public static IEnumerable<InnerPowerSkill> OfKind(int soldierID)
    {
        var innerPower = StaticData.GetSoldierInpowerLvInfo(Army.OfLevels.GradeOf(soldierID))[1];
        var stages = StaticData.Rows<SkillBaseInfo>().SkipWhile(stage => stage.InPower != innerPower);
        var levels = GameData.PlayerInfo.SkillListInfo[soldierID];
        foreach (var (row, owned, stage) in StaticData.GetSoldierSkillInfo(soldierID).Zip(levels, stages))
            yield return new(row, owned.Grade, stage.UnLockLevel);
    }
}
