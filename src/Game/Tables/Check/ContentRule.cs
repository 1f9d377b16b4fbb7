namespace Shanmen.Game;

/// <summary>One thing that must hold for the content. Every class made from this one is run by <see cref="ContentCheck"/>.</summary>
public abstract class ContentRule
{
    /// <summary>What breaks the rule, each with a sentence that says what is wrong.</summary>
    public abstract IEnumerable<Finding> Check(CheckedContent content);

    protected Finding Wrong(Row row, string text) => Wrong(row.File, row.Line, text);

    protected Finding Wrong(string file, int line, string text) => new(file, line, GetType().Name, text);
}

/// <summary>A content folder and what was read from it.</summary>
public sealed record CheckedContent(string Folder, Tables Tables);
