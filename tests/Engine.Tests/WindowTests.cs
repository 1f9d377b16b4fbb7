using SDL;
using Xunit;
using static SDL.SDL3;

namespace Shanmen.Engine.Tests;

/// <summary>The real window, on a screen that nobody sees.</summary>
public sealed unsafe class WindowTests : IDisposable
{
    /// <summary>Windows and their events belong to the process, and tests run side by side.</summary>
    static readonly Lock oneAtATime = new();

    readonly string placeFile = Path.GetTempFileName();

    public WindowTests() => SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "dummy");

    public void Dispose() => File.Delete(placeFile);

    /// <summary>Runs the app in a window for some frames.</summary>
    void Show(App app, Action? once = null)
    {
        using var alone = oneAtATime.EnterScope();
        using var window = new Window("test", "test", placeFile);
        once?.Invoke();
        app.Timers.AddFrameTask(app.Quit, 5);
        window.Run(app);
    }

    [Theory]
    [InlineData(0.3, 1)]
    [InlineData(50, 2)]
    public void APressThatTheSystemHandsOnTwiceCountsOnce(double milliseconds, int expected)
    {
        using var app = new App(new Content(""));
        var clicks = 0;
        var area = app.Scene.Root.Add("area");
        area.Size = SceneTree.PageSize;
        area.Add<TouchArea>();
        area.Add<Button>().Clicked += () => clicks++;
        Show(app, () =>
        {
            Send(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 1000, 1);
            Send(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, 1000.1, 1);
            Send(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 1000.1 + milliseconds, 2);
            Send(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, 1000.2 + milliseconds, 2);
        });
        Assert.Equal(expected, clicks);

        static void Send(SDL_EventType type, double milliseconds, byte clicks)
        {
            var e = new SDL_Event { type = (uint)type };
            e.button.timestamp = (ulong)(milliseconds * 1e6);
            e.button.button = 1;
            e.button.clicks = clicks;
            e.button.x = e.button.y = 200;
            Assert.True(SDL_PushEvent(&e));
        }
    }

    /// <summary>The app's clock begins where the machine's stood before somebody set it.</summary>
    [Theory]
    [InlineData(-8)]
    [InlineData(8)]
    public void TheClockFollowsTheMachinesInBothDirections(int hours)
    {
        using var app = new App(new Content(""), new AppOptions { StartedAt = DateTimeOffset.UtcNow.AddHours(hours) });
        Show(app);
        Assert.InRange((app.Clock.UtcNow - DateTimeOffset.UtcNow).TotalSeconds, -2, 2);
        Assert.InRange(app.Clock.Time, 0, 2);
    }

    /// <summary>The game saves when it loses the focus.</summary>
    [Fact]
    public void AnAccidentIsToldToTheGameBeforeItEnds()
    {
        using var app = new App(new Content(""));
        var told = 0;
        app.FocusLost += () => told++;
        app.Scene.Settling += () => throw new InvalidOperationException("An accident");
        Assert.Throws<InvalidOperationException>(() => Show(app));
        Assert.Equal(1, told);
    }

    [Fact]
    public void TheWindowComesBackWhereItWas()
    {
        foreach (var (x, height) in new[] { (120, 600), (33, 650) })
        {
            using (var app = new App(new Content("")))
                Show(app, () =>
                {
                    var window = *SDL_GetWindows(null);
                    SDL_SetWindowSize(window, 300, height);
                    SDL_SetWindowPosition(window, x, 80);
                });
            using (var app = new App(new Content(""))) Show(app);
            Assert.StartsWith($$"""{"Area":{"X":{{x}},"Y":80,"Width":300,"Height":{{height}}}""", File.ReadAllText(placeFile));
        }
    }

    /// <summary>A laptop that leaves its large screen shows the window smaller, and has it back there in its old size.</summary>
    [Fact]
    public void ASmallerScreenDoesNotChangeThePlayersChoice()
    {
        const string Place = """{"Area":{"X":1500,"Y":20,"Width":1200,"Height":2100},"IsMaximized":false}""";
        File.WriteAllText(placeFile, Place);
        using var app = new App(new Content(""));
        Show(app, () =>
        {
            int width, height;
            SDL_GetWindowSize(*SDL_GetWindows(null), &width, &height);
            Assert.InRange(width, 300, 1000);
            Assert.Equal(1200.0 / 2100, (double)width / height, 0.01);
        });
        Assert.Equal(Place, File.ReadAllText(placeFile));
    }

    static readonly ScreenArea room = new(0, 30, 1920, 1010);

    /// <summary>Of a screen with a panel at its top.</summary>
    [Theory]
    [InlineData(750, 1334, 676, 30, 567, 1010)]
    [InlineData(300, 600, 810, 235, 300, 600)]
    public void TheFirstWindowHasThePagesShapeAndFits(float width, float height, int x, int y, int fitWidth, int fitHeight) =>
        Assert.Equal(new ScreenArea(x, y, fitWidth, fitHeight), room.Middle(new(width, height)));

    [Theory]
    [InlineData(100, 50, 500, 800, 100, 50, 500, 800)]
    [InlineData(1800, 900, 500, 800, 1420, 240, 500, 800)]
    [InlineData(-4000, -50, 500, 2000, 0, 30, 252, 1010)]
    public void AWindowFromAnotherScreenIsBroughtBackWhole(
        int x, int y, int width, int height, int toX, int toY, int toWidth, int toHeight) =>
        Assert.Equal(new ScreenArea(toX, toY, toWidth, toHeight), new ScreenArea(x, y, width, height).Inside(room));
}
