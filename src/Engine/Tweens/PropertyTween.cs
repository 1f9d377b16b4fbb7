using System.Numerics;

namespace Shanmen.Engine;

/// <summary>Moves one property of a target from where it stands, when the tween begins, to its end.</summary>
sealed class PropertyTween<T> : Tween
{
    readonly T target;
    readonly Func<T, Vector4> read;
    readonly Action<T, Vector4> write;
    readonly Vector4 change;
    readonly bool relative, blend;
    Vector4 from, to, shown;

    /// <param name="relative">The change is added to where the property stands.</param>
    /// <param name="blend">Only the difference of each step is added, so that other tweens on the same property go on.</param>
    public PropertyTween(T target, Func<T, Vector4> read, Action<T, Vector4> write, Vector4 change, float seconds,
        bool relative = false, bool blend = false)
    {
        this.target = target;
        this.read = read;
        this.write = write;
        this.change = change;
        this.relative = relative;
        this.blend = blend;
        Duration = seconds;
    }

    protected override void Begin()
    {
        from = blend ? Vector4.Zero : read(target);
        to = relative || blend ? from + change : change;
        shown = Vector4.Zero;
    }

    protected override void Apply(float share, int round)
    {
        var value = from + (to - from) * (share + round);
        if (blend)
        {
            write(target, read(target) + value - shown);
            shown = value;
        }
        else write(target, value);
    }
}

/// <summary>Hands the eased share of each step (0 to 1, more while it adds up) to a function.</summary>
sealed class ShareTween : Tween
{
    readonly Action<float> write;

    public ShareTween(float seconds, Action<float> write)
    {
        Duration = seconds;
        this.write = write;
    }

    protected override void Begin() { }

    protected override void Apply(float share, int round) => write(share + round);
}
