namespace Shanmen.Game.Heroes;

/// <summary>Explains what heroes are good for and how they grow.</summary>
public sealed class UIXiaKeStudyPanel : StudyPanel;
