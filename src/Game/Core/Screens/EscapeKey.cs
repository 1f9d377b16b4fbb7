namespace Shanmen.Game;

/// <summary>
/// Escape closes what lies in front, as its cross does. A tutorial leads the player itself, and a text field has its own use for it.
/// </summary>
public sealed class EscapeKey : Component
{
    public const string Name = "Escape";

    protected override void Wake() => this.ListenToKeys(Press);

    void Press(string key)
    {
        if (key != Name || Guides.IsRunning || App.Input.Field is not null) return;
        if (Node.All<CloseButton>().FirstOrDefault(IsInFront) is { Interactable: true, Forfeits: false } cross) cross.Click();
    }

    /// <summary>A click on the page would reach it.</summary>
    bool IsInFront(CloseButton cross) =>
        cross.Running && App.Input.At(cross.Node.ToWorld(cross.Node.Corner + cross.Node.Size / 2)) == cross.Node;
}
