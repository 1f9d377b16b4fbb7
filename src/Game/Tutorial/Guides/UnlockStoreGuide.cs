using Shanmen.Game.Moments;
using Shanmen.Game.Soldiers;
using Shanmen.Game.Store;

namespace Shanmen.Game.Tutorial;

/// <summary>Opens a first box in the store, gives its weapon one more star, and ends with the month card.</summary>
public sealed class UnlockStoreGuide : GuideBace<UnlockStoreGuide.Steps>
{
    public enum Steps
    {
        LeadToStore,
        EnterStore,
        [Tip] ShowBoxes,
        OpenBox,
        WaitForWeapon,
        [Tip] PraiseWeapon,
        LeaveStore,
        LeadToWorkshop,
        [Tip] LeadToWeapon,
        [Tip] OpenStarUp,
        [Tip] TakeStar,
        [Tip] PraiseStar,
        ConfirmStar,
        CloseStarUp,
        CloseWeapon,
        LeaveWorkshop,
        AnnounceMonthCard,
    }

    const int FirstKind = 1;
    const float GlideAfter = 0.2f, GlideSeconds = 0.5f, ScrollSeconds = 0.2f, SlideSeconds = 1, PopSeconds = 0.25f;

    /// <summary>The elder stands above the boxes, and above the pop-ups.</summary>
    const float BoxTipHeight = 350, TipHeight = 560;

    /// <summary>The tutorial runs and its one free star hasn't been taken yet.</summary>
    public static bool PaysForStar => Guides.Runs(GuideType.UnlockStoreGuide) && GuideManager.Step < (int)Steps.PraiseStar;

    static UIStorePanel Shop => UIStorePanel.Instance;

    static UISoldierPanel Soldier => UISoldierPanel.Instance!;

    public override void Init()
    {
        base.Init();
        SetSteps(
            (Steps.LeadToStore, () => AskFor(Menu.shop)),
            (Steps.EnterStore, GoOn),
            (Steps.ShowBoxes, ShowBoxes),
            (Steps.OpenBox, OpenBox),
            (Steps.WaitForWeapon, WaitForWeapon),
            (Steps.PraiseWeapon, () => Tell(BoxTipHeight)),
            (Steps.LeaveStore, LeaveStore),
            (Steps.LeadToWorkshop, () => LeadToSoldierScreen(FirstKind, ScrollSeconds)),
            (Steps.LeadToWeapon, LeadToWeapon),
            (Steps.OpenStarUp, OpenStarUp),
            (Steps.TakeStar, TakeStar),
            (Steps.PraiseStar, () => Explain(TipHeight)),
            (Steps.ConfirmStar, ConfirmStar),
            (Steps.CloseStarUp, () => LeadOut(Shown<UISoldierEquipUpStarPop>().closeBtn)),
            (Steps.CloseWeapon, () => LeadOut(Shown<UISoldierEquipInfoPop>().closeBtn)),
            (Steps.LeaveWorkshop, () => LeadOut(Soldier.close)),
            (Steps.AnnounceMonthCard, AnnounceMonthCard));
        Screen.CanScroll = false;
        GoOn();
    }

    protected override Steps? Rollback(Steps saved)
    {
        if (saved is >= Steps.EnterStore and <= Steps.LeaveStore) Menu.OpenShop(StoreTab.Goods);
        // The weapon is the player's already.
        if (saved == Steps.WaitForWeapon)
            UIOpenBoxPop.Open(new(BoxGetType.青铜宝箱, GearPiece.OfRow(Draws.TutorialWeapon, isArms: true), Gain.Better));
        return saved switch
        {
            Steps.ShowBoxes or Steps.OpenBox => Steps.EnterStore,
            Steps.PraiseWeapon => Steps.LeaveStore,
            > Steps.LeadToWorkshop and < Steps.PraiseStar => Steps.LeadToWorkshop,
            >= Steps.PraiseStar => null,
            _ => saved,
        };
    }

    void ShowBoxes()
    {
        Pause();
        Shop.ChangeToggle(StoreTab.Goods);
        After(GlideAfter, () => Shop.scroll.GlideTo(Shop.boxParent.Node, GlideSeconds));
        After(GlideAfter + GlideSeconds, () => Tell(BoxTipHeight));
    }

    void OpenBox()
    {
        CloseHeroAndTip();
        Shop.scroll.ScrollTo(Shop.boxParent.Node);
        AskFor(Shop.boxParent.Bronze.VideoBtn);
    }

    /// <summary>The pop-up that shows the weapon moves the tutorial on.</summary>
    void WaitForWeapon() => CloseAll();

    void LeaveStore()
    {
        // A weapon that the player had already is still being turned into fragments there.
        UIManager.Instance.GetBase<UIGetNewEquipPop>()?.Hide();
        LeadToBattle();
    }

    void LeadToWeapon() => AskAfter(SlideSeconds, static () => Soldier.toggleWeaponList[0].InfoBtn);

    void OpenStarUp()
    {
        var pop = IsShown<UISoldierEquipInfoPop>() ? Shown<UISoldierEquipInfoPop>() : null;
        // A card that has refused to open leaves nothing to show, nor does a weapon that has all its stars.
        if (pop is not { starUpBtn.Interactable: true })
        {
            CloseHeroAndTip();
            JumpTo(pop is null ? Steps.LeaveWorkshop : Steps.CloseWeapon);
            return;
        }
        ShowGuideView(pop.starUpGuideView, touchable: pop.starUpBtn.Node);
        ShowFingerAnim(pop.starUpBtn.Node);
        WaitFor(pop.starUpBtn);
        ShowHeroAndTip(TipHeight);
    }

    void TakeStar() => AskAfter(PopSeconds, static () => Shown<UISoldierEquipUpStarPop>().starUpBtn);

    void ConfirmStar()
    {
        CloseAll();
        var sure = Shown<UIUpStarBuffSurePop>().sureBtn;
        WaitFor(sure);
        TakeAnswer(sure, sure.Click);
    }

    /// <summary>Whoever would rather stay has only the month card left to hear of.</summary>
    void LeadOut(Button exit) => LeadBack(exit, () => JumpTo(Steps.AnnounceMonthCard));

    void AnnounceMonthCard()
    {
        CloseAll();
        Menu.UnLockMenu(UnlockType.YueKa, UIYueKaPop.Open);
        GoOn();
    }

    /// <summary>Lets a screen arrive, then points at a button of it and says the next tip.</summary>
    void AskAfter(float seconds, Func<Button> button) => Pause(seconds, () =>
    {
        AskFor(button());
        ShowHeroAndTip(TipHeight);
    });
}
