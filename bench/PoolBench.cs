/*
 * Measures how much memory a step allocates once the pool is in steady use; nothing is drawn or
 * timed. Coins and Numbers are each one frame of work, which Allocated runs first unmeasured and
 * then measured. They share the app, the endless tweens and the frame counter, and the numbers run
 * while the last sixty coins are still out.
 */
using Shanmen.Engine;
using Shanmen.Game;
using Shanmen.Game.Startup;

namespace Shanmen.Bench;

/// <summary>Two hundred pooled objects come and go a second, among a thousand tweens; then damage numbers do.</summary>
static class PoolBench
{
    public static IEnumerable<Figure> Run()
    {
        using var app = new App(GameStart.LoadContent(), new AppOptions { Seed = 1 });
        var scene = SceneManager.Instance.Current;
        for (var i = 0; i < 1000; i++) scene.Add("node").MoveXTo(i, 1).Endless(Loop.Return);
        var pool = ObjectPool.Instance!;
        var coins = new Queue<Node>();
        var frame = 0;
        void Coins()
        {
            // 3.33 a frame are 200 a second.
            for (var count = frame++ % 3 == 0 ? 4 : 3; count > 0; count--)
            {
                coins.Enqueue(pool.Spawn("goldItem", Const.UI, scene)!);
                // Gives back the oldest once more than sixty are out, so a coin stays for about 18
                // frames (60 / 3.33).
                if (coins.Count > 60) pool.Unspawn(coins.Dequeue());
            }
            app.Step(1 / 60.0);
        }
        yield return Allocated("pool.allocated", "≤ 0.1", Coins);

        void Numbers()
        {
            // The counter keeps the value between 1000 and 1099, so the text has four digits each
            // time.
            for (var i = 0; i < 2; i++) pool.Spawn<UIShootText>("UIShootTextItem_hp", Const.UI, scene)!.Show(frame++ % 100 + 1000);
            app.Step(1 / 60.0);
        }
        yield return Allocated("pool.damage-numbers.allocated", "≤ 2", Numbers);
    }

    static Figure Allocated(string name, string goal, Action step)
    {
        const int Frames = 600;
        for (var i = 0; i < Frames; i++) step();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++) step();
        return new(name, (GC.GetAllocatedBytesForCurrentThread() - before) / Frames / 1024.0, "KB", goal);
    }
}
