namespace Shanmen.Game;

/// <summary>The cross that closes a pop-up or a page. The Escape key clicks it too.</summary>
public sealed class CloseButton : Button
{
    /// <summary>Closing gives up something that can't be had again, so a key pressed out of habit must not do it.</summary>
    public bool Forfeits { get; set; }
}
