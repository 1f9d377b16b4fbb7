/*
 * Renders layouts, effects, figures and skill strips to PNG files and sounds to WAV files. Draw
 * gathers them all as named jobs, keeps those that match the names asked for and runs them in
 * parallel. The jobs share one Content, while DrawLayout and DrawEffect each build an App of their
 * own to step and draw. Pictures end in Save, which owns the surface and lends its painter to the
 * job's callback. Parts that need example data implement IGalleryScreen, and DrawLayout has them
 * filled before it steps the app.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Shanmen.Game.BattleScreen;
using Shanmen.Game.Startup;
using SkiaSharp;

namespace Shanmen.Game;

/// <summary>
/// Draws what there is into out/gallery, without a window: layouts whose name begins with "Gallery" (the widgets and
/// kit parts in all their states), every screen, and each figure as a strip of its clips. Sounds are written beside them.
/// </summary>
static class Gallery
{
    const string Folder = "out/gallery";
    const float Scale = 1;

    /// <summary>
    /// Without names it takes every job; otherwise part of a name is enough, in either case of
    /// letters. Names are compared without the "figure-", "effect-" or "sound-" that the files
    /// carry. Returns 1 when nothing matches or a job fails, otherwise 0.
    /// </summary>
    public static int Draw(string[] names)
    {
        var content = GameStart.LoadContent();
        Directory.CreateDirectory(Folder);
        var jobs = new List<(string Name, Action<Content, string> Draw)>();
        foreach (var layout in Layouts.Of(content).Names)
            if (layout.StartsWith("Gallery") || IsScreen(content, layout)) jobs.Add((layout, DrawLayout));
        foreach (var effect in EffectStore.Of(content).Names) jobs.Add((effect, DrawEffect));
        foreach (var figure in Figures.Of(content).Names) jobs.Add((figure, DrawFigure));
        foreach (var skill in SkillStrips.Names) jobs.Add((skill, static (content, name) => SkillStrips.Draw(content, name, Save)));
        foreach (var sound in SoundStore.Of(content).Names) jobs.Add((sound, WriteSound));

        var chosen = jobs.Where(job => names.Length == 0 || names.Any(name => job.Name.Contains(name, StringComparison.OrdinalIgnoreCase))).ToList();
        if (chosen.Count == 0)
        {
            Console.Error.WriteLine("The gallery has nothing of that name.");
            return 1;
        }
        var failed = 0;
        Parallel.ForEach(chosen, job =>
        {
            // Caught inside the job, so that one failure is reported under its name and doesn't
            // keep the others from being drawn.
            try { job.Draw(content, job.Name); }
            catch (Exception failure)
            {
                Interlocked.Increment(ref failed);
                Console.Error.WriteLine($"{job.Name}: {failure.Message}");
            }
        });
        Console.WriteLine($"{chosen.Count - failed} pictures and sounds in {Folder}");
        return failed == 0 ? 0 : 1;
    }

    /// <summary>The battle screen shows only in its scene: see <see cref="GalleryBattle"/>.</summary>
    static bool IsScreen(Content content, string layout) => layout != nameof(UIGamePanel) &&
        content.Assemblies.Any(assembly => assembly.GetTypes().Any(type => type.Name == layout && type.IsSubclassOf(typeof(UIBase))));

    static void DrawLayout(Content content, string name)
    {
        using var app = new App(content, new AppOptions { Seed = 1, StartedAt = DateTimeOffset.UnixEpoch.AddYears(56) });
        var scene = Layouts.Of(content).Make(app.Scene, "GalleryPage", app.Scene.Root);
        var shown = Layouts.Of(content).Make(app.Scene, name, scene);
        // Whoever stands at the top fills what lies below, too.
        foreach (var part in shown.Get<IGalleryScreen>() is { } whole ? [whole] : shown.All<IGalleryScreen>().ToArray()) part.FillForGallery();
        // After the filling, so that whatever it set moving has half a second to run before the
        // picture is taken.
        app.Step(0.5);
        Save(name, SceneTree.PageSize, painter => painter.DrawPage(painter.Canvas, app.Scene.Root, Scale));
        // Log lines that begin with "!" are only reported; they don't turn the job into a failure.
        foreach (var line in app.Log.Lines)
            if (line.StartsWith('!')) Console.Error.WriteLine($"{name}: {line}");
    }

    /// <summary>A row of eight moments for each clip of the figure.</summary>
    static void DrawFigure(Content content, string name)
    {
        const int Moments = 8;
        var figures = Figures.Of(content);
        var figure = figures.Find(name)!;
        if (figure.Bones.Count == 0) return;
        var clips = figures.ClipsOf(figure).All;
        var cell = figure.Size * figure.Scale * 1.7f;
        Save("figure-" + name, new Vector2(cell.X * Moments, cell.Y * clips.Count), painter =>
        {
            painter.Canvas.Clear(new SKColor(0xEF, 0xE0, 0xC0));
            var row = 0;
            foreach (var clip in clips)
            {
                for (var i = 0; i < Moments; i++)
                {
                    // A looping clip is divided by 8, as its end leads back to the first pose; any
                    // other by 7, so that the last moment is its end. With 56 poses the loop shows
                    // 0, 7 … 49, the other 0, 8 … 56.
                    var frame = (int)(clip.Length * Figures.PosesPerSecond * i / (Moments - (clip.Loops ? 0 : 1)));
                    figures.Image(new(figure, clip, frame, figure.Scale * Scale, Color.White)).Draw(painter.Canvas, cell.X * (i + 0.5f), cell.Y * (row + 0.88f));
                }
                row++;
            }
        });
    }

    /// <summary>A sound as it is rendered, to be listened to.</summary>
    static void WriteSound(Content content, string name)
    {
        var clip = SoundStore.Of(content).Get(name).Result;
        // Both in bytes: all samples together, and one sample for each channel, so 4 for stereo.
        var (size, frame) = (clip.Samples.Length * sizeof(short), clip.Channels * sizeof(short));
        using var file = new BinaryWriter(File.Create(Path.Combine(Folder, $"sound-{name}.wav")));
        file.Write("RIFF"u8);
        // Counts what follows this field: 4 bytes of "WAVE", 24 of the format block, 8 of the data
        // heading, then the samples. 1000 bytes of sound give 1036.
        file.Write(36 + size);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        // The casts matter: BinaryWriter writes as many bytes as the type has, and the header
        // needs two here, not four.
        file.Write((short)1);
        file.Write((short)clip.Channels);
        file.Write(SoundClip.Rate);
        file.Write(SoundClip.Rate * frame);
        file.Write((short)frame);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(size);
        file.Write(MemoryMarshal.AsBytes(clip.Samples.AsSpan()));
    }

    /// <summary>An effect in eight moments, between an attacker and who is hit.</summary>
    static void DrawEffect(Content content, string name)
    {
        const int Moments = 8;
        var cell = new Vector2(400, 400);
        using var app = new App(content, new AppOptions { Seed = 1 });
        var scene = Layouts.Of(content).Make(app.Scene, "GalleryField", app.Scene.Root);
        var effect = scene.Add("effect").Add<Effect>();
        effect.Under = scene.Child("under");
        effect.Play = name;
        // Switched off and on only after Under and Play are set, so that being enabled finds both
        // in place.
        effect.Node.Active = false;
        effect.Node.Active = true;
        Save("effect-" + name, cell with { X = cell.X * Moments / 2, Y = cell.Y * 2 }, painter =>
        {
            for (var i = 0; i < Moments; i++)
            {
                // Half a step first, then whole ones, puts each moment in the middle of its
                // eighth: an effect of 1.6 seconds shows at 0.1, 0.3 … 1.5. The app only runs
                // forward, so the cells must be drawn in this order.
                app.Step(effect.Length * (i == 0 ? 0.5 : 1) / Moments);
                var corner = new Vector2(i % 4, i / 4) * cell;
                painter.Canvas.Save();
                // The whole page is drawn for each cell, so the clip protects the neighbours.
                // Without the Restore, clips would intersect and leave later cells empty.
                painter.Canvas.ClipRect(SKRect.Create(corner.X, corner.Y, cell.X, cell.Y));
                painter.DrawPage(painter.Canvas, app.Scene.Root, Scale, corner + cell / 2 - SceneTree.PageSize / 2 + new Vector2(0, 120));
                painter.Canvas.Restore();
            }
        });
    }

    /// <summary>
    /// Calls draw before it takes the snapshot; the painter is disposed on return, so a callback
    /// must not keep it.
    /// </summary>
    static void Save(string name, Vector2 size, Action<Painter> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)(size.X * Scale), (int)(size.Y * Scale), SKImageInfo.PlatformColorType));
        using var painter = new Painter { IsExact = true };
        painter.Begin(surface.Canvas, Scale);
        draw(painter);
        using var image = surface.Snapshot();
        using var pixels = image.PeekPixels();
        using var file = File.Create(Path.Combine(Folder, name + ".png"));
        // Level 1 compresses quickly at the price of larger files; the pixels stay exact.
        pixels.Encode(file, new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 1));
    }
}

/// <summary>A screen that its callers fill shows an example in the gallery.</summary>
interface IGalleryScreen
{
    void FillForGallery();
}

/// <summary>Shows everything below it as it looks under the player's finger.</summary>
sealed class GalleryPressed : Component, IGalleryScreen
{
    public void FillForGallery()
    {
        // No release follows, so the targets are still held down when the picture is taken.
        foreach (var target in Node.All<IPointerTarget>()) target.PointerDown(default);
    }
}
