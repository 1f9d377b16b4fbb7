namespace Shanmen.Game;

/// <summary>What the game calls itself.</summary>
public static class Product
{
    public const string Name = "山门";

    public static string Version => typeof(Product).Assembly.GetName().Version!.ToString(3);
}
