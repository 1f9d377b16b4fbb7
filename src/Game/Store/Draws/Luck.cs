namespace Shanmen.Game.Store;

/// <summary>The chances that draws of heroes and of gear share.</summary>
static class Luck
{
    public const int Ten = 10;
    const int FeaturedInTen = 8;

    /// <summary>0 to 100, both included.</summary>
    public static int Roll() => App.Current.Random.Next(101);

    public static bool Toss() => App.Current.Random.Next(2) == 1;

    /// <summary>One of ten slots or, as often as each of them, none.</summary>
    public static int SlotOfTen() => App.Current.Random.Next(Ten + 1);

    /// <summary>Whether a hit in the limited pool is what the pool features: mostly, and for sure at some counts of all hits.</summary>
    public static bool IsFeatured(int hits) => hits is 1 or 4 or 8 || App.Current.Random.Next(Ten) < FeaturedInTen;
}
