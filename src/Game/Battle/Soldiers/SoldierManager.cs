namespace Shanmen.Game.Battle;

/// <summary>The soldiers on the field, in the order in which they came; one that has died stays until it is taken away.</summary>
public sealed class SoldierManager : CSingleton<SoldierManager>
{
    public readonly List<Soldier> soldierList = [];

    public void AddSoldier(Soldier cube)
    {
        if (!soldierList.Contains(cube)) soldierList.Add(cube);
    }

    public void RemoveSoldier(Soldier cube) => soldierList.Remove(cube);

    public void ClearSoldierList() => soldierList.Clear();

    /// <summary>The first soldier, or none.</summary>
    public Soldier? GetSoldier() => soldierList.Count > 0 ? soldierList[0] : null;

    public List<Soldier> GetSoldierForLayer(int layer) => soldierList.FindAll(soldier => soldier.tier == layer);

    public List<Soldier> GetSoldierForId(int id) => soldierList.FindAll(soldier => soldier.soldierID == id);

    /// <summary>Dresses a figure in a skin, with the weapon and head gear that were made with it: for previews and rivals.</summary>
    public void ChangeSkin(int skinID, SoldierAnim anim)
    {
        if (Outfit(skinID, skinID, skinID) is { } outfit) Dress(anim, outfit);
        else App.Current.Log.Error($"There is no soldier skin {skinID}.");
    }

    /// <summary>Reads such a preview in the background.</summary>
    public static void ReadAhead(string drawing, int skinID) => Rehearsal.Instance.Figure(drawing, Outfit(skinID, skinID, skinID) ?? []);

    /// <summary>Dresses a figure in the skin, head gear and weapon that the player has chosen for a kind.</summary>
    public void WearOwn(int soldierID, SoldierAnim anim) => Dress(anim, OwnOutfit(soldierID));

    /// <summary>The drawings of what the player has chosen for a kind. One that has no skin shows its first.</summary>
    public static string[] OwnOutfit(int soldierID)
    {
        var skin = StaticData.GetSoldierBodyEquipInfo(soldierID)?.id
            ?? StaticData.Rows<SoldierSkin>().FirstOrDefault(row => row.SoldierID == soldierID)?.ID
            ?? 0;
        var helmet = StaticData.GetSoldierHeadEquipInfo(soldierID)?.id ?? skin;
        var weapon = StaticData.GetSoldierWeaponEquipInfo(soldierID)?.id ?? skin;
        return Outfit(skin, helmet, weapon) ?? [];
    }

    static string[]? Outfit(int skinID, int helmetID, int weaponID)
    {
        if (StaticData.GetInfo<SoldierSkin>(skinID) is not { } skin) return null;
        var helmet = StaticData.GetInfo<SoldierHelmet>(helmetID);
        var weapon = StaticData.GetInfo<SoldierArms>(weaponID);
        return [skin.DBName, helmet?.DBName ?? "", weapon?.DBName ?? ""];
    }

    static void Dress(SoldierAnim anim, string[] outfit)
    {
        if (outfit is [var skin, var helmet, var weapon]) anim.ChangeOutfit(skin, helmet, weapon);
    }

    // ---- Nothing in the game calls this.

    public void RecycleAll()
    {
        foreach (var soldier in soldierList.ToArray()) soldier.Recycle();
    }
}
