/*
 * Checks the tables of the game for keys that don't count up from 1, for negative numbers in
 * unmarked columns, and for texts with gaps that can't be filled. Each rule takes its rows from
 * Tables.Of and turns a fault into a Finding through Wrong, so an empty result means that the rule
 * holds. The rules for keys and texts name their sheets by hand and pass them to a generic helper,
 * so a new sheet goes unchecked until it is listed. The rule for negative numbers finds its
 * columns by reflection instead.
 */
using System.Collections.Immutable;
using System.Text;

namespace Shanmen.Game.Tests;

/// <summary>
/// Keys that are counted through or saved run 1, 2, 3, … in row order, in some sheets up to a number that the game relies on.
/// </summary>
sealed class KeysRunWithoutGaps : ContentRule
{
    public override IEnumerable<Finding> Check(Content content)
    {
        var tables = Tables.Of(content);
        // A number at the end of an entry is the exact count of rows that the sheet must have.
        // Sheets without one may grow or shrink as long as their keys have no gap.
        return
        [
            .. Run(tables.Rows<HeroInfo>(), row => row.ID, 12), .. Run(tables.Rows<SkillInfo>(), row => row.ID),
            .. Run(tables.Rows<Skill2Info>(), row => row.ID, 12),
            .. Run(tables.Rows<Skill3Info>(), row => row.ID, 12), .. Run(tables.Rows<Skill4Info>(), row => row.ID, 12),
            .. Run(tables.Rows<JiBanList>(), row => row.ID),
            .. Run(tables.Rows<HeroLevelData>(), row => row.ID, 3), .. Run(tables.Rows<HeroLevelUnLock>(), row => row.ID, 1),
            .. Run(tables.Rows<HeroSkillUpInfo>(), row => row.ID),
            .. Run(tables.Rows<HeroEquipInfo>(), row => row.ID, 18), .. Run(tables.Rows<HeroEquipLvInfo>(), row => row.Lv),
            .. Run(tables.Rows<HeroEquipSkillInfo>(), row => row.ID),
            .. Run(tables.Rows<Task>(), row => row.TaskID), .. Run(tables.Rows<Achievements>(), row => row.AchievementsID, 15),
            .. Run(tables.Rows<MainTaskEarly>(), row => row.MainTaskID),
            .. Run(tables.Rows<ShopList_Box>(), row => row.ShopListID, 9), .. Run(tables.Rows<ShopList_Hero>(), row => row.ShopListID, 4),
            .. Run(tables.Rows<ShopList_Ticket>(), row => row.ShopListID, 3),
            .. Run(tables.Rows<ShopList_Yuanbao>(), row => row.ShopListID, 6),
            .. Run(tables.Rows<ShopList_XiaKeStorePos>(), row => row.ID, 6), .. Run(tables.Rows<ShopXaiKeLiBao>(), row => row.ID, 1),
            .. Run(tables.Rows<ShopBox>(), row => row.ID, 3), .. Run(tables.Rows<Sign>(), row => row.SignID, 7),
            .. Run(tables.Rows<ShouChongAwardInfo>(), row => row.ID, 5),
            .. Run(tables.Rows<EctypeBuff>(), row => row.ID, 31), .. Run(tables.Rows<EctypeMap>(), row => row.ID),
            .. Run(tables.Rows<EctypeMatchLevel>(), row => row.ID, 6),
            .. Run(tables.Rows<EctypeGradeInfo>(), row => row.ID, 6), .. Run(tables.Rows<EctypeGradeReward>(), row => row.ID, 11),
            .. Run(tables.Rows<EctypeRewordInfo>(), row => row.ShopListID, 24),
            .. Run(tables.Rows<TurbulentBlessInfo>(), row => row.ID, 5), .. Run(tables.Rows<TreasureInfo>(), row => row.ID, 6),
            .. Run(tables.Rows<ArenaBattleAwardInfo>(), row => row.ID, 2),
            .. Run(tables.Rows<LevelInfo>(), row => row.Level), .. Run(tables.Rows<WorldStage>(), row => row.Lv),
            .. Run(tables.Rows<WorldLvInfo>(), row => row.Lv, 101),
            .. Run(tables.Rows<IncentreInfo>(), row => row.ID, 1), .. Run(tables.Rows<SoldierGradeInfoAll>(), row => row.SoldierID, 8),
            .. Run(tables.Rows<SkillBaseInfo>(), row => row.ID, 10),
            .. Run(tables.Rows<Mineral>(), row => row.MineralID), .. Run(tables.Rows<Mineral_Merge>(), row => row.MineralMergeID),
            .. Run(tables.Rows<Mineral_Produce>(), row => row.MineralProduceID),
            // The page scrolls to a reward by its key.
            .. Run(tables.Rows<ArenaRankAwardInfo1>(), row => row.ID), .. Run(tables.Rows<ArenaRankAwardInfo2>(), row => row.ID),
            .. Run(tables.Rows<ArenaRankAwardInfo3>(), row => row.ID),
        ];
    }

