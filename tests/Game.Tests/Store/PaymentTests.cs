using System.Text.Json.Nodes;
using static Shanmen.Game.Tests.Shopper;

namespace Shanmen.Game.Tests;

public class PaymentTests : TestsOnDisk
{
    [Fact]
    public void EachPackGivesWhatItShowsAndTwiceThatTheFirstTime()
    {
        using var game = Enter();
        Assert.Equal(5, Tiles<IngotTile>().Length);
        foreach (var tile in Tiles<IngotTile>())
            foreach (var times in (int[])[2, 1])
            {
                var ingots = GameData.Diamond;
                var paid = Player.RechargeCount;
                Assert.Equal(times == 2, tile.Node.Seek("ShouChong")!.Active);
                game.Tap(tile);
                Assert.Equal(times * int.Parse(tile.Words("amount")), GameData.Diamond - ingots);
                Assert.Equal($"¥{Player.RechargeCount - paid}", tile.Words("price"));
                game.TakeGoods();
            }
    }

    [Fact]
    public void TheDesktopsNoticeLeavesTheStoresOwnToastStanding()
    {
        using var game = TestGame.Quiet();
        Payments.Pay(10001, 6, "礼包", static () => UIStoreTipsPop.Say("购买成功"));
        Assert.Equal(("购买成功\n单机游玩不收费，已直接发放", 6), (game.Toast, Player.RechargeCount));
    }

    [Fact]
    public void ALateAnswerGivesItsOwnGoodsOnce()
    {
        using var game = Enter();
        var host = new SlowHost();
        ADManager.Instance.Host = host;
        var packs = Tiles<IngotTile>();
        game.Tap(packs[0]);
        game.Tap(packs[0]);
        game.Run(3.1);
        Assert.StartsWith("支付失败", game.Toast);
        game.Tap(packs[4]);
        Assert.Equal([2800, 64800], host.Asked.Select(asked => asked.Fen));

        host.Asked[0].Succeed();
        host.Asked[0].Succeed();
        host.Asked[1].Fail();
        Assert.Equal((Ingots + 1000, 28), (GameData.Diamond, Player.RechargeCount));
    }

    [Fact]
    public void AnOrderThatWasCutOffIsGivenAtTheNextStartAndOnlyThen()
    {
        using var game = Enter(folder);
        ADManager.Instance.Host = new SlowHost();
        GameData.SavePlayerId("259918");
        string? order = null;
        NetManager.Instance.Pay("102", 1, 6800, "", data => order = data, null);
        game.RunUntil(() => order is not null);
        Payments.PaySucceedAction(order!, 68, "");
        Assert.Equal($"{JsonNode.Parse(order!)!["order_id"]}", Player.LostOrderID);
        GameData.SaveDataImmediate(isAsync: false);
        for (var start = 0; start < 2; start++)
        {
            game.KillAndRestart();
            game.Run(1);
            Assert.Equal((Ingots + 2400, 68, null), (GameData.Diamond, Player.RechargeCount, Player.LostOrderID));
            GameData.SaveDataImmediate(isAsync: false);
        }
    }

    [Theory]
    [InlineData(1000, false, 1), InlineData(1000, true, 2), InlineData(2500, false, 3), InlineData(20000, true, 5)]
    public void WhoIsShortIsOfferedTheClosestPack(int missing, bool bonusesUsed, int pack)
    {
        using var game = TestGame.Quiet();
        Array.Fill(Player.YuanbaoShouChongDouble, bonusesUsed);
        Assert.Equal(pack, IngotPack.Covering(missing).Number);
    }

    [Fact]
    public void TooFewIngotsTakeAndCountNothingAndLeadToATopUp()
    {
        using var game = Enter(player: static player =>
            player.NowMissionIndex = StaticData.Rows<MainTaskEarly>().Last(task => task.MainTaskTypes == "商城侠客抽签").MainTaskID);
        GameData.Diamond = 1;
        game.Tap(Tiles<StoreBoxItem>()[1], "DimondBtn");
        game.Run(0.4);
        game.Tap("UIYuanbaoGetPop/closeBtn");
        game.Tap(UIStorePanel.Instance.heroDraws.getHaojieBtn);
        game.Run(0.4);
        Assert.Equal((1, 0, 0, 0), (GameData.Diamond, Player.BYBoxCount_Day, Player.NowMissionCount, Player.GetHaoJieJumpTime));
        game.Tap("UIYuanbaoGetPop/buyBtn");
        Assert.Equal(1001, GameData.Diamond);
        Assert.True(game.Shows(GoodsPop) && !game.Shows("UIYuanbaoGetPop"));
    }

    [Fact]
    public void TheMonthCardPaysOnceADayForThirtyDaysInStoreAndPopUp()
    {
        const string Offer = "UIYueKaPop/yuekaBuyBtn";
        using var game = Enter();
        game.Tap(Panel + "/toggle2");
        game.Tap(Panel + "/yuekaBuyBtn");
        game.TakeGoods();
        Assert.Equal((Ingots + 600, 150, 28), (GameData.Diamond, Player.MagicPower, Player.RechargeCount));
        Assert.Equal("剩余：30天", game.Text(Panel + "/residueTime"));
        Assert.True(game.Shows(Panel + "/monthCardRedPoint"));
        game.Tap(Panel + "/yuekaBuyBtn");
        game.TakeGoods();
        game.Tap(Panel + "/yuekaBuyBtn");
        Assert.Equal((Ingots + 780, 3), (GameData.Diamond, Player.GuanYingQuanCount));
        Assert.EndsWith("今日已领取", game.Toast);

        // The pop-up knows of the new day without the store.
        game.Tap("UIMainPanel/battle");
        game.Wait(TimeUtil.Day);
        game.Tap("UIGamePanel/yueKaJumpBtn");
        game.Run(0.4);
        Assert.False(game.Shows("UIYueKaPop/noCharge"));
        game.Tap(Offer);
        game.TakeGoods();
        game.Tap(Offer);
        Assert.Equal((Ingots + 960, 6), (GameData.Diamond, Player.GuanYingQuanCount));

        // Its privileges end by themselves, the card itself where the player sees it.
        UIManager.Instance.HideAllPopUp();
        game.Wait(29 * TimeUtil.Day);
        Assert.Equal((100, true), (GameData.MostMagicPower, Player.isYuekaVIP));
        game.Tap("UIGamePanel/yueKaJumpBtn");
        Assert.Equal(("未激活", false), (game.Text("UIYueKaPop/residueTime"), Player.isYuekaVIP));
        Assert.True(game.Shows("UIYueKaPop/noCharge"));
    }
}
