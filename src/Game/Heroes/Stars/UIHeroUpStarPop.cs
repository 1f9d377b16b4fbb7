/*
 * Shows an owned hero beside himself with one more star, and carries out the purchase. Init
 * chooses the hero, then fills the portraits and stars, the price, and the value rows, whose
 * numbers count up before their bars start to blink the gain. Everything is read through the hero
 * field, so it must be set before the other steps. A successful purchase raises the star in the
 * player's data, hides this pop-up and opens the celebration. Some tweens repeat without end and
 * are stopped in Disabled.
 */
using Shanmen.Game.Store;

namespace Shanmen.Game.Heroes;

/// <summary>Compares a hero with what one more star would make of him, and sells that star for his fragments.</summary>
public sealed class UIHeroUpStarPop : UIBase, IGalleryScreen
{
    const float CountSeconds = 0.35f, GainSeconds = 0.25f, GainBlinkSeconds = 0.65f, PaleGain = 0.2f;
    const float ArrowSeconds = 0.5f, ArrowWay = 6;

    [Node] public PriceButton upStarBtn;
    [Node] Button closeBtn, cancelBtn, questionBtn, attrubuteTips;
    [Node] SkillButton skillBtn, juejiBtn;
    [Node] HeroFrame nowPhoto, nextPhoto, costPhoto;
    [Node] Stars nowStarList, nextStarList;
    [Node] ValueRow levelCap, cooldown;
    [Node] ItemList<ValueRow> rows;
    [Node] Label debrisCount, skillOutlook;
    [Node] HeroValuesHelp tips;
    [Node] Node arrow;
    [Node] Node[] withNextStar;
    KnownHero hero;

    public KnownHero Hero => hero;

    static bool IsTaught => Guides.Runs(GuideType.HeroStarGuide);

    /// <summary>
    /// Stops at the highest star count, so for a hero with all stars both sides of the comparison
    /// are the same.
    /// </summary>
    int NextStars => Math.Min(hero.Stars + 1, HeroInfo.MostStars);

    int Cost => GameData.NextStarPrice(hero.ID) ?? 0;

