namespace Shanmen.Game.Heroes;

/// <summary>The big figure of a tab. A swipe turns to a neighbour, who slides in while the other one slides out.</summary>
public sealed class UIHeroDrag : Component
{
    const float SlideWidth = 600, SlideSeconds = 0.25f;

    [Node] HeroShow standing, leaving;
    [Node] Swipe swipe;

    protected override void Wake() => swipe.Swiped += UIHeroPanel.Instance.Turn;

    /// <param name="step">-1 lets him come from the left, 1 from the right; with 0 he is there at once.</param>
    public void Show(KnownHero hero, int step)
    {
        // The two figures take turns, so that no number of quick steps leaves a third one behind.
        if (step != 0) (standing, leaving) = (leaving, standing);
        standing.Node.KillTweens();
        leaving.Node.KillTweens();
        standing.Active = true;
        standing.Fill(hero.Row, hero.Look);
        standing.Node.X = step * SlideWidth;
        swipe.Follower = standing.Node;
        leaving.Active = step != 0;
        if (step == 0) return;
        leaving.Figure.Speed = 0;
        leaving.Node.MoveXTo(-step * SlideWidth, SlideSeconds).OnComplete(() => leaving.Active = false);
        standing.Node.MoveXTo(0, SlideSeconds);
    }
}
