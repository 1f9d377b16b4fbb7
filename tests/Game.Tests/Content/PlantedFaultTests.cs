/*
 * Gives each test its own content folder, plants wrong cells in its tables and compares what
 * ContentCheck finds with an exact list. Plant changes one cell and notes the sheet in edited;
 * AssertFound then runs the check, leaves out what the real content reports as well, and keeps
 * findings from edited sheets only. All planting therefore comes before AssertFound, and a finding
 * in an untouched sheet goes unnoticed.
 */
namespace Shanmen.Game.Tests;

/// <summary>The content check on a copy of the real content into which somebody has put mistakes.</summary>
public sealed class PlantedFaultTests : TestsOnDisk
{
    /// <summary>
    /// Paths as findings give them, such as "tables/x.csv" with forward slashes; in another form
    /// AssertFound would filter the findings out.
    /// </summary>
    readonly List<string> edited = [];

    public PlantedFaultTests()
    {
        var content = TestGame.Content.Folder;
        // Links spare copying the other folders. The tables must be real copies, because Plant
        // writes to them and would change the game's own content through a link.
        foreach (var part in Directory.EnumerateDirectories(content))
            if (Path.GetFileName(part) != "tables") Directory.CreateSymbolicLink(Path.Combine(folder, Path.GetFileName(part)), part);
        foreach (var file in Directory.EnumerateFiles(Path.Combine(content, "tables"), "*.csv", SearchOption.AllDirectories))
        {
            // Relative to the content folder, not to its tables, so the copy keeps the "tables"
            // part that Plant and the check rely on.
            var copy = Path.Combine(folder, Path.GetRelativePath(content, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    [Fact]
    public void EachMistakeInTheFightAndTheSchoolIsFoundAndNothingElse()
    {
        Plant("关卡数值表/LevelInfo", 7, "BossID", "99");
        Plant("关卡数值表/LevelInfo", 8, "monster_hp_xz", "0.001");
        Plant("关卡数值表/EnemyInfo", 3, "AttackSpeed", "0");
        Plant("关卡数值表/EnemyInfo", 5, "MusicID", "e_splash");
        Plant("功能预告表/FunctionNoticeInfo", 10, "Level", "9");
        Plant("士兵数值表/OccupationInfo", 4, "SoldierName", "护法和尚");
        Plant("士兵数值表/SoldierGradeInfoAll", 6, "Critical", "0");
        Plant("士兵数值表/SoldierSkillInfo", 12, "EffectTarget", "1|1");
        Plant("弟子装备数值表/SoldierSkin", 31, "Addition", "3");
        Plant("技能数值表/SkillInfo", 3, "Name", "天上掉钱");
        Plant("训练数值表/TrainList", 7, "Lv_max", "0");

        AssertFound(
            ("EnemyInfo", 4, "EnemiesCanFight"), ("EnemyInfo", 6, "EnemiesAreDrawn"), ("EnemyInfo", 6, "EnemiesCanFight"),
            ("FunctionNoticeInfo", 12, "FeaturesOpenInOrder"),
            ("LevelInfo", 8, "LevelsAreFilled"), ("LevelInfo", 9, "LevelsHaveStrength"),
            ("OccupationInfo", 5, "SoldiersKeepTheirNames"), ("SkillInfo", 4, "SkillsAreWritten"),
            ("SoldierGradeInfoAll", 7, "SoldiersCanBeMade"), ("SoldierSkillInfo", 13, "SoldierSkillsWork"),
            ("SoldierSkin", 32, "SkinsHelp"), ("TrainList", 8, "ManualsCanBeTrained"));
    }

    [Fact]
    public void EachMistakeAboutHeroesAndRewardsIsFoundAndNothingElse()
    {
        Plant("侠客羁绊表/JiBanList", 3, "ID", "40");
        Plant("任务成就表/Task", 1, "TaskText", "打开{1}个装备箱");
        Plant("英雄数值表/HeroInfo", 2, "BeiDongID", "13");
        Plant("技能数值表/Skill2Info", 5, "Parameter3", "3");
        Plant("技能数值表/SkillInfo", 7, "Parameter2", "0");
        Plant("任务成就表/MainTaskEarly", 4, "MainTaskTypes", "侠客签");
        Plant("商店商品表/ShopList_Box", 4, "Pr_4", "2");
        Plant("商店商品表/ShopList_Ticket", 2, "CostCount", "-20");
        Plant("商店商品表/ShopList_Libao", 1, "GoodsCount", "1|20");
        Plant("商店商品表/ShopLibaoGoods", 18, "LiBao", "4");
        Plant("闯荡江湖表/TurbulentInfo3", 3, "BossID", "99");
        Plant("闯荡江湖地图表/EctypeBuff", 22, "Parameter3", "0");
        Plant("秘宝数值表/TreasureInfo", 2, "UnLock", "56");
        Plant("竞技奖励表/ArenaAwardInfo2", 3, "StartLv", "5");
        Plant("新手教程表/GuideTips", 8, "TipsPanel", "UnlockMapGuide");
        Plant("音乐音效表/MusicInfo", "gift", "ID", "gifts");

        AssertFound(
            ("ArenaAwardInfo2", 4, "SecondSeasonRewards"), ("EctypeBuff", 23, "BlessingsActAsKnown"),
            ("GuideTips", 0, "TutorialsHaveTheirTips"), ("GuideTips", 0, "TutorialsHaveTheirTips"),
            ("HeroInfo", 3, "HeroesFindTheirSkills"), ("JiBanList", 0, "BondsBelongToTheirHero"),
            ("JiBanList", 4, "BondsBelongToTheirHero"), ("JiBanList", 4, "KeysRunWithoutGaps"),
            ("MainTaskEarly", 5, "EarlyTasksCanBeDone"), ("MusicInfo", 0, "SoundsAreThere"),
            ("ShopList_Box", 5, "BoxesKeepTheirPromise"), ("ShopList_Libao", 2, "GiftPacksHoldGoods"),
            ("ShopList_Libao", 4, "PacksFitEverybody"), ("ShopList_Ticket", 3, "NumbersAreNotNegative"),
            ("Skill2Info", 6, "SkillsFinishTheirSteps"), ("SkillInfo", 8, "SkillsFinishTheirSteps"),
            ("Task", 2, "TextsHaveTheRightGaps"), ("TreasureInfo", 3, "TreasuresCanBeRaised"), ("TurbulentInfo3", 4, "PointsCanBeFought"));
    }

    /// <summary>What is found in the sheets with mistakes, by sheet, line and rule.</summary>
    void AssertFound(params (string Sheet, int Line, string Rule)[] expected) =>
        Assert.Equal(
            expected,
            from finding in ContentCheck.Run(folder).Except(ContentCheck.Own)
            where edited.Contains(finding.File)
            let sheet = Path.GetFileNameWithoutExtension(finding.File)
            orderby sheet, finding.Row, finding.Rule
            select (sheet, finding.Row, finding.Rule));

    /// <summary>Puts a value into the row with this key.</summary>
    void Plant(string sheet, object key, string column, string value)
    {
        var file = $"tables/{sheet}.csv";
        var path = Path.Combine(folder, file);
        var lines = File.ReadAllLines(path);
        // The comma keeps key 1 from matching 10. A key that isn't there gives -1, and the next
        // access throws, so a mistyped plant can't pass silently.
        var row = Array.FindIndex(lines, line => line.StartsWith($"{key},"));
        var cells = lines[row].Split(',');
        // The header gives the position of the column; an unknown name throws here too. Cells are
        // split at every comma, so none before this column may contain one.
        cells[Array.IndexOf(lines[0].Split(','), column)] = value;
        lines[row] = string.Join(',', cells);
        File.WriteAllLines(path, lines);
        edited.Add(file);
    }
}