    public static void Open(int heroID) => UIManager.Instance.ShowPopUp<UIHeroUpStarPop>().Init(heroID);

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        cancelBtn.Clicked += Hide;
        upStarBtn.Clicked += UpStarEvent;
        questionBtn.Clicked += QuestionEvent;
        attrubuteTips.Clicked += QuestionEvent;
        skillBtn.Clicked += SkillEvent;
        juejiBtn.Clicked += JuejiEvent;
    }

    void QuestionEvent() => tips.Active = true;

    /// <summary>
    /// The next star count is passed on as the skill level to look ahead to: a hero with 2 stars
    /// previews level 3.
    /// </summary>
    void SkillEvent() => UIHeroTrickInfoPop.OpenByUnUse(hero.ID, isJueJi: false, showLevel: NextStars);

    void JuejiEvent() => UIHeroTrickInfoPop.OpenByUnUse(hero.ID, isJueJi: true, showLevel: NextStars);

    protected override void Enabled() => arrow.Change(-ArrowWay, ArrowWay, ArrowSeconds, x => arrow.X = x).Endless(Loop.Return);

    public override void Show()
    {
        // First, because a tutorial that begins closes all pop-ups.
        EventSystem.Broadcast(Const.Event_HeroStarGuide, GuideType.HeroStarGuide);
        base.Show();
    }

    void Init(int heroID)
    {
        // The tutorial's free star goes to the tutorial's hero, whoever was shown.
        var taught = KnownHero.Of(Draws.TutorialHero);
        // The tutorial's hero is taken only while the tutorial runs, he is owned and a star is
        // still missing; otherwise it is the hero asked for.
        hero = IsTaught && taught is { IsOwned: true, HasAllStars: false } ? taught : KnownHero.Of(heroID);
        // Clears the mark of the hero really shown, which in the tutorial may differ from heroID.
        GameData.PlayerInfo.NewHeroShowRedPoint.Remove(hero.ID);
        tips.Active = false;
        ShowHero();
        ShowPrice();
        // The difference is 1, or 0 when he has all stars, so no values are asked for beyond the
        // last star.
        CountUp(StarValues.Of(hero, 0), StarValues.Of(hero, NextStars - hero.Stars));
    }

    void ShowHero()
    {
        foreach (var photo in new[] { nowPhoto, nextPhoto, costPhoto }) photo.Fill(hero.Row);
        nowPhoto.Badge = nextPhoto.Badge = Rarities.Word(hero.Row.Rarity).ToLowerInvariant();
        foreach (var part in withNextStar) part.Active = !hero.HasAllStars;
        nowStarList.Count = hero.Stars;
        nextStarList.Count = NextStars;
        nextStarList.Blink(hero.HasAllStars ? null : hero.Stars);
        var stunt = new SkillOfHero(hero, HeroSkillGenre.JueJi);
        juejiBtn.Fill(stunt.Icon, NextStars, stunt.CostAt(NextStars));
        skillBtn.Fill(new SkillOfHero(hero, HeroSkillGenre.JiNeng).Icon, NextStars);
        skillOutlook.Text = stunt.Outlook(NextStars);
    }

    void ShowPrice()
    {
        var fragments = GameData.PlayerInfo.HeroUpStarDebris.TryGet(hero.ID);
        debrisCount.Text = $"{fragments}";
        upStarBtn.Text = hero.HasAllStars ? "" : "升星";
        // The order decides: a full hero is sold out even during the tutorial, and the tutorial's
        // free star goes before any count of fragments.
        if (hero.HasAllStars) upStarBtn.ShowSoldOut("已满星");
        else if (IsTaught) upStarBtn.ShowFree();
        else upStarBtn.ShowCost("Icon/hero-fragment", $"X{Cost}", fragments >= Cost);
    }

    /// <summary>Numbers and bars run up from nothing; then each bar shows what the star would add.</summary>
    void CountUp(StarValues now, StarValues next)
    {
        Count(levelCap, share => levelCap.Fill($"{(int)(now.LevelCap * share)}", IfGained($"{(int)(next.LevelCap * share)}")));
        Count(cooldown, share => cooldown.Fill(Seconds(now, share), IfGained(Seconds(next, share))));
        rows.Fill(HeroValue.All, (row, value) =>
        {
            // The main bar runs only up to the present value. The part up to the next star's value
            // is left to ShowGain, once the count is complete.
            var filled = value.Share(now.Values, hero.Row);
            var reached = value.Share(next.Values, hero.Row);
            row.Name(value.Title, value.Icon);
            Count(row, share => row.Fill(Shown(now, share), IfGained(Shown(next, share)), filled * share))
                .OnComplete(() => ShowGain(row, filled, reached));

            string Shown(StarValues with, float share) => HeroValue.Whole(value.Of(with.Values) * share);
        });

        string IfGained(string next) => hero.HasAllStars ? "" : next;

        // Whole seconds while counting, the exact value at the end: a cooldown of 7.5 shows 6 at a
        // share of 0.9, then 7.5.
        static string Seconds(StarValues with, float share) =>
            StaticData.NumberText(share < 1 ? MathF.Floor(with.Cooldown * share) : with.Cooldown);
    }

    static Tween Count(ValueRow row, Action<float> write)
    {
        // An earlier fill may have left the endless blink on this node, so it is ended before a
        // new count starts. Writing 0 at once replaces the old numbers without waiting for the
        // tween.
        row.Node.KillTweens();
        write(0);
        return row.Node.Change(0, 1, CountSeconds, write);
    }

    static void ShowGain(ValueRow row, float filled, float reached)
    {
        var bar = row.Bar!;
        row.Node.Change(filled, reached, GainSeconds, share => bar.Next = share);
        row.Node.Change(1, PaleGain, GainBlinkSeconds, alpha => bar.Gain.Alpha = alpha).SetEase(Ease.Linear).Endless(Loop.Return);
    }

    /// <summary>
    /// The arrow and the blinking gains would otherwise go on without end. Enabled starts the arrow
    /// again, while the rows need a new Init.
    /// </summary>
    protected override void Disabled()
    {
        arrow.KillTweens();
        nextStarList.Blink(null);
        foreach (var row in rows) row.Node.KillTweens();
    }

    void UpStarEvent()
    {
        // During the tutorial the left side is false, so no fragments are used. Otherwise a failed
        // payment leaves the hero as he was and the pop-up open.
        if (!IsTaught && !GameData.UseHeroUpStarDebris(hero.ID, Cost))
        {
            UIStoreTipsPop.Say("侠客碎片不足，请去商城\n抽取侠客获得碎片");
            return;
        }
        AudioManager.Play("xk_upgrade");
        GameData.HeroStarUp(hero.ID);
        Hide();
        // KnownHero looks up its stars in the player's record at each read, so the same value
        // already has the star that HeroStarUp added.
        UIManager.Instance.ShowPopUp<UIHeroStarUpPop>().Init(hero);
    }

    double IGalleryScreen.ShowSeconds => 0.2;

    void IGalleryScreen.FillForGallery() => Init(1);

    [GalleryState]
    void TooFewFragments() => Init(5);

    [GalleryState]
    void AllStars()
    {
        // Stars are read from the player's record, so this state has to change the record itself
        // before filling.
        GameData.PlayerInfo.HeroListInfo[5].starLevel = HeroInfo.MostStars;
        Init(5);
    }
}
