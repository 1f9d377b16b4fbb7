using System.Collections.Immutable;
using static System.FormattableString;

namespace Shanmen.Game.Balance;

/// <summary>
/// What every offer and reward is worth to the average player as he goes on, counted in the days that he takes to gather as much: an
/// offer as a multiple of its price, a reward in percent of a day.
/// </summary>
sealed class OffersReport
{
    static readonly ImmutableArray<int> levels = [10, 30, 60, 100, 150, 200, 260, 300];

    /// <summary>An offer worth less is a trap, and a reward worth less, a quarter of a minute of play, is nothing.</summary>
    const double Trap = 0.25, Nothing = 0.25;
    const double Percent = 0.01;

    /// <summary>What he gathers is taken from his last days.</summary>
    const int DaysCounted = 3;

    /// <summary>An offer, and what it is worth at each level; nothing where it can't be had or used yet.</summary>
    sealed record Line(string Place, string Name, bool IsSold, double?[] Worth)
    {
        public bool IsPoor => Place != Offer.FixedPrices && Worth.Any(worth => worth < (IsSold ? Trap : Nothing));

        public override string ToString() => string.Concat(Worth.Select(worth => Invariant($"{worth,7:0.00}"))) + $"  {Place} {Name}";
    }

    readonly List<Line> lines;

    public OffersReport(Content content)
    {
        var worths = levels.AsParallel().AsOrdered().Select(level => At(content, level)).ToList();
        lines =
        [
            .. from key in worths.SelectMany(worth => worth.Keys).Distinct()
               select new Line(key.Place, key.Name, key.IsSold,
                   [.. worths.Select(worth => worth.TryGetValue(key, out var found) ? found : (double?)null)]),
        ];
    }

    /// <summary>What has to be mended in the tables.</summary>
    public IEnumerable<string> Poor => lines.Where(line => line.IsPoor).Select(line => line.ToString());

    static Dictionary<(string Place, string Name, bool IsSold), double> At(Content content, int level)
    {
        using var app = new App(content, new() { Seed = 1 });
        var play = new Playthrough(level, []);
        var player = play.Player;
        var past = new List<(double Now, double Played, Dictionary<Means, double> Gathered)> { (0, 0, Gathered.Now(player)) };
        foreach (var _ in play.Run()) past.Add((player.Calendar.Now, player.Calendar.Played, Gathered.Now(player)));
        player.LookAround();
        SchoolAtLevel.Teach(play);

        var begin = past.FindLastIndex(then => then.Now <= player.Calendar.Now - DaysCounted * Calendar.WholeDay);
        var (_, played, before) = past[Math.Max(0, begin)];
        // Soldiers pass some levels while he is away, which tells nothing of a kill.
        var fought = play.Milestones.FindLast(static passed => passed.Kill > 0)!;
        var kill = KillRewards.GoldPaid(player.GoldOf(StaticData.GetInfo<LevelInfo>(fought.Level)!, isBoss: false));
        var worth = new Worth(player, (double)kill / (fought.Kill + Fighter.NextEnemy), before, played);
        var found = from offer in Offer.All(player)
                    let value = worth.Days(offer.Content) / (offer.IsSold ? worth.Days(offer.Price) : Percent)
                    where double.IsFinite(value)
                    group value by (offer.Place, offer.Name, offer.IsSold);
        return found.ToDictionary(static same => same.Key, static same => same.Average());
    }

    public void Print()
    {
        foreach (var sold in lines.GroupBy(line => line.IsSold).OrderByDescending(group => group.Key))
        {
            Console.WriteLine(sold.Key ? "What is sold, as a multiple of its price" : "\nWhat is given, in percent of a day");
            Console.WriteLine(string.Concat(levels.Select(level => Invariant($"{level,7}"))) + "  level");
            foreach (var line in sold) Console.WriteLine(line);
        }
        Console.WriteLine(Poor.Any() ? "\nToo little at some level:" : "\nNothing is worthless, and no offer a trap.");
        foreach (var line in Poor) Console.WriteLine(line);
    }
}
