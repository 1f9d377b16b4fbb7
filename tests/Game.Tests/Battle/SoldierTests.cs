/*
 * Checks single soldiers from their appearance to their return to the pool: courage, blows,
 * damage, hunger, buffs, the march and the change into another kind. Most tests build a soldier
 * with Send, whose fixed values make the results exact, and then step the clock to just before and
 * just after an event. Valour is drawn by chance and doubles the damage, so tests that count
 * damage switch it off first. Soldiers are pooled, so a reference may come to mean another life of
 * the same object; handles are used where that matters.
 */
using System.Numerics;
using static Shanmen.Game.Tests.FightGame;

namespace Shanmen.Game.Tests;

public class SoldierTests
{
    /// <summary>A soldier with chosen values, so tough that only a test can fell it.</summary>
    static Soldier Send(int kind = 1, int row = 1, float courage = 100, float critical = 0, params List<SoldierSkillData> skills)
    {
        // The kind decides prefab, speed and reach, while the values of the fight come from below
        // and not from the player's workshops.
        var info = StaticData.GetInfo<OccupationInfo>(kind)!;
        var soldier = ObjectPool.Instance!.Spawn<Soldier>(info.PrefabName, Const.Soldier, Runner.Row(row))!;
        // Spawning alone doesn't put it on the manager's list, which other code goes through.
        SoldierManager.Instance.AddSoldier(soldier);
        // Rows lie 40 apart: 363, 403 and 443 for rows 1 to 3.
        soldier.Position = new(-430, 323 + 40 * row);
        soldier.Init(info, Runner.enemySite, new()
        {
            attack = 1000,
            hp = BigInteger.Pow(10, 30),
            attackSpeed = 1.2f,
            critical = critical,
            damage = 1.5f,
            courage = courage,
            defense = 255,
            downHurt = 10.5f,
            EqskillData = skills,
        }, row);
        return soldier;
    }

    /// <summary>
    /// A fifth of the 4000 is touched by chance, and courage divides these: at 20, a fifth of the
    /// 800 are brave, which makes 160, and the other 640 flee.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 800)]
    [InlineData(20, 160, 640)]
    [InlineData(100, 800, 0)]
    public void CourageDecidesHowManyAreBraveAndHowManyFlee(int courage, int brave, int fleeing)
    {
        using var game = Start();
        var valours = 0;
        var flights = 0;
        var speeds = new HashSet<float>();
        // So many that chance alone stays within the limits, whatever else has drawn from the seed before.
        for (var i = 0; i < 4000; i++)
        {
            var soldier = Send(courage: courage);
            valours += soldier.isValor ? 1 : 0;
            flights += soldier.isFlee ? 1 : 0;
            speeds.Add(soldier.GetMoveSpeed());
            // Given back at once, so thousands of them don't crowd the field and the pool can use
            // the same one again.
            soldier.Recycle();
        }
        // Where none is expected the range shrinks to zero, so a single one fails the test.
        Assert.InRange(valours, brave * 0.5, brave * 1.5);
        Assert.InRange(flights, fleeing * 0.7, fleeing * 1.3);
        var kind = StaticData.GetInfo<OccupationInfo>(1)!;
        // Speeds have to be spread over the range of the kind, not taken from a few steps.
        Assert.True(speeds.Count > 500);
        Assert.InRange(speeds.Max() - speeds.Min(), 0.1, kind.MoveSpeed_max - kind.MoveSpeed_min);
    }

    [Theory]
    [InlineData(EnemyHitType.Diaup)]
    [InlineData(EnemyHitType.Repel)]
    public void ABlowLandsAFifthOfASecondAfterItsBeginningUnlessTheSoldierIsTossedOrPushedBefore(EnemyHitType blow)
    {
        using var game = Start(level: 250);
        var soldier = Send();
        // A brave soldier would deal 2000 instead of the 1000 expected below.
        soldier.isValor = false;
        game.RunUntil(() => soldier.state == SoldierAnimType.Attack, 10, "The first attack");
        var enemy = Runner.enemy!;
        var full = Runner.enemy!.HP;
        game.Run(0.15);
        // No damage at 0.15 s and the full 1000 at 0.22 s put the landing about 0.2 s after the
        // beginning.
        Assert.Equal(full, enemy.HP);
        game.Run(0.07);
        Assert.Equal(full - 1000, enemy.HP);

        // The next attack begins 1.2 s after the first. This one is broken off.
        game.Run(0.85);
        Assert.Equal(SoldierAnimType.Standby, soldier.state);
        game.RunUntil(() => soldier.state == SoldierAnimType.Attack, 0.25, "The second attack");
        // Strikes right as the second attack is seen to begin, before its blow can land.
        soldier.Hit(1, blow);
        game.Run(0.4);
        Assert.Equal(full - 1000, enemy.HP);
        Assert.Equal(SoldierAnimType.Hit, soldier.state);
    }

