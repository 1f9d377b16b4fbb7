namespace Shanmen.Game.Soldiers;

/// <summary>Explains the forge.</summary>
public sealed class UIForgeStudyPanel : StudyPanel;
