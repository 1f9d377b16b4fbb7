/*
 * Compares the player's purse before and after a kill, first for an ordinary enemy and then for
 * the boss under a gold boost. The purse must change at once, while the event that announces it
 * follows about a second later.
 */
using System.Numerics;
using static Shanmen.Game.Tests.FightGame;

namespace Shanmen.Game.Tests;

public class RewardOfKillTests
{
    [Fact]
    public void AKillPaysAtOnceAndShowsItWhenTheCoinsArrive()
    {
        using var game = Start(level: 2);
        var player = GameData.PlayerInfo;
        var level = StaticData.GetInfo<LevelInfo>(2)!;
        var announced = 0;
        EventSystem.Register(Const.Event_GoldChange, _ => announced++);

        // An ordinary enemy leaves no stones and no books.
        Assert.Equal((Gold(level.Monster_Gold_xz), level.M_Exp, 0, 0), Paid());
        game.Run(0.8);
        Assert.Equal(0, announced);
        game.Run(0.3);
        Assert.Equal(1, announced);

        game.MeetBoss();
        // A gold boost doubles what the boss pays.
        GameData.SetGetGoldMultiple(2);
        GameData.AddGetGoldDoubleTime(60);
        var (gold, exp, stones, books) = Paid();
        // The gold is rounded down before it is doubled, as the expected value is.
        Assert.Equal((2 * Gold(level.Monster_Gold_xz * level.Boss_Gold_xz), 2 * level.M_Exp, 1), (gold, exp, stones));
        Assert.InRange(books, 1, 20);

        // At a factor of 1 this is e^0.286 × 43.886 ≈ 58.4, and the conversion cuts it to 58.
        BigInteger Gold(double factor) => new(Math.Exp(2 * 0.143f) * 43.886 * factor);

        (BigInteger, int, int, int) Paid()
        {
            var gold = BigInteger.Parse(player.Gold);
            var exp = player.Exp;
            var stones = player.ForgeStoneCount;
            var books = player.HeroUpLevelDebris;
            Kill();
            return (BigInteger.Parse(player.Gold) - gold, player.Exp - exp, player.ForgeStoneCount - stones,
                player.HeroUpLevelDebris - books);
        }
    }
}
