using System.Numerics;

namespace Shanmen.Engine;

/// <summary>
/// Plays an effect at the node's position. Its lower parts (on the ground, behind figures) are drawn by a node of their
/// own where <see cref="Under"/> names one, else below the others.
/// </summary>
public sealed class Effect : Graphic
{
    readonly List<Piece> pieces = [];
    EffectFile? file;
    string name = "";
    double time;
    Node? below;
    bool ending;

    /// <summary>One piece of a part, with what was drawn by lot for it.</summary>
    readonly record struct Piece(EffectPart Part, int Index, Vector2 At, Vector2 Throw, float Width);

    /// <summary>The effect's file. One that can't be read shows nothing, and is over at once.</summary>
    public string Play
    {
        get => name;
        set
        {
            name = value;
            try
            {
                file = EffectStore.Of(App.Content).Get(value);
                if (file is null) App.Log.Error($"There is no effect {value}");
                Restart();
            }
            catch (Exception failure)
            {
                file = null;
                LogFault(failure);
            }
        }
    }

    /// <summary>Where shots fly and beams reach, seen from the node.</summary>
    public Vector2 Target { get; set; } = new(200, 0);

    /// <summary>Layer of the field that takes the lower parts.</summary>
    public Node? Under { get; set; }

    public bool Mirrored { get; set; }

    public float Zoom { get; set; } = 1;

    /// <summary>Factor on the running of its time.</summary>
    public float Speed { get; set; } = 1;

    public float Length => file?.Length ?? 0;

    /// <summary>Begins again and again.</summary>
    public bool Loops => file is { Loops: true };

    /// <summary>It has something to show when the loop is over.</summary>
    public bool HasEnding => file is not null && file.End > file.Length;

    /// <summary>Everything has been shown; an effect that loops gets there only after <see cref="Finish"/>.</summary>
    public bool Done => file is null || (time >= file.End && (!file.Loops || ending));

    /// <summary>Raised once, when everything has been shown.</summary>
    public event Action? Finished;

    /// <summary>Lets a looping effect run out, or leaves the loop at once where something comes behind it.</summary>
    public void Finish()
    {
        if (HasEnding && !ending) time = Math.Max(time, file!.Length);
        ending = true;
    }

    /// <summary>Shows it and plays it from its beginning, also where it is showing already.</summary>
    public void Replay()
    {
        Active = true;
        Restart();
    }

    public void Restart()
    {
        time = 0;
        ending = false;
        pieces.Clear();
        if (file is null) return;
        var store = EffectStore.Of(App.Content);
        var random = App.Random;
        foreach (var part in file.Parts)
            for (var i = 0; i < part.Count; i++)
            {
                var width = part.Size.X > 0
                    ? part.SizeAt(random.Next(part.Sizes))
                    : store.SizeOf(part.Shapes[part.Flips > 0 ? 0 : i % part.Shapes.Length], part.Color).X;
                var angle = (part.Angle.X + (part.Angle.Y - part.Angle.X) * (i + random.NextSingle()) / part.Count) * MathF.PI / 180;
                var way = part.Throw.X + (part.Throw.Y - part.Throw.X) * random.NextSingle();
                var spread = part.Spread * new Vector2(random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1);
                pieces.Add(new Piece(part, i, part.At + spread, way * new Vector2(MathF.Cos(angle), MathF.Sin(angle)), width));
            }
    }

    protected override void Enabled()
    {
        Restart();
        if (Under is null) return;
        below = Under.Add(Node.Name + " below");
        below.Add(new Lower(this));
    }

    protected override void Disabled()
    {
        below?.Destroy();
        below = null;
    }

    protected override void Step()
    {
        if (Done) return;
        time += App.Clock.Delta * Speed;
        if (file!.Loops && !ending && time >= file.Length) time = file.LoopsFrom + (time - file.LoopsFrom) % (file.Length - file.LoopsFrom);
        if (Done) Finished?.Invoke();
    }

    public override void Draw(Painter painter)
    {
        if (below is null)
        {
            DrawLayer(painter, EffectLayer.Ground);
            DrawLayer(painter, EffectLayer.Behind);
        }
        DrawLayer(painter, EffectLayer.Front);
    }

