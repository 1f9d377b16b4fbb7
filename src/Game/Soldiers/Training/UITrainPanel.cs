using System.Numerics;
using Shanmen.Game.Bars;

namespace Shanmen.Game.Soldiers;

/// <summary>The training hall: the manuals with all that they give, the way into a retreat, and a second tab for the treasures.</summary>
public sealed class UITrainPanel : UIBase
{
    public enum PanelType { Train, Treasure }

    const int FirstRetreatLevel = 50, LevelsBetweenRetreats = 20, ShortListLength = 6, DeveloperMedals = 100000;
    const float BreathHeight = 1.02f, BreathSeconds = 1.5f;

    /// <summary>By <see cref="TrainList.PosIndex"/>.</summary>
    [Node] public ManualCard[] cards;
    [Node] public Button reclusionBtn;
    [Node] public UITreasurePanel treasurePanel;
    [Node] public Toggle treasureBtn;
    [Node] Toggle trainBtn;
    [Node] Button QBtn, moreBtn, exitMoreBtn, exitMoreBtn1;
    [Node] Node manualsTab, sitter, moreTips, detailPanel, redPoint, trainRedPoint, treasureRedPoint, LockMask;
    [Node] ItemList<ManualBonusItem> buffListParent, tipsBuffListParent;
    [Node] UITrainUpTips upTips;
    [Node] Label unlockLvTips;

    PanelType currPanelType;

    public static UITrainPanel? Instance => UIManager.Instance.GetBase<UITrainPanel>();

    /// <summary>The battle level from which the player may retreat: some way above the one where he would begin again.</summary>
    public static int GetTrainLevel() => TreasureCtro.Of(TreasureType.TuLongDao) is { IsLock: false } treasure
        ? (int)treasure.GetTreasureEffect() + LevelsBetweenRetreats
        : FirstRetreatLevel;

    static bool MayRetreat => GameData.PlayerInfo.Level >= GetTrainLevel();

    static bool MayCultivate => MayRetreat && GameData.CultivationsLeft > 0;

    /// <summary>True when a manual can rise or a focused cultivation waits.</summary>
    public static bool RefreshRedPoint() =>
        Features.IsOpen(FunctionType.Drill) && (MayCultivate || Manual.All.Any(static manual => manual.CanRise));

    /// <summary>Turns the open screen to the treasures.</summary>
    public static void OpenTreasurePanel() => Instance?.SwitchPanel(PanelType.Treasure);

    protected override void Wake()
    {
        reclusionBtn.Clicked += ReclusionEvent;
        QBtn.Clicked += QEvent;
        moreBtn.Clicked += () => moreTips.Active = true;
        exitMoreBtn.Clicked += () => moreTips.Active = false;
        exitMoreBtn1.Clicked += () => moreTips.Active = false;
        trainBtn.Clicked += () => SwitchPanel(PanelType.Train);
        treasureBtn.Clicked += () => SwitchPanel(PanelType.Treasure);
        foreach (var card in cards) card.Clicked += () => AddLevelUpEvent(card.Manual);
        sitter.ScaleTo(new Vector2(1, BreathHeight), BreathSeconds).SetEase(Ease.InOutSine).Endless(Loop.Return);

        Listen(ClearData, Const.Event_TrainLevelUp);
        Listen(TreasureUpRefresh, Const.Event_TreasureLevelChange);
        Listen(ShowRedPoints, Const.Event_CurrencyChange, Const.Event_QXXiuLianCountChange, Const.Event_LevelChange);
        Listen(RefreshTreasureRedPoint, Const.Event_TreasurePanelRedPoint);
        Listen(UnlockTreasurePanel, Const.Event_LevelChange, Const.Event_JudgeUnlockFunction);
        this.ListenToDeveloperKeys(GiveMedals);
        EventSystem.Broadcast(Const.Event_UnlockTrainGuide, GuideType.UnlockTrainGuide);
    }

    public override void Show()
    {
        base.Show();
        moreTips.Active = false;
        SwitchPanel(currPanelType);
        TreasureCtro.HasTreasureCanUpLevel();
        UnlockTreasurePanel();
        ADManager.UMSengEvent("xl_show");
    }

    public override void Hide()
    {
        UICurrencyPnael.Instance.CutMedalOrXiaKeLing(isMedal: true);
        base.Hide();
    }

