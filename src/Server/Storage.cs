using Microsoft.Data.Sqlite;

namespace Shanmen.Server;

/// <summary>The database, opened when the first request needs it. One piece of work at a time.</summary>
/// <param name="file">None keeps everything in memory.</param>
/// <param name="damaged">Learns of a damage when the work goes on.</param>
sealed class Storage(DatabaseFile? file, TimeProvider time, ILogger log, Action<Damage> damaged) : IAsyncDisposable
{
    static readonly TimeSpan BetweenCopies = TimeSpan.FromSeconds(10);

    /// <summary>Another program may hold the file. A piece of work can meet that twice: when it begins and when it is kept.</summary>
    const int SecondsForLock = 1;

    const int Busy = 5, Locked = 6, Corrupt = 11, NotADatabase = 26;

    /// <summary>Waited for without a thread, so that the clock is answered whatever the database does.</summary>
    readonly SemaphoreSlim gate = new(1);
    SqliteConnection? connection;
    SqliteTransaction? transaction;
    volatile int timesLocked;
    bool isClosed;
    /// <summary>Work has been done on it, so it is a database of this server.</summary>
    bool isInUse;
    DateTimeOffset copied;
    long? changesCopied;

    /// <summary>All that the work changes is kept, or when it fails nothing.</summary>
    public async Task<T> InOne<T>(Func<T> work)
    {
        var lockedBefore = timesLocked;
        await gate.WaitAsync();
        try
        {
            if (isClosed) throw new IOException("The server is closing.");
            // Requests queued behind one that ran into the lock have waited long enough, too.
            if (timesLocked != lockedBefore) throw new IOException("The database is locked.");
            Damage? damage = null;
            // Try the file, then its copy, then an empty file. A fault in that one is the disk's.
            const int Files = 3;
            for (var tried = 1; ; tried++)
                try
                {
                    var result = Transact(work);
                    if ((time.GetUtcNow() - copied).Duration() >= BetweenCopies) KeepCopy();
                    if (damage is not null) damaged(damage);
                    return result;
                }
                catch (SqliteException fault) when (file is not null && IsDamage(fault) && tried < Files)
                {
                    Disconnect();
                    var next = file.PutAside();
                    damage = (damage ?? next) with { IsFromCopy = next.IsFromCopy };
                }
        }
        catch (SqliteException locked) when (locked.SqliteErrorCode is Busy or Locked)
        {
            timesLocked++;
            throw;
        }
        finally { gate.Release(); }
    }

    /// <summary>Changes something; $0, $1, … in the command stand for the values. Gives the number of changed rows.</summary>
    public int Run(string sql, params ReadOnlySpan<object> values)
    {
        using var command = Command(sql, values);
        return command.ExecuteNonQuery();
    }

    /// <summary>The first column of the first row, or nothing.</summary>
    public string? Text(string sql, params ReadOnlySpan<object> values)
    {
        using var command = Command(sql, values);
        return command.ExecuteScalar() as string;
    }

    /// <inheritdoc cref="Text"/>
    public long? Number(string sql, params ReadOnlySpan<object> values)
    {
        using var command = Command(sql, values);
        return command.ExecuteScalar() as long?;
    }

    public List<T> Rows<T>(Func<SqliteDataReader, T> read, string sql, params ReadOnlySpan<object> values)
    {
        using var command = Command(sql, values);
        using var row = command.ExecuteReader();
        var rows = new List<T>();
        while (row.Read()) rows.Add(read(row));
        return rows;
    }

    SqliteCommand Command(string sql, ReadOnlySpan<object> values)
    {
        var command = new SqliteCommand(sql, connection, transaction);
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue("$" + i, values[i]);
        return command;
    }

    T Transact<T>(Func<T> work)
    {
        connection ??= Connect();
        try
        {
            transaction = connection.BeginTransaction();
            Schema.BringUpToDate(this);
            var result = work();
            transaction.Commit();
            isInUse = true;
            return result;
        }
        finally
        {
            transaction?.Dispose();
            transaction = null;
        }
    }

    static bool IsDamage(SqliteException fault) => fault.SqliteErrorCode is NotADatabase or Corrupt;

    /// <summary>
    /// Keeps a copy of what has changed. That reads the whole database, so a damage shows while the copy before it is still good.
    /// </summary>
    void KeepCopy()
    {
        copied = time.GetUtcNow();
        if (file is null || !isInUse) return;
        var changes = Number("SELECT total_changes()");
        if (changes == changesCopied) return;
        try
        {
            file.KeepCopy(path => Run("VACUUM INTO $0", path));
            changesCopied = changes;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or SqliteException)
        {
            if (failure is SqliteException fault && IsDamage(fault) && file.HasCopy) throw;
            log.LogWarning("No copy of the database could be kept: {Failure}", failure.Message);
        }
    }

    SqliteConnection Connect()
    {
        file?.Prepare();
        var text = new SqliteConnectionStringBuilder
        {
            DataSource = file?.Path ?? ":memory:", Pooling = false, DefaultTimeout = SecondsForLock,
        };
        var made = new SqliteConnection(text.ToString());
        try
        {
            made.Open();
            return made;
        }
        catch
        {
            made.Dispose();
            throw;
        }
    }

    public async ValueTask DisposeAsync()
    {
        await gate.WaitAsync();
        isClosed = true;
        try { KeepCopy(); }
        catch (SqliteException) { /* The next start meets the damage, and takes the copy. */ }
        Disconnect();
        gate.Release();
    }

    void Disconnect()
    {
        connection?.Dispose();
        connection = null;
        isInUse = false;
        changesCopied = null;
    }
}
