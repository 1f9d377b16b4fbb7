using Shanmen.Game.Heroes;

namespace Shanmen.Game.Balance;

/// <summary>He makes the bonds whose heroes he has, the cheapest first, and saves for the next one.</summary>
sealed class Bonding(AveragePlayer player) : Habit(player)
{
    public static JiBanList? Next => StaticData.Rows<JiBanList>().Where(Bonds.CanBeMade).MinBy(bond => bond.Cost);

    public override bool IsOpen => Player.Has(FunctionType.Hero) && Player.Uses(Pursuit.Bonds);

    public override void Look()
    {
        var next = Next;
        Player.SavesFor = next?.Cost ?? 0;
        if (next != null && Player.Pay(next.Cost, "bonds")) GameData.UnLockNewJiban(next.ID);
    }
}
