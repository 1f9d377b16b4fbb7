using System.Numerics;

namespace Shanmen.Game.Heroes;

/// <summary>The first tab: one hero with his values and skills. Here pills are spent on his levels.</summary>
public sealed class HeroInfoTab : Component
{
    /// <summary>Height between two of the texts that tell what a level has brought.</summary>
    const float TipSpacing = 40;

    /// <summary>Whoever buys one level after another taps again within this time.</summary>
    const double TapSeconds = 1;

    [Node] public PriceButton heroLevelUpBtn;
    [Node] public Button heroStarUpBtn;
    [Node] public SkillButton juejiBtn;
    [Node] public HeroLineUp lineUp;
    [Node] SkillButton skillBtn, puGongBtn, beiDongBtn;
    [Node] Button leftBtn, rightBtn, moreInfoBtn, attributeBtn, unLockBtn;
    [Node] UIHeroDrag heroPos;
    [Node] ItemList<HeroAllHeroListItem> allHeroListParent;
    [Node] Node ownedGroup, lockedGroup, upLevelRedPoint, upStarRedPoint, gainTips;
    [Node] Label heroName, level;
    [Node] ValueRow attack, crit, critDamage;
    [Node] Image heroRarity;
    [Node] Stars starList;
    [Node] PowerPlate powerTextMesh;
    [Node] Effect levelUpEffect;
    /// <summary>The shown hero is at his level cap, which begins the tutorial of stars.</summary>
    bool needsStar;
    /// <summary>Skills that the last levels have raised, and whether they had been open before.</summary>
    readonly Queue<(SkillOfHero Skill, bool WasOpen)> risen = [];
    double raisedAt;

    static UIHeroPanel Panel => UIHeroPanel.Instance;

    (SkillButton Button, HeroSkillGenre Genre)[] Skills =>
    [
        (juejiBtn, HeroSkillGenre.JueJi), (skillBtn, HeroSkillGenre.JiNeng),
        (puGongBtn, HeroSkillGenre.PuGong), (beiDongBtn, HeroSkillGenre.BeiDong),
    ];

    protected override void Wake()
    {
        leftBtn.Clicked += Panel.LeftEvent;
        rightBtn.Clicked += Panel.RightEvent;
        heroLevelUpBtn.Clicked += HeroLevelUpEvent;
        heroStarUpBtn.Clicked += HeroStarUpEvent;
        moreInfoBtn.Clicked += MoreInfoEvent;
        attributeBtn.Clicked += AttributeEvent;
        unLockBtn.Clicked += UIHeroPanel.UnLockHeroEvent;
        juejiBtn.Clicked += () => UIHeroTrickInfoPop.OpenByUnUse(Panel.Current.ID, isJueJi: true);
        skillBtn.Clicked += () => UIHeroTrickInfoPop.OpenByUnUse(Panel.Current.ID, isJueJi: false);
        puGongBtn.Clicked += () => UIHeroTrickInfoPop.OpenByPuGongOrBeiDong(Panel.Current.ID, isPuGong: true);
        beiDongBtn.Clicked += () => UIHeroTrickInfoPop.OpenByPuGongOrBeiDong(Panel.Current.ID, isPuGong: false);
        this.Listen(ReLoadHeroInfo, Const.Event_HeroDataChange, Const.Event_HeroChange, Const.Event_HeroInpowerChange,
            Const.Event_RankBuffListChange);
        // The battle goes on behind the screen, and its bosses drop pills.
        this.Listen(ShowPrices, Const.Event_HeroExpBookChange, Const.Event_HeroDebirsChange);
    }

    static void HeroStarUpEvent() => UIHeroUpStarPop.Open(Panel.Current.ID);

    static void MoreInfoEvent() => UIManager.Instance.ShowPopUp<UIHeroDataPop>().Init(Panel.Current);

    static void AttributeEvent() => UIManager.Instance.ShowPopUp<UIHeroAttributePop>().Init(Panel.Current);

    /// <inheritdoc cref="UIHeroDrag.Show"/>
    public void RefreshHeroPrefab(int step)
    {
        heroPos.Show(Panel.Current, step);
        levelUpEffect.Active = false;
        ShowAllHeroList();
        lineUp.ShotDownShake();
        ReLoadHeroInfo();
    }

    void ShowAllHeroList()
    {
        var ownedFirst = KnownHero.All.OrderByDescending(static hero => hero.IsOwned);
        allHeroListParent.Fill(ownedFirst, static (tag, hero) => tag.Fill(hero, isShown: hero == Panel.Current),
            tapped: static hero => Panel.ChangeHero(hero.ID));
    }

    void ReLoadHeroInfo()
    {
        var hero = Panel.Current;
        var values = hero.Values;
        heroName.Text = hero.Row.Name;
        heroRarity.Sprite = Rarities.Badge(hero.Row.Rarity);
        starList.Count = hero.Stars;
        powerTextMesh.Set(hero.PowerWith(hero.Stars));
        ownedGroup.Active = hero.IsOwned;
        lockedGroup.Active = !hero.IsOwned;
        level.Text = $"LV.{hero.Level}";
        attack.Fill(HeroValue.Whole((float)values.attack));
        crit.Fill(HeroValue.Whole(values.crit));
        critDamage.Fill(HeroValue.Whole(values.critDamage));
        foreach (var (button, genre) in Skills) new SkillOfHero(hero, genre).ShowOn(button);
        ShowPrices();
        lineUp.BattleArray();
        needsStar = hero.IsAtLevelCap && !hero.HasAllStars;
    }

