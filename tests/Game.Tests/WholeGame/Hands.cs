using System.Numerics;

namespace Shanmen.Game.Tests;

/// <summary>
/// How a player gets things done on a page that doesn't wait for him: he scrolls to what he wants, answers what pops up, and
/// follows a tutorial that begins. What he can't reach he leaves for the next time; where he can't get out, the test fails.
/// </summary>
sealed class Hands(TestGame game)
{
    /// <summary>Seconds after a tap, and for a text that he hasn't seen before.</summary>
    const double Pause = 0.3, Reading = 3;

    /// <summary>No tutorial and no row of pop-ups takes longer.</summary>
    const double Stuck = 300;

    const float PixelsATurn = 120;

    /// <summary>The buttons that he answers a pop-up with, the best first. None of them costs anything.</summary>
    static readonly string[] answers =
    [
        "videoBtn", "adRevive", "UIMapRewordPop/getRewordBtn", "wear", "sure", "sureBtn", "sureGetBtn", "again", "go", "confirm",
        "succeedClose", "succeed", "yesBtn", "yseBtn", "exchangeYesBtn", "winBtn", "fristFailBtn", "failBtn", "skipMovingBtn",
        "jumpBtn", "skipBtn", "cancelBtn", "closeBtn", "close", "backBtn",
    ];

    static readonly string[] waysHome = ["UISoldierPanel/close", "UICangBaoGePop/closeBtn", "UIColiseumPanel/close", "UIMainPanel/battle"];

    readonly Pupil pupil = new(game);
    readonly HashSet<string> read = [];

    /// <summary>Time has passed. Whoever throws here ends what the player was doing.</summary>
    public event Action? Waited;

    public TestGame Game => game;

    static IEnumerable<UIBase> PopUps =>
        UIManager.Instance.AllUIs.Values.Where(static screen => screen is { Layer: UIType.PopUp, Active: true, OnTop: false });

    public bool HasAnswered<T>() where T : UIBase => read.Contains(typeof(T).Name);

    public void Wait(double seconds = Pause)
    {
        game.App.Step(seconds);
        Waited?.Invoke();
    }

    /// <summary>False where it isn't shown or something lies above it.</summary>
    public bool Tap(Node? node, double pause = Pause)
    {
        if (!Reach(node)) return false;
        game.Tap(GuideView.MiddleOf(node!));
        Wait(pause);
        return true;
    }

    /// <summary>One after another, as far as he gets.</summary>
    public bool Tap(params string[] paths) => paths.All(path => Tap(game.Find(path)));

    /// <summary>Taps, and answers all that this brings up over the screen.</summary>
    public bool Take(Node? node, string stayIn = "")
    {
        var isTapped = Tap(node);
        Settle(stayIn);
        return isTapped;
    }

    public bool Take(string path, string stayIn = "") => Take(game.Find(path), stayIn);

    /// <summary>Holds a button down while it helps.</summary>
    public void Hold(Node node, Func<bool> goesOn)
    {
        const double Glance = 0.05, Longest = 10;
        if (!Reach(node)) return;
        var at = GuideView.MiddleOf(node);
        game.See();
        game.App.Input.Send(PointerPhase.Down, at);
        for (var held = 0.0; held < Longest && goesOn() && !UIManager.Instance.IsAnyPopUpOpen; held += Glance) Wait(Glance);
        game.App.Input.Send(PointerPhase.Up, at);
        Wait(Glance);
    }

    public void Drag(Vector2 from, Vector2 to)
    {
        game.Drag(from, to, steps: 4);
        Wait();
    }

    /// <summary>All that are shown below a path, in the page's order.</summary>
    public Node[] All<T>(string path, string? id = null) where T : Component =>
        [.. from part in game.Find(path)?.All<T>() ?? [] where part.Running && (id is null || part.Node.Id == id) select part.Node];

    /// <summary>Scrolls until it can be tapped. False where that doesn't help.</summary>
    public bool Reach(Node? node)
    {
        const int Tries = 8;
        if (node is not { ActiveInTree: true }) return false;
        for (var tries = 0; !game.CanTap(node); tries++)
        {
            if (tries == Tries || ViewOf(node) is not { } view) return false;
            var middle = GuideView.MiddleOf(view.Node);
            var way = GuideView.MiddleOf(node) - middle;
            game.App.Input.Send(PointerPhase.Wheel, middle, (view.Vertical ? way.Y : -way.X) / PixelsATurn);
            Wait();
        }
        return true;

        static ScrollView? ViewOf(Node? node) => node is null ? null : node.Get<ScrollView>() ?? ViewOf(node.Parent);
    }

    /// <summary>Follows the tutorial and answers the pop-ups, until none is left but the one that he wants to stay in.</summary>
    public void Settle(string stayIn = "")
    {
        var began = game.App.Clock.Time;
        while (Guides.IsRunning || PopUps.Any(pop => pop.GetType().Name != stayIn))
        {
            if (game.App.Clock.Time > began + Stuck) Assert.Fail($"He is stuck in {Whereabouts()}.");
            if (Guides.IsRunning)
            {
                Read(game.Find("UIGuidePanel/tipText")?.Get<Label>()?.Text);
                pupil.Obey();
                Wait();
            }
            else Answer([.. PopUps.Where(pop => pop.GetType().Name != stayIn)]);
        }
    }

    void Answer(UIBase[] pops)
    {
        foreach (var pop in pops) Read(pop.GetType().Name);
        var buttons =
            from pop in pops
            from button in pop.Node.All<Button>()
            where button is { Running: true, Interactable: true }
            let place = Math.Max(answers.IndexOf(button.Node.Id!), answers.IndexOf($"{pop.GetType().Name}/{button.Node.Id}"))
            where place >= 0 && game.CanTap(button.Node)
            orderby place
            select button.Node;
        if (!Tap(buttons.FirstOrDefault())) Wait();
    }

    void Read(string? words)
    {
        if (words is not null && read.Add(words)) Wait(Reading);
    }

    /// <summary>Back to the battle, with nothing in front of it.</summary>
    public void GoHome()
    {
        const int Tries = 20;
        Settle();
        for (var tries = 0; !UIMainPanel.IsBattleFree && !EctypeBattleManager.Instance.IsAtPoint; tries++)
        {
            Assert.True(tries < Tries, $"There is no way back from {Whereabouts()}.");
            if (!Take(waysHome.Select(game.Find).FirstOrDefault(game.CanTap))) Wait();
        }
    }

    static string Whereabouts() =>
        string.Join(", ", UIManager.Instance.AllUIs.Values.Where(static screen => screen.Active).Select(screen => screen.GetType().Name))
        + $" at level {GameData.PlayerInfo.Level}"
        + (Guides.IsRunning ? $", in step {GuideManager.Step} of {GameData.PlayerInfo.GuideState.type}" : "");
}
