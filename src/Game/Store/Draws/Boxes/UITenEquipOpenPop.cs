/*
 * Sums up a run of boxes by reducing each to its goods and gain, which DrawSummary.Init lays out
 * as tiles.
 */
namespace Shanmen.Game.Store;

/// <summary>What ten boxes held.</summary>
public sealed class UITenEquipOpenPop : DrawSummary, IGalleryScreen
{
    public static void Open(IEnumerable<OpenedBox> boxes) =>
        UIManager.Instance.ShowPopUp<UITenEquipOpenPop>().Init(boxes.Select(box => (box.Piece.Goods, box.Gain)), Qualities.Highest);

    double IGalleryScreen.ShowSeconds => 1.5;

    void IGalleryScreen.FillForGallery()
    {
        // Kept before the run is made, as in Draws.TenBoxes.
        PendingDraws.Keep([.. Enumerable.Range(1, Luck.Ten).Select(i => GearPiece.OfRow(i * 7, isArms: i % 3 > 0))], isLimit: false);
        Open(new BoxRun(isLimit: false).Finish());
    }
}
