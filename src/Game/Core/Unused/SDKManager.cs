namespace Shanmen.Game;

/// <summary>For a platform whose kit has to be started first; none does.</summary>
public sealed class SDKManager : CSingleton<SDKManager>
{
    public static void InitSDK() { }
}
