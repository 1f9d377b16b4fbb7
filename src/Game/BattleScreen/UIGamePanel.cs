using System.Numerics;
using Shanmen.Game.Activities;
using Shanmen.Game.Bars;
using Shanmen.Game.Dungeons;

namespace Shanmen.Game.Battle;

/// <summary>
/// The battle screen: the field on top, the workshops below it on one page that scrolls. It stays up as long as its scene;
/// other modules only conceal it, and the battle goes on behind them.
/// </summary>
public sealed partial class UIGamePanel : UIBase
{
    /// <summary>How far the page is scrolled when the field stops moving with it, so that its lower part stays in view.</summary>
    const float PinnedFrom = 268;

    /// <summary>How far it is scrolled when the top bar reaches the banners and the damage numbers.</summary>
    const float SkyHiddenFrom = 130;

    const float WorkshopHeight = 424.5f;

    [Node] public ScrollView scrollRect;
    [Node] public Node ui, battlePanel;
    [Node] Node content, panel, shadow;
    [Node] public UiGameLevelPanel uiGameLevelPanel;
    [Node] public UIGameSkillPanel gameSkillPanel;
    [Node] public UIAttackBoss attackBoss;
    [Node] public UIBossHint uiBossHint;
    [Node] public HelpFlyObject helpFlyObject;
    [Node] public UIMissionFloatWindow mission;
    [Node] public UIEctypeBossInfo uiEctypeBossInfo;
    [Node] public UIEctypeHeroUp uiEctypeHeroUp;
    [Node] PlantManage plants;
    /// <summary>Holds the banners, which move down with the top bar.</summary>
    [Node] Node banners;

    /// <summary>Holds what a dungeon has no use for.</summary>
    [Node] Node[] ectypeHideUI;

    bool isFixedBattle;

    /// <summary>The main scene's.</summary>
    public static UIGamePanel Instance => UIManager.Instance.GetBase<UIGamePanel>()!;

    static LevelManager Runner => LevelManager.Instance;

    /// <summary>Page pixels of the field that have left at the top.</summary>
    float ScrolledAway => Math.Min(content.Anchored.Y, PinnedFrom);

    protected override void Wake()
    {
        scrollRect.Changed += OnScrollRectChange;
        clickHarmBtn.Clicked += ClickHarm;
        autoBoss.Clicked += AutoStartBoss;
        giveUp.Clicked += GiveUp;
        Listen(UpdateGold, Const.Event_GoldChange);
        Listen(UpdateWave, Const.Event_WaveChange);
        WakeSideButtons();
    }

    protected override void Start()
    {
        plants.UpdateShowPlant(0);
        helpFlyObject.GetOutLinePos();
    }

    public override void Show()
    {
        base.Show();
        UpdateUI();
        gameSkillPanel.Show();
        uiGameLevelPanel.Init();
        SwitchAutoBoss(isBoss);
        UIManager.Instance.Show<UIMainPanel>();
        UIManager.Instance.Show<UICurrencyPnael>();
        ShowSideButtons();
    }

    public override void Hide()
    {
        base.Hide();
        gameSkillPanel.Hide();
    }

    public void UpdateUI()
    {
        UpdateGold();
        gameSkillPanel.UpdateUI();
        UpdateWave();
    }

    /// <summary>Shows the screen again, or hides it while the battle goes on.</summary>
    public void Reveal() => Node.Concealed = false;
    public void Conceal() => Node.Concealed = true;

    /// <summary>Takes all that lies over the field away, or brings it back, for a developer who wants to see the bare field.</summary>
    public void ShowDisplays(bool isShown)
    {
        Node[] displays = [ui, mission.Node, uiGameLevelPanel.Node, enemyHpItem.Node, goldParent, attackBoss.Node];
        foreach (var display in displays) display.Active = isShown;
    }

    protected override void Step()
    {
        if (clickIntervalTime > 0) clickIntervalTime -= App.Clock.Delta;
    }

    public void OnScrollRectChange(Vector2 pos)
    {
        PinField();
        KeepBannersInView();
        var passed = 0;
        while (passed < WorkshopsPassedAt.Length && pos.Y <= WorkshopsPassedAt[passed]) passed++;
        plants.UpdateShowPlant(passed);
    }

    /// <summary>Scroll positions, from 1 at the top to 0, at each of which one more workshop has left the view.</summary>
    static ReadOnlySpan<float> WorkshopsPassedAt => [0.8369291f, 0.6915568f, 0.5464734f, 0.4015957f, 0.2562333f, 0.1110681f];

    /// <summary>Off while a tutorial or the choice of heroes needs the page to stay where it is.</summary>
    public bool CanScroll
    {
        get => scrollRect.Vertical;
        set => scrollRect.Vertical = value;
    }

    /// <summary>Page pixels from its top.</summary>
    public float ScrolledTo => content.Anchored.Y;

    public void ScrollToTop() => scrollRect.MoveTo(default);

    /// <summary>Scrolls the page so many pixels down from its top.</summary>
    public Tween ScrollTo(float y, float seconds) =>
        content.MoveAnchoredTo(new(content.Anchored.X, Math.Min(y, scrollRect.Range.Y)), seconds);

    /// <summary>Scrolls a workshop into view, from its ceiling on, right below the field.</summary>
    public Tween ScrollToWorkshop(int number, float seconds) => ScrollTo(PinnedFrom + (number - 1) * WorkshopHeight, seconds);

    /// <summary>The middle of the workshop lies between the field and the bar at the page's foot.</summary>
    public bool IsInView(PlantItem workshop)
    {
        var middle = workshop.Node.ToWorld(workshop.Node.Corner + workshop.Node.Size / 2).Y;
        return middle < battlePanel.ToWorld(battlePanel.Corner).Y && middle > ui.ToWorld(ui.Corner).Y;
    }

    /// <summary>A part of the field hasn't been scrolled away behind the top bar.</summary>
    public bool IsInView(Node part) => part.ToWorld(part.Corner + part.Size).Y <= ui.ToWorld(ui.Corner + ui.Size).Y;

    void KeepBannersInView() => banners.Anchored = new(0, -Math.Max(0, ScrolledAway - SkyHiddenFrom));

    void PinField()
    {
        var isPinned = content.Anchored.Y > PinnedFrom;
        if (isPinned == isFixedBattle) return;
        isFixedBattle = shadow.Active = isPinned;
        var place = battlePanel.Anchored;
        battlePanel.SetParent(isPinned ? panel : content);
        battlePanel.Anchored = place with { Y = place.Y + (isPinned ? PinnedFrom : -PinnedFrom) };
    }

    /// <summary>Changes between the layout of the levels and that of the dungeons.</summary>
    public void Switch2Ectype(bool target)
    {
        foreach (var part in ectypeHideUI) part.Active = !target;
        gameSkillPanel.ShowBoosts(!target);
        if (target)
        {
            giveUp.Active = false;
            UIMainPanel.HideBars();
            return;
        }
        UIMainPanel.ShowBars();
        YueKaJumpShow();
        // A boss who was fought meanwhile can be given up again.
        UpdateWave();
    }
}
