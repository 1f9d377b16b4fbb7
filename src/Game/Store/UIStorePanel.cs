namespace Shanmen.Game.Store;

/// <summary>The store, which is closed.</summary>
public sealed class UIStorePanel
{
    /// <summary>True when something free waits there.</summary>
    public static bool RedPointOn() => false;

    /// <summary>Gives what was paid for. False for what the store doesn't sell.</summary>
    public static bool PaySucceedAndGetGoods(int payID) => false;

    /// <summary>Brings the draw of heroes into view and points at it.</summary>
    public static void ShowFingerAnimToHero() { }
}
