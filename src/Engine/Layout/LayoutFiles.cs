using System.Reflection;

namespace Shanmen.Engine;

/// <summary>
/// Where the layouts of an assembly are read. Each is built into it; in a checkout the file itself counts, so that a change
/// shows without compiling.
/// </summary>
static class LayoutFiles
{
    const string Resources = "layout/";

    public static IEnumerable<(string Name, Func<Stream> Open)> Of(Assembly assembly, string contentFolder)
    {
        var project = assembly.GetCustomAttributes<AssemblyMetadataAttribute>().FirstOrDefault(data => data.Key == "Project")?.Value;
        var sources = Path.Combine(contentFolder, "..", project ?? "");
        if (contentFolder.Length > 0 && project is not null && Directory.Exists(sources))
            return FilesBelow(sources).Select(file => (Path.GetFileNameWithoutExtension(file), (Func<Stream>)(() => File.OpenRead(file))));
        return from name in assembly.GetManifestResourceNames()
               where name.StartsWith(Resources)
               select (name[Resources.Length..], (Func<Stream>)(() => assembly.GetManifestResourceStream(name)!));
    }

    static IEnumerable<string> FilesBelow(string folder) => Directory.EnumerateFiles(folder, "*.xml")
        .Concat(Directory.EnumerateDirectories(folder)
            .Where(below => Path.GetFileName(below) is not ("bin" or "obj")).SelectMany(FilesBelow));
}
