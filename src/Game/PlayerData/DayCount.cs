namespace Shanmen.Game;

/// <summary>
/// A count of today. On any later day it is what a day begins with, whoever asks and whichever screen opened meanwhile.
/// The record keeps it in two fields, whose number alone may still be an earlier day's.
/// Where a new day also brings something, such as rations, arena challenges or offers, whoever brings that begins the count anew.
/// </summary>
public readonly ref struct DayCount
{
    readonly ref int count;
    readonly ref long moment;
    readonly int atFirst;
    readonly bool goesOn;

    /// <param name="moment">Any moment of the day to which the number belongs.</param>
    /// <param name="goesOn">What was counted still runs. Until it ends, its day does too.</param>
    public DayCount(ref int count, ref long moment, int atFirst = 0, bool goesOn = false)
    {
        this.count = ref count;
        this.moment = ref moment;
        this.atFirst = atFirst;
        this.goesOn = goesOn;
    }

    public int Value => !goesOn && TimeUtil.IsNewDay(moment) ? atFirst : count;

    public void Add(int more = 1)
    {
        count = Value + more;
        if (!goesOn) moment = TimeUtil.GetTimeStamp();
        GameData.Save();
    }

    /// <summary>Gives back all that the day allows.</summary>
    public void Reset() => Add(atFirst - Value);
}
