namespace Shanmen.Game.Battle;

/// <summary>Shakes what is tapped while it is locked: the tap was felt, and there is no way in yet.</summary>
public sealed class LockShake : Component, IPointerTarget
{
    const float Amplitude = 7, Seconds = 0.35f;

    Tween? shake;

    void IPointerTarget.Click(System.Numerics.Vector2 world)
    {
        if (Get<Button>() is { Interactable: true } || shake is { Done: false }) return;
        shake = Node.Shake(new(Amplitude, 0), Seconds, vibrations: 7);
    }
}
