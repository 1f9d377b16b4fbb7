namespace Shanmen.Game;

/// <summary>Colours that lift a word or number out of a text: one green and one red on paper, and brighter ones on dark ground.</summary>
public static class Marked
{
    /// <summary>What something gives, or the number that a sentence is about; the green of the tone "gain".</summary>
    public static string Gain(object text) => In("#2C7424", text);

    /// <summary>What must not be overlooked, such as an amount that the player can't pay.</summary>
    public static string Warning(object text) => In("#C90D0D", text);

    public static string GainOnDark(object text) => In("#58E540", text);

    /// <summary>For a colour that belongs to one page.</summary>
    public static string In(string color, object text) => $"<color={color}>{text}</color>";

    public static string In(Color color, object text) => In($"#{color.R:X2}{color.G:X2}{color.B:X2}", text);
}
