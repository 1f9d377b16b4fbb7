/*
 * Lays out one page after the other under a single page-sized node, and yields the median frame
 * time and the allocation per frame of each once it has settled. Only the pop-up is then switched
 * off and on again, to catch its slowest frame while it grows.
 */
using Shanmen.Engine;
using Shanmen.Gallery;
using Shanmen.Game.Startup;

namespace Shanmen.Bench;

/// <summary>A full screen and a pop-up made of the kit's parts, at rest and while the pop-up grows.</summary>
static class KitBench
{
    public static IEnumerable<Figure> Run()
    {
        var content = Pages.LoadContent();
        using var app = new App(content, new AppOptions { Seed = 1 });
        using var easel = new Easel(app);
        var scene = app.Scene.Root.Add("scene");
        scene.Size = SceneTree.PageSize;
        foreach (var page in new[] { "GalleryScreen", "GalleryPop" })
        {
            var node = Layouts.Of(app.Content).Make(app.Scene, page, scene);
            Measure.Times(120, easel.Frame);
            var before = GC.GetAllocatedBytesForCurrentThread();
            var times = Measure.Times(200, easel.Frame);
            yield return new("kit." + page, times.At(0.5), "ms", "≤ 5");
            yield return new($"kit.{page}.allocated", (GC.GetAllocatedBytesForCurrentThread() - before) / 200 / 1024.0, "KB", "≤ 8");
            if (page == "GalleryPop")
            {
                // The frame in between lets the scene run once without the pop-up before it opens
                // anew.
                node.Active = false;
                easel.Frame();
                node.Active = true;
                yield return new("kit.pop-in.worst", Measure.Times(14, easel.Frame)[^1], "ms", "≤ 20");
            }
            // Else the first page would still be there under the second and count in its times.
            node.Destroy();
        }
    }
}
