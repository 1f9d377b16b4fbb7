/*
 * Checks the heroes' stunts in a running battle: when their hits land, which coins they bring, and
 * what happens to soldiers who are exchanged for swordsmen. Each test starts a game, lets Deploy
 * line up a hero, calls UseSkill and then moves the clock with game.Run, so expected values belong
 * to seconds since UseSkill. The tests work on the shared Runner, SoldierManager and GameData,
 * which they may only touch while the game from Start is running. Tests about soldiers first take
 * the enemy off the field and place the soldiers relative to the hero, since distance from him
 * decides who is exchanged.
 */
using static Shanmen.Game.Tests.FightGame;

namespace Shanmen.Game.Tests;

public class StuntTests
{
    /// <summary>A hero in the first place, who is about to begin.</summary>
    static HeroStuntAttack Deploy(int id)
    {
        LineUp(id);
        Runner.heros[id].isReadyStuntSkill = true;
        return Runner.heros[id].heroStuntAttack!;
    }

    /// <summary>One soldier of each kind, with nobody to fight.</summary>
    static void SendOutAllKinds()
    {
        // With the boss marked as escaped and the enemy recycled, nothing on the field can wound
        // the soldiers, so a later change in their number comes from the stunt or from clearing
        // the field.
        Runner.isBossEscape = true;
        Runner.enemy!.Recycle();
        for (var kind = 1; kind <= 8; kind++)
        {
            GameData.UpgradePlant(kind);
            Runner.CreateSoldier(kind, 1);
        }
    }

    /// <summary>Without soldiers every hit counts one. Times are seconds from the beginning.</summary>
    [Theory]
    [InlineData(1, 1.2, 1.4, 1)]
    [InlineData(2, 0.25, 1.1, 4)]
    [InlineData(4, 1.55, 12, 10)]
    [InlineData(5, 0.9, 2, 3)]
    [InlineData(6, 0.5, 0.7, 1)]
    [InlineData(7, 2.4, 2.6, 1)]
    [InlineData(8, 2.3, 4.05, 4)]
    [InlineData(10, 2.2, 7, 11)]
    [InlineData(11, 0.6, 0.8, 1)]
    [InlineData(12, 0.7, 1.3, 3)]
    public void HitsLandInTime(int id, double first, double until, int hits)
    {
        // The two runs add up to until. For hero 1 the enemy must be untouched at 1.15 s, and 0.25
        // s later, at 1.4 s, must have lost exactly 1 HP. The 0.05 s is the margin by which the
        // first hit may come early.
        using var game = Start(level: 250);
        var stunt = Deploy(id);
        stunt.UseSkill();
        game.Run(first - 0.05);
        Assert.Equal(Runner.enemy!.MaxHp, Runner.enemy.HP);
        game.Run(until - first + 0.05);
        Assert.Equal(hits, Runner.enemy.MaxHp - Runner.enemy.HP);
    }

    [Theory]
    [InlineData(LevelMode.Level, true)]
    [InlineData(LevelMode.Turbulent, false)]
    public void CoinsAreRealOnlyInTheLevels(LevelMode mode, bool isReal)
    {
        using var game = Start(level: 20);
        var stunt = Deploy(3);
        // The mode changes only after the hero is lined up, so both cases share the same setup and
        // differ in nothing but the mode in which the stunt runs.
        Runner.mode = mode;
        var before = GameData.PlayerInfo.Gold;
        stunt.UseSkill();
        game.Run(0.6);
        Assert.Equal(isReal, GameData.PlayerInfo.Gold != before);
    }

    [Fact]
    public void ALanceThatLandsAfterTheEndSlowsNobody()
    {
        using var game = Start(level: 250);
        var stunt = Deploy(5);
        var figure = Runner.enemy!.Node.Find<Figure>()!;
        stunt.UseSkill();
        game.Run(1);
        // The figure must really be slowed here, or the final check for a speed of 1 would prove
        // nothing.
        Assert.True(figure.Speed < 1);
        stunt.EndSkill();
        game.Run(0.6);
        // Counted 1.6 s after the beginning. Ending the stunt does not take back the damage, only
        // the slowing, so both hits count although the figure is at full speed again.
        Assert.Equal(2, Runner.enemy.MaxHp - Runner.enemy.HP);
        Assert.Equal(1, figure.Speed);
    }

