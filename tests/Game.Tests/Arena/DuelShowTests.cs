using Shanmen.Game.Arena;

namespace Shanmen.Game.Tests;

public sealed class DuelShowTests
{
    const string Page = "UIArenaAnimPanel";

    static ArenaManager Duel => UIManager.Instance.GetBase<UIArenaAnimPanel>()!.Get<ArenaManager>()!;

    static ArenaPlayerData Side(Random random)
    {
        var side = new ArenaPlayerData("侠", 50, null);
        for (var (tier, heroes) = (1, random.Next(1, 4)); tier <= heroes; tier++)
        {
            var attack = random.Next(50, 150);
            side.AddHero(new(random.Next(1, 13), attack, 4 * attack, tier, 1, "1", 1));
        }
        // Few values, so that there are ties and lanes that nobody wins.
        foreach (var kind in Enumerable.Range(1, 8).Where(_ => random.Next(3) > 0)) side.AddSoldier(new(kind, random.Next(4) * 100, "1", 0));
        return side;
    }

    static int Lanes(ArenaPlayerData side, ArenaPlayerData other, bool winsTies) => side.arenaSoldierDatas.Count(own =>
        own.attackValue > 0 && own.attackValue + (winsTies ? 1 : 0) > other.arenaSoldierDatas.Find(one => one.id == own.id).attackValue);

    /// <summary>Even where the winner's heroes are the weaker ones. One page plays them all, as in the game.</summary>
    [Fact]
    public void EveryShowEndsWithTheDecidedWinner()
    {
        using var game = new TestGame();
        var random = new Random(1);
        for (var shows = 0; shows < (Environment.GetEnvironmentVariable("SHANMEN_LONG") is null ? 20 : 1000); shows++)
        {
            var (left, right, leftWins, hasEnded) = (Side(random), Side(random), random.Next(2) == 0, false);
            var page = UIManager.Instance.ShowPopUp<UIArenaAnimPanel>()!;
            page.Init(left, right, leftWins ? WinnerCamp.Left : WinnerCamp.Right, () => hasEnded = true);
            game.RunUntil(() => Duel.isCompete, 5, "The start");
            if (shows == 0) game.Tap(Page + "/speedUpBtn");
            Assert.Equal("X4", game.Text(Page + "/speedText"));
            game.RunUntil(() => hasEnded, 60, $"The end of show {shows}");
            Assert.Equal((leftWins, !leftWins), (Duel.heroRace.AnyStands(CompeteCamp.Left), Duel.heroRace.AnyStands(CompeteCamp.Right)));
            Assert.Equal($"+{10 * Lanes(left, right, winsTies: false)}%", game.Text(Page + "/buffLText"));
            Assert.Equal($"+{10 * Lanes(right, left, winsTies: true)}%", game.Text(Page + "/buffRText"));
            page.Hide();
            Assert.Empty(page.Node.All<PooledEffect>());
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void GivingUpSlowsTheGameForThreeSecondsOrUntilThePageIsLeft(bool leaves)
    {
        using var game = new TestGame();
        var (random, hasEnded) = (new Random(2), false);
        var page = UIManager.Instance.ShowPopUp<UIArenaAnimPanel>()!;
        page.Init(Side(random), Side(random), WinnerCamp.Left, () => hasEnded = true);
        game.Run(5);
        game.Tap(Page + "/jumpBtn");
        Assert.Equal("此功能为月卡特权，您暂未开通月卡", game.Text("UIStoreTipsPop/text"));
        game.Tap(Page + "/giveUpBtn");
        game.Run(2.8);
        Assert.False(hasEnded);
        if (leaves) page.Hide();
        game.Run(0.4);
        var before = game.App.Clock.Time;
        game.Run(1);
        Assert.Equal(!leaves, hasEnded);
        Assert.Equal(1, game.App.Clock.Time - before, 2);
    }
}
