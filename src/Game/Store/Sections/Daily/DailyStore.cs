namespace Shanmen.Game.Store;

/// <summary>A row of goods that is drawn anew each day, and a few times more for videos. Each can be had once.</summary>
public static class DailyStore
{
    public const int RollsADay = 5;

    /// <summary>The first slots hold free goods, and light the red points.</summary>
    public const int FreeSlots = 3;

    public static IEnumerable<DailyGood> Goods =>
        Player.XiaKeStoreListID.Select(static (id, slot) => new DailyGood(slot, StaticData.GetInfo<ShopList_XiaKeStore>(id)!));

    public static int RollsLeft => RollsADay - GameData.HeroStoreRolls.Value;

    public static bool HasFreeOnes
    {
        get
        {
            for (var slot = 0; slot < FreeSlots; slot++)
                if (!IsBought(slot)) return true;
            return IsOutdated;
        }
    }

    static PlayerInfo Player => GameData.PlayerInfo;

    /// <summary>The goods are those of an earlier day.</summary>
    static bool IsOutdated => TimeUtil.IsNewDay(Player.RefreshXiaKeStore);

    public static bool IsBought(int slot) => Player.XiaKeStoreIsBuy.TryGetValue(slot, out var isBought) && isBought;

    /// <summary>Lays out new goods on a new day, or where the record has none that can be sold.</summary>
    public static void Renew()
    {
        if (IsOutdated) GameData.ReSetXiaKeStore();
        else if (Player.XiaKeStoreListID.Count > 0 && Goods.All(static good => good.IsDecided)) return;
        Roll();
    }

    /// <summary>The player has watched a video for other goods.</summary>
    public static void RollAgain()
    {
        GameData.RefreshXiaKeStore();
        Roll();
    }

    static void Roll()
    {
        GameData.XiaKeStoreListRecord([.. StaticData.Rows<ShopList_XiaKeStorePos>().Select(PickFor)]);
        foreach (var good in Goods)
        {
            GameData.RecordXiaKeIsBuy(good.Slot, isBuy: false);
            good.DrawContents();
        }
    }

    static ShopList_XiaKeStore PickFor(ShopList_XiaKeStorePos slot)
    {
        var candidates = slot.Goods.Select(static id => StaticData.GetInfo<ShopList_XiaKeStore>(id)!).ToList();
        return slot.RandomNum.Length <= 1 ? candidates.PickAny() : candidates.Pick(row => slot.RandomNum[candidates.IndexOf(row)])!;
    }
}
