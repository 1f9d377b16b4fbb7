namespace Shanmen.Game.Battle;

/// <summary>A hero's song that speeds up and strengthens the soldiers of a row, in percent.</summary>
public sealed class EasyLineSongData
{
    public int attackEffectValue, moveEffectValue;
    /// <summary>The row.</summary>
    public int layer;
}
