/*
 * Checks the timed boosts for gold, for training in the workshops and for prestige, mostly by
 * tapping the real pop-ups and comparing texts, multiples and end times. Boosts are stored as the
 * time at which they end, so the tests jump ahead with Away, which passes an absence to the app,
 * and use Run for the last seconds. The save lies in a folder, which lets a game be killed and
 * restarted with its boosts intact. Counts of the day turn over at midnight of the game's own
 * clock, and for gold only once the running boost has ended.
 */
using static Shanmen.Game.Tests.FightGame;

namespace Shanmen.Game.Tests;

public sealed class BoostTests : TestsOnDisk
{
    /// <summary>
    /// The names serve both to find the component in the layouts and as the first part of the paths
    /// to its nodes.
    /// </summary>
    const string Gold = "UIGoldSpeedUpPanel", Training = "UISpeedUpPanel";

    static PlayerInfo Player => GameData.PlayerInfo;

    static PlantItem Line => PlantManage.Instance!.plantItemList[0];

    TestGame StartSaved()
    {
        var game = new TestGame(folder);
        game.Run(1.5);
        return game;
    }

    static void Open(TestGame game, string boost)
    {
        // Closing what is open first makes each pop-up start afresh from the present state, and no
        // older one can take the taps.
        UIManager.Instance.HideAllPopUp();
        UIManager.Instance.Show(Layouts.Of(game.App.Content).ComponentNamed(boost)!);
        game.Run(0.6);
    }

    static void Away(TestGame game, double seconds)
    {
        game.App.LoseFocus();
        // The argument is the length of the absence in seconds. The short run after it lets the
        // game act on the new time.
        game.App.RegainFocus(seconds);
        game.Run(0.1);
    }

    /// <summary>
    /// What is left of the game's day, in seconds: at 23:59:00 it is 60.
    /// </summary>
    static double SecondsToMidnight =>
        TimeUtil.Day - TimeUtil.NormalizeTimpstampBackDateTime(TimeUtil.GetTimeStamp()).TimeOfDay.TotalSeconds;

    /// <summary>How many times its usual gold a kill pays.</summary>
    static int Multiple() => (int)(Runner.GetEnemyGold(50, 1) / KillRewards.GetEnemyGold(50, 1, StaticData.GoldAddBuff()));

    [Fact]
    public void GoldClimbsTheLadderOfTheDay()
    {
        using var game = StartSaved();
        var start = TimeUtil.GetTimeStamp();
        var seconds = 0;
        int[] multiples = [2, 2, 2, 3, 3, 3, 4, 4, 4, 4, 5, 5, 5, 5];
        // The counter of a rung as it reads before the tap. On the first three rungs one more
        // boost is given at 0, so the double rung has three boosts. The last rung is tested from
        // 4/5 to 1/5, and the attempt after that is refused.
        string[] left = ["2/2", "1/2", "0/2", "2/3", "1/3", "0/3", "3/4", "2/4", "1/4", "0/4", "4/5", "3/5", "2/5", "1/5"];
        for (var i = 0; i < multiples.Length; i++)
        {
            Open(game, Gold);
            Assert.Equal($"效率提升{multiples[i]}00%", game.Text(Gold + "/multiplesText"));
            var counters = game.Find(Gold + "/ladder")!.All<UIResidueItem>().Select(item => item.Node.Find<Label>()!.Lines[0]).ToArray();
            // The rungs begin at double, so the counter for a multiple stands two places lower in
            // the array: index 0 for 2.
            Assert.Equal(left[i], counters[multiples[i] - 2]);
            Assert.Equal(i < 5 ? "加速5分钟" : "加速10分钟", game.Text(Gold + "/speedUpBtn/heading"));
            game.Tap(Gold + "/speedUpBtn");
            // Five boosts of 300 seconds and nine of 600 add up to 6900.
            seconds += i < 5 ? 300 : 600;
            Assert.Equal($"金币获取效率提升{multiples[i]}00%", game.Text(Gold + "/succeed"));
            Assert.Equal(multiples[i], Multiple());
            // Each boost is put on the end of the one before. The slack of a minute covers the
            // time between taking the start and the first tap.
            Assert.InRange(Player.GetGoldDoubleTime, start + seconds, start + seconds + 60);
        }
        // The first one of all was free.
        Assert.Equal(multiples.Length - 1, Player.Achi_WatchVideoCount);
        Open(game, Gold);
        game.Tap(Gold + "/speedUpBtn");
        Assert.Equal("当日加速次数到达上限", game.Toast);

        // It runs on while nobody plays, and ends to the second.
        game.App.LoseFocus();
        game.KillAndRestart();
        // Lands two seconds before the end, so that the three seconds of play below cross it.
        Away(game, Player.GetGoldDoubleTime - TimeUtil.GetTimeStamp() - 2);
        Assert.Equal(5, Multiple());
        game.Run(3);
        Assert.Equal(1, Multiple());
        Assert.Equal("100%", UIGamePanel.Instance.Node.Seek("goldMultiple")!.Get<Label>()!.Text);
    }

