/*
 * Checks texts and names against what the game shows, accepts or asks for. The number of tips is
 * read by reflection from the game's own tutorial types, so it follows the code by itself. The
 * goods and sounds are lists written here, which must be changed together with the game. Random
 * names are tested in every combination of surname and given name, against both the length and the
 * forbidden words.
 */
namespace Shanmen.Game.Tests;

/// <summary>Each tutorial has as many tips as its steps show, short enough for the bubble.</summary>
sealed class TutorialsHaveTheirTips : SheetRule<GuideTips>
{
    const int Lines = 2, Characters = 14;

    /// <summary>
    /// Counts the tips on the Steps type nested in the class named like the enum member; "+" is how
    /// reflection writes nesting. A tutorial without such a class throws instead of giving a
    /// finding. GuideType.Count has no class and shows none.
    /// </summary>
    static int Shown(GuideType tutorial)
    {
        if (tutorial == GuideType.Count) return 0;
        var steps = $"{typeof(GuideManager).Namespace}.{tutorial}+{nameof(StartGameGuide.Steps)}";
        return TipAttribute.Count(typeof(GuideManager).Assembly.GetType(steps, throwOnError: true)!);
    }

    protected override IEnumerable<Finding> Check(IReadOnlyList<GuideTips> rows, Tables tables)
    {
        foreach (var tutorial in Enum.GetValues<GuideType>())
        {
            var there = rows.Count(row => row.TipsPanel == tutorial.ToString());
            if (there != Shown(tutorial)) yield return Wrong(rows, $"{tutorial} shows {Shown(tutorial)} tips, there are {there}.");
        }
        foreach (var row in rows)
        {
            // TryParse also accepts the name Count, but the loop above reports such a row, because
            // Shown gives 0 for it.
            if (!Enum.TryParse<GuideType>(row.TipsPanel, out _)) yield return Wrong(row, $"There is no tutorial {row.TipsPanel}.");
            // Only \n parts the lines, and the limit applies to each: 14 characters pass, 15
            // don't.
            var lines = row.TipsText.Split('\n');
            if (lines.Length > Lines || lines.Any(line => line.Length > Characters))
                yield return Wrong(row, $"A tip has room for {Lines} lines of {Characters} characters.");
        }
    }
}

/// <summary>Any surname and any given name make a player name that the game accepts.</summary>
sealed class RandomNamesAreAccepted : RowRule<CombineNameInfo>
{
    const int Longest = 6;

    protected override IEnumerable<string> Faults(CombineNameInfo row, Tables tables)
    {
        var rows = tables.Rows<CombineNameInfo>();
        // This surname is measured against the longest given name in the whole table: if that has
        // 4 characters, a surname of 2 passes and one of 3 is reported.
        if (row.Surname.Length + rows.Max(other => other.Name.Length) > Longest)
            yield return $"{row.Surname} is too long for the longest given name.";
        if (row.Surname == "" || row.Name == "") yield return "Both parts must be there.";
        // The joined name is searched, so a word that arises only across the seam is found too:
        // "ab" and "cd" together hold "bc". Each surname is reported once for a word, however many
        // given names complete it.
        foreach (var word in tables.Rows<SensitiveWord>())
            if (rows.Any(other => (row.Surname + other.Name).Contains(word.Word, StringComparison.Ordinal)))
                yield return $"{row.Surname} can become a name with the forbidden {word.Word}.";
    }
}

/// <summary>A forbidden word blocks every name that holds it, so a single character would block too many.</summary>
sealed class ForbiddenWordsAreWords : RowRule<SensitiveWord>
{
    protected override IEnumerable<string> Faults(SensitiveWord row, Tables tables)
    {
        if (row.Word.Length < 2) yield return "It must have two characters at least.";
    }
}

/// <summary>The dungeon page explains its four goods.</summary>
sealed class DungeonGoodsAreExplained : SheetRule<CurrencyInfo>
{
    static readonly string[] goods = ["侠客令", "卷轴", "玉佩", "如意"];

    /// <summary>
    /// The pattern also fails for null, so a good without a row is reported just like one with an
    /// empty text.
    /// </summary>
    protected override IEnumerable<Finding> Check(IReadOnlyList<CurrencyInfo> rows, Tables tables) =>
        goods.Where(good => tables.Find<CurrencyInfo>(good) is not { Output: not "", Use: not "" })
            .Select(good => Wrong(rows, $"{good} isn't explained."));
}

/// <summary>Every sound that the game asks for by name is there, and only what belongs to the battle keeps silent outside it.</summary>
sealed class SoundsAreThere : SheetRule<MusicInfo>
{
    static readonly string[] everywhere =
    [
        "home", "fight", "bossbgm", "button", "gain", "gift", "giftbag", "gxhd", "upgift", "draw1", "draw2", "draw3", "column", "mb_rise",
        "xk_upgrade", "xk_rise",
        "jj_victory", "jj_fail", "lose", "cd_hit", "cd_difficulty", "cd_overview",
    ];

    /// <summary>
    /// The second argument of Range is a count, not an end: Range(2, 11) gives heroes 2 to 12, and
    /// Range(1, 8) gives attack1 to attack8. These sounds must have PlayScene 1, those in the list
    /// above must not.
    /// </summary>
    static readonly string[] inBattle =
    [
        "djgj", "drum", "gezi", "yidong", "boss_c", "boss_fail", "bosstime", "DZ_skill", "death_man", "death_woman", "skill1",
        "skill2", "skill3",
        .. Enumerable.Range(1, 8).Select(kind => $"attack{kind}"), "xk_attack1", "xk_attack2",
        .. Enumerable.Range(2, 11).SelectMany(hero => (string[])[$"xk{hero}_attack1", $"xk{hero}_attack2"]),
        "xk7_attack2_1", "xk8_attack1_1", "xk11_attack1_1",
    ];

    protected override IEnumerable<Finding> Check(IReadOnlyList<MusicInfo> rows, Tables tables)
    {
        // Enemies bring their own sounds from their table. Distinct keeps a missing sound that
        // several of them share from being reported more than once.
        foreach (var sound in everywhere.Concat(inBattle).Concat(tables.Rows<EnemyInfo>().Select(enemy => enemy.MusicID)).Distinct())
            if (tables.Find<MusicInfo>(sound) == null) yield return Wrong(rows, $"The sound {sound} is missing.");
        foreach (var row in rows)
        {
            // A sound in neither list, such as one that only an enemy names, may have any
            // PlayScene.
            if (row.PlayScene == 1 && everywhere.Contains(row.ID) || row.PlayScene != 1 && inBattle.Contains(row.ID))
                yield return Wrong(row, $"PlayScene is wrong for {row.ID}.");
            if (row.Filename == "" || row.Volume is <= 0 or > 1) yield return Wrong(row, "It needs a file and a volume up to 1.");
        }
    }
}
