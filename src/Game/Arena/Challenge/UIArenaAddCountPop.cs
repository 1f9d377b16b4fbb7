/*
 * Lets the player choose a number of challenges and buys them through Challenges.Buy. Setting
 * GetCountNum drives the display: it writes the number and works out the cost again, which also
 * happens when the currency changes.
 */
namespace Shanmen.Game.Arena;

/// <summary>Sells challenges for ingots.</summary>
public sealed class UIArenaAddCountPop : UIBase
{
    [Node] Button closeBtn, cancelBtn, buyBtn, addBtn, subBtn;
    [Node] Label costText, getCount, dayBuyCount;

    /// <summary>How many the player wants.</summary>
    int GetCountNum
    {
        get;
        set
        {
            // One is the least: subtracting from 1 gives 0, which is stored as 1 again.
            field = Math.Max(1, value);
            getCount.Text = $"{field}";
            RefreshDiamondCount();
        }
    }

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        cancelBtn.Clicked += Hide;
        addBtn.Clicked += () => GetCountNum++;
        subBtn.Clicked += () => GetCountNum--;
        buyBtn.Clicked += BuyEvent;
        Listen(RefreshDiamondCount, Const.Event_CurrencyChange);
        Listen(RefreshDayBuyCount, Const.Event_RankBuyChallengeChange);
    }

    public override void Refresh()
    {
        // The setter also redraws the cost, so no separate call is needed.
        GetCountNum = 1;
        RefreshDayBuyCount();
    }

    void RefreshDiamondCount()
    {
        var cost = Challenges.GetCostByCount(GetCountNum);
        // At 30 ingots each, 3 challenges cost 90; a player with 50 sees 90/50 with the 90 marked.
        costText.Text = (GameData.IsHaveDiamond(cost) ? $"{cost}" : Marked.Warning(cost)) + $"/{GameData.Diamond}";
    }

    void RefreshDayBuyCount() => dayBuyCount.Text = "今日已购买次数：" + GameData.PlayerInfo.ArenaInfo.buyChallengesNum;

    void BuyEvent()
    {
        var isBought = Challenges.Buy(GetCountNum, CostDiamondMethod.Null);
        UIStoreTipsPop.Say(isBought ? "购买成功！" : "元宝不够！");
        if (isBought) Hide();
    }
}
