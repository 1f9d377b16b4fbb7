using System.Text.RegularExpressions;
using Shanmen.Game.BattleScreen;

namespace Shanmen.Game.Tutorial;

/// <summary>
/// A tutorial: steps that run one after another. Each says what moves it on: a button of the game, the tutorial's own
/// "go on", a timer, or whoever announces <see cref="Const.Event_NextGuideStep"/>. The step begun last is saved by its place
/// in the list, so a new one can only follow the others.
/// </summary>
public abstract class GuideBace : Component
{
    /// <summary>After each step the player can't tap anything for a moment, so that no tap meant for the last one counts.</summary>
    const float ShadeSeconds = 0.5f;

    /// <summary>The time to read before "go on" shows.</summary>
    const float ReadingSeconds = 1;

    /// <summary>Covers the whole page: a tap anywhere goes on. Switched off it keeps the player from tapping anything.</summary>
    [Node] protected Button nextBtn;

    protected readonly List<Action> actionList = [];
    protected UIGuidePanel guidePanel = null!;
    /// <summary>The step that runs next.</summary>
    protected int actionIndex;
    /// <summary>The tip that shows next.</summary>
    protected int hintStepNum;
    string[] tipsList = [];

    Button? tempBtn;
    Func<bool>? isDone;

    /// <summary>A tutorial's class, its layout and its number have the same name.</summary>
    public virtual GuideType GuideType => Enum.Parse<GuideType>(GetType().Name);

    protected static UIGamePanel Screen => UIGamePanel.Instance;

    /// <summary>Begins it. A tutorial adds its steps here and lets the first one run.</summary>
    public virtual void Init()
    {
        guidePanel = UIManager.Instance.GetBase<UIGuidePanel>()!;
        EventSystem.Register(Const.Event_NextGuideStep, NextAction);
        nextBtn.Clicked += () => NextAction(null);
        InitTipText();
        CloseFingerAnim();
    }

    /// <summary>Goes on with a step after a restart.</summary>
    public virtual void Init(int actionIndex, int hintIndex)
    {
        (this.actionIndex, hintStepNum) = (actionIndex, hintIndex);
        Init();
    }

    /// <summary>Opens again what the saved step needs, or goes back to a step that can be repeated.</summary>
    public virtual void Rollback(GuideState saved) { }

    void InitTipText() => tipsList =
    [
        .. from row in StaticData.Rows<GuideTips>()
           where row.TipsPanel == GuideType.ToString()
           select Regex.Unescape(row.TipsText),
    ];

    public virtual void NextAction(object? o)
    {
        if (actionIndex >= actionList.Count)
        {
            Finish();
            return;
        }
        GameData.SaveGuideStep(actionIndex);
        GameData.SaveGuideHintStep(hintStepNum);
        actionList[actionIndex++]();
        OpenShade();
        // The overlay closes it: the step may have been the last one.
        App.Timers.AddTimeTask(guidePanel.CloseShade, ShadeSeconds, owner: guidePanel);
    }

    void Finish()
    {
        EventSystem.Cancel(Const.Event_NextGuideStep, NextAction);
        Node.Destroy();
        Screen.scrollRect.Vertical = true;
        App.Log.Info("完成步骤");
        GuideManager.FinishGuide(GuideType);
    }

    protected override void Destroyed() => EventSystem.Cancel(Const.Event_NextGuideStep, NextAction);

    // ---- What moves a step on

    protected void OpenNextBtn()
    {
        nextBtn.Active = nextBtn.Interactable = true;
        guidePanel.ShowGoOn(true);
    }

    protected void CloseNextBtn()
    {
        nextBtn.Active = false;
        guidePanel.ShowGoOn(false);
    }

    /// <summary>Keeps the player from tapping anything until the step opens something to him.</summary>
    protected void BlockTaps()
    {
        CloseNextBtn();
        (nextBtn.Active, nextBtn.Interactable) = (true, false);
    }

    /// <summary>Waits for a click on a button of the game, which does its own work first; where that may fail, for one that succeeds.</summary>
    protected void WaitFor(Button button, Func<bool>? succeeds = null)
    {
        (tempBtn, isDone) = (button, succeeds);
        button.Clicked += ClickBtn;
    }

    void ClickBtn()
    {
        if (isDone?.Invoke() == false) return;
        tempBtn!.Clicked -= ClickBtn;
        NextAction(null);
    }

    protected void After(float seconds, Action action) => App.Timers.AddTimeTask(action, seconds, owner: this);

    /// <summary>Shows the next tip, and a moment later lets the player go on.</summary>
    protected void TellAndWait()
    {
        BlockTaps();
        ShowHeroAndTip();
        After(ReadingSeconds, OpenNextBtn);
    }

    // ---- What the player sees

    /// <summary>Lets the elder say the next tip, so far above his usual place.</summary>
    public virtual void ShowHeroAndTip(float offset = 0) => guidePanel.ShowHeroAndTip(tipsList[hintStepNum++], offset);

    public virtual void CloseHeroAndTip() => guidePanel.HideHeroAndTip();

    /// <summary>Darkens everything but one control; only that can be tapped. The action runs when the view has closed in on it.</summary>
    public virtual void ShowGuideView(Node control, Action? action = null) => guidePanel.ShowGuideView(control, action);

    public virtual void CloseGuideView() => guidePanel.CloseGuideView();

    public virtual void ShowFingerAnim(Node control) => guidePanel.StartFingerAnim(control);

    public virtual void CloseFingerAnim() => guidePanel.CloseFingerAnim();

    public virtual void ShowGuideViewAndFingerAnim(Node control, Action? action = null)
    {
        ShowFingerAnim(control);
        ShowGuideView(control, action);
    }

    public virtual void CloseGuideViewAndFingerAnim()
    {
        CloseFingerAnim();
        CloseGuideView();
    }

    public virtual void OpenShade() => guidePanel.OpenShade();

    public virtual void CloseShade() => guidePanel.CloseShade();
}
