/*
 * Sells or gives away training time. Show draws the offer, and a tap on either price button leads,
 * once free, watched or paid for, to SpeedUpSuccess, which moves the end of the boost and swaps
 * the offer for a message. The end itself lives in PlayerInfo.SpeedUpTime, and the countdown set
 * up in Wake reads it from there.
 */
using Shanmen.Game.Store;

namespace Shanmen.Game.Battle;

/// <summary>Lets all workshops train faster for a while. The first time of each day is free.</summary>
public sealed class UISpeedUpPanel : UIBase, IGalleryScreen
{
    const int Seconds = 300, SecondsInTutorial = 180;

    /// <summary>More time is sold only while the running boost is at least so far below the longest one.</summary>
    const int LeastRoomSeconds = 240;

    [Node] Node panel;
    [Node] public PriceButton speedUp;
    [Node] PriceButton speedUpYueKa;
    [Node] Button closeBtn, succeedClose;
    [Node] Label timeText, message;
    [Node] Bar progress;

    static PlayerInfo Player => GameData.PlayerInfo;

    static bool InTutorial => Guides.Runs(GuideType.SpeedUpGuide);

    /// <summary>
    /// Rests on the stored time of an earlier boost, so the offer turns free again when the day
    /// changes.
    /// </summary>
    static bool IsFirstToday => TimeUtil.IsNewDay(Player.GameSpeedUpTime);

    static bool IsFree => InTutorial || IsFirstToday;

    /// <summary>Nobody pays for time that would be cut off.</summary>
    static VideoLimit Limit =>
        new(static () => TimeUtil.SecondsUntil(Player.SpeedUpTime) >= GameData.LongestBoost - LeastRoomSeconds, "最多累计加速12小时！");

    protected override void Wake()
    {
        speedUp.Clicked += SpeedUp;
        speedUpYueKa.Clicked += SpeedUpYueKa;
        closeBtn.Clicked += Close;
        succeedClose.Clicked += CloseSucced;
        speedUpYueKa.ShowIngots(BoostPrice.Ingots);
        timeText.CountDown(static () => Player.SpeedUpTime, ticked: left => progress.Value = (float)left / GameData.LongestBoost);
        // The day may change while the panel stands open, and the caption and price must then turn
        // to the free offer.
        Listen(ShowOffer, Const.Event_NewDay);
    }

    public override void Show()
    {
        base.Show();
        ShowOffer();
        succeedClose.Active = false;
        // SpeedUpSuccess switches the offer off, so it has to be switched on again here.
        panel.Active = true;
        ADManager.UMSengEvent("xl_accelerate_show");
        ADManager.ShowBanner();
    }

    public void Close()
    {
        ADManager.CloseBanner();
        Hide();
    }

    /// <summary>
    /// The offer is already hidden behind the message, so the whole panel goes with it.
    /// </summary>
    public void CloseSucced()
    {
        succeedClose.Active = false;
        Close();
    }

    void ShowOffer()
    {
        var offer = IsFirstToday ? "首次免费加速" : "加速5分钟";
        speedUp.Text = InTutorial ? "加速3分钟" : offer;
        if (IsFree) speedUp.ShowFree();
        else speedUp.ShowVideo();
    }

    public void SpeedUp()
    {
        // Only the paid ways are held to Limit; a free boost is given however much time is left.
        if (IsFree) SpeedUpSuccess();
        else ADManager.ShowRwAd("fight_xljs_video", Limit, VideoWatched);
    }

    void VideoWatched()
    {
        SpeedUpSuccess();
        ADManager.UMSengEvent("xl_accelerate_video");
    }

    void SpeedUpYueKa()
    {
        // Both refusals come before the ingots are spent, so nobody is charged for a boost that
        // isn't given.
        if (!MonthCard.GrantsPrivilege() || Limit.Refuses()) return;
        if (GameData.UseDiamond(BoostPrice.Ingots, CostDiamondMethod.TrainSpeedUp)) SpeedUpSuccess();
    }

    void SpeedUpSuccess()
    {
        var seconds = InTutorial ? SecondsInTutorial : Seconds;
        GameData.RecordDayRewardCount(nameof(PlayerInfo.DayReward_UpSpeed));
        GameData.AddUseSpeedUpCount(1);
        GameData.NowMissionCountAdd(NowMissionType.TrainSpeed);
        // A boost in the tutorial records its time but leaves the two counts below alone.
        if (InTutorial) GameData.RecordGameSpeedUpTime();
        else
        {
            GameData.AddGameSpeedUpCount();
            GameData.SpeedUpNewUserAddCount();
        }
        GameData.AddSpeedUpTime(seconds);
        // Whole minutes: 300 seconds give 5, the tutorial's 180 give 3.
        message.Text = $"训练加速{seconds / TimeUtil.Minute}分钟";
        succeedClose.Active = true;
        panel.Active = false;
    }

    void IGalleryScreen.PrepareForGallery()
    {
        // Makes today's free boost count as used, so that the gallery shows a price.
        Player.GameSpeedUpTime = TimeUtil.GetTimeStamp();
        Player.SpeedUpTime = TimeUtil.GetTimeStamp() + 9365;
    }
}
