namespace Shanmen.Game.Store;

/// <summary>A duplicate has turned into fragments, and they fly to their counter.</summary>
public sealed class Refining : Component
{
    const int FewestPieces = 4, MostPieces = 7;
    const float BumpScale = 1.2f, BumpSeconds = 0.07f;

    [Node] Node heap, counter, flight;
    [Node] Image heapFrame, debrisImage, counterFrame, debrisPhoto;
    [Node] Label addHorCount, exchangeName, debrisCount;

    /// <param name="held">How many the player has, these included.</param>
    /// <param name="piece">The template of what flies.</param>
    public void Play(StoreOneGoods fragments, int held, string piece)
    {
        Active = true;
        debrisImage.Sprite = debrisPhoto.Sprite = fragments.Sprite;
        heapFrame.Sprite = counterFrame.Sprite = Qualities.Frame(fragments.Quality);
        addHorCount.Text = $"X{fragments.count}";
        exchangeName.Text = "获得" + fragments.name;
        heap.PopInAfter(0);
        AudioManager.Play("gain");
        GoldFlyEffect(fragments, held, piece);
    }

    void GoldFlyEffect(StoreOneGoods fragments, int held, string piece)
    {
        var pieces = App.Random.Next(FewestPieces, MostPieces + 1);
        var flying = pieces;
        ShowCount();
        FlyingThings.Fly(flight, heap.WorldPosition, counter.WorldPosition, piece, pieces, onArrival: () =>
        {
            flying--;
            ShowCount();
            counter.KillTweens();
            counter.Scale = new(BumpScale);
            counter.ScaleTo(1, BumpSeconds);
        });

        void ShowCount() => debrisCount.Text = $"{held - fragments.count * flying / pieces}";
    }

    // Fragments still flying must not be added to the next draw's counter.
    protected override void Disabled()
    {
        foreach (var piece in flight.Children.ToArray()) ObjectPool.Instance?.Unspawn(piece);
    }
}
