using System.Globalization;
using System.Numerics;

namespace Shanmen.Game.Battle;

// A figure starts with every cycle, in turn, and is on its way for three of them.
public sealed partial class PlantItem
{
    [Node] PlantRoleItem[] plantRoles;

    /// <summary>Soldiers still to make; -1 means no limit.</summary>
    public int soldierCount = -1;

    /// <summary>The figure that starts next.</summary>
    int index;
    /// <summary>Cycles until then.</summary>
    float untilNext;
    bool isProducing;

    /// <summary>Seconds from one soldier to the next as things stand.</summary>
    public float CycleTime { get; private set; }

    /// <summary>The same without anything that speeds the line up.</summary>
    public float UnboostedTime => soldierGradeInfo?.productionTime ?? CycleTime;

    /// <summary>A soldier has left since the line opened.</summary>
    public bool HasSentSoldier { get; private set; }

    bool IsCanProduction() => soldierCount is -1 or > 0;

    public void StartProduce()
    {
        if (isLock) return;
        isProducing = true;
        index = 0;
        untilNext = 0;
        foreach (var role in plantRoles) role.Init(occupationInfo.PlantName, this);
    }

    /// <summary>Takes the figures away.</summary>
    public void StopProduce()
    {
        isProducing = false;
        foreach (var role in plantRoles) role.Lock();
    }

    void StepProduction(float delta)
    {
        if (!isProducing) return;
        foreach (var role in plantRoles) role.Advance(delta);
        if (!isProducing) return;
        for (untilNext -= delta / CycleTime; untilNext <= 0; untilNext++) Next();
    }

    /// <summary>Sends the next figure in.</summary>
    void Next()
    {
        plantRoles[index].Play();
        index = (index + 1) % plantRoles.Length;
    }

    /// <summary>A figure has jumped out.</summary>
    public void Production()
    {
        // No soldier can enter during the march to the next level.
        if (!IsCanProduction() || (Runner.isCuting && !InDungeon)) return;
        AddShootText(upgrade.Node.WorldPosition + WorldUnit.At(0, 0.3f), "弟子 +1");
        Runner.Production(plantId);
        HasSentSoldier = true;
        if (soldierCount > 0 && --soldierCount == 0) StopProduce();
    }

    /// <summary>Lets the line make so many soldiers and then rest; -1 sets it free.</summary>
    public void SetSoldierCount(int count)
    {
        soldierCount = count;
        if (count != -1) return;
        OpenAllSoldier();
        StartProduce();
    }

    public void CloseAllSoldier()
    {
        foreach (var role in plantRoles) role.Active = false;
    }

    public void OpenAllSoldier()
    {
        foreach (var role in plantRoles) role.Active = true;
    }

    public void OpenSoldier(int index) => plantRoles[index].Active = true;

    // What the first figure says next time, once: when it has its clothes, its weapon, and when it comes in.
    public void SetBodySpeak(string des) => plantRoles[0].bodyDes = des;
    public void SetWeaponSpeak(string des) => plantRoles[0].weaponDes = des;
    public void SetBirthSpeak(string des) => plantRoles[0].birthDes = des;

    void UpdateProductionTime()
    {
        if (soldierGradeInfo is null) return;
        CycleTime = soldierGradeInfo.productionTime * (isSpeedUp || isSpeedUpIng ? 1 - soldierGradeInfo.productionTime_Turbo : 1);
        time.Text = string.Create(CultureInfo.InvariantCulture, $"{CycleTime:F1}S");
    }

    /// <summary>A short text that rises from about a point of the page.</summary>
    UIShootText? AddShootText(Vector2 pos, string str, int size = 40)
    {
        if (ObjectPool.Instance?.Spawn<UIShootText>(Const.PrefabName_ShootTextItem, Const.UI, Node) is not { } text) return null;
        text.Node.WorldPosition = pos + WorldUnit.At(0, 0.5f + App.Random.NextSingle() / 2);
        text.Show(str, size);
        return text;
    }
}
