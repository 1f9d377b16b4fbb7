namespace Shanmen.Game.Store;

/// <summary>Rewards for what was paid in all. The store gives none while it is closed.</summary>
public sealed class UIShouChongPanel
{
    /// <summary>Begins to count what is paid.</summary>
    public static void RegisterEvent() { }

    /// <summary>True when a reward waits.</summary>
    public static bool IsRedPoint() => false;
}
