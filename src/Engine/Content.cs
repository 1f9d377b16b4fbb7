namespace Shanmen.Engine;

/// <summary>
/// What never changes: table rows, drawings, fonts, rendered sounds. Loaded once a process, on first need,
/// and shared by every app.
/// </summary>
public sealed class Content(string folder)
{
    readonly Dictionary<Type, object> parts = [];

    /// <summary>The folder that artists and designers edit.</summary>
    public string Folder { get; } = folder;

    /// <summary>The one object of this type for this content, made when first asked for; safe from several threads.</summary>
    public T Part<T>(Func<Content, T> make) where T : class
    {
        lock (parts)
        {
            if (parts.TryGetValue(typeof(T), out var found)) return (T)found;
            var made = make(this);
            parts[typeof(T)] = made;
            return made;
        }
    }

    /// <summary>Finds the folder "content" beside the program or above it.</summary>
    public static string FindFolder()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at is not null; at = at.Parent)
        {
            var folder = Path.Combine(at.FullName, "content");
            if (Directory.Exists(Path.Combine(folder, "sprites"))) return folder;
        }
        throw new DirectoryNotFoundException("The folder \"content\" is missing beside the program.");
    }
}
