/*
 * Runs the dungeons' page in two states: the gate, where a difficulty is chosen and its chests are
 * taken, and the trail, where the hero walks to the next point. Show picks the state from
 * DungeonRun.IsOn. SelectLevelEnter begins a run and passes through GoEvent and LeaveGate to the
 * trail, where FightEvent starts the walk that ends at the blessings. Walks and offers come with a
 * delay, so next and isPrayerDue keep what is pending, and StopWalking has to come before the page
 * is hidden or the run ended.
 */
using System.Numerics;
using Shanmen.Game.Bars;
using Shanmen.Game.Battle;
using Shanmen.Game.Soldiers;
using Shanmen.Game.Store;
using Shanmen.Game.Tutorial;

namespace Shanmen.Game.Dungeons;

/// <summary>The dungeons' page: the school's gate while no run is on, and the trail during one. Leaving it never ends a run.</summary>
public sealed class UIEctypePanel : UIBase, IGalleryScreen
{
    const float SlideSeconds = 0.5f, CloudSeconds = 3, PrayerAfter = 2, AutoFightAfter = 1;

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
    /// <summary>The hero is about to walk on, or has arrived and waits for the player to look.</summary>
    Routine? next;
    /// <summary>The run that is on has yet to begin with the offer of a prayer.</summary>
    bool isPrayerDue;

    public static UIEctypePanel Instance => UIManager.Instance.GetBase<UIEctypePanel>()!;

    static IEnumerable<int> Levels => Enumerable.Range(0, DungeonRun.Difficulties);

    public static void Open() => UIMainPanel.Instance.OpenEctype();

    protected override void Wake()
    {
        Opens<UIEctypeGradeSelectPop>(goBtn);
        Opens<UITurbulentRulePop>(moreInfoBtn);
        Opens<UITurbulentBlessPop>(paryBtn);
        Opens<UIProvisionsPop>(riceBtn);
        Opens<UIEctypeRewordPop>(dayRewordBtn);
        giveUpBtn.Clicked += GiveUpEctype;
        closeBtn.Clicked += GiveUpEctype;
        fightBtn.Clicked += FightEvent;
        levelBtn.Clicked += LevelEvent;
        closeDropdownBtn.Clicked += CloseDropdownEvent;
        storeBtn.Clicked += StoreEvent;
        reviewBlessBtn.Clicked += reviewBlessEvent;
        treasureBtn.Clicked += TreasureBtnEvent;
        plantBtn.Clicked += PlantEvent;
        Listen(RefreshFood, Const.Event_EctypeRiceChange);
        Listen(RefreshDayRewordRedPoint, Const.Event_EctypeDayRewordChange);
        Listen(RefreshLevelRewordRedPoint, Const.Event_EctypeLevelRewordRedPoint);
        Listen(RefreshTreasureRedPoint, Const.Event_TreasureDebirsChange, Const.Event_EctypeMoneyChange);
        ListenAlways(DungeonRun.RefreshRice, Const.Event_NewDay);
        UISkinShopPop.ReadAhead();
        UIEctypeGradeSelectPop.ReadAhead();
        EventSystem.Broadcast(Const.Event_UnlockRishGuide, GuideType.UnlockRishGuide);
    }

    static void Opens<T>(Button button) where T : UIBase => button.Clicked += static () => UIManager.Instance.ShowPopUp<T>();

    public override void Show()
    {
        base.Show();
        UIGamePanel.Instance.Switch2Ectype(true);
        UIMainPanel.ShowBars();
        GameData.FixedOldPlayerBugs();
        // Brings the rations up to date before RefreshFood writes them below.
        DungeonRun.RefreshRice();
        // LeaveGate and FightEvent put the mask on, and a page hidden before the slide or walk is
        // over would keep it, so Show starts without it.
        maskBtn.Active = yun.Active = false;
        // A Level below 0 becomes 0, since the pictures and chests need a real difficulty. This
        // also refreshes the level chests, which is why they are missing from the calls below.
        ChangeLevel(Math.Max(0, DungeonRun.Level));
        if (DungeonRun.IsOn) SetToFightState();
        else SetToReadyState();
        RefreshFood();
        RefreshDayRewordRedPoint();
        // Must come before RefreshTreasureRedPoint, which reads LockMask to keep the point off a
        // locked button.
        RefreshTreasureLock();
        RefreshTreasureRedPoint();
        dayBar.Init();
    }

