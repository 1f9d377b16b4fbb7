/*
 * Presents the hero of one lot and, if he was already owned, a second stage that turns him into
 * fragments. Open passes the lot to SetInit, which stores it, fills the screen, decides which
 * buttons show and starts the entrance. From there a button closes the screen, switches to
 * refining or leaves for the hero screens. Closing runs GoOn, which opens the next lot, the
 * summary or what else waits. The handlers read the stored lot, so SetInit has to come first.
 */
using System.Numerics;
using Shanmen.Game.Heroes;

namespace Shanmen.Game.Store;

/// <summary>The hero of a lot in the light of his rarity. One who was owned turns into fragments when he is confirmed.</summary>
public sealed class UIGetNewHeroPop : DrawPop, IGalleryScreen
{
    /// <summary>When each part arrives.</summary>
    const float ColourAt = 0.35f, BadgeAt = 0.6f, FactsAt = 0.85f;
    /// <summary>Where the confirming button stands when another is beside it.</summary>
    const float AsideX = -185;
    static readonly Color Silhouette = new(24, 14, 16);

    [Node] public Button yesBtn;
    [Node] Button upHeroBtn, exchangeYesBtn, exchangeStarBtn, allSkipBtn;
    [Node] PriceButton reGetBtn;
    [Node] SkillButton skillBtn, juejiBtn;
    [Node] Node getEquipMod, buttonMod, exchangeButtons, facts, goldRain, sparks, flash;
    [Node] Refining HorMod;
    [Node] PaperScroll scroll;
    [Node] Figure heroPos;
    [Node] Image sky, heroQuilty;
    [Node] Label title, heroName;
    [Node] Stars startListParent;
    [Node] PowerPlate powerNum;
    DrawnLot? lot;

    /// <summary>
    /// Valid once SetInit has stored a lot.
    /// </summary>
    int HeroID => lot!.Hero.ID;

    public static void Open(DrawnLot lot) => UIManager.Instance.ShowPopUp<UIGetNewHeroPop>().SetInit(lot);

    /// <summary>Shows a hero as new once more, for a tutorial that was cut off. It gives nothing.</summary>
    public static void Open(int heroID) => Open(new DrawnLot(GetHeroType.haojie, StaticData.GetInfo<HeroInfo>(heroID)!, Gain.New));

    protected override void Wake()
    {
        yesBtn.Clicked += YesEvent;
        exchangeYesBtn.Clicked += Hide;
        allSkipBtn.Clicked += AllSkipEvent;
        upHeroBtn.Clicked += OpenHeroPanel;
        exchangeStarBtn.Clicked += OpenHeroStarPanel;
        // HeroID is read at the click, so one subscription made in Wake serves whichever hero is
        // on show.
        skillBtn.Clicked += () => UIHeroTrickInfoPop.OpenByUnUse(HeroID, isJueJi: false);
        juejiBtn.Clicked += () => UIHeroTrickInfoPop.OpenByUnUse(HeroID, isJueJi: true);
    }

    protected override void Step()
    {
        // The skill is played without a loop; once it is over he goes back to standing.
        if (heroPos.Completed) heroPos.Play("Stand");
    }

    void SetInit(DrawnLot drawn)
    {
        lot = drawn;
        title.Text = drawn.Gain == Gain.New ? "新侠客" : "已拥有";
        // Comes before Arrive, which plays animations on the figure that is set here.
        GetHero(drawn.Hero);
        reGetBtn.ShowIngots(Draws.RedrawPrice(drawn.Cost));
        allSkipBtn.Active = drawn.Run is not null;

        // Only where nothing else waits to be shown, and no tutorial leads there, does it lead on to the heroes.
        var leadsOn = drawn.IsRolled && GameData.PlayerInfo.WaitingDraws.Count == 0
            && Features.IsOpen(FunctionType.Hero) && !Guides.IsRunning;
        // Whoever was owned turns into fragments first, and may gain a star from them.
        upHeroBtn.Active = leadsOn && drawn.Gain == Gain.New;
        // A hero with all his stars has nothing to gain there, so the button stays away.
        exchangeStarBtn.Active = leadsOn && !KnownHero.Of(HeroID).HasAllStars;
        // Alone the button stands at 0; beside another it moves 185 to the left.
        yesBtn.Node.X = upHeroBtn.Active ? AsideX : 0;
        exchangeYesBtn.Node.X = exchangeStarBtn.Active ? AsideX : 0;
        ShowRefining(false);
        // The power is that of level 1 with one star, even if the hero is owned and GetHero shows
        // more stars.
        Arrive(StaticData.GetHeroBattle(GameData.PlayerInfo.SoldierList.Values, HeroID, heroLv: 1, star: 1));
        // Comes after leadsOn is worked out, because that asks whether a tutorial is running and
        // advancing it may change the answer.
        Guides.Advance(GuideType.UnlockTrickGuide);
    }

    /// <summary>
    /// Prepares the figure and the sky ahead of the showing. The sky's name comes from SkyOf, as in
    /// GetHero, so both ask for the same picture.
    /// </summary>
    public static void ReadAhead(HeroInfo hero)
    {
        Rehearsal.Instance.Figure(hero.PrefabName);
        Rehearsal.Instance.Pictures(SkyOf(hero));
    }

