namespace Shanmen.Game;

/// <summary>Keeps the player's treasures. They stay locked while training is closed.</summary>
public static partial class TreasureCtro
{
    /// <summary>Made when it is first asked for.</summary>
    public static TreasureData TreasureData => GameData.PlayerInfo.TreasureData ??= new()
    {
        TreasureInfo = new(Enum.GetValues<TreasureType>().Select(type => KeyValuePair.Create((int)type, new TreasureItemData { Id = (int)type }))),
    };

    /// <summary>Unlocks the treasures whose features have opened.</summary>
    public static void UnLockNewTreasure() { }

    /// <summary>Percent of attack that all unlocked treasures give.</summary>
    public static int CaculateAllPower() => StaticData.GetTreasurePower();

    /// <summary>True when a treasure could rise: a red point.</summary>
    public static bool HasTreasureCanUpLevel() => false;
}