    /// <summary>
    /// Joins two steps that are also used apart: HideEctype alone makes way for a fight and leaves
    /// the field as it is, and CloseEvent uses LeaveEctype alone.
    /// </summary>
    public override void Hide()
    {
        HideEctype();
        LeaveEctype();
    }

    /// <summary>Leaves the dungeons for another page.</summary>
    /// <param name="open">The button of the module bar that leads there.</param>
    public static void CloseEvent(Action<UIMainPanel> open)
    {
        LeaveEctype();
        UIMainPanel.ShowBars();
        open(UIMainPanel.Instance);
    }

    /// <summary>The field goes back to the levels.</summary>
    static void LeaveEctype()
    {
        // In Turbulent mode the level manager itself has to be cut back to the levels; otherwise
        // it is enough to undo the switch that Show made.
        if (LevelManager.Instance.mode == LevelMode.Turbulent) LevelManager.Instance.Cut(LevelMode.Level);
        else UIGamePanel.Instance.Switch2Ectype(false);
    }

    /// <summary>Makes way for the fight of a point.</summary>
    public void HideEctype()
    {
        base.Hide();
        StopWalking();
        // The second slide would otherwise go on to SetToFightState on a hidden page.
        readyBottomUI.KillTweens();
        readyRightUI.KillTweens();
    }

    void RefreshFood() => riceCountText.Text = $"{DungeonRun.Record.EctypeRice}";

    void RefreshDayRewordRedPoint() => dayRewordRedPoint.Active = Levels.Any(static level => Prizes.DayChestState(level) == PrizeState.Due);

    /// <summary>Also shows the three chests of the chosen difficulty.</summary>
    void RefreshLevelRewordRedPoint()
    {
        // The red point looks at all difficulties, the chests below only at nowLevel.
        levelMainRewordRedPoint.Active = Levels.Any(Prizes.HasLevelChest);
        var chests = Enumerable.Range(0, Prizes.ChestsOfALevel);
        levelChests.Fill(chests, ShowChest, tapped: chest => Prizes.TakeLevelChest(nowLevel, chest));
    }

    void ShowChest(DungeonPrize prize, int chest)
    {
        var picture = Prizes.PictureOf(Prizes.LevelChest(nowLevel, chest));
        prize.Fill(picture, $"{Prizes.PointsFor(nowLevel, chest)}个据点", Prizes.LevelChestState(nowLevel, chest));
    }

    void RefreshTreasureLock()
    {
        LockMask.Active = !Guides.IsFinished(GuideType.UnlockTreasureGuide);
        lockText.Text = Features.LockText(FunctionType.Things);
    }

    void RefreshTreasureRedPoint() => treasureRedPoint.Active = !LockMask.Active && TreasureCtro.HasTreasureCanUpLevel();

    // ---- At the gate

    void SetToReadyState()
    {
        readyUI.Active = EctypeHeroRewardPanel.Active = true;
        fightUI.Active = false;
        // LeaveGate has moved both parts away, so they are put back in place for the next time at
        // the gate.
        readyBottomUI.Anchored = readyRightUI.Anchored = Vector2.Zero;
        EctypeHeroRewardPanel.Init();
    }

    void LevelEvent()
    {
        closeDropdownBtn.Active = true;
        // The hardest comes first. A tap passes the level itself and not its place in the list, so
        // the reversed order doesn't matter to DropdownBtnEvent.
        levelBtnParent.Fill(Levels.Reverse(), (choice, level) => choice.Fill(level, level == nowLevel), tapped: DropdownBtnEvent);
    }

