namespace Shanmen.Game.Store;

/// <summary>
/// A draw of ten is written down before it is handed out piece by piece. What a game that was closed meanwhile still owes
/// is given at the next start.
/// </summary>
public static class PendingDraws
{
    public static void GiveAll()
    {
        var player = GameData.PlayerInfo;
        if (player.NormalGetHeroTenList.Count > 0)
        {
            foreach (var hero in player.NormalGetHeroTenList.Skip(player.NormalGetHeroTenListIndex)) GiveHero(hero);
            GameData.RecordHeroTenList([]);
        }
        if (player.NormalGetEquipTenList.Count > 0)
        {
            Give(player.NormalGetEquipTenList, player.NormalGetEquipTenListAOH, player.NormalGetEquipTenListQuality, player.NormalGetEquipTenListIndex);
            GameData.RecordEquipTenListIndex(true, false);
            GameData.RecordEquipTenList([], [], []);
        }
        if (player.LimitGetEquipTenList.Count > 0)
        {
            Give(player.LimitGetEquipTenList, player.LimitGetEquipTenListAOH, player.LimitGetEquipTenListQuality, player.LimitGetEquipTenListIndex);
            GameData.RecordEquipTenListIndex(true, true);
            GameData.RecordlimitEquipTenList([], [], []);
        }
    }

    static void Give(List<int> ids, List<int> isHead, List<int> qualities, int from)
    {
        for (var i = from; i < ids.Count; i++) GiveGear(ids[i], isHead[i] != 0, qualities[i]);
    }

    /// <summary>Gives a hero, or his fragments to who has him.</summary>
    public static void GiveHero(int id)
    {
        if (!GameData.PlayerInfo.HeroListInfo.ContainsKey(id)) GameData.UnlockNewHero(id);
        else GameData.AddHeroUpStarDebris(id, StaticData.GetInfo<HeroInfo>(id)?.Patch_get ?? 0);
    }

    /// <summary>Gives a piece of soldier gear, a better quality of one that is owned, or else fragments.</summary>
    public static void GiveGear(int id, bool isHead, int quality)
    {
        var key = GameData.GearKey(id);
        var owned = (isHead ? GameData.PlayerInfo.soldierHeadList : GameData.PlayerInfo.soldierWeaponList).GetValueOrDefault(key);
        if (isHead && StaticData.GetInfo<SoldierHelmet>(id) is { } helmet)
        {
            if (owned is null) GameData.GetNewSoliderHeadEq(helmet, quality);
            else if (owned.quality < quality) GameData.GetNewSoliderHeadQuality(key, quality, GetEquipWall.商城);
            else GameData.AddHorcrux(helmet.Patch_get, GetEquipWall.商城, false);
        }
        if (!isHead && StaticData.GetInfo<SoldierArms>(id) is { } weapon)
        {
            if (owned is null) GameData.GetNewSoliderWeaponEq(weapon, quality);
            else if (owned.quality < quality) GameData.GetNewSoliderWeaponQuality(key, quality, GetEquipWall.商城);
            else GameData.AddHorcrux(weapon.Patch_get, GetEquipWall.商城, true);
        }
    }
}
