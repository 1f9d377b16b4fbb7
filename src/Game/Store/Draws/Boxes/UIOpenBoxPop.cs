namespace Shanmen.Game.Store;

/// <summary>A box of gear flies open in the light of what it holds.</summary>
public sealed class UIOpenBoxPop : ChestShow, IGalleryScreen
{
    /// <summary>Three kinds of each family of boxes: bronze, silver, gold.</summary>
    const int Metals = 3;

    [Node] Button jumpBtn, jumpAllBtn;
    [Node] Effect openBoxEffect, light;
    OpenedBox? box;

    public static void Open(OpenedBox box) => UIManager.Instance.ShowPopUp<UIOpenBoxPop>().SetBox(box);

    protected override void Wake() => EndsWith(openBoxEffect, jumpBtn, jumpAllBtn);

    void SetBox(OpenedBox opened)
    {
        box = opened;
        jumpAllBtn.Active = opened.Run is not null;
        Play(openBoxEffect, metal: (opened.Type - BoxGetType.青铜宝箱) % Metals + 1, light, opened.Piece.Quality);
    }

    protected override void GoOn()
    {
        if (SkipsAll && box?.Run is { } run) UITenEquipOpenPop.Open(run.Finish());
        else if (box is not null) UIGetNewEquipPop.Open(box);
    }

    void IGalleryScreen.FillForGallery() => Draws.TenBoxes(isLimit: false);
}
