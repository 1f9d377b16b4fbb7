namespace Shanmen.Game.Store;

/// <summary>How the parts of a result arrive one after another.</summary>
static class Entrances
{
    const float Seconds = 0.25f, SmallScale = 0.4f, StampScale = 3;

    /// <summary>Unseen until its time, then it pops in.</summary>
    public static void PopInAfter(this Node node, float delay) => Arrive(node, delay, SmallScale, Ease.OutBack);

    /// <summary>Unseen until its time, then it comes down like a seal.</summary>
    public static void StampAfter(this Node node, float delay) => Arrive(node, delay, StampScale, Ease.InQuad);

    static void Arrive(Node node, float delay, float fromScale, Ease ease)
    {
        node.KillTweens();
        node.Tree.Pictures.Forget(node);
        node.Alpha = 0;
        node.Change(0, 1, Seconds, share =>
        {
            // Growing letters are slow to draw: on its way it is one picture.
            node.AsPicture = true;
            node.Alpha = Math.Min(1, 3 * share);
            node.Scale = new(float.Lerp(fromScale, 1, share));
        }).SetEase(ease).Delay(delay).OnComplete(() => node.Tree.Pictures.Forget(node));
    }
}
