using System.Globalization;

namespace Shanmen.Game;

/// <summary>Parameters of skills: decimal texts, of which some end in "%".</summary>
public sealed partial class StaticData
{
    TableNumbers Numbers => field ??= App.Current.Content.Part(_ => new TableNumbers(tables));

    /// <summary>A number as players read it and records keep it: at most seven digits that count, no zeros at the end.</summary>
    public static string NumberText(float value) => ((decimal)value).ToString(CultureInfo.InvariantCulture);

    /// <summary>What is left of a number that went through its text.</summary>
    static float AsWritten(float value) => (float)(decimal)value;

    /// <summary>The whole number before the first "%"; 0 where none stands there.</summary>
    public static int PercentToString(string text)
    {
        var end = text.IndexOf('%');
        var number = end < 0 ? text : text.AsSpan(0, end);
        return double.TryParse(number, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? (int)value : 0;
    }

    /// <summary>A parameter raised once by its increment. A percentage stays one.</summary>
    public static string ParameterExchange(string parameter, string up) => ParameterPlus(parameter, Tools.ToFloat(up));

    /// <summary>A parameter at a level, which has grown since level 1.</summary>
    public static string ParameterExchange(string parameter, string up, int level) =>
        ParameterPlus(parameter, Tools.ToFloat(up) * (level - 1));

    /// <summary>The same for soldiers' skills, which screens also show while they are locked at level 0.</summary>
    public static string SoldierParameterExchange(string parameter, string up, int level) =>
        ParameterExchange(parameter, up, Math.Max(level, 1));

    static string ParameterPlus(string parameter, float more) => NumberText(Tools.ToFloat(parameter) + more) + PercentSign(parameter);

    static string PercentSign(string parameter) => Tools.IsPercent(parameter) ? "%" : "";
}
