/*
 * Checks the numbers behind training and forging. ManualsKeepTheirNames pins the first nine
 * manuals to a fixed list, and ManualsCanBeTrained looks at their places, premises and cost. The
 * rules for stones and machines compare each row with the one before it, so they rely on the rows
 * standing in rising order of level.
 */
namespace Shanmen.Game.Tests;

/// <summary>A manual's name decides how it grows, and its key what it raises, so both are fixed.</summary>
sealed class ManualsKeepTheirNames : SheetRule<TrainList>
{
    static readonly (string Name, int Raises)[] manuals =
        [("铁布衫", 1), ("飞龙探云手", 2), ("易筋经", 0), ("天山折梅手", 3), ("嫁衣神功", 4), ("北冥神功", 5), ("化功大法", 6), ("左右互博术", 7), ("紫霞神功", 8)];

    protected override IEnumerable<Finding> Check(IReadOnlyList<TrainList> rows, Tables tables)
    {
        // A manual that is missing has no row to point at, so the finding goes to the last one:
        // with seven rows, manuals 8 and 9 are both reported at the seventh.
        for (var i = 0; i < manuals.Length; i++)
            if (i >= rows.Count || rows[i].TrainID != i + 1 || (rows[i].Name, rows[i].BuffType) != manuals[i])
                yield return Wrong(rows[Math.Min(i, rows.Count - 1)],
                    $"Manual {i + 1} must be {manuals[i].Name} and raise {manuals[i].Raises}.");
    }
}

/// <summary>Every manual has its own place, can be reached, and costs something at each level.</summary>
sealed class ManualsCanBeTrained : SheetRule<TrainList>
{
    const int LowestWeightThatStays = 100;

    protected override IEnumerable<Finding> Check(IReadOnlyList<TrainList> manuals, Tables tables)
    {
        foreach (var manual in manuals)
        {
            // The count includes the manual itself, hence more than 1. Together the conditions
            // make the places exactly 0 to Count - 1, each used once.
            if (manual.PosIndex < 0 || manual.PosIndex >= manuals.Count || manuals.Count(other => other.PosIndex == manual.PosIndex) > 1)
                yield return Wrong(manual, $"Place {manual.PosIndex} is taken or doesn't exist.");
            if (manual.ShowWeight >= LowestWeightThatStays)
                yield return Wrong(manual, $"ShowWeight must be below {LowestWeightThatStays}.");
            if (!IsReached(manual, tables)) yield return Wrong(manual, "The manuals before it never open it.");
            // A Lv_max of 0 is taken as 10. MedalArith is asked with the level before, so the cost
            // of level 10 is looked up with 9.
            var highest = manual.Lv_max == 0 ? 10 : manual.Lv_max;
            if (ManualValues.MedalArith(manual.Name, highest - 1) <= 0)
                yield return Wrong(manual, $"Its level {highest} is free, so it would rise without end.");
        }
    }

    /// <summary>
    /// Follows Premise from manual to manual until one has none (0). Ten steps allow nine manuals
    /// before this one; a circle, such as two that require each other, uses them up and counts as
    /// not reached.
    /// </summary>
    static bool IsReached(TrainList manual, Tables tables)
    {
        for (var (steps, at) = (0, manual); steps < 10; steps++)
        {
            if (at.Premise == 0) return true;
            // The chain breaks if the premise doesn't exist or ends too early: a Premise_Lv of 5
            // can't be met by a manual with Lv_max 3. A Lv_max of 0 sets no limit here.
            if (tables.Find<TrainList>(at.Premise) is not { } before || (before.Lv_max > 0 && before.Lv_max < at.Premise_Lv)) return false;
            at = before;
        }
        return false;
    }
}

/// <summary>Two forge stones are worth no more apart than as the one that they make.</summary>
sealed class StonesAreWorthMerging : SheetRule<Mineral>
{
    /// <summary>
    /// Neighbours in the table are compared: after a stone of 10, one of 20 passes and one of 19 is
    /// reported. 2L makes the product a long, so a large Exp can't overflow.
    /// </summary>
    protected override IEnumerable<Finding> Check(IReadOnlyList<Mineral> stones, Tables tables) =>
        from pair in stones.Zip(stones.Skip(1))
        where pair.Second.Exp < 2L * pair.First.Exp
        select Wrong(pair.Second, $"{pair.Second.Name} is worth less than the two {pair.First.Name} in it.");
}

/// <summary>A forge machine takes more than a second for each step, and less with each of its levels.</summary>
sealed class MachinesGetFaster : ContentRule
{
    public override IEnumerable<Finding> Check(Content content) =>
    [
        .. Of(Tables.Of(content).Rows<Mineral_Merge>().Select(row => ((Row)row, row.Time))),
        .. Of(Tables.Of(content).Rows<Mineral_Produce>().Select(row => ((Row)row, row.Time))),
    ];

    /// <summary>
    /// Each call starts afresh from float.MaxValue, so the first level has nothing to beat and the
    /// two kinds of machine aren't compared with each other. An equal time passes: 5, 5, 4 is
    /// accepted, while in 5, 6 the 6 is reported.
    /// </summary>
    IEnumerable<Finding> Of(IEnumerable<(Row Row, float Seconds)> levels)
    {
        var before = float.MaxValue;
        foreach (var (row, seconds) in levels)
        {
            if (seconds <= 1 || seconds > before)
                yield return Wrong(row, $"{seconds} seconds are too few, or more than at the level before.");
            before = seconds;
        }
    }
}
