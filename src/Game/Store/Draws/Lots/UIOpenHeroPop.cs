/*
 * Plays the show for one drawn lot, then opens what follows it. Init stores the lot and starts
 * Play, but Enabled starts Play too, perhaps with no lot yet. Play puts every node back and queues
 * three timed steps: the tube alone, the lot rising as the tube sinks, then the burst. GoOn picks
 * the next pop-up.
 */
namespace Shanmen.Game.Store;

/// <summary>The gate at night: the tube is shaken, a lot rises out of it and bursts.</summary>
public sealed class UIOpenHeroPop : DrawShow, IGalleryScreen
{
    const float StageSeconds = 1, MoveSeconds = 0.5f;
    const float TubeY = -170, SunkTubeY = -1190, LotY = -150, RisenLotY = 100;

    [Node] Button skipBtn, allSkipBtn;
    [Node] Node effect1, effect1_1, effect2;
    [Node] Effect effect3;
    DrawnLot? lot;

    public static void Open(DrawnLot lot) => UIManager.Instance.ShowPopUp<UIOpenHeroPop>().Init(lot);

    protected override void Wake() => EndsWith(effect3, skipBtn, allSkipBtn);

    // Also when it comes back after a tutorial: the show begins anew.
    protected override void Enabled() => Play();

    void Init(DrawnLot drawn)
    {
        lot = drawn;
        allSkipBtn.Active = drawn.Run is not null;
        ADManager.UMSengEvent("shop_store_ck", drawn.Type == GetHeroType.yingxiong ? "英雄签:" + drawn.Hero.Name : "豪杰签:");
        Rehearsal.Instance.Show(effect3.Play);
        UIGetNewHeroPop.ReadAhead(drawn.Hero);
        Play();
    }

    void Play()
    {
        // A move left over from an interrupted show would drag the nodes away from the heights set
        // below.
        foreach (var node in (Node[])[effect1, effect1_1, effect2]) node.KillTweens();
        var tube = lot?.Type == GetHeroType.yingxiong ? effect1_1 : effect1;
        effect1.Active = effect1_1.Active = effect2.Active = effect3.Active = false;
        tube.Active = true;
        tube.Y = TubeY;
        effect2.Y = LotY;
        Begin()
            .Call(() => AudioManager.Play("draw1"))
            .Wait(StageSeconds).Call(() =>
            {
                AudioManager.Play("draw2");
                effect2.Active = true;
                // Rises 250 units while the tube sinks 1020; both take half a second, so they end
                // before the next step hides them.
                effect2.MoveYTo(RisenLotY, MoveSeconds);
                tube.MoveYTo(SunkTubeY, MoveSeconds);
            })
            .Wait(StageSeconds).Call(() =>
            {
                tube.Active = effect2.Active = false;
                effect3.Active = true;
                Bang("draw3");
            });
    }

    protected override void GoOn()
    {
        // Skipping all finishes the whole run and lists it; otherwise this lot's hero is shown,
        // and without a lot nothing opens.
        if (SkipsAll && lot?.Run is { } run) UITenHeroOpenPop.Open(run.Finish());
        else if (lot is not null) UIGetNewHeroPop.Open(lot);
    }

    void IGalleryScreen.FillForGallery() => Draws.TenHeroes(isLimit: false);
}
