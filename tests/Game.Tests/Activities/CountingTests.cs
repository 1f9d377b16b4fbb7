/*
 * Checks that what a player does on the various screens moves the counters of the daily tasks and
 * achievements. Deeds holds one entry for each action, with a way to start a suitable game, the
 * action itself and the ids it must raise. TheBoardCounts runs each entry by its name and compares
 * the counters before and after. ThereIsADeedForEveryRow compares the ids in Deeds with the
 * content tables, so a new row there needs an entry here.
 */
namespace Shanmen.Game.Tests;

/// <summary>Whatever the notice board asks for, the player does on its own screen, and the board knows.</summary>
public sealed class CountingTests
{
    /// <param name="Tasks">The daily tasks that it moves on.</param>
    /// <param name="Achievements">Those whose measure it raises.</param>
    /// <param name="IsRepeated">It is done several times; any other counts exactly once.</param>
    sealed record Deed(Func<TestGame> Start, Action<TestGame> Do, int[] Tasks, int[] Achievements, bool IsRepeated = false);

    static PlayerInfo Player => GameData.PlayerInfo;

    /// <summary>
    /// Built anew at each access, but the games are created only when Start is called, so listing
    /// the names starts none. The first array of an entry holds task ids and the second achievement
    /// ids: "box" must raise task 1 and the achievements 11 and 15.
    /// </summary>
    static Dictionary<string, Deed> Deeds => new()
    {
        ["box"] = new(() => Shopper.Enter(), game => game.Tap(Shopper.Tiles<StoreBoxItem>()[0], "VideoBtn"), [1], [11, 15]),
        ["goods"] = new(() => Shopper.Enter(), game => game.Tap(Shopper.Tiles<DailyGoodTile>()[^1]), [2], []),
        ["merge"] = new(() => ForgeGame.Open([2, 2, 0, 0], highest: 4), game => game.Drop(0, ForgeGame.Stand(1)), [3], []),
        ["stunt"] = new(InBattle, game => game.Tap("UIGamePanel/skillItemList/btn"), [4], []),
        ["manual"] = new(() => TrainingGame.Enter(static _ => GameData.Medal = 1000), Study, [5], [12]),
        ["retreat"] = new(() => TrainingGame.Enter(), Retreat, [6], []),
        ["hurry"] = new(InBattle, game => game.TapAndWait("UIGamePanel/speedUpBtn", "UISpeedUpPanel/speedUp"), [7], [13]),
        ["gold"] = new(InBattle, game => game.TapAndWait("UIGamePanel/getGoldBtn", "UIGoldSpeedUpPanel/speedUpBtn"), [8], [14]),
        ["stones"] = new(() => ForgeGame.Open([9, 9, 9, 9, 9, 9, 9, 9], highest: 9), FeedWeaponAndHeadGear, [9, 10], [9], true),
        ["duel"] = new(() => new TestGame(player: ArenaGame.Champion), Duel, [11], []),
        ["grades"] = new(InBattle, RaiseEveryKind, [12], [1, 2, 3, 4, 5, 6, 7, 8], true),
        ["journey"] = new(() => Travels.AtTheGate(), game => game.BeginRun(), [13], []),
        ["hero"] = new(() => HeroGame.Open(), game => game.Tap("UIHeroPanel/heroLevelUpBtn"), [14], []),
        ["boss"] = new(() => FightGame.Start(level: 2), BeatBoss, [], [10]),
    };

    public static TheoryData<string> Names => [.. Deeds.Keys];

    [Theory, MemberData(nameof(Names))]
    public void TheBoardCounts(string name)
    {
        var deed = Deeds[name];
        using var game = deed.Start();
        // Tasks come first and achievements after them, in the same order on both calls, so the
        // two snapshots can be paired by position.
        int[] Counts() => [.. deed.Tasks.Select(DailyTask.CountOf), .. deed.Achievements.Select(MeasureOf)];
        var before = Counts();
        deed.Do(game);
        // A single deed must raise each counter by exactly 1, so counting it twice fails as well.
        // A repeated one only has to raise each by at least 1.
        Assert.All(Counts().Zip(before, (now, then) => now - then), rise => Assert.InRange(rise, 1, deed.IsRepeated ? int.MaxValue : 1));
    }

