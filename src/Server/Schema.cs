using System.Buffers.Binary;

namespace Shanmen.Server;

/// <summary>The tables of the database. Its version is the number of steps that it has been through.</summary>
static class Schema
{
    /// <summary>A change of the tables is a new step at the end; one that has been released stays as it is.</summary>
    static readonly string[] Steps =
    [
        // Files from before there was a version have two tables that no game ever filled.
        """
        DROP TABLE IF EXISTS orders;
        DROP TABLE IF EXISTS players;

        CREATE TABLE players (number INTEGER PRIMARY KEY, key BLOB NOT NULL, id TEXT NOT NULL, name TEXT, name_in_capitals TEXT UNIQUE,
            UNIQUE (key, id));
        CREATE TABLE records (player INTEGER PRIMARY KEY REFERENCES players, record TEXT NOT NULL);
        CREATE TABLE orders (id TEXT PRIMARY KEY, player INTEGER NOT NULL REFERENCES players, product TEXT NOT NULL,
            count INTEGER NOT NULL, amount INTEGER NOT NULL, body TEXT NOT NULL, made INTEGER NOT NULL);

        CREATE TABLE teams (id INTEGER PRIMARY KEY AUTOINCREMENT, stage INTEGER NOT NULL, began INTEGER NOT NULL, ends INTEGER NOT NULL);
        -- A seat is a player's or, without one, that of the rival who began the season at the rank in "rival".
        CREATE TABLE seats (team INTEGER NOT NULL REFERENCES teams ON DELETE CASCADE, rank INTEGER NOT NULL, rival INTEGER NOT NULL,
            player INTEGER REFERENCES players, PRIMARY KEY (team, rank)) WITHOUT ROWID;
        CREATE TABLE fighters (player INTEGER PRIMARY KEY REFERENCES players, team INTEGER NOT NULL REFERENCES teams,
            fighting TEXT NOT NULL DEFAULT '', battle_data TEXT NOT NULL DEFAULT '',
            close_rank INTEGER NOT NULL DEFAULT 0, close_stage INTEGER NOT NULL DEFAULT 0);
        CREATE INDEX fighters_by_team ON fighters (team);
        CREATE TABLE duels (number INTEGER PRIMARY KEY, player INTEGER NOT NULL REFERENCES players, entry TEXT NOT NULL);
        CREATE INDEX duels_by_player ON duels (player);
        """,
    ];

    /// <summary>Stands in the file's header and says whose it is: "Shan".</summary>
    const int Mark = 0x5368616E;

    const int PlaceOfMark = 68;

    /// <summary>The tables of files from before there was a version.</summary>
    const string OldestTables = "players.id,players.key,players.record,orders.id,orders.player,orders.product,orders.count,orders.amount,"
        + "orders.body,orders.made";

    /// <summary>Also true of a database that is damaged behind its header.</summary>
    public static bool IsMarked(string path)
    {
        using var file = new BinaryReader(File.OpenRead(path));
        var header = file.ReadBytes(PlaceOfMark + sizeof(int));
        return header.AsSpan().StartsWith("SQLite format 3\0"u8) && header.Length == PlaceOfMark + sizeof(int)
            && BinaryPrimitives.ReadInt32BigEndian(header.AsSpan(PlaceOfMark)) == Mark;
    }

    /// <summary>A file of another program or of a later server is left as it is.</summary>
    public static void BringUpToDate(Storage storage)
    {
        var version = storage.Number("PRAGMA user_version") ?? 0;
        if (storage.Number("PRAGMA application_id") != Mark)
        {
            if (!IsFromBeforeTheMark(storage, version)) throw new IOException("It belongs to another program.");
            storage.Run($"PRAGMA application_id = {Mark}");
        }
        if (version == Steps.Length) return;
        if (version < 0 || version > Steps.Length)
            throw new IOException($"The database has version {version}; this server knows {Steps.Length}.");
        foreach (var step in Steps[(int)version..]) storage.Run(step);
        storage.Run($"PRAGMA user_version = {Steps.Length}");
    }

    /// <summary>Files have been marked since version 1 had been in use for a while.</summary>
    static bool IsFromBeforeTheMark(Storage storage, long version)
    {
        const string Columns = "SELECT group_concat(tables.name || '.' || columns.name) "
            + "FROM sqlite_schema AS tables, pragma_table_info(tables.name) AS columns WHERE tables.type = 'table'";
        var columns = storage.Text(Columns);
        return version == 0 ? columns is null or OldestTables : version == 1 && columns?.Contains("fighters.battle_data") == true;
    }
}
