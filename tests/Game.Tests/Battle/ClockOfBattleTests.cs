/*
 * Brings a boss fight under way, lets the network refuse until the hint pops up, and checks that
 * 20 seconds then change neither the values of the fight nor the picture of the page. Once the
 * network answers again, the boss's time must go on from where it stood.
 */
using static Shanmen.Game.Tests.FightGame;

namespace Shanmen.Game.Tests;

public class ClockOfBattleTests
{
    [Fact]
    public void AFightGoesOnWhereItStoodWhenTheClockWasLost()
    {
        using var game = Start(level: 40);
        LineUp(5);
        GameData.UpgradePlant(1);
        PlantManage.Instance!.UpdateState();
        for (var kind = 1; kind <= 3; kind++) Runner.CreateSoldier(kind, 30);
        CallBoss();
        game.RunUntil(() => Runner.isBoss && Runner.enemy is not null && Runner.bossTime < 18);
        // A cooldown, coins and workshops stand still with the fight.
        game.Tap("UIGamePanel/skillItemList/btn");
        Runner.AddGold(default);
        game.Network.Refuses = true;
        game.RunUntil(() => game.Shows("UINetHintPop"), 5.1);

        // That tells of it and goes on moving itself.
        UIManager.Instance.GetBase<UINetHintPop>()!.Node.Concealed = true;
        // Taken only now that the hint is concealed, because its own movement would make the two
        // pictures differ.
        var stood = Fight();
        var page = Page();
        game.Run(20);
        Assert.Equal(stood, Fight());
        Assert.Equal(page, Page());
        UIManager.Instance.GetBase<UINetHintPop>()!.Node.Concealed = false;

        game.Network.Refuses = false;
        game.RunUntil(() => !game.Shows("UINetHintPop"), 5.1);
        // The boss's time counts down, so the difference is the time that has run since the stop:
        // next to nothing when the hint goes, and about 2 after two more seconds.
        Assert.InRange(stood.Time - Runner.bossTime, 0, 0.1);
        game.Run(2);
        Assert.InRange(stood.Time - Runner.bossTime, 1.9, 2.2);

        byte[] Page()
        {
            using var picture = game.Picture();
            return picture.Bytes;
        }

        static (float Time, string Hp, float Places) Fight()
        {
            var soldiers = SoldierManager.Instance.soldierList;
            // The hit points of the soldiers come in list order with the enemy's last, so one
            // comparison of the tuples covers the whole fight.
            return (Runner.bossTime, string.Join(' ', soldiers.Select(soldier => soldier.HP).Append(Runner.enemy!.HP)),
                soldiers.Sum(soldier => soldier.Position.X));
        }
        game.ClaimLostClock();
    }
}
