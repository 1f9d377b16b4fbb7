using System.Globalization;

namespace Shanmen.Game.Balance;

/// <summary>
/// Plays with enemies that are as strong as the player can just bear, and tells their strength: the points for the curves of <see cref="Levels"/>.
/// Worth a run whenever soldiers, heroes, gear or prices have changed.
/// </summary>
/// <param name="enemiesToo">False: the enemies stay as they are, only the bosses at the gates are fitted.</param>
sealed class Fitting(int until, bool enemiesToo) : Playthrough(until, [])
{
    /// <summary>Seconds for an enemy at the front, and for a boss that has held the player up.</summary>
    const double Kill = 5, BossAtLast = 26;
    /// <summary>How many blows of a plain enemy an average soldier feels, and the share of his life that they take.</summary>
    const double Blows = 10, Wounds = 1 / 3.0;

    readonly SortedDictionary<int, (double Health, double Blow)> enemies = [];
    readonly SortedDictionary<int, double> bosses = [];
    /// <summary>The first try at a gate fails, as it will in the game; the next one counts.</summary>
    readonly Dictionary<int, int> tries = [];
    const double Unbeatable = 1000;

    protected override (double Enemy, double Boss) Health(LevelInfo level)
    {
        var boss = bosses.GetValueOrDefault(level.Level, level.Boss_hp_xz);
        return (enemiesToo ? Levels.HealthFactor(Enemy(level).Health, level.Monster_Lv1) : level.monster_hp_xz, IsToFit(level) ? Unbeatable : boss);
    }

    protected override double Blow(LevelInfo level) => enemiesToo ? Levels.BlowFactor(Enemy(level).Blow, level.Monster_Lv1) : level.monster_dps_xz;

    (double Health, double Blow) Enemy(LevelInfo level)
    {
        if (!enemies.TryGetValue(level.Level, out var enemy))
        {
            enemy = level.Level == 1 ? (75, 25) : enemies[level.Level - 1];
            // Never weaker than before.
            if (level.Level > 1) enemy = (Math.Max(Harm * 0.9 * Kill, enemy.Health * 1.01), Math.Max(SoldierLife * Wounds / Blows, enemy.Blow));
            enemies.Add(level.Level, enemy);
        }
        return enemy;
    }

    bool IsToFit(LevelInfo level) => !bosses.ContainsKey(level.Level) && Levels.Gates.TryGetValue(level.Level, out var gate) && gate.Minutes > 0;

    protected override bool Dares(LevelInfo level, double seconds, double sinceTry, double needed)
    {
        if (!IsToFit(level)) return base.Dares(level, seconds, sinceTry, needed);
        if (tries.GetValueOrDefault(level.Level) > 0 && seconds < Levels.Gates[level.Level].Minutes * 60) return false;
        tries[level.Level] = tries.GetValueOrDefault(level.Level) + 1;
        return true;
    }

    protected override bool IsBeaten(LevelInfo level, Battlefield.Foe foe, double seconds)
    {
        if (foe.Row.MonsterID != level.BossID || !IsToFit(level)) return base.IsBeaten(level, foe, seconds);
        if (seconds < BossAtLast || tries[level.Level] == 1) return false;
        bosses[level.Level] = (foe.Health - foe.Left) / foe.Health * Unbeatable;
        foe.Left = 0;
        return true;
    }

    public void PrintPoints()
    {
        Console.WriteLine("gates:  " + string.Join(", ", bosses.Select(boss => string.Create(CultureInfo.InvariantCulture, $"({boss.Key}, {boss.Value:0.0})"))));
        // A stretch begins after a wall and ends at the next.
        bool Shown(int level) => level < 4 || (level <= 51 && level % 10 < 2) || IsWall(level) || IsWall(level - 1) || level == Levels.Count - 1;
        bool IsWall(int level) => Levels.Gates.TryGetValue(level, out var gate) && gate.Boss > 10;
        var shown = enemies.Where(enemy => Shown(enemy.Key)).ToList();
        Console.WriteLine("health: " + string.Join(", ", shown.Select(enemy => string.Create(CultureInfo.InvariantCulture, $"({enemy.Key}, {enemy.Value.Health:0.##e0})"))));
        Console.WriteLine("blow:   " + string.Join(", ", shown.Select(enemy => string.Create(CultureInfo.InvariantCulture, $"({enemy.Key}, {enemy.Value.Blow:0.##e0})"))));
    }
}
