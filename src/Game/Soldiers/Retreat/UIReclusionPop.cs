namespace Shanmen.Game.Soldiers;

/// <summary>The gate of the retreat: what the level that the player has reached is worth, and the three ways to get it.</summary>
public sealed class UIReclusionPop : UIBase, IGalleryScreen
{
    const float FadeSeconds = 0.3f, CountSeconds = 0.6f, BannerGapSeconds = 0.08f;
    const int CountSteps = 1000;

    [Node] public Button qxxiuLianBtn;
    [Node] Button closeBtn, xiuLianBtn, gjxiuLianBtn;
    [Node] Label nowLevel, getGold, getMedal, advancedMedals;
    [Node] Label[] plainMedals;
    [Node] Node redPoint, dark;
    [Node] Node[] banners;

    RetreatOffer offer = null!;

    double IGalleryScreen.ShowSeconds => CountSeconds;

    /// <summary>Closes the gate and what was opened from it.</summary>
    public static void Close()
    {
        foreach (var screen in UIManager.Instance.AllUIs.Values.ToArray())
            if (screen is (UIReclusionPop or UIReclusionHintPop or UIXiuLianPop) and { Active: true }) screen.Hide();
    }

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        xiuLianBtn.Clicked += XiuLianEvent;
        gjxiuLianBtn.Clicked += GjxieLianClick;
        qxxiuLianBtn.Clicked += QXXiuLianEvent;
        Listen(Refresh, Const.Event_LevelChange);
        Listen(ShowRedPoint, Const.Event_QXXiuLianCountChange);
    }

    public override void Show()
    {
        base.Show();
        dark.Alpha = 1;
        dark.FadeTo(0, FadeSeconds);
        foreach (var (index, banner) in banners.Index()) banner.PopInAfter(index * BannerGapSeconds, asPicture: true);
    }

    /// <summary>The soldiers fight on behind the gate, and each level that they win is worth more.</summary>
    public override void Refresh()
    {
        offer = RetreatOffer.Now(TraimType.LowOrder);
        nowLevel.Text = $"当前关卡{GameData.PlayerInfo.Level}";
        foreach (var label in plainMedals) label.Text = $"元气 {offer.Medals}";
        advancedMedals.Text = "元气 " + Marked.Gain($"{(offer with { Kind = TraimType.AdvancedPractice }).MedalsShown}");
        ShowRedPoint();
        CountUp();
    }

    void ShowRedPoint() => redPoint.Active = GameData.CultivationsLeft > 0;

    /// <summary>In whole steps, because the gold is too large for a float.</summary>
    void CountUp()
    {
        Node.KillTweens();
        Node.Change(0, CountSteps, CountSeconds, step =>
        {
            getMedal.Text = $"{offer.Medals * (long)step / CountSteps}";
            getGold.Text = Tools.ToFormat(offer.Gold * (int)step / CountSteps);
        });
    }

    void XiuLianEvent() => Ask(TraimType.LowOrder, XiuLianAction);

    void GjxieLianClick() => Ask(TraimType.AdvancedPractice, GJxieLianAction);

    void QXXiuLianEvent() => UIManager.Instance.ShowPopUp<UIXiuLianPop>().Init(offer with { Kind = TraimType.FixLian });

    void Ask(TraimType kind, Action<RetreatOffer> agreed) =>
        UIManager.Instance.ShowPopUp<UIReclusionHintPop>().Init(offer with { Kind = kind }, agreed);

    /// <summary>An advanced retreat is an ordinary one after a video.</summary>
    static void GJxieLianAction(RetreatOffer chosen) => ADManager.ShowRwAd("xl_gjxl_video", VideoLimit.None, () => XiuLianAction(chosen));

    static void XiuLianAction(RetreatOffer chosen)
    {
        UIManager.Instance.ShowPopUp<UIReclusingPop>().Init(chosen);
        Close();
    }
}