    [Fact]
    public void ItsBarGoesWithItWhenItLunges()
    {
        using var game = Start(level: 250);
        // The back rows stop further from the enemy.
        var soldier = Send(row: 2);
        // The body moves within the soldier's node, so its own X shows the lunge apart from the
        // walking.
        game.RunUntil(() => soldier.body.X > 20, 10, "The lunge");
        game.Run(0.05);
        // Measured against the body and not the node; a bar tied to the node would be some 20
        // units off.
        Assert.InRange(UIGamePanel.Instance.hpParent.Children.Single().WorldPosition.X - soldier.body.WorldPosition.X, -1, 1);
    }

    [Fact]
    public void DamageDealtAndFeltIsExact()
    {
        using var game = Start(level: 250);
        var soldier = Send();
        soldier.isValor = false;
        Assert.Equal(1000, soldier.GetAttackDamage());
        soldier.Valour();
        Assert.Equal(2000, soldier.GetAttackDamage());
        soldier.TempHarmCorrection(150);
        // 1000 doubled by valour, then 150 percent of that.
        Assert.Equal(3000, soldier.GetAttackDamage());

        soldier.Hit(1000, EnemyHitType.Normal);
        // Agrees with (1000 − 255) × (1 − 0.105) = 666.775, rounded up.
        Assert.Equal(667, soldier.MaxHp - soldier.HP);

        // A chance above 1 makes the critical blow certain, so the result doesn't hang on the
        // seed: 1000 × 2 × 1.5 × 1.5 = 4500.
        var lucky = Send(critical: 1.1f);
        lucky.Valour();
        lucky.TempHarmCorrection(150);
        Assert.Equal(4500, lucky.GetAttackDamage());
    }

    [Fact]
    public void FleeingOnesRunToAndFroAndNeverStrike()
    {
        using var game = Start(level: 250);
        var soldier = Send();
        soldier.Flee();
        var full = Runner.enemy!.HP;
        var most = soldier.Position.X;
        var least = 0f;
        game.Run(3);
        // Nine seconds in steps of 0.1, time enough to reach both ends of the run. A step this
        // small misses the turning points by little, hence the narrow ranges below.
        for (var i = 0; i < 90; i++)
        {
            game.Run(0.1);
            most = Math.Max(most, soldier.Position.X);
            least = Math.Min(least, soldier.Position.X);
        }
        Assert.Equal(full, Runner.enemy!.HP);
        // On the left it turns about where it was sent off, at −430.
        Assert.InRange(least, -433, -425);
        Assert.InRange(most, 192 - 1.1 * WorldUnit.Pixels, 192 - 0.75 * WorldUnit.Pixels);
    }

    [Fact]
    public void WhoeverIsHungryForTooLongIsGoneForAllWhoKnewHim()
    {
        using var game = Start(level: 250);
        // No blow shortens their lives.
        Runner.isBossEscape = true;
        Runner.enemy!.Recycle();
        var soldier = Send();
        var kept = new Handle<Soldier>(soldier);
        // Still there two seconds before its time is up, and gone two seconds after it.
        game.Run(StaticData.GetInfo<OccupationInfo>(1)!.Hunger - 2);
        Assert.False(kept.Value!.IsDie);
        game.Run(4);
        Assert.Empty(SoldierManager.Instance.soldierList);
        Assert.Null(kept.Value);
        // The same object comes again as somebody else.
        Assert.Same(soldier, Send());
        // The handle stands for one life and not for the object, so it stays empty though the same
        // soldier is back on the field.
        Assert.Null(kept.Value);
    }

