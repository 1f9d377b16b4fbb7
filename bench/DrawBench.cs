/*
 * Plays each of two shows twice on the same app and easel, so that the second run can use whatever
 * the first has left in memory. The first run yields only its longest frame, the second also its
 * median and 99th share. Easel.Play returns sorted times, which is why the last entry is the
 * longest.
 */
using Shanmen.Engine;
using Shanmen.Gallery;
using Shanmen.Game;
using Shanmen.Game.Startup;
using Shanmen.Game.Store;

namespace Shanmen.Bench;

/// <summary>The shows of a box and of a lot above the running battle, from the tap until the result has stood a while.</summary>
static class DrawBench
{
    const int Frames = 7 * 60;

    public static IEnumerable<Figure> Run()
    {
        var content = Pages.LoadContent();
        using var app = GameStart.Start(content, Pages.Options, GameStart.Main);
        using var easel = new Easel(app);
        MidGame.Fill(GameData.PlayerInfo);
        easel.Play(2 * Easel.FramesPerSecond);
        (string Name, Action Begin)[] shows =
            [("box", () => Draws.Box(BoxGetType.黄金宝箱)), ("lot", () => Draws.Hero(GetHeroType.yingxiong, 5))];
        foreach (var (name, begin) in shows)
            foreach (var isFirst in new[] { true, false })
            {
                // The result of the run before would otherwise still lie over the battle and be
                // drawn in this one's frames.
                UIManager.Instance.HideAllPopUp();
                var times = easel.Play(Frames, begin);
                if (!isFirst) yield return new($"draw.{name}.median", times.At(0.5), "ms", "≤ 5");
                if (!isFirst) yield return new($"draw.{name}.99", times.At(0.99), "ms", "≤ 10");
                yield return new($"draw.{name}.worst.{(isFirst ? "first" : "again")}", times[^1], "ms", isFirst ? "≤ 100" : "≤ 17");
            }
    }
}
