namespace Shanmen.Game;

/// <summary>The workshops, one for each kind of soldier, in the order of their table.</summary>
public sealed class PlantManage : MonoSingleton<PlantManage>
{
    [Node(Id = nameof(PlantItem), Optional = true)] public PlantItem[] plantItemList;

    public void UpdateState(object? msg) { }
    public void EctypeUpdateState() { }
    public void LockAll() { }

    /// <summary>Draws the lines around this one; all of them go on working.</summary>
    public void UpdateShowPlant(int index) { }

    public void UpdatePlantItemButton(bool state) { }
}

/// <summary>One workshop: dresses bare figures one by one and sends them onto the field.</summary>
public sealed class PlantItem : Component
{
    public void SetSoldierCount(int count) { }
    public void CloseAllSoldier() { }
    public void OpenAllSoldier() { }
    public void OpenSoldier(int index) { }
    public void SetBodySpeak(string des) { }
    public void SetWeaponSpeak(string des) { }
    public void SetBirthSpeak(string des) { }
    public void SpeedUp() { }
    public void SetIsGuide(bool isGuide) { }
    public void Lock() { }
    public void UnLock(bool isAnim) { }
}
