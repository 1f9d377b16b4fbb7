using System.Numerics;

namespace Shanmen.Game;

/// <summary>Speeds, reaches and offsets on the battle field are given in units of which ten fill the page's height.</summary>
public static class WorldUnit
{
    /// <summary>Page pixels of one unit.</summary>
    public const float Pixels = 133.4f;

    /// <summary>An offset in units as page pixels: <c>node.WorldPosition + WorldUnit.At(0, 1)</c>.</summary>
    public static Vector2 At(float x, float y) => new(x * Pixels, y * Pixels);

    /// <summary>How far apart two points of the page are.</summary>
    public static float Between(Vector2 a, Vector2 b) => Vector2.Distance(a, b) / Pixels;
}
