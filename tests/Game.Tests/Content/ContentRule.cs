namespace Shanmen.Game.Tests;

/// <summary>One thing that must hold for the content. Every class made from this one is run by <see cref="ContentCheck"/>.</summary>
public abstract class ContentRule
{
    /// <summary>What breaks the rule, each with a sentence that says what is wrong.</summary>
    public abstract IEnumerable<Finding> Check(Content content);

    protected Finding Wrong(Row row, string text) => Wrong(row.File, row.Line, text);

    protected Finding Wrong(string file, int line, string text) => new(file, line, GetType().Name, text);

    /// <summary>Reads files by name; what one of them says about its fault is a finding.</summary>
    protected IEnumerable<Finding> Unreadable(IEnumerable<string> names, Func<string, string> file, Action<string> read)
    {
        foreach (var name in names)
        {
            var fault = "";
            try { read(name); }
            catch (Exception failure) when (failure is InvalidDataException or LayoutException) { fault = failure.Message; }
            if (fault.Length > 0) yield return Wrong(file(name), 0, fault);
        }
    }
}
