namespace Shanmen.Game.Heroes;

/// <summary>A hero's skill in detail, and the four steps by which it grows with his level.</summary>
public sealed class UIHeroTrickInfoPop : UIBase, IGalleryScreen
{
    /// <summary>Where the confirming button stands when another is beside it.</summary>
    const float AsideX = -140;

    /// <summary>The skill's level that the first step brings.</summary>
    const int FirstStep = 2;

    const float NewSkillSeconds = 0.3f;

    [Node] public Button useBtn;
    [Node] public SkillFacts facts;
    [Node] public ItemList<SkillStepRow> steps;
    [Node] Button closeBtn, placeBtn;
    [Node] Label title;
    [Node] Section stepsTitle;
    [Node] Image titleImage;
    [Node] Node unlockNewSkillEffect;
    Action? placeTrick;

    /// <param name="showLevel">A level to look ahead to; 0 shows the skill as it is.</param>
    /// <param name="playerEffect">A step has just been reached, and lights up.</param>
    public static UIHeroTrickInfoPop Open(SkillOfHero skill, int showLevel = 0, bool playerEffect = false)
    {
        var pop = UIManager.Instance.ShowPopUp<UIHeroTrickInfoPop>();
        pop.Fill(skill, showLevel, playerEffect);
        return pop;
    }

    /// <summary>Opens it on a hero's stunt attack, or else on his energy skill.</summary>
    public static UIHeroTrickInfoPop OpenByUnUse(int heroID, bool isJueJi, int showLevel = 0) =>
        Open(new(KnownHero.Of(heroID), isJueJi ? HeroSkillGenre.JueJi : HeroSkillGenre.JiNeng), showLevel);

    /// <summary>Opens it on a hero's normal attack, or else on his passive skill.</summary>
    public static void OpenByPuGongOrBeiDong(int heroID, bool isPuGong) =>
        Open(new(KnownHero.Of(heroID), isPuGong ? HeroSkillGenre.PuGong : HeroSkillGenre.BeiDong));

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        useBtn.Clicked += Hide;
        placeBtn.Clicked += UseTrick;
    }

    void Fill(SkillOfHero skill, int showLevel, bool playerEffect)
    {
        var level = showLevel == 0 ? skill.Level : showLevel;
        title.Text = skill.Kind;
        titleImage.Active = unlockNewSkillEffect.Active = false;
        facts.Fill(skill, level, isPreview: showLevel != 0);
        stepsTitle.Text = showLevel == 0 ? "随侠客等级长进" : skill.Outlook(level);
        ShowLevelBySkillGenre(skill, level);
        if (playerEffect && level >= FirstStep) steps[level - FirstStep].LightUp();
        OfferPlacing(null);
    }

    void ShowLevelBySkillGenre(SkillOfHero skill, int unlockLevel) =>
        steps.Fill(skill.StepTexts.Index(),
            (row, step) => row.Fill(step.Item, skill.StepLevels[step.Index], isReached: FirstStep + step.Index <= unlockLevel));

    /// <summary>Adds the button that puts a technique into a slot.</summary>
    public void OfferPlacing(Action? place)
    {
        placeBtn.Active = place is not null;
        placeTrick = place;
        useBtn.Node.X = place is null ? 0 : AsideX;
    }

    public void UseTrick()
    {
        Hide();
        placeTrick?.Invoke();
    }

    double IGalleryScreen.ShowSeconds => 0.7;

    void IGalleryScreen.FillForGallery() => Example(HeroSkillGenre.JueJi);

    [GalleryState]
    void NormalAttack() => Example(HeroSkillGenre.PuGong);

    [GalleryState]
    void Passive() => Example(HeroSkillGenre.BeiDong);

    [GalleryState]
    void Preview() => Fill(new(KnownHero.Of(1), HeroSkillGenre.JiNeng), showLevel: 3, playerEffect: false);

    void Example(HeroSkillGenre genre) => Fill(new(KnownHero.Of(5), genre), showLevel: 0, playerEffect: true);

    // ---- Nothing in the game calls these.

    /// <summary>Does nothing: a technique leaves its slot only for another one.</summary>
    public static void DisTrick() { }

    /// <summary>Puts a picture in place of the title, until the next skill is shown.</summary>
    public void SetTitleImage(string name)
    {
        title.Text = "";
        titleImage.Sprite = "HeroPanel/" + name;
        titleImage.Active = true;
    }

    /// <summary>A short flash for a skill that has just opened. The steps light up instead, so no page asks for it.</summary>
    public void ShowNewSkillEffect()
    {
        unlockNewSkillEffect.Active = true;
        Later(NewSkillSeconds, () => unlockNewSkillEffect.Active = false);
    }
}

/// <summary>What a level of a skill adds, and the hero's level that brings it.</summary>
public sealed class SkillStepRow : Component
{
    const float LightAfterSeconds = 0.5f, PulseSeconds = 0.4f;

    [Node] Label gainText, levelText;
    [Node] Node padlock, reachedMark, unlockEffect;

    public void Fill(string gain, int heroLevel, bool isReached)
    {
        gainText.Text = gain;
        gainText.Tone = isReached ? "gain" : "label";
        levelText.Text = $"解锁等级：{heroLevel}";
        padlock.Active = !isReached;
        reachedMark.Active = isReached;
        unlockEffect.KillTweens();
        unlockEffect.Alpha = 0;
    }

    public void LightUp() => unlockEffect.FadeTo(1, PulseSeconds).Delay(LightAfterSeconds).Repeat(5, Loop.Return);
}
