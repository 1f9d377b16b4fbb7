/*
 * Spends fragments on stars and finds the way to a piece's details. GearVisit asks Armoury for the
 * next piece after each star, and GiveStar reaches it through OpenDetails, which itself goes by
 * OpenSoldier from the home screen.
 */
using Shanmen.Game.Balance;

namespace Shanmen.Game.Tests;

/// <summary>Fragments become stars, the cheapest first.</summary>
sealed class GearVisit(Newcomer newcomer) : Visit(newcomer)
{
    const int MostStars = 10;

    /// <summary>
    /// Head gear has its turn only when no arms can get a star.
    /// </summary>
    static GearPiece? Next => Armoury.NextStar(isArms: true) ?? Armoury.NextStar(isArms: false);

    public override bool IsDue => Knows(GuideType.UnlockStoreGuide) && Next is not null;

    public override void Make() => Repeat(MostStars, () => Next is { } piece && GiveStar(piece));

    bool GiveStar(GearPiece piece) =>
        Hands.OpenDetails(piece) && Hands.Tap("UISoldierEquipInfoPop/starUpBtn", "UISoldierEquipUpStarPop/starUpBtn");
}

/// <summary>The ways from anywhere to the soldier screen.</summary>
static class SoldierScreenWays
{
    const double Opening = 1;

    /// <summary>
    /// Kinds count from 1, workshops in the list from 0.
    /// </summary>
    public static bool OpenSoldier(this Hands hands, int kind)
    {
        hands.GoHome();
        return hands.Tap(PlantManage.Instance!.plantItemList[kind - 1].plantManageBtn.Node, Opening)
            && UISoldierPanel.Instance is { Active: true };
    }

    public static bool OpenDetails(this Hands hands, GearPiece piece)
    {
        if (!hands.OpenSoldier(piece.SoldierID)) return false;
        var screen = UISoldierPanel.Instance!;
        if (!piece.IsArms) hands.Tap(screen.toggleList[UISoldierPanel.HeadTab].Node, Opening);
        var cards = piece.IsArms ? screen.toggleWeaponList : screen.toggleHeadList;
        // The place among the kind's pieces serves as the card's index, so both lists must share
        // one order.
        var place = GearPiece.OfKind(piece.SoldierID, piece.IsArms).ToList().FindIndex(other => other.Key == piece.Key);
        return place < cards.Count && hands.Tap(cards[place].InfoBtn.Node);
    }
}
