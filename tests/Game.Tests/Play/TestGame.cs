using System.Numerics;
using System.Text.Json;
using SkiaSharp;

namespace Shanmen.Game.Tests;

/// <summary>
/// A player for tests: starts a game on a folder, lets time pass, taps what a player could tap and reads what is shown.
/// Any number of them run side by side.
/// </summary>
public sealed class TestGame : IDisposable
{
    /// <summary>A frame of the simulated play.</summary>
    const double Frame = 1 / 30.0;

    /// <summary>How long a pop-up takes to stand still.</summary>
    const double SettleSeconds = 0.4;

    static readonly Lazy<Content> Shared = new(() =>
        new Content(Content.FindFolder(), typeof(GameStart).Assembly, typeof(Pages).Assembly, typeof(TestGame).Assembly));

    readonly string scene;
    readonly List<Log> logs = [];
    readonly List<string> claimed = [];
    AppOptions options;

    /// <summary>A game in a scene without a battle, for what has nothing to do with it.</summary>
    public static TestGame Quiet(string? saveFolder = null) => new(saveFolder, scene: "QuietScene");

    /// <param name="player">
    /// Changes the record of a new player before his game begins. Without it he knows all that tutorials teach.
    /// </param>
    public TestGame(string? saveFolder = null, int seed = 1, string scene = GameStart.Main, bool developer = false,
        TestNetwork? network = null, Action<PlayerInfo>? player = null)
    {
        Network = network ?? new();
        options = new AppOptions
        {
            SaveFolder = saveFolder,
            Seed = seed,
            Developer = developer,
            StartedAt = new DateTimeOffset(2026, 3, 1, 9, 0, 0, TimeSpan.Zero),
        };
        Begin(this.scene = scene, player ?? (static known => known.GuideTypes = [.. AllTutorials]));
    }

    /// <summary>What all games of the process share.</summary>
    public static Content Content => Shared.Value;

    public static IEnumerable<GuideType> AllTutorials => Enum.GetValues<GuideType>().Where(static type => type != GuideType.Count);

    public App App { get; private set; }

    /// <summary>The way to the game server, which a test can disturb.</summary>
    public TestNetwork Network { get; }

    /// <summary>
    /// The test has put into the record what no game could. Any other record must pass the check of a save when the game ends.
    /// </summary>
    public bool HasImpossibleRecord { get; set; }

    /// <summary>What was logged as an error, also before a restart, and that the test hasn't claimed.</summary>
    public IEnumerable<string> Errors => logs.SelectMany(log => log.Errors).Where(error => !claimed.Any(error.Contains));

    /// <summary>Expects that errors with this text have been logged, and lets the game end with them.</summary>
    public void ClaimError(string text)
    {
        Assert.Contains(Errors, error => error.Contains(text));
        claimed.Add(text);
    }

    /// <summary>Lets the game end with errors that hold one of these texts, whether or not they come.</summary>
    public void Tolerate(params string[] texts) => claimed.AddRange(texts);

    /// <summary>Claims what the game logs when the network keeps the server's time from it.</summary>
    public void ClaimLostClock()
    {
        ClaimError("timestamp.action");
        ClaimError("获取时间失败");
    }

    /// <summary>Off at first: most tests that move the clock don't mean an absence, and its earnings would get in their way.</summary>
    public bool PaysTimeAway
    {
        get;
        set
        {
            field = value;
            if (App.Scene.Root.Find<OffLineTimeCtrl>() is { } counting) counting.On = value;
        }
    }

    public void Run(double seconds)
    {
        for (var left = seconds; left > 1e-6; left -= Frame) App.Step(Math.Min(Frame, left));
    }

    /// <summary>Runs until something holds; fails after so many seconds of play.</summary>
    public void RunUntil(Func<bool> condition, double atMost = 60, string what = "what was waited for")
    {
        for (var waited = 0.0; !condition(); waited += Frame)
        {
            if (waited > atMost) throw new TimeoutException($"{what} did not happen within {atMost} s.");
            App.Step(Frame);
        }
    }

    /// <summary>
    /// The visible node at the end of a path: a screen's class, then ids or names on the way down; steps between may be left out.
    /// </summary>
    public Node? Find(string path)
    {
        App.MakeCurrent();
        return Find(App.Scene.Root, path.Split('/'));
    }

    static Node? Find(Node above, ReadOnlySpan<string> steps)
    {
        for (var i = 0; i < above.Children.Count; i++)
        {
            var node = above.Children[i];
            if (!node.Active || node.Concealed) continue;
            if (node.Id == steps[0] || node.Name == steps[0] || node.Template == steps[0])
            {
                if (steps.Length == 1) return node;
                if (Find(node, steps[1..]) is { } end) return end;
            }
            if (Find(node, steps) is { } found) return found;
        }
        return null;
    }

    public bool Shows(string path) => Find(path) is not null;

    /// <summary>The text that a node shows.</summary>
    public string Text(string path) => Visible(path).Find<Label>()?.Text ?? "";

