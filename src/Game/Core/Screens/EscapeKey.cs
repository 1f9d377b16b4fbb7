namespace Shanmen.Game;

/// <summary>
/// Escape closes what lies in front, as its cross does, or the button that stands for one. A tutorial leads the player itself,
/// and a text field has its own use for it.
/// </summary>
public sealed class EscapeKey : Component
{
    public const string Name = "Escape";

    protected override void Wake() => this.ListenToKeys(Press);

    void Press(string key)
    {
        if (key != Name || Guides.IsRunning || App.Input.Field is not null) return;
        var others = Node.All<Dismisses>().Select(static mark => mark.Get<Button>()!);
        var front = Node.All<CloseButton>().Concat(others).FirstOrDefault(IsInFront);
        if (front is { Interactable: true } and not CloseButton { Forfeits: true }) front.Click();
    }

    /// <summary>A click on the page would reach it.</summary>
    bool IsInFront(Button button) =>
        button.Running && App.Input.At(button.Node.ToWorld(button.Node.Corner + button.Node.Size / 2)) == button.Node;
}
