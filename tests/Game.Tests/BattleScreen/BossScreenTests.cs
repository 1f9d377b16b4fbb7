/*
 * Covers what the battle page shows around a boss: the button that calls him, his countdown,
 * banners, speech, spoils, damage numbers and the strip of levels. The tests bring the fight into
 * a state through the shared helpers or by setting the runner's clock, let game time pass and then
 * look at nodes and their places. Several check that things shown close together do not disturb
 * each other, so the order of calls and the waits between them matter. Layout tests compare
 * middles and sizes in world coordinates, where Y grows upwards.
 */
using System.Numerics;
using static Shanmen.Game.Tests.FightGame;

namespace Shanmen.Game.Tests;

public class BossScreenTests
{
    static UIGamePanel Page => UIGamePanel.Instance;

    static PlayerInfo Player => GameData.PlayerInfo;

    [Fact]
    public void ABossCanBeCalledOnceHeWasReached()
    {
        using var game = Start(level: 2);
        // With the automatic call on, the boss would come by himself after the last enemy, and the
        // button could not be tested.
        Page.SwitchAutoBoss(false);
        Assert.Equal("0/8", game.Text("UIGamePanel/attackBoss/ProGo"));
        Assert.Equal("1/8", game.Text("UIGamePanel/wave"));
        Assert.False(game.Shows("UIGamePanel/attackBoss/ChallengeBtn"));
        // The loop runs over a copy, so the list may change while its enemies fall.
        foreach (var _ in Player.MonstersList.ToArray())
        {
            Kill();
            game.Run(0.75);
        }
        // The waves have started over from the first, since nobody called the boss.
        Assert.Equal(1, Player.Wave);
        Assert.False(game.Shows("UIGamePanel/attackBoss/BubbleGO"));
        game.Run(20);
        Assert.True(game.Shows("UIGamePanel/attackBoss/BubbleGO"));

        game.Tap("UIGamePanel/attackBoss/ChallengeBtn");
        Assert.True(game.Shows("UIGamePanel/uiBossHint/bossHint"));
        // The hint stays for two seconds, and only then does the boss stand on the field.
        game.Run(2.1);
        Assert.True(Runner.isBoss && game.Shows("UIGamePanel/boosImage") && game.Shows("UIGamePanel/bossTime"));
        Assert.False(game.Shows("UIGamePanel/uiBossHint") || game.Shows("UIGamePanel/attackBoss/ChallengeBtn")
            || game.Shows("UIGamePanel/wave"));

        game.Tap("UIGamePanel/giveUp");
        Assert.Equal("1/8", game.Text("UIGamePanel/wave"));
        Assert.False(game.Shows("UIGamePanel/attackBoss/RedLight"));
        game.Run(1);
        game.Tap("UIGamePanel/attackBoss");
        // Waits until the flight of the boss is over and the first enemy of the list has taken the
        // field again.
        game.RunUntil(() => Runner.enemy is { } next && !Runner.isBossEscape && next.EnemyID == Player.MonstersList[0], 6);
        Assert.Equal(1, Player.Wave);
        Assert.True(game.Shows("UIGamePanel/attackBoss/RedLight"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void HisSpoilsFlyOnlyWhereTheFieldIsInView(bool isCovered)
    {
        using var game = new TestGame(player: MidGame.Fill);
        game.MeetBoss();
        // The pop-up lies over the field when the boss falls.
        if (isCovered) game.TapAndWait("PlantItem/plantManageBtn");
        Kill();
        game.Run(0.1);
        Assert.Equal(!isCovered, game.Shows("UICurrencyPnael/ExpBookEffect"));
    }

    [Fact]
    public void TheLastSecondsAreCountedAndEndWithTheBoss()
    {
        using var game = Start(level: 2);
        game.MeetBoss();
        // Just above the mark, with the countdown set to match, so the next frames cross 15
        // seconds and bring up the tip. Ten seconds later the clock is below 5 and the red frame
        // has taken over.
        Runner.bossTime = 15.05f;
        Runner.bossCountdown = 15;
        game.Run(0.2);
        Assert.True(game.Shows("UIGamePanel/bossEscapeTip"));
        game.Run(10);
        Assert.True(game.Shows("UIGamePanel/battleHongkuang") && game.Shows("UIGamePanel/bassEscapeCountDown"));
        Assert.False(game.Shows("UIGamePanel/bossEscapeTip"));

        Kill();
        game.Run(1);
        Assert.False(game.Shows("UIGamePanel/battleHongkuang") || game.Shows("UIGamePanel/bassEscapeCountDown")
            || game.Shows("UIGamePanel/bossTime"));
    }

    [Fact]
    public void NumbersComeToRestClearOfEachOtherAndOfWhatTheBossSays()
    {
        using var game = Start(level: 40);
        game.MeetBoss();
        var boss = Runner.enemy!;
        var bubble = Page.uiBossSpeak.Node.Find<Bubble>()!.Node;
        Page.ShowBossSpeak("线断了？没事，我还会用嘴喊。");
        var compared = 0;
        for (var i = 0; i < 18; i++)
        {
            game.Tap(boss.Node.WorldPosition + new Vector2(0, 60));
            boss.HitBySkill(999);
            boss.Hit(999);
            // Rounds 0, 8 and 16 add a critical blow to the tap, the skill and the plain hit, so
            // that all kinds of numbers compete for room.
            if (i % 8 == 0) boss.HitByBlow(999, isCritical: true);
            var before = Page.shootParent.All<UIShootText>().ToDictionary(static number => number, static number => number.Node.Y);
            game.Run(0.15);
            // A number counts as at rest when its height has not changed in the last 0.15 seconds,
            // and as readable above half opacity. Its box is as wide as the text and as high as
            // the font. The bubble is put last and compared in the same way.
            var words = before.Where(static seen => seen.Key.Node.Y == seen.Value && seen.Key.Node.Alpha > 0.5f)
                .Select(static seen => seen.Key.Node.Find<Label>()!)
                .Select(static label => (At: label.Node.WorldPosition, Size: label.PreferredSize with { Y = label.Font }))
                .Append((At: GuideView.MiddleOf(bubble), bubble.Size)).ToArray();
            // One less than the length, because the bubble is always among the words.
            compared += words.Length - 1;
            for (var a = 0; a < words.Length; a++)
                foreach (var b in words[(a + 1)..])
                {
                    // On each axis this is the distance of the middles less half of both sizes.
                    // One axis without a negative gap is enough to keep two boxes apart: middles
                    // 50 apart with heights of 40 and 40 leave 10.
                    var gap = Vector2.Abs(words[a].At - b.At) - (words[a].Size + b.Size) / 2;
                    Assert.True(gap.X >= 0 || gap.Y >= 0, $"{words[a]} lies on {b}.");
                }
        }
        // Guards against passing with nothing compared, should no number ever come to rest.
        Assert.True(compared > 5);
    }

    [Fact]
    public void ALongNumberOverASmallEnemyEndsBeforeTheColumnOfButtons()
    {
        using var game = Start(level: 130);
        var enemy = Runner.enemy!;
        // The numbers start from the height of the enemy, so the case needs a low one, where they
        // come beside the buttons.
        Assert.True(enemy.Height < 205);
        var column = game.Find("UIGamePanel/access")!;
        for (var i = 0; i < 4; i++)
        {
            enemy.Hit(999_900_000);
            enemy.Hit(999_900_000, HitSource.Tap, Color.White);
            game.Run(0.8);
            // The right edge, the middle plus half the width of the text, must not pass the left
            // edge of the column.
            foreach (var number in Page.shootParent.All<UIShootText>().Select(static text => text.Node.Find<Label>()!))
                Assert.True(number.Node.WorldPosition.X + number.PreferredSize.X / 2 <= column.WorldPosition.X - column.Size.X / 2, number.Text);
        }
    }

    [Fact]
    public void NumbersMakeRoomForAStunt()
    {
        using var game = Start(level: 40);
        LineUp(2);
        // The stunt has to be paid for with magic power.
        GameData.AddMagicPower(100);
        var enemy = Runner.enemy!;
        var usual = HeightOfABlow();
        game.Tap("UIGamePanel/gameSkillPanel/btn");
        Assert.True(HeightOfABlow() > usual + 50);

        // Strikes first and then reads the height of the number added last, which is the one for
        // this blow.
        float HeightOfABlow()
        {
            enemy.HitByBlow(1, isCritical: true);
            return Page.shootParent.All<UIShootText>().Last().Node.Y;
        }
    }

    [Fact]
    public void ScrolledToTheWorkshopsNumbersAndBannersStayBelowTheTopBar()
    {
        using var game = Start(level: 40);
        game.MeetBoss();
        Page.scrollRect.MoveTo(new(0, 700));
        Runner.enemy!.HitBySkill(1);
        game.Run(0.9);
        var number = Page.shootParent.All<UIShootText>().Last().Node.Find<Label>()!;
        var banner = Page.uiBossHint.Node;
        // The upper edge of the visible page area: its middle plus half its height.
        var barEdge = GuideView.MiddleOf(Page.ui).Y + Page.ui.Size.Y / 2;
        // Half a font size is the least distance at which the number is whole below the edge. The
        // limit of 200 keeps it from being pushed far down.
        Assert.InRange(barEdge - number.Node.WorldPosition.Y, number.Font / 2, 200);
        Assert.InRange(barEdge - GuideView.MiddleOf(banner).Y, banner.Size.Y / 2, 200);
    }

    [Fact]
    public void TheBossBreaksHisLinesBetweenPhrases()
    {
        using var game = Start(level: 2);
        Page.ShowBossSpeak("线断了？没事，我还会用嘴喊。");
        // The break falls behind the comma, not in the middle of a phrase.
        Assert.Equal("线断了？没事，\n我还会用嘴喊。", Page.uiBossSpeak.Node.Find<Bubble>()!.Text);
    }

    [Fact]
    public void ABannerStaysItsTwoSecondsWhenAnotherWasShownBefore()
    {
        using var game = Start();
        Page.ShowBossHint(false, "");
        game.Run(1.5);
        Page.ShowBeatBoss();
        Page.ShowBossSpeak("一");
        // 3.2 seconds after the first banner its own time is over, but the second is only 1.7
        // seconds old. The end of the first must not take it away.
        game.Run(1.7);
        Assert.True(game.Shows("UIGamePanel/uiBossHint/bossHint3"));
        Page.ShowBossSpeak("二");
        game.Run(2.5);
        Assert.False(game.Shows("UIGamePanel/uiBossHint"));
        // The first line is 4.2 seconds old by now, and its fading must not touch the second,
        // which replaced it.
        Assert.Equal(1, Page.uiBossSpeak.Node.Alpha);
    }

    /// <summary>The hero of a stunt would stick out above and below the other banner.</summary>
    [Fact]
    public void TheNewerOfTwoBannersEndsTheOlder()
    {
        const string Stunt = "UIGamePanel/stuntBanner", Boss = "UIGamePanel/uiBossHint";
        using var game = Start(level: 30);
        // Two heroes, because the test needs a stunt from place 0 and another from place 1.
        LineUp(5, 10);
        Player.MagicPower = 100;
        game.Run(0.5);
        CallBoss();
        game.Run(0.5);
        Assert.True(game.Shows(Boss));
        Page.gameSkillPanel.UseStunt(0);
        game.RunUntil(() => game.Shows(Stunt), 1, "The stunt");
        Assert.False(game.Shows(Boss));

        // The boss has to stand on the field before he can be beaten under the second stunt.
        game.RunUntil(static () => Runner.enemy is not null, 3, "The boss");
        Page.gameSkillPanel.UseStunt(1);
        game.RunUntil(() => game.Shows(Stunt), 1, "The other stunt");
        Kill();
        game.RunUntil(() => game.Shows(Boss), 1, "The victory");
        Assert.False(game.Shows(Stunt));
    }

    [Fact]
    public void ABossWhoFallsAsHeBeginsToSpeakLeavesNoBubble()
    {
        using var game = Start();
        Page.ShowBossSpeak("一");
        // Hidden in the same frame in which it was shown. The growing of the bubble must not start
        // or go on afterwards, so its scale stays 0.
        Page.HideBossSpeak();
        game.Run(1);
        Assert.Equal(0, Page.uiBossSpeak.Node.Scale.X);
    }

    /// <summary>
    /// After some moves the strip shows the last level with one neighbour on each side. The first
    /// level has none before it and 301 none after it, so those cases show two numbers.
    /// </summary>
    [Theory]
    [InlineData(new[] { 57 }, "56 57 58")]
    [InlineData(new[] { 57, 58 }, "57 58 59")]
    [InlineData(new[] { 57, 58, 1 }, "1 2")]
    [InlineData(new[] { 1, 2 }, "1 2 3")]
    [InlineData(new[] { 300, 301 }, "300 301")]
    public void TheStripShowsTheLevelBetweenItsNeighbours(int[] levels, string shown)
    {
        using var game = Start();
        foreach (var level in levels)
        {
            Page.uiGameLevelPanel.Move(level);
            game.Run(0.4);
        }
        // Two changes in one frame.
        Page.uiGameLevelPanel.Move(levels[^1] + 5);
        Page.uiGameLevelPanel.Move(levels[^1]);
        game.Run(0.4);
        // Items at scale 0 are unused ones and are left out. The level itself is the only one at
        // full scale and stands at X 0.
        var numbers = Page.uiGameLevelPanel.Node.All<UIGameLevelItem>().Where(item => item.Node.Scale.X > 0)
            .OrderBy(item => item.Node.X).ToArray();
        Assert.Equal(shown, string.Join(' ', numbers.Select(item => item.Node.Find<Label>()!.Text)));
        var middle = Assert.Single(numbers, item => item.Node.Scale.X == 1);
        Assert.Equal((0, $"{levels[^1]}"), (middle.Node.X, middle.Node.Find<Label>()!.Text));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void InADungeonTheRedFrameEndsWithItsEnemyOrAfterFiveSeconds(bool isBeaten)
    {
        using var game = Start(level: 2);
        GameData.ChangeEctypeState(0);
        Runner.Cut(LevelMode.Turbulent);
        EctypeBattleManager.Instance.isBattle = true;
        Runner.StartTurbulent();
        game.RunUntil(() => Runner.enemy is not null);
        // Just above five seconds, so the red frame appears within the next frames.
        Runner.bossTime = 5.05f;
        Runner.bossCountdown = 5;
        game.Run(1);
        Assert.True(game.Shows("UIGamePanel/battleHongkuang"));
        if (isBeaten) Kill();
        else Runner.AddBossTime(20);
        game.Run(isBeaten ? 0.1 : 4.2);
        Assert.False(game.Shows("UIGamePanel/battleHongkuang"));
    }

    [Fact]
    public void BossTimeRunsOnAnEmptyField()
    {
        using var game = Start(level: 2);
        GameData.UpgradePlant(1);
        game.MeetBoss();
        game.Run(2);
        Assert.Empty(SoldierManager.Instance.soldierList);
        // No soldier is there to fight, and still the clock has lost the two seconds.
        Assert.Equal(Runner.bossTimeMax - 2, Runner.bossTime, 0.1);
    }
}
