using System.Numerics;

namespace Shanmen.Game;

/// <summary>A track that fills from the left; a second colour can show what comes.</summary>
public sealed class Bar : Component
{
    [Node] Image filling, gain;
    [Node] Label caption;
    float value, next;

    /// <summary>Share that is filled, 0 to 1.</summary>
    public float Value
    {
        get => value;
        set
        {
            this.value = Math.Clamp(value, 0, 1);
            Show();
        }
    }

    /// <summary>Share that will be filled; it shows behind the value where it is larger.</summary>
    public float Next
    {
        get => next;
        set
        {
            next = Math.Clamp(value, 0, 1);
            Show();
        }
    }

    /// <summary>Width of the track's edge, which nothing fills.</summary>
    public float Rim { get; set; }

    /// <summary>The part that shows what comes, for whoever lets it blink.</summary>
    public Node Gain => gain.Node;

    public string Text { get => caption.Text; set => caption.Text = value; }

    protected override void Wake() => Show();

    void Show()
    {
        // Set by a layout before its parts exist; shown when the bar wakes.
        if (filling is null) return;
        Fill(filling, value);
        Fill(gain, next > value ? next : 0);
    }

    void Fill(Image part, float share)
    {
        var room = Node.Size - new Vector2(2 * Rim);
        // The round ends need their width.
        part.Active = share > 0;
        part.Node.Anchored = new Vector2(Rim, 0);
        part.Node.SizeDelta = new Vector2(Math.Max(room.X * share, Math.Min(room.Y, room.X)), -2 * Rim);
    }
}
