using System.Numerics;
using Shanmen.Game.Bars;
using Shanmen.Game.Battle;
using Shanmen.Game.BattleScreen;
using Shanmen.Game.Soldiers;
using Shanmen.Game.Store;
using Shanmen.Game.Tutorial;

namespace Shanmen.Game.Dungeons;

/// <summary>The dungeons' page: the school's gate while no run is on, and the trail during one. Leaving it never ends a run.</summary>
public sealed class UIEctypePanel : UIBase, IGalleryScreen
{
    const float SlideSeconds = 0.5f, CloudSeconds = 3, PrayerAfter = 2, AutoFightAfter = 1;

    /// <summary>From this step on the tutorial waits for the player's return from the first point.</summary>
    const int TutorialReturnStep = 19;

    static readonly Vector2 BottomSinks = new(0, -383), BannerSlides = new(130, 0), FingerOnFight = new(48, -70);

    [Node] public Button goBtn, fightBtn, storeBtn;
    [Node] Button closeBtn, giveUpBtn, moreInfoBtn, plantBtn, dayRewordBtn, treasureBtn, reviewBlessBtn, paryBtn, riceBtn;
    [Node] Button levelBtn, closeDropdownBtn;
    [Node] Node readyUI, fightUI, readyBottomUI, readyRightUI, maskBtn, LockMask;
    [Node] Node dayRewordRedPoint, levelMainRewordRedPoint, treasureRedPoint;
    [Node] UIEctypeHeroRewardPanel EctypeHeroRewardPanel;
    [Node] DungeonTrail trail;
    [Node] DungeonDayBar dayBar;
    [Node] ItemList<DifficultyChoice> levelBtnParent;
    [Node] ItemList<DungeonPrize> levelChests;
    [Node] Image nowLevelIcon, runBadge;
    [Node] Label nowLevelText, riceCountText, difficulty, lockText;
    [Node] Effect yun;

    /// <summary>The difficulty whose chests are shown.</summary>
    int nowLevel;
    int autoFightTimeID, prayerTimeID;

    public static UIEctypePanel Instance => UIManager.Instance.GetBase<UIEctypePanel>()!;

    static IEnumerable<int> Levels => Enumerable.Range(0, DungeonRun.Difficulties);

    public static void Open() => UIMainPanel.Instance.OpenEctype();

    protected override void Wake()
    {
        Opens<UIEctypeGradeSelectPop>(goBtn);
        Opens<UIEctypeGiveUpPop>(giveUpBtn);
        Opens<UIEctypeGiveUpPop>(closeBtn);
        Opens<UITurbulentRulePop>(moreInfoBtn);
        Opens<UITurbulentBlessPop>(paryBtn);
        Opens<UIProvisionsPop>(riceBtn);
        Opens<UIEctypeRewordPop>(dayRewordBtn);
        fightBtn.Clicked += FightEvent;
        levelBtn.Clicked += LevelEvent;
        closeDropdownBtn.Clicked += () => closeDropdownBtn.Active = false;
        storeBtn.Clicked += StoreEvent;
        reviewBlessBtn.Clicked += static () => UIEctypeBlessReviewPop.Open(DungeonRun.Record.EctypeNowBlessList);
        treasureBtn.Clicked += TreasureBtnEvent;
        plantBtn.Clicked += PlantEvent;
        Listen(RefreshCounters, Const.Event_EctypeRiceChange, Const.Event_EctypeDayRewordChange, Const.Event_EctypeLevelRewordRedPoint,
            Const.Event_TreasureDebirsChange, Const.Event_EctypeMoneyChange);
        App.Timers.AddTimeTask(DungeonRun.RenewDay, 1, count: 0, owner: this);
        UISkinShopPop.ReadAhead();
        EventSystem.Broadcast(Const.Event_UnlockRishGuide, GuideType.UnlockRishGuide);
    }

    static void Opens<T>(Button button) where T : UIBase => button.Clicked += static () => UIManager.Instance.ShowPopUp<T>();

