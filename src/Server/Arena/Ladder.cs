namespace Shanmen.Server;

/// <summary>A group that fights one season. Its times are seconds since 1970.</summary>
sealed record Team(long Id, int Stage, long Began, long Ends);

/// <summary>A rank of a group and who holds it.</summary>
/// <param name="Id">What others know him by: the server's own, never the id that his game gave him.</param>
/// <param name="Player">None for a computer rival.</param>
sealed record Seat(int Rank, string Id, Contender Who, Player? Player)
{
    /// <summary>The id under which the asker sees this seat: his own as he knows it.</summary>
    public string IdFor(Player asker) => Player == asker ? asker.Id : Id;
}

/// <summary>Groups, seats and seasons. Nothing here happens by itself: a season is settled for a player when he next asks.</summary>
sealed class Ladder(Storage storage, Rivals rivals, TimeProvider time)
{
    public const int Seats = 100;

    const int PlayersOfTeam = 20, FirstStage = 1, LastStage = 3, LastRankThatRises = 20;

    /// <summary>Seconds by which a clock may be set back within a season: a wrong time zone is no wrong date.</summary>
    const int LargestCorrection = 24 * 60 * 60;

    static int DaysOf(int stage) => stage switch { 1 => 3, 2 => 5, _ => 10 };

    public long Now => time.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>A season that begins far in the future was opened while the clock was ahead; its players would wait until then.</summary>
    public bool IsOpen(Team team) => team.Began - Now < LargestCorrection && Now < team.Ends;

    public Team? Find(long team) => FirstTeam("id = $0", team);

    public Team? TeamOf(Player player) => FirstTeam("id = (SELECT team FROM fighters WHERE player = $0)", player.Number);

    public Seat SeatOf(Player player, Team team) =>
        SeatAt(team, (int)storage.Number("SELECT rank FROM seats WHERE team = $0 AND player = $1", team.Id, player.Number)!);

    public Seat SeatAt(Team team, int rank) => Between(team, rank, rank)[0];

    /// <summary>The seats from one rank to another, the best first.</summary>
    public List<Seat> Between(Team team, long best, long last) => storage.Rows(row =>
    {
        var rank = row.GetInt32(0);
        if (row.IsDBNull(2)) return new Seat(rank, $"r{row.GetInt32(1)}", rivals.At(team.Stage, row.GetInt32(1)), null);
        var player = new Player(row.GetInt64(2), row.GetString(3));
        var name = row.IsDBNull(4) ? Names.Until(player) : row.GetString(4);
        return new Seat(rank, $"p{player.Number}", new(name, row.GetString(5), row.GetString(6)), player);
    }, """
        SELECT rank, rival, seats.player, players.id, name, fighting, battle_data
        FROM seats LEFT JOIN players ON number = seats.player LEFT JOIN fighters ON fighters.player = seats.player
        WHERE seats.team = $0 AND rank BETWEEN $1 AND $2 ORDER BY rank
        """, team.Id, best, last);

    /// <summary>The player's group. One who is new, or whose season has ended, is seated first.</summary>
    public Team Enter(Player player)
    {
        if (TeamOf(player) is not { } team) return TakeSeat(player, FirstStage);
        // A season that is still unpaid would be forgotten over the next.
        if (IsOpen(team) || Unpaid(player).Rank > 0) return team;

        var rank = SeatOf(player, team).Rank;
        storage.Run("UPDATE fighters SET close_rank = $1, close_stage = $2 WHERE player = $0", player.Number, rank, team.Stage);
        var next = TakeSeat(player, rank <= LastRankThatRises ? Math.Min(team.Stage + 1, LastStage) : team.Stage);
        storage.Run("DELETE FROM teams WHERE id = $0 AND NOT EXISTS (SELECT 1 FROM fighters WHERE team = $0)", team.Id);
        return next;
    }

    /// <summary>Where the player ended a season that he hasn't been paid for; rank 0 without one.</summary>
    public (int Rank, int Stage) Unpaid(Player player) =>
        storage.Rows(static row => (row.GetInt32(0), row.GetInt32(1)),
            "SELECT close_rank, close_stage FROM fighters WHERE player = $0", player.Number)[0];

