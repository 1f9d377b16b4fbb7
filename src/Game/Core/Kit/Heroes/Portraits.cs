namespace Shanmen.Game;

/// <summary>The sprites of the faces by which heroes and kinds of soldiers are known.</summary>
public static class Portraits
{
    /// <summary>For a player without a hero.</summary>
    public const string Disciple = "HeroPanel/soldier-1";

    public static string Portrait(this HeroInfo hero) => "HeroPanel/" + hero.Icon;

    public static string Portrait(this OccupationInfo kind) => "HeroPanel/" + kind.ICON;
}