    void CloseDropdownEvent() => closeDropdownBtn.Active = false;

    /// <summary>
    /// A locked level leaves nowLevel as it was, and SelectLevelEnter relies on that.
    /// </summary>
    void DropdownBtnEvent(int level)
    {
        if (level > DungeonRun.GetNowMaxLevel()) UIStoreTipsPop.Say("尚未解锁该难度！");
        else ChangeLevel(level);
    }

    void ChangeLevel(int level)
    {
        // Set first, because RefreshLevelRewordRedPoint at the end draws the chests of nowLevel.
        nowLevel = level;
        nowLevelIcon.Sprite = runBadge.Sprite = DungeonRun.GetSprite(level);
        nowLevelText.Text = DungeonRun.GetEctypeLevelStr(level);
        difficulty.Text = "当前难度:" + DungeonRun.GetEctypeLevelStr(level);
        CloseDropdownEvent();
        RefreshLevelRewordRedPoint();
    }

    /// <summary>Sets out, if the difficulty is open and there are enough rations.</summary>
    public void SelectLevelEnter(int level)
    {
        // Going on would begin a second run over the one that is on.
        if (DungeonRun.IsOn) return;
        DropdownBtnEvent(level);
        // A difference means that the level was refused. With 1 chosen and 3 locked, nowLevel
        // stays 1 and nobody sets out.
        if (nowLevel == level) GoEvent();
    }

    void GoEvent()
    {
        // Nothing has begun yet at this point, so a player who buys rations has to enter again.
        if (!DungeonRun.HasRations)
        {
            UIManager.Instance.ShowPopUp<UIProvisionsPop>();
            return;
        }
        DungeonRun.Begin(nowLevel);
        // A player who sets out before the tutorial needs none, and it can't begin during a run.
        if (!DungeonRun.IsLearnt && !Guides.Runs(GuideType.UnlockRishGuide)) GuideManager.AheadFinishGuid(GuideType.UnlockRishGuide);
        // Set before LeaveGate, as SetToFightState reads it. It holds until OfferPrayer runs, so
        // if the page is left during the wait, the next Show of the trail plans the offer again.
        isPrayerDue = true;
        UIStoreTipsPop.Say($"消耗{GameData.RiceOfARun}粮草");
        LeaveGate();
    }

    /// <summary>Clouds close over the gate while its parts slide away, and open on the trail.</summary>
    void LeaveGate()
    {
        maskBtn.Active = true;
        yun.Replay();
        // The clouds stay for 3 seconds and the slides take 0.5, so the trail replaces the gate
        // while they still play.
        App.Timers.AddTimeTask(() => yun.Active = false, CloudSeconds, owner: this);
        EctypeHeroRewardPanel.Active = false;
        readyBottomUI.MoveAnchoredTo(BottomSinks, SlideSeconds);
        // Both slides take equally long, so only this one needs to carry the change to the trail.
        readyRightUI.MoveAnchoredTo(BannerSlides, SlideSeconds).OnComplete(SetToFightState);
    }

    void OfferPrayer()
    {
        isPrayerDue = false;
        // Two seconds have passed since this was planned, in which the run may have ended or a
        // blessing may have been received.
        if (DungeonRun.IsOn && DungeonRun.Record.BlessType == BlessType.NoBless) UIManager.Instance.ShowPopUp<UITurbulentBlessPop>();
    }

    // ---- On the trail

    void SetToFightState()
    {
        readyUI.Active = maskBtn.Active = false;
        fightUI.Active = true;
        trail.RefreshMapUI();
        if (isPrayerDue) this.LaterInFront(PrayerAfter, OfferPrayer);
    }

    void FightEvent()
    {
        // A player may press the button while OpenAutoFight is still waiting to do so; without
        // this the walk would be started twice.
        StopWalking();
        maskBtn.Active = true;
        // The mask stays on during the walk and is taken off by OpenShrine, or by the next Show if
        // the walk is broken off.
        trail.WalkOn(() => next = this.LaterInFront(0, OpenShrine));
    }

