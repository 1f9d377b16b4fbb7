namespace Shanmen.Game.Store;

/// <summary>One of the goods of a pack, with the name and pictures that the pack gives it.</summary>
public sealed record PackItem(Goods Goods, string Name, string Sprite, string Frame)
{
    /// <summary>Gives it. Gear that the player has already is told as the fragments that it became.</summary>
    public StoreOneGoods SaveDataByGoodsType()
    {
        var line = Goods.Pay(GoodsSource.Pack);
        return line.Gain == Gain.Fragments ? line : line with { name = Name };
    }
}

/// <summary>What a gift pack holds and costs at one moment.</summary>
public sealed class LiBaoGoodsData
{
    /// <summary>In the place of an icon: the portrait of the hero whom the pack is for.</summary>
    const string BodyIcon = "x";

    /// <summary>In a name: that of the pack's body.</summary>
    const string BodyName = "{0}";

    public LiBaoGoodsData(ShopList_Libao pack) : this(pack, pack, bodyID: 0) { }

    public LiBaoGoodsData(ShopList_Libao pack, GiftPackRow row, int bodyID)
    {
        var bodyType = (LiBaoRefreshBodyType)pack.RefreshBodyType;
        Hero = bodyType == LiBaoRefreshBodyType.Hero ? StaticData.GetInfo<HeroInfo>(bodyID) : null;
        Soldier = bodyType == LiBaoRefreshBodyType.Soldier ? StaticData.GetInfo<OccupationInfo>(bodyID) : null;
        Name = pack.Name.Replace(BodyName, Hero?.Name ?? Soldier?.SoldierName);
        IsForMoney = row.CostType != 0;
        Cost = row.Cost;
        FakeCost = row.FakeCost;
        Items = [.. row.ToGoods(bodyID).Select((goods, place) => ItemOf(goods, row, place))];
    }

    PackItem ItemOf(Goods goods, GiftPackRow row, int place)
    {
        var name = row.GoodsName[place];
        var icon = row.GoodsIcon[place];
        if (icon == BodyIcon && Hero is { } hero)
            return new(goods, name.Replace(BodyName, hero.Name), hero.Portrait(), Rarities.Frame(hero.Rarity));
        return new(goods, name, $"{(AtlasType)row.GoodsAtlas[place]}/{icon}", "HeroPanel/" + row.GoodsBgIcon[place]);
    }

    public string Name { get; }
    public HeroInfo? Hero { get; }
    public OccupationInfo? Soldier { get; }
    public IReadOnlyList<PackItem> Items { get; }
    public bool IsForMoney { get; }
    public int Cost { get; }
    public int FakeCost { get; }

    public void ShowPrice(PriceButton button, int struck = 0)
    {
        if (IsForMoney) button.ShowYuan(Cost, struck);
        else if (Cost == 0) button.ShowFree();
        else button.ShowIngots(Cost, struck);
    }
}
