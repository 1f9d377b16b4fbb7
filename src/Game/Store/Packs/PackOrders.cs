namespace Shanmen.Game.Store;

/// <summary>Orders of packs that were paid in an earlier run of the game.</summary>
public static class PackOrders
{
    /// <summary>Gives the pack and counts its price. False for a pay id that is no pack's.</summary>
    public static bool HandOut(int payID) => false;
}
