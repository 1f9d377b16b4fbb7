using Shanmen.Game.Balance;

namespace Shanmen.Game.Tests;

/// <summary>Looks at every frame of a game and notes what a player would call stuck or broken.</summary>
sealed class Overseer : Component
{
    /// <summary>Within so many seconds something is beaten, bought or reached, even where a boss is called again and again.</summary>
    const double Standstill = 150;

    /// <summary>So long the field may be empty: the longest that is announced, when another boss was called while one got away.</summary>
    const double EmptyField = 5.2;

    /// <summary>Seconds of play that a sudden end may cost.</summary>
    const int Lost = 6;

    readonly List<string> faults = [];
    readonly List<Size> sizes = [];
    readonly List<(double Since, Achievements Achieved)> history = [];
    Achievements achieved;
    double lastAchieved, lastEnemy;

    /// <summary>What a player has to show for his time.</summary>
    public readonly record struct Achievements(int Exp, int Lv, int Level, int Grades)
    {
        public static Achievements Now => new(GameData.PlayerInfo.Exp, GameData.Lv, GameData.PlayerInfo.MaxLevel,
            GameData.PlayerInfo.MaxSoldierList.Values.Sum(static soldier => soldier.Grade));

        public bool Has(Achievements earlier) =>
            Level >= earlier.Level && Grades >= earlier.Grades && (Lv, Exp).CompareTo((earlier.Lv, earlier.Exp)) >= 0;
    }

    /// <summary>What nobody may lose, however the game ends now.</summary>
    public Achievements Safe => history.LastOrDefault(entry => entry.Since <= App.Clock.Time - Lost, history[0]).Achieved;

    /// <summary>What must not grow while the game runs, but with the soldiers on the field.</summary>
    public readonly record struct Size(double Timers, double Tweens, double Objects, double Listeners, double Soldiers)
    {
        /// <summary>
        /// Of the listeners the fewest count: a screen that is open for a while has its own, and a leak raises the floor.
        /// </summary>
        public static Size Mean(IEnumerable<Size> sizes) =>
            new(sizes.Average(static size => size.Timers), sizes.Average(static size => size.Tweens),
                sizes.Average(static size => size.Objects), sizes.Min(static size => size.Listeners),
                sizes.Average(static size => size.Soldiers));

        /// <summary>More than luck can explain.</summary>
        public bool IsWellAbove(Size other)
        {
            var usual = 1.3 * Math.Max(1, Soldiers / other.Soldiers);
            return Timers > other.Timers * usual + 5 || Tweens > other.Tweens * usual + 5 || Objects > other.Objects * usual + 5
                || Listeners > other.Listeners + 5;
        }
    }

    /// <summary>What was wrong, each thing once.</summary>
    public IReadOnlyList<string> Faults => faults;

    /// <summary>How much there was in a minute of play, if it lasted: the second one, when everybody has come, and the last.</summary>
    public Size? Settled => sizes.Count > 60 ? Size.Mean(sizes.Skip(60).Take(60)) : null;
    public Size? AtLast => sizes.Count > 0 ? Size.Mean(sizes.TakeLast(60)) : null;

    protected override void Wake() => lastAchieved = lastEnemy = App.Clock.Time;

    protected override void Step()
    {
        var now = App.Clock.Time;
        // The loading scene has no battle, and a dungeon waits for the player.
        if (!LevelManager.Instance.Running || LevelManager.Instance.mode == LevelMode.Turbulent)
        {
            lastAchieved = now;
            lastEnemy = now;
        }
        else
        {
            LookAtBattle(now);
            if (now >= sizes.Count)
                sizes.Add(new(App.Timers.Count, App.Tweens.Count, ObjectPool.Instance!.Out, EventSystem.Count,
                    SoldierManager.Instance.soldierList.Count));
        }
        // The log keeps more lines than a second brings.
        if (App.Clock.Frame % 30 == 0)
            foreach (var line in App.Log.Lines)
                if (line.StartsWith('!')) Note(line);
    }

    void LookAtBattle(double now)
    {
        if (Achievements.Now != achieved)
        {
            achieved = Achievements.Now;
            lastAchieved = now;
            history.Add((now, achieved));
        }
        var isAtTheEnd = achieved.Level == Levels.Count;
        if (!isAtTheEnd && now - lastAchieved > Standstill) Note($"Nothing was achieved for {Standstill} s in level {achieved.Level}.");

        var enemies = FightGame.Enemies;
        if (enemies > 0) lastEnemy = now;
        if (enemies > 1) Note($"{enemies} enemies stand on the field in level {achieved.Level}.");
        if (now - lastEnemy > EmptyField) Note($"Nobody came for {EmptyField} s in level {achieved.Level}.");
    }

    void Note(string fault)
    {
        if (!faults.Contains(fault)) faults.Add(fault);
    }
}
