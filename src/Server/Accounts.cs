using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Shanmen.Server;

/// <summary>Logins. A game that brings no player gets one.</summary>
static class Accounts
{
    public static void Add(Methods methods, Storage storage)
    {
        methods.Add("login/user_login", call =>
        {
            var id = call.Text("player_id");
            // A login that is repeated because its answer got lost belongs to the same player.
            if (id.Length == 0)
                id = storage.Text("SELECT id FROM players WHERE key = $0 AND id LIKE 'g%' ORDER BY number LIMIT 1", call.Key) ?? NewId();
            return new JsonObject { ["code"] = 0, ["player_id"] = call.Player(id).Id };
        });
        methods.Add("login/wechat_login", call =>
        {
            // The code can't be checked here, so the same one means another player for each game's key.
            var code = Encoding.UTF8.GetBytes(call.Text("js_code", 512));
            var id = "w" + Convert.ToHexStringLower(SHA256.HashData([.. call.Key, .. code]))[..15];
            return new JsonObject { ["code"] = 0, ["player_id"] = call.Player(id).Id, ["nickname"] = "", ["head_img_url"] = "" };
        });
    }

    static string NewId() => "g" + RandomNumberGenerator.GetHexString(15, lowercase: true);
}
