namespace Shanmen.Game;

/// <summary>Keeps the label beside it from breaking lines at its spaces.</summary>
public sealed class NonBreakingSpace : Component
{
    const char no_breaking_space = '\u00A0';

    protected override void LateStep()
    {
        if (Get<Label>() is { } label && label.Text.Contains(' ')) label.Text = label.Text.Replace(' ', no_breaking_space);
    }
}
