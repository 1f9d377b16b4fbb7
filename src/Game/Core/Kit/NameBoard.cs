namespace Shanmen.Game;

/// <summary>A name or a short line on a dark board, readable on any picture.</summary>
public sealed class NameBoard : Component
{
    [Node] Label words;

    public string Text { get => words.Text; set => words.Text = value; }
}
