using System.Globalization;
using System.Numerics;

namespace Shanmen.Game;

/// <summary>Numbers that run from their old value to the new one instead of jumping. A text has one run at a time.</summary>
public static class TweenTools
{
    const float Seconds = 0.35f;

    /// <summary>Keeps a text's run, so that the next one can end it and leave the text's other tweens alone.</summary>
    sealed class Rolling : Component
    {
        public Tween? Tween;
    }

    /// <summary>Writes the running value into a text, with this many decimals.</summary>
    public static void AddNumChangeAnim(Label text, double start, double end, int decimalCount = 2, float speed = Seconds,
        string startAddStr = "", string endAddStr = "")
    {
        var format = "F" + decimalCount;
        Roll(text, value => startAddStr + value.ToString(format, CultureInfo.InvariantCulture) + endAddStr, start, end, speed);
    }

    /// <summary>Writes a running whole number into a text.</summary>
    public static void AddNumChangeAnim(Label text, int start, int end, float speed = Seconds, string startAddStr = "",
        string endAddStr = "") => AddNumChangeAnim(text, (double)start, end, decimalCount: 0, speed, startAddStr, endAddStr);

    /// <summary>
    /// From the number that the text shows to an amount as <see cref="Tools.Format(BigInteger)"/> writes it. Nothing
    /// happens where both show the same.
    /// </summary>
    public static void AddNumChangeAnim(Label text, string endValue, string startAddStr = "")
    {
        // Even if nothing changes: a running tween would end at its old amount.
        text.Get<Rolling>()?.Tween?.Kill();
        var (from, to) = (Read(text.Text), Read(endValue));
        if (from is not null && from == to) return;
        if (from is var (first, unit) && to is var (last, lastUnit) && unit == lastUnit)
            AddNumChangeAnim(text, first, last, Tools.GetDecimals(Tools.GetNum(endValue)), Seconds, startAddStr, unit);
        // 999.9A is less than 1.234B: the amounts run, not their digits.
        else if (Amount(from) is { } start && Amount(to) is { } end)
            Roll(text, share => startAddStr + (share >= 1 ? endValue : Tools.Format(Between(start, end, share))), 0, 1, Seconds);
        else text.Text = startAddStr + endValue;

        static BigInteger Between(BigInteger start, BigInteger end, double share) => start + (end - start) * (int)(share * 10000) / 10000;
    }

    static void Roll(Label text, Func<double, string> words, double start, double end, float seconds)
    {
        var rolling = text.Get<Rolling>() ?? text.Node.Add<Rolling>();
        rolling.Tween?.Kill();
        rolling.Tween = Run(text.Node, value => text.Text = words(value), start, end, seconds);
    }

    static Tween Run(Node owner, Action<double> write, double start, double end, float seconds) =>
        owner.Change(0, 1, seconds, share => write(start + (end - start) * share));

    static (double Number, string Unit)? Read(string text) =>
        double.TryParse(Tools.GetNum(text), CultureInfo.InvariantCulture, out var number) ? (number, Tools.GetLetter(text)) : null;

    /// <summary>What a shown number stands for, A being a million; null where the unit is none of an amount.</summary>
    static BigInteger? Amount((double Number, string Unit)? shown)
    {
        if (shown is not var (number, unit)) return null;
        if (unit.Length == 0) return new BigInteger(number);
        if (unit.Length > 2 || !unit.All(char.IsAsciiLetterUpper)) return null;
        return Tools.StringTransferBigNum(Math.Round(number * 1000).ToString(CultureInfo.InvariantCulture) + unit) * 1000;
    }

    // ---- Nothing in the game calls these.

    /// <summary>Hands the running value to a function; ends with the scene.</summary>
    public static void AddNumChangeAnim(Action<double> updateAction, double start, double end, float speed = Seconds) =>
        Run(SceneManager.Instance.Current, updateAction, start, end, speed);

    /// <summary>The same with whole numbers only.</summary>
    public static void AddNumChangeAnim(Action<int> updateAction, int start, int end, float speed = Seconds) =>
        Run(SceneManager.Instance.Current, value => updateAction((int)Math.Round(value)), start, end, speed);
}
