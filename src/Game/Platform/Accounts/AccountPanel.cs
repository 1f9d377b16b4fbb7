namespace Shanmen.Game;

/// <summary>A panel of the loading scene about local accounts, with a line for what is wrong.</summary>
public abstract class AccountPanel : Component
{
    protected const int ShortestName = 6, ShortestPassword = 6;

    [Node] Label hint;

    protected override void Enabled() => Hint("");

    /// <summary>Says what is wrong; an empty text hides the line.</summary>
    public void Hint(string text)
    {
        hint.Active = text.Length > 0;
        hint.Text = text;
    }

    /// <summary>Says what is wrong and empties the fields that have to be filled in again. Always false.</summary>
    protected bool Refuse(string why, params ReadOnlySpan<InputField> fields)
    {
        Clear(fields);
        Hint(why);
        return false;
    }

    protected static void Clear(params ReadOnlySpan<InputField> fields)
    {
        foreach (var field in fields) field.Text = "";
    }
}
