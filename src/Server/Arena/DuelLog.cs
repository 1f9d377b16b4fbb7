/*
 * Stores each duel as finished JSON text, one row for each player in it, so later changes of name
 * or line-up don't alter it. ArenaMethods calls Add before it swaps seats, or the ranks would be
 * the new ones.
 */
using System.Text.Json.Nodes;

namespace Shanmen.Server;

/// <summary>Each player's latest duels, those that he was challenged to as well.</summary>
sealed class DuelLog(Storage storage)
{
    const int Kept = 30;

    /// <summary>The oldest first.</summary>
    public JsonArray Of(Player player) =>
        [.. storage.Rows(static row => JsonNode.Parse(row.GetString(0)),
            "SELECT entry FROM duels WHERE player = $0 ORDER BY number", player.Number)];

    /// <summary>Notes a duel with the ranks that the two had when it began.</summary>
    public void Add(Seat winner, Seat loser, int stage, long now)
    {
        // A computer rival's Player is null and OfType drops it, so a duel against one is stored
        // once.
        foreach (var reader in new[] { winner.Player, loser.Player }.OfType<Player>())
        {
            // Built anew for each reader, because IdFor gives him his own id but the server's id
            // for the other side.
            var entry = new JsonObject { ["log_time"] = now, ["stage"] = stage };
            Describe(entry, "winner_", winner, reader);
            Describe(entry, "loser_", loser, reader);
            storage.Run("INSERT INTO duels (player, entry) VALUES ($0, $1)", reader.Number, entry.ToJsonString());
            // Skips the reader's 30 newest rows and deletes the rest: the 31st duel pushes out the
            // first.
            storage.Run("""
                DELETE FROM duels
                WHERE number IN (SELECT number FROM duels WHERE player = $0 ORDER BY number DESC LIMIT -1 OFFSET $1)
                """, reader.Number, Kept);
        }
    }

    static void Describe(JsonObject entry, string side, Seat seat, Player reader)
    {
        entry[side + "id"] = seat.IdFor(reader);
        entry[side + "name"] = seat.Who.Name;
        entry[side + "rank"] = seat.Rank;
        entry[side + "fighting"] = seat.Who.Fighting;
        entry[side + "battle_data"] = seat.Who.BattleData;
        entry[side + "head_image_url"] = "";
    }
}
