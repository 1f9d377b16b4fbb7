using System.Text.Json.Nodes;

namespace Shanmen.Game;

/// <summary>
/// The platform that the game runs on: logins, videos, payments, statistics. Each question is answered once, through
/// one of its handlers, on the game's thread.
/// </summary>
public interface IHost
{
    void Login(Action<string> success, Action fail);
    void U8Login(string userID, Action<string> success, Action fail);
    void WeChatLogin(Action<string> success, Action fail);
    void QueryAntiAddiction(Action<string> success);

    /// <summary>Asks for money: fen, what for, and the order as JSON where there is one.</summary>
    void Pay(int money, string tradeName, string jsonStr, Action success, Action fail);

    /// <summary>Plays a video that is rewarded; some places name a type too.</summary>
    void ShowRwAd(string? type, string position, Action complete, Action noAd);
    void ShowBanner();
    void CloseBanner();

    void JoinQQ(Action fail);
    void JoinQQGroup(Action fail);

    void InitInfo(string coin_type, int coin_left, string battle);
    void SetUserData(JsonObject json);
    void UpdateGameLv(int lv);
    void SendEvent(string eventName, string json);
    void UMStatistics(string id, string num);
    void UMLod(string key, string lod);
}

/// <summary>A desktop: nobody has to log in, watch or pay, so everything is granted at once; statistics end in the log.</summary>
public class DesktopHost : IHost
{
    public void Login(Action<string> success, Action fail) => success("259918");
    public void U8Login(string userID, Action<string> success, Action fail) => success(userID);
    public void WeChatLogin(Action<string> success, Action fail) => success("0a1bZq7Rt4Yw9Uo2Ie6Pa3Sd8Fg5Hj0K");
    public void QueryAntiAddiction(Action<string> success) => success("18");
    public void Pay(int money, string tradeName, string jsonStr, Action success, Action fail)
    {
        success();
        // A price in yuan must not look like a real charge. The notice stands below the pop-up that shows the goods.
        UIStoreTipsPop.SayAlso("单机游玩不收费，已直接发放", new(0, -424));
    }

    public void ShowRwAd(string? type, string position, Action complete, Action noAd) => complete();
    public void ShowBanner() { }
    public void CloseBanner() { }
    public void JoinQQ(Action fail) => fail();
    public void JoinQQGroup(Action fail) => fail();
    public void InitInfo(string coin_type, int coin_left, string battle) { }
    public void SetUserData(JsonObject json) { }
    public void UpdateGameLv(int lv) { }
    public void SendEvent(string eventName, string json) { }
    public void UMStatistics(string id, string num) => App.Current.Log.Info($"--打点,Key:{id} Par:{num}");

    public void UMLod(string key, string lod)
    {
        App.Current.Log.Info(key);
        App.Current.Log.Info(lod);
    }
}
