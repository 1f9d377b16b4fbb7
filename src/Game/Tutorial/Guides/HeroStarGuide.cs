using Shanmen.Game.Bars;
using Shanmen.Game.Heroes;

namespace Shanmen.Game.Tutorial;

/// <summary>Gives a hero a star for nothing, when one has reached his highest level or the player first looks at stars.</summary>
public sealed class HeroStarGuide : GuideBace<HeroStarGuide.Steps>
{
    public enum Steps
    {
        [Tip] LeadToStars,
        [Tip] ExplainValues,
        AskForStar,
        [Tip] Praise,
        AskToClose,
        PointAtLevels,
    }

    const float ShowSeconds = 2, BelowValues = -290, AboveHerName = 130;

    static HeroInfoTab Page => UIHeroPanel.Instance.info;

    static UIHeroUpStarPop? Offer => UIManager.Instance.GetBase<UIHeroUpStarPop>();

    protected override Steps? Rollback(Steps saved) => saved <= Steps.AskForStar ? Steps.LeadToStars : null;

    public override void Init()
    {
        base.Init();
        SetSteps(
            (Steps.LeadToStars, LeadToStars),
            (Steps.ExplainValues, () => Tell(BelowValues)),
            (Steps.AskForStar, AskForStar),
            (Steps.Praise, () => Pause(ShowSeconds, () => Tell(AboveHerName))),
            (Steps.AskToClose, AskToClose),
            (Steps.PointAtLevels, PointAtLevels));
        if (actionIndex < actionList.Count && UIMainPanel.Module != ModuleType.Hero) Menu.OpenHero();
        GoOn();
    }

    public override void NextAction()
    {
        CloseAll();
        base.NextAction();
    }

    void LeadToStars()
    {
        BlockTaps();
        // A pop-up that has started the tutorial shows only afterwards.
        NextFrame(() =>
        {
            if (Offer is { Active: true })
            {
                GoOn();
                return;
            }
            ShowHeroAndTip();
            AskFor(Page.heroStarUpBtn);
        });
    }

    void AskForStar()
    {
        // A hero who has all his stars leaves nothing to show.
        if (Offer!.upStarBtn.Interactable) AskFor(Offer.upStarBtn);
        else End();
    }

    void AskToClose()
    {
        var close = UIManager.Instance.GetBase<UIHeroStarUpPop>()!.close;
        BlockTaps();
        WaitUntil(() => close.Active, () => AskFor(close));
    }

    /// <summary>Of the hero with the new star: the one who was shown before may still be at his highest level.</summary>
    void PointAtLevels()
    {
        UIHeroPanel.Instance.ChangeNowIndex(Offer!.Hero.ID);
        if (!GameData.CalculateHeroCanUpLevel(Offer.Hero.ID))
        {
            GoOn();
            return;
        }
        OpenLastNextBtn();
        ShowFingerAnim(Page.heroLevelUpBtn.Node);
    }
}
