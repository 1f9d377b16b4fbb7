using System.Security.Cryptography;
using System.Text.Json.Nodes;

namespace Shanmen.Server;

/// <summary>Orders of the store. No money moves here, so an order that was started counts as paid.</summary>
static class Orders
{
    public static void Add(Methods methods, Storage storage, TimeProvider time)
    {
        methods.Add("pay/start_order/", call =>
        {
            var (player, product) = (call.Player(), call.Text("product_id"));
            var id = "o" + RandomNumberGenerator.GetHexString(15, lowercase: true);
            storage.Run("INSERT INTO orders VALUES ($0, $1, $2, $3, $4, $5, $6)", id, player, product,
                call.Number("product_num"), call.Number("amount"), call.Text("body", 512), time.GetUtcNow().ToUnixTimeSeconds());
            var order = new JsonObject { ["order_id"] = id, ["product_id"] = product };
            return new JsonObject { ["code"] = 0, ["data"] = order.ToJsonString() };
        });
        methods.Add("pay/check_order/", call =>
        {
            var product = storage.Value<string>("SELECT product FROM orders JOIN players ON players.id = player WHERE orders.id = $0 AND key = $1",
                call.Text("order_id"), call.Key);
            return product is null ? new JsonObject { ["code"] = 1 } : new JsonObject { ["code"] = 0, ["product_id"] = product };
        });
    }
}
