/*
 * Draws one stage of the world map in one of three states: locked, bounty waiting or claimed. Init
 * places the parts by the stage's Lv, so bosses alternate between the sides, and passes two flags
 * from GameData to ShowState, which sets everything that depends on them. A click opens
 * UIMapRewordPop for the stage.
 */
namespace Shanmen.Game.Activities;

/// <summary>A stage on the map: its boss on one side of the road, locked or with his bounty, and its landmark on the other.</summary>
public sealed class WorldMapItem : Component
{
    const float BossAside = 213, LandmarkAside = 118;
    const float FaintestGlow = 0.45f, BreathSeconds = 0.9f;

    [Node] Button getRewordBtn;
    [Node] Image landmark, ground, photo, tag;
    [Node] Label getLevel, bossName, getRewordText;
    [Node] Node light, portrait, unlock, redPoint, tick;

    /// <summary>Where the boss stands: 1 on the right, -1 on the left.</summary>
    public static int SideOf(WorldStage stage) => stage.Lv % 2 == 1 ? 1 : -1;

    protected override void Enabled() => light.FadeTo(FaintestGlow, BreathSeconds).SetEase(Ease.InOutSine).Endless(Loop.Return);

    protected override void Disabled()
    {
        // The fade is endless and has to be stopped here. Full alpha is put back so that the next
        // Enabled starts from 1, not from wherever the breath was cut off.
        light.KillTweens();
        light.Alpha = 1;
    }

    public void Init(WorldStage stage)
    {
        // For Lv 3 the side is 1: boss at 213, landmark at -118. For Lv 4 both change sign.
        getRewordBtn.Node.X = SideOf(stage) * BossAside;
        getRewordBtn.OnClick = () => GetRewordEvent(stage);
        landmark.Node.X = -SideOf(stage) * LandmarkAside;
        landmark.Sprite = stage.Landmark();
        getLevel.Text = $"第{stage.Stage}关";
        bossName.Text = stage.Boss().Name;
        photo.Sprite = "MapPanel/" + stage.Boss().MapIcon2;
        ShowState(isLocked: !GameData.IsPassed(stage), isClaimed: GameData.IsPassed(stage) && GameData.IsReceived(stage));
    }

    static void GetRewordEvent(WorldStage stage) => UIMapRewordPop.Open(stage);

    void ShowState(bool isLocked, bool isClaimed)
    {
        // A locked stage can still be clicked; its pop-up then shows the bounty with the claim
        // button disabled.
        getRewordBtn.Interactable = !isClaimed;
        unlock.Active = isLocked;
        ground.Sprite = isLocked ? "MapPanel/stage-ground-locked" : "MapPanel/stage-ground";
        portrait.Grey = tick.Active = isClaimed;
        // Lit only while a bounty waits. Init never passes both flags as true, since claimed
        // requires passed.
        light.Active = redPoint.Active = !isLocked && !isClaimed;
        tag.Active = !isLocked;
        tag.Sprite = isClaimed ? "Kit/button-disabled" : "Kit/button-red";
        getRewordText.Text = isClaimed ? "已领赏" : "领赏";
        getRewordText.Tone = isClaimed ? "on-disabled" : "on-red";
    }
}