    void ShowPrices()
    {
        var hero = Panel.Current;
        var pills = GameData.PlayerInfo.HeroUpLevelDebris;
        var cost = GameData.UpLevelCost(hero.Level);
        if (hero.IsAtLevelCap)
        {
            heroLevelUpBtn.Text = hero.HasAllStars ? "已满级" : "升星突破";
            heroLevelUpBtn.ShowFinished();
        }
        else
        {
            heroLevelUpBtn.Text = "升级";
            heroLevelUpBtn.ShowCost("Icon/hero-pill", $"{pills}/{cost}", affordable: pills >= cost);
        }
        heroStarUpBtn.Caption.Text = hero.HasAllStars ? "满星" : "升星";
        heroStarUpBtn.Finished = hero.HasAllStars;
        upLevelRedPoint.Active = GameData.CalculateHeroCanUpLevel(hero.ID);
        upStarRedPoint.Active = GameData.CalculateHeroCanUpStar(hero.ID);
    }

    /// <summary>
    /// Risen skills are told when the player pauses. The tutorial of stars begins once the page has settled and they have been read.
    /// </summary>
    protected override void Step()
    {
        if ((risen.Count == 0 && !needsStar) || UIManager.Instance.IsAnyPopUpOpen) return;
        if (risen.Count > 0 && App.Clock.Time < raisedAt + TapSeconds) return;
        if (risen.TryDequeue(out var news))
        {
            UIHeroTrickInfoPop.Open(news.Skill, playerEffect: news.WasOpen);
            return;
        }
        needsStar = false;
        if (!Guides.IsFinished(GuideType.HeroStarGuide))
            EventSystem.Broadcast(Const.Event_HeroStarGuide, GuideType.HeroStarGuide);
    }

    /// <summary>Whoever has left needn't be told when he comes back.</summary>
    protected override void Disabled() => risen.Clear();

    void HeroLevelUpEvent()
    {
        var hero = Panel.Current;
        if (hero.IsAtLevelCap) UIStoreTipsPop.Say(hero.HasAllStars ? "已到最大等级" : "升星后可突破当前等级上限");
        else if (!GameData.UseHeroUpLevelDebris(GameData.UpLevelCost(hero.Level))) UIStoreTipsPop.Say("材料不足，击败bosss获得材料！");
        else
        {
            GameData.UpgradeHero(hero.ID);
            raisedAt = App.Clock.Time;
            AudioManager.Play("xk_upgrade");
            levelUpEffect.Replay();
            ShowGains(hero.Level);
            // The skill's pop-up would cover the one button that a tutorial lets the player tap.
            if (!Guides.IsRunning) TellOfRisenSkill(hero);
        }
    }

    void ShowGains(int reached)
    {
        string[] labels = ["攻击力+", "暴击率+", "蓄力速度+"];
        // Each level has gains, and quick taps would write them over each other.
        foreach (var last in gainTips.All<LevelUpTextEffect>().ToArray()) last.End();
        foreach (var (index, label) in labels.Index())
        {
            if (StaticData.GetInfo<HeroLevelData>(index + 1) is not { Interval: > 0 } growth || reached % growth.Interval != 0) continue;
            var tip = ObjectPool.Instance!.Spawn<LevelUpTextEffect>("UpLevelTips", Const.UI, gainTips)!;
            tip.Position = new Vector2(0, index * TipSpacing);
            tip.Init(label + Tools.ToPercent(growth.AddNum * 100));
        }
    }

    void TellOfRisenSkill(KnownHero hero)
    {
        HeroSkillGenre[] genres = [HeroSkillGenre.PuGong, HeroSkillGenre.BeiDong, HeroSkillGenre.JueJi, HeroSkillGenre.JiNeng];
        foreach (var genre in genres)
        {
            var skill = new SkillOfHero(hero, genre);
            var step = Array.IndexOf(skill.StepLevels, hero.Level);
            // Of the passive skill only the first step is told.
            if (step < 0 || (genre == HeroSkillGenre.BeiDong && step > 0)) continue;
            if (risen.All(news => news.Skill != skill)) risen.Enqueue((skill, hero.Level != skill.OpensWith));
            return;
        }
    }
}

/// <summary>A hero's name on a tablet: red while he is shown, grey while he isn't owned.</summary>
public sealed class HeroAllHeroListItem : Button
{
    [Node] Label heroName;
    [Node] Node mask;

    public void Fill(KnownHero hero, bool isShown)
    {
        Get<Image>()!.Sprite = isShown ? "HeroPanel/name-tag-on" : "HeroPanel/name-tag";
        heroName.Text = hero.Row.Name;
        heroName.Tone = isShown ? "title" : "ink";
        mask.Active = !hero.IsOwned && !isShown;
    }
}
