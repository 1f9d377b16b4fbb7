namespace Shanmen.Game.Heroes;

/// <summary>What the screens ask about a bond between two heroes.</summary>
static class Bonds
{
    public static KnownHero Owner(this JiBanList bond) => KnownHero.Of(bond.HeroID);

    public static KnownHero Partner(this JiBanList bond) => KnownHero.Of(bond.MatchIDs[0]);

    public static bool IsMade(this JiBanList bond) => GameData.PlayerInfo.UnLockJibanList.Contains(bond.ID);

    public static bool CanBeMade(this JiBanList bond) => !bond.IsMade() && bond.Owner().IsOwned && bond.Partner().IsOwned;

    /// <summary>Its story and effect, in lines of whole phrases.</summary>
    public static string Text(this JiBanList bond, int longestLine)
    {
        var lines = Phrases.InLines(bond.Describe, longestLine);
        return string.Format(lines, Marked.Gain(bond.parameter1), Marked.Gain(bond.parameter2), Marked.Gain(bond.parameter3));
    }

    public static JiBanList[] Of(KnownHero hero) => [.. hero.Row.JiBanIDs.Select(static id => StaticData.GetInfo<JiBanList>(id)!)];
}
