namespace Shanmen.Game.Heroes;

/// <summary>All heroes by rarity: to choose one for a place in the line-up, or to turn the hero screen to one.</summary>
public sealed class UIHeroListPop : UIBase, IGalleryScreen
{
    [Node] Button closeBtn;
    [Node] Node tips;
    [Node] ItemList<HeroListPrefabItem> NParent, RParent, SRParent, SSRParent;

    /// <summary>The place that is being filled; none while the player only browses.</summary>
    int? upHeroIndex;

    public static void Open(int? place = null) => UIManager.Instance.ShowPopUp<UIHeroListPop>().Init(place);

    protected override void Wake() => closeBtn.Clicked += Hide;

    void Init(int? place)
    {
        upHeroIndex = place;
        tips.Active = place is not null;
        ShowInfoBtn(asked: null);
    }

    /// <summary>Shows all cards; only the one that was tapped has the button to its hero's page.</summary>
    void ShowInfoBtn(KnownHero? asked)
    {
        foreach (var (rarity, cards) in new[] { NParent, RParent, SRParent, SSRParent }.Index())
            cards.Fill(KnownHero.All.Where(hero => hero.Row.Rarity == rarity),
                (card, hero) => card.Fill(hero, hero == asked, tapped: () => Tap(hero), info: () => InfoEvent(hero)));
    }

    void Tap(KnownHero hero)
    {
        if (upHeroIndex is { } place) UpHeroEvent(hero, place);
        else ShowInfoBtn(hero);
    }

    void UpHeroEvent(KnownHero hero, int place)
    {
        if (!hero.IsOwned) UIStoreTipsPop.Say("尚未解锁，请去商城\n抽取英雄签/豪杰签获取侠客");
        else
        {
            InfoEvent(hero);
            HeroLineUp.UpHeroByOutSide(hero, place);
        }
    }

    void InfoEvent(KnownHero hero)
    {
        Hide();
        UIHeroPanel.Instance.ChangeHero(hero.ID);
    }

    void IGalleryScreen.FillForGallery() => Init(place: 0);

    [GalleryState]
    void Browsing()
    {
        Init(place: null);
        Tap(KnownHero.Of(1));
    }
}

/// <summary>A hero's card in the list. Once tapped, it has a button to his page.</summary>
public sealed class HeroListPrefabItem : Component
{
    [Node] HeroCard card;
    [Node] Button infoBtn;

    public void Fill(KnownHero hero, bool isAsked, Action tapped, Action info)
    {
        Node.Name = hero.Row.PrefabName;
        card.Fill(hero.Row);
        card.Selected = infoBtn.Active = isAsked;
        card.OnClick = tapped;
        infoBtn.OnClick = info;
    }
}
