/*
 * Fills one stage's lantern with its level, reward name and icon, then derives its look and its
 * tap from the stage's status. Init hands over to SwitchUI, which picks the masks and a single tap
 * action. A tap on a claimable stage runs Claim, which marks the stage through GameData before Pay
 * hands out the goods and presents them. The countdown and the turning light follow the
 * component's life cycle instead of Init.
 */
using static Shanmen.Game.WorldMapTimeRewardIStatus;

namespace Shanmen.Game.Activities;

/// <summary>The lantern of a timed reward. It is lit while the reward waits, and the target's has the time that is left.</summary>
public sealed class WorldMapTimeRewardItem : Component
{
    const float TurnSeconds = 1.5f;

    static readonly Color Spent = new(0xA0, 0x98, 0x90);

    [Node] Button GetBtn;
    [Node] Image Icon;
    [Node] Label TimeTF, LevelTF, NameTF;
    [Node] Node CanGetMask, CurrTarMask, NextTarMask, OverTimeMask, HasGetMask, light;

    protected override void Wake() => TimeTF.CountDown(
        static () => GameData.WorldMapTimeRewardData.LimitTime,
        static left => TimeUtil.GetSecondToFormat(left, autoCut: false, TimeSeparator.Colon));

    /// <summary>
    /// A full turn at constant speed ends where it began, so the endless loop shows no jerk.
    /// Disabled kills it, so turns don't pile up when the lantern is enabled again.
    /// </summary>
    protected override void Enabled() => light.TurnBy(360, TurnSeconds).SetEase(Ease.Linear).Endless();

    protected override void Disabled() => light.KillTweens();

    public void Init(WorldStage stage)
    {
        var reward = stage.ToTimedGoods();
        LevelTF.Text = $"{stage.Stage}";
        NameTF.Text = NameOf(reward);
        Icon.Sprite = reward.Line().Sprite;
        SwitchUI(stage);
    }

    void SwitchUI(WorldStage stage)
    {
        var status = GameData.TimeRewardStatus(stage);
        var isTarget = stage.Lv == GameData.WorldMapTimeRewardData.CurrTarID;
        Icon.Color = status is HasGet or OverTime ? Spent : Color.White;
        CanGetMask.Active = status == CanGet;
        CurrTarMask.Active = status == CannotGet && isTarget;
        // A stage that can't be claimed and whose Lv isn't CurrTarID comes later; its name is
        // hidden below.
        NextTarMask.Active = status == CannotGet && !isTarget;
        OverTimeMask.Active = status == OverTime;
        HasGetMask.Active = status == HasGet;
        NameTF.Active = !NextTarMask.Active;
        // Expired and locked stages stay tappable, because their tap explains why nothing is paid.
        GetBtn.Interactable = status != HasGet;
        GetBtn.OnClick = status switch
        {
            CanGet => () => Claim(stage),
            OverTime => static () => UIStoreTipsPop.Say("超时未完成，请继续努力"),
            _ => () => UIStoreTipsPop.Say(isTarget ? "完成后可领取" : "完成上个目标后解锁"),
        };
    }

    /// <summary>The lantern has room for two characters.</summary>
    static string NameOf(Goods reward) => reward.Kind switch
    {
        GoodsKind.Box => "装备",
        GoodsKind.Technique => "技能",
        GoodsKind.WeaponFragments or GoodsKind.ArmourFragments => "碎片",
        GoodsKind.HeroDraw => "侠客",
        _ => reward.Line().name,
    };

    static void Claim(WorldStage stage)
    {
        GameData.ReceiveTimeReward(stage);
        Pay(stage.ToTimedGoods());
    }

    /// <summary>
    /// Doesn't mark any stage as received; Claim does that first. A hero draw also counts towards
    /// the current mission.
    /// </summary>
    internal static void Pay(Goods reward)
    {
        AudioManager.Play("gxhd");
        if (reward.Kind == GoodsKind.HeroDraw) GameData.NowMissionCountAdd(NowMissionType.XiaKeQian);
        UIMapRewordGetPop.Present(reward.Pay(GoodsSource.TimedStage));
    }
}
