using System.Text.Json.Nodes;

namespace Shanmen.Game;

/// <summary>The way to the platform that the game runs on. On a desktop nobody listens: events end as log lines.</summary>
public sealed class ADManager : CSingleton<ADManager>
{
    readonly HashSet<string> sent = [];

    /// <summary>Reports what the player did.</summary>
    public static void UMSengEvent(string name, string par = "") => App.Current.Log.Info($"--打点,Key:{name} Par:{par}");

    /// <summary>The same, once for each key and text together.</summary>
    public static void UMParSengEvent(string key, string par = "")
    {
        if (Instance.sent.Add(key + par)) UMSengEvent(key, par);
    }

    /// <summary>The same, once for each key.</summary>
    public static void UMOneSengEvent(string key, string par = "")
    {
        if (Instance.sent.Add(key)) UMSengEvent(key, par);
    }

    /// <summary>An event with named fields. No platform takes them yet.</summary>
    public static void SendEvent(string eventName, JsonObject fields) { }

    /// <summary>Tells the platform the player's level.</summary>
    public static void UpdateGameLv(int lv) { }
}
