/*
 * Both visits work on the hero screen and use TurnTo to bring up the hero they mean before they
 * tap anything of his. HeroVisit gives stars first, then fills the line-up, then raises levels one
 * at a time. BondVisit makes the single bond that Bonding.Next names.
 */
using Shanmen.Game.Balance;

namespace Shanmen.Game.Tests;

/// <summary>A visit to the hero screen.</summary>
abstract class HeroScreenVisit(Newcomer newcomer) : Visit(newcomer)
{
    protected const string Screen = nameof(UIHeroPanel);

    /// <summary>
    /// True only if the screen shows this hero in the end, whatever the taps did. If he is shown
    /// already, the list isn't opened.
    /// </summary>
    protected bool TurnTo(int hero)
    {
        var card = "UIHeroListPop/" + KnownHero.Of(hero).Row.PrefabName;
        if (Game.Shows(Screen) && HeroGame.Shown != hero && Hands.Tap(Screen + "/heroListBtn", card)) Hands.Take(card + "/infoBtn");
        // Also answers a hero list that is still open because the card was out of reach.
        Hands.Settle();
        return Game.Shows(Screen) && HeroGame.Shown == hero;
    }
}

/// <summary>Stars, the strongest in the line-up, and levels for all books.</summary>
sealed class HeroVisit(Newcomer newcomer) : HeroScreenVisit(newcomer)
{
    const int MostLevels = 30;

    static readonly FunctionType[] places = [FunctionType.Hero, FunctionType.HeroPos2, FunctionType.HeroPos3];

    static IEnumerable<int> Rising => Player.HeroListInfo.Keys.Where(GameData.CalculateHeroCanUpStar);

    /// <summary>
    /// One hero for each open place: with two of the three features open, the first two by promise.
    /// </summary>
    static int[] Best => [.. HeroLine.ByPromise.Take(places.Count(Has)).Select(static hero => hero.heroID)];

    /// <summary>
    /// Null also when the next hero can't rise yet; no other hero is tried instead.
    /// </summary>
    static int? Learner => HeroLine.NextToRaise is { } hero && GameData.CalculateHeroCanUpLevel(hero.heroID) ? hero.heroID : null;

    static HeroInfoTab Tab => UIHeroPanel.Instance.info;

    public override bool IsDue =>
        Knows(GuideType.UnlockTrickGuide) && (Rising.Any() || Learner is not null || Best.Except(Player.nowHeroID).Any());

    public override void Make()
    {
        Hands.Take("UIMainPanel/hero");
        // Rising reads live player data, so ToArray fixes the list before his taps change it.
        foreach (var hero in Rising.ToArray())
            if (TurnTo(hero) && Hands.Take(Tab.heroStarUpBtn.Node, nameof(UIHeroUpStarPop))) Hands.Take("UIHeroUpStarPop/upStarBtn");
        // A newcomer to the line-up takes the first slot whose hero isn't among the best. With 1
        // and 2 the best and 1 and 5 in the slots, 2 replaces 5.
        foreach (var hero in Best.Except(Player.nowHeroID).ToArray())
            if (TurnTo(hero) && Hands.Tap(Tab.lineUp.enterBtn.Node))
                Hands.Take(Tab.lineUp.slots.First(static slot => !Best.Contains(slot.HeroID)).battleArray.Node);
        Repeat(MostLevels, () => Learner is { } hero && TurnTo(hero) && Hands.Take(Tab.heroLevelUpBtn.Node));
    }
}

/// <summary>The cheapest bond whose heroes he has.</summary>
sealed class BondVisit(Newcomer newcomer) : HeroScreenVisit(newcomer)
{
    /// <summary>
    /// The price alone must be covered here; CanSpare's reserve doesn't apply.
    /// </summary>
    public override bool IsDue => Knows(GuideType.UnlockTrickGuide) && Bonding.Next is { } bond && GameData.IsHaveDiamond(bond.Cost);

    public override void Make()
    {
        var bond = Bonding.Next!;
        if (!Hands.Take("UIMainPanel/hero") || !TurnTo(bond.HeroID)) return;
        if (!Hands.Take(Hands.All<Toggle>(Screen, "togList")[(int)HeroTab.Bonds])) return;
        // The bond's index in its owner's JiBanIDs picks the item, so the page must list the bonds
        // in that same order.
        Hands.Tap(Hands.All<HeroJiBanItem>(Screen)[bond.Owner().Row.JiBanIDs.IndexOf(bond.ID)].Seek("makeBtn"));
    }
}
