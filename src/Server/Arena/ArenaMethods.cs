using System.Text.Json.Nodes;

namespace Shanmen.Server;

/// <summary>
/// What the arena answers. A duel is decided in the challenger's game; here it only has to be one that he could have fought.
/// </summary>
sealed class ArenaMethods
{
    const int RowsOfPage = 10, Podium = 3, Declined = 1;

    /// <summary>Characters; a full line-up takes under a thousand.</summary>
    const int LongestFighting = 32, LongestLineUp = 4096;

    readonly Ladder ladder;
    readonly Names names;
    readonly DuelLog duels;
    readonly Random random;

    public ArenaMethods(Storage storage, TimeProvider time, Random random)
    {
        var rivals = new Rivals();
        ladder = new(storage, rivals, time);
        names = new(storage, rivals);
        duels = new(storage);
        this.random = random;
    }

    public void AddTo(Methods methods)
    {
        methods.Add("login/pvp/get_team", GetTeam);
        methods.Add("login/pvp/match", Match);
        // The game takes an HTTP error for a lost answer, and pays the duel as if it had counted.
        methods.Add("login/pvp/update_rank", call => Methods.Code(UpdateRank(call) ? 0 : Declined), failsWith: Declined);
        methods.Add("login/pvp/get_rank", GetRank);
        methods.Add("login/pvp/pvp_log", call => Methods.Data(duels.Of(call.Player())));
        methods.Add("login/pvp/reward", call => Methods.Code(ladder.MarkPaid(call.Player()) ? 0 : Declined));
        methods.Add("login/update_name", call => Methods.Code((int)names.Give(call.Player(), call.Text("name", Methods.LargestBody))));
    }

    JsonObject GetTeam(Call call)
    {
        var player = call.Player();
        var team = ladder.Enter(player);
        KeepLineUp(call, player);
        // A player who has chosen his name on another server is never asked for a name again.
        if (call.TextIfAny("name") is { } name && !names.Has(player)) names.Give(player, name);
        var unpaid = ladder.Unpaid(player);
        var seat = ladder.SeatOf(player, team);
        return Methods.Data(new JsonObject
        {
            ["stage"] = team.Stage,
            ["team_id"] = team.Id,
            ["rank"] = seat.Rank,
            ["name"] = seat.Who.Name,
            ["team_start_time"] = team.Began,
            ["team_end_time"] = team.Ends,
            ["top_three_info"] = Ranking(team, 1, Podium),
            ["close_rank"] = unpaid.Rank,
            ["like_num"] = 0,
            ["close_stage"] = unpaid.Stage,
        });
    }

    JsonObject Match(Call call)
    {
        var player = call.Player();
        if (ladder.TeamOf(player) is not { } team) return Methods.Code(Declined);
        var offered = new JsonArray();
        foreach (var (best, last) in Ladder.Offers(ladder.SeatOf(player, team).Rank))
        {
            var seat = ladder.SeatAt(team, random.Next(best, last + 1));
            var row = RowOf(seat);
            row["matcher_id"] = seat.Id;
            offered.Add(row);
        }
        return Methods.Data(offered);
    }

    /// <summary>What the request says of the rival's strength is never looked at: only he himself changes his line-up.</summary>
    bool UpdateRank(Call call)
    {
        var player = call.Player();
        if (ladder.TeamOf(player) is not { } team || !ladder.IsOpen(team)) return false;
        var rank = call.Number("rank", least: 1);
        var rivalRank = call.Number("matcher_rank", least: 1);
        if (ladder.SeatOf(player, team).Rank != rank) return false;
        if (!Ladder.Offers(rank).Any(span => span.Best <= rivalRank && rivalRank <= span.Last)) return false;
        var rival = ladder.SeatAt(team, rivalRank);
        var winner = call.Text("winner_id");
        if (rival.Id != call.Text("matcher_id") || winner != player.Id && winner != rival.Id) return false;

        KeepLineUp(call, player);
        var own = ladder.SeatAt(team, rank);
        var hasWon = winner == player.Id;
        duels.Add(hasWon ? own : rival, hasWon ? rival : own, team.Stage, ladder.Now);
        if (hasWon && rivalRank < rank) ladder.Swap(team, rank, rivalRank);
        return true;
    }

    JsonObject GetRank(Call call)
    {
        var last = (long)call.Number("page", least: 1) * RowsOfPage;
        return Methods.Data(ladder.Find(call.Number("team_id", least: 0)) is { } team ? Ranking(team, last - RowsOfPage + 1, last) : []);
    }

    void KeepLineUp(Call call, Player player)
    {
        var fighting = call.Text("fighting", LongestFighting);
        if (!fighting.EnumerateRunes().All(Names.IsFit)) throw Call.Bad("\"fighting\" is no plain text.");
        var battleData = call.Text("battle_data", LongestLineUp);
        if (battleData.Length > 0) Methods.ToObject(battleData);
        ladder.KeepLineUp(player, fighting, battleData);
    }

    JsonArray Ranking(Team team, long best, long last) => [.. ladder.Between(team, best, last).Select(RowOf)];

    /// <summary>No address of a picture goes from one player to another; the line-up's first hero stands for him.</summary>
    static JsonObject RowOf(Seat seat) => new()
    {
        ["rank"] = seat.Rank,
        ["name"] = seat.Who.Name,
        ["head_image_url"] = "",
        ["fighting"] = seat.Who.Fighting,
        ["battle_data"] = seat.Who.BattleData,
    };
}
