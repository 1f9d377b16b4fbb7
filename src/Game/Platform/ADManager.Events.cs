using System.Runtime.CompilerServices;
using System.Text.Json.Nodes;

namespace Shanmen.Game;

/// <summary>Reports of what the player did.</summary>
public sealed partial class ADManager
{
    public static void UMSengEvent(string s, string par = "") => UMStatistics(s, par);

    /// <summary>The same, once for each name and text together, over all runs.</summary>
    public static void UMParSengEvent(string key, string par = "") => Once(key + par, key, par);

    /// <summary>The same, once for each name, over all runs.</summary>
    public static void UMOneSengEvent(string key, string par = "") => Once(key, key, par);

    public static void UMStatistics(string id, string num) => Platform.UMStatistics(id, num);

    public static void UMLod(string key, string lod) => Platform.UMLod(key, lod);

    /// <summary>An event with named fields. No platform takes them.</summary>
    public static void SendEvent(string eventName, JsonObject json) { }

    static void Once(string mark, string key, string par)
    {
        if (UmengUtill.IsDotList(mark)) return;
        UMSengEvent(key, par);
        UmengUtill.SaveDot(mark);
    }

    // ---- Nothing in the game calls this.

    /// <summary>An event with fields in JSON text, which does reach the platform.</summary>
    [OverloadResolutionPriority(-1)]
    public static void SendEvent(string eventName, string json) => Platform.SendEvent(eventName, json);
}
