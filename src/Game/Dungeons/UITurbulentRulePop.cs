namespace Shanmen.Game.Dungeons;

/// <summary>Explains a run.</summary>
public sealed class UITurbulentRulePop : StudyPanel;