    [Fact]
    public void OnTheMarchTheyGoDownAndUpWithTheGroundAndFleeingOnesRunOff()
    {
        using var game = Start(level: 3);
        var rows = new[] { 1, 2, 3 }.Select(row => Send(row: row)).ToArray();
        var coward = Send();
        coward.Flee();
        // Time for the three to walk up to their places, so that they stand still when the march
        // begins.
        game.Run(4.5);
        var places = rows.Select(soldier => soldier.Position.X).ToArray();
        var lowest = float.MaxValue;
        var cowardAt = coward.Position.X;

        game.MeetBoss();
        Kill();
        game.RunUntil(() => rows[0].isCutMove, 1, "The march");
        // Measured again at the beginning of the march, since this is what the end is compared
        // with.
        places = [.. rows.Select(soldier => soldier.Position.X)];
        cowardAt = coward.Position.X;
        while (Runner.isCuting)
        {
            // Tries to produce a soldier at each step of the march; the count of four below shows
            // that none came.
            Runner.Production(1);
            game.Run(0.1);
            lowest = Math.Min(lowest, rows[2].Position.Y);
        }
        Assert.Equal(4, SoldierManager.Instance.soldierList.Count);
        Assert.Equal(places, rows.Select(soldier => soldier.Position.X));
        // The third row stands at 443, so the ground takes it down by 80.
        Assert.Equal(363, lowest, 1f);
        Assert.True(coward.Position.X < cowardAt - 400);
        game.Run(0.6);
        // Back on the heights of their rows, 323 + 40 × row.
        Assert.Equal([363, 403, 443], rows.Select(soldier => MathF.Round(soldier.Position.Y)));
    }

    [Fact]
    public void AShieldKeepsOffBlowsAndARevivalHelpsOnce()
    {
        using var game = Start(level: 250);
        var soldier = Send(skills: [Skill(SoldierSkillType.Shield, "2"), Skill(SoldierSkillType.Resurgence)]);
        soldier.isValor = false;
        // Ten times its life would fell it, but the shield takes two blows whatever their size.
        // The third, a small one, gets through.
        Assert.False(soldier.Hit(soldier.HP * 10, EnemyHitType.Normal));
        Assert.False(soldier.Hit(soldier.HP * 10, EnemyHitType.Normal));
        Assert.True(soldier.Hit(1000, EnemyHitType.Normal));
        Assert.True(soldier.HP < soldier.MaxHp);
        // Setting the points to zero is enough to bring about the revival or, the second time,
        // death.
        soldier.HP = 0;
        Assert.False(soldier.IsDie);
        Assert.Equal(soldier.MaxHp, soldier.HP);
        // Whoever has stood up strikes twice as hard.
        Assert.Equal(2000, soldier.GetAttackDamage());
        soldier.HP = 0;
        Assert.True(soldier.IsDie);

        static SoldierSkillData Skill(SoldierSkillType type, string parameter = "0") =>
            new() { id = (int)type, parameter1 = "100%", parameter2 = parameter };
    }

    [Fact]
    public void ASoldierFromThePoolComesBackWithoutTheStatesOfItsFormerLife()
    {
        using var game = Start(level: 250);
        var soldier = Send();
        var effects = Effects();
        soldier.SetShield(3);
        soldier.AddSkillBuff(50, 50);
        soldier.AttackSpeedBuffAndSizeBuff(150);
        soldier.AddGetDieGoldBuff(100);
        soldier.AddCMJZBuff(150);
        soldier.AddNXJQDebuff(default, new(0, 100));
        // One effect for each of the six calls. They all have to go with the soldier, or they
        // would show on its next life.
        Assert.Equal(effects + 6, Effects());
        soldier.Recycle();
        Assert.Equal(effects, Effects());

        // Proves that the object is the same one; a new soldier would pass the checks below
        // anyway.
        Assert.Same(soldier, Send());
        soldier.isValor = false;
        Assert.False(soldier.hasCMJZBuff || soldier.hasNXJQDebuff);
        // True means that the blow was felt, so nothing of the shield is left.
        Assert.True(soldier.Hit(1000, EnemyHitType.Normal));
        Assert.Equal((1000, 1), (soldier.GetAttackDamage(), soldier.anim.Node.Scale.X));
        // Nor does the charm reach it that flew to the former one.
        game.Run(1.2);
        Assert.False(soldier.isValor);

        static int Effects() => Runner.Node.All<PooledEffect>().Count();
    }

