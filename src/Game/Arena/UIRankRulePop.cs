namespace Shanmen.Game.Arena;

/// <summary>The rules of the arena.</summary>
public sealed class UIRankRulePop : StudyPanel;
