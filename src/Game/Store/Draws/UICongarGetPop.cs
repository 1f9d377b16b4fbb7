namespace Shanmen.Game.Store;

/// <summary>Shows what the player has got. Video tickets come without a word.</summary>
public sealed class UICongarGetPop
{
    /// <summary>So many video tickets.</summary>
    public static void InitGuanYingQuan(int count) { }
}
