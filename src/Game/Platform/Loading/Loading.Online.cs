using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Shanmen.Game;

/// <summary>Logging in through the game server, which also keeps a copy of the record, and through a channel.</summary>
public sealed partial class Loading
{
    /// <summary>Who takes part in the login, and how far it has come. It outlives the scene.</summary>
    sealed class LoginState
    {
        public bool IsU8, IsNet, IsLoggedIn;
        public string WeChatCode = "";
    }

    static LoginState State => App.Current.Service<LoginState>();

    /// <summary>The channel takes part in the login. The game never switches it on.</summary>
    public static bool isU8 { get => State.IsU8; set => State.IsU8 = value; }

    /// <summary>The game server takes part in the login and keeps a copy of the record. The game never switches it on.</summary>
    public static bool isNet { get => State.IsNet; set => State.IsNet = value; }

    /// <summary>
    /// Saves go to the server too. Not before the login is done: a new record would replace the copy that is being fetched.
    /// </summary>
    public static bool KeepsServerCopy => isNet && State.IsLoggedIn && App.Failure is null;

    /// <summary>A WeChat login that the settings have begun.</summary>
    public static string weChatCode { get => State.WeChatCode; set => State.WeChatCode = value; }

    string wechatPlayerID = "", wechatNickname = "", wechatHeadImgUrl = "";
    /// <summary>The server's record, until the player has said whether it replaces the one here.</summary>
    PlayerInfo? weChatPlayerInfo;

    void LoginOnline()
    {
        State.IsLoggedIn = false;
        if (weChatCode.Length > 0) NetManager.Instance.WeChatLogin(weChatCode, WeChatSucced, WeChatFill);
        else if (!isLogin) NetManager.Instance.Register(RegisterSuccess, RegisterFill);
    }

    void RegisterSuccess(string player_id)
    {
        KeepPlayer(player_id);
        // Going on without the copy would soon overwrite it.
        NetManager.Instance.GetData(GameData.PlayerInfo.PlayerId, GetDataSuccess, LoginFill);
    }

    void RegisterFill(string mes)
    {
        if (mes.Length == 0) LoginFill();
        else Hint(mes, ExitGame, Align.Left);
    }

    void GetDataSuccess(string data)
    {
        // A repaired copy replaces only a record that is less far, as the player isn't asked.
        if (ReadRecord(data, out var isWhole) is { } record && (isWhole || record.MaxLevel > GameData.PlayerInfo.MaxLevel))
            GameData.SaveNewPlayerInfo(record);
        StartJump();
    }

    /// <summary>None, with a log line, where the server has no record or an unreadable one.</summary>
    static PlayerInfo? ReadRecord(string data, out bool isWhole)
    {
        isWhole = false;
        if (data.Length == 0) App.Log.Error("服务器没有存档数据");
        else
            try
            {
                var copy = GameData.ReadRecord(Encoding.UTF8.GetBytes(data));
                isWhole = copy.Faults.Count == 0;
                if (!isWhole) App.Log.Error("读取服务器存档数据错误:" + copy.FaultsInWords);
                return copy.Value;
            }
            catch (JsonException failure) { App.Log.Error("读取服务器存档数据错误:" + failure.Message); }
        return null;
    }

    void WeChatSucced(JsonObject mes)
    {
        weChatCode = "";
        wechatPlayerID = Text("player_id");
        wechatNickname = Text("nickname");
        wechatHeadImgUrl = Text("head_img_url");
        App.Log.Info("微信PlyaerID" + wechatPlayerID);
        NetManager.Instance.GetData(wechatPlayerID, WeChatGetDataSuccess, LoginFill);

        string Text(string field) => (string?)mes[field] ?? "";
    }

    void WeChatFill(string mes)
    {
        if (mes.Length == 0) Hint("微信登录失败", StartJump, Align.Center);
        else Hint(mes, ExitGame, Align.Left);
    }

    void WeChatGetDataSuccess(string data)
    {
        if (ReadRecord(data, out _) is { } record)
        {
            weChatPlayerInfo = record;
            App.Log.Info("有存档数据展示微信弹窗");
            ShowWeChatPop();
            return;
        }
        // An account without a record is a new player's.
        Take(new PlayerInfo(TimeUtil.GetTimeStamp()));
        StartJump();
    }

    void ShowWeChatPop()
    {
        if (GameData.PlayerInfo.PlayerId is { Length: > 0 } here && here != wechatPlayerID) weChatHint.Active = true;
        else Cover();
    }

    /// <summary>The server's record replaces the one here.</summary>
    void Cover()
    {
        if (weChatPlayerInfo is { } record) Take(record);
        weChatPlayerInfo = null;
        Cancel();
    }

    void Cancel()
    {
        weChatHint.Active = false;
        StartJump();
    }

    void Take(PlayerInfo record)
    {
        GameData.SaveNewPlayerInfo(record);
        GameData.SavePlayerId(wechatPlayerID, wechatHeadImgUrl, wechatNickname);
    }

    void U8Login() => ADManager.U8Login(GameData.PlayerInfo.PlayerId, U8LoginSucceed, U8LoginFill);

    void U8LoginSucceed(string uid)
    {
        App.Log.Info("U8登录的用户ID" + uid);
        ADManager.QueryAntiAddiction(QueryAntiAddictionSuccess);
    }

    void U8LoginFill()
    {
        RegisterFill("U8防沉迷登录失败");
        App.Log.Info("U8登录失败");
    }
}
