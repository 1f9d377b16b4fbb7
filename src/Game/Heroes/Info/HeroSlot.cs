namespace Shanmen.Game.Heroes;

/// <summary>One place of the line-up: locked, empty, or with its hero. A green arrow tells that a skill of his gains there.</summary>
public sealed class HeroSlot : Component
{
    const float ShakeDegrees = 1.6f, ShakeSeconds = 0.06f, BobHeight = 10, BobSeconds = 0.5f;

    /// <summary>Lies over the place while one is chosen.</summary>
    [Node] public Button battleArray;
    [Node] Button upHeroBtn, lockBtn, skillTips;
    [Node] HeroFrame photoBtn;
    [Node] Node body, terrainMark;
    [Node] Label lockText, offerText, energyText;
    [Node] Stars starList;

    /// <summary>Its place in the line-up, from 0.</summary>
    public int Index { get; set; }

    /// <summary>0 while it is empty.</summary>
    public int HeroID => GameData.PlayerInfo.nowHeroID[Index];

    public bool IsOpen => Index == 0 || Features.CanBeUsed(Feature);

    FunctionType Feature => Index == 1 ? FunctionType.HeroPos2 : FunctionType.HeroPos3;

    protected override void Wake()
    {
        upHeroBtn.Clicked += UpHeroEvent;
        DrawnAhead.Behind<UIHeroListPop>(upHeroBtn);
        photoBtn.Clicked += PhotoEvent;
        lockBtn.Clicked += LockEvent;
        skillTips.Clicked += ClickTips;
    }

    void UpHeroEvent() => UIHeroListPop.Open(Index);

    void PhotoEvent() => UIHeroPanel.Instance.ChangeNowIndex(HeroID);

    void LockEvent() => UIStoreTipsPop.Say($"到达{Features.LevelOf(Feature)}级解锁");

    protected override void Enabled() => terrainMark.Change(0, BobHeight, BobSeconds, y => terrainMark.Y = y).Endless(Loop.Return);

    protected override void Disabled()
    {
        terrainMark.KillTweens();
        body.KillTweens();
    }

    public void Fill(bool isChoosing)
    {
        lockBtn.Active = !IsOpen;
        upHeroBtn.Active = IsOpen;
        lockText.Text = Features.LockText(Feature);
        photoBtn.Active = HeroID != 0;
        terrainMark.Active = false;
        if (HeroID != 0) ShowHero(KnownHero.Of(HeroID));
        ChangeOrUp(isChoosing);
    }

    /// <summary>While a place is chosen, an open one shakes and says what a tap would do.</summary>
    void ChangeOrUp(bool isChoosing)
    {
        battleArray.Active = isChoosing && IsOpen;
        offerText.Text = HeroID == 0 ? "上阵" : "替换";
        body.KillTweens();
        body.Rotation = battleArray.Active ? -ShakeDegrees : 0;
        if (battleArray.Active) body.TurnTo(ShakeDegrees, ShakeSeconds).Endless(Loop.Return);
    }

    void ShowHero(KnownHero hero)
    {
        var stunt = new SkillOfHero(hero, HeroSkillGenre.JueJi);
        var skill = new SkillOfHero(hero, HeroSkillGenre.JiNeng);
        photoBtn.Fill(hero.Row);
        starList.Count = hero.Stars;
        energyText.Text = $"{stunt.CostAt(stunt.Level)}";
        terrainMark.Active = stunt.RaisedByPlace != 0 || (skill.IsOpen && skill.RaisedByPlace != 0);
    }

    /// <summary>Tells where its hero's stunt attack gains; an empty place speaks of the shown hero.</summary>
    void ClickTips()
    {
        var hero = HeroID == 0 ? UIHeroPanel.Instance.Current : KnownHero.Of(HeroID);
        var text = new SkillOfHero(hero, HeroSkillGenre.JueJi).TerrainText(Marked.GainOnDark);
        UIManager.Instance.ShowPopUp<UIHeroSkillTipsPop>().Init("地势效果", "侠客绝技:\n" + text);
    }
}