    /// <summary>False when there was nothing to pay.</summary>
    public bool MarkPaid(Player player) =>
        storage.Run("UPDATE fighters SET close_rank = 0, close_stage = 0 WHERE player = $0 AND close_rank > 0", player.Number) > 0;

    public void KeepLineUp(Player player, string fighting, string battleData) =>
        storage.Run("UPDATE fighters SET fighting = $1, battle_data = $2 WHERE player = $0", player.Number, fighting, battleData);

    public void Swap(Team team, int rank, int other)
    {
        // By way of rank 0: no two seats may have one rank, not even for a moment.
        foreach (var (from, to) in (ReadOnlySpan<(int, int)>)[(rank, 0), (other, rank), (0, other)])
            storage.Run("UPDATE seats SET rank = $2 WHERE team = $0 AND rank = $1", team.Id, from, to);
    }

    /// <summary>The three spans of ranks from each of which a player of this rank is offered one rival.</summary>
    public static (int Best, int Last)[] Offers(int rank)
    {
        const int Spans = 3;
        if (rank <= Spans + 1) return [.. Enumerable.Range(1, Spans + 1).Where(other => other != rank).Select(other => (other, other))];

        ReadOnlySpan<int> percents = [60, 72, 86];
        var spans = new (int Best, int Last)[Spans];
        // Near the top a share of the rank is less than one seat; each span then takes the next seat above the one before.
        var last = rank - 1;
        for (var i = Spans - 1; i >= 0; i--)
        {
            spans[i] = (Math.Min((rank * percents[i] + 99) / 100, last), last);
            last = spans[i].Best - 1;
        }
        return spans;
    }

    /// <summary>Seats the player for a new season of this stage, on the last rank that no player has.</summary>
    public Team TakeSeat(Player player, int stage)
    {
        // Groups of one stage that end together were opened on the same day.
        var ends = MidnightIn(DaysOf(stage));
        const string HasRoom = "stage = $0 AND ends = $1 AND (SELECT count(player) FROM seats WHERE team = id) < $2";
        var team = FirstTeam(HasRoom, stage, ends, PlayersOfTeam) ?? OpenTeam(stage, ends);
        storage.Run("""
            UPDATE seats SET player = $1
            WHERE team = $0 AND rank = (SELECT max(rank) FROM seats WHERE team = $0 AND player IS NULL)
            """, team.Id, player.Number);
        storage.Run("INSERT INTO fighters (player, team) VALUES ($0, $1) ON CONFLICT DO UPDATE SET team = $1", player.Number, team.Id);
        return team;
    }

    Team OpenTeam(int stage, long ends)
    {
        var id = storage.Number("INSERT INTO teams (stage, began, ends) VALUES ($0, $1, $2) RETURNING id", stage, Now, ends)!.Value;
        storage.Run("""
            WITH RECURSIVE ranks (rank) AS (SELECT 1 UNION ALL SELECT rank + 1 FROM ranks WHERE rank < $1)
            INSERT INTO seats (team, rank, rival) SELECT $0, rank, rank FROM ranks
            """, id, Seats);
        return Find(id)!;
    }

    /// <summary>The beginning of the local day that it will be in so many times 24 hours, as the game counts it down.</summary>
    long MidnightIn(int days)
    {
        var day = TimeZoneInfo.ConvertTime(time.GetUtcNow().AddDays(days), time.LocalTimeZone).Date;
        return new DateTimeOffset(day, time.LocalTimeZone.GetUtcOffset(day)).ToUnixTimeSeconds();
    }

    Team? FirstTeam(string condition, params ReadOnlySpan<object> values) =>
        storage.Rows(static row => new Team(row.GetInt64(0), row.GetInt32(1), row.GetInt64(2), row.GetInt64(3)),
            $"SELECT id, stage, began, ends FROM teams WHERE {condition} ORDER BY id LIMIT 1", values).FirstOrDefault();
}
