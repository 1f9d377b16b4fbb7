namespace Shanmen.Game.Tests;

/// <summary>A newcomer's days with the game: sittings, the hours between them, and kills in the middle of anything.</summary>
sealed class Life : IDisposable
{
    readonly Random fate;
    readonly double minutesBetweenKills;
    double killAt;
    Overseer? overseer;

    sealed class Killed : Exception;

    public Life(string folder, int seed, double minutesBetweenKills)
    {
        this.minutesBetweenKills = minutesBetweenKills;
        fate = new(seed);
        Game = new(folder, seed, "Load", player: static _ => { }) { PaysTimeAway = true };
        Newcomer = new(Game);
        Newcomer.Hands.Waited += () =>
        {
            if (Game.App.Clock.Time > killAt) throw new Killed();
        };
        // The game's midnight has to be that of his calendar.
        Start(secondsOff: (TimeUtil.SecondsUntil(TimeUtil.NextMidnight()) + Newcomer.Calendar.Now) % Balance.Calendar.WholeDay);
    }

    public TestGame Game { get; }
    public Newcomer Newcomer { get; }

    /// <summary>How much there was early and late in each session that has ended. An overseer would keep its whole game alive.</summary>
    public List<(Overseer.Size? Settled, Overseer.Size? AtLast)> Sessions { get; } = [];

    Overseer Overseer => overseer!;

    public void Play(double minutes)
    {
        var end = Newcomer.Calendar.Played + minutes * 60;
        PlayUntil(() => Newcomer.Calendar.Played >= end);
    }

    public void PlaySitting() => PlayUntil(() => Newcomer.Calendar.IsSittingOver);

    /// <summary>He closes the game until his next sitting, or until the first one so many days later.</summary>
    public void Leave(int days = 0)
    {
        killAt = double.PositiveInfinity;
        Newcomer.TidyUp();
        Assert.Empty(Overseer.Faults);
        Game.App.LoseFocus();
        var calendar = Newcomer.Calendar;
        var seconds = 0.0;
        for (var day = calendar.Day + days; seconds == 0 || calendar.Day < day;) seconds += calendar.Leave();
        Start(seconds);
    }

    void PlayUntil(Func<bool> isOver)
    {
        while (!isOver())
            try { Newcomer.Play(); }
            catch (Killed) { Restart(); }
        Assert.Empty(Overseer.Faults);
    }

    void Restart()
    {
        Assert.Empty(Overseer.Faults);
        var safe = Overseer.Safe;
        Start(secondsOff: 0);
        Assert.True(Overseer.Achievements.Now.Has(safe), $"{safe} was lost: {Overseer.Achievements.Now}.");
    }

    void Start(double secondsOff)
    {
        if (overseer is not null) Sessions.Add((overseer.Settled, overseer.AtLast));
        Game.KillAndRestart(secondsOff: secondsOff);
        Newcomer.Return();
        overseer = Game.App.Scene.Root.Add("Overseer").Add<Overseer>();
        killAt = minutesBetweenKills * 60 * (0.5 + fate.NextDouble());
    }

    public void Dispose() => Game.Dispose();
}
