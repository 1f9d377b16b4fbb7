namespace Shanmen.Game.Store;

/// <summary>A box in the store: what it may hold, how long its wait is, and the way to open it that the moment allows.</summary>
public sealed class StoreBoxItem : Component
{
    [Node] public PriceButton VideoBtn;
    [Node] PriceButton DimondBtn;
    [Node] Label nameText, lowDes, highDes, timeText;
    [Node] Image icon;
    [Node] HeroFrame head;
    [Node] Node redPoint;

    public void Init(BoxOffer box)
    {
        nameText.Text = box.Row.Name;
        icon.Sprite = "StorePanel/" + box.Row.icon;
        lowDes.ShowQuality(Qualities.Of(box.Row.Low));
        highDes.ShowQuality(Qualities.Of(box.Row.High));
        head.Active = box.IsLimited;
        redPoint.Active = box.IsBronze && BoxOffer.FreeBronzeLeft > 0;
        VideoBtn.ShowVideo();
        VideoBtn.Finished = box.IsBronze && BoxOffer.FreeBronzeLeft <= 0;
        VideoBtn.OnClick = () => box.VideoBtnEvent(() => Init(box));
        DimondBtn.OnClick = () =>
        {
            box.DimondBtnEvent();
            Init(box);
        };

        if (box.IsLimited) timeText.CountDown(() => box.PeriodEnd, Waits.UntilRenewed, ticked: _ => Timekeeping(box));
        else if (!box.IsBronze) timeText.CountDown(() => box.FreeAt, Waits.UntilFree, ticked: _ => ShowButton(box));
        else
        {
            timeText.StopCountdown($"今日剩余次数({Math.Max(0, BoxOffer.FreeBronzeLeft)}/{BoxOffer.FreeBronzeADay})");
            ShowButton(box);
        }
    }

    /// <summary>Any second may begin a new period of a limited box.</summary>
    void Timekeeping(BoxOffer box)
    {
        head.Picture = StaticData.GetInfo<OccupationInfo>(box.UpdateBoxLimitSoldierInfo())!.Portrait();
        ShowButton(box);
    }

    void ShowButton(BoxOffer box)
    {
        VideoBtn.Active = box.IsBoxCanFreeGet;
        DimondBtn.Active = !VideoBtn.Active;
        UpdateDimondBtnBlack(box);
    }

    void UpdateDimondBtnBlack(BoxOffer box)
    {
        DimondBtn.Text = box.IsSoldOut ? "" : box.Row.ButtonName;
        if (box.IsSoldOut) DimondBtn.ShowSoldOut();
        else DimondBtn.ShowIngots(box.Row.CostCount);
    }
}
