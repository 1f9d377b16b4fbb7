namespace Shanmen.Game;

/// <summary>The level's boss, how far the waves have come, and the button that calls it.</summary>
public sealed class UIAttackBoss : Component
{
    public void RefreshInfo() { }
    public void SetChallengeActive(bool status) { }

    public void ChallengeEvent() { }
}
