namespace Shanmen.Game.Balance;

/// <summary>He makes the bonds whose heroes he has, the cheapest first, and saves for the next one.</summary>
sealed class Bonds(AveragePlayer player) : Habit(player)
{
    public override bool IsOpen => Player.Has(FunctionType.Hero) && Player.Uses(Pursuit.Bonds);

    public override void Look()
    {
        var next = StaticData.Rows<JiBanList>().Where(CanBeMade).MinBy(bond => bond.Cost);
        Player.SavesFor = next?.Cost ?? 0;
        if (next != null && Player.Pay(next.Cost, "bonds")) GameData.UnLockNewJiban(next.ID);
    }

    bool CanBeMade(JiBanList bond) =>
        !Record.UnLockJibanList.Contains(bond.ID) && bond.MatchIDs.Append(bond.HeroID).All(Record.HeroListInfo.ContainsKey);
}
