namespace Shanmen.Game;

/// <summary>The heading of a part of a page: a ribbon as long as its text, and a line to the other edge.</summary>
public sealed class Section : Component
{
    /// <summary>What the ribbon is longer than its text, and where the line begins behind it.</summary>
    const float EndsWidth = 62, Gap = 8;

    [Node] Node ribbon, line;
    [Node] Label caption;

    public string Text
    {
        get => caption.Text;
        set
        {
            caption.Text = value;
            Fit();
        }
    }

    protected override void Wake() => Fit();

    void Fit()
    {
        var length = caption.PreferredSize.X + EndsWidth;
        ribbon.SizeDelta = new(length, 0);
        line.SizeDelta = new(-length - Gap, 3);
        line.Anchored = new((length + Gap) / 2, 0);
    }
}
