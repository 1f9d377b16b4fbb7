namespace Shanmen.Game.Tests;

/// <summary>
/// A hero finds his skills and values. Stunt and energy skill have the hero's own number, because each belongs to one hero.
/// </summary>
sealed class HeroesFindTheirSkills : RowRule<HeroInfo>
{
    protected override IEnumerable<string> Faults(HeroInfo hero, Tables tables)
    {
        if (hero.JueJiID != hero.ID || hero.SkillID != hero.ID)
            yield return $"{hero.Name}'s stunt and energy skill must be {hero.ID}, like himself.";
        if (tables.Find<Skill4Info>(hero.PuGongID) == null) yield return $"There is no normal attack {hero.PuGongID}.";
        if (tables.Find<Skill3Info>(hero.BeiDongID) == null) yield return $"There is no passive skill {hero.BeiDongID}.";
        if (tables.Find<HeroGradeInfo_1>(hero.HeroGradeInfo_1) == null) yield return $"There are no values {hero.HeroGradeInfo_1}.";
        if (tables.Find<HeroBattleSkillInfo>(hero.HeroBattleMagicID) == null
            || tables.Find<HeroStandbySkillInfo>(hero.HeroStandbyMagicID) == null)
            yield return "An inner power is missing.";
        if (tables.Find<HeroSkillUpInfo>(hero.MagicMaxLevel) == null) yield return $"Inner power {hero.MagicMaxLevel} has no price.";
        if (hero is not { JueJiLevel: 1, PuGongLevel: 1, BeiDongLevel: 1, SkillLevel: >= 1 and <= 5 })
            yield return "Only the energy skill waits for a star; the others act from the first one, so they open there.";
    }
}

/// <summary>Nothing that a hero's times are divided by is 0, and no cap cuts a value to nothing.</summary>
sealed class HeroesActInTime : RowRule<HeroInfo>
{
    protected override IEnumerable<string> Faults(HeroInfo hero, Tables tables)
    {
        if (hero.AttackSpeed <= 0 || hero.Skill_max <= 0 || hero.Skill_e <= 0)
            yield return "AttackSpeed, Skill_max and Skill_e must be above 0, or he acts every frame.";
        if (tables.Find<HeroGradeInfo_1>(hero.HeroGradeInfo_1) is not { } values) yield break;
        if (values is not
            {
                Attack_cz_max: > 0, Storage_max: > 0, Gold_max: > 0, Prestige_max: > 0, Critical_max: > 0,
                Criticalhurt_max: > 0, AttackSpeed_max: > 0, AttackSpeed: > 0
            })
            yield return $"In his values {values.ID} a cap or the attack speed is 0.";
    }
}

/// <summary>The draws find somebody of each rarity, and the heroes that the game gives away by number are who they should be.</summary>
sealed class HeroesAreWhoTheyShouldBe : SheetRule<HeroInfo>
{
    protected override IEnumerable<Finding> Check(IReadOnlyList<HeroInfo> heroes, Tables tables)
    {
        for (var rarity = 0; rarity < 4; rarity++)
        {
            var count = heroes.Count(hero => hero.Rarity == rarity);
            if (count < (rarity == 3 ? 3 : 1)) yield return Wrong(heroes, $"Only {count} heroes have rarity {rarity}.");
        }
        if (tables.Find<HeroInfo>(2) is { } second && second.Name != "逍遥散人")
            yield return Wrong(second, "Hero 2 comes with the first purchase, which names him 逍遥散人.");
        foreach (var hero in heroes)
            if (hero.Patch_get <= 0
                || !new[] { hero.Patch_use1, hero.Patch_use2, hero.Patch_use3, hero.Patch_use4, hero.Patch_use5 }.Rise())
                yield return Wrong(hero, "A second copy must pay fragments, and each star must cost more than the one before.");
    }
}

/// <summary>A hero's page lists his own bonds, four at most, each with somebody else.</summary>
sealed class BondsBelongToTheirHero : SheetRule<JiBanList>
{
    protected override IEnumerable<Finding> Check(IReadOnlyList<JiBanList> bonds, Tables tables)
    {
        foreach (var bond in bonds)
        {
            if (bond.MatchIDs.Length == 0 || bond.MatchIDs.Any(id => id == bond.HeroID || tables.Find<HeroInfo>(id) == null))
                yield return Wrong(bond, "The partners must be other heroes.");
            if (tables.Find<HeroInfo>(bond.HeroID) is not { } hero || !hero.JiBanIDs.Contains(bond.ID))
                yield return Wrong(bond, $"Hero {bond.HeroID} doesn't list this bond.");
            if (!new[] { bond.parameter1, bond.parameter2, bond.parameter3 }.All(value => int.TryParse(value.TrimEnd('%'), out _)))
                yield return Wrong(bond, "Parameters must be whole numbers.");
        }
        foreach (var hero in tables.Rows<HeroInfo>())
            if (hero.JiBanIDs.Length > 4 || hero.JiBanIDs.Any(id => tables.Find<JiBanList>(id)?.HeroID != hero.ID))
                yield return Wrong(bonds, $"{hero.Name} must list his own bonds only, and no more than four.");
    }
}

