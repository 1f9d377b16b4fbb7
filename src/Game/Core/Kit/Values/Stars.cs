using System.Numerics;

namespace Shanmen.Game;

/// <summary>Five stars, some of them lit.</summary>
public sealed class Stars : Component
{
    const int Most = 5;

    [Node] Image glow, empty;
    [Node] Image[] stars;
    int count, slots = Most;
    bool gained;

    /// <summary>Width of a star.</summary>
    public float Star { get; set; }

    public int Count
    {
        get => count;
        set
        {
            count = value;
            Show();
        }
    }

    /// <summary>The last lit star is the one to be won: it stands out.</summary>
    public bool Gained
    {
        get => gained;
        set
        {
            gained = value;
            Show();
        }
    }

    /// <summary>Fewer than five begin where five would, rather than standing in the middle.</summary>
    public bool FromStart { get; set; }

    /// <summary>How many stars can be had; the others don't show.</summary>
    public int Slots
    {
        set
        {
            slots = value;
            Show();
        }
    }

    /// <summary>Lets the star at this place blink over an empty one, or none.</summary>
    public void Blink(int? place, float seconds = 0.5f)
    {
        foreach (var star in stars)
        {
            star.Node.KillTweens();
            star.Node.Alpha = 1;
        }
        empty.Active = place is not null;
        if (place is not { } index) return;
        var blinking = stars[index].Node;
        empty.Node.Position = blinking.Position;
        empty.Node.Size = blinking.Size;
        blinking.FadeTo(0, seconds).Endless(Loop.Return);
    }

    protected override void Wake() => Show();

    void Show()
    {
        if (stars is null) return;
        glow.Active = gained && count > 0;
        for (var i = 0; i < stars.Length; i++)
        {
            var node = stars[i].Node;
            var won = gained && i == count - 1;
            stars[i].Active = i < slots;
            stars[i].Sprite = i < count ? "Icon/star-on" : "Icon/star-off";
            node.Position = new((i - ((FromStart ? Most : slots) - 1) / 2f) * Star * 1.02f, 0);
            node.Size = new(won ? Star * 1.22f : Star);
            if (won)
            {
                glow.Position = node.Position;
                glow.Node.Size = new Vector2(Star * 1.56f);
            }
        }
    }
}
