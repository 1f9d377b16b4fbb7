/*
 * Checks the march that follows a beaten boss: the order of its events, what rests meanwhile, and
 * how the layers of the place are drawn. Most tests call the boss, kill him and then step the
 * clock to moments between two events. The drawing tests switch layers on and off and compare
 * pixels with a picture of the bare page. The last two cut things short with a restart, which must
 * end the march and clear the field but nothing outside it.
 */
using static Shanmen.Game.Tests.FightGame;

namespace Shanmen.Game.Tests;

public class MarchTests
{
    static void BeatLevel(TestGame game)
    {
        game.MeetBoss();
        Kill();
    }

    [Fact]
    public void TheFieldMarchesOnBeforeTheNextEnemyComes()
    {
        using var game = Start(level: 3);
        var events = new List<string>();
        EventSystem.Register(Const.Event_CutSceneMove, _ => events.Add("on"));
        // Notes how many enemies stand there at the moment of arrival; zero proves that the next
        // one comes only afterwards.
        EventSystem.Register(Const.Event_CutSceneMoveFinish, _ => events.Add($"arrived, {Enemies} enemies"));
        LineUp(5);
        BeatLevel(game);
        game.Run(0.2);
        // Counted from the kill, nothing is announced after 0.2 s, the march has begun by 2.2 s,
        // and the arrival with a new enemy falls before 2.4 s. The hero rests at 1.2 s and moves
        // again by 2.9 s.
        Assert.Empty(events);
        Assert.False(Runner.isShowSkillEffect);
        Assert.Equal(("", ""), (game.Text("UIGamePanel/nameText"), UIGamePanel.Instance.enemyHpItem.Node.Find<Bar>()!.Text));
        game.Run(1);
        Assert.False(Runner.heros[5].anim.Running);
        game.Run(1);
        Assert.Equal(["on"], events);
        game.Run(0.2);
        Assert.Equal(["on", "arrived, 0 enemies"], events);
        Assert.Equal(1, Enemies);
        Assert.True(Runner.isShowSkillEffect);
        game.Run(0.5);
        Assert.True(Runner.heros[5].anim.Running);
    }

    [Fact]
    public void AStuntIsNeitherSeenNorHeardOnTheMarch()
    {
        using var game = Start(level: 3);
        LineUp(4);
        Runner.heros[4].StuntAttack();
        game.RunUntil(() => game.Heard("xk4_attack2") > 0, 5);
        BeatLevel(game);
        // Read after the kill, so that the count covers all strokes heard before the march.
        var heard = game.Heard("xk4_attack2");
        game.Run(2.1);
        Assert.Equal((heard, 0), (game.Heard("xk4_attack2"), Runner.skillEffectParent.Alpha));
        game.Run(1.2);
        // The stunt was only silenced and hidden; it goes on once the field has arrived.
        Assert.True(game.Heard("xk4_attack2") > heard);
        Assert.Equal(1, Runner.skillEffectParent.Alpha);
    }

    [Fact]
    public void ThePlaceGetsSharpAgainAfterTheWindowWasDraggedThroughManySizes()
    {
        using var game = Start(level: 2);
        // Each scale asks for the place in another size, one right after the other.
        foreach (var scale in (float[])[0.2f, 0.25f, 0.3f, 0.35f]) game.Picture(scale).Dispose();
        using var other = Start(level: 2);
        // A second game that was never drawn at other sizes gives the picture to compare with.
        var sharp = Sky(other);
        // Waits in real time and not on the game's clock, and draws the place anew at each try.
        Assert.True(SpinWait.SpinUntil(() => Sky(game).SequenceEqual(sharp), TimeSpan.FromSeconds(30)));

        static SkiaSharp.SKColor[] Sky(TestGame game)
        {
            using var picture = game.Picture(0.5f);
            // A strip of 150 pixels, from 150 to 299, at a height of 150.
            return [.. Enumerable.Range(150, 150).Select(x => picture.GetPixel(x, 150))];
        }
    }

