using System.Numerics;
using System.Text.Json.Nodes;

namespace Shanmen.Game.Tests;

public class VideoTests
{
    /// <summary>A platform that has run out of videos.</summary>
    sealed class Empty : DesktopHost, IHost
    {
        void IHost.ShowRwAd(string? type, string position, Action complete, Action noAd) => noAd();
    }

    [Fact]
    public void ATicketStandsInForAVideo()
    {
        using var game = new TestGame();
        ADManager.Instance.Host = new Empty();
        var rewards = 0;
        GameData.GuanYingQuanCountChange(true, 1);
        ADManager.ShowRwAd("fight_tqjs_video", VideoLimit.None, () => rewards++);
        Assert.Equal((1, 0, 1), (rewards, GameData.PlayerInfo.GuanYingQuanCount, GameData.PlayerInfo.Achi_WatchVideoCount));
        Assert.Equal("已使用观影券，观影券剩余数量：0", game.Toast);

        ADManager.ShowRwAd("fight_tqjs_video", VideoLimit.None, () => rewards++);
        Assert.Equal((1, 1), (rewards, GameData.PlayerInfo.Achi_WatchVideoCount));
        Assert.Equal("广告加载中,请稍后再试!", game.Toast);
    }

    [Fact]
    public void ARefusedVideoSpendsNoTicketAndCountsForNothing()
    {
        using var game = TestGame.Quiet();
        GameData.GuanYingQuanCountChange(true, 2);
        var rewards = 0;
        var once = new VideoLimit(() => rewards >= 1, "今日次数已用完");
        ADManager.ShowRwAd("box_qt_video", once, () => rewards++);
        ADManager.ShowRwAd("box_qt_video", once, () => rewards++);
        Assert.Equal((1, 1, 1), (rewards, GameData.PlayerInfo.GuanYingQuanCount, GameData.PlayerInfo.Achi_WatchVideoCount));
        Assert.Equal("今日次数已用完", game.Toast);
    }

    [Fact]
    public void BondsPayForAVideoAtMostOnceInTheTimeThatItWouldLast()
    {
        using var game = TestGame.Quiet();
        var bonds = StaticData.Rows<JiBanList>()
            .Where(bond => bond.BuffType is (int)JibanBuffType.vedioGold or (int)JibanBuffType.VedioDiamond).ToArray();
        GameData.PlayerInfo.UnLockJibanList.AddRange(bonds.Select(bond => bond.ID));
        var gold = BigInteger.Parse(GameData.PlayerInfo.Gold);
        foreach (var (wait, times) in ((double, int)[])[(0, 1), (1, 1), (28, 1), (2, 2)])
        {
            game.Run(wait);
            ADManager.ShowRwAd("商城", "英雄签", VideoLimit.None, static () => { });
            // As the bonds' texts promise: an hour's gold, and so much premium currency.
            Assert.Equal(times * Goods.GetGold(2) / 2, BigInteger.Parse(GameData.PlayerInfo.Gold) - gold);
            Assert.Equal(times * Tools.ToInt(bonds[1].parameter1), GameData.Diamond);
        }
    }

    [Fact]
    public void AnOrderIsKeptUntilItsGoodsAreGiven()
    {
        using var game = new TestGame();
        GameData.SavePlayerId("259918");
        string? order = null;
        NetManager.Instance.Pay("19999", 1, 600, "", data => order = (string?)JsonNode.Parse(data)!["order_id"], null);
        game.Run(0.2);
        GameData.RecordLostPayOrderID(order!);
        Payments.CheckLostOrder();
        game.Run(0.2);
        Assert.Equal(order, GameData.PlayerInfo.LostOrderID);
        game.ClaimError(order!);
    }
}
