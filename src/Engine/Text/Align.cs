namespace Shanmen.Engine;

/// <summary>Where something lies in its rectangle: one of the nine places, as in <c>Align.Left | Align.Top</c>.</summary>
[Flags]
public enum Align
{
    Center = 0,
    Middle = 0,
    Left = 1,
    Right = 2,
    Top = 4,
    Bottom = 8,
}