    void OpenShrine()
    {
        maskBtn.Active = false;
        UIManager.Instance.ShowPopUp<UIEctypeBlessPop>();
    }

    /// <summary>A player who has let the result close by itself walks on without being asked.</summary>
    public void OpenAutoFight()
    {
        // After the last point there is no run to go on with. The click takes the same way as the
        // player's own, through FightEvent.
        if (DungeonRun.IsOn) next = this.LaterInFront(AutoFightAfter, fightBtn.Click);
    }

    public void PointAtFight() => FingerGuide.Instance.SetGuide(fightBtn, FingerOnFight);

    /// <summary>
    /// Both are needed: until the hero arrives only the trail is at work, and next is set for the
    /// wait before the walk or after it.
    /// </summary>
    void StopWalking()
    {
        next?.Stop();
        trail.Stop();
    }

    static void reviewBlessEvent()
    {
        if (DungeonRun.Record.EctypeNowBlessList.Count == 0) UIStoreTipsPop.Say("暂时没有祝福效果");
        else UIManager.Instance.ShowPopUp<UIEctypeBlessReviewPop>().Init();
    }

    /// <summary>
    /// EctypePanelInit tells the question that no fight is on, so a yes leads to EndRun and not to
    /// a lost point. It must be called each time, as the flag could still be set from a fight.
    /// </summary>
    static void GiveUpEctype() => UIManager.Instance.ShowPopUp<UIEctypeGiveUpPop>().EctypePanelInit();

    /// <summary>Ends the run between two points.</summary>
    public void EndRun()
    {
        StopWalking();
        // Level is read for this call while the run is still on. Show comes after it, so that the
        // page is drawn from the changed record, and the summary opens last.
        GameData.RefreshEctypeData((EctypeLevel)DungeonRun.Level);
        Show();
        UIEctypeResultPop.Open(EctypeResult.Fail, nowLevel);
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
        // An empty list gives null and only the message. Otherwise the first kind in the list is
        // shown, and hiding that page leads back here.
        if (GameData.PlayerInfo.MaxSoldierList.Values.FirstOrDefault() is not { } first)
        {
            UIStoreTipsPop.Say("没有解锁任何弟子");
            return;
        }
        UISoldierPanel.Open(StaticData.GetInfo<OccupationInfo>(first.ID)!).AddHideAction(Open);
    }

    // ---- Gallery

    void IGalleryScreen.PrepareForGallery()
    {
        DungeonRun.RefreshRice();
        GameData.ChangeEctypePoint(EctypeLevel.Easy, DungeonRun.PlacesOf(0).Count);
        GameData.ChangeEctypeUnLockLevel((int)EctypeLevel.Elite);
        GameData.EctypeRewordIsGet(EctypeLevel.Easy, 0);
        GameData.RecordEctypeOccupyRewardGet(0);
        DungeonRun.Record.OccupyNum = 6;
    }

    [GalleryState]
    void Difficulties() => LevelEvent();

    [GalleryState]
    void AllHeroesJoined()
    {
        foreach (var row in StaticData.Rows<EctypeHeroReward>()) GameData.RecordEctypeHeroRewardGet(row.ID);
        Show();
    }

    [GalleryState]
    void SettingOut() => SelectLevelEnter(0);

    [GalleryState]
    void Run()
    {
        // The run and its progress have to be in the record before Show, which chooses the trail
        // by them; only then can FightEvent start the walk.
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
        badge.Sprite = DungeonRun.GetSprite(level);
        levelName.Text = DungeonRun.GetEctypeLevelStr(level);
        Selected = isChosen;
        // With 2 as the hardest open level, 3 is grey and locked. It can still be tapped, and
        // DropdownBtnEvent then answers with a message.
        badge.Node.Grey = locked.Active = level > DungeonRun.GetNowMaxLevel();
        levelRewordRedPoint.Active = Prizes.HasLevelChest(level);
    }
}
