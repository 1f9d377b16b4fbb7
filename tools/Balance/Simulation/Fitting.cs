namespace Shanmen.Game.Balance;

/// <summary>
/// Finds how strong the enemies must be for the average player to keep to the schedule: plays, makes those stronger whom he reached
/// too early, and plays again. Worth a run whenever soldiers, heroes, gear, incomes or prices have changed.
/// </summary>
sealed class Fitting(string contentFolder)
{
    /// <summary>Minutes of play after which each level is to be passed. The first day has 180, every further one 90.</summary>
    static readonly Curve schedule = Curve.Even(
        (1, 0.8), (3, 3), (10, 10.6), (12, 12.8), (15, 14.95), (20, 21), (30, 51), (40, 79), (50, 106), (60, 134),
        (70, 200), (80, 265), (100, 390), (140, 650), (180, 930), (220, 1230), (260, 1550), (300, 1900));

    /// <summary>The share of his life that a plain enemy's blow takes from an average soldier.</summary>
    const double Wound = 0.035;
    /// <summary>Enemies grow by at least this factor a level.</summary>
    const double LeastGrowth = 1.04;
    const int Games = 6, Cores = 2;

    public void Run(int rounds, int until)
    {
        var strength = Strength.Read(contentFolder);
        for (var round = 0; round < rounds; round++)
        {
            LongSheets.Write(contentFolder);
            var content = Startup.GameStart.LoadContent(contentFolder);
            var games = Enumerable.Range(1, Games).AsParallel().WithDegreeOfParallelism(Cores)
                .Select(seed => Playthrough.Of(content, seed + Games * round, until).Milestones).ToList();
            // Small steps at the end, so that luck evens out.
            strength = Corrected(strength, games, until, boldness: Math.Min(1, 2.0 * (rounds - round) / rounds));
            strength.Write(contentFolder);
        }
        LongSheets.Write(contentFolder);
    }

    static Strength Corrected(Strength strength, List<List<Milestone>> games, int until, double boldness)
    {
        var points = strength.Points.ToArray();
        var factor = 1.0;
        var blowFactor = 1.0;
        // The first level is the lesson's, and stays.
        for (var i = 1; i < points.Length; i++)
        {
            var before = points[i - 1];
            var (level, health, blow) = points[i];
            if (level < until && games.All(game => game.Count >= level))
            {
                double Minutes(int at) => games.Average(game => game[at - 1].Minutes);
                var whole = schedule[level] / Minutes(level);
                var stretch = (schedule[level] - schedule[before.Level]) / (Minutes(level) - Minutes(before.Level));
                // Later on his strength grows with a high power of the time, so it takes much to hold him up.
                factor = Math.Pow(Math.Pow(whole, level > 60 ? 2.5 : 0.3) * Math.Pow(Math.Clamp(stretch, 0.3, 3), 0.3), boldness);
                var life = Math.Exp(games.Average(game => game.Skip(level * 9 / 10).Take(level / 5 + 1).Average(
                    passed => Math.Log(passed.Life / strength.Blow[passed.Level]))));
                blowFactor = Math.Pow(life * Wound, 0.7 * boldness);
                Console.Write(FormattableString.Invariant($"{level}:{1 / whole:0.00} "));
            }
            else if (level < until)
            {
                factor = Math.Min(factor, 0.3);
                blowFactor = Math.Min(blowFactor, 0.3);
            }
            var least = Math.Pow(LeastGrowth, level - before.Level);
            points[i] = new(level, Math.Max(health * factor, before.Health * least), Math.Max(blow * blowFactor, before.Blow));
        }
        Console.WriteLine();
        return new(points);
    }
}
