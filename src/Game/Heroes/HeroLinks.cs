using Shanmen.Game.Bars;

namespace Shanmen.Game.Heroes;

/// <summary>The ways from other features to one hero.</summary>
public static class HeroLinks
{
    /// <summary>Opens the hero screen on this hero; where it shows bonds already, on his.</summary>
    public static void Show(int heroID)
    {
        UIMainPanel.Instance.OpenHero();
        UIHeroPanel.Instance.ChangeHero(heroID);
    }

    /// <summary>Opens the hero screen on this hero and begins to put him into the line-up, unless he stands there.</summary>
    public static void Deploy(int heroID)
    {
        ShowInfo(heroID);
        if (!KnownHero.Of(heroID).IsInLineUp) UIHeroPanel.Instance.info.lineUp.EnterEvent();
    }

    /// <summary>Turns the open hero screen to the strongest hero who doesn't stand in the line-up.</summary>
    public static void TurnToFree()
    {
        var free = KnownHero.All.Where(static hero => hero.IsOwned && !hero.IsInLineUp).ToList();
        if (free.Count > 0) UIHeroPanel.Instance.ChangeNowIndex(free.MaxBy(static hero => hero.PowerWith(hero.Stars)).ID);
    }

    /// <summary>Opens the hero screen, and above it the pop-up that gives this hero a star.</summary>
    public static void ShowStarUp(int heroID)
    {
        ShowInfo(heroID);
        UIHeroUpStarPop.Open(heroID);
    }

    /// <summary>Opens the hero screen on this hero's values, whatever it showed.</summary>
    public static void ShowInfo(int heroID)
    {
        UIMainPanel.Instance.OpenHero();
        UIHeroPanel.Instance.ChangeNowIndex(heroID);
    }
}
