namespace Shanmen.Game;

// The offers of the fragment store.
public static partial class TreasureCtro
{
    public const int OffersAtATime = 3, RefreshesADay = 5;

    /// <summary>Brings the day's offers, unless they are there.</summary>
    public static void RefreshDayReward()
    {
        if (TreasureData.TreasureStoreItemDatas is null || TimeUtil.IsNewDay(TreasureData.RefreshStoreTime)) DayRefreshStoreData();
    }

    public static void DayRefreshStoreData()
    {
        TreasureData.RefreshStoreTime = TimeUtil.GetTimeStamp();
        RenewOffers(RefreshesADay);
    }

    public static bool CanRefreshStore() => TreasureData.DayRefreshStoreTimes > 0;

    /// <summary>New offers for one of the day's refreshes.</summary>
    public static void RefreshTreasureStoreItemDatas() => RenewOffers(TreasureData.DayRefreshStoreTimes - 1);

    static void RenewOffers(int refreshesLeft)
    {
        TreasureData.TreasureStoreItemDatas = RandomStoreItemData();
        TreasureData.DayRefreshStoreTimes = refreshesLeft;
        GameData.Save();
        App.Current.Log.Info("刷新碎片商品");
    }

    /// <summary>Of the first treasure and those that are unlocked; an offer may come twice.</summary>
    public static List<TreasureStoreItemData> RandomStoreItemData()
    {
        var rows = StaticData.GetInfoList<TreasureStoreInfo>()
            .FindAll(static row => row.DebirsID == (int)TreasureType.TuLongDao || !TreasureData.TreasureInfo[row.DebirsID].IsLock);
        return [.. Enumerable.Range(0, OffersAtATime).Select(_ => new TreasureStoreItemData(rows.PickAny().ID))];
    }

    /// <summary>False, and nothing changes, when the 侠客令 are short.</summary>
    public static bool BuyTreasureDebires(TreasureStoreItemData data)
    {
        var row = StaticData.GetInfo<TreasureStoreInfo>(data.ID)!;
        if (data.IsBuy || !GameData.UseEctypeGoods(EctypeGoodsType.XiaKeLing, row.Price)) return false;
        data.IsBuy = true;
        TreasureData.TreasureInfo[row.DebirsID].AddTreasureDebirs(row.Num);
        return true;
    }
}
