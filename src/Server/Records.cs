using System.Text.Json.Nodes;

namespace Shanmen.Server;

/// <summary>Copies of the players' records.</summary>
static class Records
{
    /// <summary>Characters. With every one of them escaped it still fits into an answer that the game takes.</summary>
    const int LongestRecord = 1 << 20;

    public static void Add(Methods methods, Storage storage)
    {
        methods.Add("login/save_data", call =>
        {
            var record = call.Text("data", Methods.LargestBody);
            Methods.ToObject(record);
            return Keep(call.Player(), record);
        });
        methods.Add("login/get_data", call => new JsonObject { ["code"] = 0, ["data"] = Of(call.Player()) ?? "" });
        methods.Add("login/merge_data", call =>
        {
            var player = call.Player();
            var change = Methods.ToObject(call.Text("data", Methods.LargestBody));
            var record = Methods.ToObject(Of(player)
                ?? throw new RefusedException(StatusCodes.Status404NotFound, "There is no record to change."));
            foreach (var (field, value) in change) record[field] = value?.DeepClone();
            return Keep(player, record.ToJsonString());
        });

        string? Of(Player player) => storage.Text("SELECT record FROM records WHERE player = $0", player.Number);

        JsonObject Keep(Player player, string record)
        {
            if (record.Length > LongestRecord) throw new RefusedException(StatusCodes.Status413PayloadTooLarge, "The record is too large.");
            storage.Run("REPLACE INTO records VALUES ($0, $1)", player.Number, record);
            return Methods.Code(0);
        }
    }
}
