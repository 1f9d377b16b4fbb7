using Shanmen.Game.Balance;

namespace Shanmen.Game.Tests;

/// <summary>
/// The simulator fits the enemies with blows of its own, reckoned by their averages. They must be worth what the game's are.
/// </summary>
public sealed class BattlefieldTests : TestsOnDisk
{
    /// <summary>Late on a few heavy blows do most of the harm, so it takes a quarter of an hour for luck to even out.</summary>
    const int WarmUpSeconds = 60, Seconds = 900;

    [Theory]
    [InlineData(60)]
    [InlineData(280)]
    public void SoldiersAndEnemiesStrikeAsTheSimulatorReckons(int level)
    {
        SchoolAtLevel.Write(TestGame.Content, level, folder);
        using var game = new TestGame(folder, player: static _ => { });
        game.RunUntil(static () => FightGame.Runner.enemy is not null, 5);
        FightGame.LineUp(0, 0, 0);
        // An enemy who outlives the test, and whose blows are felt.
        var row = StaticData.GetInfo<LevelInfo>(level)!;
        var health = row.monster_hp_xz * 1e9;
        var blow = row.monster_dps_xz * 4;
        var foe = new Foe(row.MonsterID[0], row.Monster_Lv1, health, blow);
        var enemy = FightGame.Runner.enemy!;
        enemy.Init(foe.Row, row.Monster_Lv1, blow, health);

        var (harm, soldiers) = Measure(() => game.Run(1), 1, () => (double)enemy.HP,
            static () => SoldierManager.Instance.soldierList.Count(static soldier => !soldier.IsDie));
        var field = new Battlefield(
            static kind => StaticData.GetSoldierGradeInfo(kind, GameData.PlayerInfo.SoldierList[kind].Grade), static () => false);
        foreach (var kind in GameData.PlayerInfo.SoldierList.Keys) field.Open(kind);
        var (reckonedHarm, reckonedSoldiers) = Measure(() => field.Step(foe), Battlefield.Tick, () => foe.Left, () => field.Soldiers);

        // Luck still moves the harm by a tenth.
        Assert.InRange(harm / reckonedHarm, 0.85, 1.2);
        Assert.InRange(soldiers / reckonedSoldiers, 0.9, 1.1);
    }

    /// <summary>What the enemy loses once the field is full, and how many soldiers stand there on average.</summary>
    static (double Harm, double Soldiers) Measure(Action step, double stepSeconds, Func<double> left, Func<double> soldiers)
    {
        for (var time = 0.0; time < WarmUpSeconds; time += stepSeconds) step();
        var before = left();
        var sum = 0.0;
        for (var time = 0.0; time < Seconds; time += stepSeconds)
        {
            step();
            sum += soldiers() * stepSeconds;
        }
        return (before - left(), sum / Seconds);
    }
}
