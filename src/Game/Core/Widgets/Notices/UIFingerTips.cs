using System.Numerics;

namespace Shanmen.Game;

/// <summary>A finger that taps at a button until the player does.</summary>
public sealed class UIFingerTips : Component
{
    [Node] Node FingerIma;
    Button? tempBtn;
    Tween? tween;

    /// <summary>Moves a finger back and forth, as if it tapped where it is.</summary>
    public static Tween Tap(Node finger) => finger.MoveTo(finger.Position + WorldUnit.At(0.2f, -0.2f), 0.5f).Endless(Loop.Return);

    /// <summary>Points at the button, from a place seen from this node.</summary>
    public void SetFinger(Button btn, Vector2 pos = default)
    {
        tempBtn = btn;
        btn.Clicked += OnClick;
        StartFingerAnim(pos);
    }

    public void StartFingerAnim(Vector2 pos)
    {
        FingerIma.Active = true;
        tween?.Kill();
        FingerIma.Position = pos;
        tween = Tap(FingerIma);
    }

    public void CloseFingerAnim() => Node.Destroy();

    void OnClick() => CloseFingerAnim();

    // With the next step: whoever is hiding the finger still walks through its siblings.
    protected override void Disabled() => App.Post(Node.Destroy);

    protected override void Destroyed()
    {
        if (tempBtn is not null) tempBtn.Clicked -= OnClick;
    }
}
