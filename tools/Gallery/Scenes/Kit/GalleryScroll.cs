namespace Shanmen.Gallery;

/// <summary>Lists in the middle, pulled beyond their end, and thrown.</summary>
sealed class GalleryScroll : Component, IGalleryScreen
{
    [Node] ScrollView middle, pulled;

    public void FillForGallery()
    {
        middle.VerticalPosition = 0.5f;
        IDragTarget finger = pulled;
        finger.DragBegin(default);
        finger.Drag(new(0, -400), new(0, -400));
    }
}
