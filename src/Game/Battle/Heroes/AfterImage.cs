namespace Shanmen.Game.Battle;

/// <summary>What stays behind for a moment of a figure that moves faster than the eye.</summary>
public sealed class AfterImage : Component
{
    const float Seconds = 0.4f;
    static readonly Color Jade = new(0x8E, 0xF0, 0xC0);

    [Node] Figure figure;

    public static void Of(Figure original, Node parent)
    {
        if (ObjectPool.Instance?.Spawn<AfterImage>(nameof(AfterImage), "", parent) is not { } image) return;
        image.Node.WorldPosition = original.Node.WorldPosition;
        image.figure.Copy(original);
        image.figure.Tint = Jade;
        image.Node.Alpha = 0.75f;
        image.Node.FadeTo(0, Seconds).SetEase(Ease.Linear).OnComplete(() => ObjectPool.Instance?.Unspawn(image.Node));
    }
}
