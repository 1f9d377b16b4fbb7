namespace Shanmen.Gallery;

/// <summary>Shows everything below it as it looks under the player's finger.</summary>
sealed class GalleryPressed : Component, IGalleryScreen
{
    public void FillForGallery()
    {
        foreach (var target in Node.All<IPointerTarget>()) target.PointerDown(default);
    }
}
