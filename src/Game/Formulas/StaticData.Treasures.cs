namespace Shanmen.Game;

/// <summary>What treasures give at their levels.</summary>
public sealed partial class StaticData
{
    /// <summary>Percent of attack that all unlocked treasures give soldiers.</summary>
    public static int GetTreasurePower()
    {
        if (GameData.PlayerInfo.TreasureData is not { } owned) return 0;
        var sum = 0;
        var numbers = Instance.Numbers;
        foreach (var (id, treasure) in owned.TreasureInfo)
            if (!treasure.IsLock) sum += numbers.Treasure(id, treasure.Level)?.Addtion ?? 0;
        return sum;
    }

    /// <summary>What only this treasure does, at the player's level of it; 0 while it is locked.</summary>
    public static float GetTreasureEffect(TreasureType treasure) =>
        GameData.PlayerInfo.TreasureData?.TreasureInfo.TryGet((int)treasure) is { } owned
            ? Instance.Numbers.Treasure(owned.Id, owned.Level)?.Effect ?? 0
            : 0;
}
