using System.Numerics;

namespace Shanmen.Game;

/// <summary>What somebody says. It grows around its words unless the layout holds it to its size.</summary>
public sealed class Bubble : Component
{
    [Node] Label words;

    /// <summary>Takes the size of the words, and breaks lines only where they do.</summary>
    public bool Hug { get; set; }

    public string Text
    {
        get => words.Text;
        set
        {
            words.Text = value;
            Fit();
        }
    }

    protected override void Wake() => Fit();

    void Fit()
    {
        words.Wrap = !Hug;
        if (!Hug) return;
        words.Align = Align.Center;
        Node.Size = words.PreferredSize + new Vector2(32, 11);
    }
}
