namespace Shanmen.Game.Heroes;

/// <summary>The three places of the line-up, and the shield that puts the shown hero into one or takes him out.</summary>
public sealed class HeroLineUp : Component
{
    const float SwordDegrees = 45, SwingSeconds = 0.15f, SecondsBetweenSwings = 2;

    [Node] public Button enterBtn;
    [Node] public HeroSlot[] slots;
    [Node] Button cancelShakBtn;
    [Node] Node leftSword, rightSword, pointer, finger;
    [Node] Label enterText;
    [Node] Image upDown;
    bool isChoosing;

    static UIHeroPanel Panel => UIHeroPanel.Instance;

    /// <summary>Puts an owned hero into a place, and out of any other. Whoever stood there leaves the line-up.</summary>
    public static void UpHeroByOutSide(KnownHero hero, int place)
    {
        if (!hero.IsOwned) return;
        while (hero.IsInLineUp) TakeOut(hero);
        GameData.ChangeUpHero(hero.ID, place);
    }

    static void TakeOut(KnownHero hero) => GameData.ChangeUpHero(0, GameData.PlayerInfo.nowHeroID.LastIndexOf(hero.ID));

    protected override void Wake()
    {
        enterBtn.Clicked += EnterEvent;
        cancelShakBtn.Clicked += ShotDownShake;
        foreach (var slot in slots) slot.battleArray.Clicked += () => ArrayUpEvent(slot);
        this.Listen(BattleArray, Const.Event_FunctionUnlockChange, Const.Event_LevelChange);
    }

    protected override void Enabled()
    {
        finger.Position = default;
        UIFingerTips.Tap(finger);
        Later(SecondsBetweenSwings, SwordEffectPlay);
    }

    protected override void Disabled() => finger.KillTweens();

    /// <summary>Shows the line-up as it is, and what the shield would do with the shown hero.</summary>
    public void BattleArray()
    {
        var hero = Panel.Current;
        foreach (var slot in slots) slot.Fill(isChoosing);
        enterBtn.Active = hero.IsOwned && !isChoosing;
        cancelShakBtn.Active = isChoosing;
        pointer.Active = isChoosing && !Guides.IsRunning;
        pointer.Position = (slots.FirstOrDefault(static slot => slot.IsOpen && slot.HeroID == 0) ?? slots[0]).Position;

        enterText.Text = hero.IsInLineUp ? "下阵" : "上阵";
        upDown.Sprite = hero.IsInLineUp ? "HeroPanel/Text_Xiazhen" : "HeroPanel/Text_Shangzhen";
        SwordEffectStop();
        leftSword.Rotation = hero.IsInLineUp ? SwordDegrees : 0;
        rightSword.Rotation = -leftSword.Rotation;
    }

    /// <summary>Takes the shown hero out, or lets the player choose a place for him.</summary>
    public void EnterEvent()
    {
        if (Panel.Current.IsInLineUp) TakeOut(Panel.Current);
        else
        {
            isChoosing = Panel.Current.IsOwned;
            BattleArray();
        }
    }

    void ArrayUpEvent(HeroSlot slot)
    {
        ShotDownShake();
        UpHeroByOutSide(Panel.Current, slot.Index);
    }

    /// <summary>Ends the choice of a place. It holds for one hero only, so turning to another one ends it too.</summary>
    public void ShotDownShake()
    {
        isChoosing = false;
        BattleArray();
    }

    /// <summary>The shield's swords swing now and then while the shown hero isn't in the line-up.</summary>
    void SwordEffectPlay()
    {
        Later(SecondsBetweenSwings, SwordEffectPlay);
        if (Panel.Current.IsInLineUp) return;
        leftSword.TurnTo(SwordDegrees, SwingSeconds).Repeat(4, Loop.Return);
        rightSword.TurnTo(-SwordDegrees, SwingSeconds).Repeat(4, Loop.Return);
    }

    void SwordEffectStop()
    {
        leftSword.KillTweens();
        rightSword.KillTweens();
    }
}
