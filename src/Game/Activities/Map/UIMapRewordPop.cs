/*
 * Fills one pop-up with a stage's boss, landmark and reward, and pays the reward when the button
 * is clicked. Announce queues it for a stage just reached and offers the way to the map; Open
 * shows it from the map, without that button. Both end in Init, where GameData.IsPassed decides
 * between the claimable and the locked look. Claiming closes this pop-up in favour of the notice
 * that UIMapRewordGetPop presents.
 */
using Shanmen.Game.Battle;
using Shanmen.Game.Moments;

namespace Shanmen.Game.Activities;

/// <summary>The bounty on the boss of a stage. What isn't claimed here stays on the map.</summary>
public sealed class UIMapRewordPop : UIBase, IGalleryScreen
{
    [Node] Button closeBtn, getRewordBtn, goToMapBtn;
    [Node] Label bossName, getLevel, nameAndCount;
    [Node] Image bossIcon, landmark;
    [Node] RewardTile goodsIcon;
    [Node] Node padlock, caught;

    public override bool CanShow => FreeMoment.IsNow;

    /// <summary>Shows the reward of a stage that was just reached, when no other pop-up is open.</summary>
    public static void Announce(WorldStage stage) => UIManager.Instance.ShowPopUp<UIMapRewordPop>(isQueue: true).Init(stage, isGoto: true);

    /// <summary>Shows it over the map.</summary>
    public static void Open(WorldStage stage) => UIManager.Instance.ShowPopUp<UIMapRewordPop>().Init(stage, isGoto: false);

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        goToMapBtn.Clicked += GoToMap;
    }

    void GoToMap()
    {
        UIFunctionNotice.OpenIfDue(FunctionType.Map);
        // He knows the map then, and needs no announcement to find it again.
        UIGamePanel.Instance.SetMapBtn(true);
        GiveWayTo(UIWorldMapPanel.Open);
    }

    void Init(WorldStage stage, bool isGoto)
    {
        var isPassed = GameData.IsPassed(stage);
        var reward = stage.ToGoods().Line();
        getLevel.Text = $"第{stage.Stage}关";
        bossName.Text = stage.Boss().Name;
        bossIcon.Sprite = "MapPanel/" + stage.Boss().MapIcon1;
        landmark.Sprite = stage.Landmark();
        goodsIcon.Fill(reward.Sprite, quality: reward.Quality);
        // Glow and caught mark go together, and are the opposite of the padlock below.
        goodsIcon.Glows = caught.Active = isPassed;
        nameAndCount.Text = $"{NameOf(reward)} X {stage.Gift_n}";
        padlock.Active = !isPassed;
        getRewordBtn.Interactable = isPassed;
        getRewordBtn.Caption.Text = isPassed ? "领赏" : "待缉拿";
        // Assigned, not added like the handlers in Wake, because it depends on the stage: filling
        // the pop-up again replaces the claim for the earlier one.
        getRewordBtn.OnClick = () => GiveWayTo(() => GetRewordEvent(stage));
        goToMapBtn.Active = isGoto;
    }

    /// <summary>
    /// Short names for this pop-up; the amount, Gift_n, is added by Init. The arm for a box of
    /// whatever kind has to follow the bronze and silver ones, and so names every other box gold.
    /// Goods without an arm keep their own name.
    /// </summary>
    static string NameOf(StoreOneGoods reward) => reward.Goods switch
    {
        { Kind: GoodsKind.GoldHours } => "两小时铜钱",
        { Kind: GoodsKind.Box, Parameter: (int)BoxGetType.青铜宝箱 } => "铜宝箱",
        { Kind: GoodsKind.Box, Parameter: (int)BoxGetType.白银宝箱 } => "银宝箱",
        { Kind: GoodsKind.Box } => "金宝箱",
        _ => reward.name,
    };

    static void GetRewordEvent(WorldStage stage)
    {
        AudioManager.Play("gxhd");
        // Recorded under the stage's Lv, its number in the row of stages, while the event below
        // reports Stage, the level to be reached.
        GameData.ReceiveWorldMapReword(stage.Lv);
        UIMapRewordGetPop.Present(stage.ToGoods().Pay(GoodsSource.MapStage));
        ADManager.UMSengEvent("map_get", $"{stage.Stage}");
    }

    void IGalleryScreen.FillForGallery() => Init(StaticData.GetInfo<WorldStage>(2)!, isGoto: true);

    [GalleryState]
    void Locked() => Init(StaticData.GetInfo<WorldStage>(3)!, isGoto: false);
}
