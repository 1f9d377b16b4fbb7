namespace Shanmen.Game;

/// <summary>Tells the player in the main scene that the server's clock is lost.</summary>
public sealed class NetWatch : Component
{
    protected override void Enabled() => EventSystem.Register(Const.Event_NetFill, Tell);

    protected override void Disabled() => EventSystem.Cancel(Const.Event_NetFill, Tell);

    static void Tell(object? msg) => UIManager.Instance.ShowPopUp<UINetHintPop>();
}
