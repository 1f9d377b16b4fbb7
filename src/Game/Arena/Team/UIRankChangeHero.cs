namespace Shanmen.Game.Arena;

/// <summary>The arena's own team of heroes: three places below, and above them all whom the player owns, the rarest first.</summary>
public sealed class UIRankChangeHero : UIBase, IGalleryScreen
{
    const int Nobody = 0;

    [Node] Button closeBtn;
    [Node] ItemList<HeroPhotoItem> myHeroListParent;
    [Node] ItemList<TeamPlace> photoList;

    static List<int> Team => GameData.PlayerInfo.ArenaInfo.nowHeroID;

    public static void Open() => UIManager.Instance.ShowPopUp<UIRankChangeHero>();

    /// <summary>The board and those who stand on the stage take longer to draw than a tap should.</summary>
    public static void ReadAhead()
    {
        Rehearsal.Instance.Pictures("ColiseumPanel/roster");
        foreach (var heroID in Team.Where(static id => id != Nobody))
            Rehearsal.Instance.Figure(StaticData.GetInfo<HeroInfo>(heroID)!.PrefabName);
    }

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        Listen(Refresh, Const.Event_ChallengesHeroChange, Const.Event_RankBuffListChange);
    }

    public override void Refresh()
    {
        RefreshArrayList();
        RefreshMyHero();
    }

    void RefreshArrayList() => photoList.Fill(Team,
        static (place, heroID) => place.Fill(GameData.PlayerInfo.HeroListInfo.GetValueOrDefault(heroID)), TakeOut);

    void RefreshMyHero() => myHeroListParent.Fill(
        GameData.PlayerInfo.HeroListInfo.Values.OrderByDescending(static hero => StaticData.GetInfo<HeroInfo>(hero.heroID)!.Rarity),
        static (photo, hero) => photo.Fill(hero, isChosen: Team.Contains(hero.heroID), () => Choose(hero.heroID)));

    static void Choose(int heroID)
    {
        if (Team.Contains(heroID)) TakeOut(heroID);
        else if (Team.Contains(Nobody)) GameData.ChangeArenaHero(heroID, Team.IndexOf(Nobody));
        else UIStoreTipsPop.Say("阵容已满员\n点击下方阵容头像可以下阵");
    }

    static void TakeOut(int heroID)
    {
        if (heroID != Nobody) GameData.ChangeArenaHero(Nobody, Team.IndexOf(heroID));
    }

    void IGalleryScreen.PrepareForGallery()
    {
        GameData.ChangeArenaHero(5, 0);
        GameData.ChangeArenaHero(1, 2);
    }
}

/// <summary>A hero on the board, with what he adds to the battle power.</summary>
public sealed class HeroPhotoItem : Component
{
    [Node] ArenaHeroSlot photo;
    [Node] Node mark, tick;
    [Node] Label scoreText;

    public void Fill(HeroInfoItem hero, bool isChosen, Action tapped)
    {
        photo.Fill(hero, "Lv.");
        photo.OnClick = tapped;
        mark.Active = tick.Active = isChosen;
        scoreText.Text = PowerText(hero);
    }

    internal static string PowerText(HeroInfoItem hero) =>
        Tools.ToFormat(StaticData.GetHeroBattle(GameData.PlayerInfo.SoldierList.Values, hero.heroID, hero.Grade, hero.starLevel));
}

/// <summary>A place of the team on the stage. A tap on the hero who stands there takes him out.</summary>
public sealed class TeamPlace : Button
{
    [Node] Node filled, empty;
    [Node] Figure person;
    [Node] Label scoreText;

    public void Fill(HeroInfoItem? hero)
    {
        filled.Active = hero is not null;
        empty.Active = hero is null;
        if (hero is null) return;
        person.Drawing = StaticData.GetInfo<HeroInfo>(hero.heroID)!.PrefabName;
        scoreText.Text = HeroPhotoItem.PowerText(hero);
    }
}
