namespace Shanmen.Game.Store;

/// <summary>A chest falls onto the dais of the vault, rocks and flies open in the light of what it holds.</summary>
public sealed class UIOpenBoxPop : DrawShow, IGalleryScreen
{
    /// <summary>Moments of the chest's effect.</summary>
    const float LandsAt = 0.2f, RocksAt = 0.45f, OpensAt = 1.05f;
    /// <summary>Three kinds of each family of boxes: bronze, silver, gold.</summary>
    const int Metals = 3;

    [Node] Button jumpBtn, jumpAllBtn;
    [Node] Effect openBoxEffect, light;
    OpenedBox? box;

    public static void Open(OpenedBox box) => UIManager.Instance.ShowPopUp<UIOpenBoxPop>()?.SetBox(box);

    protected override void Wake() => EndsWith(openBoxEffect, jumpBtn, jumpAllBtn);

    void SetBox(OpenedBox opened)
    {
        box = opened;
        jumpAllBtn.Active = opened.Run is not null;
        openBoxEffect.Play = $"effect_baoxiang_{(opened.Type - BoxGetType.青铜宝箱) % Metals + 1}";
        light.Play = $"gear_light_{opened.Piece.Quality}";
        light.Active = false;
        Begin()
            .Wait(LandsAt).Call(() => Bang("drum"))
            .Wait(RocksAt - LandsAt).Call(() => AudioManager.Play("draw1"))
            .Wait(OpensAt - RocksAt).Call(() =>
            {
                light.Active = true;
                Bang("draw3");
            });
    }

    protected override void GoOn()
    {
        if (SkipsAll && box?.Run is { } run) UITenEquipOpenPop.Open(run.Finish());
        else if (box is not null) UIGetNewEquipPop.Open(box);
    }

    void IGalleryScreen.FillForGallery() => Draws.TenBoxes(isLimit: false);
}
