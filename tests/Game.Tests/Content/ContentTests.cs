namespace Shanmen.Game.Tests;

public class ContentTests
{
    [Fact]
    public void TheContentHasNoFaults()
    {
        var findings = ContentCheck.Own.Select(finding => $"{finding}").Distinct().ToList();
        Assert.True(findings.Count == 0, string.Join('\n', findings.Take(40)));
    }
}
