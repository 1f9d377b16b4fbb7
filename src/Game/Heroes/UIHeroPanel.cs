/*
 * Keeps a list of hero ids and an index into it, from which Current and Neighbour take their hero.
 * Show sorts the list first, since the rest indexes into it, and then opens the values tab.
 * Choosing a hero sets the index and goes through TogBtn; stepping to a neighbour moves the index
 * and goes straight to ShowCurrent, which hands the direction to the bonds or the values tab.
 */
using Shanmen.Game.Bars;
using Shanmen.Game.Store;

namespace Shanmen.Game.Heroes;

public enum HeroTab { Info, Bonds, Techniques }

/// <summary>The hero screen. It knows which hero is shown and who stands left and right of him; its three tabs do the rest.</summary>
public sealed class UIHeroPanel : UIBase
{
    [Node] public HeroInfoTab info;
    [Node] public HeroTechniquesTab techniques;
    [Node] HeroBondsTab bonds;
    [Node] Toggle[] togList;
    [Node] Button QBtn, heroListBtn;
    [Node] Node JibanRedPoint;

    /// <summary>The owned heroes in the order in which they came, then the others.</summary>
    List<int> heroListID = [];
    int heroListNowIndex;
    HeroTab nowTogIndex;

    public static UIHeroPanel Instance => UIManager.Instance.GetBase<UIHeroPanel>()!;

    public KnownHero Current => Neighbour(0);

    /// <summary>The hero so many steps from the shown one; the last and the first are neighbours.</summary>
    public KnownHero Neighbour(int steps) => KnownHero.Of(heroListID[IndexAfter(steps)]);

    /// <summary>
    /// Adding the count keeps the sum from going negative: with 5 heroes, one step left of 0 gives
    /// (0 - 1 + 5) % 5 = 4, and one step right of 4 gives 10 % 5 = 0. The list must not be empty,
    /// and a step left must not exceed its length.
    /// </summary>
    int IndexAfter(int steps) => (heroListNowIndex + steps + heroListID.Count) % heroListID.Count;

    protected override void Wake()
    {
        foreach (var (index, toggle) in togList.Index()) toggle.Clicked += () => TogBtn((HeroTab)index);
        QBtn.Clicked += QEvent;
        heroListBtn.Clicked += HeroListEvent;
        DrawnAhead.Behind<UIHeroListPop>(heroListBtn);
        Listen(AllJibanSwich, Const.Event_JibanUnlock);
    }

    static void QEvent() => UIManager.Instance.ShowPopUp<UIXiaKeStudyPanel>();

    static void HeroListEvent() => UIHeroListPop.Open();

    public override void Show()
    {
        UIMainPanel.Instance.HeroesAreSeen();
        SortHeroList();
        base.Show();
        TogBtn(HeroTab.Info);
        AllJibanSwich();
        HeroShow.ReadAhead(StaticData.Rows<HeroInfo>());
        ADManager.UMSengEvent("xk_show", "");
    }

    /// <summary>Also turns to the first hero of the line-up.</summary>
    void SortHeroList()
    {
        var player = GameData.PlayerInfo;
        // Union keeps the first of equal ids: owned 5, 2 and known 1, 2, 5 give 5, 2, 1.
        heroListID = [.. player.HeroListInfo.Keys.Union(KnownHero.All.Select(static hero => hero.ID))];
        // Empty places hold 0 and are skipped. If the id isn't in the list, IndexOf gives -1 and
        // Max falls back to the first hero.
        heroListNowIndex = Math.Max(0, heroListID.IndexOf(player.nowHeroID.Find(static id => id != 0)));
    }

    /// <summary>
    /// Runs at each opening and when a bond is unlocked; a single bond that can be made is enough
    /// to light the red point.
    /// </summary>
    void AllJibanSwich() => JibanRedPoint.Active = StaticData.Rows<JiBanList>().Any(Bonds.CanBeMade);

