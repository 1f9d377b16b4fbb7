/*
 * Fails if the game's own content has any finding, telling at most 40 different ones and the
 * number left over.
 */
namespace Shanmen.Game.Tests;

public class ContentTests
{
    const int MostTold = 40;

    [Fact]
    public void TheContentHasNoFaults()
    {
        var findings = ContentCheck.Own.Select(finding => $"{finding}").Distinct().ToList();
        Assert.True(findings.Count == 0, string.Join('\n', findings.Take(MostTold))
            + (findings.Count > MostTold ? $"\nand {findings.Count - MostTold} more" : ""));
    }
}
