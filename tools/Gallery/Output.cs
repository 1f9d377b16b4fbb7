using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Shanmen.Gallery;

/// <summary>Writes the gallery's files.</summary>
static class Output
{
    public const string Folder = "out/gallery";

    public static void Picture(string name, Vector2 size, Action<Painter> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)size.X, (int)size.Y, SKImageInfo.PlatformColorType));
        using var painter = new Painter { IsExact = true };
        painter.Begin(surface.Canvas, 1);
        draw(painter);
        using var image = surface.Snapshot();
        using var pixels = image.PeekPixels();
        using var file = File.Create(Path.Combine(Folder, name + ".png"));
        pixels.Encode(file, new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 1));
    }

    /// <summary>A sound as it is rendered, to be listened to.</summary>
    public static void Sound(Content content, string name)
    {
        var clip = SoundStore.Of(content).Get(name).Result;
        var size = clip.Samples.Length * sizeof(short);
        var frame = clip.Channels * sizeof(short);
        var rate = clip.LoopFrom < 0 ? SoundClip.Rate : SoundClip.MusicRate;
        using var file = new BinaryWriter(File.Create(Path.Combine(Folder, $"sound-{name}.wav")));
        file.Write("RIFF"u8);
        file.Write(36 + size);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)clip.Channels);
        file.Write(rate);
        file.Write(rate * frame);
        file.Write((short)frame);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(size);
        file.Write(MemoryMarshal.AsBytes(clip.Samples.AsSpan()));
    }

    /// <summary>A picture of a game that logged an error is written, to be looked at, but counts as failed.</summary>
    public static void ExpectNoErrors(App app)
    {
        if (app.Log.Errors.Count > 0) throw new InvalidOperationException(string.Join('\n', app.Log.Errors.Distinct()));
    }
}
