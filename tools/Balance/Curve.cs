namespace Shanmen.Game.Balance;

/// <summary>A value that grows along a few points, in even steps or by even factors between them.</summary>
sealed class Curve
{
    readonly (double At, double Value)[] points;
    readonly bool byFactor;

    Curve((double, double)[] points, bool byFactor)
    {
        this.points = points;
        this.byFactor = byFactor;
    }

    /// <summary>Between two points the same amount is added at every step.</summary>
    public static Curve Even(params (double At, double Value)[] points) => new(points, false);

    /// <summary>Between two points every step multiplies by the same factor.</summary>
    public static Curve Growing(params (double At, double Value)[] points) => new(points, true);

    public double this[double at]
    {
        get
        {
            var i = Math.Clamp(Array.FindIndex(points, point => point.At >= at), 1, points.Length - 1);
            if (at > points[^1].At) i = points.Length - 1;
            var (from, to) = (points[i - 1], points[i]);
            var share = (at - from.At) / (to.At - from.At);
            return byFactor ? from.Value * Math.Pow(to.Value / from.Value, share) : from.Value + (to.Value - from.Value) * share;
        }
    }

    /// <summary>The value as a whole number.</summary>
    public int Whole(double at) => (int)Math.Round(this[at]);
}
