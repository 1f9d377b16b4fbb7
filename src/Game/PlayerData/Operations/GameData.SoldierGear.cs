namespace Shanmen.Game;

/// <summary>
/// Soldiers' weapons, head gear and skins. Five rows are one piece in its five qualities; it is kept under the key of the
/// first. Everything owned counts; what is worn only shows.
/// </summary>
public sealed partial class GameData
{
    /// <summary>Levels that each star of a weapon or head piece allows, beside the first ones.</summary>
    const int LevelsPerStar = 5;

    static OrderedDictionary<int, SoldierEquipInfo> Gear(bool isArms) => isArms ? PlayerInfo.soldierWeaponList : PlayerInfo.soldierHeadList;

    static List<int> NewGear(bool isArms) => isArms ? PlayerInfo.NewWeaponShowRedPoint : PlayerInfo.NewHeadShowRedPoint;

    static string? GearName(int key, bool isArms) =>
        isArms ? StaticData.GetInfo<SoldierArms>(key)?.Name : StaticData.GetInfo<SoldierHelmet>(key)?.Name;

    /// <summary>The key under which the piece of a row is kept.</summary>
    public static int GearKey(int rowID) => (rowID - 1) / Qualities.Highest * Qualities.Highest + 1;

    /// <summary>The highest level that a weapon or head piece can reach with its stars.</summary>
    public static int HighestGearLevel(int quality) =>
        Math.Min((quality + 1) * LevelsPerStar, StaticData.Rows<SoldierEquipLvInfo>().Length);

    /// <summary>What a kind wears from the beginning, unless a box has brought it a weapon before.</summary>
    static void GiveFirstGear(int soldierID)
    {
        if (PlayerInfo.soldierWeaponList.Values.Any(weapon => weapon.soldierID == soldierID))
        {
            // Gear of a kind that isn't open doesn't count, so now it begins to.
            StaticData.SESkillBuffRefresh();
            return;
        }
        if (StaticData.Rows<SoldierArms>().FirstOrDefault(row => row.SoldierID == soldierID) is { } weapon)
            GetNewSoliderWeaponEq(weapon, 1, isFirst: true);
        if (StaticData.Rows<SoldierHelmet>().FirstOrDefault(row => row.SoldierID == soldierID) is { } head)
            GetNewSoliderHeadEq(head, 1, isFirst: true);
        if (StaticData.Rows<SoldierSkin>().FirstOrDefault(row => row.SoldierID == soldierID) is { } skin)
            GetNewSoliderBodyEq(skin, isFirst: true);
    }

    /// <summary>Gives a weapon that isn't owned yet.</summary>
    public static void GetNewSoliderWeaponEq(SoldierArms data, int quality, bool isFirst = false) =>
        GainGear(isArms: true, data.ID, data.SoldierID, quality, isFirst, StaticData.GetSoliderArmsBuffList(data.ID, 1));

    /// <summary>Gives a head piece that isn't owned yet.</summary>
    public static void GetNewSoliderHeadEq(SoldierHelmet data, int quality, bool isFirst = false) =>
        GainGear(isArms: false, data.ID, data.SoldierID, quality, isFirst, StaticData.GetSoliderHemetBuffList(data.ID, 1));

    static void GainGear(bool isArms, int id, int soldierID, int quality, bool isFirst, List<SoldierEquipBuffInfo> buffs)
    {
        var key = GearKey(id);
        var piece = new SoldierEquipInfo
        {
            id = id, soldierID = soldierID, level = 1, quality = quality, nextExp = 2, isUsed = isFirst, buffList = buffs,
        };
        if (!Gear(isArms).TryAdd(key, piece)) return;
        App.Current.Log.Info(isArms ? $"获得新武器装备！{key} 获得新武器装备品质{quality}" : $"获得新头部装备！{key} 获得新头部装备品质！{quality}");
        if (!isFirst) NewGear(isArms).Add(key);
        StaticData.SESkillBuffRefresh();
        ADManager.SendEvent("equip_unlock",
            new() { ["equip_name"] = GearName(id, isArms), ["equip_type"] = isArms ? "武器" : "行装", ["star"] = quality });
        Changed(Const.Event_RefreshDayRewardAndAchi, Const.Event_SoldierRedPointIsShow, Const.Event_SoldierEquipUpdateAllBattle);
    }

    /// <summary>Gives a skin, or the owned one the better quality.</summary>
    public static void GetNewSoliderBodyEq(SoldierSkin data, bool isFirst = false)
    {
        App.Current.Log.Info($"获得弟子ID：{data.SoldierID}的装备：{data.ID}");
        var skins = PlayerInfo.soldierBodyList;
        var key = GearKey(data.ID);
        if (!skins.TryGetValue(key, out var skin))
            skins.Add(key, skin = new() { id = key, soldierID = data.SoldierID, buffType = data.Addition, isUsed = isFirst });
        if (skin.quality < data.Quality)
        {
            skin.quality = data.Quality;
            skin.buffNum = data.Addition_n;
        }
        Changed(Const.Event_SoldierEquipUpdateAllBattle, Const.Event_SkinEquipChange);
    }

    /// <summary>Gives an owned weapon the better quality that was drawn.</summary>
    public static void GetNewSoliderWeaponQuality(int id, int targetQuality, GetEquipWall wall) =>
        ImproveGear(isArms: true, id, targetQuality, wall);

