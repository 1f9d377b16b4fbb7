namespace Shanmen.Game;

/// <summary>A screen that its callers fill shows an example in the gallery.</summary>
public interface IGalleryScreen
{
    /// <summary>Called before the screen wakes, where it can't show unless the record has something for it.</summary>
    void PrepareForGallery() { }

    /// <summary>Called once the screen shows, in a game with the record of a player who has come half the way.</summary>
    void FillForGallery() { }

    /// <summary>How long the picture waits for a show that the screen plays.</summary>
    double ShowSeconds => 0;
}

/// <summary>
/// One more picture of a screen, "Screen.Method". The method has no parameters and runs in the place of
/// <see cref="IGalleryScreen.FillForGallery"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class GalleryStateAttribute : Attribute;
