namespace Shanmen.Game.Balance;

/// <summary>
/// When the average player plays: three hours on the first day, then half an hour in the morning, at noon and in the
/// evening.
/// </summary>
sealed class Calendar
{
    public const double Hour = 3600, WholeDay = 24 * Hour;

    const double FirstSitting = 3 * Hour, Sitting = Hour / 2;
    /// <summary>Seconds of play on any day but the first.</summary>
    public const double PlayedADay = 3 * Sitting;
    static readonly double[] beginnings = [8 * Hour, 13 * Hour, 20 * Hour];

    double sittingEnds;

    public Calendar()
    {
        Now = beginnings[^1];
        sittingEnds = Now + FirstSitting;
    }

    /// <summary>Seconds since the first day began.</summary>
    public double Now { get; private set; }

    /// <summary>Seconds in which he has played.</summary>
    public double Played { get; private set; }

    /// <summary>The first one is 1.</summary>
    public int Day => (int)(Now / WholeDay) + 1;

    public bool IsSittingOver => Now >= sittingEnds;

    public void Play(double seconds)
    {
        Now += seconds;
        Played += seconds;
    }

    /// <summary>Goes on to the next sitting, and tells how many seconds he was away.</summary>
    public double Leave()
    {
        var left = Now;
        var midnight = (Day - 1) * WholeDay;
        Now = midnight + beginnings.FirstOrDefault(beginning => midnight + beginning > left, WholeDay + beginnings[0]);
        sittingEnds = Now + Sitting;
        return Now - left;
    }
}

/// <summary>What may be taken so many times a day. He doesn't take it all at once, but some with each look at the screens.</summary>
sealed class Allowance(Calendar calendar, int daily)
{
    const int Looks = 20;

    int day, looks, taken;

    /// <summary>How many he takes at this look.</summary>
    public int Take()
    {
        if (day != calendar.Day)
        {
            day = calendar.Day;
            looks = 0;
            taken = 0;
        }
        looks = Math.Min(looks + 1, Looks);
        var due = (daily * looks + Looks - 1) / Looks - taken;
        taken += due;
        return due;
    }
}

/// <summary>What comes back after a wait.</summary>
/// <param name="isReady">False: the first wait begins when he first looks.</param>
sealed class Wait(Calendar calendar, double seconds, bool isReady = true)
{
    double? ends;

    public Wait(Calendar calendar, int days, int hours, int minutes)
        : this(calendar, days * Calendar.WholeDay + hours * Calendar.Hour + minutes * 60) { }

    /// <summary>True when the wait is over, which then begins anew.</summary>
    public bool Take()
    {
        ends ??= calendar.Now + (isReady ? 0 : seconds);
        if (calendar.Now < ends) return false;
        ends = calendar.Now + seconds;
        return true;
    }

    public void Shorten(double by) => ends -= by;
}
