namespace Shanmen.Game.Tests;

/// <summary>A level has eight waves and a boss, all of whom exist; the first one has three waves, because its lesson counts them.</summary>
sealed class LevelsAreFilled : RowRule<LevelInfo>
{
    protected override IEnumerable<string> Faults(LevelInfo level, Tables tables)
    {
        var waves = level.Level == 1 ? 3 : 8;
        if (level.MonsterID.Length != waves) yield return $"Level {level.Level} must have {waves} waves, not {level.MonsterID.Length}.";
        foreach (var enemy in level.MonsterID.Append(level.BossID).Distinct())
            if (tables.Find<EnemyInfo>(enemy) == null) yield return $"There is no enemy {enemy}.";
    }
}

/// <summary>Nobody in a level is so weak that he falls while he is set up: strength is counted in whole hundredths.</summary>
sealed class LevelsHaveStrength : RowRule<LevelInfo>
{
    const double Least = 0.01;
    // The warnings of the last 15, 10 and 5 seconds need their room.
    const int ShortestBossFight = 16;

    protected override IEnumerable<string> Faults(LevelInfo level, Tables tables)
    {
        if (level.monster_hp_xz * Math.Min(1, level.Boss_hp_xz) < Least || level.monster_dps_xz * Math.Min(1, level.Boss_dps_xz) < Least)
            yield return $"Enemies and boss need factors of at least {Least}.";
        if (level.Monster_Gold_xz <= 0 || level.Boss_Gold_xz <= 0) yield return "Every kill must pay gold.";
        if (level.Boss_Time < ShortestBossFight) yield return $"A boss stays at least {ShortestBossFight} seconds.";
    }
}

/// <summary>An enemy strikes now and then, in a way that the battle knows, and is heard.</summary>
sealed class EnemiesCanFight : RowRule<EnemyInfo>
{
    protected override IEnumerable<string> Faults(EnemyInfo enemy, Tables tables)
    {
        if (enemy.AttackSpeed <= 0) yield return "AttackSpeed must be above 0, or he strikes every frame.";
        if (!Enum.IsDefined((EnemyHitType)enemy.AttackEffectType)) yield return $"No blow has the effect {enemy.AttackEffectType}.";
        if ((EnemyAttackScopeType)enemy.Attack_Direction is not (EnemyAttackScopeType.All or EnemyAttackScopeType.TwoSides))
            yield return "Only the directions 0 and 1 hurt anybody.";
        if (tables.Find<MusicInfo>(enemy.MusicID) == null) yield return $"There is no sound \"{enemy.MusicID}\".";
    }
}

/// <summary>A boss has something to say and a portrait, and the boss of every tenth level strikes as none before him did.</summary>
sealed class BossesAreSpecial : SheetRule<LevelInfo>
{
    protected override IEnumerable<Finding> Check(IReadOnlyList<LevelInfo> levels, Tables tables)
    {
        var blows = new HashSet<(int, int, float)>();
        var met = new HashSet<EnemyInfo>();
        foreach (var level in levels)
        {
            if (tables.Find<EnemyInfo>(level.BossID) is not { } boss) continue;
            if (met.Add(boss) && (boss.Dialogue.All(line => line.Length == 0) || boss.MapIcon1.Length == 0 || boss.MapIcon2.Length == 0))
                yield return Wrong(boss, $"{boss.Name} is the boss of level {level.Level}: he needs Dialogue, MapIcon1 and MapIcon2.");
            if (!blows.Add((boss.AttackEffectType, boss.Attack_Direction, boss.AttackSpeed)) && level.Level % 10 == 0)
                yield return Wrong(level, $"{boss.Name} strikes like a boss before him.");
        }
    }
}

/// <summary>Every feature opens once, in the order of the rows, of which one is looked at after each level.</summary>
sealed class FeaturesOpenInOrder : SheetRule<FunctionNoticeInfo>
{
    // Her lesson takes 18 books, of which each boss before brings two.
    const int FirstHero = 4;
    // A great boss waits there, whose entrance an announcement or a lesson would hide.
    const int GreatBossEvery = 10;

    protected override IEnumerable<Finding> Check(IReadOnlyList<FunctionNoticeInfo> rows, Tables tables)
    {
        foreach (var feature in Enum.GetValues<FunctionType>())
            if (tables.Find<FunctionNoticeInfo>((int)feature + 1) == null) yield return Wrong(rows, $"{feature} never opens.");
        foreach (var (before, row) in rows.Zip(rows.Skip(1)))
            if (row.Level < before.Level) yield return Wrong(row, $"Level {row.Level} stands after level {before.Level}.");
        foreach (var row in rows)
            if (!Enum.IsDefined((FunctionType)(row.Function - 1))) yield return Wrong(row, $"There is no feature {row.Function}.");
            else if (row.Function == (int)FunctionType.Hero + 1 && row.Level < FirstHero)
                yield return Wrong(row, $"Heroes can't open before level {FirstHero}.");
            else if (row.Level % GreatBossEvery == 0) yield return Wrong(row, $"Level {row.Level} belongs to its great boss.");
    }
}

