using System.Globalization;
using Shanmen.Engine;
using Shanmen.Game;
using Shanmen.Game.Balance;
using Shanmen.Game.Startup;

var tables = Path.Combine(Content.FindFolder(), "tables");
switch (args)
{
    case ["write"]:
        var changed = LongSheets.Write(tables);
        Console.WriteLine(changed.Count == 0 ? "All sheets are as the curves want them." : $"Written: {string.Join(", ", changed)}");
        return 0;
    case ["simulate", .. var rest]:
        Simulate(rest);
        return 0;
    case ["rivals"]:
        WriteRivals();
        return 0;
    case ["fit", .. var what]:
        Fit(what is not ["gates"]);
        return 0;
    default:
        Console.WriteLine("""
            dotnet run --project tools/Balance -- COMMAND
                write                      writes the long sheets from the curves
                rivals                     writes the arena's rivals for the server; due after any change of the balance
                simulate [LEVEL] [FEATURE…]  plays to a level (301), without some features, and prints how it went
                fit [gates]                  finds how strong the enemies should be, or only the bosses at the gates
            """);
        return 1;
}

static void Simulate(string[] args)
{
    var until = args.Select(arg => int.TryParse(arg, out var level) ? level : 0).FirstOrDefault(level => level > 0, Levels.Count);
    var ignored = args.Where(arg => !int.TryParse(arg, out _)).Select(Enum.Parse<FunctionType>).ToHashSet();
    using var app = new App(GameStart.LoadContent(), new() { Seed = 1 });
    Print(new Playthrough(until, ignored));
}

static void WriteRivals()
{
    using var app = new App(GameStart.LoadContent(), new() { Seed = 1 });
    var isChanged = ArenaRivals.Write(new Playthrough(Levels.Count, []).Run().Select(passed => passed.Level));
    Console.WriteLine(isChanged ? "Written: the arena's rivals" : "The rivals are as the simulation wants them.");
}

static void Print(Playthrough play)
{
    Console.WriteLine("level  minutes  stay  kill s  boss s  own lv  medals retreats  gold       soldier grades");
    foreach (var row in play.Run())
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{row.Level,5} {row.Minutes,8:0.0} {row.Stay,5:0.0} {row.Kill,7:0.0} {row.Boss,7:0.0} {row.Lv,7} {row.Medals,7} {row.Retreats,8}  {row.Gold,-10} {string.Join(' ', row.Grades)}"));
    Console.WriteLine($"A minute after joining, a kind of soldier added to the others: {string.Join(", ", play.Joined.Where(kind => kind.Kind > 1).Select(kind => $"{kind.Kind}: {kind.Gain * 100:0} %"))}");
    Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"In the first hour the next upgrade cost at most {play.LongestWait:0} s of fighting; after a retreat the first enemy took at most {play.LongestReturn:0} s."));
}

static void Fit(bool enemiesToo)
{
    using var app = new App(GameStart.LoadContent(), new() { Seed = 1 });
    var play = new Fitting(Levels.Count, enemiesToo);
    Print(play);
    play.PrintPoints();
}
