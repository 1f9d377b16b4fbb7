namespace Shanmen.Game;

/// <summary>The kinds of soldiers and their grades. Their gear stands beside this.</summary>
public sealed partial class GameData
{
    public const int HighestSoldierGrade = 6000;

    /// <summary>Raises a kind of soldier, or opens it with its first gear.</summary>
    public static void UpgradePlant(int id, int count = 1)
    {
        var player = PlayerInfo;
        var isNew = !player.SoldierList.TryGetValue(id, out var soldier);
        if (isNew) player.SoldierList.Add(id, soldier = new() { ID = id, Grade = 1 });
        else soldier!.Grade = Math.Min(Sum(soldier.Grade, count), HighestSoldierGrade);
        RefreshSoldierMaxLevel(id);
        UpgradeSoilderInpower(id);
        if (isNew) GiveFirstGear(id);
        Changed(isNew ? Const.Event_SolderChange : Const.Event_SolderGradeChange);

        // Each kind after the first brings a gift pack.
        if (isNew && id == 2) ChangePlayerInfoLiBao(NewcomerPack, 0);
        if (isNew && id > 2) ChangePlayerInfoLiBao(SoldierPack, id);
        var name = StaticData.GetInfo<OccupationInfo>(id)?.SoldierName;
        ADManager.UMParSengEvent("grade_dz", $"{name}{soldier!.Grade}");
        RecordDayRewardCount(nameof(PlayerInfo.DayReward_UpSoldierLevel));
        // Such a task asks for one kind, by its name.
        if (NowMission?.MainTaskTypes == name) NowMissionCountAdd(NowMissionType.SoldierUpLevel, count);
    }

    /// <summary>Keeps the highest grade that the kind ever had. It stays when a retreat lowers the grade.</summary>
    public static void RefreshSoldierMaxLevel(int id)
    {
        var best = PlayerInfo.MaxSoldierList;
        var grade = PlayerInfo.SoldierList[id].Grade;
        if (!best.TryGetValue(id, out var kept)) best.Add(id, kept = new() { ID = id });
        kept.Grade = Math.Max(kept.Grade, grade);
    }

    /// <summary>The last kinds that the player has; he may have left out some before them.</summary>
    public static List<int> LastSoldierKinds(int atMost) => [.. PlayerInfo.MaxSoldierList.Keys.Order().TakeLast(atMost)];

    /// <summary>Gives the kind's skills the levels that belong to its grade.</summary>
    public static void UpgradeSoilderInpower(int id)
    {
        if (PlayerInfo.SkillListInfo.Count == 0) StaticData.LoadSoldierSkillInfo();
        if (!PlayerInfo.SkillListInfo.TryGetValue(id, out var skills)) return;
        var changed = false;
        foreach (var skill in skills)
        {
            var level = StaticData.GetSkillLevel(skill.SkillID, PlayerInfo.SoldierList[id].Grade);
            changed |= skill.Grade != level;
            skill.Grade = level;
        }
        Save();
        if (!changed) return;
        StaticData.InitSDInpowerBuff();
        // Some skills serve all kinds.
        EventSystem.Broadcast(Const.Event_SoldierLevelUp);
    }
}
