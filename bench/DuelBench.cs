using System.Diagnostics;
using Shanmen.Gallery;
using Shanmen.Game;
using Shanmen.Game.Arena;
using Shanmen.Game.BattleScreen;
using Shanmen.Game.Startup;

namespace Shanmen.Bench;

/// <summary>A first visit to the arena with a whole duel. It runs in real time, because figures and backdrops are read meanwhile.</summary>
static class DuelBench
{
    const double FrameSeconds = 1 / 60.0, LookingSeconds = 2;

    public static IEnumerable<Figure> Run()
    {
        using var app = GameStart.Start(GameStart.LoadContent(), Pages.Options, GameStart.Main);
        MidGame.Fill(GameData.PlayerInfo);
        GameData.SavePlayerId("259918", name: "孙守拙");
        using var easel = new Easel(app);

        // The frames, sorted, from the one with a tap until something holds.
        double[] Play(Action? tap, Func<bool> isOver)
        {
            var times = new List<double>();
            do
            {
                var began = Stopwatch.GetTimestamp();
                if (times.Count == 0) tap?.Invoke();
                app.Step(FrameSeconds);
                easel.Draw();
                times.Add(Stopwatch.GetElapsedTime(began).TotalMilliseconds);
                Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, FrameSeconds - times[^1] / 1000)));
            } while (!isOver());
            return [.. times.Order()];
        }
        double[] Look(Action? tap)
        {
            var until = app.Clock.Time + LookingSeconds;
            return Play(tap, () => app.Clock.Time > until);
        }

        // With a seed the server answers inside the frame; in play its first request costs another thread's time.
        Look(static () => NetManager.Instance.GetTeam("", "", null, null));
        Look(static () => UIManager.Instance.HideAllPopUp());
        yield return new("arena.first-picture", Look(UIGamePanel.Instance.arenaBtn.Click).At(1), "ms", "≤ 100");
        var frames = Play(UIColiseumPanel.Instance.arena.arenaInfoItems[0].threat.Click,
            static () => UIManager.Instance.GetBase<UIArenaResult>()!.Active);
        yield return new("duel.first-picture", frames.At(1), "ms", "≤ 100");
        yield return new("duel.frame", frames.At(0.5), "ms", "≤ 5");
        yield return new("duel.frame.99", frames.At(0.99), "ms", "≤ 10");
    }
}
