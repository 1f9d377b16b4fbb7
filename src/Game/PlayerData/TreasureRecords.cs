namespace Shanmen.Game;

/// <summary>The player's treasures and the offers of the fragment store.</summary>
public sealed class TreasureData
{
    public int TreaDebirs; // unused
    /// <summary>By <see cref="TreasureType"/>.</summary>
    [RowOf<TreasureInfo>(Keys = true)] public OrderedDictionary<int, TreasureItemData> TreasureInfo = [];
    public int StoreLiBaoID; // unused
    /// <summary>None before the first day's offers.</summary>
    public List<TreasureStoreItemData>? TreasureStoreItemDatas;
    public long RefreshStoreTime;
    /// <summary>Refreshes left today.</summary>
    public int DayRefreshStoreTimes = 1;
}

/// <summary>One treasure.</summary>
public sealed class TreasureItemData
{
    [SameAsKey] public int Id;
    /// <summary>0 while locked.</summary>
    [Modest] public int Level;
    /// <summary>Fragments held.</summary>
    public int Debirs;
    public bool IsLock = true;

    /// <summary>What this treasure does at its level; nothing while it is locked.</summary>
    public float GetTreasureEffect() => StaticData.GetTreasureEffect((TreasureType)Id);

    public void AddTreasureDebirs(int count)
    {
        Debirs = (int)Math.Min(int.MaxValue, (long)Debirs + count);
        GameData.Save();
        EventSystem.Broadcast(Const.Event_TreasureDebirsChange);
    }
}

/// <summary>An offer of the fragment store.</summary>
public sealed class TreasureStoreItemData(int id)
{
    [RowOf<TreasureStoreInfo>] public int ID = id;
    public bool IsBuy;
}
