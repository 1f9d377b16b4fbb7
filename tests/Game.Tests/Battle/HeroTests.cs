/*
 * Checks what heroes do on the field: taking their places, striking, gathering energy, using
 * skills and stunts, and helping soldiers. A test starts at level 250 and lines heroes up, which
 * puts them into the runner's table by their id; then it fires a skill or waits for an attack and
 * reads the effect from the enemy or the soldiers. Expected damage is worked out from the same
 * tables and soldier harm that the game reads, so changed balance values alone don't break these
 * tests.
 */
using System.Numerics;
using static Shanmen.Game.Tests.FightGame;

namespace Shanmen.Game.Tests;

public class HeroTests
{
    /// <summary>A soldier whom nothing fells, so many units before the first hero.</summary>
    static Soldier Send(int row, float ahead)
    {
        // The new soldier is taken from the end of the list, so nothing may be added between these
        // two steps.
        Runner.CreateSoldier(1, 1);
        var soldier = SoldierManager.Instance.soldierList[^1];
        // Set by hand, because the callers decide by the row who should gain from a skill.
        soldier.tier = row;
        soldier.SetHp(BigInteger.Pow(10, 30));
        soldier.Node.WorldPosition = Runner.heroSite[0].WorldPosition + WorldUnit.At(ahead, 0);
        return soldier;
    }

    [Fact]
    public void TheLineUpStandsInItsPlaces()
    {
        using var game = Start(level: 250);
        LineUp(3, 5);
        var third = Runner.heros[3];
        // Hero 5 leaves, the second place stays free, and hero 3 moves from the first place to the
        // third. He must be the same object as before, not a new one in his place.
        LineUp(7, 0, 3);
        Assert.Equal([3, 7], Runner.heros.Keys.Order());
        Assert.Same(third, Runner.heros[3]);
        Assert.Equal((3, Runner.heroSite[2].WorldPosition), (third.tier, third.Node.WorldPosition));
        Assert.Equal(1, Runner.heros[7].tier);
    }

    /// <summary>At the top of the page, and with the field pinned above the workshops.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(900)]
    public void ATapOnAHeroFiresHisStunt(int scrolled)
    {
        using var game = Start(level: 250);
        int[] heroes = [5, 1, 3];
        LineUp(heroes);
        UIGamePanel.Instance.scrollRect.MoveTo(new(0, scrolled));
        game.Run(0.5);
        foreach (var id in heroes)
        {
            // Filled before each tap, so that nothing an earlier stunt may have used up keeps the
            // next one from firing.
            GameData.PlayerInfo.MagicPower = 100;
            game.Tap(Runner.heros[id].Home + new Vector2(0, 50));
            Assert.True(Runner.heros[id].isReadyStuntSkill, $"Hero {id}");
        }
    }

    [Fact]
    public void HisBlowCountsByWhatTheSoldiersCanDo()
    {
        using var game = Start(level: 250);
        GameData.UpgradePlant(1);
        LineUp(1);
        var hero = Runner.heros[1];
        var enemy = Runner.enemy!;
        // 50 on top of the usual 100 gives the 150 in the sum below.
        hero.AddEctypeAttackBuff(50);
        game.RunUntil(() => hero.state == HeroAnimType.Attack, 3, "The first attack");
        game.Run(0.7);
        // Nothing has landed 0.7 s into the attack; 0.15 s later the blow has.
        Assert.Equal(enemy.MaxHp, enemy.HP);
        game.Run(0.15);
        // Attack and buff are both percentages, hence the division by 100 × 100. It comes last, so
        // the fraction is cut off only once: a harm of 1000 with an attack of 20 gives 1000 × 20 ×
        // 150 / 10000 = 300.
        Assert.Equal(StaticData.GetAllSoldierHarm() * hero.attack * 150 / 10000, enemy.MaxHp - enemy.HP);

        // Whoever leaves in the middle of a blow doesn't land it.
        var left = enemy.HP;
        game.RunUntil(() => hero.state == HeroAnimType.Attack, 4, "The second attack");
        // Well before the moment at which the first blow landed, so this one is surely still in
        // the air when the line-up is emptied.
        game.Run(0.15);
        LineUp();
        game.Run(1);
        Assert.Equal(left, enemy.HP);
    }

    [Fact]
    public void HisEnergySkillComesByItselfAsSoonAsHeHasTheStars()
    {
        using var game = Start(level: 250);
        LineUp(5);
        var hero = Runner.heros[5];
        game.Run(12);
        // With too few stars he gathers no energy at all, however long the fight lasts.
        Assert.Equal(0, hero.Energy);

        GameData.PlayerInfo.HeroListInfo[5].starLevel = hero.heroInfo.SkillLevel;
        // The star was written straight into the record, so the hero on the field has to be told.
        EventSystem.Broadcast(Const.Event_HeroDataChange);
        game.RunUntil(() => hero.isUseSkill, 15, "The energy skill");
        game.Run(3);
        // Energy is used up by the skill and doesn't grow while it runs; it must rise again only
        // after the end.
        Assert.Equal(0, hero.Energy);
        game.RunUntil(() => !hero.isUseSkill, 10, "The end of the skill");
        game.Run(1);
        Assert.True(hero.Energy > 0);
    }