    void DrawLayer(Painter painter, EffectLayer layer, float opacity = 1)
    {
        if (file is null) return;
        var store = EffectStore.Of(Node.Tree.App.Content);
        foreach (var piece in pieces)
        {
            var part = piece.Part;
            if (part.Layer != layer && part.Orbit == Vector2.Zero) continue;
            var start = part.From + part.Each * piece.Index;
            var share = (float)(time - start) / (part.To - part.From);
            if (share is < 0 or >= 1) continue;
            // What circles a figure is behind it half of the time.
            if (part.Orbit != Vector2.Zero && layer != (IsFar(piece, share) ? EffectLayer.Behind : part.Layer)) continue;
            var scale = part.Scale.At(share);
            if (part.Count > 1) scale *= 1 + (part.Taper - 1) * piece.Index / (part.Count - 1);
            var alpha = part.Alpha.At(share);
            if (scale <= 0 || alpha <= 0) continue;

            var shape = part.Shapes[ShapeAt(piece, share)];
            var at = Place(piece, share);
            var turn = part.Turn.At(share);
            var mirrored = Mirrored;
            if (part.Aimed) turn -= Degrees(Target);
            if (part.Along)
            {
                var way = Place(piece, share + 0.01f) - Place(piece, share - 0.01f);
                // To the left it looks mirrored, not on its back.
                if (way.X < 0)
                {
                    at.X = -at.X;
                    way.X = -way.X;
                    mirrored = !Mirrored;
                }
                turn -= Degrees(way);
            }
            var width = (part.Stretch ? Target.Length() : piece.Width) * store.Ratio(part, shape);
            var angles = part.Aimed ? EffectStore.AimedSteps : part.Along ? EffectStore.AlongSteps : EffectStore.Steps;
            painter.DrawShape(store, shape, part.Color, at * Zoom, width * Zoom, scale, turn, angles,
                alpha * opacity * Color.A / 255f, mirrored);
        }
    }

    /// <summary>Several shapes of a single piece follow each other; of several pieces each has its own, or flips through all.</summary>
    static int ShapeAt(Piece piece, float share)
    {
        var part = piece.Part;
        var count = piece.Part.Shapes.Length;
        if (part.Flips > 0) return (int)(share * part.Flips * count + piece.Index) % count;
        return part.Count > 1 ? piece.Index % count : Math.Min((int)(share * count), count - 1);
    }

    /// <summary>Where a piece is at a share of its life, seen from the node.</summary>
    Vector2 Place(Piece piece, float share)
    {
        var part = piece.Part;
        var at = piece.At + new Vector2(part.X.At(share), part.Y.At(share)) + Target * part.Fly.At(share);
        // What is thrown slows down, and falls in the end.
        at += piece.Throw * share * (2 - share) - new Vector2(0, part.Fall * share * share);
        if (part.Orbit == Vector2.Zero) return at;
        var (far, near) = MathF.SinCos(Round(piece, share));
        return at + part.Orbit * new Vector2(near, far);
    }

    static bool IsFar(Piece piece, float share) => MathF.Sin(Round(piece, share)) > 0;

    /// <summary>How far it has circled, as an angle.</summary>
    static float Round(Piece piece, float share) =>
        (piece.Part.Turns * share + piece.Part.Arc * piece.Index / piece.Part.Count) * MathF.Tau;

    static float Degrees(Vector2 way) => MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;

    /// <summary>Draws the parts that lie under the figures, in another place of the tree.</summary>
    sealed class Lower(Effect effect) : Graphic
    {
        // Before anything is drawn: a node that moves while it is drawn shows at its old place.
        protected override void LateStep() => Node.WorldPosition = effect.Node.WorldPosition;

        public override void Draw(Painter painter)
        {
            // Pale and hidden together with the rest.
            var opacity = 1f;
            for (var above = effect.Node; above is not null && above != Node.Parent!.Parent; above = above.Parent) opacity *= above.Alpha;
            effect.DrawLayer(painter, EffectLayer.Ground, opacity);
            effect.DrawLayer(painter, EffectLayer.Behind, opacity);
        }
    }
}