    public override void Show()
    {
        base.Show();
        UIGamePanel.Instance.Switch2Ectype(true);
        UIMainPanel.ShowBars();
        GameData.FixedOldPlayerBugs();
        DungeonRun.RenewDay();
        maskBtn.Active = yun.Active = false;
        ChangeLevel(Math.Max(0, DungeonRun.Level));
        if (DungeonRun.IsOn) SetToFightState();
        else SetToReadyState();
        dayBar.Init();
        if (GuideManager.Step >= TutorialReturnStep) GuideManager.Advance(GuideType.UnlockRishGuide);
    }

    /// <summary>The player goes elsewhere, and the field back to the levels.</summary>
    public override void Hide()
    {
        HideEctype();
        if (LevelManager.Instance.mode == LevelMode.Turbulent) LevelManager.Instance.Cut(LevelMode.Level);
        else UIGamePanel.Instance.Switch2Ectype(false);
    }

    /// <summary>Makes way for the fight of a point.</summary>
    public void HideEctype()
    {
        base.Hide();
        StopWalking();
        readyBottomUI.KillTweens();
        readyRightUI.KillTweens();
        // Above another page the prayer could cover what that page's tutorial points at.
        App.Timers.DeleteTimeTask(prayerTimeID);
    }

    void RefreshCounters()
    {
        riceCountText.Text = $"{DungeonRun.Record.EctypeRice}";
        dayRewordRedPoint.Active = Levels.Any(static level => Prizes.DayChestState(level) == PrizeState.Due);
        levelMainRewordRedPoint.Active = Levels.Any(Prizes.HasLevelChest);
        levelChests.Fill(Enumerable.Range(0, Prizes.ChestsOfALevel),
            (prize, chest) => prize.Fill(Prizes.PictureOf(Prizes.LevelChest(nowLevel, chest)), $"{Prizes.PointsFor(nowLevel, chest)}个据点",
                Prizes.LevelChestState(nowLevel, chest)),
            tapped: chest => Prizes.TakeLevelChest(nowLevel, chest));
        LockMask.Active = !GuideManager.IsFinishGuide(GuideType.UnlockTreasureGuide);
        lockText.Text = UIFunctionNotice.GetUnlockModuleLevel(FunctionType.Drill) + "关解锁";
        treasureRedPoint.Active = !LockMask.Active && TreasureCtro.HasTreasureCanUpLevel();
    }

    // ---- At the gate

    void SetToReadyState()
    {
        readyUI.Active = EctypeHeroRewardPanel.Active = true;
        fightUI.Active = false;
        readyBottomUI.Anchored = readyRightUI.Anchored = Vector2.Zero;
        EctypeHeroRewardPanel.Init();
    }

    void LevelEvent()
    {
        closeDropdownBtn.Active = true;
        levelBtnParent.Fill(Levels.Reverse(), (choice, level) => choice.Fill(level, level == nowLevel), tapped: level => Choose(level));
    }

    bool Choose(int level)
    {
        if (level > DungeonRun.HighestOpen) UIStoreTipsPop.Say("尚未解锁该难度！");
        else ChangeLevel(level);
        return nowLevel == level;
    }

    void ChangeLevel(int level)
    {
        nowLevel = level;
        nowLevelIcon.Sprite = runBadge.Sprite = DungeonRun.BadgeOf(level);
        nowLevelText.Text = DungeonRun.NameOf(level);
        difficulty.Text = "当前难度:" + DungeonRun.NameOf(level);
        closeDropdownBtn.Active = false;
        RefreshCounters();
    }

    /// <summary>Sets out, if the difficulty is open and the rations reach.</summary>
    public void SelectLevelEnter(int level)
    {
        if (DungeonRun.IsOn || !Choose(level)) return;
        if (DungeonRun.Record.EctypeRice < GameData.RiceOfARun)
        {
            UIManager.Instance.ShowPopUp<UIProvisionsPop>();
            return;
        }
        DungeonRun.Begin(level);
        UIStoreTipsPop.Say($"消耗{GameData.RiceOfARun}粮草");
        maskBtn.Active = yun.Active = true;
        yun.Restart();
        App.Timers.AddTimeTask(() => yun.Active = false, CloudSeconds, owner: this);
        EctypeHeroRewardPanel.Active = false;
        readyBottomUI.MoveAnchoredTo(BottomSinks, SlideSeconds);
        readyRightUI.MoveAnchoredTo(BannerSlides, SlideSeconds).OnComplete(() =>
        {
            SetToFightState();
            prayerTimeID = App.Timers.AddTimeTask(OfferPrayer, PrayerAfter, owner: this);
        });
    }

