using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Shanmen.Game;

/// <summary>
/// Asks the game server. Each request keeps its own handlers; a failure is reported to them once and not tried again.
/// </summary>
public sealed partial class NetManager : CSingleton<NetManager>
{
    const string channel_id = "Android", CustomerService = "见服务器公告";
    const int AccountAbnormal = 120;

    static readonly JsonSerializerOptions Indented = new() { WriteIndented = true };

    /// <summary>Tells installations apart, and nothing about the machine.</summary>
    readonly string device = "0" + RandomNumberGenerator.GetHexString(16, lowercase: true) + "116";

    /// <summary>Logs in as a guest. Gives the player's id, or what the player is told (nothing when the server can't be reached).</summary>
    public void Register(Action<string>? success, Action<string>? fill)
    {
        App.Current.Log.Info("游客登录");
        Ask(Const.Interface_UserLogin, LoginBody(RuntimeInformation.RuntimeIdentifier), "登录失败",
            answer => success?.Invoke(Text(answer, "player_id")), answer => fill?.Invoke(Abnormal(answer)));
    }

    public void WeChatLogin(string code, Action<JsonObject>? success, Action<string>? fill)
    {
        App.Current.Log.Info("调用微信登录");
        var body = LoginBody("wechat");
        body["js_code"] = code;
        Ask(Const.Interface_WechatLogin, body, "微信登录失败", success, answer => fill?.Invoke(Abnormal(answer)), done: "微信登录成功");
    }

    /// <summary>Fetches the server's copy of a player's record; empty when it has none.</summary>
    public void GetData(string playerID, Action<string>? success, Action? fill)
    {
        App.Current.Log.Info("获取数据");
        AskForData(Const.Interface_GetGame, new() { ["player_id"] = playerID, ["data"] = "" }, "获取数据失败", success, fill);
    }

    /// <summary>Leaves a copy of the record with the server. One that can't be written never replaces the good copy there.</summary>
    public void SaveData()
    {
        var record = GameData.PlayerInfo;
        if (record.PlayerId.Length == 0) return;
        string data;
        try { data = JsonSerializer.Serialize(record, RecordJson.Options); }
        catch (Exception failure) when (failure is NotSupportedException or JsonException or ArgumentException)
        {
            App.Current.Log.Error("转换出错" + failure.Message);
            return;
        }
        Ask(Const.Interface_SaveGame, new() { ["player_id"] = record.PlayerId, ["data"] = data }, "保存数据失败");
    }

    /// <summary>The server's time as digits: milliseconds since 1970.</summary>
    public void GetTime(Action<string>? success, Action? fill) => HttpTool.Instance?.Get(Const.Interface_GetTime, answer =>
    {
        if (answer is not { Length: > 1 }) App.Current.Log.Error("获取时间失败:" + answer);
        else
            try
            {
                success?.Invoke(answer[1..^1]);
                return;
            }
            catch (Exception failure) { App.Current.Log.Error("转换为json失败" + failure.Message); }
        fill?.Invoke();
    });

    /// <summary>Asks whether an order was paid, and gives what was bought.</summary>
    public void VerifyPay(string order_id, Action<string>? success, Action? fill) =>
        Ask(Const.Interface_CheckOrder, new() { ["order_id"] = order_id }, "验证支付失败",
            answer => success?.Invoke(Text(answer, "product_id")), _ => fill?.Invoke());

    static string PlayerId => GameData.PlayerInfo.PlayerId;

    JsonObject LoginBody(string platform) => new()
    {
        ["player_id"] = PlayerId,
        ["game_name"] = Product.Name,
        ["device"] = device,
        ["platform_type"] = platform,
        ["channel_id"] = channel_id,
    };

    static void AskForData(string method, JsonObject body, string fault, Action<string>? success, Action? fill, string? done = null) =>
        Ask(method, body, fault, answer => success?.Invoke(Text(answer, "data")), _ => fill?.Invoke(), done: done);

    /// <summary>Sends a request. The failure handler gets the answer where there is one.</summary>
    /// <param name="isSuccess">Which codes go to the success handler, where they are not 0 and less.</param>
    /// <param name="done">What the log says of a success. The answer stays out of it: it may tell who the player is.</param>
    static void Ask(string method, JsonObject body, string fault, Action<JsonObject>? success = null, Action<JsonObject?>? fill = null,
        Func<int, bool>? isSuccess = null, string? done = null) =>
        HttpTool.Instance?.Post(method, body.ToJsonString(Indented), text =>
        {
            var answer = Read(text);
            if (answer is not null && Code(answer) is { } code && (isSuccess?.Invoke(code) ?? code <= 0))
            {
                if (done is not null) App.Current.Log.Info(done);
                success?.Invoke(answer);
                return;
            }
            App.Current.Log.Error(fault + ":" + text);
            fill?.Invoke(answer);
        });

    static JsonObject? Read(string? text)
    {
        if (string.IsNullOrEmpty(text)) return null;
        try { return JsonNode.Parse(text) as JsonObject; }
        catch (JsonException) { return null; }
    }

    /// <summary>An answer without a code is none.</summary>
    static int? Code(JsonObject answer) => answer["code"] is JsonValue value && value.TryGetValue<int>(out var code) ? code : null;

    static string Text(JsonObject answer, string field) =>
        answer[field] is JsonValue value && value.TryGetValue<string>(out var text) ? text : "";

    static string Abnormal(JsonObject? answer) => answer is not null && Code(answer) == AccountAbnormal
        ? $"您的帐号“{Text(answer, "player_id")}”数据异常，暂时无法登录，请联系客服！QQ号：{CustomerService}"
        : "";

    // ---- Nothing in the game calls these.

    /// <summary>Changes single fields of the server's copy.</summary>
    public void MergeData(JsonObject valueJson)
    {
        App.Current.Log.Info("修改数据");
        Ask(Const.Interface_MergeData, new() { ["player_id"] = PlayerId, ["data"] = valueJson.ToJsonString() }, "修改数据失败",
            done: "修改数据成功");
    }

    /// <summary>Starts an order and gives it as JSON text with its "order_id".</summary>
    public void Pay(string id, int num, int amount, string body, Action<string>? success, Action? fill)
    {
        App.Current.Log.Info("发起支付");
        var order = new JsonObject
        {
            ["player_id"] = PlayerId,
            ["game_name"] = Product.Name,
            ["body"] = body,
            ["product_id"] = id,
            ["product_num"] = num,
            ["amount"] = amount,
            ["trade_type"] = "APP",
            ["platform"] = "wechat",
        };
        Ask(Const.Interface_StartOrder, order, "发起支付失败", answer =>
        {
            if (Text(answer, "data") is { Length: > 0 } data) success?.Invoke(data);
            else
            {
                App.Current.Log.Error("没有支付数据");
                fill?.Invoke();
            }
        }, _ => fill?.Invoke());
    }
}
