/*
 * Puts the dungeons and the main fight through one short scene each, by taps and a few values set
 * by hand, and checks what is left behind afterwards.
 */
using static Shanmen.Game.Tests.Travels;

namespace Shanmen.Game.Tests;

/// <summary>Levels and dungeons share one field; neither leaves anything of its own to the other.</summary>
public class SharedFieldTests
{
    [Theory]
    [InlineData(1), InlineData(4), InlineData(7)]
    public void AStuntThatWinsAPointLeavesNothingBehind(int heroID)
    {
        using var game = AtTheGate(player =>
        {
            // MidGame.Fill has already run here, so TryAdd leaves a hero the player owns as he is.
            player.HeroListInfo.TryAdd(heroID, new HeroInfoItem { heroID = heroID, Grade = 1, starLevel = 1 });
            AtSecondPoint(EctypeLevel.Easy, [heroID]);
        });
        game.EnterPoint();
        PlantManage.Instance!.LockAll();
        Point.levelIndex = 5;
        game.AwaitEnemy();
        // One hit is now enough, so the stunt tapped next can end the point.
        Runner.enemy!.HP = 1;
        game.Tap("UIGamePanel/skillItemList/btn");
        game.RunUntil(() => !Point.IsAtPoint, 4, "The last blow");
        // Whatever is still in flight gets time to return to the pool before it is counted.
        game.Run(1.5);
        Assert.Equal(0, ObjectPool.Instance!.Out);
    }

    [Fact]
    public void ABossCanStillBeGivenUpAfterALookAtTheDungeons()
    {
        using var game = new TestGame(player: MidGame.Fill);
        game.Run(1.1);
        FightGame.CallBoss();
        game.OpenDungeons();
        game.Tap("UIMainPanel/battle");
        UIManager.Instance.HideAllPopUp();
        game.Tap("UIGamePanel/giveUp");
        Assert.Equal(1, GameData.PlayerInfo.Wave);
    }
}