    [Fact]
    public void ANewDayWaitsForTheOldOnesBoost()
    {
        using var game = StartSaved();
        Away(game, SecondsToMidnight - 60);
        // Four used boosts and the tap below make five. The fifth is still a triple one and lasts
        // 300 seconds, so it reaches about four minutes into the new day.
        GameData.GoldBoosts.Add(4);
        Open(game, Gold);
        game.Tap(Gold + "/speedUpBtn");
        Away(game, 120);
        Open(game, Gold);
        Assert.Equal((5, 3), (GameData.GoldBoosts.Value, Multiple()));
        // The last eight characters of both texts are a time, and the ladder starts anew at the
        // moment the boost ends.
        Assert.Equal(game.Text(Gold + "/timeText")[^8..], game.Text(Gold + "/resetText")[^8..]);
        // What prolongs it is still one of yesterday's.
        game.Tap(Gold + "/speedUpBtn");
        // The count goes on from 5 to 6 instead of starting at 1, although midnight has passed.
        Assert.Equal(6, GameData.GoldBoosts.Value);
        Open(game, Gold);
        // About 180 seconds were left and the sixth boost added 600. After this absence roughly
        // 180 remain, which the 200 seconds below use up.
        Away(game, 600);
        // The open pop-up notices the end.
        game.Run(200);
        Assert.Equal((0, 1), (GameData.GoldBoosts.Value, Multiple()));
        Assert.Equal("效率提升200%", game.Text(Gold + "/multiplesText"));
    }

    [Fact]
    public void PremiumCurrencyBuysBoostsForHoldersOfTheMonthCard()
    {
        using var game = StartSaved();
        GameData.AddDiamond(70);
        Player.Achi_UseGoldSpeedUp = 1;
        foreach (var (pop, button) in (ReadOnlySpan<(string, string)>)[(Gold, "yuanBaoBtn"), (Training, "speedUpYueKa")])
        {
            // Without the card the button only explains itself and then leads to the card's own
            // pop-up, which has to be closed before the next tap can reach the button.
            GameData.YueKaVIP(isOpen: false);
            Open(game, pop);
            game.Tap($"{pop}/{button}");
            Assert.Equal("此功能为月卡特权，您暂未开通月卡", game.Toast);
            game.Run(1.6);
            game.Tap("UIYueKaPop/closeBtn");
            GameData.YueKaVIP(isOpen: true);
            game.Tap($"{pop}/{button}");
        }
        // Both boosts together cost 60 of the 70.
        Assert.Equal((10, 2), (GameData.Diamond, Multiple()));
        Assert.InRange(Player.SpeedUpTime - TimeUtil.GetTimeStamp(), 298, 300);
        Open(game, Training);
        game.Tap(Training + "/speedUpYueKa");
        // The time stays below 300 seconds instead of nearing 600, so this tap has added nothing.
        Assert.InRange(Player.SpeedUpTime - TimeUtil.GetTimeStamp(), 290, 300);
        Assert.Equal(0, Player.Achi_WatchVideoCount);
    }

    [Fact]
    public void WorkshopsHurryAsLongAsIsSaid()
    {
        using var game = StartSaved();
        Player.Gold = "1000000";
        EventSystem.Broadcast(Const.Event_FunctionUnlockChange);
        game.Tap("PlantItem/unlock");
        var (plain, hurried) = WorkshopTests.CycleTexts;
        Assert.Equal(plain, game.Text("PlantItem/time"));

        // The first of the day needs no video.
        for (var i = 0; i < 2; i++)
        {
            Open(game, Training);
            Assert.Equal(i == 0 ? "首次免费加速" : "加速5分钟", game.Text(Training + "/speedUp/heading"));
            game.Tap(Training + "/speedUp");
            Assert.Equal("训练加速5分钟", game.Text(Training + "/succeedClose"));
            // The counter equals i because the free first boost does not count as a watched video.
            Assert.Equal(i, Player.Achi_WatchVideoCount);
        }
        game.Tap(Training + "/succeedClose");
        game.App.LoseFocus();
        game.KillAndRestart();
        game.Run(0.5);
        Assert.Equal(hurried, game.Text("PlantItem/time"));
        Away(game, Player.SpeedUpTime - TimeUtil.GetTimeStamp() - 2);
        Assert.Equal(hurried, game.Text("PlantItem/time"));
        game.Run(3);
        Assert.Equal(plain, game.Text("PlantItem/time"));

        Away(game, SecondsToMidnight + 1);
        Open(game, Training);
        Assert.Equal("首次免费加速", game.Text(Training + "/speedUp/heading"));
    }

    [Theory]
    [InlineData(43200 - 241, 43200)]
    [InlineData(43200 - 230, 43200 - 230)]
    public void NobodyPaysForTimeThatIsCutOff(int left, int after)
    {
        using var game = StartSaved();
        Player.GameSpeedUpTime = TimeUtil.GetTimeStamp();
        Player.SpeedUpTime = TimeUtil.GetTimeStamp() + left;
        Open(game, Training);
        game.Tap(Training + "/speedUp");
        // Up to three seconds may have run off while the pop-up opened.
        Assert.InRange(Player.SpeedUpTime - TimeUtil.GetTimeStamp(), after - 3, after);
        Assert.Equal(after == left, game.Shows("UIStoreTipsPop"));
    }

    [Fact]
    public void PrestigeBuffsEndByThemselves()
    {
        using var game = StartSaved();
        GameData.GetNewRankBuff(1, 60);
        GameData.GetNewRankBuff(2, 30);
        GameData.GetNewRankBuff(3, 30);
        var changes = 0;
        // Registered after the three buffs were given, so that only their endings are counted.
        EventSystem.Register(Const.Event_RankBuffListChange, _ => changes++);
        game.Run(28);
        Assert.Equal((3, 0), (Player.ArenaInfo.rankBuffList.Count, changes));
        game.Run(4);
        Assert.Equal([1], Player.ArenaInfo.rankBuffList.Keys);
        // Buffs 2 and 3 run out together after 30 seconds, yet each reports its own change.
        Assert.Equal(2, changes);
        Away(game, 60);
        game.Run(1);
        Assert.Empty(Player.ArenaInfo.rankBuffList);
    }
}
