namespace Shanmen.Game.Tests;

public sealed class SkinShopTests
{
    const string FirstSkin = "UISkinShopPop/SkinShelf/UISkinShopItem/buy";

    static PlayerInfo Player => GameData.PlayerInfo;

    static TreasureData Treasures => TreasureCtro.TreasureData;

    static TestGame InShop(int goods)
    {
        var game = new TestGame(player: player =>
        {
            MidGame.Fill(player);
            player.EctypeData.EctypeGoodsCount = new() { XiaKeLing = goods, JuanZhou = goods };
        });
        game.Run(2);
        UIManager.Instance.HideAllPopUp();
        UISkinShopPop.Open();
        game.Run(1);
        return game;
    }

    [Fact]
    public void ASkinIsBoughtQualityByQualityUntilItIsSoldOut()
    {
        using var game = InShop(100_000);
        var owned = Player.soldierBodyList[1].quality;
        var price = StaticData.GetInfoList<ShopSkin>().Take(Qualities.Highest).Skip(owned).Sum(static row => row.MS_quantity);
        UIManager.Instance.GetBase<UISkinShopPop>()!.ShowSkins();
        for (var quality = owned + 1; quality <= Qualities.Highest; quality++)
        {
            game.TapAndWait(FirstSkin, "UISkinShopSurePop/buy");
            Assert.Equal(Qualities.Word(quality), game.Text("UISkinAwardPop/quality"));
            Assert.Equal(quality < Qualities.Highest, game.Shows("UISkinAwardPop/laterHint"));
            game.TapAndWait("UISkinAwardPop/wear");
        }
        game.TapAndWait(FirstSkin);
        Assert.False(game.Shows("UISkinShopSurePop"));
        Assert.Equal((Qualities.Highest, true), (Player.soldierBodyList[1].quality, Player.soldierBodyList[1].isUsed));
        Assert.Equal($"{100_000 - price}", game.Text("UISkinShopPop/scrollText"));
    }

    [Theory]
    [InlineData("所需兑换材料不足，请前往闯荡", FirstSkin, "UISkinShopSurePop/buy")]
    [InlineData("侠客令不足，前往闯荡", "UISkinShopPop/boxItem/buy")]
    [InlineData("侠客令不足", "UISkinShopPop/BuyBtn", "DebirsBuySurePop/BuyBtn")]
    public void WhoHasTooLittleGetsNothing(string toast, params string[] taps)
    {
        using var game = InShop(1);
        var before = Owned();
        if (taps[0] == FirstSkin) UIManager.Instance.GetBase<UISkinShopPop>()!.ShowSkins();
        game.TapAndWait(taps);
        Assert.Equal(toast, game.Toast);
        Assert.Equal(before, Owned());

        static object Owned() => (Player.EctypeData.EctypeGoodsCount, Player.soldierBodyList[1].quality, Player.WaitingDraws.Count,
            Treasures.TreasureInfo.Values.Sum(static treasure => treasure.Debirs));
    }

    [Fact]
    public void ABoxOpensWhenItsReceiptIsClosed()
    {
        using var game = InShop(1000);
        game.TapAndWait("UISkinShopPop/boxItem/buy", "UICongarGetPop/yesBtn");
        Assert.True(game.Shows("UIOpenBoxPop"));
        Assert.Equal(1000 - StaticData.Rows<ShopBox>()[0].Cost, Player.EctypeData.EctypeGoodsCount.XiaKeLing);
    }

    [Fact]
    public void FragmentsThatNobodyNeedsSaySo()
    {
        using var game = InShop(1000);
        foreach (var treasure in Treasures.TreasureInfo.Values.Where(static treasure => !treasure.IsLock))
            while (treasure.FreeUpTreasure()) { }
        UIManager.Instance.HideAllPopUp();
        UISkinShopPop.Open();
        game.Run(1);
        Assert.EndsWith("(已满级)", game.Text("UISkinShopPop/UITreasureStoreItem/NameTF"));
        game.TapAndWait("UISkinShopPop/BuyBtn");
        Assert.EndsWith("(已满级)", game.Text("DebirsBuySurePop/NameTF"));
    }

    [Fact]
    public void FragmentsAreSoldOnceAndComeAnewFiveTimesAndAtMidnight()
    {
        using var game = InShop(1000);
        var row = StaticData.GetInfo<TreasureStoreInfo>(Treasures.TreasureStoreItemDatas![0].ID)!;
        var held = Treasures.TreasureInfo[row.DebirsID].Debirs;
        game.TapAndWait("UISkinShopPop/BuyBtn", "DebirsBuySurePop/BuyBtn", "UICongarGetPop/yesBtn", "UISkinShopPop/BuyBtn");
        Assert.False(game.Shows("DebirsBuySurePop"));
        Assert.Equal((held + row.Num, 1000 - row.Price),
            (Treasures.TreasureInfo[row.DebirsID].Debirs, Player.EctypeData.EctypeGoodsCount.XiaKeLing));

        var sets = new HashSet<object>();
        for (var taps = 0; taps < 7; taps++)
        {
            game.TapAndWait("UISkinShopPop/RefreshBtn");
            sets.Add(Treasures.TreasureStoreItemDatas);
        }
        Assert.Equal(5, sets.Count);

        game.App.RegainFocus(TimeUtil.Day);
        game.Run(2);
        Assert.DoesNotContain(Treasures.TreasureStoreItemDatas, sets);
        Assert.True(game.Find("UISkinShopPop/RefreshBtn")!.Get<Button>()!.Interactable);
    }
}
