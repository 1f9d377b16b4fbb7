/*
 * Turns the forge's stones into gear levels. Make repeats Move, one action at a time, until
 * nothing is left to do or the limit is reached, and then may improve the two machines. Slots,
 * stones and gear are read anew for each move, because every merge or burning changes them.
 */
using Shanmen.Game.Balance;

namespace Shanmen.Game.Tests;

/// <summary>He merges what the machines have left, makes a few stones himself, and burns the good ones for the lowest gear.</summary>
sealed class ForgeVisit(Newcomer newcomer) : Visit(newcomer)
{
    const int MostMoves = 40;

    /// <summary>
    /// How many stones he may still make himself; set anew at each visit.
    /// </summary>
    int byHand;

    static IEnumerable<GearPiece> Growing => GearPiece.AllOwned()
        .Where(static piece => piece.Level < piece.HighestLevel)
        .Where(static piece => Player.soldierWeaponList.Values.Any(weapon => weapon.soldierID == piece.SoldierID));

    static int Best => Stones.Slots.MaxBy(Stones.On);

    static bool HasOre => Player.ForgeStoneCount > 0 || Stones.HasBatch;

    /// <summary>
    /// Whole hundreds of the buff add a level each: 250 adds 2.
    /// </summary>
    static int WorthBurning => Smithy.FedLevel + Tools.ToInt(Player.TrainBuff.buff_HYJJ) / 100;

    public override bool IsDue => Has(FunctionType.Forge) && (!Knows(GuideType.UnlockForgeGuide) || HasOre && Growing.Any());

    public override void Make()
    {
        Hands.Take("UIMainPanel/forge");
        byHand = Smithy.ByHandALook;
        Repeat(MostMoves, () => Game.Shows(nameof(UIForgePanel)) && Move());
        var price = ForgeMachine.Maker.Price + ForgeMachine.Merger.Price;
        if (Player.ForgeStoneCount < Smithy.Pile || ForgeMachine.Maker.IsAtHighest || !CanSpare(price)) return;
        Hands.Tap("UIForgePanel/autoToolBtn");
        foreach (var card in Hands.All<MachineCard>(nameof(UIComToolPop))) Hands.Tap(card.Seek("upBtn"));
    }

    /// <summary>
    /// Burning a good stone goes before merging, and merging before making. When the slots are full
    /// without a pair, the best stone is burnt even below WorthBurning, to make room.
    /// </summary>
    bool Move()
    {
        if (Stones.On(Best) >= WorthBurning) return Burn(Best);
        if (Stones.LowestPair(Stones.Slots) is var (from, to))
        {
            Hands.Drag(ForgeGame.Stand(from), ForgeGame.Stand(to));
            Hands.Settle();
            return true;
        }
        if (Stones.FirstEmpty(Stones.Slots) is null) return Burn(Best);
        // HasOre is asked first, so a try without ore doesn't use up the count.
        return HasOre && byHand-- > 0 && Hands.Take(ForgeGame.Forge.createStoneBtn.Node);
    }

    bool Burn(int slot)
    {
        if (!Growing.Any()) return false;
        var kind = StaticData.GetInfo<OccupationInfo>(Growing.MinBy(static piece => piece.Level).SoldierID)!;
        Hands.Drag(ForgeGame.Stand(slot), ForgeGame.Stove);
        if (!Game.Shows(nameof(UIReadyPop))) return false;
        // One round through the kinds at most, in case the name never turns up.
        Repeat(Player.soldierWeaponList.Count,
            () => Game.Text("UIReadyPop/soliderName") != kind.SoldierName && Hands.Tap("UIReadyPop/leftBtn"));
        return Hands.Take("UIReadyPop/AddBtn");
    }
}
