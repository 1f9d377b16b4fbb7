namespace Shanmen.Game.Arena;

/// <summary>The arena's own team of heroes: three places below, and above them all whom the player owns, the rarest first.</summary>
public sealed class UIRankChangeHero : UIBase, IGalleryScreen
{
    const int Nobody = 0;

    [Node] Button closeBtn;
    [Node] ItemList<OneQualityItem> myHeroListParent;
    [Node] ItemList<HeroPhotoItem> photoList;

    static List<int> Team => GameData.PlayerInfo.ArenaInfo.nowHeroID;

    public static void Open() => UIManager.Instance.ShowPopUp<UIRankChangeHero>();

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        Listen(Refresh, Const.Event_ChallengesHeroChange);
    }

    public override void Refresh()
    {
        RefreshArrayList();
        RefreshMyHero();
    }

    void RefreshArrayList() => photoList.Fill(Team, ShowPlace);

    static void ShowPlace(HeroPhotoItem photo, int heroID) =>
        photo.RefreshOnePhoto(GameData.PlayerInfo.HeroListInfo.GetValueOrDefault(heroID), isMarked: false, () => TakeOut(heroID));

    void RefreshMyHero()
    {
        var byRarity = GameData.PlayerInfo.HeroListInfo.Values.GroupBy(static hero => StaticData.GetInfo<HeroInfo>(hero.heroID)!.Rarity);
        myHeroListParent.Fill(byRarity.OrderByDescending(static group => group.Key), static (entry, group) => entry.Fill(group, ShowOwned));
    }

    static void ShowOwned(HeroPhotoItem photo, HeroInfoItem hero) =>
        photo.RefreshOnePhoto(hero, isMarked: Team.Contains(hero.heroID), () => Choose(hero.heroID));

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

/// <summary>The player's heroes of one rarity.</summary>
public sealed class OneQualityItem : Component
{
    [Node] Image badge;
    [Node] ItemList<HeroPhotoItem> list;

    public void Fill(IGrouping<int, HeroInfoItem> heroes, Action<HeroPhotoItem, HeroInfoItem> fill)
    {
        badge.Sprite = Rarities.Badge(heroes.Key);
        list.Fill(heroes, fill);
    }
}

/// <summary>A hero with what he adds to the battle power, or an empty place of the team.</summary>
public sealed class HeroPhotoItem : Component
{
    [Node] ArenaHeroSlot photo;
    [Node] Node mask, score, noHero;
    [Node] Label scoreText;

    public void RefreshOnePhoto(HeroInfoItem? hero, bool isMarked, Action tapped)
    {
        photo.Fill(hero, "Lv.");
        photo.OnClick = tapped;
        mask.Active = isMarked;
        score.Active = hero is not null;
        noHero.Active = hero is null;
        if (hero is null) return;
        var soldiers = GameData.PlayerInfo.SoldierList.Values;
        scoreText.Text = Tools.ToFormat(StaticData.GetHeroBattle(soldiers, hero.heroID, hero.Grade, hero.starLevel));
    }
}
