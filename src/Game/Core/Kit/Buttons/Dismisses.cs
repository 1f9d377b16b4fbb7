namespace Shanmen.Game;

/// <summary>Marks the button that puts away a pop-up without a cross. The Escape key clicks it.</summary>
public sealed class Dismisses : Component;