    /// <summary>
    /// Compares each key with its position plus one, so order matters as well as completeness: keys
    /// 1, 2, 4 give "The key must be 3, not 4", and so do 1, 2, 4, 3. A count of 0 leaves the
    /// length open.
    /// </summary>
    IEnumerable<Finding> Run<T>(IReadOnlyList<T> rows, Func<T, int> key, int count = 0) where T : Row
    {
        for (var i = 0; i < rows.Count; i++)
            if (key(rows[i]) != i + 1)
            {
                yield return Wrong(rows[i], $"The key must be {i + 1}, not {key(rows[i])}.");
                // One missing key shifts all that follow, so only the first wrong row is reported.
                // This also skips the count below, which is compared only when the keys are in
                // order.
                yield break;
            }
        // An empty sheet passes even where a count is given, and the test for it also guards
        // rows[0]. The finding concerns the sheet as a whole, so it carries row 0 and not the
        // place of a row.
        if (count > 0 && rows.Count > 0 && rows.Count != count)
            yield return Wrong(rows[0].File, 0, $"The game counts on {count} rows, there are {rows.Count}. "
                + $"Code knows each of them: see who uses {typeof(T).Name}, and then change the number in KeyRules.cs.");
    }
}

/// <summary>No number is below 0 unless its column says so.</summary>
sealed class NumbersAreNotNegative : ContentRule
{
    public override IEnumerable<Finding> Check(Content content)
    {
        // The columns are gathered once for each type of row, not again for each row. A type that
        // two sheets shared would make ToDictionary throw, and a row whose type has no sheet here
        // would fail at the lookup below.
        var columns = Workbooks.Sheets.ToDictionary(sheet => sheet.Row,
            sheet => Row.ColumnsOf(sheet.Row).Where(column => !column.IsDefined(typeof(MayBeNegativeAttribute), false)).ToArray());
        return from row in Tables.Of(content).All
               from column in columns[row.GetType()]
               where IsNegative(column.GetValue(row))
               select Wrong(row, $"{column.Name} is below 0, which only a column marked [MayBeNegative] may be.");
    }

    /// <summary>
    /// Reflection hands over boxed values, so the type decides the test. A list of whole numbers is
    /// negative as soon as one entry is. Null, texts and types not named here pass, so a column of
    /// a new numeric type needs its own case.
    /// </summary>
    static bool IsNegative(object? value) => value switch
    {
        int number => number < 0,
        long number => number < 0,
        float number => number < 0,
        double number => number < 0,
        ImmutableArray<int> numbers => numbers.Any(int.IsNegative),
        _ => false,
    };
}

/// <summary>A text has no more gaps than the game fills, and every brace in it belongs to one.</summary>
sealed class TextsHaveTheRightGaps : ContentRule
{
    public override IEnumerable<Finding> Check(Content content)
    {
        var tables = Tables.Of(content);
        // The number is how many values the game puts into that text. It is kept here by hand and
        // must change together with the code that fills the text. A sheet with two such columns
        // has an entry for each.
        return
        [
            .. Texts<SkillInfo>(tables, 4, row => row.Des), .. Texts<SkillInfo>(tables, 3, row => row.Topography),
            .. Texts<Skill2Info>(tables, 4, row => row.Des), .. Texts<Skill2Info>(tables, 3, row => row.Topography),
            .. Texts<Skill3Info>(tables, 4, row => row.Des), .. Texts<Skill4Info>(tables, 4, row => row.Des),
            .. Texts<JiBanList>(tables, 3, row => row.Describe),
            .. Texts<HeroBattleSkillInfo>(tables, 3, row => row.BattleDes), .. Texts<HeroStandbySkillInfo>(tables, 3, row => row.BattleDes),
            .. Texts<HeroEquipSkillInfo>(tables, 3, row => row.Skill),
            .. Texts<SoldierSkillInfo>(tables, 3, row => row.Des), .. Texts<SoldierArms>(tables, 3, row => row.Skill),
            .. Texts<SoldierHelmet>(tables, 3, row => row.Skill),
            .. Texts<EctypeBuff>(tables, 3, row => row.BuffDescribe), .. Texts<TreasureInfo>(tables, 1, row => row.Prefix),
            .. Texts<ShopList_Libao>(tables, 1, row => row.Name),
            .. Texts<Task>(tables, 1, row => row.TaskText), .. Texts<Achievements>(tables, 1, row => row.AchievementsText),
            .. Texts<MainTaskEarly>(tables, 2, row => row.MainTaskText), .. Texts<MainTask>(tables, 2, row => row.MainTaskText),
        ];
    }

    /// <summary>
    /// Fewer gaps than filled values are fine, since formatting ignores a surplus, while a gap
    /// beyond them would make it throw. Null needs its own test, because comparing null with a
    /// number by &gt; is false and would let a broken text pass.
    /// </summary>
    IEnumerable<Finding> Texts<T>(Tables tables, int filled, Func<T, string> text) where T : Row =>
        from row in tables.Rows<T>()
        let gaps = Gaps(text(row))
        where gaps == null || gaps > filled
        select Wrong(row, gaps == null
            ? $"\"{text(row)}\" has a brace that belongs to no gap."
            : $"\"{text(row)}\" has {gaps} gaps, but the game fills {filled}.");

    /// <summary>
    /// Gives the highest index plus one, not the number of braces: "{0} {0}" needs 1 value, "{2}"
    /// alone needs 3. Doubled braces are plain characters and count for nothing. Null stands for a
    /// text that can't be parsed.
    /// </summary>
    static int? Gaps(string text)
    {
        try { return CompositeFormat.Parse(text).MinimumArgumentCount; }
        catch (FormatException) { return null; }
    }
}
