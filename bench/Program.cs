using Shanmen.Bench;

// A line a figure: name, value, unit, goal. It informs; nothing fails here.
(string Name, Func<IEnumerable<Figure>> Run)[] all =
[
    ("start", StartBench.Run),
    ("frame", CrowdBench.Run),
    ("battle", BattleBench.Run),
    ("skill", SkillBench.Energy),
    ("stunt", SkillBench.Stunts),
    ("engine", TweenBench.Run),
    ("pool", PoolBench.Run),
    ("kit", KitBench.Run),
    ("draw", DrawBench.Run),
    ("screens", ScreenBench.Run),
    ("duel", DuelBench.Run),
    ("save", SaveBench.Run),
    ("away", AwayBench.Run),
    ("sound", SoundBench.Run),
    ("simulated", PlayBench.Simulated),
    ("play", PlayBench.TenMinutes),
];
if (args.Except(all.Select(bench => bench.Name)).Any())
{
    Console.Error.WriteLine($"usage: ./shanmen bench [{string.Join(" | ", all.Select(bench => bench.Name))}]…");
    return 2;
}
foreach (var (name, run) in all)
    if (args.Length == 0 || args.Contains(name)) Measure.Print(name, run);
return 0;
