using System.Numerics;

namespace Shanmen.Engine;

/// <summary>The changes that a node or graphic can make over time. Lengths are page pixels of the parent's space.</summary>
public static class TweenExtensions
{
    public static Tween MoveTo(this Node node, Vector2 to, float seconds) =>
        Start(node, static n => V(n.Position), static (n, v) => n.Position = P(v), V(to), seconds);

    public static Tween MoveXTo(this Node node, float x, float seconds) =>
        Start(node, static n => V(n.X), static (n, v) => n.X = v.X, V(x), seconds);

    public static Tween MoveYTo(this Node node, float y, float seconds) =>
        Start(node, static n => V(n.Y), static (n, v) => n.Y = v.X, V(y), seconds);

    /// <summary>Adds a way to the position; other moves of the same node go on.</summary>
    public static Tween MoveBy(this Node node, Vector2 by, float seconds) =>
        Start(node, static n => V(n.Position), static (n, v) => n.Position = P(v), V(by), seconds, blend: true);

    public static Tween MoveWorldTo(this Node node, Vector2 to, float seconds) =>
        Start(node, static n => V(n.WorldPosition), static (n, v) => n.WorldPosition = P(v), V(to), seconds);

    public static Tween MoveAnchoredTo(this Node node, Vector2 to, float seconds) =>
        Start(node, static n => V(n.Anchored), static (n, v) => n.Anchored = P(v), V(to), seconds);

    /// <summary>Grows to a scale in so many seconds, and shrinks back in as many.</summary>
    public static Tween Swell(this Node node, float to, float seconds) => node.ScaleTo(to, seconds).Repeat(2, Loop.Return);

    public static Tween ScaleTo(this Node node, float to, float seconds) => node.ScaleTo(new Vector2(to), seconds);

    public static Tween ScaleTo(this Node node, Vector2 to, float seconds) =>
        Start(node, static n => V(n.Scale), static (n, v) => n.Scale = P(v), V(to), seconds);

    /// <summary>Turns to an angle in degrees, counter-clockwise.</summary>
    public static Tween TurnTo(this Node node, float degrees, float seconds) =>
        Start(node, static n => V(n.Rotation), static (n, v) => n.Rotation = v.X, V(degrees), seconds);

    public static Tween TurnBy(this Node node, float degrees, float seconds) =>
        Start(node, static n => V(n.Rotation), static (n, v) => n.Rotation = v.X, V(degrees), seconds, relative: true);

    public static Tween FadeTo(this Node node, float alpha, float seconds) =>
        Start(node, static n => V(n.Alpha), static (n, v) => n.Alpha = v.X, V(alpha), seconds);

    public static Tween ResizeTo(this Node node, Vector2 size, float seconds) =>
        Start(node, static n => V(n.Size), static (n, v) => n.Size = P(v), V(size), seconds);

    public static Tween ColorTo(this Graphic graphic, Color color, float seconds) => Begin(graphic.Node,
        new PropertyTween<Graphic>(graphic, static g => g.Color.ToVector(), static (g, v) => g.Color = Color.From(v),
            color.ToVector(), seconds));

    public static Tween FadeTo(this Graphic graphic, float alpha, float seconds) => Begin(graphic.Node,
        new PropertyTween<Graphic>(graphic, static g => V(g.Color.A / 255f), static (g, v) => g.Color = g.Color.WithAlpha(v.X),
            V(alpha), seconds));

    /// <summary>Hands a number on its way from one value to another to a function.</summary>
    public static Tween Change(this Node node, float from, float to, float seconds, Action<float> write) =>
        Begin(node, new ShareTween(seconds, share => write(from + (to - from) * share)));

    /// <summary>Follows a smooth line through the points; the ease runs over the whole way.</summary>
    public static Tween FollowPath(this Node node, IReadOnlyList<Vector2> points, float seconds)
    {
        Vector2[]? line = null;
        return Begin(node, new ShareTween(seconds, share =>
        {
            line ??= [node.Position, .. points];
            var at = Math.Clamp(share, 0, 1) * (line.Length - 1);
            var i = Math.Min((int)at, line.Length - 2);
            node.Position = CatmullRom(line[Math.Max(i - 1, 0)], line[i], line[i + 1], line[Math.Min(i + 2, line.Length - 1)], at - i);
        }));
    }

    /// <summary>Shakes about the place where the node stands, weaker and weaker, and leaves it there.</summary>
    public static Tween Shake(this Node node, Vector2 strength, float seconds, int vibrations = 15)
    {
        var random = App.Current.Random;
        var offset = Vector2.Zero;
        var target = Vector2.Zero;
        var from = Vector2.Zero;
        var beat = -1;
        return Begin(node, new ShareTween(seconds, share =>
        {
            var at = share * vibrations;
            if ((int)at != beat)
            {
                beat = (int)at;
                from = target;
                var (sin, cos) = MathF.SinCos((beat & 1) * MathF.PI + (random.NextSingle() - 0.5f) * MathF.PI / 2);
                target = share >= 1 ? Vector2.Zero : strength * new Vector2(cos, sin) * (1 - share);
            }
            var now = share >= 1 ? Vector2.Zero : Vector2.Lerp(from, target, at - beat);
            node.Position += now - offset;
            offset = now;
        })).SetEase(Ease.Linear);
    }

    /// <summary>Rocks by up to so many degrees about the angle at which the node stands, weaker and weaker.</summary>
    public static Tween Rock(this Node node, float degrees, float seconds, int swings = 10)
    {
        var offset = 0f;
        return Begin(node, new ShareTween(seconds, share =>
        {
            var now = degrees * (1 - share) * MathF.Sin(share * swings * MathF.PI);
            node.Rotation += now - offset;
            offset = now;
        })).SetEase(Ease.Linear);
    }

    /// <summary>A run of several tweens that ends with this node.</summary>
    public static Sequence Sequence(this Node node) => (Sequence)Begin(node, new Sequence());

    /// <summary>Ends all tweens of the node where they stand.</summary>
    public static void KillTweens(this Node node) => node.Tree.App.Tweens.KillOf(node);

    static Vector2 CatmullRom(Vector2 a, Vector2 b, Vector2 c, Vector2 d, float t) =>
        0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);

    static Tween Start(Node node, Func<Node, Vector4> read, Action<Node, Vector4> write, Vector4 to, float seconds,
        bool relative = false, bool blend = false) =>
        Begin(node, new PropertyTween<Node>(node, read, write, to, seconds, relative, blend));

    static Tween Begin(Node node, Tween tween)
    {
        tween.Owner = node;
        return node.Tree.App.Tweens.Add(tween);
    }

    static Vector4 V(float x) => new(x, 0, 0, 0);
    static Vector4 V(Vector2 v) => new(v, 0, 0);
    static Vector2 P(Vector4 v) => new(v.X, v.Y);
}
