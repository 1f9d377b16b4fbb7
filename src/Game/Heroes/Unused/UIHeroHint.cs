/*
 * Fades a hero's figure in, keeps it briefly and fades it out, then deactivates the component.
 */
namespace Shanmen.Game.Heroes;

/// <summary>Lets a hero appear for a moment.</summary>
public sealed class UIHeroHint : Component
{
    const float FadeSeconds = 0.25f, StaySeconds = 2;

    [Node] HeroShow role;

    public void Show(HeroInfo hero)
    {
        Active = true;
        role.Fill(hero);
        Node.KillTweens();
        Node.Alpha = 0;
        Node.FadeTo(1, FadeSeconds);
        // Counted from the start of the fade-in, so he is fully visible for 1.75 seconds.
        Later(StaySeconds, Close);
    }

    public void Close() => Node.FadeTo(0, FadeSeconds).OnComplete(() => Active = false);
}
