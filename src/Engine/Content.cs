using System.Collections.Concurrent;
using System.Reflection;
using SkiaSharp;

namespace Shanmen.Engine;

/// <summary>
/// What never changes: table rows, drawings, fonts, rendered sounds. Loaded once a process, on first need,
/// and shared by every app.
/// </summary>
public sealed class Content(string folder, params Assembly[] assemblies)
{
    readonly ConcurrentDictionary<Type, Lazy<object>> parts = new();

    // Before any thread draws: without this call Skia uses only the oldest processor instructions.
    static Content() => SKGraphics.Init();

    /// <summary>The folder that artists and designers edit.</summary>
    public string Folder { get; } = folder;

    /// <summary>Where component classes and their layouts are.</summary>
    public IReadOnlyList<Assembly> Assemblies { get; } = [typeof(Content).Assembly, .. assemblies];

    /// <summary>The one object of this type for this content, made when first asked for; safe from several threads.</summary>
    public T Part<T>(Func<Content, T> make) where T : class =>
        (T)parts.GetOrAdd(typeof(T), static (_, self) => new Lazy<object>(() => self.make(self.content)), (make, content: this)).Value;

    /// <summary>Finds the folder "content" beside the program or above it.</summary>
    public static string FindFolder()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at is not null; at = at.Parent)
        {
            var folder = Path.Combine(at.FullName, "content");
            if (Directory.Exists(Path.Combine(folder, "sprites"))) return folder;
        }
        throw new DirectoryNotFoundException(
            "游戏文件不全：程序旁边缺少“content”目录。请先解压整个压缩包。\n"
            + "The folder \"content\" is missing beside the program.\nPlease unpack the whole archive first.");
    }
}