    static string SkyOf(HeroInfo hero) => hero.Rarity == Rarities.SSR
        ? "StorePanel/hero-dawn"
        : "StorePanel/hero-dawn-" + Rarities.Word(hero.Rarity).ToLowerInvariant();

    void GetHero(HeroInfo hero)
    {
        // A hero missing from the player's list counts as having one star.
        var stars = GameData.PlayerInfo.HeroListInfo.TryGet(hero.ID)?.starLevel ?? 1;
        var stunt = StaticData.GetInfo<SkillInfo>(hero.JueJiID)!;
        sky.Sprite = SkyOf(hero);
        goldRain.Active = hero.Rarity == Rarities.SSR;
        heroPos.Drawing = hero.PrefabName;
        heroName.Text = hero.Name;
        heroQuilty.Sprite = Rarities.Badge(hero.Rarity);
        startListParent.Count = stars;
        skillBtn.Fill("HeroPanel/" + StaticData.GetInfo<Skill2Info>(hero.SkillID)!.Icon, stars);
        juejiBtn.Fill("HeroPanel/" + stunt.Icon, stars, stunt.MagicPower);
    }

    /// <summary>He stands dark against the sun, takes colour and shows his skill; then name, rarity and the rest come.</summary>
    void Arrive(BigInteger power)
    {
        AudioManager.Play("gxhd");
        FadeOut(flash);
        heroPos.Play("Stand");
        // Holds the standing pose still until the colour comes.
        heroPos.Speed = 0;
        heroPos.Tint = Silhouette;
        sparks.Active = scroll.Active = false;
        heroQuilty.Node.StampAfter(BadgeAt);
        facts.PopInAfter(FactsAt);
        powerNum.Set(0);
        // Drops the timeline of an earlier showing, whose calls could otherwise still colour this
        // hero or roll the old power.
        getEquipMod.KillTweens();
        // Colour and skill come at 0.35 seconds. The second wait is 0.85 - 0.35 = 0.5, so the
        // power starts rolling just as the facts pop in.
        getEquipMod.Sequence()
            .Wait(ColourAt).Call(() =>
            {
                heroPos.Tint = Color.White;
                heroPos.Speed = 1;
                heroPos.Play("Skill", loop: false);
                sparks.Active = scroll.Active = true;
            })
            .Wait(FactsAt - ColourAt).Call(() => powerNum.RollTo(power));
    }

    void YesEvent()
    {
        // Counted on this press or in OpenHeroPanel. The buttons of the refining stage don't count
        // the hero again.
        GameData.AddOpenHeroCount(1);
        if (lot is not { Gain: Gain.Fragments })
        {
            Hide();
            return;
        }
        title.Text = "侠客炼化";
        ShowRefining(true);
        // Passes the fragments he turns into, together with the player's stock of fragments for
        // this hero.
        HorMod.Play(lot.Goods.AsFragments().Line(), GameData.PlayerInfo.HeroUpStarDebris.TryGet(HeroID), "debrisEffect");
    }

    void ShowRefining(bool isShown)
    {
        // The stages are opposites: hiding buttonMod takes the first stage's buttons away while
        // refining is shown.
        HorMod.Active = exchangeButtons.Active = isShown;
        getEquipMod.Active = buttonMod.Active = !isShown;
    }

    void OpenHeroPanel()
    {
        GameData.AddOpenHeroCount(1);
        Leave(HeroLinks.Deploy);
    }

    void OpenHeroStarPanel() => Leave(HeroLinks.ShowStarUp);

    void Leave(Action<int> to) => GiveWayTo(() =>
    {
        // The sign-in board or the map that gave the lot would cover the hero.
        UIManager.Instance.CloseOpenPopUps();
        // HeroID is read when this callback runs, not when the button is pressed.
        to(HeroID);
    });

    protected override void GoOn()
    {
        // Skipping gives all remaining lots and sums them up. Otherwise the next lot follows, or
        // the waiting draws if there is no run or it is used up.
        if (SkipsAll && lot?.Run is { } run) UITenHeroOpenPop.Open(run.Finish());
        else Draws.GoOn(lot?.Run);
    }

    double IGalleryScreen.ShowSeconds => 1.5;

    void IGalleryScreen.FillForGallery() => Example(Rarities.SSR, Gain.New);

    [GalleryState]
    void SR() => Example(Rarities.SR, Gain.New);

    [GalleryState]
    void R() => Example(Rarities.R, Gain.Fragments);

    [GalleryState]
    void N() => Example(Rarities.N, Gain.New);

    [GalleryState]
    void Refined()
    {
        // Takes a hero the player has, so that Give can report fragments. First throws if the
        // player has none.
        SetInit(DrawnLot.Give(GetHeroType.haojie, GameData.PlayerInfo.HeroListInfo.Keys.First()));
        YesEvent();
    }

    /// <summary>
    /// Gives nothing, as the lot is built directly. IsRolled is set so that the buttons leading to
    /// the heroes can appear. A rarity without heroes makes Last throw.
    /// </summary>
    void Example(int rarity, Gain gain) =>
        SetInit(new(GetHeroType.haojie, StaticData.Rows<HeroInfo>().Last(hero => hero.Rarity == rarity), gain, IsRolled: true));
}
