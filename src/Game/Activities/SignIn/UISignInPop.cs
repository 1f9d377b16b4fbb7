namespace Shanmen.Game.Activities;

/// <summary>The seven-day sign-in, which is closed.</summary>
public sealed class UISignInPop
{
    /// <summary>Shows when no other pop-up is open.</summary>
    public static void Announce() { }

    /// <summary>True when today's reward waits.</summary>
    public static bool RefreshRedPoint() => false;
}
