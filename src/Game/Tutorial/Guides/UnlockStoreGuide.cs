using Shanmen.Game.Moments;
using Shanmen.Game.Soldiers;
using Shanmen.Game.Store;

namespace Shanmen.Game.Tutorial;

/// <summary>Opens a first box in the store, gives its weapon one more star, and ends with the month card.</summary>
public sealed class UnlockStoreGuide : GuideBace
{
    const int InStoreStep = 1, BoxStep = 4, LeaveStoreStep = 6, WorkshopStep = 7, ResultStep = 11;
    const int ClosePieceStep = 14, CloseScreenStep = 15, LastStep = 16;
    const int FirstKind = 1;
    const float GlideAfter = 0.2f, GlideSeconds = 0.5f, ScrollSeconds = 0.2f, SlideSeconds = 1, PopSeconds = 0.25f;

    /// <summary>The elder stands above the boxes, and above the pop-ups.</summary>
    const float BoxTipHeight = 350, TipHeight = 560;

    /// <summary>The tutorial runs and its one free star hasn't been taken yet.</summary>
    public static bool PaysForStar => Guides.Runs(GuideType.UnlockStoreGuide) && GuideManager.Step < ResultStep;

    static UIStorePanel Shop => UIStorePanel.Instance;

    static UISoldierPanel Soldier => UISoldierPanel.Instance!;

    public override void Init()
    {
        base.Init();
        actionList.AddRange(
        [
            // 0: a box in the store
            () => AskFor(Menu.shop), GoOn, ShowBoxes, OpenBox, WaitForWeapon, () => Tell(BoxTipHeight), LeaveStore,
            // 7: a star for its weapon
            () => LeadToSoldierScreen(FirstKind, ScrollSeconds), LeadToWeapon, OpenStarUp, TakeStar,
            // 11: the result, and the way back
            () => Explain(TipHeight), ConfirmStar,
            () => LeadBack(Shown<UISoldierEquipUpStarPop>().closeBtn, LastStep),
            () => LeadBack(Shown<UISoldierEquipInfoPop>().closeBtn, LastStep),
            () => LeadBack(Soldier.close, LastStep),
            AnnounceMonthCard,
        ]);
        Screen.CanScroll = false;
        GoOn();
    }

    public override void Rollback(GuideState saved)
    {
        var step = saved.actionStepIndex;
        if (step is >= InStoreStep and <= LeaveStoreStep) Menu.OpenShop(StoreTab.Goods);
        switch (step)
        {
            case > InStoreStep and < BoxStep: GoBack(saved, InStoreStep, tip: 0); break;
            // The weapon is the player's already.
            case BoxStep: UIOpenBoxPop.Open(new(BoxGetType.青铜宝箱, GearPiece.OfRow(Draws.TutorialWeapon, isArms: true), Gain.Better)); break;
            case > BoxStep and < LeaveStoreStep: GoBack(saved, LeaveStoreStep, tip: 2); break;
            case > WorkshopStep and < ResultStep: GoBack(saved, WorkshopStep, tip: 2); break;
            case >= ResultStep: saved.actionStepIndex = PastTheEnd; break;
        }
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
            JumpTo(pop is null ? CloseScreenStep : ClosePieceStep);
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
