using Shanmen.Engine;
using Shanmen.Gallery;
using Shanmen.Game;
using Shanmen.Game.Soldiers;
using Shanmen.Game.Startup;

namespace Shanmen.Bench;

/// <summary>
/// Every screen above the running battle: opened, left open with what moves in it, scrolled from end to end, closed and opened
/// again. The screens share their images as in one sitting; a screen that is asked for alone finds only the battle's.
/// </summary>
static class ScreenBench
{
    const int OpeningFrames = 20, ScrollFrames = 120, WorstNamed = 8;

    /// <summary>Those that are always named, with the seconds for which they are watched: the longest lists, and the roulette.</summary>
    static readonly (string Name, int Seconds)[] Watched =
        [("UIHeroListPop", 4), ("UISkinShopPop", 4), ("UIWorldMapPanel", 4), (nameof(UISwichEquipPop), 6)];

    static readonly (string Name, Func<Cost, double> Of, string Unit, double Goal)[] Budgets =
    [
        ("open.first", static cost => cost.FirstOpening, "ms", 100),
        ("open.again", static cost => cost.Reopening, "ms", 17),
        ("frame.99", static cost => cost.Frames.At(0.99), "ms", 10),
        ("processor", static cost => cost.Frames.Average() * Easel.FramesPerSecond / 1000, "cores", 0.333),
        ("allocated", static cost => cost.Kilobytes, "KB", 8),
    ];

    /// <param name="FirstOpening">Milliseconds of the longest frame while it opens.</param>
    /// <param name="Kilobytes">Allocated in a middling frame.</param>
    sealed record Cost(string Name, double FirstOpening, double Reopening, double[] Frames, double Kilobytes);

    /// <param name="names">Screens by their class; none means all.</param>
    public static IEnumerable<Figure> Run(IReadOnlyList<string> names)
    {
        var content = GameStart.LoadContent();
        var screens = Screens.All(content).Where(type => names.Count == 0 || names.Contains(type.Name)).ToList();
        if (names.Except(screens.Select(static type => type.Name)).FirstOrDefault() is { } unknown)
            throw new ArgumentException($"there is no screen {unknown}");
        var costs = screens.ConvertAll(type => Time(content, type));
        yield return new("screens.count", costs.Count, "screens", "");
        foreach (var (budget, of, unit, goal) in Budgets)
        {
            var worstFirst = costs.OrderByDescending(of).ToList();
            yield return new($"screens.{budget}.median", of(worstFirst[costs.Count / 2]), unit, $"≤ {goal}");
            yield return new($"screens.{budget}.missed", costs.Count(cost => of(cost) > goal), "screens", "≤ 0");
            foreach (var cost in worstFirst.Where((cost, place) => place < WorstNamed || names.Count > 0 || SecondsOf(cost.Name) > 0))
                yield return new($"screens.{budget}.{cost.Name}", of(cost), unit, $"≤ {goal}");
        }
    }

    static int SecondsOf(string name) => Array.Find(Watched, watched => watched.Name == name).Seconds;

    static Cost Time(Content content, Type type)
    {
        // With a seed the server would answer and the record be written on the window's own thread.
        using var app = GameStart.Start(content, Pages.Options with { Seed = null }, GameStart.Main);
        using var easel = new Easel(app);
        MidGame.Fill(GameData.PlayerInfo);
        Settle(app, easel);
        UIManager.Instance.HideAllPopUp();
        Screens.Prepare(type);

        UIBase screen = null!;
        double Open() => easel.Play(OpeningFrames, () => screen = Screens.Open(type))[^1];

        Screens.Approach(type);
        var first = Open();
        var (frames, kilobytes) = Watch(screen, easel, Math.Max(ScrollFrames, SecondsOf(type.Name) * Easel.FramesPerSecond));
        Screens.Close(screen);
        Rehearsal.Instance.Pending.Wait();
        easel.Frame();
        Screens.Prepare(type);
        var again = Open();
        foreach (var error in app.Log.Errors) Console.Error.WriteLine($"{type.Name}: {error}");
        return new(type.Name, first, again, frames, kilobytes);
    }

    /// <summary>The battle is under way, and what the game reads ahead has been read.</summary>
    static void Settle(App app, Easel easel)
    {
        const int Seconds = 4;
        for (var i = 0; i < Seconds * 2; i++)
        {
            app.Step(0.5);
            easel.Draw();
        }
        OpenFirstPopUp(app.Scene, easel);
        Rehearsal.Instance.Pending.Wait();
    }

    /// <summary>A sitting's first pop-up takes memory for two images of the page, in which all others are drawn.</summary>
    static void OpenFirstPopUp(SceneTree scene, Easel easel)
    {
        var popUp = scene.Root.Add("pop-up");
        popUp.Size = SceneTree.PageSize;
        popUp.Add<Veil>();
        var panel = popUp.Add("panel");
        panel.Size = SceneTree.PageSize;
        panel.Add<Fill>();
        panel.AsPicture = true;
        easel.Draw();
        easel.Draw();
        scene.Pictures.Forget(panel);
        popUp.Destroy();
    }

    /// <summary>Ends early where a show closes its screen.</summary>
    static (double[] Frames, double Kilobytes) Watch(UIBase screen, Easel easel, int count)
    {
        ScrollView[] lists = [.. screen.Node.All<ScrollView>().Where(static list => list.Running && list.Vertical && list.Range.Y > 0)];
        var kilobytes = new List<double>(count);
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var times = easel.Play(played =>
        {
            kilobytes.Add((GC.GetAllocatedBytesForCurrentThread() - allocated) / 1024.0);
            foreach (var list in lists) list.VerticalPosition = Math.Abs(1 - 2f * played / count);
            allocated = GC.GetAllocatedBytesForCurrentThread();
            return played < count && screen.Active;
        });
        return (times, kilobytes.Order().ToArray().At(0.5));
    }
}
