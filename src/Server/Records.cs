using System.Text;
using System.Text.Json.Nodes;

namespace Shanmen.Server;

/// <summary>Copies of the players' records.</summary>
static class Records
{
    public static void Add(Methods methods, Storage storage)
    {
        methods.Add("login/save_data", call =>
        {
            var player = call.Player();
            var record = call.Text("data", Methods.LargestBody);
            Methods.ToObject(Encoding.UTF8.GetBytes(record));
            Keep(player, record);
            return new JsonObject { ["code"] = 0 };
        });
        methods.Add("login/get_data", call => new JsonObject { ["code"] = 0, ["data"] = Of(call.Player()) });
        methods.Add("login/merge_data", call =>
        {
            var player = call.Player();
            var change = Methods.ToObject(Encoding.UTF8.GetBytes(call.Text("data", Methods.LargestBody)));
            var kept = Of(player);
            if (kept.Length == 0) throw new RefusedException(StatusCodes.Status404NotFound, "There is no record to change.");
            var record = Methods.ToObject(Encoding.UTF8.GetBytes(kept));
            foreach (var (field, value) in change) record[field] = value?.DeepClone();
            Keep(player, record.ToJsonString());
            return new JsonObject { ["code"] = 0 };
        });

        string Of(string player) => storage.Value<string>("SELECT record FROM players WHERE id = $0", player) ?? "";

        void Keep(string player, string record) => storage.Run("UPDATE players SET record = $1 WHERE id = $0", player, record);
    }
}
