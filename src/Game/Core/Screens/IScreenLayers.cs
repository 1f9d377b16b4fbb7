namespace Shanmen.Game;

/// <summary>The nodes of a scene below which its screens stand.</summary>
public interface IScreenLayers
{
    /// <summary>Above the pop-ups and the tutorial.</summary>
    Node TopRoot { get; }

    Node LayerOf(UIType type);
}
