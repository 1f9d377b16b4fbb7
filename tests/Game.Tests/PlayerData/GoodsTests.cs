/*
 * Turns reward rows of the game's tables into Goods, pays them into a running test game and
 * compares the lines shown with the changes in the record. The first test takes its goods from
 * AllRewards and pays one after another into the same record; the other two pay chosen goods with
 * known results. Goods.Pay works on the static GameData, so a test creates its TestGame before it
 * pays or reads anything.
 */
using System.Numerics;
using System.Text.Json;

namespace Shanmen.Game.Tests;

public class GoodsTests
{
    /// <summary>
    /// The spreads run every conversion at once, so a row that throws here fails the test before
    /// anything is paid. Rows of WorldStage come in twice, the second time only where a timed
    /// reward is set.
    /// </summary>
    static IEnumerable<Goods> AllRewards() =>
    [
        .. StaticData.Rows<ShopList_Libao>().SelectMany(row => row.ToGoods()),
        .. StaticData.Rows<ShopLibaoGoods>().SelectMany(row => row.ToGoods(bodyID: 3)),
        .. StaticData.Rows<ShouChongAwardInfo>().SelectMany(row => Enumerable.Range(0, 3).SelectMany(row.ToGoods)),
        .. StaticData.Rows<ShopList_XiaKeStore>().Select(row => row.ToGoods(drawn: 7)),
        .. StaticData.Rows<ShopBox>().Select(row => row.ToGoods()),
        .. StaticData.Rows<Sign>().Select(row => row.ToGoods()),
        .. StaticData.Rows<WorldStage>().Select(row => row.ToGoods()),
        .. StaticData.Rows<WorldStage>().Where(row => row.TimeRewardType != 0).Select(row => row.ToTimedGoods()),
        .. StaticData.Rows<Task>().Select(row => row.ToGoods()),
        .. StaticData.Rows<Achievements>().Select(row => row.ToGoods()),
        .. StaticData.Rows<MainTask>().Select(row => row.ToGoods()),
        .. StaticData.Rows<EctypePointNumReward>().Select(row => row.ToGoods()),
        .. StaticData.Rows<EctypeRewordInfo>().SelectMany(row => row.ToGoods()),
        .. StaticData.Rows<ArenaAwardInfo3>().SelectMany(row => row.ToGoods()),
        .. StaticData.Rows<ArenaRankAwardInfo3>().SelectMany(row => row.ToGoods()),
        .. StaticData.Rows<ArenaBattleAwardInfo>().SelectMany(row => row.ToGoods()),
        .. StaticData.Rows<RankStoreGoodsList>().Select(row => row.ToGoods()),
    ];

    [Fact]
    public void EveryKindOfRewardInTheTablesHasAPictureAndChangesTheRecord()
    {
        using var game = TestGame.Quiet();
        GameData.SetForgeMaxStoneCount(10);
        // Amounts are ignored: of two rows with the same kind and parameter only the first is
        // paid.
        foreach (var goods in AllRewards().DistinctBy(goods => (goods.Kind, goods.Parameter)))
        {
            // Taken anew for each reward, because earlier payments stay in the record.
            var before = JsonSerializer.Serialize(GameData.PlayerInfo, RecordJson.Options);
            StoreOneGoods[] lines = [goods.Line(), goods.Pay(GoodsSource.Store)];
            Assert.All(lines, line => Assert.True(Sprites.Of(TestGame.Content).Find(line.Sprite) is not null, $"{goods}: {line.Sprite}"));
            Assert.True(before != JsonSerializer.Serialize(GameData.PlayerInfo, RecordJson.Options), $"{goods} paid nothing");
        }
    }

    [Fact]
    public void GearIsNewOrBetterOrFragmentsOfTheRowThatCame()
    {
        using var game = TestGame.Quiet();
        var player = GameData.PlayerInfo;
        StoreOneGoods Pay(int row) => new Goods(GoodsKind.Weapon, 1, row).Pay(GoodsSource.Store);

        Assert.Equal(Gain.New, Pay(8).Gain);
        // A level that no new piece would have, so that the last assertion can tell an improved
        // weapon from a replaced one.
        player.soldierWeaponList[6].level = 7;
        var worse = Pay(7);
        // The number of fragments comes from row 7, the one that came, not from the better weapon
        // already held.
        var fragments = StaticData.GetInfo<SoldierArms>(7)!.Patch_get;
        Assert.Equal((Gain.Fragments, "武器碎片", fragments), (worse.Gain, worse.name, (int)worse.count));
        Assert.Equal((fragments, 3), (player.Horcrux_arms, player.soldierWeaponList[6].quality));
        Assert.Equal(Gain.Better, Pay(9).Gain);
        Assert.Equal((4, 7), (player.soldierWeaponList[6].quality, player.soldierWeaponList[6].level));
    }

    [Fact]
    public void HoursAreShownBeforeAndTheirGoldAfterPaying()
    {
        using var game = TestGame.Quiet();
        // The 3 passed here comes out as two hours, in the text and in the gold.
        var threeHours = Rewards.OfArena((int)ArenaAwardType.Gold, 3);
        // Gold is kept as text and may outgrow any fixed integer, hence BigInteger; it must be
        // read before the payment.
        var held = BigInteger.Parse(GameData.PlayerInfo.Gold);
        Assert.Equal("2小时", threeHours.Line().CountText);
        Assert.Equal(Goods.GetGold(2), threeHours.Pay(GoodsSource.Arena).count);
        Assert.Equal(held + Goods.GetGold(2), BigInteger.Parse(GameData.PlayerInfo.Gold));
    }
}
