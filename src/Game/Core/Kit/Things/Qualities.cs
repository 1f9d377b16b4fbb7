namespace Shanmen.Game;

/// <summary>How the qualities of gear, skins and goods look: 1 is the plainest, 5 the best.</summary>
public static class Qualities
{
    public const int Highest = 5;

    public static string Word(int quality) => Look(quality).Word;

    /// <summary>The quality that a table names by its word.</summary>
    public static int Of(string word) => Enumerable.Range(1, Highest).First(quality => Word(quality) == word);

    /// <summary>The colour of its word on paper.</summary>
    public static Color Ink(int quality) => Look(quality).Ink;

    /// <summary>The colour of its word on dark ground.</summary>
    public static Color Light(int quality) => Look(quality).Light;

    public static string Frame(int quality) => "Kit/frame-" + Math.Clamp(quality, 1, Highest);

    public static string Card(int quality) => "Kit/gear-" + Math.Clamp(quality, 1, Highest);

    /// <summary>Writes the quality's word in its colour; an outlined label is taken to stand on dark ground.</summary>
    public static void ShowQuality(this Label label, int quality)
    {
        label.Text = Word(quality);
        label.Color = label.Outline.A > 0 ? Light(quality) : Ink(quality);
    }

    static (string Word, Color Ink, Color Light) Look(int quality) => quality switch
    {
        <= 1 => ("普通", new(26, 130, 5), new(150, 226, 112)),
        2 => ("精良", new(3, 135, 210), new(124, 204, 255)),
        3 => ("稀有", new(97, 5, 210), new(208, 164, 255)),
        4 => ("传奇", new(255, 90, 0), new(255, 184, 92)),
        _ => ("至宝", new(198, 72, 72), new(255, 150, 160)),
    };
}

/// <summary>How the rarities of heroes look: 0 is N, 3 is SSR.</summary>
public static class Rarities
{
    public const int N = 0, R = 1, SR = 2, SSR = 3;

    public static string Word(int rarity) => Look(rarity).Word;

    /// <summary>The quality whose frame and colours it shares.</summary>
    public static int Quality(int rarity) => rarity + 1;

    public static string Frame(int rarity) => Qualities.Frame(Quality(rarity));

    /// <summary>Its letters as a picture.</summary>
    public static string Badge(int rarity) => "Kit/badge-" + Word(rarity).ToLowerInvariant();

    internal static string Scroll(int rarity) => "HeroPanel/scroll-" + Word(rarity).ToLowerInvariant();

    internal static string Back(int rarity) => Look(rarity).Back;

    static (string Word, string Back) Look(int rarity) => rarity switch
    {
        <= N => ("N", "leaf"),
        R => ("R", "blue"),
        SR => ("SR", "dusk"),
        _ => ("SSR", "gold"),
    };
}
