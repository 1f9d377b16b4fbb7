/*
 * Changes the player's hero equipment in place, in PlayerInfo.HeroEquipList. Each equipment type
 * has one entry there, which holds the owned pieces by ID and, in UsedID, the piece worn. A type's
 * entry is created with its first piece, in GetNewEquip; the methods that alter a piece look it up
 * through OwnedEquip and do nothing when it isn't owned.
 */
namespace Shanmen.Game;

/// <summary>Hero equipment. One piece of each type can be worn.</summary>
public sealed partial class GameData
{
    /// <summary>
    /// Null both when the type has no entry yet and when the entry lacks this piece, so callers
    /// need a single check.
    /// </summary>
    static EquipInfoItem? OwnedEquip(int type, int id) => PlayerInfo.HeroEquipList.TryGet(type)?.listLevelInfo.TryGet(id);

    /// <summary>Wears a piece; 0 takes off what is worn.</summary>
    public static void UseEquip(int eqType, int eqID) =>
        Change(player => player.HeroEquipList[eqType].UsedID = eqID, Const.Event_HeroDataChange);

    /// <summary>Gives a piece one more star, which the caller has been paid for.</summary>
    public static void EquipStarUp(int equipType, int equipID)
    {
        if (OwnedEquip(equipType, equipID) is not { } piece) return;
        if (++piece.starLevel > 5) App.Current.Log.Error("装备已超过5星！！！有问题");
        Changed(Const.Event_HeroDataChange);
    }

    /// <summary>Gives a piece that isn't owned yet.</summary>
    public static void GetNewEquip(int equipID, int targetQuailty, GetEquipWall wall)
    {
        if (StaticData.GetInfo<HeroEquipInfo>(equipID) is not { } row) return;
        // The type's entry must exist before the indexer below reads it; one that is there already
        // keeps its pieces.
        PlayerInfo.HeroEquipList.TryAdd(row.EquipType, new());
        var piece = new EquipInfoItem { equipID = equipID, Grade = 1, maxStarLevel = row.Star, quality = targetQuailty };
        // A piece that is owned already keeps its level, stars and quality, and the method ends
        // before anything is reported.
        if (!PlayerInfo.HeroEquipList[row.EquipType].listLevelInfo.TryAdd(equipID, piece)) return;
        Save();
        Report("get_items", $"{row.Name}_{targetQuailty}", wall.Text(), 0, 1);
        ADManager.SendEvent("equip_unlock",
            new() { ["equip_position"] = GetEquipTypeStr(row.EquipType), ["equip_ravity"] = GettargetQuailtyStr(targetQuailty) });
    }

    /// <summary>
    /// Only 0 to 5 have a name; any other type gives an empty string instead of an exception.
    /// </summary>
    public static string GetEquipTypeStr(int type) =>
        type switch { 0 => "头盔", 1 => "披风", 2 => "饰品", 3 => "手套", 4 => "衣服", 5 => "鞋子", _ => "" };

    public static string GettargetQuailtyStr(int quality) => quality switch { 0 => "绿", 1 => "蓝", 2 => "紫", 3 => "橙", _ => "" };

    // ---- Nothing in the game calls these.

    public static void GetNewEquipQuailty(int equipID, int targetQuailty, GetEquipWall wall)
    {
        if (StaticData.GetInfo<HeroEquipInfo>(equipID) is not { } row || OwnedEquip(row.EquipType, equipID) is not { } piece) return;
        piece.quality = targetQuailty;
        ADManager.SendEvent("get_items",
            new() { ["item_name"] = $"{row.Name}_{targetQuailty}", ["method"] = wall.Text(), ["item_num"] = 1 });
        Changed(Const.Event_HeroDataChange);
    }

    /// <summary>Feeds experience to a piece, up to its highest level.</summary>
    public static void EquipLevelUp(int equipType, int equipID, int exp)
    {
        if (OwnedEquip(equipType, equipID) is not { } piece || StaticData.GetInfo<HeroEquipInfo>(equipID) is not { } row) return;
        // Keeps the level from before the feeding, since Grow's result overwrites Grade.
        piece.lastGrade = piece.Grade;
        // Level n has its cost at index n - 1. The cap is the lower of the piece's own limit and
        // the table's length: a limit of 60 with 50 rows stops at 50.
        var rows = StaticData.Rows<HeroEquipLvInfo>();
        (piece.Grade, piece.Exp, piece.nextExp) = Grow(piece.Grade, Sum(piece.Exp, exp), Math.Min(row.lv, rows.Length),
            level => rows[level - 1].LvExp);
        Changed(Const.Event_HeroDataChange);
    }

    /// <summary>Wears the best piece of each type.</summary>
    public static void UpAllEquipEvent()
    {
        foreach (var owned in PlayerInfo.HeroEquipList.Values)
        {
            var best = 0;
            owned.UsedID = 0;
            foreach (var id in owned.listLevelInfo.Keys)
            {
                var score = StaticData.GetHeroEquipScore(id);
                // Only a strictly higher score replaces the choice, so the first of equals wins:
                // of 30, 50 and 50 the second is worn. With no score above 0 the type stays bare.
                if (score <= best) continue;
                best = score;
                owned.UsedID = id;
            }
        }
        Changed(Const.Event_HeroDataChange);
    }

    /// <summary>Takes off everything.</summary>
    public static void DownAllEquip()
    {
        foreach (var owned in PlayerInfo.HeroEquipList.Values) owned.UsedID = 0;
        Changed(Const.Event_HeroDataChange);
    }
}
