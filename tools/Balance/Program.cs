/*
 * Runs one balance command, chosen by the shape of the whole argument list, and returns 0 after it
 * or 1 after printing the usage. The whole numbers among the arguments are collected first, and
 * the commands fetch them through Number by their order. Commands that play or judge the game load
 * its content themselves.
 */
using Shanmen.Game.Balance;
using Shanmen.Game.Startup;

var folder = Content.FindFolder();
var numbers = args.Where(arg => int.TryParse(arg, out _)).Select(int.Parse).ToArray();
switch (args)
{
    case ["write"]:
        var changed = LongSheets.Write(folder);
        Console.WriteLine(changed.Count == 0 ? "All sheets are as the curves want them." : $"Written: {string.Join(", ", changed)}");
        return 0;
    case ["simulate", .. var rest]:
        // A word that isn't a whole number must be the exact name of a Pursuit, capitals included,
        // or Enum.Parse throws before anything is played.
        var ignored = rest.Where(arg => !int.TryParse(arg, out _)).Select(Enum.Parse<Pursuit>).ToHashSet();
        var play = Playthrough.Of(GameStart.LoadContent(), seed: Number(1, 1), until: Number(0, Levels.Count), ignored);
        Report.Levels(play);
        Report.Days(play);
        return 0;
    case ["rivals"]:
        WriteRivals();
        return 0;
    case ["offers"]:
        new OffersReport(GameStart.LoadContent()).Print();
        return 0;
    case ["compare"]:
        Report.Comparison(GameStart.LoadContent());
        return 0;
    case ["fit", ..]:
        new Fitting(folder).Run(rounds: Number(0, 8), until: Number(1, Levels.Count));
        // The rivals come from a playthrough, so they are due again once the fitting is through.
        WriteRivals();
        return 0;
    // Number gives 0 when no level was passed, which fails the range and leads to the usage.
    case ["school", _, var saves] when Number(0, 0) is >= 1 and <= Levels.Count:
        SchoolAtLevel.Write(GameStart.LoadContent(), Number(0, 0), saves);
        return 0;
    default:
        Console.WriteLine("""
            ./shanmen balance COMMAND
                write                               writes the long sheets from the curves
                rivals                              writes the arena's rivals for the server; due after any change of the balance
                simulate [LEVEL [SEED]] [PURSUIT…]  plays to a level (301), without some pursuits, and prints how it went
                compare                             tells what each pursuit is worth
                offers                              tells what every offer and reward is worth at eight levels, and which are poor
                school LEVEL DIR                    saves what an average player has at a level (1 to 301) into an empty folder
                fit [ROUNDS [LEVEL]]                finds how strong the enemies must be, and writes strength.csv, the sheets and the rivals
            """);
        return 1;
}

// Words between the numbers don't count: simulate 50 Heroes 7 has 50 at place 0 and 7 at place 1.
int Number(int place, int usual) => place < numbers.Length ? numbers[place] : usual;

static void WriteRivals()
{
    // Run is lazy, so the levels are played only while the rivals are being written, and the app
    // has to live until then.
    using var app = new App(GameStart.LoadContent(), new() { Seed = 1 });
    var isChanged = ArenaRivals.Write(new Playthrough(Levels.Count, []).Run().Select(passed => passed.Level));
    Console.WriteLine(isChanged ? "Written: the arena's rivals" : "The rivals are as the simulation wants them.");
}
