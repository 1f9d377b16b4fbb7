namespace Shanmen.Game.Store;

/// <summary>A gift pack's tile: its goods and price, for whom it is, and how long it stays or is sold out.</summary>
public sealed class UILiBaoItem : Component
{
    [Node] Image skin, chiefGood;
    [Node] Label packName, refreshTime, refreshTimeMask, fakeCost;
    [Node] PriceButton buy;
    [Node] Node price, parcel, mask;
    [Node] HeroShow hero;
    [Node] Figure soldier;
    [Node] ItemList<PackItemSlot> goods;

    /// <summary>Off where the screen around it shows the price.</summary>
    public bool Sells { get; set; } = true;

    /// <param name="timeIsUp">Runs when the pack's period or wait is over, and fills the tile again.</param>
    public void Init(GiftPack pack, Action timeIsUp)
    {
        var offer = pack.GetLiBaoGoodsData()!;
        skin.Sprite = "StorePanel/" + pack.Row.BaseIcon;
        packName.Outline = refreshTime.Outline = fakeCost.Outline = Color.Parse(pack.Row.OutLineColor);
        UpdateGood(offer, pack.Row.IsShowRole, pack.IsSoldOut);
        buy.OnClick = () => pack.Buy(offer);
        UpdateTime(pack, timeIsUp);
    }

    void UpdateGood(LiBaoGoodsData offer, bool showsRole, bool isSoldOut)
    {
        packName.Text = offer.Name;
        goods.Fill(offer.Items, (slot, item) => slot.Fill(item, isSoldOut));
        UpdateBody(offer, showsRole);

        price.Active = Sells;
        fakeCost.Text = offer.IsForMoney ? $"¥{offer.FakeCost}" : $"{offer.FakeCost}";
        fakeCost.Node.Size = fakeCost.PreferredSize;
        offer.ShowPrice(buy);
    }

    void UpdateTime(GiftPack pack, Action timeIsUp)
    {
        mask.Active = pack.IsSoldOut;
        if (!pack.IsCounting)
        {
            refreshTime.StopCountdown();
            return;
        }
        var lead = pack.Refreshes ? "刷新：" : "";
        // One countdown is enough: a sold-out pack has a larger one, and so has the screen around an offer.
        var isTold = pack.IsSoldOut || !Sells;
        refreshTime.CountDown(() => pack.End, left => isTold ? "" : lead + Duration(left), ended: timeIsUp,
            ticked: left => refreshTimeMask.Text = Duration(left));
    }

    static string Duration(long seconds) => TimeUtil.GetSecondToFormat(seconds, autoCut: false, TimeSeparator.Chinese);

    void UpdateBody(LiBaoGoodsData offer, bool showsRole)
    {
        hero.Active = showsRole && offer.Hero is not null;
        soldier.Active = showsRole && offer.Soldier is not null;
        parcel.Active = !hero.Active && !soldier.Active;
        chiefGood.Sprite = offer.Items.First().Sprite;
        if (hero.Active) hero.Fill(offer.Hero!);
        if (soldier.Active) soldier.Drawing = offer.Soldier!.PrefabName;
    }
}

/// <summary>One of the goods on a pack's tile.</summary>
public sealed class PackItemSlot : Component
{
    [Node] Image goodFrame, goodIcon;
    [Node] Label goodName;

    public void Fill(PackItem item, bool isSoldOut)
    {
        goodFrame.Sprite = item.Frame;
        goodIcon.Sprite = item.Sprite;
        // Once bought, the gear is the player's because it was in here.
        var duplicate = isSoldOut ? "" : item.Goods.DuplicateText;
        goodName.Text = duplicate != "" ? duplicate : $"{item.Name} X {item.Goods.Line().CountText}";
    }
}
