namespace Shanmen.Game;

/// <summary>
/// The moments of a record that lay ahead when its clock was found set back. Either that clock had been wrong or the new one is,
/// and then it may soon return to where it was.
/// </summary>
public sealed class ClockSetBack
{
    /// <summary>What the new clock showed.</summary>
    [MayLieAhead] public long At;
    /// <summary>The last moment that the old one is known to have shown.</summary>
    [MayLieAhead] public long Before;
    /// <summary>By their paths in the record, such as ".ArenaInfo.ChallengesRefreshTime".</summary>
    public OrderedDictionary<string, long> Moments = [];
}

/// <summary>
/// The field is a moment that can lie ahead of the clock, such as the end of a boost. All other moments of a record have been.
/// </summary>
/// <param name="seconds">How far ahead at most. Without it the moment stays as it is, whatever the clock says.</param>
[AttributeUsage(AttributeTargets.Field)]
public class MayLieAheadAttribute(long seconds = MayLieAheadAttribute.Anywhere) : Attribute
{
    public const long Anywhere = long.MaxValue;

    public long Seconds => seconds;
}

/// <summary>
/// The moment has been, and from then on something holds for a while that the player has or is offered: it ends as late as it should.
/// </summary>
public sealed class StartOfTermAttribute() : MayLieAheadAttribute(0);
