/*
 * Runs the benchmarks named on the command line, or all of them when there are no arguments, each
 * through Measure.Print, which catches a failure so that the next one still runs.
 */
using Shanmen.Bench;

// Words that begin with UI name screens; the rest must be names from the table below.
string[] screens = [.. args.Where(static word => word.StartsWith("UI"))], asked = [.. args.Except(screens)];

// A line a figure: name, value, unit, goal. It informs; nothing fails here.
(string Name, Func<IEnumerable<Figure>> Run)[] all =
[
    ("start", StartBench.Run),
    ("visit", VisitBench.Run),
    ("frame", CrowdBench.Run),
    ("battle", BattleBench.Run),
    ("skill", SkillBench.Energy),
    ("stunt", SkillBench.Stunts),
    ("engine", TweenBench.Run),
    ("pool", PoolBench.Run),
    ("kit", KitBench.Run),
    ("draw", DrawBench.Run),
    ("screens", () => ScreenBench.Run(screens)),
    ("duel", DuelBench.Run),
    ("save", SaveBench.Run),
    ("away", AwayBench.Run),
    ("sound", SoundBench.Run),
    ("simulated", PlayBench.Simulated),
    ("play", PlayBench.TenMinutes),
];
if (asked.Except(all.Select(bench => bench.Name)).Any())
{
    Console.Error.WriteLine($"usage: ./shanmen bench [{string.Join(" | ", all.Select(bench => bench.Name))}]… [UIScreen]…");
    return 2;
}
// The table sets the order, not the arguments: "UIHeroPanel pool" runs pool first, then screens
// for that one screen.
foreach (var (name, run) in all)
    if (args.Length == 0 || asked.Contains(name) || (name == "screens" && screens.Length > 0)) Measure.Print(name, run);
return 0;
