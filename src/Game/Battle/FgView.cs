using SkiaSharp;

namespace Shanmen.Game.Battle;

/// <summary>One layer of a place. It repeats without end, so it may come to rest anywhere.</summary>
public sealed class FgView : Graphic
{
    readonly SKPaint paint = new();
    LayerPicture? picture;
    Task<LayerPicture>? coming;

    /// <summary>The end of its file's name: "1-sky".</summary>
    public string Part { get; set; } = "";

    /// <summary>Its way compared with that of the ground.</summary>
    public float Speed { get; set; } = 1;

    public FgItem Item { get; set; } = null!;

    /// <summary>Draws the layer's picture in the background.</summary>
    public void Prepare(float scale)
    {
        if (coming is not null || picture?.Scale == scale) return;
        var file = Places.Of(App.Content).FileOf(Item.Map, Part);
        coming = KeptLayers.Of(App.Content).Take(Part, file, scale) is { } ready
            ? System.Threading.Tasks.Task.FromResult(ready)
            : System.Threading.Tasks.Task.Run(() => LayerPicture.Draw(file, scale));
    }

    /// <summary>Its picture has been drawn for this size of the window.</summary>
    public bool IsSharp => coming is null && picture?.Scale == App.PictureScale;

    public override void Draw(Painter painter)
    {
        // At first all layers are drawn side by side; from then on each follows the window by itself.
        if (picture is null) Item.Prepare(painter.Scale);
        else Prepare(painter.Scale);
        // Only the first picture is worth waiting for; a new one for another size of the window is not.
        if (coming is not null && (picture is null || coming.IsCompleted))
        {
            picture?.Dispose();
            picture = coming.Result;
            coming = null;
        }
        paint.Color = SKColors.White.WithAlpha((byte)(painter.Alpha * 255 + 0.5f));
        picture!.Draw(painter.Canvas, painter.DeviceRect(Node.Corner, Node.Size), painter.Scale, Item.Way * Speed, paint);
    }

    protected override void Destroyed()
    {
        if (picture is not null) KeptLayers.Of(App.Content).Keep(Part, picture);
        coming?.ContinueWith(static late => late.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
        paint.Dispose();
    }
}
