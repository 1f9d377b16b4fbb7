using Shanmen.Game.Bars;
using Shanmen.Game.Battle;

namespace Shanmen.Game.Store;

/// <summary>Where the goods from the dungeons are spent: on treasure fragments, boxes of gear and the soldiers' skins.</summary>
public sealed class UISkinShopPop : UIBase, IGalleryScreen
{
    /// <summary>With its middle so far down the view, the first shelf begins at the view's upper edge.</summary>
    const float FirstShelfShare = 0.22f;

    [Node(Id = "closeBtn")] public Button close;
    [Node] Price heroOrderText, scrollText, jadePendantText, dJjoeText;
    [Node] TreasureDebirsStore treasureDebirsStore;
    [Node] ItemList<UISkinShopBoxItem> boxItem;
    [Node] ItemList<SkinShelf> skinItemList;
    [Node] ScrollView storeContent;

    Action? HideCallBack;

    /// <summary>The three offers for the first kind of soldiers.</summary>
    public IReadOnlyList<UISkinShopItem> skinItem1 => skinItemList[0].Offers;

    (Price Count, EctypeGoodsType Type)[] Purse =>
    [
        (heroOrderText, EctypeGoodsType.XiaKeLing), (scrollText, EctypeGoodsType.JuanZhou),
        (jadePendantText, EctypeGoodsType.YuPei), (dJjoeText, EctypeGoodsType.RuYi),
    ];

    public static UISkinShopPop Open(Action? hidden = null)
    {
        var shop = UIManager.Instance.ShowPopUp<UISkinShopPop>();
        shop.SetHideCallBack(hidden);
        return shop;
    }

    /// <summary>It runs once, when the shop closes.</summary>
    public void SetHideCallBack(Action? action) => HideCallBack = action;

    /// <summary>Reads the soldiers on its shelves in the background.</summary>
    public static void ReadAhead()
    {
        foreach (var offer in StaticData.Rows<ShopSkin>())
            SoldierManager.ReadAhead(StaticData.GetInfo<OccupationInfo>(offer.DZ_id)!.PrefabName, offer.ID);
    }

    protected override void Wake()
    {
        close.Clicked += Hide;
        foreach (var (count, type) in Purse)
        {
            var good = Goods.Dungeon(type, 1).Line();
            count.Currency = good.Sprite;
            count.Get<Button>()!.Clicked += () => UIManager.Instance.ShowPopUp<UICurrencyInfoPop>().Init(good.name, good.Sprite);
        }
        Listen(UpdateMoney, Const.Event_EctypeMoneyChange);
        // The prices turn red or black with the purse.
        Listen(UpdateUI, Const.Event_SkinEquipChange, Const.Event_EctypeMoneyChange);
    }

    public override void Show()
    {
        base.Show();
        UpdateMoney();
        UpdateUI();
        ADManager.UMSengEvent("llsc_show");
    }

    void UpdateMoney()
    {
        foreach (var (count, type) in Purse) count.Set(Tools.ToFormat(GameData.GetEctypeGoodsCount(type)));
    }

    void UpdateUI()
    {
        treasureDebirsStore.InitUI();
        boxItem.Fill(StaticData.GetInfoList<ShopBox>(), static (tile, row) => tile.Init(row));
        skinItemList.Fill(StaticData.GetInfoList<OccupationInfo>(), static (shelf, kind) => shelf.Fill(kind));
    }

    /// <summary>Scrolls to the first shelf of skins.</summary>
    public void ShowSkins() => storeContent.ScrollTo(skinItemList[0].Node, FirstShelfShare);

    public override void Hide()
    {
        base.Hide();
        var hidden = HideCallBack;
        HideCallBack = null;
        hidden?.Invoke();
    }

    void IGalleryScreen.FillForGallery() => GameData.EctypeGoodsCountChange(EctypeGoodsType.JuanZhou, 40);

    [GalleryState]
    void Skins() => ShowSkins();

    [GalleryState]
    void NoTreasuresYet()
    {
        GameData.PlayerInfo.MaxLevel = Features.LevelOf(FunctionType.Drill) - 1;
        UpdateUI();
    }

    [GalleryState]
    void LockedKinds()
    {
        ShowSkins();
        storeContent.VerticalPosition = 0;
    }
}