/// <summary>A tutorial that points at the button of a feature that hasn't opened would lock the player in.</summary>
sealed class TutorialsFindTheirButtons : SheetRule<FunctionNoticeInfo>
{
    static readonly (FunctionType Earlier, FunctionType Later)[] orders =
    [
        (FunctionType.SoldierManage, FunctionType.Shop), (FunctionType.Shop, FunctionType.Hero),
        (FunctionType.Hero, FunctionType.HeroPos2), (FunctionType.HeroPos2, FunctionType.HeroPos3),
        (FunctionType.Hero, FunctionType.Risk), (FunctionType.Hero, FunctionType.Arena), (FunctionType.Drill, FunctionType.Things),
    ];

    protected override IEnumerable<Finding> Check(IReadOnlyList<FunctionNoticeInfo> rows, Tables tables)
    {
        var features = rows.Select(row => (FunctionType)(row.Function - 1)).ToList();
        foreach (var (earlier, later) in orders)
            if (features.IndexOf(later) is >= 0 and var place && features.IndexOf(earlier) > place)
                yield return Wrong(rows[place], $"{earlier} must open before {later}.");
    }
}

/// <summary>The map has a stage for every twenty levels, and the last one can be completed.</summary>
sealed class StagesFollowTheLevels : SheetRule<WorldStage>
{
    const int Levels = 20, GiftKinds = 7, TimedKinds = 9;

    protected override IEnumerable<Finding> Check(IReadOnlyList<WorldStage> stages, Tables tables)
    {
        foreach (var stage in stages)
        {
            if (stage.Stage != stage.Lv * Levels)
                yield return Wrong(stage, $"Stage {stage.Lv} ends at level {stage.Lv * Levels}, not {stage.Stage}.");
            if (stage.Gift is < 0 or > GiftKinds || stage.TimeRewardType is < 0 or > TimedKinds)
                yield return Wrong(stage, "There is no such reward.");
            if (stage.TimeRewardType > 0 && stage.LimitTme <= 0) yield return Wrong(stage, "A timed reward needs minutes.");
        }
        if (tables.Rows<LevelInfo>() is { Length: > 0 } levels && levels.Length != stages.Count * Levels + 1)
            yield return Wrong(stages,
                $"{stages.Count} stages need {stages.Count * Levels + 1} levels: one above the last. There are {levels.Length}.");
    }
}

/// <summary>Each of the player's own levels takes experience and never gives less room than the one before.</summary>
sealed class PlayerLevelsRise : SheetRule<WorldLvInfo>
{
    protected override IEnumerable<Finding> Check(IReadOnlyList<WorldLvInfo> levels, Tables tables)
    {
        foreach (var level in levels)
            if (level.Exp <= 0 || level.Mineral_w is < 4 or > 12)
                yield return Wrong(level, "A level takes experience and has 4 to 12 forge tables.");
        foreach (var (before, level) in levels.Zip(levels.Skip(1)))
            if (level.Mineral_w < before.Mineral_w || level.Mineral_max < before.Mineral_max || level.Skill_t < before.Skill_t)
                yield return Wrong(level, "It gives less than the level before.");
    }
}

/// <summary>Inner power takes whole seconds to come back even with all that speeds it up.</summary>
sealed class InnerPowerTakesTime : RowRule<IncentreInfo>
{
    protected override IEnumerable<string> Faults(IncentreInfo row, Tables tables)
    {
        var bond = tables.Rows<JiBanList>().Where(bond => bond.BuffType == (int)JibanBuffType.neilihuifu)
            .Select(bond => StaticData.PercentToString(bond.parameter1)).DefaultIfEmpty(0).Max();
        var heroes = tables.Rows<Skill3Info>().Where(skill => skill.AddType == "内力恢复")
            .Sum(skill => StaticData.PercentToString(skill.Parameter1)
                + new[] { skill.Parameter1_up, skill.Parameter2_up, skill.Parameter3_up, skill.Parameter4_up }.Max(
                    StaticData.PercentToString));
        if (row.Time * (100 - bond) / 100 * (100 - heroes) / 100 < 1)
            yield return $"{row.Time} seconds, cut by {bond} % and {heroes} %, are less than one.";
    }
}
