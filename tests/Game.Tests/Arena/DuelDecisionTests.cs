/*
 * Pins how an arena duel is decided. DuelDecision.ChallengerWins is tried on bare attack values
 * and on whole line-ups, where the soldier kinds count as well. LineUps.Read, which turns a
 * stranger's JSON into such a line-up, is checked for what it drops and what it corrects.
 */
using System.Numerics;

namespace Shanmen.Game.Tests;

public sealed class DuelDecisionTests
{
    /// <summary>
    /// A draw is lost by the challenger, even with nobody on either side. A hero of 100 beats three
    /// of 30 but not 30, 30 and 45.
    /// </summary>
    [Theory]
    [InlineData(new[] { 100 }, new[] { 100 }, false)]
    [InlineData(new[] { 101 }, new[] { 100 }, true)]
    [InlineData(new[] { 100 }, new[] { 30, 30, 30 }, true)]
    [InlineData(new[] { 100 }, new[] { 30, 30, 45 }, false)]
    [InlineData(new int[0], new int[0], false)]
    [InlineData(new[] { 2_000_000_000 }, new[] { 1 }, true)]
    public void HeroesTradeBlowsAtTheSameTime(int[] player, int[] rival, bool wins) => Assert.Equal(wins,
        DuelDecision.ChallengerWins(player.Select(attack => (BigInteger)attack), rival.Select(attack => (BigInteger)attack)));

    /// <summary>Both have the same hero, so the side with more kinds wins. Powers are by kind; -1 is a kind that the side lacks.</summary>
    [Theory]
    [InlineData(new long[] { 10_000_000_000 }, new long[] { 9 }, true)]
    [InlineData(new long[] { 5, 5, 6 }, new long[] { 5, 5, 5 }, false)]
    [InlineData(new long[] { 0, 0, 1 }, new long[] { -1, -1, 9 }, true)]
    [InlineData(new long[] { 9, -1, -1 }, new long[] { 1, 1, 1 }, false)]
    public void KindsWonStrengthenTheHeroes(long[] player, long[] rival, bool wins)
    {
        using var game = TestGame.Quiet();
        Assert.Equal(wins, DuelDecision.ChallengerWins(LineUp(player), LineUp(rival)));

        // Both lists skip the same entries, so each power stays beside its kind. With { 0, 0, 1 }
        // against { -1, -1, 9 } the challenger takes two kinds of three, as even a power of 0
        // beats a missing kind.
        static ArenaBattleData LineUp(long[] powers) => new()
        {
            soldierInfo = [.. powers.Index().Where(kind => kind.Item >= 0).Select(kind => new PlantInfo { ID = kind.Index + 1 })],
            soldierBattle = [.. powers.Where(power => power >= 0).Select(power => $"{power}")],
            heroInfoItems = [new() { heroID = 3, Grade = 10, starLevel = 2 }],
        };
    }

    [Fact]
    public void AStrangersLineUpKeepsOnlyWhatTheGameKnows()
    {
        using var game = TestGame.Quiet();
        var lineUp = LineUps.Read("""
            {"soldierInfo": [null, {"ID": 9}, {"ID": 1, "Grade": -4}, {"ID": 1}, {"ID": 2}, {"ID": 3}, {"ID": 4}],
             "soldierBattle": ["1", "1", "70", "80", "-5", "90"], "soldierSkinInfo": [0, 0, 2, 0, 0, 2],
             "heroInfoItems": [null, {"heroID": 99}, {"heroID": 3, "Grade": 99999, "starLevel": 0}, {"heroID": 3},
                               {"heroID": 4, "starLevel": 77}, {"heroID": 5}, {"heroID": 6}]}
            """);
        // Dropped are null, the unknown 9, the second 1, the negative power, and kind 4, whose
        // index has no power. Skin 2 stays on kind 1 but becomes 0 on kind 3.
        Assert.Equal([(1, "70", 2), (3, "90", 0)],
            lineUp.soldierInfo.Select(kind => kind.ID).Zip(lineUp.soldierBattle, lineUp.soldierSkinInfo));
        // The list ends at three valid heroes, so hero 6 is left out. Stars of 0 or none become 1,
        // and 77 becomes 5.
        Assert.Equal([(3, 1), (4, 5), (5, 1)], lineUp.heroInfoItems.Select(hero => (hero.heroID, hero.starLevel)));
        Assert.InRange(lineUp.heroInfoItems[0].Grade, 1, 100);
        foreach (var text in (string[])["", "null", """{"soldierInfo": 3}""", """{"soldierInfo": null, "heroInfoItems": null}"""])
            Assert.Empty(LineUps.Read(text).heroInfoItems);
    }
}
