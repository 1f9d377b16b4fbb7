namespace Shanmen.Game.Store;

/// <summary>A supply box bursts open in the vault; then the goods pop-up lists what it held.</summary>
public sealed class UIOpenDaySupplyBox : ChestShow, IGalleryScreen
{
    [Node] Button skipBtn;
    [Node] Effect chest, light;
    IReadOnlyList<StoreOneGoods> lines = [];

    /// <param name="lines">What the box has given.</param>
    public static void Open(SupplyBox box, IReadOnlyList<StoreOneGoods> lines) =>
        UIManager.Instance.ShowPopUp<UIOpenDaySupplyBox>().Init(box, lines);

    protected override void Wake() => EndsWith(chest, skipBtn);

    void Init(SupplyBox box, IReadOnlyList<StoreOneGoods> given)
    {
        lines = given;
        Play(chest, metal: box.Size, light, quality: box.Size + 1);
    }

    protected override void GoOn() => Draws.Show(lines);

    double IGalleryScreen.ShowSeconds => 1.2;

    void IGalleryScreen.FillForGallery() => Init(SupplyBox.BigBox, []);
}
