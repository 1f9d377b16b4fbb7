namespace Shanmen.Game.Soldiers;

/// <summary>One machine with its level, its interval, and the price of a shorter one.</summary>
public sealed class MachineCard : Component
{
    [Node] Label machineName, levelText, desText, upTipsText;
    [Node] PriceButton upBtn;
    [Node] MachineModel model;
    [Node] Node effect;

    public bool IsMerger { get; set; }

    ForgeMachine Machine => new(IsMerger);

    protected override void Wake() => upBtn.Clicked += Upgrade;

    protected override void Enabled() => Refresh();

    protected override void Disabled() => effect.Active = false;

    void Refresh()
    {
        machineName.Text = Machine.Work + "机器";
        levelText.Text = $"Lv.{Machine.Level}";
        desText.Text = $"每隔{StaticData.NumberText(Machine.Interval)}秒,自动{Machine.Work}矿石一次";
        upTipsText.Text = Machine.IsAtHighest ? "已是最快" : $"升级提示：时间{StaticData.NumberText(Machine.NextInterval)}秒";
        upBtn.Text = Machine.IsAtHighest ? "已满级" : "升级";
        if (Machine.IsAtHighest) upBtn.ShowFinished();
        else upBtn.ShowIngots(Machine.Price);
    }

    void Upgrade()
    {
        if (!Machine.Upgrade()) return;
        AudioManager.Play("gift");
        effect.Active = false;
        effect.Active = true;
        model.Flash();
        Refresh();
    }
}
