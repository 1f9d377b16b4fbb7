namespace Shanmen.Game.Tests;

/// <summary>
/// Weapons, head gear, skins and their prices lie alike: five keys a piece, one for each star, and three pieces a kind of soldier. Saves
/// know them by these keys, so further pieces come behind all of them.
/// </summary>
sealed class GearLiesInBlocks : ContentRule
{
    const int Kinds = 8, Stars = 5, PerKind = 15;

    public override IEnumerable<Finding> Check(Content content) =>
    [
        .. Of<SoldierArms>(content, row => (row.ID, row.SoldierID, row.Quality)),
        .. Of<SoldierHelmet>(content, row => (row.ID, row.SoldierID, row.Quality)),
        .. Of<SoldierSkin>(content, row => (row.ID, row.SoldierID, row.Quality)),
        .. Of<ShopSkin>(content, row => (row.ID, row.DZ_id, row.GoodsQuality)),
    ];

    IEnumerable<Finding> Of<T>(Content content, Func<T, (int Key, int Kind, int Stars)> read) where T : Row
    {
        var rows = Tables.Of(content).Rows<T>();
        var weapons = Tables.Of(content).Rows<SoldierArms>();
        if (rows.IsEmpty) yield break;
        var count = Math.Max(Kinds * PerKind, weapons.Length / Stars * Stars);
        if (rows.Length != count) yield return Wrong(rows[0].File, 0, $"There must be {count} rows, not {rows.Length}.");
        for (var i = 0; i < Math.Min(rows.Length, count); i++)
        {
            var kind = i < Kinds * PerKind ? i / PerKind + 1 : weapons[i / Stars * Stars].SoldierID;
            var (key, stars) = (i + 1, i % Stars + 1);
            if (read(rows[i]) == (key, kind, stars)) continue;
            yield return Wrong(rows[i], $"Here belongs key {key}: kind {kind} with {stars} stars.");
            yield break;
        }
    }
}

/// <summary>The weapon gained last decides how fast a kind strikes, so none is slower than the kind is without.</summary>
sealed class WeaponsSlowNobody : RowRule<SoldierArms>
{
    protected override IEnumerable<string> Faults(SoldierArms weapon, Tables tables)
    {
        if (weapon.Speed <= 0) yield return "Speed must be above 0.";
        else if (tables.Find<SoldierGradeInfoAll>(weapon.SoldierID) is { } kind && weapon.Speed > kind.AttackSpeed)
            yield return $"{weapon.Speed} seconds are slower than the kind's own {kind.AttackSpeed}.";
    }
}

/// <summary>
/// A skill of soldier gear is one that the battle knows, serves whom it can reach, and has the numbers that its kind takes.
/// </summary>
sealed class GearSkillsWork : ContentRule
{
    public override IEnumerable<Finding> Check(Content content) =>
        from skill in Tables.Of(content).Rows<SoldierArms>()
            .Select(row => ((Row)row, row.BuffType, row.BuffObject, row.Skill_1, row.Skill_2))
            .Concat(Tables.Of(content).Rows<SoldierHelmet>()
                .Select(row => ((Row)row, row.BuffType, row.BuffObject, row.Skill_1, row.Skill_2)))
        let fault = Fault(skill.BuffType, (EquipAddTarget)skill.BuffObject, skill.Skill_1, skill.Skill_2)
        where fault != null
        select Wrong(skill.Item1, fault);

    static string? Fault(int kind, EquipAddTarget serves, string first, string second) => kind switch
    {
        0 => null,
        _ when !Enum.IsDefined(serves) => "There is no such group of soldiers.",
        1 or 7 when !IsWhole(first) => "Attack and hit points rise by whole percents.",
        110 or 111 when !IsWhole(first) || !IsWhole(second) => "Attack and hit points rise by whole percents.",
        1 or 2 or 3 or 7 or 101 or 110 or 111 => null,
        5 => "Gold would add a few percent to the thousands that the manual gives.",
        100 or 103 or 104 or 106 or 107 or 108 or 109 => serves == EquipAddTarget.Self ? null : "Such a skill reaches only its own kind.",
        _ => $"Skill {kind} is felt by nobody.",
    };

    static bool IsWhole(string value) => int.TryParse(value.TrimEnd('%'), out _);
}

/// <summary>All head gear of a kind counts together, and 1000 points of defence would make it immune.</summary>
sealed class NobodyIsImmune : SheetRule<SoldierHelmet>
{
    const int Most = 500, Stars = 5;

    protected override IEnumerable<Finding> Check(IReadOnlyList<SoldierHelmet> helmets, Tables tables) =>
        from kind in helmets.Where(helmet => helmet.Quality == Stars).GroupBy(helmet => helmet.SoldierID)
        let defence = kind.Sum(helmet => helmet.Defense) + (tables.Find<SoldierGradeInfoAll>(kind.Key)?.Defense ?? 0)
        where defence > Most
        select Wrong(kind.Last(), $"Kind {kind.Key} can reach {defence} points of defence; {Most} are enough.");
}

/// <summary>Ten points of defence ward off one percent, and fewer nothing.</summary>
sealed class DefenceComesInTens : RowRule<SoldierHelmet>
{
    protected override IEnumerable<string> Faults(SoldierHelmet helmet, Tables tables)
    {
        if (helmet.Defense % 10 != 0) yield return $"Of its {helmet.Defense} points of defence the last {helmet.Defense % 10} do nothing.";
    }
}

/// <summary>A skin raises something that helps: times would get longer, some values reach no soldier, and gold has its manual.</summary>
sealed class SkinsHelp : RowRule<SoldierSkin>
{
    protected override IEnumerable<string> Faults(SoldierSkin skin, Tables tables)
    {
        if (skin.Addition is not (1 or 4 or 5 or 6 or 7 or 8)) yield return $"The bonus {skin.Addition} helps nobody.";
        if (skin.Addition == 7 && tables.Find<SoldierGradeInfoAll>(skin.SoldierID)?.Defense * skin.Addition_n < 10)
            yield return "It adds less than ten points to its kind's own defence, and they do nothing.";
        if (skin.Addition_n is <= 0 or >= 10) yield return "The bonus is a share: 0.1 is 10 %.";
        if (tables.Find<ShopSkin>(skin.ID) is { MS_ID: < 1 or > 4 }) yield return "Its price is in a good that doesn't exist.";
    }
}

/// <summary>Gear levels run 1, 2, 3, … up to 30 and rise in price; a new piece shows 2 for the first.</summary>
sealed class GearLevelsRise : SheetRule<SoldierEquipLvInfo>
{
    const int Highest = 30, FirstPrice = 2;

    protected override IEnumerable<Finding> Check(IReadOnlyList<SoldierEquipLvInfo> levels, Tables tables)
    {
        if (levels.Count < Highest) yield return Wrong(levels, $"There must be {Highest} levels.");
        if (levels[0].LvExp != FirstPrice) yield return Wrong(levels[0], $"The first level takes {FirstPrice}.");
        for (var i = 0; i < levels.Count; i++)
            if (levels[i].Lv != i + 1 || (i > 0 && levels[i].LvExp < levels[i - 1].LvExp))
                yield return Wrong(levels[i], $"Here belongs level {i + 1}, for no less than the one before.");
    }
}
