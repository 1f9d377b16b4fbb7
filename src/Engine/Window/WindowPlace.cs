using System.Numerics;
using System.Text.Json;

namespace Shanmen.Engine;

/// <summary>A part of the screen, or the window's place on it, in the units that the system measures windows in.</summary>
public readonly record struct ScreenArea(int X, int Y, int Width, int Height)
{
    /// <summary>What is left of it inside a frame of this thickness.</summary>
    public ScreenArea Without(int left, int top, int right, int bottom) =>
        new(X + left, Y + top, Width - left - right, Height - top - bottom);

    /// <summary>The largest area of the page's shape in here, no larger than this size, in the middle.</summary>
    public ScreenArea Middle(Vector2 size)
    {
        var share = Math.Min(1, Math.Min(Width / size.X, Height / size.Y));
        var (width, height) = ((int)(size.X * share), (int)(size.Y * share));
        return new(X + (Width - width) / 2, Y + (Height - height) / 2, width, height);
    }

    /// <summary>The same area moved, and where that isn't enough made smaller in its own shape, until all of it lies in the other.</summary>
    public ScreenArea Inside(ScreenArea other)
    {
        var share = Math.Min(1, Math.Min((double)other.Width / Width, (double)other.Height / Height));
        var (width, height) = ((int)(Width * share), (int)(Height * share));
        return new(Math.Clamp(X, other.X, other.X + other.Width - width), Math.Clamp(Y, other.Y, other.Y + other.Height - height),
            width, height);
    }

    /// <summary>This area with another one's place, if that was moved since its start, and with its size, if that was changed.</summary>
    public ScreenArea WithChanges(ScreenArea start, ScreenArea end)
    {
        var place = (end.X, end.Y) == (start.X, start.Y) ? this : end;
        var size = (end.Width, end.Height) == (start.Width, start.Height) ? this : end;
        return new(place.X, place.Y, size.Width, size.Height);
    }
}

/// <summary>How the player left the window, for the next start.</summary>
sealed record WindowPlace(ScreenArea Area, bool IsMaximized)
{
    const int SmallestSide = 100;

    /// <summary>None where the file is missing or says nothing sensible.</summary>
    public static WindowPlace? Read(string? file)
    {
        if (!File.Exists(file)) return null;
        try
        {
            var place = JsonSerializer.Deserialize<WindowPlace>(File.ReadAllText(file));
            return place is { Area: { Width: >= SmallestSide, Height: >= SmallestSide } } ? place : null;
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException) { return null; }
    }

    /// <summary>A place that can't be written is only forgotten.</summary>
    public void Write(string file)
    {
        try { File.WriteAllText(file, JsonSerializer.Serialize(this)); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { }
    }
}
