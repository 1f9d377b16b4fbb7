using System.Globalization;
using System.Numerics;
using Shanmen.Game.Dungeons;

namespace Shanmen.Game.Battle;

/// <summary>The skill bar below the field: gold and inner power, the heroes' stunts, two boosts and the power of all.</summary>
public sealed partial class UIGameSkillPanel : GetOjbectBace
{
    const int HighestLvForFinger = 7, MagicForFinger = 100, BlessingOfPower = (int)EctypeSkillID.TiaoXi;
    const float FingerSeconds = 5;

    [Node] public UIGameSkillItem[] skillItemList;
    [Node] public Button getGoldBtn, speedUpBtn;

    [Node(Id = "name")] Node powerName;
    /// <summary>Inner power.</summary>
    [Node] Bar progressImage;
    /// <summary>Shows in its place before the first hero.</summary>
    [Node] Node Zero;
    [Node] Label magicAddSpeedText, allPowerText, goldMultiple;
    [Node] BoostButton goldBoost, trainBoost;
    [Node] Node finger;

    int magicUpdateID = -1, fingerTask;
    float magicSeconds;

    static bool InDungeon => LevelManager.Instance.mode == LevelMode.Turbulent;

    protected override void Wake()
    {
        getGoldBtn.Clicked += () => UIManager.Instance.ShowPopUp<UIGoldSpeedUpPanel>();
        speedUpBtn.Clicked += () => UIManager.Instance.ShowPopUp<UISpeedUpPanel>();
        WakeBoosts();
        this.Listen(UpdateMagicProgress, Const.Event_MagicChange);
        this.Listen(UpdateAllPower, Const.Event_SolderGradeChange, Const.Event_SolderChange, Const.Event_TrainLevelUp,
            Const.Event_SoldierEquipUpdateAllBattle, Const.Event_RefreshTreasureAllPower, Const.Event_JibanUnlock,
            Const.Event_HeroDataChange, Const.Event_HeroInpowerChange, Const.Event_RankBuffListChange);
        this.Listen(UpdateTrick, Const.Event_HeroChange, Const.Event_GradeUpChange, Const.Event_FunctionUnlockChange,
            Const.Event_LevelChange, Const.Event_JibanUnlock);
        this.Listen(UpdateTime, Const.Event_GetGoldTimeChange, Const.Event_SpeedTimeChange, Const.Event_NewDay);
        this.Listen(UpdataMagicGetTime, Const.Event_JibanNeiLihuifuChange);
    }

    public void Show()
    {
        UpdateTime();
        UpdataMagicGetTime();
        App.Timers.AddFrameTask(UpdateFinger, 1, owner: this);
    }

    public void Hide()
    {
        App.Timers.DeleteTimeTask(magicUpdateID);
        magicUpdateID = -1;
    }

    public void UpdateUI()
    {
        UpdateMagicProgress();
        UpdateAllPower();
        UpdateTrick();
    }

    // ---- Inner power

    void UpdateMagicProgress()
    {
        var player = GameData.PlayerInfo;
        var power = InDungeon ? player.ectypeBattleData.MagicPower : player.MagicPower;
        var most = GameData.MostMagicPower;
        progressImage.Value = (float)power / most;
        progressImage.Text = $"{power}/{most}";
        UpdateFinger();
    }

    /// <summary>Inner power comes back point by point.</summary>
    void UpdataMagicGetTime()
    {
        var seconds = InDungeon ? SecondsInDungeon() : StaticData.JibanNeiLiHuiFu();
        // Heroes may be raised one level after another, and the next point must not wait for the last of them.
        if (magicUpdateID != -1 && seconds == magicSeconds) return;
        App.Timers.DeleteTimeTask(magicUpdateID);
        magicSeconds = seconds;
        magicUpdateID = App.Timers.AddTimeTask(GameData.UpdateMagicTime, seconds, count: 0, owner: this);
        magicAddSpeedText.Text = string.Create(CultureInfo.InvariantCulture, $"{seconds}秒+1内力");
    }

