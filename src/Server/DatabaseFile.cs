namespace Shanmen.Server;

/// <summary>A damaged database has been put aside.</summary>
/// <param name="Aside">Where it lies now, for whoever can still read it.</param>
/// <param name="IsFromCopy">Its last good copy has taken its place; else all begins anew.</param>
public sealed record Damage(string Aside, bool IsFromCopy);

/// <summary>The file of the database, with its last good copy beside it.</summary>
/// <param name="isOwn">It can be nobody else's. Any other is touched only where its header says that it is the server's.</param>
sealed class DatabaseFile(string path, bool isOwn)
{
    public string Path => path;

    public bool HasCopy => File.Exists(Copy) && IsOwn(Copy);

    string Copy => System.IO.Path.ChangeExtension(path, ".old" + System.IO.Path.GetExtension(path));

    bool IsOwn(string some) => isOwn || Schema.IsMarked(some);

    /// <summary>Makes the folder, and puts the copy in the place of a file that is gone.</summary>
    public void Prepare()
    {
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(System.IO.Path.GetFullPath(path))!);
        if (File.Exists(path) || !HasCopy) return;
        File.Delete(JournalOf(path));
        File.Move(Copy, path);
    }

    /// <summary>Makes way for the copy. What was put aside before stays.</summary>
    public Damage PutAside()
    {
        if (!IsOwn(path) && !HasCopy) throw new IOException("It is no database of this server.");
        var aside = path + ".damaged";
        for (var number = 2; File.Exists(aside); number++) aside = $"{path}.damaged-{number}";
        // Move the journal first: SQLite must never apply it to the copy.
        if (File.Exists(JournalOf(path))) File.Move(JournalOf(path), JournalOf(aside), overwrite: true);
        File.Move(path, aside);
        return new(aside, HasCopy);
    }

    /// <summary>Replaces the copy, once the new one is whole and on the disk.</summary>
    public void KeepCopy(Action<string> write)
    {
        if (File.Exists(Copy) && !IsOwn(Copy)) throw new IOException($"{Copy} belongs to another program.");
        var fresh = Copy + ".new";
        File.Delete(fresh);
        write(fresh);
        using (var written = new FileStream(fresh, FileMode.Open)) written.Flush(flushToDisk: true);
        File.Move(fresh, Copy, overwrite: true);
    }

    static string JournalOf(string database) => database + "-journal";
}
