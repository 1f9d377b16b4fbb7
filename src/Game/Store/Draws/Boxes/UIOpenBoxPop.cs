namespace Shanmen.Game.Store;

/// <summary>A chest falls onto the dais of the vault, rocks and flies open in the light of what it holds.</summary>
public sealed class UIOpenBoxPop : DrawPop, IGalleryScreen
{
    /// <summary>Moments of the chest's effect.</summary>
    const float LandsAt = 0.2f, RocksAt = 0.45f, OpensAt = 1.05f;
    const float ShakeSeconds = 0.25f, ShakeWidth = 6;
    /// <summary>Three kinds of each family of boxes: bronze, silver, gold.</summary>
    const int Metals = 3;

    [Node] Button jumpBtn, jumpAllBtn;
    [Node] Node stage;
    [Node] Effect openBoxEffect, light;
    OpenedBox? box;
    bool skipAll;

    public static void Open(OpenedBox box) => UIManager.Instance.ShowPopUp<UIOpenBoxPop>()?.SetBox(box);

    protected override void Wake()
    {
        jumpBtn.Clicked += Hide;
        openBoxEffect.Finished += Hide;
        jumpAllBtn.Clicked += () =>
        {
            skipAll = true;
            Hide();
        };
    }

    protected override void Disabled() => stage.KillTweens();

    void SetBox(OpenedBox opened)
    {
        box = opened;
        skipAll = false;
        jumpAllBtn.Active = opened.Run is not null;
        openBoxEffect.Play = $"effect_baoxiang_{(opened.Type - BoxGetType.青铜宝箱) % Metals + 1}";
        light.Play = $"gear_light_{opened.Piece.Quality}";
        light.Active = false;
        stage.KillTweens();
        stage.Position = default;
        stage.Sequence()
            .Wait(LandsAt).Call(() => Bang("drum"))
            .Wait(RocksAt - LandsAt).Call(() => AudioManager.Play("draw1"))
            .Wait(OpensAt - RocksAt).Call(() =>
            {
                light.Active = true;
                Bang("draw3");
            });
    }

    void Bang(string sound)
    {
        AudioManager.Play(sound);
        stage.Shake(new(ShakeWidth), ShakeSeconds);
    }

    protected override void GoOn()
    {
        if (skipAll && box?.Run is { } run) UITenEquipOpenPop.Open(run.Finish());
        else if (box is not null) UIGetNewEquipPop.Open(box);
    }

    void IGalleryScreen.FillForGallery() => Draws.TenBoxes(isLimit: false);
}
