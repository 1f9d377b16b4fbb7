using System.Globalization;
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
            var product = call.Text("product_id");
            if (!IsSold(product)) throw Call.Bad("There is no such product.");
            var id = "o" + RandomNumberGenerator.GetHexString(15, lowercase: true);
            storage.Run("INSERT INTO orders VALUES ($0, $1, $2, $3, $4, $5, $6)", id, call.Player().Number, product,
                call.Number("product_num", least: 1), call.Number("amount", least: 0), call.Text("body", 512),
                    time.GetUtcNow().ToUnixTimeSeconds());
            return Methods.Data(new JsonObject { ["order_id"] = id, ["product_id"] = product });
        });
        methods.Add("pay/check_order/", call =>
        {
            var product = storage.Text("SELECT product FROM orders JOIN players ON number = player WHERE orders.id = $0 AND key = $1",
                call.Text("order_id"), call.Key);
            return product is null ? Methods.Code(1) : new JsonObject { ["code"] = 0, ["product_id"] = product };
        });
    }

    /// <summary>The store's pay ids: the month card, premium currency, gift packs and the pack of five heroes.</summary>
    static bool IsSold(string product) =>
        int.TryParse(product, NumberStyles.None, CultureInfo.InvariantCulture, out var payID)
        && payID is 1 or 2 or (>= 101 and <= 105) or (>= 10001 and <= 19999) or 20001;
}
