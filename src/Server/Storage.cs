using Microsoft.Data.Sqlite;

namespace Shanmen.Server;

/// <summary>The database, opened when the first request needs it. One piece of work at a time.</summary>
sealed class Storage(string? file) : IAsyncDisposable
{
    /// <summary>Another program may hold the file. A piece of work can meet that twice: when it begins and when it is kept.</summary>
    const int SecondsForLock = 1;

    const int Busy = 5, Locked = 6, Corrupt = 11, NotADatabase = 26;

    /// <summary>Waited for without a thread, so that the clock is answered whatever the database does.</summary>
    readonly SemaphoreSlim gate = new(1);
    SqliteConnection? connection;
    SqliteTransaction? transaction;
    volatile int timesLocked;
    bool isClosed;

    /// <summary>All that the work changes is kept, or when it fails nothing.</summary>
    public async Task<T> InOne<T>(Func<T> work)
    {
        var lockedBefore = timesLocked;
        await gate.WaitAsync();
        try
        {
            if (isClosed) throw new IOException("The server is closing.");
            // Those who queued behind a request that found the file locked have waited for it as well.
            if (timesLocked != lockedBefore) throw new IOException("The database is locked.");
            try { return Transact(work); }
            catch (SqliteException damaged) when (file is not null && damaged.SqliteErrorCode is NotADatabase or Corrupt)
            {
                PutAside(file);
                return Transact(work);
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
        using (transaction = connection.BeginTransaction())
        {
            Schema.BringUpToDate(this);
            var result = work();
            transaction.Commit();
            return result;
        }
    }

    /// <summary>For whoever can still read it; players go on with an empty one.</summary>
    void PutAside(string damaged)
    {
        connection?.Dispose();
        connection = null;
        File.Move(damaged, damaged + ".damaged", overwrite: true);
        File.Delete(damaged + "-journal");
    }

    SqliteConnection Connect()
    {
        if (file is not null) Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        var text = new SqliteConnectionStringBuilder { DataSource = file ?? ":memory:", Pooling = false, DefaultTimeout = SecondsForLock };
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
        connection?.Dispose();
        gate.Release();
    }
}
