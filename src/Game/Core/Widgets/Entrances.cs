namespace Shanmen.Game;

/// <summary>How the parts of a result arrive one after another.</summary>
static class Entrances
{
    const float Seconds = 0.25f, SmallScale = 0.4f, StampScale = 3;

    /// <summary>Unseen until its time, then it pops in.</summary>
    /// <param name="asPicture">For much text, which is slow to draw while it grows.</param>
    public static void PopInAfter(this Node node, float delay, bool asPicture = false) =>
        Arrive(node, delay, SmallScale, Ease.OutBack, asPicture);

    /// <summary>Unseen until its time, then it comes down like a seal.</summary>
    public static void StampAfter(this Node node, float delay) => Arrive(node, delay, StampScale, Ease.InQuad);

    static void Arrive(Node node, float delay, float fromScale, Ease ease, bool asPicture = false)
    {
        node.KillTweens();
        node.Tree.Pictures.Forget(node);
        node.Alpha = 0;
        node.Change(0, 1, Seconds, share =>
        {
            node.AsPicture = asPicture;
            node.Alpha = Math.Min(1, 3 * share);
            node.Scale = new(float.Lerp(fromScale, 1, share));
        }).SetEase(ease).Delay(delay).OnComplete(() => node.Tree.Pictures.Forget(node));
    }
}