    static float SecondsInDungeon()
    {
        if (!EctypeSkillManager.Instance.HasTheSkill(BlessingOfPower)) return 1;
        var percentLess = Tools.ToFloat(StaticData.GetInfo<EctypeBuff>(BlessingOfPower)?.Parameter1);
        return (100 - percentLess) / 100;
    }

    /// <summary>Before the first hero there is neither inner power nor a name for it.</summary>
    public void SkillItemLock(bool status)
    {
        foreach (var item in skillItemList) item.SetLockMask(status);
        powerName.Active = magicAddSpeedText.Active = progressImage.Active = !status;
        Zero.Active = status;
    }

    // ---- The power of all

    void UpdateAllPower() =>
        TweenTools.AddNumChangeAnim(allPowerText, InDungeon ? StaticData.GetEctypeAllBattle() : StaticData.GetAllBattle());

    // ---- Stunts

    /// <summary>Fills the places with the heroes of the line-up.</summary>
    void UpdateTrick()
    {
        var player = GameData.PlayerInfo;
        IReadOnlyList<int> heroes = InDungeon ? player.ectypeBattleData.NowUpHeroID : player.nowHeroID;
        for (var i = 0; i < Math.Min(heroes.Count, skillItemList.Length); i++)
        {
            var place = i switch { 0 => FunctionType.Hero, 1 => FunctionType.HeroPos2, _ => FunctionType.HeroPos3 };
            skillItemList[i].Init(StaticData.GetInfo<HeroInfo>(heroes[i]), !Features.CanBeUsed(place),
                Features.LevelOf(place));
        }
        SkillItemLock(!Features.CanBeUsed(FunctionType.Hero));
        OpenBoosts();
    }

    /// <summary>The same as a tap on a place of the bar, counted from 0.</summary>
    public void UseStunt(int place) => skillItemList[place].UseSkill();

    /// <summary>Holds the stunts back while the field marches on.</summary>
    public void SetSkillUse(bool isUse)
    {
        foreach (var item in skillItemList) item.SetDisabled(!isUse);
    }

    /// <summary>Seconds until a hero's stunt can be used again, at his stars and some more.</summary>
    public static float GetHeroCD(int id, int offsetLevel)
    {
        const float UsualSeconds = 30;
        var stars = GameData.PlayerInfo.HeroListInfo.TryGetValue(id, out var hero) ? hero.starLevel : 1;
        if (StaticData.GetInfo<SkillInfo>(id) is not { } row) return UsualSeconds;
        return (stars + offsetLevel) switch { 1 => row.CD1, 2 => row.CD2, 3 => row.CD3, 4 => row.CD4, 5 => row.CD5, _ => UsualSeconds };
    }

    // ---- A finger for those who don't know stunts yet

    static bool NeedsFinger =>
        Features.IsOpen(FunctionType.Hero)
        && GameData.Lv <= HighestLvForFinger
        && GameData.IsHaveMagic(MagicForFinger)
        && !Guides.IsRunning
        && LevelManager.Instance.heros.Count > 0;

    void UpdateFinger()
    {
        if (!NeedsFinger)
        {
            CloseFingerAnim();
            return;
        }
        var ready = Array.FindAll(skillItemList, static item => item.IsReady);
        if (ready.Length == 0) CloseFingerAnim();
        if (ready.Length == 0 || finger.Active) return;
        StartFingerAnim(ready[App.Random.Next(ready.Length)].Node.WorldPosition, default);
        App.Timers.DeleteTimeTask(fingerTask);
        fingerTask = App.Timers.AddTimeTask(CloseFingerAnim, FingerSeconds, owner: this);
    }

    public void StartFingerAnim(Vector2 pos, Vector2 offset)
    {
        finger.Active = true;
        finger.KillTweens();
        finger.WorldPosition = pos + offset;
        UIFingerTips.Tap(finger);
    }

    public void CloseFingerAnim() => finger.Active = false;
}
