using static Shanmen.Game.Tests.FightGame;

namespace Shanmen.Game.Tests;

public class ClockOfBattleTests
{
    [Fact]
    public void AFightGoesOnWhereItStoodWhenTheClockWasLost()
    {
        using var game = Start(level: 40);
        for (var kind = 1; kind <= 3; kind++) Runner.CreateSoldier(kind, 30);
        CallBoss();
        game.RunUntil(() => Runner.isBoss && Runner.enemy is not null && Runner.bossTime < 18);
        game.Network.Refuses = true;
        game.RunUntil(() => game.Shows("UINetHintPop"), 5.1);

        var stood = Fight();
        game.Run(20);
        Assert.Equal(stood, Fight());

        game.Network.Refuses = false;
        game.RunUntil(() => !game.Shows("UINetHintPop"), 5.1);
        Assert.InRange(stood.Time - Runner.bossTime, 0, 0.1);
        game.Run(2);
        Assert.InRange(stood.Time - Runner.bossTime, 1.9, 2.2);

        static (float Time, string Hp, float Places) Fight()
        {
            var soldiers = SoldierManager.Instance.soldierList;
            return (Runner.bossTime, string.Join(' ', soldiers.Select(soldier => soldier.HP).Append(Runner.enemy!.HP)), soldiers.Sum(soldier => soldier.Position.X));
        }
    }
}
