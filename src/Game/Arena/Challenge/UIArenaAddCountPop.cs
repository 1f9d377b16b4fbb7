namespace Shanmen.Game.Arena;

/// <summary>Sells challenges for ingots.</summary>
public sealed class UIArenaAddCountPop : UIBase
{
    [Node] Button closeBtn, cancelBtn, buyBtn, addBtn, subBtn;
    [Node] Label costText, getCount, dayBuyCount;
    int wanted = 1;

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        cancelBtn.Clicked += Hide;
        addBtn.Clicked += () => Want(wanted + 1);
        subBtn.Clicked += () => Want(wanted - 1);
        buyBtn.Clicked += BuyEvent;
        Listen(() => Want(wanted), Const.Event_CurrencyChange, Const.Event_RankBuyChallengeChange);
    }

    public override void Refresh() => Want(1);

    void Want(int count)
    {
        wanted = Math.Max(1, count);
        var cost = Challenges.Price * wanted;
        getCount.Text = $"{wanted}";
        costText.Text = (GameData.IsHaveDiamond(cost) ? $"{cost}" : Marked.Lack(cost)) + $"/{GameData.Diamond}";
        dayBuyCount.Text = "今日已购买次数：" + GameData.PlayerInfo.ArenaInfo.buyChallengesNum;
    }

    void BuyEvent()
    {
        var isBought = Challenges.Buy(wanted, CostDiamondMethod.Null);
        UIStoreTipsPop.Say(isBought ? "购买成功！" : "元宝不够！");
        if (isBought) Hide();
    }
}
