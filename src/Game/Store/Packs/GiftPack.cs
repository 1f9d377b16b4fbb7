namespace Shanmen.Game.Store;

/// <summary>
/// A gift pack as the record has it. A plain one is sold once, or again after a wait. A refreshing one is put together anew each
/// period for one of the player's heroes, soldiers or treasures, its body, and is sold once a period.
/// </summary>
public sealed record GiftPack(ShopList_Libao Row)
{
    /// <summary>How long the battle page offers a pack that has just come to fit.</summary>
    public const long FeaturedSeconds = 12 * TimeUtil.Hour;

    const int Never = -1;

    enum Unlock { Always, PlayerLevel, BattleLevel, Hero, FirstRecharge, Soldier, Pack, HeroLevel, HeroGuide, TreasureGuide }

    static PlayerInfo Player => GameData.PlayerInfo;

    public static GiftPack? Of(int id) => StaticData.GetInfo<ShopList_Libao>(id) is { } row ? new(row) : null;

    public int ID => Row.ShopListID;

    public bool Refreshes => (LiBaoCategory)Row.LiBaoType == LiBaoCategory.Refresh;

    LiBaoRefreshBodyType BodyType => (LiBaoRefreshBodyType)Row.RefreshBodyType;

    LibaoRefreshInfo? Period => Player.LibaoRefreshInfoDic.GetValueOrDefault(ID);

    bool WasBought => Player.NewLibaoAreadyGet.Contains(ID);

    bool IsGone => WasBought && Row.RefreshTime == Never;

    /// <summary>When its period ends, or the wait after its purchase; 0 where neither has begun.</summary>
    public long End => Since > 0 ? Since + Row.RefreshTime : 0;

    long Since
    {
        get
        {
            if (Refreshes) return Period?.Time ?? 0;
            return WasBought ? Player.NewLibaoGetTime.GetValueOrDefault(ID) : 0;
        }
    }

    /// <summary>Seconds until then; none or fewer when nothing is counted down.</summary>
    public long GetTimeOffset() => End - TimeUtil.GetTimeStamp();

    public bool IsCounting => GetTimeOffset() > 0;

    public bool IsSoldOut => IsGone || (WasBought && IsCounting);

    /// <summary>None for a refreshing pack that has yet to be put together.</summary>
    public LiBaoGoodsData? GetLiBaoGoodsData()
    {
        if (!Refreshes) return new(Row);
        if (Period is not { } period || StaticData.GetInfo<ShopLibaoGoods>(period.GoodsID) is not { } variant) return null;
        return PackBodies.Exists(BodyType, period.BodyId) ? new(Row, variant, period.BodyId) : null;
    }

    static bool IsDue(ShopList_Libao row)
    {
        var number = Tools.ToInt(row.UnlockParamater);
        return (Unlock)row.UnlockType switch
        {
            Unlock.Always => true,
            Unlock.PlayerLevel => GameData.Lv >= number,
            Unlock.BattleLevel => Player.MaxLevel >= number,
            Unlock.Hero => Player.HeroListInfo.ContainsKey(number),
            Unlock.FirstRecharge => Player.IsGetShouChongReward,
            Unlock.Soldier => Player.SoldierList.ContainsKey(number),
            Unlock.Pack => Player.NewLibaoAreadyGet.Contains(number),
            Unlock.HeroLevel => Player.HeroListInfo.Values.Any(hero => hero.Grade > number),
            Unlock.HeroGuide => Guides.IsFinished(GuideType.UnlockTrickGuide),
            Unlock.TreasureGuide => Guides.IsFinished(GuideType.UnlockTreasureGuide),
            _ => false,
        };
    }

    /// <summary>Unlocks the packs and begins the periods that are due. Gives what is on sale, in its order.</summary>
    public static List<GiftPack> SwichLibaoLockOrNo()
    {
        foreach (var row in StaticData.Rows<ShopList_Libao>().Where(IsDue)) GameData.UnlockNewLibao(row.ShopListID);
        var unlocked = Player.NewLibaoAreadyUnlock.Select(Of).OfType<GiftPack>();
        return [.. unlocked.Where(pack => !pack.IsGone && pack.Renew()).OrderBy(pack => pack.Row.Sort)];
    }

    /// <summary>The pack that the battle page offers: within its hours, not bought, and with something in it.</summary>
    public static GiftPack? Featured()
    {
        if (TimeUtil.GetTimeStamp() - Player.ShowLiBaoTime >= FeaturedSeconds) return null;
        return Of(Player.NowShowLiBao) is { } pack && pack.Renew() && !pack.WasBought ? pack : null;
    }

    /// <summary>Begins a new period where one is due. False while nothing fits the player, so that there is nothing to sell.</summary>
    public bool Renew()
    {
        // Its hero or treasure may have reached the top since the pack was put together.
        var isOfUse = GetLiBaoGoodsData() is { } offer && (WasBought || offer.Items.All(static item => item.Goods.IsOfUse));
        if (!Refreshes || (IsCounting && isOfUse)) return isOfUse;
        var body = PackBodies.GetBodyID(BodyType, Period?.BodyId ?? 0);
        if (body == 0 || PackBodies.GetShopLibaoGoods(ID, body, Period?.GoodsID ?? 0) is not { } variant) return false;
        GameData.RefreshLibaoInfo(ID, body, variant.ID);
        return true;
    }

    /// <param name="offer">The contents and price that the player sees.</param>
    public void Buy(LiBaoGoodsData offer)
    {
        if (IsSoldOut) UIStoreTipsPop.Say("请等待重置时间");
        else if (offer.IsForMoney) Payments.Pay(Row.PayID, offer.Cost, offer.Name, () => BuySucceed(offer));
        else if (GameData.UseDiamond(offer.Cost)) BuySucceed(offer);
    }

    public void BuySucceed(LiBaoGoodsData offer)
    {
        GameData.GetNewLibao(ID);
        if (offer.IsForMoney) GameData.ChangeLibaoToZero();
        Draws.Show([.. offer.Items.Select(item => item.SaveDataByGoodsType())]);
        EventSystem.Broadcast(Const.Event_Pay_LibaoGet);
    }
}
