namespace Shanmen.Game;

/// <summary>Tells the player in the main scene that the server's clock is lost.</summary>
public sealed class NetWatch : Component
{
    protected override void Wake() => this.Listen(static () => UIManager.Instance.ShowPopUp<UINetHintPop>(), Const.Event_NetFill);
}
