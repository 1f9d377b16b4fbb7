using Shanmen.Game.Bars;

namespace Shanmen.Game.Soldiers;

/// <summary>The end of a retreat or a focused cultivation: what it has brought. Closed, it leads to where the player goes on.</summary>
public sealed class UIXLCompeletPop : UIBase, IGalleryScreen
{
    const float FadeSeconds = 0.3f, TreasuresAfterSeconds = 1;

    [Node] public Button yseBtn;
    [Node] Button closeBtn;
    [Node] RetreatGains gains;
    [Node] Label advice;
    [Node] Node flash;
    bool hasReset;

    /// <summary>Pays the offer and shows it.</summary>
    public static void Grant(RetreatOffer offer) => UIManager.Instance.ShowPopUp<UIXLCompeletPop>().Init(offer);

    protected override void Wake()
    {
        yseBtn.Clicked += Hide;
        closeBtn.Clicked += Hide;
    }

    void Init(RetreatOffer offer)
    {
        hasReset = offer.Resets;
        var (medals, extra) = offer.Pay();
        gains.Fill(offer.Kind == TraimType.AdvancedPractice ? $"{medals}+{Marked.Gain(extra)}" : $"{medals}", offer.Gold);
        advice.Text = hasReset ? $"参悟秘籍，从第{GameData.LevelAfterRetreat}关卷土重来！" : "元气到手，去参悟秘籍吧！";
        flash.Alpha = 1;
        flash.FadeTo(0, FadeSeconds);
        AudioManager.Play("gxhd");
    }

    public override void Hide()
    {
        base.Hide();
        // The tutorial shows the way back to the manuals from the battle.
        if (hasReset || Guides.Runs(GuideType.UnlockTrainGuide)) UIMainPanel.Instance.OpenBattle();
        if (hasReset && Guides.IsFinished(GuideType.UnlockTreasureGuide))
            App.Timers.AddTimeTask(ShowWhatTreasuresKept, TreasuresAfterSeconds, owner: this);
    }

    static void ShowWhatTreasuresKept() => UIManager.Instance.ShowPopUp<UIXLTreaEffectPop>(isQueue: true);

    void IGalleryScreen.FillForGallery() => Init(RetreatOffer.Now(TraimType.AdvancedPractice));
}
