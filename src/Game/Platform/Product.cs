namespace Shanmen.Game;

/// <summary>What the game calls itself.</summary>
public static class Product
{
    public const string Name = "山门";

    /// <summary>The name for the system: of the settings' folder, and of the entry that a desktop looks up a window's icon in.</summary>
    public const string SystemName = "Shanmen";

    public static string Version => typeof(Product).Assembly.GetName().Version!.ToString(3);
}
