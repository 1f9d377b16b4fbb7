namespace Shanmen.Game;

/// <summary>Tells a player whose boss got away how to grow stronger. Not built yet.</summary>
public sealed class UIFailPanel
{
    /// <summary>Shows the advice when no other pop-up is open.</summary>
    public static void Announce() { }
}
