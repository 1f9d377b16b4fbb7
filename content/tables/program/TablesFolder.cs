namespace Shanmen.Game.Balance;

/// <summary>The folder of the tables, wherever below the project the program is started.</summary>
static class TablesFolder
{
    public static string Find()
    {
        foreach (var start in new[] { Environment.CurrentDirectory, AppContext.BaseDirectory })
            for (var folder = start; folder != null; folder = Path.GetDirectoryName(folder))
                if (Directory.Exists(Path.Combine(folder, "content", "tables"))) return Path.Combine(folder, "content", "tables");
        throw new DirectoryNotFoundException("There is no content/tables here or above.");
    }
}
