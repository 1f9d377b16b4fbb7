namespace Shanmen.Game;

/// <summary>For a screen whose backdrop fills the page: the battle goes on behind it, but costs no drawing and no images.</summary>
public sealed class CoversPage : Component
{
    protected override void Enabled() => Node.Tree.Cover = Node;

    // When a second covering screen has opened and closed, this one covers the page again.
    protected override void LateStep()
    {
        if (Node.Tree.Cover is not { ActiveInTree: true }) Node.Tree.Cover = Node;
    }
}
