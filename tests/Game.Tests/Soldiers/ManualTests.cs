using static Shanmen.Game.Tests.TrainingGame;

namespace Shanmen.Game.Tests;

public sealed class ManualTests
{
    const string Pop = "UIUpTrainPop";

    static void Open(TestGame game, int manual) => game.TapAndWait(Hall.cards[Manual.Of(manual).Row.PosIndex]);

    static void Hold(TestGame game, double seconds)
    {
        var button = GuideView.MiddleOf(game.Find($"{Pop}/levelUpBtn")!);
        game.App.Input.Send(PointerPhase.Down, button);
        game.Run(seconds);
        game.App.Input.Send(PointerPhase.Up, button);
        game.Run(0.1);
    }

    [Fact]
    public void AHoldBuysUntilTheMedalsEndAndClosingAnnouncesEachNewManual()
    {
        using var game = Enter(static _ => GameData.Medal = Enumerable.Range(0, 10).Sum(level => ManualValues.MedalArith("易筋经", level)));
        Open(game, 3);
        Hold(game, 3);
        Assert.Equal((10, 0, 10), (Manual.Of(3).Level, GameData.Medal, Player.DayReward_UpMiJi));
        Assert.Equal(("375%", "412%", "0/10"), (game.Text($"{Pop}/nowText"), game.Text($"{Pop}/nextText"), game.Text($"{Pop}/progress")));

        game.TapAndWait($"{Pop}/closeBtn");
        foreach (var name in (string[])["铁布衫", "飞龙探云手"])
        {
            Assert.Equal(name, game.Text("UIGetNewMijiPop/manualName"));
            game.TapAndWait("UIGetNewMijiPop/sureBtn");
        }
        Assert.False(game.Shows("UIGetNewMijiPop") || game.Shows("trainParent/redPoint"));
        Assert.Equal(3, game.Find("buffListParent")!.Children.Count(entry => entry.Active));
    }

    [Fact]
    public void AHoldEndsAtTheCapAndTheArrowsLeadThroughLockedManualsToo()
    {
        using var game = Enter(static _ =>
        {
            Study(7, 1);
            GameData.Medal = 100000;
        });
        Open(game, 7);
        Hold(game, 2);
        Assert.Equal((4, 100000 - 2000 - 12500 - 41500), (Manual.Of(7).Level, GameData.Medal));
        game.TapAndWait($"{Pop}/levelMaxBtn");
        Assert.Equal("已满级", game.Toast);

        game.TapAndWait($"{Pop}/nextRightBtn", $"{Pop}/nextRightBtn", $"{Pop}/nextRightBtn", $"{Pop}/unLockBtn");
        Assert.Equal("易筋经达到2层后，解锁本秘籍。", game.Toast);
        game.TapAndWait($"{Pop}/nextLeftBtn");
        Assert.Equal("紫霞神功", game.Text($"{Pop}/manualName"));
    }

    /// <summary>What the game then works with grows by what the pop-up has promised.</summary>
    [Theory]
    [InlineData(1, "50%", "100%", 200.0 / 150, false)]
    [InlineData(2, "100%", "200%", 100, true)]
    [InlineData(3, "25%", "50%", 150.0 / 125, false)]
    [InlineData(4, "1阶段90%", "1阶段80%", 10, true)]
    [InlineData(5, "0.02s", "0.04s", -0.02, true)]
    [InlineData(6, "5%", "10%", 110.0 / 105, false)]
    [InlineData(7, "1个", "2个", -1, true)]
    [InlineData(9, "2%", "4%", 2, true)]
    public void ALevelGivesWhatItsTextSays(int manual, string now, string next, double change, bool isAdded)
    {
        using var game = Enter(_ =>
        {
            Study(manual, 1);
            GameData.Medal = Manual.Of(manual).Price;
        });
        Open(game, manual);
        Assert.Equal((now, next), (game.Text($"{Pop}/nowText"), game.Text($"{Pop}/nextText")));
        var before = Measure(manual);
        game.Tap($"{Pop}/levelUpBtn");
        Assert.Equal((next, 0), (game.Text($"{Pop}/nowText"), GameData.Medal));
        Assert.Equal(change, isAdded ? Measure(manual) - before : Measure(manual) / before, tolerance: 0.001);
    }

    static double Measure(int manual)
    {
        var soldier = StaticData.GetSoldierGradeInfo(1, 200);
        if (manual == 7) GameData.PassLevel();
        return manual switch
        {
            1 => (double)soldier.hp,
            2 => (double)StaticData.GoldAddBuff() / 100,
            3 => (double)soldier.attack,
            4 => Enumerable.Range(0, 100).Sum(roll => Stones.LuckBonus(Tools.ToInt(Player.TrainBuff.buff_HYJJ), roll)),
            5 => soldier.productionTime,
            6 => RetreatRewards.Offer(300).Medals,
            7 => Player.MonstersList.Count,
            _ => StaticData.GetHeroInfoSetStar(1, 1, 1).skillSpeed,
        };
    }

    [Fact]
    public void SoldiersStrikeAsMuchFasterAsTheirManualSays()
    {
        using var game = Enter(static _ =>
        {
            Study(8, 25);
            // So that they live to strike.
            Study(1, 200);
        });
        Open(game, 8);
        Assert.Equal("50%", game.Text($"{Pop}/nextText"));
        static Soldier? Steady() => SoldierManager.Instance.soldierList.Find(static soldier => !soldier.isFlee && !soldier.isValor);
        game.RunUntil(() => Steady() is not null, 40, "A soldier who is neither brave nor afraid");
        var blows = new List<double>();
        Steady()!.AddHarmAction(_ => blows.Add(game.App.Clock.Time));
        game.RunUntil(() => blows.Count == 3, 20, "His third blow");
        Assert.Equal(StaticData.GetSoldierGradeInfo(1, 1).attackSpeed / 1.5, blows[2] - blows[1], tolerance: 0.07);
    }

    [Fact]
    public void TheShortListLeavesOutTheLightestBonuses()
    {
        using var game = Enter(static _ => Manual.All.ToList().ForEach(manual => manual.Raise()));
        Assert.Equal(["弟子体力", "铜钱收益", "弟子攻击", "训练省时", "修炼元气", "攻击速度"], Titles("buffListParent"));
        game.TapAndWait("UITrainPanel/moreBtn");
        Assert.Equal(9, Titles("tipsBuffListParent").Count());

        IEnumerable<string> Titles(string list) =>
            game.Find(list)!.Children.Where(entry => entry.Active).Select(entry => entry.Find<Label>()!.Text);
    }
}
