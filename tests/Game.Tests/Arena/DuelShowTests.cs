/*
 * Plays arena duels on the real page and checks that the show ends as it was told to. LineUp draws
 * a random line-up, Side turns it into what the page takes, and Init receives both sides, the
 * winner and a callback for the end. The tests then run the game's clock until that callback has
 * come, and read the result from Duel and the page's texts.
 */
namespace Shanmen.Game.Tests;

public sealed class DuelShowTests
{
    const string Page = "UIArenaAnimPanel";

    static ArenaManager Duel => UIManager.Instance.GetBase<UIArenaAnimPanel>()!.Get<ArenaManager>()!;

    /// <summary>As it comes from a stranger. Few powers, so that there are ties; the last is the largest that is believed.</summary>
    static ArenaBattleData LineUp(Random random, int fewestHeroes)
    {
        string[] powers = ["100", "200", "300", new('9', 60)];
        var lineUp = new ArenaBattleData();
        // The upper bound is exclusive, so at most three heroes are drawn. An ID drawn twice is
        // dropped by LineUps.Read, which can leave fewer.
        foreach (var _ in Enumerable.Range(0, random.Next(fewestHeroes, 4)))
            lineUp.heroInfoItems.Add(new() { heroID = random.Next(1, 13), Grade = random.Next(15, 25), starLevel = random.Next(2, 4) });
        foreach (var kind in Enumerable.Range(1, 8).Where(_ => random.Next(3) > 0))
        {
            lineUp.soldierInfo.Add(new() { ID = kind, Grade = 1 });
            lineUp.soldierBattle.Add(powers[random.Next(powers.Length)]);
            lineUp.soldierSkinInfo.Add(random.Next(121));
        }
        return LineUps.Read(LineUps.Write(lineUp));
    }

    static ArenaPlayerData Side(ArenaBattleData lineUp) => DuelSides.GetArenaPlayerData(new() { name = "侠", rank = 50 }, lineUp);

    /// <summary>
    /// Adding one turns "greater" into "greater or equal" for whole numbers: 200 against 200 counts
    /// for the side that wins ties and not for the other. Exactly one side may be given the ties,
    /// or a lane counts twice or not at all.
    /// </summary>
    static int Lanes(ArenaPlayerData side, ArenaPlayerData other, bool winsTies) => side.arenaSoldierDatas.Count(own =>
        own.attackValue + (winsTies ? 1 : 0) > other.arenaSoldierDatas.Find(one => one.id == own.id).attackValue);

    /// <summary>
    /// One page plays them all, as in the game. Every fifth is turned round: the show strikes at other moments than the
    /// decision does, so its winner must stand even where he is the weaker one.
    /// </summary>
    [Fact]
    public void EveryShowEndsWithTheDecidedWinner()
    {
        using var game = new TestGame();
        var random = new Random(1);
        for (var shows = 0; shows < (Suite.IsLong ? 1250 : 20); shows++)
        {
            var player = LineUp(random, fewestHeroes: 1);
            var rival = LineUp(random, fewestHeroes: 0);
            // A rival without heroes has nobody who could be left standing, so such a duel is not
            // turned.
            var isTurned = shows % 5 == 4 && rival.heroInfoItems.Count > 0;
            // The inequality works as an exclusive or: it flips the decision when the show is
            // turned and keeps it otherwise.
            var leftWins = DuelDecision.ChallengerWins(player, rival) != isTurned;
            var left = Side(player);
            var right = Side(rival);
            var hasEnded = false;
            var page = UIManager.Instance.ShowPopUp<UIArenaAnimPanel>();
            page.Init(left, right, leftWins ? WinnerCamp.Left : WinnerCamp.Right, () => hasEnded = true);
            game.RunUntil(() => Duel.isCompete, 5, "The start");
            // Tapped in the first show only; the check below holds in all shows, so the chosen
            // speed must outlast the page's hiding.
            if (shows == 0) game.Tap(Page + "/speedUpBtn");
            Assert.Equal("X4", game.Text(Page + "/speedText"));
            game.RunUntil(() => hasEnded, 60, $"The end of show {shows}");
            Assert.Equal((leftWins, !leftWins), (Duel.heroRace.AnyStands(CompeteCamp.Left), Duel.heroRace.AnyStands(CompeteCamp.Right)));
            // Each lane won is worth ten percent, so three lanes read "+30%". Ties go to the
            // right, as the decision gives them to the rival.
            Assert.Equal($"+{10 * Lanes(left, right, winsTies: false)}%", game.Text(Page + "/buffLText"));
            Assert.Equal($"+{10 * Lanes(right, left, winsTies: true)}%", game.Text(Page + "/buffRText"));
            page.Hide();
            Assert.Empty(page.Node.All<PooledEffect>());
        }
    }

    [Fact]
    public void ALaneWithoutAnyPowerHoldsNobodyUp()
    {
        using var game = new TestGame();
        var lineUp = LineUp(new Random(1), fewestHeroes: 1);
        var hasEnded = false;
        // Set after LineUps.Read, and the same for both sides, so no lane can be settled by its
        // blows and the show must still come to its end.
        lineUp.soldierBattle = lineUp.soldierBattle.ConvertAll(static _ => "0");
        UIManager.Instance.ShowPopUp<UIArenaAnimPanel>().Init(Side(lineUp), Side(lineUp), WinnerCamp.Right, () => hasEnded = true);
        game.RunUntil(() => hasEnded, 30, "The end");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void GivingUpSlowsTheGameForThreeSecondsOrUntilThePageIsLeft(bool leaves)
    {
        using var game = new TestGame();
        var random = new Random(2);
        var hasEnded = false;
        var page = UIManager.Instance.ShowPopUp<UIArenaAnimPanel>();
        page.Init(Side(LineUp(random, 1)), Side(LineUp(random, 1)), WinnerCamp.Left, () => hasEnded = true);
        game.Run(5);
        game.Tap(Page + "/jumpBtn");
        Assert.Equal("此功能为月卡特权，您暂未开通月卡", game.Toast);
        game.Tap(Page + "/giveUpBtn");
        game.Run(2.8);
        Assert.False(hasEnded);
        if (leaves) page.Hide();
        // Together with the 2.8 seconds above this passes the three-second mark. The last check
        // then shows that the clock keeps its normal pace again, whether the duel ended or the
        // page was left.
        game.Run(0.4);
        var before = game.App.Clock.Time;
        game.Run(1);
        Assert.Equal(!leaves, hasEnded);
        Assert.Equal(1, game.App.Clock.Time - before, 2);
    }
}
