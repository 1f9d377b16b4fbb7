/*
 * Checks the enemy's side of a fight: the rhythm of its blows, how slowing and freezing act
 * together, the damage numbers above it, and its return from the pool. The tests move the game's
 * clock in small steps and read the clip, speed and hit points of the enemy that stands there.
 * Times are therefore compared within ranges and not exactly.
 */
using System.Numerics;
using static Shanmen.Game.Tests.FightGame;

namespace Shanmen.Game.Tests;

public class EnemyTests
{
    [Fact]
    public void AnEnemyStrikesAllSoldiersAtOnceInItsOwnTime()
    {
        using var game = Start(level: 40);
        var enemy = Runner.enemy!;
        var figure = enemy.Node.Find<Figure>()!;
        var rhythm = StaticData.GetInfo<EnemyInfo>(enemy.EnemyID)!.AttackSpeed;
        for (var kind = 1; kind <= 3; kind++)
        {
            Runner.CreateSoldier(kind, 200);
            game.Run(0.2);
        }
        var soldiers = SoldierManager.Instance.soldierList;
        // They don't fell it before the test is over.
        foreach (var soldier in soldiers) soldier.JHJJBuff_Attack = 0;

        // Used here only to stop at the beginning of a blow. The hit points are read 0.1 s later
        // and again 0.15 s after that, so the blow has to land between 0.1 and 0.25 s after its
        // clip begins.
        NextBlow();
        game.Run(0.1);
        var before = soldiers.Select(soldier => soldier.HP).ToArray();
        game.Run(0.15);
        Assert.All(soldiers.Zip(before), pair => Assert.True(pair.First.HP < pair.Second));

        // A quarter of a second has passed since the last blow began, so the wait that is measured
        // falls short of the full rhythm by about that much.
        Assert.InRange(NextBlow(), rhythm - 0.4, rhythm);
        enemy.StartSlowDown(0.5f);
        // At half speed the same rhythm takes twice as long.
        Assert.InRange(NextBlow(), rhythm * 2 - 0.2, rhythm * 2 + 0.2);
        enemy.EndSlowDown();
        enemy.Frozen(3);
        // A second freeze during the first neither replaces nor prolongs it: the blow below comes
        // about 3 s late, not 9 or 12.
        enemy.Frozen(9);
        Assert.InRange(NextBlow(), rhythm + 2.8, rhythm + 3.2);

        // Seconds until the next blow begins.
        double NextBlow()
        {
            var start = game.App.Clock.Time;
            // Nor does it run out of soldiers to strike.
            Runner.CreateSoldier(1, 200);
            soldiers[^1].JHJJBuff_Attack = 0;
            // Lets a blow that is under way end first; without this, a call in the middle of one
            // would return at once with no time passed.
            game.RunUntil(() => figure.Clip != "Attack");
            game.RunUntil(() => figure.Clip == "Attack");
            return game.App.Clock.Time - start;
        }
    }

    [Fact]
    public void AFrozenEnemyStandsStillWhateverSlowsItMeanwhile()
    {
        using var game = Start(level: 250);
        var figure = Runner.enemy!.Node.Find<Figure>()!;
        Runner.enemy.Frozen(1);
        Runner.enemy.StartSlowDown(0.5f);
        // Freezing outranks the slowdown that came after it, but doesn't lose it: when the second
        // is over, the figure goes on at 0.5 and not at 1.
        Assert.Equal(0, figure.Speed);
        game.Run(1.1);
        Assert.Equal(0.5f, figure.Speed);
    }

    [Fact]
    public void BlowsOfOneMomentCountUpInOneNumber()
    {
        using var game = Start(level: 40);
        var enemy = Runner.enemy!;
        // 9 + 19 + 29 = 57, and a number reads one more, so 58. The critical blow counts apart as
        // 100, and the 4 that comes 0.75 s later opens a new number, 5.
        foreach (var blow in (int[])[9, 19, 29]) enemy.Hit(blow);
        enemy.HitByBlow(99, isCritical: true);
        game.Run(0.75);
        enemy.Hit(4);
        Assert.Equal(["58", "100", "5"],
            UIGamePanel.Instance.shootParent.All<UIShootText>().Select(number => number.Node.Find<Label>()!.Text));
    }

    [Fact]
    public void EachHitOfAStuntShowsItsOwnNumberAndTheClosingOneStays()
    {
        using var game = Start(level: 250);
        GameData.UpgradePlant(1);
        LineUp(10);
        Runner.heros[10].isReadyStuntSkill = true;
        Runner.heros[10].heroStuntAttack!.UseSkill();
        var enemy = Runner.enemy!;
        var left = enemy.HP;
        var hits = new List<BigInteger>();
        game.RunUntil(() =>
        {
            // Asked again and again until the hit points change; the difference to the last
            // reading is then one hit.
            if (enemy.HP == left) return false;
            hits.Add(left - enemy.HP);
            left = enemy.HP;
            // A number reads one more.
            Assert.Equal(Tools.ToFormat(hits[^1] + 1), Number().Node.Find<Label>()!.Text);
            return hits.Count == 11;
        }, 8);
        // The closing hit is the eleventh, and far heavier than the first.
        Assert.True(hits[^1] > 2 * hits[0]);
        game.Run(0.9);
        Assert.Equal(1, Number().Node.Alpha);

        // Fails as soon as two numbers are there at once, so each hit has to take the place of the
        // one before.
        static UIShootText Number() => Assert.Single(UIGamePanel.Instance.shootParent.All<UIShootText>());
    }

    [Fact]
    public void AnEnemyFromThePoolComesBackWithAllItsStrength()
    {
        using var game = Start(level: 2);
        var first = Runner.enemy!;
        first.StartSlowDown(0.5f);
        // Would last far beyond the 0.75 s until the enemy's return, so only a reset can end it in
        // time.
        first.Frozen(9);
        Kill();
        Assert.False(first.Hit(1));
        GameData.ResetWave();
        game.Run(0.75);
        // Without this the checks below would also pass on a newly made enemy and prove nothing
        // about the pool.
        Assert.Same(first, Runner.enemy);
        Assert.Equal(first.MaxHp, first.HP);
        Assert.False(first.IsBan || first.IsDie);
        Assert.Equal((1, Color.White), (first.Node.Find<Figure>()!.Speed, first.Node.Find<Figure>()!.Tint));
    }
}
