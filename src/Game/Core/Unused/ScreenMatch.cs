using System.Numerics;

namespace Shanmen.Game;

/// <summary>
/// Moves or stretches its node once for a screen that is at least twice as high as wide. The page keeps its shape in every
/// window, so only what is shown elsewhere needs it.
/// </summary>
public sealed class ScreenMatch : Component
{
    public enum Location { top, bottom }

    public enum GameType { Vertical, Horizontal }

    public enum UIType { DownMove, UpMove, Stretch, LeftMove, RightMove, CenterMove }

    /// <summary>Height by width for which the layout was made.</summary>
    const float OriginalZ = 16 / 9f;

    const float PixelsAUnit = 100;

    public Vector2 Screen { get; set; } = SceneTree.PageSize;

    /// <summary>Half the height that the camera sees, and the one for which the layout was made.</summary>
    public float CameraSize { get; set; } = 6.4f;
    public float OriginalCameraSize { get; set; } = 6.4f;

    public Location Edge { get; set; }
    public GameType Way { get; set; }
    public UIType Kind { get; set; }
    public float MaxMoveDistance { get; set; } = 90;
    public float StretchOffset { get; set; }
    public float MoveOffset { get; set; }

    protected override void Wake()
    {
        if (Screen.Y / Screen.X < 2) return;
        // Everything is said for the vertical; the horizontal is the same with its sides exchanged.
        var vertical = Way == GameType.Vertical;
        var camera = (CameraSize - OriginalCameraSize) * PixelsAUnit * (Edge == Location.top ? -1 : 1);
        switch (Kind)
        {
            case UIType.DownMove when vertical: Move(0, -MaxMoveDistance); break;
            case UIType.UpMove when vertical: Move(0, MaxMoveDistance); break;
            case UIType.LeftMove: Move(-MaxMoveDistance, 0); break;
            case UIType.RightMove: Move(MaxMoveDistance, 0); break;
            case UIType.CenterMove: Move(vertical ? 0 : camera, vertical ? camera + MoveOffset : 0); break;
            case UIType.Stretch:
                var size = Node.Size;
                var at = Node.Anchored;
                if (vertical) (size.Y, at.Y) = Stretched(size.Y, at.Y);
                else (size.X, at.X) = Stretched(size.X, at.X);
                Node.Size = size;
                Node.Anchored = at;
                break;
        }
    }

    void Move(float x, float y) => Node.Anchored += new Vector2(x, y);

    (float Size, float Place) Stretched(float size, float place)
    {
        var factor = 1 + Math.Abs(Screen.Y / Screen.X - OriginalZ) / OriginalZ;
        var cut = size > MaxMoveDistance ? MaxMoveDistance : 0;
        return (StretchOffset + size * factor - cut, StretchOffset / 2 + place * factor - cut / 2);
    }
}

/// <summary>Scales its node so that a screen of another shape sees the same width of the world.</summary>
public sealed class CameraAuto : Component
{
    public Vector2 Screen { get; set; } = SceneTree.PageSize;

    /// <summary>The screen for which the view was made.</summary>
    public Vector2 Design { get; set; } = SceneTree.PageSize;

    protected override void Wake() => Node.Scale *= Screen.X / Screen.Y / (Design.X / Design.Y);
}
