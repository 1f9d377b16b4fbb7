/*
 * Looks up a word for each row of SkillInfo and Skill2Info and compares its text with the name in
 * the row, so renaming a skill in only one place is reported.
 */
namespace Shanmen.Game.Tests;

/// <summary>The list of words has each stunt and energy skill, as its table names it.</summary>
sealed class SkillsAreWritten : ContentRule
{
    public override IEnumerable<Finding> Check(Content content)
    {
        var words = Words.Of(content);
        foreach (var stunt in Tables.Of(content).Rows<SkillInfo>())
            if (Fault(stunt.NameIcon, stunt.Name) is { } fault) yield return Wrong(stunt, fault);
        // The 0 is fixed, not padding: ID 3 gives SkillText_03, ID 10 gives SkillText_010.
        foreach (var skill in Tables.Of(content).Rows<Skill2Info>())
            if (Fault($"SkillText_0{skill.ID}", skill.Name) is { } fault) yield return Wrong(skill, fault);

        string? Fault(string word, string name) => !words.All.TryGetValue(word, out var written) ? $"words.txt lacks {word}."
            : written.Text != name ? $"words.txt writes {word} \"{written.Text}\" and not \"{name}\"." : null;
    }
}
