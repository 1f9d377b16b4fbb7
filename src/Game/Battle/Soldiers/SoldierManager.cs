namespace Shanmen.Game;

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

    /// <summary>Dresses a figure in a skin and its weapon.</summary>
    public void ChangeSkin(int skinID, SoldierAnim anim) { }
}
