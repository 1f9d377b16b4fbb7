/*
 * Sells goods and timed buffs from two static tables for prestige. A tap on either shelf goes to
 * Offer, which checks the balance, asks the player, takes the payment and then runs the Give for
 * that kind of row. Enabling the tab and the events for prestige and buffs all end in RefreshData,
 * so the selling code touches no label itself.
 */
using System.Text.Json.Nodes;
using Shanmen.Game.Store;

namespace Shanmen.Game.Arena;

/// <summary>The store tab: goods, and buffs for all soldiers, for prestige.</summary>
public sealed class UIRankStorePop : Component
{
    [Node] Label shengWangCount, rankBuffText;
    [Node] Button rankBuffBtn;
    [Node] Node infoPop;
    [Node] ItemList<RankStoreItem> goodsList, buffList;

    static ColiseumInfo Record => GameData.PlayerInfo.ArenaInfo;

    protected override void Wake()
    {
        rankBuffBtn.Clicked += RankBuffEvent;
        // Counts to the latest end of all buffs: with ends at 1600 and 2200 it runs to 2200.
        rankBuffText.CountDown(static () => RankBuffs.LastEnd,
            static left => TimeUtil.GetSecondToFormat(left, autoCut: true, TimeSeparator.Chinese));
        this.Listen(RefreshData, Const.Event_RankPrestigeChange, Const.Event_RankBuffListChange);
    }

    protected override void Enabled()
    {
        infoPop.Active = false;
        RefreshData();
    }

    static void RankBuffEvent() => UIManager.Instance.ShowPopUp<UIRankAllBuffPop>();

    /// <summary>
    /// The shelves are refilled along with the balance because each item settles whether its price
    /// can be paid at the moment it is filled.
    /// </summary>
    void RefreshData()
    {
        shengWangCount.Text = $"{Record.rankPrestige}";
        RefreshCountDown();
        InitGoodsList();
        InitBuffList();
    }

    /// <summary>
    /// Without buffs LastEnd is 0, which lies in the past, so the button is hidden.
    /// </summary>
    void RefreshCountDown() => rankBuffBtn.Active = TimeUtil.SecondsUntil(RankBuffs.LastEnd) > 0;

    void InitGoodsList() =>
        goodsList.Fill(StaticData.Rows<RankStoreGoodsList>(), static (item, row) => item.Fill(row),
            tapped: static row => Offer(row.ToGoods().Line() with { name = row.GoodsName }, row.Cost, () => Give(row)));

    void InitBuffList() =>
        buffList.Fill(StaticData.Rows<RankStoreList>(), static (item, row) => item.Fill(row),
            tapped: static row => Offer(RankBuffs.Line(row), row.Cost, () => Give(row)));

    /// <summary>
    /// The caller's delegate carries the row, so both kinds share one check, one question and one
    /// payment.
    /// </summary>
    static void Offer(StoreOneGoods line, int cost, Action give)
    {
        if (!GameData.IsHaveRankPrestige(cost))
        {
            UIStoreTipsPop.Say("声望不够！请前去挑战！");
            return;
        }
        UIArenaHeroLackPop.AskToBuy(line, cost, () =>
        {
            // Prestige is taken only on consent, and the result decides: if the payment is refused
            // now, nothing is given, although the balance sufficed when the question opened.
            if (GameData.UseRankPrestige(cost)) give();
        });
    }

    static void Give(RankStoreGoodsList row)
    {
        Draws.Give([row.ToGoods()], GoodsSource.Arena);
        ReportPurchase("道具", row.GoodsName, row.GetCount);
    }

    static void Give(RankStoreList row)
    {
        // This call grants the buff, with its length turned into seconds; the Draws.Show below
        // receives only a display line.
        GameData.GetNewRankBuff(row.ID, RankBuffs.ChangeToSecond(row));
        Draws.Show([RankBuffs.Line(row)]);
        ReportPurchase("buff", row.BuffName, "1");
    }

    /// <summary>
    /// JsonNode accepts plain values by implicit conversion, so goods can pass their GetCount and
    /// buffs the text "1".
    /// </summary>
    internal static void ReportPurchase(string type, string name, JsonNode count) =>
        ADManager.SendEvent("pvp_shop", new() { ["pvp_item_type"] = type, ["pvp_item_name"] = name, ["pvp_item_num"] = count });
}

/// <summary>A good or a buff on the shelf.</summary>
public sealed class RankStoreItem : Button
{
    [Node] Label itemName, buffNum, detail;
    [Node] Image buffIcon;
    [Node] Price cost;

    public void Fill(RankStoreGoodsList row)
    {
        // Goods of a kind not listed here get an empty explanation.
        var explanation = row.ToGoods().Kind switch
        {
            GoodsKind.GoldHours => $"{row.GetCount}小时的收益",
            GoodsKind.HeroFragments => "随机一位侠客",
            GoodsKind.ExpBooks => "侠客升级所用",
            _ => "",
        };
        Fill(row.GoodsName, $"{AtlasType.StorePanel}/{row.icon}", row.Cost, Marked.In("#91612F", $"x {row.GetCount}"), explanation);
    }

    public void Fill(RankStoreList row)
    {
        var explanation = $"{RankBuffs.Raised(row)} {row.Parameter1}{RankBuffs.Unit(row).Word}";
        Fill(row.BuffName, RankBuffs.Icon(row), row.Cost, Marked.Gain(RankBuffs.Bonus(row)), explanation);
    }

    void Fill(string name, string icon, int price, string amount, string explanation)
    {
        itemName.Text = name;
        buffIcon.Sprite = icon;
        buffNum.Text = amount;
        detail.Text = explanation;
        cost.Set($"{price}", GameData.IsHaveRankPrestige(price));
    }
}
