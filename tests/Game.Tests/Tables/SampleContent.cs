using System.Collections.Immutable;
using System.Reflection;

namespace Shanmen.Game.Tests;

/// <summary>A content folder in which every sheet has one row; gone when the test ends.</summary>
sealed class SampleContent : IDisposable
{
    public string Folder { get; } = Directory.CreateTempSubdirectory("shanmen-tables").FullName;

    /// <summary>The file of each sheet, within the folder.</summary>
    public Dictionary<Type, string> Files { get; }

    public SampleContent()
    {
        Files = FilesOf(Folder);
        foreach (var type in Files.Keys)
            Write(type, string.Join(',', Row.ColumnsOf(type).Select(column => column.Name)),
                string.Join(',', Row.ColumnsOf(type).Select((column, i) => Sample(column, i).Cell)));
    }

    /// <summary>An empty folder lacks every sheet, so its faults are the list of them.</summary>
    public static Dictionary<Type, string> FilesOf(string emptyFolder) => new Tables(emptyFolder).Faults
        .ToDictionary(fault => typeof(Row).Assembly.GetType($"Shanmen.Game.{Path.GetFileNameWithoutExtension(fault.File)}")!, fault =>
            fault.File);

    public void Write(Type sheet, params string[] lines)
    {
        var path = Path.Combine(Folder, Files[sheet]);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, string.Join('\n', lines));
    }

    /// <summary>How a cell is written and what is to come of it.</summary>
    public static (string Cell, object Value) Sample(PropertyInfo column, int i) => Type.GetTypeCode(column.PropertyType) switch
    {
        TypeCode.Int32 => ($"{-i}", -i),
        TypeCode.Int64 => ("5000000000", 5000000000L),
        TypeCode.Single => ("0.1", 0.1f),
        TypeCode.Double => ("1e40", 1e40),
        TypeCode.Boolean => ("true", true),
        TypeCode.String => ($"\"第{i}行, \"\"好\"\"\\n下一行\"", $"第{i}行, \"好\"\n下一行"),
        _ when column.PropertyType == typeof(ImmutableArray<int>) => ("3|-1|3", ImmutableArray.Create(3, -1, 3)),
        _ => ("甲||乙", ImmutableArray.Create("甲", "", "乙")),
    };

    public void Dispose() => Directory.Delete(Folder, true);
}
