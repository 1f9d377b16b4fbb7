namespace Shanmen.Game;

/// <summary>Keeps the player's treasures. Each is locked until its feature opens.</summary>
public static partial class TreasureCtro
{
    /// <summary>Made when it is first asked for.</summary>
    public static TreasureData TreasureData => GameData.PlayerInfo.TreasureData ??= NewTreasures();

    static TreasureData NewTreasures()
    {
        App.Current.Log.Info("New了新的秘宝");
        var treasures = new TreasureData();
        App.Current.Log.Info("New了一下新的实例");
        foreach (var id in Enum.GetValues<TreasureType>().Cast<int>())
            treasures.TreasureInfo[id] = TreasureItemData.NewTreasureItemData(id);
        return treasures;
    }

    public static TreasureItemData Of(TreasureType type) => TreasureData.TreasureInfo[(int)type];

    /// <summary>Unlocks the treasures whose levels the player has reached.</summary>
    public static void UnLockNewTreasure()
    {
        foreach (var type in Enum.GetValues<TreasureType>())
            if (Features.CanBeUsed(Features.Of(type)) && Of(type).IsLock) Of(type).UnLock();
    }

    /// <summary>Percent of attack that all unlocked treasures give.</summary>
    public static int CaculateAllPower() => StaticData.GetTreasurePower();

    /// <summary>True when a treasure could rise: a red point. The treasures' tab is told too.</summary>
    public static bool HasTreasureCanUpLevel()
    {
        var canRise = TreasureData.TreasureInfo.Values.Any(static treasure => treasure.IsCanUp());
        EventSystem.Broadcast(Const.Event_TreasurePanelRedPoint, canRise);
        return canRise;
    }
}
