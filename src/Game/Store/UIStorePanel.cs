namespace Shanmen.Game;

/// <summary>The store. Not built yet.</summary>
public sealed class UIStorePanel
{
    /// <summary>True when something free waits there.</summary>
    public static bool RedPointOn() => false;

    /// <summary>Gives what was paid for. False while the store doesn't know it.</summary>
    public static bool PaySucceedAndGetGoods(int payID) => false;

    /// <summary>Brings the draw of heroes into view and points at it.</summary>
    public static void ShowFingerAnimToHero() { }
}
