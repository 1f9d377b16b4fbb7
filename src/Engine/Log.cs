namespace Shanmen.Engine;

/// <summary>Lines for developers. A player never sees them; nothing that fails is swallowed without one.</summary>
/// <param name="writesAll">False writes only the errors out.</param>
public sealed class Log(TextWriter? to, bool writesAll)
{
    const int Kept = 200;
    readonly Queue<string> lines = new();
    readonly List<string> errors = [];

    /// <summary>The latest lines, errors marked with a leading "!".</summary>
    public IReadOnlyCollection<string> Lines => lines;

    /// <summary>The first errors, which later lines never push out.</summary>
    public IReadOnlyList<string> Errors => errors;

    public void Info(string text) => Add(text, writesAll);

    public void Error(string text)
    {
        lock (lines)
            if (errors.Count < Kept) errors.Add(text);
        Add("! " + text, true);
    }

    /// <summary>Runs the action; a failure becomes a log line and the caller goes on.</summary>
    public void Guard(Action action)
    {
        try { action(); }
        // A layout's fault stands in its file, not in the code that reads it.
        catch (LayoutException failure) { Error(failure.Message); }
        catch (Exception failure) { Error(failure.ToString()); }
    }

    void Add(string line, bool isWritten)
    {
        lock (lines)
        {
            lines.Enqueue(line);
            if (lines.Count > Kept) lines.Dequeue();
            if (!isWritten) return;
            try { to?.WriteLine(line); }
            catch (IOException) { } // The terminal has been closed, or the disk that the lines go to is full.
        }
    }
}
