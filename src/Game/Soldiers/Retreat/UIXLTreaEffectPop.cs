/*
 * Refresh has each line fill itself from the treasure set for it in the layout. A line shows its
 * texts at once, then sends lights to the title and counts the bonus up from zero. UIXLCompeletPop
 * queues this pop-up some time after a retreat, and CanShow ties its appearance to
 * FreeMoment.IsNow.
 */
using Shanmen.Game.Moments;

namespace Shanmen.Game.Soldiers;

/// <summary>Reminds the player after a retreat what his first three treasures have kept for him.</summary>
public sealed class UIXLTreaEffectPop : UIBase, IGalleryScreen
{
    [Node] Button closeBtn, sureBtn;
    [Node] XLTreaEffectItem[] lines;

    /// <summary>
    /// Long enough for the count to end: it waits 0.5 seconds and runs for 2.
    /// </summary>
    double IGalleryScreen.ShowSeconds => 2.5;

    public override bool CanShow => FreeMoment.IsNow;

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        sureBtn.Clicked += Hide;
    }

    public override void Refresh()
    {
        foreach (var line in lines) line.Init();
    }
}

/// <summary>One treasure's share in the new beginning: without it, and with it.</summary>
public sealed class XLTreaEffectItem : Component
{
    const float FlightSeconds = 1.5f, CountAfterSeconds = 0.5f, CountSeconds = 2;

    [Node] Image Icon;
    [Node] Label TitleTF, ValueTF, OldEffTF, CurrEffTF;
    [Node] LightTrails trails;

    /// <summary>Set in the layout: one of the first three.</summary>
    public TreasureType Treasure { get; set; }

    public void Init()
    {
        var data = TreasureCtro.Of(Treasure);
        // The cast drops the fraction, so an effect of 3.8 reads as 3.
        var effect = (int)data.GetTreasureEffect();
        Icon.Sprite = TreasureItem.IconOf(data);
        Node.Grey = data.IsLock;
        (TitleTF.Text, ValueTF.Text, OldEffTF.Text, CurrEffTF.Text) = Treasure switch
        {
            TreasureType.TuLongDao => ("开始关卡", "+1", "1", $"{effect}"),
            TreasureType.YiTianJian => ("弟子等级", "+1", "Lv.1", effect > 1 ? $"最高Lv.{effect}" : "Lv.1"),
            _ => ("减少敌人", "+0%", "8/8", "7/7"),
        };
        ShowFlyEffect(data);
    }

    void ShowFlyEffect(TreasureItemData data)
    {
        // A locked treasure sends no lights. For an unlocked one they gather for 0.5 seconds and
        // fly for 1.5, so they land while the number is still counting.
        if (!data.IsLock) trails.Fly("effect_wulinmibao00", TitleTF.Node, FlightSeconds);
        // Ends the count of an earlier Refresh, which would otherwise go on writing to the same
        // label.
        Node.KillTweens();
        Node.Change(0, data.GetTreasureEffect(), CountSeconds, value => ValueTF.Text = GetTitle((int)value))
            .SetEase(Ease.InQuad).Delay(CountAfterSeconds);
    }

    /// <summary>
    /// The effect of ShengHuoLing is a percentage, so 12 reads as +12% there and as +12 for the
    /// others.
    /// </summary>
    string GetTitle(int value) => Treasure == TreasureType.ShengHuoLing ? $"+{value}%" : $"+{value}";
}
