using Shanmen.Game.Bars;
using Shanmen.Game.Store;

namespace Shanmen.Game.Soldiers;

/// <summary>Celebrates a stone that is better than any the player has merged before, and pays ingots for it.</summary>
public sealed class UIGetNewStonePop : UIBase, IGalleryScreen
{
    /// <summary>How many ingots fly to the bar, whatever the amount.</summary>
    const int FewestIngots = 10, MostIngots = 14;
    const int VideoFactor = 2;

    [Node] public Button yesBtn;
    /// <summary>Holds both ways to take the reward.</summary>
    [Node] public Node answers;
    [Node] Button closeBtn, gotoAdBtn;
    [Node] PriceButton videoGetBtn;
    [Node] Label stoneName, powerNum, rewordCount;
    [Node] Image icon;

    int getCount;

    /// <summary>For a stone that was merged by hand.</summary>
    public static void OpenIfNew(int level)
    {
        if (level <= GameData.PlayerInfo.NowMaxForgeStoneID) return;
        Open(level);
        GameData.RecordNowForgeMaxStone();
        // The forge's tutorial opens this again when it was cut off here.
        if (!Guides.Runs(GuideType.UnlockForgeGuide)) GameData.PromiseDiamond(Stones.Row(level).Yuanbao, Stake.Forge);
    }

    public static void Open(int level) => UIManager.Instance.ShowPopUp<UIGetNewStonePop>().Init(level);

    protected override void Wake()
    {
        closeBtn.Clicked += Refuse;
        yesBtn.Clicked += YesEvent;
        videoGetBtn.Clicked += VideoVideoGetEvent;
        gotoAdBtn.Clicked += UIYueKaPop.Open;
    }

    public override void Show()
    {
        base.Show();
        ADManager.UMSengEvent("dz_ore_jl_show");
        ADManager.ShowBanner();
    }

    void Init(int level)
    {
        var stoneInfo = Stones.Row(level);
        getCount = stoneInfo.Yuanbao;
        icon.Sprite = Stones.Sprite(level);
        stoneName.Text = stoneInfo.Name;
        powerNum.Text = $"+{stoneInfo.Exp}";
        rewordCount.Text = $"X{getCount}";
        videoGetBtn.ShowVideo($"得{VideoFactor * getCount}元宝");
        AudioManager.Play("gift");
        Guides.Advance(GuideType.UnlockForgeGuide);
    }

    public override void Hide()
    {
        base.Hide();
        // Whoever was called away before he answered gets the plain reward.
        GameData.ReturnStake(Stake.Forge);
        ADManager.CloseBanner();
        Guides.Advance(GuideType.UnlockForgeGuide);
    }

    void Refuse()
    {
        GameData.SettleStake(Stake.Forge);
        Hide();
    }

    void YesEvent() => Take(getCount, "dz_ore_jl_free");

    void VideoVideoGetEvent() => ADManager.ShowRwAd("dz_hc_double_video", VideoLimit.None, VideoGetEvent);

    void VideoGetEvent() => Take(VideoFactor * getCount, "dz_ore_jl_video");

    void Take(int ingots, string report)
    {
        ADManager.UMSengEvent(report);
        GameData.SettleStake(Stake.Forge);
        GameData.AddDiamond(ingots, GetDiamondMethod.UnLockNewStone, isUpdate: false);
        GoldFlyEffect();
        Hide();
    }

    void GoldFlyEffect() => UICurrencyPnael.ShowIngots(icon.Node.WorldPosition, App.Random.Next(FewestIngots, MostIngots + 1));

    void IGalleryScreen.FillForGallery() => Init(GameData.PlayerInfo.NowMaxForgeStoneID + 1);
}
