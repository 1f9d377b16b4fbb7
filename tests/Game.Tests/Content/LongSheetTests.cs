using Shanmen.Game.Balance;

namespace Shanmen.Game.Tests;

public sealed class LongSheetTests : TestsOnDisk
{
    /// <summary>
    /// What somebody types into a long sheet is gone with the next writing, and a changed curve counts only once it is written.
    /// </summary>
    [Fact]
    public void EachIsAsItsCurvesWantIt()
    {
        LongSheets.Write(folder, Strength.Read(TestGame.Content.Folder));
        var faults = from file in Directory.GetFiles(folder, "*.csv", SearchOption.AllDirectories)
                     let sheet = Path.Combine("tables", Path.GetRelativePath(folder, file))
                     let line = FirstDifference(File.ReadAllLines(file), File.ReadAllLines(Path.Combine(TestGame.Content.Folder, sheet)))
                     where line > 0
                     select $"{sheet}, line {line}: not as its curve in tools/Balance wants it. Change the curve, not the sheet, "
                         + "and run ./shanmen balance write";
        Assert.True(!faults.Any(), string.Join('\n', faults));
    }

    /// <summary>Counted from 1; 0 where there is none.</summary>
    static int FirstDifference(string[] wanted, string[] there)
    {
        var same = wanted.Zip(there).TakeWhile(static lines => lines.First == lines.Second).Count();
        return same == wanted.Length && same == there.Length ? 0 : same + 1;
    }
}