    static void OfferPrayer()
    {
        if (DungeonRun.IsOn && DungeonRun.Record.BlessType == BlessType.NoBless) UIManager.Instance.ShowPopUp<UITurbulentBlessPop>();
    }

    // ---- On the trail

    void SetToFightState()
    {
        readyUI.Active = maskBtn.Active = false;
        fightUI.Active = true;
        trail.RefreshMapUI();
    }

    void FightEvent()
    {
        StopWalking();
        maskBtn.Active = true;
        trail.WalkOn(() =>
        {
            maskBtn.Active = false;
            UIManager.Instance.ShowPopUp<UIEctypeBlessPop>();
        });
    }

    /// <summary>A player who has let the result close by itself walks on without being asked.</summary>
    public void OpenAutoFight()
    {
        if (DungeonRun.IsOn) autoFightTimeID = App.Timers.AddTimeTask(fightBtn.Click, AutoFightAfter, owner: this);
    }

    public void PointAtFight() => FingerGuide.Instance.SetGuide(fightBtn, FingerOnFight);

    void StopWalking()
    {
        App.Timers.DeleteTimeTask(autoFightTimeID);
        trail.Stop();
    }

    /// <summary>Ends the run between two points.</summary>
    public void GiveUpEctype()
    {
        StopWalking();
        GameData.RefreshEctypeData((EctypeLevel)DungeonRun.Level);
        Show();
        UIEctypeResultPop.Open(cleared: null);
    }

    // ---- Ways to other pages

    public static void StoreEvent() => UISkinShopPop.Open();

    void TreasureBtnEvent()
    {
        UIMainPanel.Instance.OpenDrill();
        UITrainPanel.OpenTreasurePanel();
    }

    static void PlantEvent()
    {
        if (GameData.PlayerInfo.MaxSoldierList.Values.FirstOrDefault() is not { } first)
        {
            UIStoreTipsPop.Say("没有解锁任何弟子");
            return;
        }
        var kind = StaticData.GetInfo<OccupationInfo>(first.ID)!;
        UISoldierPanel.Open(kind, StaticData.GetSoldierGradeInfo(first.ID, first.Grade)).AddHideAction(Open);
    }

    // ---- Gallery

    void IGalleryScreen.PrepareForGallery()
    {
        DungeonRun.RenewDay();
        GameData.ChangeEctypePoint(EctypeLevel.Easy, DungeonRun.PlacesOf(0).Count);
        GameData.ChangeEctypeUnLockLevel((int)EctypeLevel.Elite);
        GameData.EctypeRewordIsGet(EctypeLevel.Easy, 0);
        GameData.RecordEctypeOccupyRewardGet(0);
        DungeonRun.Record.OccupyNum = 6;
    }

    [GalleryState]
    void Difficulties() => LevelEvent();

    [GalleryState]
    void SettingOut() => SelectLevelEnter(0);

    [GalleryState]
    void Run()
    {
        DungeonRun.Begin((int)EctypeLevel.Elite);
        GameData.ChangeEctypePoint(EctypeLevel.Elite, 2);
        Show();
        FightEvent();
    }
}

/// <summary>A difficulty in the list above the signboard.</summary>
public sealed class DifficultyChoice : Button
{
    [Node] Image badge;
    [Node] Label levelName;
    [Node] Node locked, levelRewordRedPoint;

    public void Fill(int level, bool isChosen)
    {
        badge.Sprite = DungeonRun.BadgeOf(level);
        levelName.Text = DungeonRun.NameOf(level);
        Selected = isChosen;
        badge.Node.Grey = locked.Active = level > DungeonRun.HighestOpen;
        levelRewordRedPoint.Active = Prizes.HasLevelChest(level);
    }
}
