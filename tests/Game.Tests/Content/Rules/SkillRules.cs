namespace Shanmen.Game.Tests;

static class SkillTimes
{
    /// <summary>
    /// Second and third parameter, interval and duration of most skills, at each level, with and without the bonus of the place.
    /// </summary>
    public static IEnumerable<(float Interval, float Duration)> Times(this ActiveSkillRow skill)
    {
        var values = skill.Parameters().Select(Tools.ToFloat).ToArray();
        var steps = skill.Steps();
        var gains = skill.Topography_1;
        var bonus = Tools.ToFloat(skill.Topography_2);
        for (var level = 1; level <= 5; level++)
        {
            yield return (values[1], values[2]);
            yield return (values[1] + (gains == 2 ? bonus : 0), values[2] + (gains == 3 ? bonus : 0));
            if (level < 5 && steps[level - 1] is ( >= 1 and <= 4 and var raised, var by)) values[raised - 1] += Tools.ToFloat(by);
        }
    }
}

/// <summary>
/// Each skill's times leave room for its steps: a skill that can't take a single one would repeat it for ever or come too late.
/// </summary>
sealed class SkillsFinishTheirSteps : ContentRule
{
    static bool Whole(float seconds) => seconds == MathF.Truncate(seconds);
    static bool Twice(float interval, float duration) => interval > 0 && duration >= 2 * interval;

    static bool EnergyFits(int id, float interval, float duration) => id switch
    {
        1 => interval > 0 && duration > 0,
        2 => duration >= 1,
        3 or 4 or 5 => Twice(interval, duration) && Whole(interval) && Whole(duration),
        6 => duration > 1,
        10 => interval > 0 && duration >= interval,
        11 => duration >= 2.8f,
        12 => duration >= 1.8f,
        _ => Twice(interval, duration),
    };

    static bool StuntFits(int id, float interval, float duration) => id switch
    {
        1 => interval > 0 && duration > 0,
        2 => duration >= 2 && interval is >= 0 and <= 100,
        3 => duration >= 0.8f,
        4 => duration >= 7.4f,
        // Its bolts strike half a second after the whole ones; the second parameter is how much slower the enemy gets.
        5 => duration >= 2 && Whole(duration - 0.5f) && interval is >= 0 and < 100,
        7 => interval > 0 && duration >= 1.5f + 2 * interval,
        8 => duration >= 3 && Twice(interval, duration),
        10 => true,
        _ => Twice(interval, duration),
    };

    public override IEnumerable<Finding> Check(Content content) =>
    [
        .. Unfit(Tables.Of(content).Rows<Skill2Info>(), EnergyFits),
        .. Unfit(Tables.Of(content).Rows<SkillInfo>().Where(row => row.ID <= 12), StuntFits),
    ];

    IEnumerable<Finding> Unfit(IEnumerable<ActiveSkillRow> skills, Func<int, float, float, bool> fits)
    {
        foreach (var skill in skills)
            foreach (var (interval, duration) in skill.Times())
                if (!fits(skill.ID, interval, duration))
                {
                    yield return Wrong(skill, $"With {interval} and {duration} as second and third parameter its steps don't fit.");
                    break;
                }
    }
}

/// <summary>
/// Each level of a skill raises a parameter that is shown, and the place that strengthens it is one of the three in the line-up.
/// </summary>
sealed class SkillsGrow : ContentRule
{
    public override IEnumerable<Finding> Check(Content content) =>
        from skill in Tables.Of(content).Rows<SkillInfo>().Concat<ActiveSkillRow>(Tables.Of(content).Rows<Skill2Info>())
        from fault in Faults(skill)
        select Wrong(skill, fault);

    static IEnumerable<string> Faults(ActiveSkillRow skill)
    {
        bool HasTitle(int parameter) => parameter is >= 1 and <= 4 && skill.Titles()[parameter - 1] != "";
        if (!skill.Steps().All(step => HasTitle(step.Raised))) yield return "A level raises a parameter that has no title.";
        if (skill.Topography_0.Length < 2 || skill.Topography_0[1] is < '1' or > '3')
            yield return $"The second character of {skill.Topography_0} must be the place, 1 to 3.";
        if (!HasTitle(skill.Topography_1)) yield return "The place strengthens a parameter that has no title.";
    }
}

/// <summary>A stunt's price is what is shown and can be paid, and it is over before it can be fired again.</summary>
sealed class StuntsCanBeFired : RowRule<SkillInfo>
{
    protected override IEnumerable<string> Faults(SkillInfo row, Tables tables)
    {
        if (!int.TryParse(row.Parameter4, out var cost) || cost is < 1 or > 100 || cost != row.MagicPower)
            yield return "Parameter4 must be a whole number up to 100, and MagicPower the same.";
        float[] waits = [row.CD1, row.CD2, row.CD3, row.CD4, row.CD5];
        if (!waits.Reverse().Rise()) yield return "Each star must shorten the wait.";
        if (row.Times().Max(times => times.Duration) + 4 >= waits[^1]) yield return "It could be fired again before it is over.";
    }
}

/// <summary>Passive skills raise values that the game knows, by whole numbers.</summary>
sealed class PassivesRaiseKnownValues : RowRule<Skill3Info>
{
    static readonly string[] ofHeroes = ["内力恢复", "额外铜钱", "额外元气"], ofSoldiers = ["攻击力", "体力", "致命一击"];

    protected override IEnumerable<string> Faults(Skill3Info row, Tables tables)
    {
        if (row.AddTarget is < 0 or > 6 || !(row.AddTarget == 0 ? ofHeroes : ofSoldiers).Contains(row.AddType))
            yield return $"{row.AddType} can't be raised for {row.AddTarget}.";
        if (!new[] { row.Parameter1, row.Parameter1_up, row.Parameter2_up, row.Parameter3_up, row.Parameter4_up }.All(value =>
            int.TryParse(value.TrimEnd('%'), out _)))
            yield return "Its values must be whole numbers.";
        if (row.Parameter2 is not ("" or "0"))
            yield return "A hero below his first skill would give the second parameter, so it must be 0.";
    }
}

/// <summary>Only one normal attack raises the attack of all heroes: of several the hero who joined last would decide.</summary>
sealed class OneTeacherOfHeroes : SheetRule<Skill4Info>
{
    protected override IEnumerable<Finding> Check(IReadOnlyList<Skill4Info> rows, Tables tables) =>
        rows.Where(row => row is { AddTarget: 0, AddType: "攻击力" }).Skip(1)
            .Select(row => Wrong(row, "Another normal attack raises all heroes already."));
}
