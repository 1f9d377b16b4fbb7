/*
 * Sells 20 rations at a time for diamonds, at a price that follows from the purchases in the
 * record: 50, then 80, then 100 for all later ones.
 */
namespace Shanmen.Game.Dungeons;

/// <summary>Sells rations, dearer with each purchase of the day.</summary>
public sealed class UIProvisionsPop : UIBase
{
    const int Rations = 20;

    [Node] PriceButton buy;
    [Node] Button closeBtn;
    [Node] Label nowCoustTF;

    static int Cost => GetCostByTimes(DungeonRun.Record.EctypeRiceBuyTimes);

    /// <param name="times">Purchases so far today.</param>
    static int GetCostByTimes(int times) => times switch { <= 0 => 50, 1 => 80, _ => 100 };

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        buy.Clicked += Buy;
        Listen(Refresh, Const.Event_EctypeRiceChange);
    }

    public override void Refresh()
    {
        buy.ShowIngots(Cost);
        nowCoustTF.Text = "当前粮草：" + DungeonRun.Record.EctypeRice;
    }

    void Buy()
    {
        // If the payment is refused, nothing is counted or given.
        if (!GameData.UseDiamond(Cost, CostDiamondMethod.Ectype_Forage)) return;
        // Counted before the rations arrive, so that a Refresh on the rice event already finds the
        // next price.
        GameData.RecordEctypeRiceBuyTimes(1);
        GameData.AddEctypeRice(Rations);
        UIStoreTipsPop.Say("购买成功");
    }
}