    /// <summary>Hits in each of its steps, and steps beyond those that fit into its duration.</summary>
    [Theory]
    [InlineData(1, 1, 0)]
    [InlineData(5, 6, 0)]
    [InlineData(8, 1, 0)]
    [InlineData(9, 1, 0)]
    [InlineData(10, 11, 1)]
    public void EachStepOfASkillHits(int id, int hits, int more)
    {
        using var game = Start(level: 250);
        GameData.UpgradePlant(1);
        GameData.UpgradePlant(1, 30);
        LineUp(id);
        var values = StaticData.GetSkillAndJuejiParameter(id, id, false, out _);
        // The third value is the duration and the second the length of a step: 5 s in steps of 0.5
        // s would make 10. The cast drops a step that doesn't fit in whole, and the last argument
        // of the test adds those that come on top.
        var steps = (int)(Tools.ToFloat(values[2]) / Tools.ToFloat(values[1])) + more;
        var hero = Runner.heros[id];
        var enemy = Runner.enemy!;
        hero.UseSkill();
        game.RunUntil(() => !hero.isUseSkill, 20, "The end of the skill");
        // The division is done for one hit, before multiplying, because each hit loses its own
        // fraction. A harm of 33 at 50 percent makes 16 a hit, so 12 hits take 192 and not 198.
        Assert.Equal(hits * steps * (StaticData.GetAllSoldierHarm() * Tools.ToInt(values[0]) / 100), enemy.MaxHp - enemy.HP);
    }

    [Fact]
    public void AStuntCutsTheRunningSkillOff()
    {
        using var game = Start(level: 250);
        LineUp(5);
        var hero = Runner.heros[5];
        var enemy = Runner.enemy!;
        hero.UseSkill();
        game.Run(0.75);
        hero.StuntAttack();
        // The rake that is under way still lands, but no other follows.
        game.Run(0.77);
        var left = enemy.HP;
        Assert.NotEqual(enemy.MaxHp, left);
        Assert.Equal(HeroAnimType.StuntAttack, hero.state);
        // Counted after the cut. The same count three seconds later shows that the loop of the
        // skill has really ended, which the enemy's hit points couldn't tell once the lances fall.
        var rakes = game.Heard("xk5_attack1");
        // A pause between the last rake and the first lance, in which nothing may hit.
        game.Run(0.25);
        Assert.Equal(left, enemy.HP);
        game.RunUntil(() => enemy.HP < left, 1, "The first lance");
        game.Run(3);
        Assert.Equal(rakes, game.Heard("xk5_attack1"));
    }

    /// <summary>Who gains from a skill: one in the hero's row, one in another row, one behind him.</summary>
    [Theory]
    [InlineData(2, true, false, true)]
    [InlineData(7, true, false, true)]
    [InlineData(11, true, false, false)]
    [InlineData(12, true, true, false)]
    public void HeLooksAfterHisSoldiers(int id, bool own, bool other, bool behind)
    {
        using var game = Start(level: 250);
        GameData.UpgradePlant(1);
        LineUp(id);
        var hero = Runner.heros[id];
        hero.UseSkill();
        game.Run(0.6);
        // In the order of the three expected values: the hero's row, another row, and three units
        // behind him.
        Soldier[] soldiers = [Send(1, 1), Send(2, 1), Send(1, -3)];
        // A soldier can be brave by chance from its beginning, which would pass for the gift of
        // hero 12.
        foreach (var soldier in soldiers) soldier.isValor = false;
        var speeds = soldiers.Select(soldier => soldier.GetMoveSpeed()).ToArray();
        game.Run(2.2);
        // Each hero leaves another mark: speed for 2, a shield for 7, a buff for 11, and valour
        // for 12.
        bool[] gained = [.. soldiers.Select((soldier, i) => id switch
        {
            2 => soldier.GetMoveSpeed() > speeds[i],
            7 => soldier.shieldCount == 1,
            11 => soldier.hasCMJZBuff,
            _ => soldier.isValor,
        })];
        Assert.Equal([own, other, behind], gained);

        // The song ends with the skill; what the others gave stays with the soldier.
        game.RunUntil(() => !hero.isUseSkill, 12, "The end of the skill");
        // Exactly the speeds from before, so the buff must be taken back without a trace.
        if (id == 2) Assert.Equal(speeds, soldiers.Select(soldier => soldier.GetMoveSpeed()));
    }
}
