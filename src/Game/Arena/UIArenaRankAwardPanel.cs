namespace Shanmen.Game.Arena;

/// <summary>Rewards for ranks in the arena, which is closed.</summary>
public sealed class UIArenaRankAwardPanel
{
    /// <summary>True when a reward waits for this rank.</summary>
    public static bool IsRedPoint(int dan, int rand) => false;
}