    /// <summary>What the toast says; empty while none shows.</summary>
    public string Toast => Shows("UIStoreTipsPop") ? Text("UIStoreTipsPop/text") : "";

    /// <summary>How often the player has heard this sound or piece of music begin.</summary>
    public int Heard(string sound) => App.Service<SoundPlayer>().Heard(sound);

    /// <summary>Taps the middle of a node as a player would; fails where something else lies above it.</summary>
    public void Tap(string path)
    {
        var node = Visible(path);
        var at = node.ToWorld(node.Corner + node.Size / 2);
        if (!CanTap(node))
            throw new InvalidOperationException($"{path} can't be tapped: {App.Input.At(at)?.ToString() ?? "nothing"} lies there.");
        Tap(at);
    }

    /// <summary>Taps one after another, and lets what each opens pop in.</summary>
    public void TapAndWait(params string[] paths)
    {
        foreach (var path in paths)
        {
            Tap(path);
            Run(SettleSeconds);
        }
    }

    /// <summary>The same for a control that has no path of its own, such as a list's entry.</summary>
    public void TapAndWait(Node control)
    {
        Tap(GuideView.MiddleOf(control));
        Run(SettleSeconds);
    }

    public void TapAndWait(Component control) => TapAndWait(control.Node);

    /// <summary>A tap on its middle would reach it.</summary>
    public bool CanTap(Node? node)
    {
        var hit = node is null ? null : App.Input.At(GuideView.MiddleOf(node));
        while (hit is not null && hit != node) hit = hit.Parent;
        return hit is not null;
    }

    /// <summary>Taps a point of the page, seen from its middle.</summary>
    public void Tap(Vector2 at) => Press(PointerPhase.Down, at);

    /// <summary>The second click of a double click, where the pointer is.</summary>
    public void TapAgain() => Press(PointerPhase.DownAgain, App.Input.Pointer);

    /// <summary>Nobody presses what he hasn't seen yet.</summary>
    public void See()
    {
        while (App.Input.IsIgnored) App.Step(Frame);
    }

    void Press(PointerPhase down, Vector2 at)
    {
        See();
        App.Input.Send(down, at);
        App.Step(Frame);
        App.Input.Send(PointerPhase.Up, at);
        App.Step(Frame);
    }

    public void Drag(Vector2 from, Vector2 to, int steps = 8)
    {
        See();
        App.Input.Send(PointerPhase.Down, from);
        for (var i = 1; i <= steps; i++)
        {
            App.Input.Send(PointerPhase.Move, Vector2.Lerp(from, to, (float)i / steps));
            App.Step(Frame);
        }
        App.Input.Send(PointerPhase.Up, to);
        App.Step(Frame);
    }

    /// <summary>Draws the page as the window would show it.</summary>
    public SKBitmap Picture(float scale = 1)
    {
        App.MakeCurrent();
        var size = SceneTree.PageSize * scale;
        var bitmap = new SKBitmap(new SKImageInfo((int)size.X, (int)size.Y, SKImageInfo.PlatformColorType, SKAlphaType.Opaque));
        using var canvas = new SKCanvas(bitmap);
        using var painter = new Painter { IsExact = true };
        painter.DrawPage(canvas, App.Scene.Root, scale);
        return bitmap;
    }

    /// <summary>Writes the page to a file, to be looked at.</summary>
    public void SavePicture(string file)
    {
        using var picture = Picture();
        using var to = File.Create(file);
        picture.Encode(to, SKEncodedImageFormat.Png, 100);
    }

    /// <summary>The process is gone without a word; the next game begins on the same folder.</summary>
    public void KillAndRestart(string? scene = null, double secondsOff = 0)
    {
        options = options with { StartedAt = App.Clock.UtcNow.AddSeconds(secondsOff) };
        Begin(scene ?? this.scene, static _ => { });
    }

    void Begin(string scene, Action<PlayerInfo> prepare)
    {
        App = GameStart.Start(Shared.Value, options, scene, new ServerLink { Between = Network.To });
        logs.Add(App.Log);
        prepare(GameData.PlayerInfo);
        // The scene, too, begins with the next step.
        App.Post(() => PaysTimeAway = PaysTimeAway);
        Run(0.1);
    }

    Node Visible(string path) => Find(path) ?? throw new InvalidOperationException($"{path} isn't shown.");

    /// <summary>The game goes on after a failure in a component, so here is where the test learns of it.</summary>
    public void Dispose()
    {
        App.MakeCurrent();
        if (!HasImpossibleRecord
            && GameData.ReadRecord(JsonSerializer.SerializeToUtf8Bytes(GameData.PlayerInfo,
                RecordJson.Options)) is { Faults.Count: > 0 } read)
            App.Log.Error($"Loading would change {read.FaultsInWords}: the record is impossible, or the field's limits too strict.");
        App.Dispose();
        if (Errors.Any()) Assert.Fail("The game logged errors that the test didn't claim:\n" + string.Join('\n', Errors.Distinct()));
    }
}
