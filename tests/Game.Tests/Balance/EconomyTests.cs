/*
 * Holds the balance tables to their goals by letting a simulated player live through them.
 * Playthrough.Of plays one seeded game and records milestones, evenings and journeys, and the
 * first two tests judge several such games together, so that one unlucky seed doesn't decide. The
 * others need no playthrough of their own here: they look at offers, at the arena's pay per day,
 * and at what each pillar of progress contributes.
 */
using Shanmen.Game.Balance;

namespace Shanmen.Game.Tests;

/// <summary>What the tables are fitted for, as the simulated player lives it. After a change of the balance: tools/Balance, fit.</summary>
public sealed class EconomyTests
{
    /// <summary>
    /// In the order in which they open: the test subtracts each one's time from the next one's, so
    /// an entry out of place gives a negative gap and fails.
    /// </summary>
    static readonly FunctionType[] withTutorial =
    [
        FunctionType.SoldierUpgrade, FunctionType.SoldierUnlock2, FunctionType.SoldierManage, FunctionType.Shop, FunctionType.Hero,
        FunctionType.Forge, FunctionType.Map, FunctionType.TrainingSpeedUp, FunctionType.Risk, FunctionType.Arena, FunctionType.Drill,
        FunctionType.Things,
    ];

    static Tables Sheets => Tables.Of(TestGame.Content);

    [Fact]
    public void TheFirstDayKeepsItsPace()
    {
        // Luck moves single games by a quarter, so it is the middle one of five that counts.
        var games = Enumerable.Range(1, 5).Select(seed => Playthrough.Of(TestGame.Content, seed, until: 75)).ToList();
        // Sorts the five values and takes index 2, the third. Each question is sorted anew, so
        // different games may supply the answers.
        double Middle(Func<Playthrough, double> of) => games.Select(of).Order().ElementAt(games.Count / 2);
        // The first milestone belongs to level 2, so level 10 is at index 8. Level 1 has no entry
        // and would throw.
        static double Reached(Playthrough game, int level) => game.Milestones[level - 2].Minutes;

        Assert.InRange(Middle(game => Reached(game, 10)), 8, 12);
        Assert.InRange(Middle(game => Reached(game, 30)), 42, 70);
        Assert.InRange(Middle(game => game.FirstRetreat!.Value), 120, 185);
        Assert.InRange(Middle(game => game.Player.LongestIdle), 0, 45);
        foreach (var (before, next) in withTutorial.Zip(withTutorial.Skip(1)))
            Assert.True(Middle(game => Reached(game, FightGame.OpensAt(next)) - Reached(game, FightGame.OpensAt(before))) >= 2,
                $"{next} opens within two minutes after {before}.");
        Assert.All(Sheets.Rows<LevelInfo>().Take(19).CountBy(level => level.BossID), boss => Assert.InRange(boss.Value, 1, 2));
    }

    [Fact]
    public void TheWholeGameTakesTwoToFourWeeks()
    {
        var games = Enumerable.Range(1, 3).Select(seed => Playthrough.Of(TestGame.Content, seed)).ToList();
        var cards = Sheets.Rows<EctypeGradeInfo>();
        // One game in three may be unlucky.
        void Mostly(string goal, Func<Playthrough, Evening, bool> holds) =>
            Assert.True(games.Count(game => holds(game, game.Evenings[^1])) >= 2, $"Not met: {goal}.");

        // Index 299 is the moment level 300 is passed, counted as in Reached above. A game that
        // never got there yields null, which fails the range.
        Mostly("level 300 in two to four weeks", (game, _) => game.Milestones.ElementAtOrDefault(299)?.Day is >= 14 and <= 28);
        Mostly("the arena's top and the last dungeon by then",
            (game, end) => end.Day <= 28 && game.Player.Arena.IsOnTop && end.Dungeons == cards.Length);
        Mostly("all heroes", (_, end) => end.Heroes == Sheets.Rows<HeroInfo>().Length);
        // Compares each evening with the next; standing still is allowed only at the last level.
        Mostly("a new best level every day", (game, _) =>
            game.Evenings.Zip(game.Evenings.Skip(1)).All(days => days.Second.Level > days.First.Level || days.First.Level == Levels.Count));
        Mostly("two hours away pay like twenty minutes of play", (game, _) => game.Milestones.All(level => level.Away >= 20));
        // Zip pairs by position and stops at the shorter list, so a dungeon without an entry is
        // not judged here; the goal above that counts dungeons covers it.
        Mostly("dungeons are finished within the levels on their cards", (game, _) =>
            cards.Zip(game.Journeys.ClearedAt, (card, level) => level >= card.FloorLevel && level <= card.UpperLevel).All(holds => holds));
        Mostly("machines, bonds, stars and ore still buy something after a week", (game, end) =>
        {
            // The seventh evening. All four counts must have grown since then, not just one.
            var week = game.Evenings[6];
            return end.Machines > week.Machines && end.Bonds > week.Bonds && end.Stars > week.Stars && end.GearLevel > week.GearLevel;
        });
    }

    [Fact]
    public void NoOfferIsATrapAndNoRewardWorthless() => Assert.Empty(new OffersReport(TestGame.Content).Poor);

    [Fact]
    public void AHigherStageOfTheArenaNeverPaysLessADay()
    {
        using var app = new App(TestGame.Content);
        foreach (var rank in (int[])[1, 3, 10, 20, 50, 100])
            foreach (var kind in (GoodsKind[])[GoodsKind.Ingots, GoodsKind.Prestige, GoodsKind.Box])
            {
                // Stages last differently long, so the pay is divided by their days: 300 in three
                // days equals 100 in one.
                var daily = ArenaLadder.Stages.Select((stage, i) => Paid(i + 1, rank, kind) / stage.Days).ToList();
                // A list equal to its sorted self never falls, while equal neighbours pass.
                Assert.Equal(daily.Order(), daily);
            }

        // Adds the season's award to the rank awards of this rank and all worse ones: rank 10 also
        // collects the rows starting at 20 or 50, and rank 1 collects them all.
        static double Paid(int stage, int rank, GoodsKind kind) =>
            Seasons.GetAwardList(rank, stage)
            .Concat(Seasons.GetArenaRankAwardInfo(stage).Where(row => row.StartLv >= rank).SelectMany(row => row.ToGoods()))
            .Where(goods => goods.Kind == kind).Sum(goods => (double)goods.Count);
    }

    [Fact]
    public void EveryPillarMattersAndNoneCarriesTheGame()
    {
        Suite.SkipUnlessLong();
        var comparison = new Comparison(TestGame.Content);
        // Bounded from both sides: a pillar must be missed when left out, yet must not get far
        // when it is the only one.
        foreach (var pillar in Comparison.Pillars)
        {
            Assert.True(comparison.Without(pillar).Factor >= 1.1, $"Leaving out {pillar} costs less than a tenth more time.");
            Assert.True(comparison.LevelAlone(pillar) < Comparison.Goal / 2, $"{pillar} alone carries half the game.");
        }
    }
}
