namespace Shanmen.Game;

/// <summary>Colours that lift a word or number out of a text on paper.</summary>
public static class Marked
{
    /// <summary>What a skill or bond gives, in the green of the tone "gain".</summary>
    public static string Gain(object text) => $"<color=#2C7424>{text}</color>";

    /// <summary>The number that a sentence is about.</summary>
    public static string Figure(object text) => $"<color=#3B8903>{text}</color>";

    /// <summary>An amount that the player can't pay.</summary>
    public static string Lack(object text) => $"<color=#D10F0F>{text}</color>";

    /// <summary>What must not be overlooked.</summary>
    public static string Warning(object text) => $"<color=#C90D0D>{text}</color>";
}
