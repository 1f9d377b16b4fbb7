using System.Globalization;

namespace Shanmen.Game.Balance;

/// <summary>
/// Plays with enemies that are as strong as the player can just bear, and tells their strength: the points for the curves of <see cref="Levels"/>.
/// Worth a run whenever soldiers, heroes, gear or prices have changed.
/// </summary>
sealed class Fitting(int until) : Playthrough(until, [])
{
    /// <summary>Seconds for an enemy at the front, and for a boss that has held the player up.</summary>
    const double Kill = 5, BossAtLast = 26;
    /// <summary>How many blows of a plain enemy an average soldier feels, and the share of his life that they take.</summary>
    const double Blows = 10, Wounds = 1 / 3.0;

    readonly SortedDictionary<int, (double Health, double Blow)> enemies = [];
    readonly SortedDictionary<int, double> bosses = [];

    protected override (double Enemy, double Boss) Health(LevelInfo level)
    {
        if (!enemies.ContainsKey(level.Level)) enemies[level.Level] = level.Level == 1 ? (75, 25) : (Math.Max(Harm * 0.9 * Kill, enemies[level.Level - 1].Health * 1.01), Math.Max(SoldierLife * Wounds / Blows, enemies[level.Level - 1].Blow));
        return (Levels.HealthFactor(enemies[level.Level].Health, level.Monster_Lv1), bosses.GetValueOrDefault(level.Level, level.Boss_hp_xz));
    }

    protected override double Blow(LevelInfo level) => Levels.BlowFactor(enemies[level.Level].Blow, level.Monster_Lv1);

    protected override bool Holds(LevelInfo level, double seconds)
    {
        if (!Levels.Gates.TryGetValue(level.Level, out var gate) || gate.Minutes == 0 || bosses.ContainsKey(level.Level)) return false;
        if (seconds < gate.Minutes * 60) return true;
        bosses[level.Level] = Harm * 0.9 * BossAtLast / enemies[level.Level].Health;
        return false;
    }

    public void PrintPoints()
    {
        Console.WriteLine("gates:  " + string.Join(", ", bosses.Select(boss => string.Create(CultureInfo.InvariantCulture, $"({boss.Key}, {boss.Value:0.0})"))));
        // A stretch begins after a wall and ends at the next.
        bool Shown(int level) => level is < 4 or (<= 50 and > 0) && level % 5 == 0 || IsWall(level) || IsWall(level - 1) || level == Levels.Count - 1;
        bool IsWall(int level) => Levels.Gates.TryGetValue(level, out var gate) && gate.Boss > 10;
        var shown = enemies.Where(enemy => Shown(enemy.Key)).ToList();
        Console.WriteLine("health: " + string.Join(", ", shown.Select(enemy => string.Create(CultureInfo.InvariantCulture, $"({enemy.Key}, {enemy.Value.Health:0.##e0})"))));
        Console.WriteLine("blow:   " + string.Join(", ", shown.Select(enemy => string.Create(CultureInfo.InvariantCulture, $"({enemy.Key}, {enemy.Value.Blow:0.##e0})"))));
    }
}
