namespace Shanmen.Game;

/// <summary>Shows a finger over anything, until the next touch.</summary>
public sealed class IShowFingerAble : Component
{
    Node? finger;
    Tween? t;

    /// <param name="showType">0 lets it beat; any other keeps it still.</param>
    public void ShowFinger(Node target, int showType)
    {
        finger ??= Templates.Make(Const.Prefab + Const.UI + "KOV/Item/ShowFinger", Node);
        if (finger is null) return;
        HideFinger();
        finger.WorldPosition = target.WorldPosition;
        finger.Scale = new(1);
        finger.Active = true;
        if (showType == 0) t = finger.ScaleTo(0.8f, 0.5f).Endless(Loop.Return);
    }

    public void HideFinger()
    {
        t?.Kill();
        if (finger is not null) finger.Active = false;
    }

    protected override void Step()
    {
        if (App.Input.WentDown) HideFinger();
    }
}
