/*
 * Prepares an elite dungeon run with one chosen blessing and lets time pass until it has struck.
 * FillForGallery stops once the strong point is entered, while the states go through Fight, which
 * also clicks the battle button and steps the app on. The wait is taken from the blessing's own
 * data, so it follows a change of that value.
 */
using Shanmen.Game.Battle;
using Shanmen.Game.Dungeons;

namespace Shanmen.Gallery;

/// <summary>The battle page at a strong point: the line-up, and each blessing that strikes by itself.</summary>
sealed class GalleryDungeon : Component, IGalleryScreen
{
    const int Ice = 20, Fire = 21, Poison = 22, Healing = 28;

    public void FillForGallery() => Enter(Fire);

    [GalleryState]
    void Frozen() => Fight(Ice, after: 0.7);

    [GalleryState]
    void Burning() => Fight(Fire, after: 0.62);

    [GalleryState]
    void Poisoned() => Fight(Poison, after: 1.62);

    [GalleryState]
    void Healed() => Fight(Healing, after: 2.3);

    static void Enter(int blessing)
    {
        App.Step(1.2);
        UIManager.Instance.HideAllPopUp();
        DungeonRun.RefreshRice();
        DungeonRun.Begin((int)EctypeLevel.Elite);
        foreach (var id in (int[])[3, 3, 10, 17, blessing]) EctypeSkillManager.Instance.AddSkill(id);
        LevelManager.Instance.Cut(LevelMode.Turbulent);
        EctypeBattleManager.Instance.EnterNewStrongPoint();
    }

    /// <param name="after">Seconds from the blessing's first strike to the picture.</param>
    static void Fight(int blessing, double after)
    {
        const double Settling = 0.5;
        Enter(blessing);
        UIGamePanel.Instance.uiEctypeHeroUp.battleBtn.Click();
        // Parameter1 serves as the seconds until the first strike. Frozen, with 0.7, steps
        // Parameter1 + 0.2.
        App.Step(Tools.ToFloat(StaticData.GetInfo<EctypeBuff>(blessing)!.Parameter1) + after - Settling);
    }
}
