namespace Shanmen.Game.Store;

/// <summary>All heroes whom a pool of the pavilion can bring, and above them the one whom it features.</summary>
public sealed class UIHeroPoolPop : UIBase, IGalleryScreen
{
    /// <summary>What the panel needs around its contents.</summary>
    const float FrameHeight = 110;

    [Node] Button closeBtn;
    [Node] Node body, featured;
    [Node] Stack page;
    [Node] HeroShow limitHeroPosInList;
    [Node] Label limitNameInList;
    [Node] ItemList<PoolHeroItem> heroes;

    /// <param name="featuredHero">0 for the normal pool.</param>
    public static void Open(int featuredHero) => UIManager.Instance.ShowPopUp<UIHeroPoolPop>().LoadHeroPool(featuredHero);

    protected override void Wake() => closeBtn.Clicked += Hide;

    void LoadHeroPool(int featuredHero)
    {
        var hero = StaticData.GetInfo<HeroInfo>(featuredHero);
        featured.Active = hero is not null;
        if (hero is not null)
        {
            limitHeroPosInList.Fill(hero);
            limitNameInList.Text = hero.Name;
        }
        heroes.Fill(StaticData.Rows<HeroInfo>(), (item, row) => item.Fill(row));
        body.Size = body.Size with { Y = page.Node.Size.Y + FrameHeight };
    }

    void IGalleryScreen.FillForGallery() => LoadHeroPool(Draws.TutorialHero);

    [GalleryState]
    void Normal() => LoadHeroPool(0);
}

/// <summary>A hero's portrait, rarity and name.</summary>
public sealed class PoolHeroItem : Component
{
    [Node] HeroFrame head;
    [Node] Label heroName;

    public void Fill(HeroInfo hero)
    {
        head.Fill(hero);
        head.Badge = Rarities.Word(hero.Rarity).ToLowerInvariant();
        heroName.Text = hero.Name;
    }
}
