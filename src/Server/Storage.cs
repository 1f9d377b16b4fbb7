using Microsoft.Data.Sqlite;

namespace Shanmen.Server;

/// <summary>The database, opened when the first request needs it. One piece of work at a time.</summary>
sealed class Storage(string? file) : IDisposable
{
    const string Tables = """
        CREATE TABLE IF NOT EXISTS players (id TEXT PRIMARY KEY, key BLOB NOT NULL, record TEXT NOT NULL DEFAULT '');
        CREATE INDEX IF NOT EXISTS players_by_key ON players (key);
        CREATE TABLE IF NOT EXISTS orders (id TEXT PRIMARY KEY, player TEXT NOT NULL REFERENCES players (id), product TEXT NOT NULL,
            count INTEGER NOT NULL, amount INTEGER NOT NULL, body TEXT NOT NULL, made INTEGER NOT NULL);
        """;

    const int NotADatabase = 26, Corrupt = 11;

    readonly Lock gate = new();
    SqliteConnection? connection;
    SqliteTransaction? transaction;

    /// <summary>All that the work changes is kept, or when it fails nothing.</summary>
    public T InOne<T>(Func<T> work)
    {
        lock (gate)
        {
            connection ??= Open();
            using (transaction = connection.BeginTransaction())
            {
                var result = work();
                transaction.Commit();
                return result;
            }
        }
    }

    /// <summary>Changes something; $0, $1, … in the command stand for the values. Gives the number of changed rows.</summary>
    public int Run(string sql, params ReadOnlySpan<object> values)
    {
        using var command = Command(sql, values);
        return command.ExecuteNonQuery();
    }

    /// <summary>The first column of the first row, or nothing.</summary>
    public T? Value<T>(string sql, params ReadOnlySpan<object> values) where T : class
    {
        using var command = Command(sql, values);
        return command.ExecuteScalar() as T;
    }

    SqliteCommand Command(string sql, ReadOnlySpan<object> values)
    {
        var command = new SqliteCommand(sql, connection, transaction);
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue("$" + i, values[i]);
        return command;
    }

    SqliteConnection Open()
    {
        try { return Connect(); }
        catch (SqliteException damaged) when (file is not null && damaged.SqliteErrorCode is NotADatabase or Corrupt)
        {
            // Put aside for whoever can still read it; players go on with an empty one.
            File.Move(file!, file + ".damaged", overwrite: true);
            File.Delete(file + "-journal");
            return Connect();
        }
    }

    SqliteConnection Connect()
    {
        if (file is not null) Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        var text = new SqliteConnectionStringBuilder { DataSource = file ?? ":memory:", Pooling = false };
        var made = new SqliteConnection(text.ToString());
        try
        {
            made.Open();
            using var command = new SqliteCommand(Tables, made);
            command.ExecuteNonQuery();
            return made;
        }
        catch
        {
            made.Dispose();
            throw;
        }
    }

    public void Dispose()
    {
        lock (gate) connection?.Dispose();
    }
}
