namespace Shanmen.Game;

/// <summary>Shows what the player has got. Not built yet.</summary>
public sealed class UICongarGetPop
{
    /// <summary>So many video tickets.</summary>
    public static void InitGuanYingQuan(int count) { }
}