    public void SwitchPanel(PanelType type)
    {
        currPanelType = type;
        var isManuals = type == PanelType.Train;
        (isManuals ? trainBtn : treasureBtn).IsOn = true;
        manualsTab.Active = isManuals;
        treasurePanel.Active = !isManuals;
        UICurrencyPnael.Instance.CutMedalOrXiaKeLing(isMedal: isManuals);
        ShowTrian();
    }

    /// <summary>
    /// The treasures are shown to a player who knows the manuals. They are explained once they have been announced, and not while
    /// that or another pop-up is open: the tutorial would sweep it away.
    /// </summary>
    void UnlockTreasurePanel()
    {
        var isOpen = Guides.IsFinished(GuideType.UnlockTrainGuide);
        LockMask.Active = !isOpen;
        treasureBtn.Interactable = isOpen;
        if (isOpen && Features.IsOpen(FunctionType.Things) && !UIManager.Instance.IsAnyPopUpOpen)
            EventSystem.Broadcast(Const.Event_UnlockTreasureGuide, GuideType.UnlockTreasureGuide);
    }

    void ShowTrian()
    {
        ClearData();
        unlockLvTips.Text = $"通关{GetTrainLevel()}关卡后，可进行修炼";
    }

    /// <summary>Shows anew all that depends on the manuals' levels.</summary>
    void ClearData()
    {
        InitTrainList();
        DataViewAll();
        upTips.Init();
        ShowRedPoints();
    }

    void InitTrainList()
    {
        foreach (var manual in Manual.All) cards[manual.Row.PosIndex].Fill(manual);
    }

    /// <summary>Lists what the open manuals give: those with the highest ShowWeight on the scroll, all of them behind its button.</summary>
    void DataViewAll()
    {
        var nowUnLockList = Manual.All.Where(static manual => manual.IsOpen).ToArray();
        var leftOut = nowUnLockList.OrderBy(static manual => manual.Row.ShowWeight).SkipLast(ShortListLength);
        buffListParent.Fill(nowUnLockList.Except(leftOut), static (item, manual) => item.Fill(manual));
        tipsBuffListParent.Fill(nowUnLockList, static (item, manual) => item.Fill(manual));
    }

    void RefreshTreasureRedPoint(object? canRise) => treasureRedPoint.Active = canRise is true;

    /// <summary>The level from which he may retreat and the number of cultivations depend on two treasures.</summary>
    void TreasureUpRefresh(object? risen)
    {
        if (risen is TreasureItemData { Id: (int)TreasureType.TuLongDao or (int)TreasureType.RuanWeiJia }) ShowTrian();
    }

    void ShowRedPoints()
    {
        trainRedPoint.Active = RefreshRedPoint();
        redPoint.Active = MayCultivate;
        foreach (var card in cards) card.ShowRedPoint();
    }

    static void AddLevelUpEvent(Manual manual) => UIManager.Instance.ShowPopUp<UIUpTrainPop>().Init(manual);

    static void QEvent() => UIManager.Instance.ShowPopUp<UITrainStudyPanel>();

    static void ReclusionEvent()
    {
        if (MayRetreat) Reclusion();
        else UIStoreTipsPop.Say($"{GetTrainLevel()}关才能修炼");
    }

    static void Reclusion() => UIManager.Instance.ShowPopUp<UIReclusionPop>();

    static void GiveMedals(string key)
    {
        if (key == "Y") GameData.AddMedal(DeveloperMedals, "低阶修炼");
    }

    [GalleryState]
    void AllBonuses() => moreTips.Active = true;

    [GalleryState]
    void Treasures()
    {
        GameData.EctypeGoodsCountChange(EctypeGoodsType.XiaKeLing, 186);
        SwitchPanel(PanelType.Treasure);
    }

    [GalleryState]
    void LockedTreasure()
    {
        Treasures();
        treasurePanel.TreasureItems[^1].Btn.Click();
    }

    // ---- Nothing in the game calls this.

    /// <summary>Puts the scroll of bonuses away, or brings it back.</summary>
    public void SwitchDetailPanel() => detailPanel.Active = !detailPanel.Active;
}

/// <summary>Explains retreats and manuals.</summary>
public sealed class UITrainStudyPanel : StudyPanel;
