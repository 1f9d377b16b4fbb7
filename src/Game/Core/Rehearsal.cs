using System.Numerics;

namespace Shanmen.Game;

/// <summary>
/// Reads in the background what will soon be seen, so that no frame has to wait for it. Nothing is read while nobody looks.
/// </summary>
public sealed class Rehearsal : CSingleton<Rehearsal>
{
    readonly App app = App.Current;
    System.Threading.Tasks.Task last = System.Threading.Tasks.Task.CompletedTask;

    /// <summary>Ends when all that was asked for so far is there.</summary>
    public System.Threading.Tasks.Task Pending => last;

    /// <summary>A figure with what it wears.</summary>
    public void Figure(string drawing, params string[] parts) => Then(() => Figures.Of(app.Content).Find(drawing, parts));

    /// <summary>The picture of a figure that stands still, out of sight.</summary>
    public void Pose(Engine.Figure waiting)
    {
        if (waiting.PoseAt(app.PictureScale) is { } pose) Then(() => Figures.Of(app.Content).Image(pose));
    }

    /// <summary>Large drawings that will show in their own size: backdrops, plates.</summary>
    public void Pictures(params string[] names)
    {
        foreach (var sprite in names.Select(Sprites.Of(app.Content).Find).OfType<Sprite>()) Picture(sprite, sprite.Size);
    }

    /// <summary>A large drawing that will show in another size than its own.</summary>
    public void Picture(string name, Vector2 size)
    {
        if (Sprites.Of(app.Content).Find(name) is { } sprite) Picture(sprite, size);
    }

    void Picture(Sprite sprite, Vector2 size) => Then(() =>
    {
        var scale = app.PictureScale;
        Sprites.Of(app.Content).Image(sprite, (int)MathF.Round(size.X * scale), (int)MathF.Round(size.Y * scale), scale);
    });

    /// <summary>Every image of an effect that fills the page and is about to play: each of them takes longer than a frame.</summary>
    public void Show(string effectName)
    {
        const int FramesPerSecond = 60;
        var scale = app.PictureScale;
        var now = app.Clock.UtcNow;
        Then(() =>
        {
            Effect effect = null!;
            DrawnAhead.Draw(app.Content, scale, now, other =>
            {
                effect = other.Scene.Root.Add(effectName).Add<Effect>();
                effect.Play = effectName;
            }, () => effect.Node.Tree.App.Clock.Time < effect.Length, FramesPerSecond);
        });
    }

    /// <summary>Effects with all their shapes.</summary>
    public void Effects(params string[] names) => Then(() =>
    {
        foreach (var name in names) EffectStore.Of(app.Content).Read(name);
    });

    // One after the other: the game itself needs the other cores.
    void Then(Action work)
    {
        if (app.PictureScale > 0) last = last.ContinueWith(_ => app.Log.Guard(work), TaskScheduler.Default);
    }
}
