/*
 * Shows the stored offline reward and lets the player take it zero, one or two times.
 * OffLineTimeCtrl queues this pop-up once a reward is on record, and calls Refresh again if
 * another absence adds to it while it is open. Each way of taking ends in Take, which settles the
 * reward, hides the pop-up and opens the battle page. The shop button only opens another pop-up
 * and leaves the reward untouched.
 */
using Shanmen.Game.Bars;
using Shanmen.Game.Battle;
using Shanmen.Game.Moments;
using Shanmen.Game.Store;

namespace Shanmen.Game.Activities;

/// <summary>Welcomes the player back with what the school has earned without him.</summary>
public sealed class UIOffLineRewardPop : UIBase, IGalleryScreen
{
    /// <summary>
    /// The bar spans twice the minutes that earn anything (OffLineTimeCtrl.MinutesFought), so it
    /// can go on filling after earnings have stopped.
    /// </summary>
    const int MinutesShown = 240, FewestCoins = 10, MostCoins = 14;

    [Node] Button closeBtn, yesBtn, videoBtn, gotoAdBtn;
    [Node] Label nowLevel, nextLevel, goldCount, stoneCount, progressText, paidText;
    [Node] Image progressImage;
    [Node] Node signpost, trail, stayed;

    public override bool CanShow => FreeMoment.IsForEarnings;

    protected override void Wake()
    {
        closeBtn.Clicked += () => Take(times: 0);
        yesBtn.Clicked += YesEvent;
        videoBtn.Clicked += VideoClick;
        gotoAdBtn.Clicked += GotoShop;
    }

    public override void Refresh()
    {
        if (GameData.PlayerInfo.OffLineReward is not { } reward) return;
        nowLevel.Text = $"{reward.LevelBefore}";
        stayed.Active = reward.LevelReached == reward.LevelBefore;
        signpost.Active = trail.Active = !stayed.Active;
        // The gold animation below is given only its end value, so the label is set to its start
        // here.
        goldCount.Text = "0";
        TweenTools.AddNumChangeAnim(nextLevel, reward.LevelBefore, reward.LevelReached);
        TweenTools.AddNumChangeAnim(goldCount, Tools.ToFormat(reward.Gold));
        TweenTools.AddNumChangeAnim(stoneCount, 0, reward.Stones);

        var times = GameData.HasMonthCard ? 2 : 1;
        var most = times * MinutesShown;
        // Whole minutes, capped at the bar's end. Without a month card, 10800 seconds give 180 of
        // 240 and a fill of 0.75; with one, 180 of 480.
        var minutes = Math.Min(reward.Seconds / TimeUtil.Minute, most);
        progressText.Text = $"{minutes}/{most}分钟";
        progressImage.Fill = (float)minutes / most;
        paidText.Text = $"前{times * OffLineTimeCtrl.MinutesFought * TimeUtil.Minute / TimeUtil.Hour}小时有收益";
        gotoAdBtn.Active = Guides.IsFinished(GuideType.UnlockStoreGuide) && !GameData.HasMonthCard;
        ADManager.UMSengEvent("offline_jl_show");
    }

    void YesEvent() => Take(times: 1);

    void VideoClick() => ADManager.ShowRwAd("offline_double_video", VideoLimit.None, VideoEvent);

    /// <summary>
    /// Runs only when ADManager calls it back, so tapping the video button takes nothing by itself.
    /// </summary>
    void VideoEvent()
    {
        Take(times: 2);
        ADManager.UMSengEvent("offline_jl_get");
    }

    static void GotoShop() => UIYueKaPop.Open();

    void Take(int times)
    {
        GameData.TakeOffLineReward(times);
        Hide();
        GoldFlyEffect();
        // Tutorials, announcements and offers have waited for this.
        UIMainPanel.Instance.OpenBattle();
    }

    /// <summary>
    /// Next leaves out its upper bound, so the + 1 makes 14 coins possible.
    /// </summary>
    void GoldFlyEffect() => UIGamePanel.Instance.ShowCoins(Node.WorldPosition, App.Random.Next(FewestCoins, MostCoins + 1));

    void IGalleryScreen.PrepareForGallery() =>
        GameData.PlayerInfo.OffLineReward = new() { LevelBefore = 57, LevelReached = 60, Gold = "12800000", Stones = 13, Seconds = 10800 };

    /// <summary>
    /// Needs the record that PrepareForGallery sets, and levels it at 57 to show the stayed look.
    /// </summary>
    [GalleryState]
    void AtTheSameLevel()
    {
        GameData.PlayerInfo.OffLineReward!.LevelReached = GameData.PlayerInfo.OffLineReward.LevelBefore;
        Refresh();
    }
}