    [Fact]
    public void SoldiersBeforeHimAreSwordsmenUntilItIsOver()
    {
        const int Archer = 6, Swordsman = 1;
        using var game = Start(level: 250);
        GameData.UpgradePlant(Archer);
        GameData.PlayerInfo.SoldierList[Archer].Grade = 7;
        var stunt = Deploy(9);
        // Nobody strikes them.
        Runner.isBossEscape = true;
        Runner.enemy!.Recycle();
        Soldier[] first =
        [
            Send(Archer, 2), Send(Archer, 2.2f), Send(Archer, 2.3f), Send(Archer, 2.4f), Send(Swordsman, 2.1f), Send(Archer, -3),
        ];
        // Must follow the sending, because Send calls NoFlee on whoever flees. This swordsman
        // stands 2.1 ahead and has to be turned round by the stunt.
        first[4].Flee();
        // Taken before the exchange, as the measure for the archers who return at the end.
        var strength = first[0].MaxHp;
        stunt.UseSkill();
        game.Run(1.75);
        var changed = SoldierManager.Instance.soldierList.Where(soldier => soldier.HasDGJPBuff).ToArray();
        // Four archers and the fleeing swordsman stand ahead of the hero. The archer at -3 is
        // behind him and stays as he is.
        Assert.Equal(5, changed.Length);
        Assert.All(changed, soldier =>
        {
            Assert.Equal((Swordsman, false), (soldier.soldierID, soldier.isFlee));
            // A blow worth all his HP does not fell an exchanged soldier.
            Assert.False(soldier.Hit(soldier.HP, EnemyHitType.Normal));
            Assert.True(soldier.anim.Node.Scale.X > 1);
        });
        Assert.False(first[4].Node.Seek("topIcon")!.Active, "A swordsman still wears the badge of one who flees.");
        // One starves meanwhile.
        changed.First(soldier => soldier.oriSoldierID == Archer).HP = 0;

        game.RunUntil(() => !stunt.hero.isReadyStuntSkill, 15, "The end");
        var left = SoldierManager.Instance.soldierList;
        // Five archers were sent and one starved, which leaves four, and the swordsman is still a
        // swordsman. Order sorts by kind, so 1 comes before the 6s.
        Assert.Equal([Swordsman, Archer, Archer, Archer, Archer], left.Select(soldier => soldier.soldierID).Order());
        Assert.All(left, soldier => Assert.False(soldier.HasDGJPBuff));
        Assert.All(left.Where(soldier => soldier.soldierID == Archer), soldier => Assert.Equal(strength, soldier.MaxHp));

        Soldier Send(int kind, float ahead)
        {
            Runner.CreateSoldier(kind, 7);
            // The newest soldier is last in the list, so this must be read directly after
            // CreateSoldier.
            var soldier = SoldierManager.Instance.soldierList[^1];
            soldier.Node.WorldPosition = stunt.hero.Home + WorldUnit.At(ahead, 0);
            // One who happens to be a coward would run back past the hero.
            if (soldier.isFlee) soldier.NoFlee();
            return soldier;
        }
    }

    [Fact]
    public void ExchangedSoldiersStandInTheirRowAndMarchOn()
    {
        using var game = Start(level: 250);
        SendOutAllKinds();
        var stunt = Deploy(9);
        // Only X changes. Y has to stay, since it is the row that is checked later.
        foreach (var soldier in SoldierManager.Instance.soldierList) soldier.Node.X = stunt.hero.Node.X + 100;
        stunt.UseSkill();
        game.Run(1.1);
        // A boss tosses them just before they become swordsmen.
        foreach (var soldier in SoldierManager.Instance.soldierList) soldier.Hit(1, EnemyHitType.Diaup);
        game.Run(0.5);
        AssertInTheirRows();

        Runner.CutScene();
        game.RunUntil(() => SoldierManager.Instance.soldierList.Exists(static soldier => soldier.isCutMove), 1);
        game.Run(0.5);
        // The stunt ends in the middle of the march, so the soldiers who are changed back must
        // take over the marching state. One who lost it would be left behind.
        stunt.EndSkill();
        Assert.All(SoldierManager.Instance.soldierList, static soldier => Assert.True(soldier.isCutMove));
        game.RunUntil(() => !Runner.isCuting, 5, "The end of the march");
        game.Run(0.6);
        AssertInTheirRows();

        static void AssertInTheirRows()
        {
            // Assert.All passes on an empty list, so the number is checked first.
            Assert.True(SoldierManager.Instance.soldierList.Count > 3);
            // The tier counts from 1 and the array from 0: a soldier of tier 3 belongs to rows[2],
            // which is left3.
            Node[] rows = [Runner.left1, Runner.left2, Runner.left3];
            Assert.All(SoldierManager.Instance.soldierList, soldier =>
                Assert.Equal(rows[soldier.tier - 1].WorldPosition.Y, soldier.Node.WorldPosition.Y, 0.5f));
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NobodyIsTurnedBackOntoAFieldThatIsCleared(bool isLeft)
    {
        using var game = Start(level: 250);
        SendOutAllKinds();
        var stunt = Deploy(9);
        foreach (var soldier in SoldierManager.Instance.soldierList) soldier.Node.WorldPosition = stunt.hero.Home + WorldUnit.At(1, 0);
        stunt.UseSkill();
        game.Run(1.75);
        // Without an exchanged soldier there would be nobody to turn back, and the test would pass
        // for nothing.
        Assert.Contains(SoldierManager.Instance.soldierList, soldier => soldier.HasDGJPBuff);
        // Kept from before the clearing, because BackLoad takes the Runner away. The search goes
        // through the nodes below this field, so it also finds soldiers that the manager's list
        // does not hold.
        var field = Runner.soldierParent;
        if (isLeft)
        {
            Runner.BackLoad();
            game.Run(1);
        }
        else Runner.CleanBattle();
        Assert.DoesNotContain(field.All<Soldier>(), soldier => soldier.Alive);
    }
}
