namespace Shanmen.Game.Store;

/// <summary>What lies in a slot of the daily store.</summary>
public sealed record DailyGood(int Slot, ShopList_XiaKeStore Row)
{
    /// <summary>The rows of the best hero's fragments and the best gear. Each next row is one rarity or quality lower.</summary>
    const int BestHeroRow = 7, BestGearRow = 10, BestGearQuality = 3;

    const int PlainestBatchLevel = 5;

    public bool IsBought => DailyStore.IsBought(Slot);

    public bool NeedsVideo => Row.VedioGet == 0;

    public bool IsGear => Picture == DailyGoodPicture.Gear;

    /// <summary>The feature that its goods are for, while it is closed: they aren't sold before.</summary>
    public FunctionType? Locked => Goods.Kind switch
    {
        GoodsKind.HeroFragments or GoodsKind.ExpBooks when !Features.CanBeUsed(FunctionType.Hero) => FunctionType.Hero,
        GoodsKind.StoneBatch when !Goods.IsOfUse => FunctionType.Forge,
        _ => null,
    };

    public Goods Goods => Row.ToGoods(Drawn, isHead: Player.NowRandomXiaKeStoreRandomType.GetValueOrDefault(Slot) == 1);

    /// <summary>False where a save has lost what the slot drew.</summary>
    internal bool IsDecided => this switch
    {
        { IsHero: true } => Player.NowRandomXiaKeStoreRandomHero1.GetValueOrDefault(Slot) != 0,
        { IsGear: true } => Player.NowRandomXiaKeStoreRandomEquip2.GetValueOrDefault(Slot) != 0,
        _ => true,
    };

    static PlayerInfo Player => GameData.PlayerInfo;

    DailyGoodPicture Picture => (DailyGoodPicture)Row.IconNeedChange;

    bool IsHero => Picture == DailyGoodPicture.Hero;

    /// <summary>What the row leaves open: a hero, a row of gear, or the level of a batch of stones.</summary>
    int Drawn => this switch
    {
        { IsHero: true } => Player.NowRandomXiaKeStoreRandomHero1[Slot],
        { IsGear: true } => Player.NowRandomXiaKeStoreRandomEquip2[Slot],
        _ => Goods.BatchLevel(PlainestBatchLevel),
    };

    string VideoPlace => Slot switch
    {
        2 => "mrsd_qhs_video",
        3 => "mrsd_zbsp_video",
        4 => "mrsd_jys_video",
        5 => "mrsd_zbx_video",
        _ => "mrsd_yb_video",
    };

    /// <summary>A line of this good, with the row's own picture where it has one.</summary>
    public StoreOneGoods Pictured(StoreOneGoods line) => Picture == DailyGoodPicture.Own ? line with { icon = Row.icon } : line;

    /// <summary>Decides whose fragments or which piece of gear it is, until the next roll.</summary>
    internal void DrawContents()
    {
        if (IsHero) RandomXiakeSuiPian(Rarities.SSR - (Row.ShopListID - BestHeroRow));
        if (IsGear) RandomXiakeEquip(BestGearQuality - (Row.ShopListID - BestGearRow));
    }

    void RandomXiakeSuiPian(int rarity) => GameData.XiaKeStoreRandomHero1(Slot, HeroRolls.Pick(rarity));

    void RandomXiakeEquip(int quality)
    {
        var kinds = GearRolls.ArmedKinds();
        if (kinds.Count == 0) App.Current.Log.Info("一个弟子都没解锁过！侠客商店刷不出随机装备！！！");
        var piece = GearRolls.Pick(kinds, isHead: Luck.Toss(), quality);
        GameData.XiaKeStoreRandomEquipType2(Slot, isHead: !piece.IsArms);
        GameData.XiaKeStoreRandomEquip2(Slot, piece.RowID);
    }

    /// <summary>The player has tapped it: the video first, where it needs one, then the purchase.</summary>
    /// <param name="bought">Runs once the player has it.</param>
    public void XiakeStorePlayerVedio(Action bought)
    {
        var goods = Goods;
        if (Locked is { } feature) UIStoreTipsPop.Say(feature == FunctionType.Hero ? "尚未解锁侠客!" : "尚未解锁锻造!");
        else if (NeedsVideo) ADManager.ShowRwAd(VideoPlace, new(() => IsBought, ""), () => DiamondItemEvent(goods, bought));
        else DiamondItemEvent(goods, bought);
    }

    void DiamondItemEvent(Goods goods, Action bought)
    {
        if (!GameData.UseDiamond(Row.Cost, CostDiamondMethod.XiaKeStore)) return;
        GameData.RecordDayRewardCount(nameof(PlayerInfo.DayReward_BuyGoods));
        GameData.RecordXiaKeIsBuy(Slot, isBuy: true);
        var line = Pictured(goods.Pay(GoodsSource.Store));
        Draws.Show([IsGear ? line : line with { name = Row.Name }]);
        bought();
    }
}
