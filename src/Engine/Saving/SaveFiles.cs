namespace Shanmen.Engine;

/// <summary>
/// What outlives the game: texts by name, each a file of the save folder with its last good copy beside it.
/// A file is whole at any moment, even when the process is killed. Without a folder the texts stay in memory.
/// </summary>
public sealed class SaveFiles
{
    readonly App app = App.Current;
    readonly Dictionary<string, byte[]> inMemory = [];
    /// <summary>Files that can't be read and couldn't be put aside either: the next write tries again before it takes their place.</summary>
    readonly HashSet<string> damaged = [];
    Task last = Task.CompletedTask;

    public static SaveFiles Instance => App.Current.Service<SaveFiles>();

    string? Folder => app.Options.SaveFolder;

    /// <summary>
    /// What was written last under the name, or none. A file that <paramref name="read"/> fails on is put aside, and its last good copy is read.
    /// </summary>
    public T? Read<T>(string name, Func<byte[], T> read, out bool wasDamaged) where T : class
    {
        wasDamaged = false;
        last.Wait();
        if (Folder is null) return inMemory.TryGetValue(name, out var text) ? read(text) : null;
        var (file, copy) = Paths(name);
        foreach (var path in (string[])[file, copy])
        {
            if (!File.Exists(path)) continue;
            try { return read(File.ReadAllBytes(path)); }
            catch (Exception failure)
            {
                app.Log.Error($"{path} can't be read: {failure.Message}");
                wasDamaged = true;
                damaged.Add(path);
                app.Log.Guard(PutAside);
            }
        }
        return null;
    }

    /// <summary>
    /// Writes the text after all earlier ones, without holding up the game unless it is told to wait. Afterwards
    /// <paramref name="written"/> learns on the game's own thread what went wrong, or that nothing did.
    /// </summary>
    public void Write(string name, byte[] text, bool wait, Action<Exception?> written)
    {
        if (Folder is null)
        {
            inMemory[name] = text;
            written(null);
            return;
        }
        Exception? failure = null;
        last = last.ContinueWith(_ =>
        {
            try { WriteFile(name, text); }
            catch (Exception caught) { failure = caught; }
            if (!wait) app.Post(() => written(failure));
        }, TaskScheduler.Default);
        // A run that is to repeat exactly finds the same files after the same steps.
        if (wait || app.Options.Seed is not null) last.Wait();
        if (wait) written(failure);
    }

    void WriteFile(string name, byte[] text)
    {
        Directory.CreateDirectory(Folder!);
        PutAside();
        var (file, copy) = Paths(name);
        var fresh = file + ".new";
        try
        {
            using var to = new FileStream(fresh, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0);
            to.Write(text);
            to.Flush(flushToDisk: true);
        }
        catch
        {
            // Half a file would take the room that a full disk lacks.
            File.Delete(fresh);
            throw;
        }
        if (File.Exists(file)) File.Replace(fresh, file, copy);
        else File.Move(fresh, file);
    }

    void PutAside()
    {
        foreach (var path in damaged.ToArray())
        {
            File.Move(path, $"{path}.damaged-{app.Clock.UtcNow:yyyyMMdd-HHmmss}", overwrite: true);
            damaged.Remove(path);
        }
    }

    (string File, string Copy) Paths(string name) => (Path.Combine(Folder!, name + ".json"), Path.Combine(Folder!, name + ".old.json"));
}