    public void TogBtn(HeroTab tab)
    {
        // Set before ShowCurrent, which chooses by it the tab to fill.
        nowTogIndex = tab;
        togList[(int)tab].IsOn = true;
        info.Active = tab == HeroTab.Info;
        bonds.Active = tab == HeroTab.Bonds;
        techniques.Active = tab == HeroTab.Techniques;
        if (tab == HeroTab.Techniques) techniques.ShutDownShak();
        else ShowCurrent(step: 0);
    }

    /// <summary>Shows a hero's bonds where bonds are shown, else his values.</summary>
    public void ChangeHero(int id)
    {
        if (nowTogIndex == HeroTab.Bonds) JibanChangeID(id);
        else ChangeNowIndex(id);
    }

    /// <summary>Shows a hero's values.</summary>
    public void ChangeNowIndex(int heroID) => ShowOn(HeroTab.Info, heroID);

    /// <summary>Shows a hero's bonds.</summary>
    public void JibanChangeID(int heroID) => ShowOn(HeroTab.Bonds, heroID);

    void ShowOn(HeroTab tab, int heroID)
    {
        // The index comes first because TogBtn may draw the current hero. An id that isn't in the
        // list gives -1, which IndexAfter(0) turns into the last one.
        heroListNowIndex = heroListID.IndexOf(heroID);
        TogBtn(tab);
    }

    public void LeftEvent() => Turn(-1);

    public void RightEvent() => Turn(1);

    /// <param name="step">-1 for the previous hero, 1 for the next.</param>
    public void Turn(int step)
    {
        heroListNowIndex = IndexAfter(step);
        ShowCurrent(step);
    }

    void ShowCurrent(int step)
    {
        if (nowTogIndex == HeroTab.Bonds) bonds.OpenJiBan(step);
        else info.RefreshHeroPrefab(step);
    }

    /// <summary>Leads to where heroes are drawn.</summary>
    public static void UnLockHeroEvent()
    {
        UIStorePanel.LeadToHeroDraws();
        UIStoreTipsPop.Say("抽签解锁新侠客");
    }

    [GalleryState]
    void NotOwned() => ChangeHero(heroListID[^1]);

    [GalleryState]
    void AtLevelCap() => ChangeHero(KnownHero.All.First(static hero => hero.IsAtLevelCap).ID);

    [GalleryState]
    void WithAllStars()
    {
        GameData.PlayerInfo.HeroListInfo[Current.ID].starLevel = HeroInfo.MostStars;
        ShowCurrent(step: 0);
    }

    [GalleryState]
    void ChoosingPlace()
    {
        GameData.PlayerInfo.FunctionTypes.Remove(FunctionType.HeroPos3);
        GameData.PlayerInfo.MaxLevel = Features.LevelOf(FunctionType.HeroPos3) - 1;
        GameData.ChangeUpHero(0, 2);
        HeroLinks.Deploy(GameData.PlayerInfo.HeroListInfo.Keys.Last());
    }

    [GalleryState]
    void WithBonds()
    {
        GameData.UnLockNewJiban(Current.Row.JiBanIDs[0]);
        TogBtn(HeroTab.Bonds);
    }

    [GalleryState]
    void BondToMake() => JibanChangeID(StaticData.Rows<JiBanList>().First(Bonds.CanBeMade).HeroID);

    [GalleryState]
    void NoTechniques() => TogBtn(HeroTab.Techniques);

    [GalleryState]
    void WithTechniques()
    {
        // They are collected first, because Place takes its id out of the spare ones and a filled
        // slot looks up the technique's level.
        foreach (var id in StaticData.heroTrickInfoDic.Keys.Take(8)) GameData.AddOneTrickDic(id);
        Techniques.Place(7, slot: 0);
        Techniques.Place(4, slot: 1);
        GameData.UseEquip(0, 1);
        GameData.UseEquip(2, 3);
        TogBtn(HeroTab.Techniques);
    }

    [GalleryState]
    void PlacingTechnique()
    {
        // Comes first because it ends in TogBtn, which calls ShutDownShak on the tab; the choice
        // of a slot begins only after that.
        WithTechniques();
        techniques.ReadyToChangeTrick(StaticData.GetOneTrickInfo(1));
    }
}
