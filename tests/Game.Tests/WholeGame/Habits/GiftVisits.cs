/*
 * These four visits collect what the game hands out on its side screens. IsDue only reads game
 * state, and Make then does the tapping through Hands, with no check that the visit is still due.
 * A button he can't reach gives false and is passed over, so a reward he missed stays marked for a
 * later visit.
 */
namespace Shanmen.Game.Tests;

sealed class SignInVisit(Newcomer newcomer) : Visit(newcomer)
{
    const string Board = nameof(UISignInPop);

    public override bool IsDue => Has(FunctionType.SignIn) && UISignInPop.RefreshRedPoint();

    public override void Make()
    {
        // The name passed along keeps Settle from answering the board itself before he has
        // claimed.
        if (OpenBySideButton(Page.signInBtn, Board)) Hands.Take(Board + "/signInBtn");
    }
}

/// <summary>He claims what the notice board has for him, and doesn't go out of his way for a task.</summary>
sealed class BoardVisit(Newcomer newcomer) : Visit(newcomer)
{
    const string Board = nameof(UIRewardPop);
    const int MostClaims = 30;

    public override bool IsDue => Has(FunctionType.Task) && (StaticData.DayRewardShowRedPoint1() || StaticData.DayRewardShowRedPoint2());

    public override void Make()
    {
        OpenBySideButton(Page.taskBtn, Board);
        // Tap switches the tab because Take would settle with no screen to stay in. Marked is
        // searched anew for each claim, and its null makes Take return false, which ends Repeat.
        foreach (var tab in (string[])["dayRewardbtn", "achibtn"])
            if (Hands.Tap($"{Board}/{tab}")) Repeat(MostClaims, () => Hands.Take(Marked(), Board));
    }

    Node? Marked() => Hands.All<TaskButton>(Board).Concat(Hands.All<BonusChest>(Board))
        .FirstOrDefault(static button => button.Seek("redPoint")!.Active);
}

/// <summary>Bounties and timed rewards. The first look at the map is out of curiosity.</summary>
sealed class MapVisit(Newcomer newcomer) : Visit(newcomer)
{
    const string Map = nameof(UIWorldMapPanel);

    public override bool IsDue => Has(FunctionType.Map) && (UIWorldMapPanel.MapRedPoint() || !Knows(GuideType.UnlockMapGuide));

    public override void Make()
    {
        OpenBySideButton(Page.mapBtn, Map);
        // Where is lazy, so each red point is read only when its turn comes, after the earlier
        // claims.
        foreach (var stage in Hands.All<WorldMapItem>(Map).Where(static stage => stage.Seek("redPoint")!.Active))
            Hands.Take(stage.Seek("getRewordBtn"), Map);
        foreach (var lantern in Hands.All<WorldMapTimeRewardItem>(Map).Where(static lantern => lantern.Seek("CanGetMask")!.Active))
            Hands.Take(lantern.Seek("GetBtn"), Map);
    }
}

sealed class PavilionVisit(Newcomer newcomer) : Visit(newcomer)
{
    public override bool IsDue => Has(FunctionType.Treasure) && (Pavilion.SecondsToFreeHero < 0 || Pavilion.SecondsToFreeGear < 0);

    public override void Make()
    {
        Hands.Take(Page.CangBaoGeBtn.Node);
        // Both countdowns are checked again because one is enough for IsDue: with -5 for the hero
        // and 3600 for the gear, only the hero is drawn.
        if (Pavilion.SecondsToFreeHero < 0) Hands.Take("UICangBaoGePop/heroDraws/once");
        if (Pavilion.SecondsToFreeGear < 0) Hands.Take("UICangBaoGePop/gearDraws/once");
    }
}
