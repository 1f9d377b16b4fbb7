namespace Shanmen.Game.Store;

/// <summary>The tab of a tier, covered until its level is reached.</summary>
public sealed class RechargeTab : Component
{
    [Node] Toggle toggle;
    [Node] Button toggleLock;
    [Node] Label toggleLockText;
    [Node] Node toggleRedPoint;

    protected override void Wake() => toggleLock.Clicked += LockHint;

    static void LockHint() => UIStoreTipsPop.Say("未达成解锁条件");

    public void Fill(ShouChongAwardInfo tier, bool isOn, Action choose)
    {
        foreach (var caption in toggle.Node.All<Label>()) caption.Text = tier.Name;
        toggle.IsOn = isOn;
        toggle.OnClick = choose;
        toggleLock.Active = !RechargeTiers.IsReached(tier);
        toggleLockText.Text = $"{tier.Level}关解锁";
        toggleRedPoint.Active = RechargeTiers.HasNews(tier);
    }
}