    [Theory]
    [InlineData(LevelMode.Level, 3)]
    [InlineData(LevelMode.Turbulent, 7)]
    public void SoldiersTurnedIntoSwordsmenComeBackAsTheyWere(LevelMode mode, int grade)
    {
        using var game = Start(level: 250);
        GameData.UpgradePlant(5);
        GameData.PlayerInfo.SoldierList[5].Grade = 3;
        // The two lists get different grades, so the hit points at the end tell which one the mode
        // made the game read: 3 on a level, 7 in the dungeon.
        GameData.PlayerInfo.MaxSoldierList[5].Grade = 7;
        Runner.mode = mode;
        Runner.Production(5);
        var archer = SoldierManager.Instance.soldierList.Single();
        var place = archer.Position;

        var swordsman = Runner.ToNewSolider(archer, 1, 150);
        // The former kind is kept beside the new one; it is what the way back goes by.
        Assert.Equal((1, 5), (swordsman.soldierID, swordsman.oriSoldierID));
        Assert.False(swordsman.Hit(1000, EnemyHitType.Diaup));

        Runner.BackOldSolider(swordsman);
        var back = SoldierManager.Instance.soldierList.Single();
        Assert.Equal((5, 5, false, place), (back.soldierID, back.oriSoldierID, back.isFlee, back.Position));
        // Worked out from the archer's grade, so nothing of the swordsman's values may remain.
        Assert.Equal(StaticData.GetSoldierGradeInfo(5, grade).hp * 100, back.MaxHp);
    }

    [Fact]
    public void ASwordOnceSentStrikesWhateverBecomesOfTheSoldier()
    {
        using var game = Start(level: 250);
        GameData.UpgradePlant(1);
        var soldier = Send();
        soldier.AddCMJZBuff(150);
        game.RunUntil(() => soldier.state == SoldierAnimType.Attack, 10, "The attack");
        // Gone as soon as the attack begins, before its own blow could land; whatever hits later
        // is the sword.
        soldier.Recycle();
        var full = Runner.enemy!.HP;
        game.Run(0.7);
        Assert.Equal(full, Runner.enemy!.HP);
        game.Run(2);
        // The sword counts by the harm of all soldiers at 150 percent, not by the 1000 of the one
        // who sent it.
        Assert.Equal(StaticData.GetAllSoldierHarm() * 150 / 100, full - Runner.enemy!.HP);
    }

    [Fact]
    public void ACharmMakesAFleeingSoldierBraveButSlow()
    {
        using var game = Start(level: 250);
        var soldier = Send();
        soldier.isValor = false;
        soldier.Flee();
        // Read while it flees and without valour, which is what the slower speed is measured
        // against.
        var speed = soldier.GetMoveSpeed();
        soldier.AddNXJQDebuff(default, new(0, 100));
        // The charm works on arrival, between 0.9 and 1.1 s, and not when it is sent.
        game.Run(0.9);
        Assert.True(soldier.isFlee);
        game.Run(0.2);
        Assert.Equal((false, true), (soldier.isFlee, soldier.isValor));
        Assert.Equal(speed / 1.5, soldier.GetMoveSpeed(), 0.001);
    }

    [Fact]
    public void EachKindReachesTheEnemyWithWhatItStrikesOrThrows()
    {
        using var game = Start(level: 250);
        for (var kind = 1; kind <= 8; kind++)
        {
            GameData.UpgradePlant(kind);
            // Each kind is sent in the first row that its table entry allows.
            var soldier = Send(kind, StaticData.GetInfo<OccupationInfo>(kind)!.Position[0]);
            soldier.isValor = false;
            // Read anew for each kind, as the enemy keeps the damage of those before.
            var full = Runner.enemy!.HP;
            game.RunUntil(() => soldier.state == SoldierAnimType.Attack, 10, $"The attack of kind {kind}");
            // Long enough for a missile to arrive, but short of the 1.2 s after which the next
            // attack begins, so exactly one blow is counted.
            game.Run(1.15);
            Assert.Equal(1000, full - Runner.enemy!.HP);
            soldier.Recycle();
            // Lets anything still under way run out before the next kind is measured.
            game.Run(0.5);
        }
    }
}
