using Shanmen.Game.Battle;

namespace Shanmen.Game.Store;

/// <summary>The gate at night: the tube is shaken, a lot rises out of it and bursts.</summary>
public sealed class UIOpenHeroPop : DrawPop, IGalleryScreen
{
    const float StageSeconds = 1, MoveSeconds = 0.5f, ShakeSeconds = 0.3f, ShakeWidth = 6;
    const float TubeY = -170, SunkTubeY = -1190, LotY = -150, RisenLotY = 100;

    [Node] Button skipBtn, allSkipBtn;
    [Node] Node stage, effect1, effect1_1, effect2;
    [Node] Effect effect3;
    DrawnLot? lot;
    bool skipAll;

    public static void Open(DrawnLot lot) => UIManager.Instance.ShowPopUp<UIOpenHeroPop>()?.Init(lot);

    protected override void Wake()
    {
        skipBtn.Clicked += Hide;
        effect3.Finished += Hide;
        allSkipBtn.Clicked += () =>
        {
            skipAll = true;
            Hide();
        };
    }

    // Also when it comes back after a tutorial: the show begins anew.
    protected override void Enabled() => Play();

    void Init(DrawnLot drawn)
    {
        lot = drawn;
        skipAll = false;
        allSkipBtn.Active = drawn.Run is not null;
        Rehearsal.Instance.Figure(drawn.Hero.PrefabName);
        Play();
    }

    void Play()
    {
        Disabled();
        var tube = lot?.Type == GetHeroType.yingxiong ? effect1_1 : effect1;
        effect1.Active = effect1_1.Active = effect2.Active = effect3.Active = false;
        tube.Active = true;
        tube.Y = TubeY;
        effect2.Y = LotY;
        stage.Position = default;
        stage.Sequence()
            .Call(() => AudioManager.Play("draw1"))
            .Wait(StageSeconds).Call(() =>
            {
                AudioManager.Play("draw2");
                effect2.Active = true;
                effect2.MoveYTo(RisenLotY, MoveSeconds);
                tube.MoveYTo(SunkTubeY, MoveSeconds);
            })
            .Wait(StageSeconds).Call(() =>
            {
                AudioManager.Play("draw3");
                tube.Active = effect2.Active = false;
                effect3.Active = true;
                stage.Shake(new(ShakeWidth), ShakeSeconds);
            });
    }

    protected override void Disabled()
    {
        foreach (var node in (Node[])[stage, effect1, effect1_1, effect2]) node.KillTweens();
    }

    protected override void GoOn()
    {
        if (skipAll && lot?.Run is { } run) UITenHeroOpenPop.Open(run.Finish());
        else if (lot is not null) UIGetNewHeroPop.Open(lot);
    }

    void IGalleryScreen.FillForGallery() => Draws.TenHeroes(isLimit: false);
}