    [Fact]
    public void ThereIsADeedForEveryRow()
    {
        var tables = Tables.Of(TestGame.Content);
        // What remains are the ids that no deed names. They appear in the failure message, so it
        // tells which entries to add.
        var tasks = tables.Rows<Task>().Select(row => row.TaskID).Except(Deeds.Values.SelectMany(deed => deed.Tasks));
        var achievements = tables.Rows<Achievements>().Select(row => row.AchievementsID)
            .Except(Deeds.Values.SelectMany(deed => deed.Achievements));
        Assert.True(!tasks.Concat(achievements).Any(),
            $"Deeds above need one for the tasks [{string.Join(", ", tasks)}] and the achievements [{string.Join(", ", achievements)}].");
    }

    /// <summary>
    /// Single also fails when an id is missing or occurs twice.
    /// </summary>
    static int MeasureOf(int id) => Achievement.All.Single(achievement => achievement.Row.AchievementsID == id).Measure;

    /// <summary>
    /// A well-advanced player in the battle with everything unlocked and 10^40 gold, so that no
    /// deed fails for lack of means. Pop-ups that open at the start are closed, as they would catch
    /// the first tap.
    /// </summary>
    static TestGame InBattle()
    {
        var game = new TestGame(player: static player =>
        {
            MidGame.Fill(player);
            GameData.UpgradePlant(8);
            player.FunctionTypes = [.. Enum.GetValues<FunctionType>()];
            player.NowShowLiBao = 0;
            player.Gold = "1" + new string('0', 40);
        });
        game.Run(1);
        UIManager.Instance.HideAllPopUp();
        return game;
    }

    static void Study(TestGame game)
    {
        // The card is found by the position in the manual's row, not by its id.
        game.TapAndWait(TrainingGame.Hall.cards[Manual.Of(3).Row.PosIndex]);
        game.Tap("UIUpTrainPop/levelUpBtn");
    }

    static void Retreat(TestGame game)
    {
        game.TapAndWait("reclusionBtn", "UIReclusionPop/xiuLianBtn", "UIReclusionHintPop/Practice_Button", "UIReclusionHintPop/yesBtn");
        game.RunUntil(() => game.Shows("UIXLCompeletPop"), 2, "The result");
    }

    /// <summary>The stove chooses the piece.</summary>
    static void FeedWeaponAndHeadGear(TestGame game)
    {
        // Goes on until both counters have moved, using up one stand in each round. How many
        // rounds that takes depends on the stove, so the deed is marked as repeated and starts
        // with eight pieces.
        for (var slot = 0; Player.DayReward_UpSoilderWeapon == 0 || Player.DayReward_UpSoilderBody == 0; slot++)
        {
            game.Drop(slot, ForgeGame.Stove);
            game.Tap("UIReadyPop/AddBtn");
            // The stove needs its time before the window with the new piece can be answered.
            game.Run(5.6);
            game.Tap("UISwichEquipPop/sureBtn");
            game.Run(3);
            game.TapAndWait("UIForgeBuffSurePop/sureBtn");
        }
    }

    static void Duel(TestGame game)
    {
        game.EnterArena();
        game.Challenge();
    }

    static void RaiseEveryKind(TestGame game)
    {
        foreach (var workshop in PlantManage.Instance!.plantItemList)
        {
            // The tap goes to a point on the screen, so the workshop has to be scrolled into view
            // first.
            UIGamePanel.Instance.scrollRect.ScrollTo(workshop.Node);
            game.Tap(GuideView.MiddleOf(workshop.upgrade.Node));
            // A pop-up opened by the upgrade would cover the next workshop.
            UIManager.Instance.HideAllPopUp();
        }
    }

    static void BeatBoss(TestGame game)
    {
        game.MeetBoss();
        FightGame.Kill();
    }
}
