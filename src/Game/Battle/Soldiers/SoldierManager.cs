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

    public void RecycleAll()
    {
        foreach (var soldier in soldierList.ToArray()) soldier.Recycle();
    }

    public List<Soldier> GetSoldierForLayer(int layer) => soldierList.FindAll(soldier => soldier.tier == layer);

    public List<Soldier> GetSoldierForId(int id) => soldierList.FindAll(soldier => soldier.soldierID == id);

    /// <summary>Dresses a figure in a skin, with the weapon and head gear that its kind wears.</summary>
    public void ChangeSkin(int skinID, SoldierAnim anim)
    {
        if (Outfit(skinID) is not [var skin, var helmet, var weapon])
        {
            App.Current.Log.Error($"There is no soldier skin {skinID}.");
            return;
        }
        anim.ChangeSkin(skin);
        anim.ChangeHelmet(helmet);
        anim.ChangeWeapon(weapon);
    }

    /// <summary>The drawings of a skin and of the head gear and weapon worn with it; none for an unknown skin.</summary>
    public static string[] Outfit(int skinID)
    {
        if (StaticData.GetInfo<SoldierSkin>(skinID) is not { } skin) return [];
        // Pieces that were made together have the same key; they go together until the player chooses others.
        var helmet = StaticData.GetInfo<SoldierHelmet>(StaticData.GetSoldierHeadEquipInfo(skin.SoldierID)?.id ?? skinID);
        var weapon = StaticData.GetInfo<SoldierArms>(StaticData.GetSoldierWeaponEquipInfo(skin.SoldierID)?.id ?? skinID);
        return [skin.DBName, helmet?.DBName ?? "", weapon?.DBName ?? ""];
    }
}