    /// <summary>Gives an owned head piece the better quality that was drawn.</summary>
    public static void GetNewSoliderHeadQuality(int id, int targetQuality, GetEquipWall wall) =>
        ImproveGear(isArms: false, id, targetQuality, wall);

    static void ImproveGear(bool isArms, int key, int quality, GetEquipWall wall)
    {
        if (!Gear(isArms).TryGetValue(key, out var piece)) return;
        Report("get_items", $"{GearName(key, isArms)}_{quality}", wall.Text(), piece.quality, quality);
        piece.quality = quality;
        App.Current.Log.Info(isArms ? $"获得新武器品质！{key} 获得新武器品质品质！{quality}" : $"获得新头部品质！{key} 获得新头部品质品质！{quality}");
        StaticData.SESkillBuffRefresh();
        if (!NewGear(isArms).Contains(key))
        {
            NewGear(isArms).Add(key);
            EventSystem.Broadcast(Const.Event_SoldierRedPointIsShow);
        }
        Changed(Const.Event_SoldierEquipUpdateAllBattle);
    }

    /// <summary>
    /// Feeds experience to a weapon or head piece. At its highest level the bar stays full and what is left over is lost.
    /// </summary>
    public static void SoliderEquipLevelUp(int equipID, int exp, bool isArms)
    {
        if (!Gear(isArms).TryGetValue(equipID, out var piece)) return;
        piece.lastGrade = piece.level;
        piece.lastMaxExp = piece.nextExp;
        var rows = StaticData.Rows<SoldierEquipLvInfo>();
        (piece.level, piece.Exp, piece.nextExp) =
            Grow(piece.level, Sum(piece.Exp, exp), HighestGearLevel(piece.quality), level => rows[level - 1].LvExp);
        ADManager.UMSengEvent("grade_zb", $"{GearName(equipID, isArms)}{piece.level}");
        Changed(Const.Event_RefreshDayRewardAndAchi, Const.Event_SoldierEquipUpdateAllBattle);
    }

    /// <summary>How far experience carries a piece: its level, what is left in the bar, and the bar's length.</summary>
    static (int Level, int Exp, int Next) Grow(int level, int exp, int highest, Func<int, int> next)
    {
        for (; level < highest; level++)
        {
            if (exp < next(level)) return (level, exp, next(level));
            exp -= next(level);
        }
        var full = next(Math.Max(1, level - 1));
        return (level, full, full);
    }

    /// <summary>Gives a weapon or head piece one more star, which the caller has been paid for.</summary>
    public static void soliderEquipUpStar(int eqID, bool isArms)
    {
        if (!Gear(isArms).TryGetValue(eqID, out var piece)) return;
        piece.quality++;
        StaticData.SESkillBuffRefresh();
        ADManager.UMSengEvent("star_zb", GearName(eqID, isArms) + (isArms ? "武器" : "行装"));
        Changed(Const.Event_SoldierEquipUpdateAllBattle);
    }

    /// <summary>Puts a weapon or head piece on a kind of soldier, instead of the one that it wears.</summary>
    public static void ChangeSoliderEquip(int eqID, int soldierID, bool isArms)
    {
        if (!Gear(isArms).TryGetValue(eqID, out var piece)) return;
        foreach (var other in Gear(isArms).Values)
            if (other.soldierID == soldierID) other.isUsed = false;
        piece.isUsed = true;
        Changed(Const.Event_SoldierChangeEquip, Const.Event_SoldierEquipUpdateAllBattle);
    }

    /// <summary>The same for a skin.</summary>
    public static void ChangeSoliderSkin(int eqID, int soldierID)
    {
        if (!PlayerInfo.soldierBodyList.TryGetValue(eqID, out var skin)) return;
        foreach (var other in PlayerInfo.soldierBodyList.Values)
            if (other.soldierID == soldierID) other.isUsed = false;
        skin.isUsed = true;
        Changed(Const.Event_SoldierChangeEquip);
    }

    /// <summary>The player has looked at a new weapon.</summary>
    public static void ShowOverWeaponRedPoint(int eqID) =>
        Change(player => player.NewWeaponShowRedPoint.Remove(eqID), Const.Event_SoldierRedPointIsShow);

    /// <summary>The player has looked at a new head piece.</summary>
    public static void ShowOverHeadRedPoint(int eqID) =>
        Change(player => player.NewHeadShowRedPoint.Remove(eqID), Const.Event_SoldierRedPointIsShow);

    static ref int Fragments(bool isArms) => ref isArms ? ref PlayerInfo.Horcrux_arms : ref PlayerInfo.Horcrux_hemet;

    static string FragmentName(bool isArms) => isArms ? "武器碎片" : "防具碎片";

    /// <summary>The player's fragments of weapons or of armour.</summary>
    public static int GetHorcrux(bool isArms) => Fragments(isArms);

    /// <summary>Gives fragments of weapons or of armour.</summary>
    public static void AddHorcrux(int count, GetEquipWall wall, bool isArms)
    {
        Fragments(isArms) = Sum(Fragments(isArms), count);
        Save();
        Report("get_items", FragmentName(isArms), wall.Text(), count, Fragments(isArms));
    }

    /// <summary>Spends fragments on a star.</summary>
    public static bool UseHorcrux(int num, bool isArms)
    {
        if (!Spend(ref Fragments(isArms), num)) return false;
        Report("cost_items", FragmentName(isArms), "装备升星", num, Fragments(isArms));
        return true;
    }
}
