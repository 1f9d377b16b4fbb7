namespace Shanmen.Game.Store;

/// <summary>A part of a page of the store. It reads the record whenever it comes to show.</summary>
public abstract class StoreSection : Component
{
    protected static PlayerInfo Player => GameData.PlayerInfo;

    /// <summary>A button for a video looks switched off at its limit, but can still be tapped, to say why.</summary>
    protected static void OfferVideo(PriceButton button, string words, VideoLimit limit)
    {
        button.ShowVideo(words);
        button.Finished = limit.IsReached();
    }
}
