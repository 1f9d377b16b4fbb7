namespace Shanmen.Game.Tests;

/// <summary>The content check on a copy of the real content into which somebody has put mistakes.</summary>
public sealed class PlantedFaultTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("shanmen-content").FullName;
    readonly List<string> edited = [];

    public PlantedFaultTests()
    {
        var content = TestGame.Content.Folder;
        foreach (var part in Directory.EnumerateDirectories(content))
            if (Path.GetFileName(part) != "tables") Directory.CreateSymbolicLink(Path.Combine(folder, Path.GetFileName(part)), part);
        foreach (var file in Directory.EnumerateFiles(Path.Combine(content, "tables"), "*.csv", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(folder, Path.GetRelativePath(content, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void EachMistakeIsFoundAndNothingElse()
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
        Plant("训练数值表/TrainList", 7, "Lv_max", "0");

        Assert.Equal(
            [
                ("EnemyInfo", 4, "EnemiesCanFight"), ("EnemyInfo", 6, "EnemiesAreDrawn"), ("EnemyInfo", 6, "EnemiesCanFight"),
                ("FunctionNoticeInfo", 14, "FeaturesOpenInOrder"),
                ("LevelInfo", 8, "LevelsAreFilled"), ("LevelInfo", 9, "LevelsHaveStrength"),
                ("OccupationInfo", 5, "SoldiersKeepTheirNames"), ("SoldierGradeInfoAll", 7, "SoldiersCanBeMade"), ("SoldierSkillInfo", 13, "SoldierSkillsWork"),
                ("SoldierSkin", 32, "SkinsHelp"), ("TrainList", 8, "ManualsCanBeTrained"),
            ],
            from finding in ContentCheck.Run(folder)
            where edited.Contains(finding.File)
            let sheet = Path.GetFileNameWithoutExtension(finding.File)
            orderby sheet, finding.Row, finding.Rule
            select (sheet, finding.Row, finding.Rule));
    }

    /// <summary>Puts a value into the row with this key.</summary>
    void Plant(string sheet, int key, string column, string value)
    {
        var file = $"tables/{sheet}.csv";
        var path = Path.Combine(folder, file);
        var lines = File.ReadAllLines(path);
        var row = Array.FindIndex(lines, line => line.StartsWith($"{key},"));
        var cells = lines[row].Split(',');
        cells[Array.IndexOf(lines[0].Split(','), column)] = value;
        lines[row] = string.Join(',', cells);
        File.WriteAllLines(path, lines);
        edited.Add(file);
    }
}
