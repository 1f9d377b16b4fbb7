namespace Shanmen.Game;

/// <summary>Rewards for ranks in the arena. Not built yet.</summary>
public sealed class UIArenaRankAwardPanel
{
    /// <summary>True when a reward waits for this rank.</summary>
    public static bool IsRedPoint(int dan, int rand) => false;
}
