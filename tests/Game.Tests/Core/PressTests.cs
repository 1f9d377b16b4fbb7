/*
 * Checks how presses become clicks, repeated actions and long presses, by sending pointer events
 * to a button at the origin of a running game. xUnit makes a new instance for each test case, so
 * the constructor's game and button are never shared. Hold performs a whole press, and tests that
 * need something in between send the phases themselves.
 */
using System.Numerics;

namespace Shanmen.Game.Tests;

public sealed class PressTests : IDisposable
{
    readonly TestGame game = new();
    readonly Node node;

    public PressTests()
    {
        node = SceneManager.Instance.Current.Add("button");
        node.Size = new(100, 100);
        node.Add<TouchArea>();
        node.Add<Button>();
    }

    /// <summary>
    /// The press begins at the origin, moves to the given point, rests there and is released. The
    /// last 0.1 s let the release take effect before anything is asserted.
    /// </summary>
    void Hold(double seconds, Vector2 to = default)
    {
        game.App.Input.Send(PointerPhase.Down, default);
        game.App.Input.Send(PointerPhase.Move, to);
        game.Run(seconds);
        game.App.Input.Send(PointerPhase.Up, to);
        game.Run(0.1);
    }

    /// <summary>
    /// The columns are the type, the delay between actions, the seconds held and the actions
    /// expected. Repeating starts after a wait: with 0.1 s between them, 1.1 s bring six actions
    /// and not eleven. The wait grows with the delay, for at 0.3 s even a full second brings none.
    /// </summary>
    [Theory]
    [InlineData(PressedType.once, 0, 0.1, 0)]
    [InlineData(PressedType.once, 0, 0.5, 1)]
    [InlineData(PressedType.continuous, 0.1, 0.25, 0)]
    [InlineData(PressedType.continuous, 0.1, 1.1, 6)]
    [InlineData(PressedType.continuous, 0.3, 1, 0)]
    public void AHeldButtonActsAndStillClicks(PressedType type, float every, double seconds, int actions)
    {
        var acted = 0;
        var clicks = 0;
        var ups = 0;
        node.Get<Button>()!.Clicked += () => clicks++;
        var manager = node.Add<PressedManager>();
        manager.Type = type;
        manager.ContinuousDelay = every;
        manager.AddPressedAction(() => acted++);
        manager.AddUpAction(() => ups++);
        Hold(seconds);
        // However many actions the hold brought, the release still gives one click and one up.
        Assert.Equal((actions, 1, 1), (acted, clicks, ups));
    }

    [Fact]
    public void AButtonThatShrinksUnderThePointerIsStillMetAtItsEdge()
    {
        var clicks = 0;
        node.Get<Button>()!.Clicked += () => clicks++;
        node.Add<ButtonAnim>();
        // Inside the resting button, which reaches 50 from its middle, but outside once it has
        // shrunk below 0.8, when it reaches less than 40.
        var edge = new Vector2(45, 0);
        game.App.Input.Send(PointerPhase.Down, edge);
        game.Run(0.3);
        Assert.True(node.Scale.X < 0.8f);
        game.App.Input.Send(PointerPhase.Up, edge);
        // It is small once more while it bounces back.
        for (var again = 0; again < 5; again++)
        {
            game.Run(0.14);
            game.App.Input.Send(PointerPhase.DownAgain, edge);
            game.Run(0.06);
            game.App.Input.Send(PointerPhase.Up, edge);
        }
        game.Run(0.3);
        // The first press and the five quick ones after it, none lost to the shrinking.
        Assert.Equal(6, clicks);
    }

    /// <summary>The second of two quick clicks corrects the first, which fell just beside the button: into the void, or on its neighbour.</summary>
    [Theory]
    [InlineData(0, 1, ModuleType.Battle)]
    [InlineData(1, 0, ModuleType.Forge)]
    public void AClickThatCorrectsANearMissCounts(int right, int up, ModuleType met)
    {
        using var game = new TestGame(player: MidGame.Fill);
        var tab = UIMainPanel.Instance.hero.Node;
        var side = new Vector2(right, up);
        // The middle of one edge of the tab: for (0, 1) it is the corner plus (0.5, 1) times the
        // size, on the upper edge; for (1, 0) it is on the right one. The first tap falls 4
        // outside it and the second 4 inside.
        var edge = tab.ToWorld(tab.Corner + (Vector2.One + side) * tab.Size / 2);
        game.Tap(edge + side * 4);
        // The miss counts for what it met: the void leaves the battle open, the neighbour opens
        // the forge.
        Assert.Equal(met, UIMainPanel.Module);
        game.App.Input.Send(PointerPhase.Move, edge - side * 4);
        game.Run(0.1);
        game.TapAgain();
        Assert.Equal(ModuleType.Hero, UIMainPanel.Module);
    }

    [Fact]
    public void ALongPressGoesOnUntilTheRelease()
    {
        var log = new List<string>();
        var extension = node.Add<UIButtonExtension>();
        extension.OnDown += () => log.Add("down");
        extension.OnUp += () => log.Add("up");
        extension.OnLongClick += () => log.Add("long");
        extension.OnLongClickUpdate += () => log.Add("update");
        extension.OnDoubleClick += () => log.Add("double");
        node.Get<Button>()!.Clicked += () => log.Add("click");
        Hold(4);
        Hold(0.1);
        Hold(0.1);
        // Four seconds bring one "long" and two updates, and the release still clicks. "double"
        // comes with the second short press and before its release; the long press does not count
        // as the first of a pair.
        Assert.Equal(["down", "long", "update", "update", "up", "click", "down", "up", "click", "down", "double", "up", "click"], log);
        node.Get<Button>()!.Interactable = false;
        log.Clear();
        Hold(2);
        Assert.Empty(log);
    }

    public void Dispose() => game.Dispose();
}
