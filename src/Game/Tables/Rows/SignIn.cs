namespace Shanmen.Game;

/// <summary>The reward of one sign-in day. Its name decides what is given.</summary>
public sealed class Sign : Row
{
    public int SignID { get; init; }
    public string Name { get; init; }
    public new int GetType { get; init; } // unread
    public int GetCount { get; init; }
    /// <summary>On the first day also the name of the hero who is shown.</summary>
    public string icon { get; init; }
}
