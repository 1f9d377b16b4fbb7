namespace Shanmen.Game;

/// <summary>A row of a table: read once, shared by every reader, never changed. Its first column is the key.</summary>
/// <remarks>Columns marked "unread" belong to their sheets, but no feature looks at them.</remarks>
public abstract class Row
{
    /// <summary>The file that it comes from, within the content folder.</summary>
    public string File { get; internal set; } = "";

    /// <summary>Its line there, to tell whoever edits the table; line 1 names the columns.</summary>
    public int Line { get; internal set; }
}
