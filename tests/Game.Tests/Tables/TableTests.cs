using System.Collections;

namespace Shanmen.Game.Tests;

public sealed class TableTests : IDisposable
{
    readonly SampleContent content = new();

    public void Dispose() => content.Dispose();

    [Fact]
    public void EverySheetLoadsWithEveryValue()
    {
        var tables = new Tables(content.Folder);

        Assert.Empty(tables.Faults);
        Assert.Equal(92, tables.Count);
        foreach (var sheet in content.Files.Keys)
        {
            var row = ((IEnumerable)typeof(Tables).GetMethod(nameof(Tables.Rows))!.MakeGenericMethod(sheet).Invoke(tables, null)!)
                .Cast<Row>().Single();
            Assert.All(Row.ColumnsOf(sheet), (column, i) => Assert.Equal(SampleContent.Sample(column, i).Value, column.GetValue(row)));
        }
    }

    [Theory]
    [InlineData("MissingFile", 0, "missing")]
    [InlineData("UnknownColumn", 1, "Adress", "Name,Adress,Output,Use")]
    [InlineData("MissingColumn", 1, "Output", "Name,Use")]
    [InlineData("DoubledColumn", 1, "Use", "Name,Use,Output,Use")]
    [InlineData("MissingColumn", 0, "empty", "")]
    [InlineData("WrongLength", 3, "2 cells", "Name,Output,Use", "a,b,c", "b,c")]
    [InlineData("DoubledKey", 3, "Name a", "Use,Output,Name", "x,y,a", "x,y,a")]
    [InlineData("EmptyKey", 2, "Name", "Name,Output,Use", ",b,c")]
    public void AFaultLeavesOutJustItsSheet(string rule, int line, string names, params string[] lines)
    {
        if (lines.Length > 0) content.Write(typeof(CurrencyInfo), lines);
        else File.Delete(Path.Combine(content.Folder, content.Files[typeof(CurrencyInfo)]));

        LeavesOut<CurrencyInfo>(rule, line, names);
    }

    [Theory]
    [InlineData("1,1.5")]
    [InlineData("1,")]
    [InlineData("1,3000000000")]
    [InlineData("1,三")]
    public void ANumberMustBeOne(string row)
    {
        content.Write(typeof(FunctionNoticeInfo), "Function,Level", "0,1", row);

        LeavesOut<FunctionNoticeInfo>("WrongKindOfValue", 3, "Level");
    }

    void LeavesOut<T>(string rule, int line, string names) where T : Row
    {
        var finding = Assert.Single(new Tables(content.Folder).Faults);
        Assert.Equal((content.Files[typeof(T)], rule, line), (finding.File, finding.Rule, finding.Row));
        Assert.Contains(names, finding.Text);

        var app = new App(new Content(content.Folder));
        StaticData.InitInfo();
        Assert.Contains(app.Log.Lines, text => text.Contains(finding.ToString()));
        Assert.Contains(app.Log.Lines, text => text.Contains("91 tables"));
        Assert.Empty(StaticData.GetInfoList<T>());
        Assert.Single(StaticData.GetInfoList<LevelInfo>());
    }

    [Fact]
    public void TheContentCheckRunsItsRules()
    {
        content.Write(typeof(FunctionNoticeInfo), "Function,Level", "1,2", "1,x", "1,3");

        var rules = ContentCheck.Run(content.Folder).Where(finding => finding.File == content.Files[typeof(FunctionNoticeInfo)])
            .Select(finding => finding.Rule);

        Assert.Superset(new HashSet<string> { "WrongKindOfValue", "DoubledKey" }, rules.ToHashSet());
    }

    [Fact]
    public void LookUpsFindRowsByKeyAndKeepTheirOrder()
    {
        content.Write(typeof(FunctionNoticeInfo), "Level,Function", "1,30", "2,10", "3,20");
        _ = new App(new Content(content.Folder));

        var ten = StaticData.GetInfo<FunctionNoticeInfo>(10)!;
        Assert.Equal(2, ten.Level);
        Assert.Null(StaticData.GetInfo<FunctionNoticeInfo>(11));
        Assert.Null(StaticData.GetInfo<FunctionNoticeInfo>("10"));
        Assert.Null(StaticData.GetInfo<CurrencyInfo>(0));
        Assert.Equal([ten, ten], StaticData.GetInfoListInId<FunctionNoticeInfo>([10, 99, 10]));

        StaticData.GetInfoList<FunctionNoticeInfo>().Clear();
        Assert.Equal([30, 10, 20], StaticData.GetInfoList<FunctionNoticeInfo>().Select(row => row.Function));
        Assert.Same(ten, StaticData.Rows<FunctionNoticeInfo>()[1]);
    }

    [Fact]
    public void ALookUpAllocatesNothing()
    {
        _ = new App(new Content(content.Folder));
        long Allocated()
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 1000; i++)
            {
                StaticData.GetInfo<LevelInfo>(i);
                StaticData.GetInfo<MusicInfo>("fight");
                foreach (var row in StaticData.Rows<LevelInfo>()) _ = row.Level;
            }
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Allocated();

        Assert.Equal(0, Allocated());
    }
}
