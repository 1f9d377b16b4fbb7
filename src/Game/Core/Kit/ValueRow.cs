namespace Shanmen.Game;

/// <summary>A value now and next, with its icon and, in the long form, a bar.</summary>
public sealed class ValueRow : Component
{
    [Node] Label title, nowText, nextText;
    [Node] Image arrow;
    [Node(Optional = true)] Image icon;
    [Node(Optional = true)] Bar bar;

    public void Name(string text, string sprite = "")
    {
        title.Text = text;
        if (icon is not null) icon.Sprite = sprite;
    }

    /// <summary>Without a next value only the present one shows, where the next would stand.</summary>
    public void Fill(string now, string next = "", float share = 0, float nextShare = 0)
    {
        (nowText.Text, nextText.Text) = (now, next);
        if (bar is not null) (bar.Value, bar.Next) = (share, nextShare);
        Show();
    }

    protected override void Wake() => Show();

    void Show()
    {
        var single = nextText.Text.Length == 0 && nowText.Text.Length > 0;
        arrow.Active = !single;
        if (single) (nextText.Text, nowText.Text) = (nowText.Text, "");
        nextText.Tone = single ? "ink" : "gain";
    }
}
