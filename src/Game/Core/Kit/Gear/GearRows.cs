using System.Numerics;

namespace Shanmen.Game;

/// <summary>The four values of a soldier's weapon or head gear: as they are, beside what they will be, or counting up to it.</summary>
public sealed class GearRows : Component
{
    const float SlideWidth = 240, SlideSeconds = 0.8f, SecondsBetweenRows = 0.15f, FadeSeconds = 0.2f;
    const float CountSeconds = 1, SwollenScale = 1.5f;
    const int CountSteps = 20;

    readonly record struct UpNumParam(Label Text, GearValue From, GearValue To);

    [Node] ValueRow[] rows;

    /// <summary>Writes the defence of head gear without "%".</summary>
    public bool PlainDefence { get; set; }

    public void Fill(GearPiece piece) => Write(piece.Values, null);

    /// <summary>Now → next; a value that stays as it is stands alone.</summary>
    public void Compare(GearPiece now, GearPiece next) => Write(now.Values, next.Values);

    /// <summary>The rows slide in one after another, then each counts from the old value to the new one. Hiding ends it.</summary>
    public void AttributeEffect(GearPiece before, GearPiece after)
    {
        var (from, to) = (before.Values, after.Values);
        Write(from, to);
        for (var i = 0; i < rows.Length; i++)
        {
            var row = rows[i];
            var start = from[i];
            var end = to[i];
            var delay = i * SecondsBetweenRows;
            row.Node.X = SlideWidth;
            row.Node.Alpha = 0;
            row.Node.FadeTo(1, FadeSeconds).Delay(delay);
            row.Last.Text = TextOf(start);
            var slide = row.Node.MoveXTo(0, SlideSeconds).SetEase(Ease.OutBack).Delay(delay);
            if (TextOf(start) != TextOf(end)) slide.OnComplete(() => NumUp(new(row.Last, start, end)));
        }
    }

    protected override void Disabled() => Settle();

    void Write(GearValue[] now, GearValue[]? next)
    {
        Settle();
        for (var i = 0; i < rows.Length; i++)
        {
            rows[i].Name(now[i].Title, now[i].Icon);
            var (nowText, nextText) = (TextOf(now[i]), TextOf((next ?? now)[i]));
            rows[i].Fill(nowText, nextText == nowText ? "" : nextText);
        }
    }

    void Settle()
    {
        foreach (var row in rows)
        {
            row.Node.KillTweens();
            row.Node.X = 0;
            row.Node.Alpha = 1;
            row.Last.Node.KillTweens();
            row.Last.Node.Scale = Vector2.One;
        }
    }

    void NumUp(UpNumParam count)
    {
        var (text, from, to) = count;
        // Intermediate values have as many decimals as the old one.
        var decimals = Tools.GetDecimals(StaticData.NumberText(from.Number));
        text.Node.Swell(SwollenScale, CountSeconds / 2);
        text.Node.Change(1, CountSteps + 1, CountSeconds, progress =>
        {
            var step = (int)progress;
            var value = from.Number + (to.Number - from.Number) * step / CountSteps;
            if (decimals == 0) value = MathF.Ceiling(value);
            text.Text = step >= CountSteps ? TextOf(to) : TextOf(to with { Number = MathF.Round(value, decimals) });
        }).SetEase(Ease.Linear);
    }

    string TextOf(GearValue value) =>
        PlainDefence && value.Type == SoldierEquipType.fangyuli ? StaticData.NumberText(value.Number) : value.Text;
}
