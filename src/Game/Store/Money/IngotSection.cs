/*
 * Shows the free tile and the list of packs, all redrawn together by YuanBaoUIRefresh. That runs
 * on enabling, after free ingots are given, and on the two events heard in Wake. A tap on a pack
 * leads through Buy to its payment.
 */
namespace Shanmen.Game.Store;

/// <summary>A few ingots for a video, and the packs for money.</summary>
public sealed class IngotSection : StoreSection
{
    public const int FreeADay = 20, FewestFree = 20, MostFree = 50;

    [Node] Button freeTile;
    [Node] PriceButton FreeGet;
    [Node] Label FreeText;
    [Node] Node redPoint;
    [Node] ItemList<IngotTile> yuanbaoList;

    public static bool HasFreeOnes => GameData.FreeIngots.Value < FreeADay;

    static VideoLimit Limit => new(static () => !HasFreeOnes, "一天最多免费领取20次");

    protected override void Wake()
    {
        App.Log.Info("------------添加按钮回调------------");
        freeTile.Clicked += () => ADManager.ShowRwAd("yb_video", Limit, GiveFreeOnes);
        // A paid pack records its first purchase before it broadcasts, so this refresh already
        // finds its bonus gone.
        this.Listen(YuanBaoUIRefresh, Const.Event_ShouChongIsGet, Const.Event_Pay_YuanbaoGet);
    }

    protected override void Enabled() => YuanBaoUIRefresh();

    public void YuanBaoUIRefresh()
    {
        OfferVideo(FreeGet, HasFreeOnes ? "免费" : "明日再来", Limit);
        FreeText.Text = $"今日剩余次数{FreeADay - GameData.FreeIngots.Value}/{FreeADay}";
        redPoint.Active = HasFreeOnes;
        yuanbaoList.Fill(IngotPack.All, static (tile, pack) => tile.Fill(pack), tapped: Buy);
    }

    static void Buy(IngotPack pack)
    {
        App.Log.Info(pack.Number + "号按钮被点击");
        pack.Buy();
    }

    void GiveFreeOnes()
    {
        // Counted before the refresh, which reads the day's count for the button, text and red
        // dot.
        GameData.AddDayYuanbaoGetCount();
        YuanBaoUIRefresh();
        // The upper bound is exclusive, hence the 1 added: 20 to 50 ingots.
        Draws.Give([new(GoodsKind.Ingots, App.Random.Next(FewestFree, MostFree + 1))], new(GetDiamondMethod.DayFreeDimond));
    }
}
