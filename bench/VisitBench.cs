/*
 * Opens a real window and lets a component inside the running game walk through the screens, then
 * reports the memory used. The window's loop holds the caller until the visitor quits the app;
 * only then are the figures read, so they describe the state after the last pause.
 */
using System.Collections;
using SDL;
using Shanmen.Engine;
using Shanmen.Gallery;
using Shanmen.Game;
using Shanmen.Game.Startup;

namespace Shanmen.Bench;

/// <summary>
/// One sitting with window, sound and server, in real time, in which every screen is opened. The memory is this process's, so it
/// comes before all that plays in here.
/// </summary>
static class VisitBench
{
    const float SecondsOnAScreen = 0.6f, SecondsAfterwards = 8;

    public static IEnumerable<Figure> Run()
    {
        // The hints have to be set before the window is made, or they come too late for it.
        foreach (var (name, value) in GameProgram.Unseen) SDL3.SDL_SetHint(name, value);
        var content = GameStart.LoadContent();
        using var window = new Window(Product.Name, Product.SystemName);
        using var app = GameStart.Start(content, new AppOptions { LogTo = Console.Error });
        app.Service<SoundPlayer>().Open();
        var visitor = app.Scene.Root.Add("visitor").Add<Visitor>();
        window.Run(app);
        yield return new("visit.screens", visitor.Visited, "screens", "");
        yield return new("visit.memory", Megabytes, "MB", "≤ 400");
        yield return new("visit.memory.collector", GC.GetGCMemoryInfo().TotalCommittedBytes / (double)(1 << 20), "MB", "");
        yield return new("visit.memory.highest", visitor.MostMegabytes, "MB", "");
    }

    /// <summary>
    /// Read afresh at each use: the visitor samples it during the tour, the final figure after it.
    /// </summary>
    static double Megabytes => Environment.WorkingSet / (double)(1 << 20);

    sealed class Visitor : Component
    {
        public int Visited { get; private set; }
        public double MostMegabytes { get; private set; }

        protected override void Start() => Run(Visit());

        IEnumerator Visit()
        {
            while (SceneManager.Instance.CurrentName != GameStart.Main) yield return null;
            foreach (var type in Screens.All(App.Content))
            {
                // Stays null when opening fails, so that nothing is closed below and the screen
                // isn't counted.
                UIBase? screen = null;
                App.Log.Guard(() =>
                {
                    // The examples spend and change what they find.
                    GameData.SaveNewPlayerInfo(new PlayerInfo(TimeUtil.GetTimeStamp()));
                    MidGame.Fill(GameData.PlayerInfo);
                    Screens.Prepare(type);
                    screen = Screens.Open(type);
                    Visited++;
                });
                yield return SecondsOnAScreen;
                // Sampled once a screen, while it is still open; a short peak in between goes
                // unnoticed.
                MostMegabytes = Math.Max(MostMegabytes, Megabytes);
                if (screen is not null) Screens.Close(screen);
            }
            // With all screens closed, memory gets time to settle before the loop ends and the
            // final figure is taken.
            yield return SecondsAfterwards;
            App.Quit();
        }
    }
}
