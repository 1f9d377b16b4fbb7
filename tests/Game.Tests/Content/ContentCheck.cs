namespace Shanmen.Game.Tests;

/// <summary>Tells everything that is wrong in a content folder.</summary>
public static class ContentCheck
{
    static readonly Lazy<List<Finding>> own = new(static () => Run(TestGame.Content.Folder));

    /// <summary>What is wrong in the game's own content.</summary>
    public static IReadOnlyList<Finding> Own => own.Value;

    public static List<Finding> Run(string contentFolder)
    {
        var content = GameStart.LoadContent(contentFolder);
        return [.. typeof(ContentRule).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(ContentRule)) && !type.IsAbstract)
            .OrderBy(type => type.Name, StringComparer.Ordinal)
            .SelectMany(type => Run((ContentRule)Activator.CreateInstance(type)!, content))];
    }

    // A rule may stumble over what another one reports with the same words; the others still run.
    static List<Finding> Run(ContentRule rule, Content content)
    {
        try { return [.. rule.Check(content)]; }
        catch (InvalidDataException failure) { return [new("", 0, rule.GetType().Name, failure.Message)]; }
        catch (Exception failure) { return [new("", 0, rule.GetType().Name, $"The rule failed: {failure}")]; }
    }
}
