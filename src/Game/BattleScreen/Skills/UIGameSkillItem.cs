using Shanmen.Game.Bars;
using Shanmen.Game.Dungeons;
using Shanmen.Game.Heroes;

namespace Shanmen.Game.Battle;

/// <summary>
/// A place for a hero's stunt in the skill bar: locked, empty, ready, cooling down or held back while the field marches on.
/// </summary>
public sealed class UIGameSkillItem : Component
{
    const float HeadScale = 0.56f;

    /// <summary>Which of a stunt's parameters is its cost in inner power.</summary>
    const int Cost = 3;

    [Node] public Button btn;
    [Node] Node ring, empty, face, jia, lockImage, level, light, black2, LockMask;
    [Node] Figure icon;
    [Node] Image black;
    [Node] Label expend, unLockText, time, lv;

    SkillInfo? skillInfo;
    string[] skillParamater = [];
    float cd, maxCD;
    bool isDis;
    int heroID, shownSeconds;
    Tween? lightTween;

    /// <summary>Holds a hero whose stunt isn't cooling down.</summary>
    public bool IsReady => skillInfo is not null && !black.Active;

    /// <summary>A tap fires the stunt now.</summary>
    public bool CanFire => skillInfo is not null && GameData.IsHaveMagic(Price) && !isDis && btn.Interactable && cd <= 0;

    int Price => Tools.ToInt(skillParamater[Cost]);

    protected override void Wake()
    {
        btn.Clicked += UseSkill;
        btn.Get<PressedManager>()!.AddPressedAction(ShowHeroSkill);
        this.ListenAlways(UpdateIcon, Const.Event_MagicChange);
        this.ListenAlways(UpdateHeroDate, Const.Event_HeroDataChange);
    }

    /// <summary>Fills the place with a hero, or with none. A cooldown belongs to the place and ends only when that is emptied.</summary>
    public void Init(HeroInfo? heroInfo, bool isLock, int unLockLevel)
    {
        skillInfo = heroInfo is { JueJiID: not 0 } ? StaticData.GetInfo<SkillInfo>(heroInfo.JueJiID) : null;
        if (heroInfo is not null && skillInfo is not null)
        {
            heroID = heroInfo.ID;
            skillParamater = StaticData.GetSkillAndJuejiParameter(heroID, skillInfo.ID, isJueJi: true, out _);
            OpenLock();
            icon.Drawing = heroInfo.PrefabName;
            icon.ShowHead(HeadScale);
            expend.Text = skillParamater[Cost];
            UpdateHeroDate();
        }
        else
        {
            heroID = 0;
            cd = 0;
            maxCD = 0;
            if (isLock) Lock(unLockLevel);
            else Vacancy();
        }
        UpdateIcon();
    }

    public void OpenLock() => ShowFace(isHero: true, isLocked: false);

    public void Lock(int unLockLevel)
    {
        ShowFace(isHero: false, isLocked: true);
        unLockText.Text = $"{unLockLevel}关解锁";
    }

    public void Vacancy() => ShowFace(isHero: false, isLocked: false);

    void ShowFace(bool isHero, bool isLocked)
    {
        ring.Active = face.Active = isHero;
        expend.Node.Parent!.Active = lv.Active = isHero;
        empty.Active = !isHero;
        jia.Active = !isHero && !isLocked;
        lockImage.Active = level.Active = isLocked;
        btn.Interactable = !isLocked;
        black.Active = isHero && cd > 0;
    }

    public void SetLockMask(bool status) => LockMask.Active = status;

    /// <summary>Holds the stunt back, or lets it go again.</summary>
    public void SetDisabled(bool disabled)
    {
        isDis = disabled;
        UpdateIcon();
    }

    /// <summary>Glows while the stunt can be used, and is dark while it is held back.</summary>
    public void UpdateIcon()
    {
        black2.Active = isDis && skillInfo is not null;
        if (CanFire) Shine();
        else CloseLight();
    }

    void Shine()
    {
        if (lightTween is not null) return;
        light.Active = true;
        light.Alpha = 0;
        lightTween = light.FadeTo(1, 0.5f).Endless(Loop.Return);
    }

    void CloseLight()
    {
        light.Active = false;
        lightTween?.Kill();
        lightTween = null;
    }

    public void UpdateHeroDate()
    {
        if (GameData.PlayerInfo.HeroListInfo.TryGetValue(heroID, out var hero)) lv.Text = $"Lv:{hero.Grade}";
    }

    /// <summary>Fires the stunt, for its cost in inner power; an empty place leads to the heroes.</summary>
    public void UseSkill()
    {
        var inDungeon = LevelManager.Instance.mode == LevelMode.Turbulent;
        if (skillInfo is null || cd > 0 || isDis)
        {
            if (!inDungeon && jia.Active) ChooseHero();
            return;
        }
        if (inDungeon && !EctypeBattleManager.Instance.isBattle) return;
        if (!GameData.UseMagicPower(Price))
        {
            Refill(inDungeon);
            return;
        }
        GameData.RecordDayRewardCount(nameof(PlayerInfo.DayReward_UseSkill));
        GameData.NowMissionCountAdd(NowMissionType.HeroSkill);
        LevelManager.Instance.UseHeroStuntAttack(heroID);
        cd = maxCD = UIGameSkillPanel.GetHeroCD(heroID, 0);
        ShowCooldown();
        UpdateIcon();
    }

    static void ChooseHero()
    {
        UIMainPanel.Instance.hero.Click();
        if (UIManager.Instance.IsShown<UIHeroPanel>() && !Guides.IsUnderWay) HeroLinks.TurnToFree();
    }

    /// <summary>Inner power is short: in the levels an aid is offered, in a dungeon none.</summary>
    static void Refill(bool inDungeon)
    {
        if (!inDungeon) UIManager.Instance.ShowPopUp<UIHelpPop>().SwichBuff(clickHero: true);
        else UIStoreTipsPop.Say("内力不足，请稍后再试");
    }

    protected override void Step()
    {
        if (cd <= 0 || skillInfo is null) return;
        cd -= App.Clock.Delta;
        ShowCooldown();
        if (cd <= 0) UpdateIcon();
    }

    void ShowCooldown()
    {
        black.Active = cd > 0;
        if (cd <= 0) return;
        black.Fill = cd / maxCD;
        var seconds = (int)cd + 1;
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        time.Text = $"{Marked.GainOnDark(seconds)}<size=24>s</size>";
    }

    /// <summary>A long press tells what the stunt does.</summary>
    void ShowHeroSkill()
    {
        // In a tutorial its page would cover the only button that can be tapped.
        if (btn.Interactable && skillInfo is not null && !Guides.IsRunning) UIHeroTrickInfoPop.OpenByUnUse(heroID, isJueJi: true);
    }
}
