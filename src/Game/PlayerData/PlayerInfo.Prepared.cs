namespace Shanmen.Game;

/// <summary>Records with a head start, for accounts to try things with.</summary>
public sealed partial class PlayerInfo
{
    /// <summary>Grade 1 stands at level 25, grade 2 at level 50; any other is a plain new player.</summary>
    public static PlayerInfo CreatePlayerInfo(int grade, long now)
    {
        var player = new PlayerInfo(now);
        if (grade is not (1 or 2)) return player;

        player.Lv = player.Level = player.MaxLevel = grade * 25;
        player.Diamond = player.Medal = grade * 50000;
        player.Gold = $"{player.Diamond}";
        player.SoldierList = Map(1, 8, kind => new PlantInfo { ID = kind, Grade = grade * 25 });
        for (var type = 0; type < 6; type++) NewEquip(player, (grade - 1) * 6 + type + 1);
        if (grade == 2)
            foreach (var (type, owned) in player.HeroEquipList)
            {
                var best = FirstEquip(13 + type);
                best.quality = 3;
                owned.listLevelInfo[best.equipID] = best;
            }
        return player;
    }

    /// <summary>Gives the piece when the player has none of its type.</summary>
    public static void NewEquip(PlayerInfo player, int equipID)
    {
        if (StaticData.GetInfo<HeroEquipInfo>(equipID) is not { } row || player.HeroEquipList.ContainsKey(row.EquipType)) return;
        player.HeroEquipList.Add(row.EquipType, new() { UsedID = equipID, listLevelInfo = { [equipID] = FirstEquip(equipID) } });
    }
}
