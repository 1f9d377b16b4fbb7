namespace Shanmen.Game.Tests;

/// <summary>Tells everything that is wrong in a content folder.</summary>
public static class ContentCheck
{
    public static List<Finding> Run(string contentFolder)
    {
        var content = GameStart.LoadContent(contentFolder);
        return [.. typeof(ContentRule).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(ContentRule)) && !type.IsAbstract)
            .OrderBy(type => type.Name, StringComparer.Ordinal)
            .SelectMany(type => Run((ContentRule)Activator.CreateInstance(type)!, content))];
    }

    // A rule may stumble over what another one reports; the others still run.
    static List<Finding> Run(ContentRule rule, Content content)
    {
        try { return [.. rule.Check(content)]; }
        catch (Exception failure) { return [new("", 0, rule.GetType().Name, $"The rule failed: {failure}")]; }
    }
}
