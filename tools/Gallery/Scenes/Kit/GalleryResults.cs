namespace Shanmen.Gallery;

/// <summary>The three ends of a fight, and scrolls: the last one is caught while it opens.</summary>
sealed class GalleryResults : Component, IGalleryScreen
{
    [Node] PaperScroll opening;

    public void FillForGallery() => Node.Sequence().Wait(0.35f).Call(opening.Unroll);
}
