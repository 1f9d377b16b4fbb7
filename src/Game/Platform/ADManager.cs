using System.Text.Json.Nodes;

namespace Shanmen.Game;

/// <summary>What every feature asks of the platform: see <see cref="IHost"/>.</summary>
public sealed partial class ADManager : CSingleton<ADManager>
{
    /// <summary>The platform that this game runs on.</summary>
    public IHost Host { get; set; } = new DesktopHost();

    static IHost Platform => Instance.Host;

    public static void Login(Action<string> success, Action fail) => Platform.Login(success, fail);

    public static void U8Login(string userID, Action<string> success, Action fill) => Platform.U8Login(userID, success, fill);

    public static void WeChatLogin(Action<string> success, Action fill) => Platform.WeChatLogin(success, fill);

    public static void QueryAntiAddiction(Action<string> success) => Platform.QueryAntiAddiction(success);

    public static void JoinQQ(Action fill) => Platform.JoinQQ(fill);

    /// <summary>Tells the platform the player's level.</summary>
    public static void UpdateGameLv(int lv) => Platform.UpdateGameLv(lv);

    // ---- Nothing in the game calls these.

    public static void JoinQQGroup(Action fill) => Platform.JoinQQGroup(fill);

    public static void InitInfo(string coin_type, int coin_left, string battle) => Platform.InitInfo(coin_type, coin_left, battle);

    public static void SetUserData(JsonObject json) => Platform.SetUserData(json);
}
