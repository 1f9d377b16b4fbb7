namespace Shanmen.Game;

/// <summary>Rewards for what was paid in all. Not built yet.</summary>
public sealed class UIShouChongPanel
{
    /// <summary>The rewards follow what is paid from now on.</summary>
    public static void RegisterEvent() { }

    /// <summary>True when a reward waits.</summary>
    public static bool IsRedPoint() => false;
}
