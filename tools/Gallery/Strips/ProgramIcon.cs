/*
 * Draws the title's SVG in four sizes and packs the PNGs into one icon file: a header, a directory
 * entry for each size, then the pictures. Entries and pictures must keep the same order, as each
 * entry holds the place of its picture. The target path is relative, so the working directory must
 * be the root of the sources.
 */
using SkiaSharp;
using Svg.Skia;

namespace Shanmen.Gallery;

/// <summary>The icon of the program under Windows, which wants it in a format of its own. It is part of the sources.</summary>
static class ProgramIcon
{
    const string IconFile = "src/Game/Startup/Shanmen.ico";

    static readonly int[] sizes = [16, 32, 48, 256];

    public static IEnumerable<string> Names => ["program-icon"];

    public static void Write(Content content, string name)
    {
        using var drawing = new SKSvg();
        drawing.Load(Path.Combine(content.Folder, "sprites/Title/icon.svg"));
        // ToArray draws all sizes before the file is created, so a failed drawing leaves the old
        // icon in place.
        var pictures = sizes.Select(size => Draw(drawing.Picture!, size)).ToArray();
        using var file = new BinaryWriter(File.Create(IconFile));
        file.Write((short)0);
        file.Write((short)1);
        file.Write((short)sizes.Length);
        // The first picture starts behind the 6 bytes of header and 16 for each entry: 6 + 16 * 4
        // = 70.
        var at = 6 + 16 * sizes.Length;
        foreach (var (size, picture) in sizes.Zip(pictures))
        {
            // The largest, 256, is written as 0.
            file.Write((byte)size);
            file.Write((byte)size);
            file.Write((short)0);
            file.Write((short)1);
            file.Write((short)32);
            file.Write(picture.Length);
            file.Write(at);
            at += picture.Length;
        }
        foreach (var picture in pictures) file.Write(picture);
    }

    static byte[] Draw(SKPicture drawing, int size)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        // Only the width sets the scale, so a drawing higher than wide would lose its lower part.
        surface.Canvas.Scale(size / drawing.CullRect.Width);
        surface.Canvas.DrawPicture(drawing);
        using var image = surface.Snapshot();
        return image.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}
