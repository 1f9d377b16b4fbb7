/*
 * Opens the summary of a finished run, passing on each lot's goods and gain.
 */
namespace Shanmen.Game.Store;

/// <summary>Whom ten lots have brought, or five.</summary>
public sealed class UITenHeroOpenPop : DrawSummary, IGalleryScreen
{
    public static void Open(IEnumerable<DrawnLot> lots) =>
        UIManager.Instance.ShowPopUp<UITenHeroOpenPop>().Init(lots.Select(lot => (lot.Goods, lot.Gain)), Rarities.Quality(Rarities.SSR));

    double IGalleryScreen.ShowSeconds => 1.5;

    void IGalleryScreen.FillForGallery() => Example([3, 12, 7, 1, 10, 4, 9, 5, 3, 6]);

    [GalleryState]
    void Five() => Example([3, 12, 7, 1, 10]);

    static void Example(List<int> heroes)
    {
        // Keep first gives the player whatever an earlier draw still owes, so even this example
        // changes the record.
        PendingDraws.Keep(heroes);
        Open(new LotRun().Finish());
    }
}
