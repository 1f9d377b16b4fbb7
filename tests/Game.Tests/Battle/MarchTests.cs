using SkiaSharp;
using static Shanmen.Game.Tests.FightGame;

namespace Shanmen.Game.Tests;

public class MarchTests
{
    static void BeatLevel(TestGame game)
    {
        CallBoss();
        game.RunUntil(() => Runner.isBoss && Runner.enemy is not null);
        Kill();
    }

    [Fact]
    public void TheFieldMarchesOnBeforeTheNextEnemyComes()
    {
        using var game = Start(level: 3);
        var events = new List<string>();
        EventSystem.Register(Const.Event_CutSceneMove, _ => events.Add("on"));
        EventSystem.Register(Const.Event_CutSceneMoveFinish, _ => events.Add($"arrived, {Enemies} enemies"));
        LineUp(5);
        BeatLevel(game);
        game.Run(0.2);
        Assert.Empty(events);
        Assert.False(Runner.isShowSkillEffect);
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

    /// <summary>The ground alone: where it had a hole, the black page would show through.</summary>
    [Fact]
    public void TheGroundHasNoHoleHoweverFarTheMarchGoes()
    {
        using var game = Start(level: 2);
        foreach (var view in Runner.Node.All<FgView>()) view.On = view.Part == "4-ground";
        for (var level = 2; level < 6; level++)
        {
            BeatLevel(game);
            for (var i = 0; i < 4; i++)
            {
                game.Run(0.55);
                using var picture = game.Picture();
                for (var x = 0; x < picture.Width; x++) Assert.NotEqual(SKColors.Black, picture.GetPixel(x, 700).WithAlpha(255));
            }
            game.RunUntil(() => Runner.enemy is not null);
        }
        Assert.Equal(4 * 750, Runner.Node.Find<FgItem>()!.Way);
    }

    [Fact]
    public void ANewPlaceComesBehindTheCloudAndARetreatBringsTheOldOneBack()
    {
        using var game = Start(level: 20);
        var (here, next) = (FgManager.Instance!.GetName(), "");
        BeatLevel(game);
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
        Assert.Equal(1, Enemies);
        Assert.Equal(1, GameData.PlayerInfo.Wave);
    }
}
