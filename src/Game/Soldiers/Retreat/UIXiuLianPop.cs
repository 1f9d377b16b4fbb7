/*
 * Init keeps the offer, Promise shows its gains and ShowPrice puts the button into one of three
 * states: used up, free or priced. A tap pays through Buy, unless the tutorial makes it free, and
 * then grants the offer and closes the screens of the retreat. A change of level renews only the
 * offer, and a change of the count only the price.
 */
namespace Shanmen.Game.Soldiers;

/// <summary>Focused cultivation: the reward of a retreat without its reset, for ingots and a few times a day.</summary>
public sealed class UIXiuLianPop : UIBase, IGalleryScreen
{
    public const int FirstPrice = 100, FurtherPrice = 150;

    [Node] public PriceButton QXXiuLianBtn;
    [Node] Button closeBtn;
    [Node] Label lastCountText, refill, treaBuffTips;
    [Node] Node waiting;
    [Node] RetreatGains gains;

    RetreatOffer offer = null!;
    int price;

    static int UsesLeft => GameData.PlayerInfo.QXXiuLianCount;

    /// <summary>
    /// While this holds, Buy is skipped altogether: no ingots are taken and no use is counted.
    /// </summary>
    static bool IsFree => Guides.Runs(GuideType.UnlockTrainGuide);

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        QXXiuLianBtn.Clicked += QXXiuLianEvent;
        Listen(() => Promise(RetreatOffer.Now(TraimType.FixLian)), Const.Event_LevelChange);
        Listen(ShowPrice, Const.Event_QXXiuLianCountChange);
    }

    public void Init(RetreatOffer focused)
    {
        Promise(focused);
        ShowPrice();
    }

    void Promise(RetreatOffer focused)
    {
        offer = focused;
        gains.Fill(offer);
    }

    void ShowPrice()
    {
        // True gives the price of 100, false that of 150. The call stands before the reads of
        // UsesLeft, so that the texts and the button show the count as it is afterwards.
        price = GameData.RefillCultivations() ? FirstPrice : FurtherPrice;
        lastCountText.Text = $"潜心修炼({UsesLeft}/{GameData.MostCultivations})";
        treaBuffTips.Text = $"(秘宝加成{(int)StaticData.GetTreasureEffect(TreasureType.RuanWeiJia)}次)";
        var isUsedUp = UsesLeft <= 0 && !IsFree;
        waiting.Active = isUsedUp;
        // The label runs by itself once started, so it has to be stopped when uses are there
        // again.
        if (isUsedUp) refill.CountDown(static () => GameData.CultivationRefillTime, TimeUtil.GetShortestClock);
        else refill.StopCountdown();

        if (isUsedUp) QXXiuLianBtn.ShowFinished();
        else if (IsFree) QXXiuLianBtn.ShowFree();
        else QXXiuLianBtn.ShowIngots(price);
    }

    void QXXiuLianEvent()
    {
        // A refused purchase ends here, before anything is granted.
        if (!IsFree && !Buy()) return;
        UIXLCompeletPop.Grant(offer);
        // Hides this pop-up and the gate, but not the result that Grant has just opened.
        UIReclusionPop.Close();
    }

    bool Buy()
    {
        if (UsesLeft <= 0)
        {
            UIStoreTipsPop.Say("今日剩余次数不足");
            return false;
        }
        // Payment comes first, so that a refusal costs neither a use nor a change of the recorded
        // time.
        if (!GameData.UseDiamond(price, CostDiamondMethod.Practice)) return false;
        // The last use doesn't put off the refill.
        if (UsesLeft > 1) GameData.RecordQXXiuLianTime();
        // Has to follow the test above, which needs the count before this use: with 2 left the
        // time is recorded, with 1 left it is not.
        GameData.ChangeQXxiulianCount(isRecord: false);
        return true;
    }

    void IGalleryScreen.FillForGallery() => Init(RetreatOffer.Now(TraimType.FixLian));

    [GalleryState]
    void UsedUp()
    {
        while (UsesLeft > 0) Buy();
        Init(RetreatOffer.Now(TraimType.FixLian));
    }
}
