using Shanmen.Game.Bars;
using Shanmen.Game.Heroes;
using Shanmen.Game.Moments;
using Shanmen.Game.Store;

namespace Shanmen.Game.Tutorial;

/// <summary>
/// Leads to the first hero: she is drawn, put into the line-up and raised, and her stunt attack is read and fired. A player
/// may have her already, in any place and at any level.
/// </summary>
public sealed class UnlockTrickGuide : GuideBace
{
    const int TaughtLevel = 10;
    const float AbovePopUp = 500, BelowFacts = -170, AboveHero = 510;
    /// <summary>She takes colour and shows her skill first.</summary>
    const float RevealSeconds = 2;

    const float SettleSeconds = 0.5f, ScrollSeconds = 0.25f, RefiningSeconds = 2, OfferAfterSeconds = 1;

    /// <summary>Places in the list of steps.</summary>
    const int DrawStep = 2, RevealStep = 3, ConfirmStep = 5, HeroesStep = 6, ScreenStep = 7, EnterStep = 8, PlaceStep = 9;
    const int ReadStep = 13, LeaveStep = 16, FireStep = 17, OfferStep = 19;

    /// <summary>The tips that have been shown when the drawn hero is confirmed.</summary>
    const int TipsBeforeConfirming = 2;

    /// <summary>The same before her first stunt.</summary>
    const int TipsBeforeFiring = 8;

    static KnownHero Taught => KnownHero.Of(Draws.TutorialHero);

    static SkillOfHero Stunt => new(Taught, HeroSkillGenre.JueJi);

    static bool IsRaised => Taught.Level >= TaughtLevel || Taught.IsAtLevelCap;

    static HeroInfoTab Page => UIHeroPanel.Instance.info;

    static UIHeroTrickInfoPop StuntPage => Shown<UIHeroTrickInfoPop>();

    public override void Rollback(GuideState saved)
    {
        if (saved.actionStepIndex == RevealStep) GoBack(saved, ConfirmStep, TipsBeforeConfirming);
        if (saved.actionStepIndex == PlaceStep) saved.actionStepIndex = EnterStep;
        // The game has begun in the battle.
        if (saved.actionStepIndex == LeaveStep) saved.actionStepIndex++;
        var step = saved.actionStepIndex;
        if (step == DrawStep) Menu.OpenShop(StoreTab.Goods);
        if (step is > RevealStep and <= ConfirmStep) UIGetNewHeroPop.Open(Taught.ID);
        if (step is >= ScreenStep and < LeaveStep) HeroLinks.ShowInfo(Taught.ID);
        if (step is >= ReadStep and < LeaveStep) UIHeroTrickInfoPop.Open(Stunt);
    }

    public override void Init()
    {
        base.Init();
        actionList.AddRange(
        [
            // 0: the draw
            () => Explain(), () => LeadTo(Menu.shop), AskForDraw, CloseAll,
            () => Pause(RevealSeconds, () => Tell(AboveHero)), () => LeadTo(Shown<UIGetNewHeroPop>().yesBtn),
            // 6: line-up and levels
            LeadToHeroes, Introduce, AskToEnter, AskForPlace, PraiseHerStand, AskForLevels,
            // 12: her stunt is read
            () => LeadTo(Page.juejiBtn), ExplainFacts, ExplainSteps, AskToConfirm,
            // 16: and fired
            LeadToBattle, AskForStunt, Praise, OfferFirstPurchase,
        ]);
        GoOn();
    }

    /// <summary>The pop-up of the drawn hero ends the step after this one.</summary>
    void AskForDraw()
    {
        UIStorePanel.Instance.ShowHeroDraws();
        Pause(ScrollSeconds, () => AskFor(UIStorePanel.Instance.heroDraws.getHaojieBtn));
    }

    void LeadToHeroes()
    {
        // He has gone there by himself meanwhile, and is back.
        if (UIMainPanel.Module == ModuleType.Battle && Taught.IsInLineUp && IsRaised)
        {
            hintStepNum = TipsBeforeFiring;
            JumpTo(FireStep);
            return;
        }
        // The pop-up stays open while a hero who was owned already turns into fragments.
        if (UIManager.Instance.GetBase<UIGetNewHeroPop>() is not { Active: true } drawn)
        {
            Lead();
            return;
        }
        Pause(RefiningSeconds, () =>
        {
            drawn.Hide();
            Lead();
        });

        // In the store he may want to draw another one first.
        void Lead()
        {
            if (UIMainPanel.Module == ModuleType.Shop) LeadBack(Menu.hero, () => GoOnInBattle(HeroesStep, orIn: ModuleType.Hero));
            else LeadTo(Menu.hero);
        }
    }

    void Introduce()
    {
        HeroLinks.ShowInfo(Taught.ID);
        if (Taught.IsInLineUp) LeaveUnsaid();
        else Explain();
    }

    /// <summary>The player has done already what the next tip asks for.</summary>
    void LeaveUnsaid()
    {
        hintStepNum++;
        GoOn();
    }

    void AskToEnter()
    {
        if (Taught.IsInLineUp) GoOn();
        else LeadTo(Page.lineUp.enterBtn);
    }

    void AskForPlace()
    {
        if (Taught.IsInLineUp) GoOn();
        else LeadTo(Page.lineUp.slots[0].battleArray);
    }

    void PraiseHerStand()
    {
        if (IsRaised) LeaveUnsaid();
        else Explain();
    }

    void AskForLevels()
    {
        if (IsRaised)
        {
            LeaveUnsaid();
            return;
        }
        var price = Enumerable.Range(Taught.Level, TaughtLevel - Taught.Level).Sum(GameData.UpLevelCost);
        var lacking = price - GameData.PlayerInfo.HeroUpLevelDebris;
        if (lacking > 0) GameData.AddHeroUpLevelDebris(lacking);
        ShowHeroAndTip();
        PointAt(Page.heroLevelUpBtn.Node);
        OnEvent(Const.Event_HeroDataChange, () =>
        {
            if (IsRaised) GoOn();
        });
    }

    void ExplainFacts() => Pause(SettleSeconds, () =>
    {
        ShowGuideView(StuntPage.facts.Node);
        Tell(BelowFacts);
    });

    void ExplainSteps()
    {
        ShowGuideView(StuntPage.steps.Node);
        Tell(AbovePopUp);
    }

    void AskToConfirm()
    {
        ShowHeroAndTip(AbovePopUp);
        AskFor(StuntPage.useBtn);
    }

    void AskForStunt()
    {
        // The player may have stayed with the heroes, and come back without her.
        if (!Taught.IsInLineUp)
        {
            JumpTo(OfferStep);
            return;
        }
        var place = Screen.gameSkillPanel.skillItemList[GameData.PlayerInfo.nowHeroID.IndexOf(Taught.ID)];
        Screen.ScrollTo(0, ScrollSeconds);
        // While the field marches on no stunt fires: then it takes another tap.
        Pause(ScrollSeconds, () => AskFor(place.btn, () => !place.IsReady || !GameData.IsHaveMagic(Stunt.CostAt(Stunt.Level))));
    }

    void Praise()
    {
        Explain();
        OpenLastNextBtn();
    }

    void OfferFirstPurchase()
    {
        CloseNextBtn();
        App.Timers.AddTimeTask(static () => Menu.UnLockMenu(UnlockType.ShouChong, OpenOffer), OfferAfterSeconds, owner: Menu);
        GoOn();

        static void OpenOffer() => UIManager.Instance.ShowPopUp<UIShouChongPanel>(isQueue: true);
    }
}
