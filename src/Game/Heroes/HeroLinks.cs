using Shanmen.Game.Bars;

namespace Shanmen.Game.Heroes;

/// <summary>The ways from other features to one hero. The hero screen is closed, and its tab says so.</summary>
public static class HeroLinks
{
    /// <summary>Opens the hero screen on this hero, or on his bonds where those were looked at last.</summary>
    public static void Show(int heroID) => UIManager.Instance.GetBase<UIMainPanel>()?.OpenHero();

    /// <summary>Opens the hero screen on this hero and begins to put him into the line-up.</summary>
    public static void Deploy(int heroID) => Show(heroID);

    /// <summary>Opens the hero screen, and above it the pop-up that gives this hero a star.</summary>
    public static void ShowStarUp(int heroID) => Show(heroID);

    /// <summary>Tells what the hero's energy skill or his stunt attack does.</summary>
    public static void ShowSkill(int heroID, bool isJueJi) => UIStoreTipsPop.Say("尚未开放");
}
