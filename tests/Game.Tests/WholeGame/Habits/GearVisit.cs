using Shanmen.Game.Balance;
using Shanmen.Game.Soldiers;

namespace Shanmen.Game.Tests;

/// <summary>Fragments become stars, the cheapest first.</summary>
sealed class GearVisit(Newcomer newcomer) : Visit(newcomer)
{
    const int MostStars = 10;

    static GearPiece? Next => Armoury.NextStar(isArms: true) ?? Armoury.NextStar(isArms: false);

    public override bool IsDue => Knows(GuideType.UnlockStoreGuide) && Next is not null;

    public override void Make() => Repeat(MostStars, () => Next is { } piece && GiveStar(piece));

    bool GiveStar(GearPiece piece)
    {
        const double Opening = 1;
        Hands.GoHome();
        if (!Hands.Tap(PlantManage.Instance!.plantItemList[piece.SoldierID - 1].plantManageBtn.Node, Opening)) return false;
        if (UISoldierPanel.Instance is not { Active: true } screen) return false;
        if (!piece.IsArms) Hands.Tap(screen.toggleList[UISoldierPanel.HeadTab].Node, Opening);
        var cards = piece.IsArms ? screen.toggleWeaponList : screen.toggleHeadList;
        var place = GearPiece.OfKind(piece.SoldierID, piece.IsArms).ToList().FindIndex(other => other.Key == piece.Key);
        return place < cards.Count && Hands.Tap(cards[place].InfoBtn.Node)
            && Hands.Tap("UISoldierEquipInfoPop/starUpBtn", "UISoldierEquipUpStarPop/starUpBtn");
    }
}
