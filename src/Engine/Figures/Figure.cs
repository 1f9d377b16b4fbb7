using System.Numerics;

namespace Shanmen.Engine;

/// <summary>
/// A moving figure; the node's position is the ground between its feet. It is drawn as images of whole poses.
/// </summary>
public sealed class Figure : Graphic
{
    /// <summary>Seconds between two flashes, so that who is struck by a crowd can still be seen.</summary>
    const float FlashRest = 0.3f;

    /// <summary>Deep and thin: under a light colour a figure on pale ground seems to fade away.</summary>
    static readonly Color FlashColor = new Color(240, 56, 16).WithAlpha(0.32f);

    /// <summary>How far from its feet a figure gets with a raised weapon or in a jump, measured by its size.</summary>
    const float Reach = 1.3f;

    /// <summary>Frames for which the last pose may stand in while the next is drawn on another thread.</summary>
    const int Patience = 3;

    string drawing = "";
    string[] parts = [];
    FigureDrawing? figure;
    ClipSet? clips;
    Clip? clip;
    bool loops;
    double time;
    float flash = -FlashRest;
    Pose shown;
    int waited;

    /// <summary>Name of the figure's file.</summary>
    public string Drawing
    {
        get => drawing;
        set
        {
            if (drawing == value) return;
            drawing = value;
            Load();
        }
    }

    /// <summary>Drawings that take the place of weapon, hat, robe or luggage.</summary>
    public string[] Parts
    {
        get => parts;
        set
        {
            if (parts.AsSpan().SequenceEqual(value)) return;
            parts = value;
            if (drawing.Length > 0) Load();
        }
    }

    /// <summary>The clip that plays, by name; setting it starts it.</summary>
    public string Clip
    {
        get => clip?.Name ?? "";
        set => Play(value);
    }

    /// <summary>Factor on the speed of the clip.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Turned to the other side than it was drawn for.</summary>
    public bool Mirrored { get; set; }

    /// <summary>Factor on the size in which the figure stands on the field.</summary>
    public float Zoom { get; set; } = 1;

    /// <summary>Colours it grey, ice blue, dark. Each tint is kept as images of its own.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>A clip that doesn't loop has come to its end.</summary>
    public bool Completed => clip is not null && !loops && time >= clip.Length;

    /// <summary>Height and width of the standing figure in page pixels.</summary>
    public Vector2 FigureSize => figure is null ? default : figure.Size * figure.Scale * Zoom;

    /// <summary>Seconds of a clip, 0 when there is none of that name.</summary>
    public float LengthOf(string name) => clips?.Find(name)?.Length ?? 0;

    /// <summary>Starts a clip from its beginning; one that the figure doesn't know leaves it as it is.</summary>
    public bool Play(string name, bool? loop = null)
    {
        if (clips?.Find(name) is not { } found) return false;
        clip = found;
        loops = loop ?? found.Loops;
        time = 0;
        return true;
    }

    /// <summary>Looks like another figure at this moment, and stands still.</summary>
    public void Copy(Figure other)
    {
        drawing = other.drawing;
        parts = other.parts;
        figure = other.figure;
        clips = other.clips;
        shown = default;
        clip = other.clip;
        loops = other.loops;
        time = other.time;
        Speed = 0;
        Mirrored = other.Mirrored;
        Zoom = other.Zoom;
    }

    /// <summary>Lets the figure light up for a moment, unless it has just done so.</summary>
    public void Flash(float seconds = 0.05f)
    {
        if (flash <= -FlashRest) flash = seconds;
    }

    /// <summary>Moves and zooms the figure so that the middle of its head lies at the parent's pivot, for a portrait.</summary>
    /// <param name="scale">Page pixels a drawing unit; a head is some hundred units wide.</param>
    public void ShowHead(float scale)
    {
        const float Chin = 50;
        if (figure is null) return;
        Zoom = scale / figure.Scale;
        var way = figure.Origin - figure.Neck + new Vector2(0, Chin);
        Node.Position = new Vector2(way.X, -way.Y) * scale;
    }

    /// <summary>Without a readable drawing there is nothing to see, and the game goes on.</summary>
    void Load()
    {
        var figures = Figures.Of(App.Content);
        (figure, clips) = (null, null);
        try
        {
            if (figures.Find(drawing, parts) is { } found) (figure, clips) = (found, figures.ClipsOf(found));
            else App.Log.Error($"There is no figure {drawing}");
        }
        catch (Exception failure) { LogFault(failure); }
        if (clips is null) return;
        if (clip is null || clips.Find(clip.Name) is null) Play("Stand");
        else clip = clips.Find(clip.Name);
    }

    // A reused figure must not show its last pose.
    protected override void Disabled() => shown = default;

    protected override void Step()
    {
        var delta = App.Clock.Delta;
        flash -= delta;
        if (clip is null) return;
        time += delta * Speed;
        if (loops && time >= clip.Length) time %= clip.Length;
    }

    internal override object? Lack => shown == default ? figure : null;

    public override void Draw(Painter painter)
    {
        if (figure is null || clip is null) return;
        var reach = new Vector2(Math.Max(FigureSize.X, FigureSize.Y) * Reach);
        if (!painter.Sees(-reach, reach * 2)) return;
        var figures = Figures.Of(Node.Tree.App.Content);
        var mirrored = Mirrored != painter.Matrix.M11 < 0;
        painter.DrawPose(Choose(figures, PoseAt(painter.Scale)!.Value, painter.IsExact), mirrored, Color);
        if (flash > 0) painter.DrawPose(figures.Shape(shown), mirrored, FlashColor);
    }

    /// <summary>Its pose now, at so many device pixels a page pixel; none without a drawing.</summary>
    public Pose? PoseAt(float scale)
    {
        if (figure is null || clip is null) return null;
        var frame = Math.Min((int)(time * Figures.PosesPerSecond), Figures.LastFrame(clip, loops));
        // Rounded, so that figures of one size share their images.
        return new(figure, clip, frame, MathF.Round(figure.Scale * Zoom * scale, 3), Tint);
    }

    /// <summary>The image of the pose, or for a moment that of the one before it.</summary>
    KeptImage Choose(Figures figures, Pose pose, bool isExact)
    {
        var image = figures.Kept(pose);
        // A figure that grows or stands still draws this pose at once: it won't need the rest of its clip.
        if (image is null && !isExact && Speed != 0 && (shown.Figure, shown.Scale) == (pose.Figure, pose.Scale))
        {
            figures.Order(pose);
            if (++waited <= Patience && figures.Kept(shown) is { } last) return last;
        }
        shown = pose;
        waited = 0;
        return image ?? figures.Image(pose);
    }
}
