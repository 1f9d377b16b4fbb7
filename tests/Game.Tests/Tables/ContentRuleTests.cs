using Xunit;

namespace Shanmen.Game.Tests;

/// <summary>The rules of the content check notice what an author gets wrong.</summary>
public sealed class ContentRuleTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("shanmen-rules").FullName;

    public ContentRuleTests()
    {
        foreach (var file in Directory.EnumerateFiles(Path.Combine(TestGame.Content.Folder, "tables"), "*.csv", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(folder, Path.GetRelativePath(TestGame.Content.Folder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    public void Dispose() => Directory.Delete(folder, true);

    [Theory]
    [InlineData("KeysRunWithoutGaps", "侠客羁绊表/JiBanList", 4, "ID", "40")]
    [InlineData("TextsHaveTheRightGaps", "任务成就表/Task", 2, "TaskText", "打开{1}个装备箱")]
    [InlineData("HeroesFindTheirSkills", "英雄数值表/HeroInfo", 3, "BeiDongID", "13")]
    [InlineData("SkillsFinishTheirSteps", "技能数值表/Skill2Info", 6, "Parameter3", "3")]
    [InlineData("SkillsFinishTheirSteps", "技能数值表/SkillInfo", 8, "Parameter2", "0")]
    [InlineData("EarlyTasksCanBeDone", "任务成就表/MainTaskEarly", 5, "MainTaskTypes", "侠客签")]
    [InlineData("BoxesKeepTheirPromise", "商店商品表/ShopList_Box", 5, "Pr_4", "2")]
    [InlineData("GiftPacksHoldGoods", "商店商品表/ShopList_Libao", 2, "GoodsCount", "1|20")]
    [InlineData("PacksFitEverybody", "商店商品表/ShopLibaoGoods", 19, "LiBao", "4")]
    [InlineData("PointsCanBeFought", "闯荡江湖表/TurbulentInfo3", 4, "BossID", "99")]
    [InlineData("BlessingsActAsKnown", "闯荡江湖地图表/EctypeBuff", 23, "Parameter3", "0")]
    [InlineData("TreasuresCanBeRaised", "秘宝数值表/UpTreasureInfo", 8, "ID", "1_99")]
    [InlineData("SecondSeasonRewards", "竞技奖励表/ArenaAwardInfo2", 4, "StartLv", "5")]
    [InlineData("TutorialsHaveTheirTips", "新手教程表/GuideTips", 9, "TipsPanel", "UnlockMapGuide")]
    [InlineData("SoundsAreThere", "音乐音效表/MusicInfo", 7, "ID", "gifts")]
    public void AMistakeIsFound(string rule, string sheet, int line, string column, string mistake)
    {
        var file = Path.Combine(folder, "tables", sheet + ".csv");
        var lines = File.ReadAllLines(file);
        var cells = lines[line - 1].Split(',');
        cells[Array.IndexOf(lines[0].Split(','), column)] = mistake;
        lines[line - 1] = string.Join(',', cells);
        File.WriteAllLines(file, lines);

        Assert.Contains(ContentCheck.Run(folder), finding => finding.Rule == rule && finding.File != "");
    }
}