/// <summary>Of the bonds from 107 to 113 only the first of a kind works, so there may be no second.</summary>
sealed class SpecialBondsStandAlone : SheetRule<JiBanList>
{
    protected override IEnumerable<Finding> Check(IReadOnlyList<JiBanList> bonds, Tables tables) =>
        from kind in bonds.Where(bond => bond.BuffType is >= 107 and <= 113).GroupBy(bond => bond.BuffType)
        from bond in kind.Skip(1)
        select Wrong(bond, $"Kind {kind.Key} stands here a second time; only the first one works.");
}

/// <summary>
/// Every rarity has a level cap for each star, higher with each. The lesson about heroes raises hero 5 to level 10 at one star.
/// </summary>
sealed class HeroLevelsHaveCaps : SheetRule<HeroMaxLevel>
{
    protected override IEnumerable<Finding> Check(IReadOnlyList<HeroMaxLevel> rows, Tables tables)
    {
        for (var rarity = 0; rarity < 4; rarity++)
            for (var (star, before) = (1, 0); star <= 5; star++)
            {
                var cap = rows.LastOrDefault(row => row.Rarity == rarity && row.StarLevel == star);
                if (cap == null) yield return Wrong(rows, $"Rarity {rarity} has no cap at {star} stars.");
                else if (cap.MaxLevel <= before) yield return Wrong(cap, "A star must raise the cap.");
                else if (star == 1 && cap.MaxLevel <= 10) yield return Wrong(cap, "At one star a hero must rise above level 10.");
                before = cap?.MaxLevel ?? before;
            }
    }
}

/// <summary>
/// A hero's level raises at most one skill, because only one is announced;
/// none before level 11, where it would cover the lesson about heroes.
/// </summary>
sealed class SkillLevelsComeOneByOne : RowRule<HeroLevelUnLock>
{
    protected override IEnumerable<string> Faults(HeroLevelUnLock row, Tables tables)
    {
        int[][] kinds =
        [
            [row.PuGong1, row.PuGong2, row.PuGong3, row.PuGong4], [row.JueJi1, row.JueJi2, row.JueJi3, row.JueJi4],
            [row.JiNeng1, row.JiNeng2, row.JiNeng3, row.JiNeng4], [row.BeiDong1, row.BeiDong2, row.BeiDong3, row.BeiDong4],
        ];
        var all = kinds.SelectMany(levels => levels).ToArray();
        if (all.Distinct().Count() < all.Length) yield return "Two skills rise at the same level.";
        if (!kinds.All(levels => levels.Rise())) yield return "The levels of a kind must rise.";
        if (all.Min() <= 10) yield return "No skill may rise before level 11.";
        if (all.Max() > tables.Rows<HeroMaxLevel>().Where(cap => cap.StarLevel == 5).Select(cap => cap.MaxLevel)
            .DefaultIfEmpty(int.MaxValue).Min())
            yield return "A hero with five stars can't reach the last level.";
    }
}

/// <summary>
/// The star page tells to which level the new star lets a hero train his stunt and his energy skill: as many levels as he has stars.
/// </summary>
sealed class StarsOpenSkillLevels : RowRule<HeroMaxLevel>
{
    protected override IEnumerable<string> Faults(HeroMaxLevel cap, Tables tables)
    {
        if (tables.Find<HeroLevelUnLock>(1) is not { } row) yield break;
        (string Name, int[] Levels)[] skills =
        [
            ("stunt", [row.JueJi1, row.JueJi2, row.JueJi3, row.JueJi4]),
            ("energy skill", [row.JiNeng1, row.JiNeng2, row.JiNeng3, row.JiNeng4]),
        ];
        foreach (var (name, levels) in skills)
        {
            var reached = 1 + levels.Count(level => level <= cap.MaxLevel);
            if (reached != cap.StarLevel)
                yield return $"At level {cap.MaxLevel} the {name} has level {reached}, and not {cap.StarLevel} like the stars.";
        }
    }
}

/// <summary>Books for a boss: a span for each stretch of levels.</summary>
sealed class BossesPayBooks : SheetRule<HeroExpBookOut>
{
    protected override IEnumerable<Finding> Check(IReadOnlyList<HeroExpBookOut> rows, Tables tables)
    {
        var before = 0;
        foreach (var row in rows)
        {
            if (row.MaxLevel <= before) yield return Wrong(row, "MaxLevel must rise.");
            if (row.OutFloor < 2 || row.OutLimit <= row.OutFloor)
                yield return Wrong(row, "A boss pays at least 2 books, and OutLimit lies above the most.");
            before = row.MaxLevel;
        }
    }
}