    /// <summary>One layer alone: where it had a hole, the bare page would show through.</summary>
    [Theory]
    [InlineData("1-sky")]
    [InlineData("4-ground")]
    public void ALayerHasNoHoleHoweverFarTheMarchGoes(string layer)
    {
        const int AboveSkillBar = 590;
        using var game = Start(level: 2);
        var views = Runner.Node.All<FgView>().ToList();
        views.ForEach(view => view.On = false);
        // Taken with all layers off. A pixel that equals this one later on means that the layer
        // left it open.
        using var bare = game.Picture();
        views.ForEach(view => view.On = view.Part == layer);
        for (var level = 2; level < 6; level++)
        {
            BeatLevel(game);
            for (var i = 0; i < 4; i++)
            {
                // Four pictures spread over about two seconds of each march, since a hole may pass
                // through the view only for a moment.
                game.Run(0.55);
                using var picture = game.Picture();
                for (var x = 0; x < picture.Width; x++)
                    Assert.NotEqual(bare.GetPixel(x, AboveSkillBar), picture.GetPixel(x, AboveSkillBar));
            }
            game.RunUntil(() => Runner.enemy is not null);
        }
        // Levels 2 to 5 make four marches of 750 each. Had one been left out, the checks above
        // could have passed without moving.
        Assert.Equal(4 * 750, Runner.Node.Find<FgItem>()!.Way);
    }

    /// <summary>At most sizes of the window pictures are rounded to whole pixels.</summary>
    [Fact]
    public void NothingOfThePlaceShowsBelowTheSkillBar()
    {
        using var game = Start(level: 2);
        var views = Runner.Node.All<FgView>().ToList();
        foreach (var scale in (float[])[0.6f, 0.75f, 0.83f, 1.1f])
        {
            views.ForEach(view => view.On = true);
            // The first drawing at a new size is thrown away, and only the second is compared.
            game.Picture(scale).Dispose();
            using var page = game.Picture(scale);
            views.ForEach(view => view.On = false);
            using var bare = game.Picture(scale);
            // The limits are given for full size and shrink with the picture: at 0.75 the rows 525
            // to 599 are compared.
            for (var y = (int)(700 * scale); y < 800 * scale; y++)
                Assert.Equal(bare.GetPixel(page.Width / 2, y), page.GetPixel(page.Width / 2, y));
        }
    }

    [Fact]
    public void ANewPlaceComesBehindTheCloudAndARetreatBringsTheOldOneBack()
    {
        using var game = Start(level: 20);
        var (here, next) = (FgManager.Instance!.GetName(), "");
        BeatLevel(game);
        // The name that is due changes with the kill, while the one on show stays until the change
        // between 0.7 and 0.85 s.
        next = FgManager.Instance.GetName();
        Assert.NotEqual(here, next);
        game.Run(0.7);
        Assert.Equal(here, FgManager.Instance.fgName);
        game.Run(0.15);
        Assert.Equal(next, FgManager.Instance.fgName);

        // In the middle of the march: whatever was on its way ends with it.
        Runner.Restart();
        Assert.Equal(FgManager.Instance.GetName(), FgManager.Instance.fgName);
        Assert.False(Runner.isCuting || FgManager.Instance.isCuting);
        game.Run(3);
        // Exactly one: had the march only been hidden, its end would have brought a second enemy.
        Assert.Equal(1, Enemies);
        Assert.Equal(1, GameData.PlayerInfo.Wave);
    }

    [Fact]
    public void ClearingTheFieldLeavesOpenScreensTheirPooledEntries()
    {
        using var game = Start(level: 3);
        Runner.CreateSoldier(1, 1);
        // The handle gives null once its soldier is gone, which shows below that the field was
        // cleared.
        Handle<Soldier> soldier = SoldierManager.Instance.GetSoldier();
        var pop = UIManager.Instance.ShowPopUp<UIHelpPop>();
        // Comes from the same pool as the things on the field but belongs to the pop-up, so the
        // restart must not take it away.
        var entry = ObjectPool.Instance!.Spawn("Stars", parent: pop.Node)!;
        Runner.Restart();
        Assert.Null(soldier.Value);
        Assert.Same(pop.Node, entry.Parent);
        ObjectPool.Instance.Unspawn(entry);
    }
}
