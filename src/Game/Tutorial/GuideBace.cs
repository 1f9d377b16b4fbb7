using System.Text.RegularExpressions;
using Shanmen.Game.Bars;
using Shanmen.Game.Battle;

namespace Shanmen.Game.Tutorial;

/// <summary>
/// A tutorial: steps that run one after another. Each says what moves it on: a button of the game, the tutorial's own
/// "go on", a timer, or a screen that calls <see cref="Guides.Advance"/>. Whatever a step waits for ends with the step.
/// The step begun last is saved.
/// </summary>
public abstract class GuideBace : Component
{
    /// <summary>After each step the player can't tap anything for a moment, so that no tap meant for the last one counts.</summary>
    const float ShadeSeconds = 0.5f;

    /// <summary>The same at the beginning: whoever is tapping the enemy would tap the first words away unread.</summary>
    const float FirstShadeSeconds = 1.5f;

    /// <summary>The time to read before "go on" shows.</summary>
    const float ReadingSeconds = 1;

    /// <summary>A highlighted button is all that the player can tap: when it has refused so often, the step goes on without it.</summary>
    const int Refusals = 2;

    /// <summary>So soon after the elder's words the button that he spoke of is lit.</summary>
    const float AnswerSeconds = 1.2f;

    /// <summary>No step keeps the player from doing anything for so many seconds.</summary>
    const float LongestWait = 15;

    /// <summary>Covers the whole page: a tap anywhere goes on. Switched off it keeps the player from tapping anything.</summary>
    [Node] Button nextBtn;

    protected readonly List<Action> actionList = [];
    protected UIGuidePanel guidePanel = null!;
    /// <summary>The step that runs next.</summary>
    protected int actionIndex;
    /// <summary>The tip of the step that runs, or of the next one that has any.</summary>
    int hintStepNum;
    string[] tipsList = [];

    /// <summary>Takes back the listeners and timers of the step that runs.</summary>
    Action? endStep;
    int stepsBegun;
    double couldActAt;

    /// <summary>What lay beneath the player's last press to go on.</summary>
    Node? pressed;
    double pressedAt;

    /// <summary>A tutorial's class, its layout and its number have the same name.</summary>
    public virtual GuideType GuideType => Enum.Parse<GuideType>(GetType().Name);

    protected static UIGamePanel Screen => UIGamePanel.Instance;

    protected static UIMainPanel Menu => UIMainPanel.Instance;

    /// <summary>Begins it. A tutorial adds its steps here and lets the first one run.</summary>
    public virtual void Init()
    {
        guidePanel = UIManager.Instance.GetBase<UIGuidePanel>()!;
        couldActAt = App.Clock.Time;
        App.Log.Info("GuideBace注册绑定");
        this.StartListening(NextAction, Const.Event_NextGuideStep);
        nextBtn.Clicked += GoOn;
        InitTipText();
        CloseFingerAnim();
    }

    /// <summary>Goes on after a restart, in which this step was cut off.</summary>
    public abstract void Init(int savedStep);

    /// <summary>Of the step that runs.</summary>
    protected abstract string StepName { get; }

    /// <summary>How many tips the steps before this one have.</summary>
    protected abstract int TipsBefore(int step);

    protected static bool IsShown<T>() where T : UIBase => UIManager.Instance.IsShown<T>();

    /// <summary>The pop-up that a step points into. After a restart it is opened again.</summary>
    protected static T Shown<T>() where T : UIBase => IsShown<T>() ? UIManager.Instance.GetBase<T>()! : UIManager.Instance.ShowPopUp<T>();

    void InitTipText() => tipsList =
    [
        .. from row in StaticData.Rows<GuideTips>()
           where row.TipsPanel == GuideType.ToString()
           select Regex.Unescape(row.TipsText),
    ];

    public virtual void NextAction()
    {
        App.Log.Info("GuideBace下一步");
        EndStep();
        if (actionIndex >= actionList.Count)
        {
            Finish();
            return;
        }
        hintStepNum = TipsBefore(actionIndex);
        GameData.SaveGuideStep(actionIndex);
        GameData.SaveGuideHintStep(hintStepNum);
        guidePanel.ShadeFor(stepsBegun == 1 ? FirstShadeSeconds : ShadeSeconds);
        actionList[actionIndex++]();
    }

    /// <summary>Runs the next step. In a list of steps it is an empty one.</summary>
    protected void GoOn() => NextAction();

    void EndStep()
    {
        stepsBegun++;
        endStep?.Invoke();
        endStep = null;
    }

    void Finish()
    {
        Leave();
        App.Log.Info("完成步骤");
        GuideManager.FinishGuide(GuideType);
    }

    /// <summary>Leaves out all further steps.</summary>
    protected void End()
    {
        actionIndex = actionList.Count;
        GoOn();
    }

    /// <summary>Ends this run without counting the tutorial as known.</summary>
    protected void Postpone()
    {
        Leave();
        GuideManager.Postpone(GuideType);
    }

    void Leave()
    {
        Node.Destroy();
        Screen.CanScroll = true;
    }

    /// <summary>Nobody may be locked in, even where a step has a fault: then the tutorial lets him go.</summary>
    protected override void Step()
    {
        var canAct = !guidePanel.guideView.HasLostTarget && nextBtn is not { Active: true, Interactable: false };
        if (canAct) couldActAt = App.Clock.Time;
        else if (App.Clock.Time > couldActAt + LongestWait)
        {
            App.Log.Error($"{GuideType} has left the player nothing to do in step {StepName}.");
            Postpone();
        }
    }

    protected override void Destroyed() => EndStep();

    // ---- What moves a step on

    protected void OpenNextBtn()
    {
        nextBtn.Active = nextBtn.Interactable = true;
        guidePanel.ShowGoOn(true);
        OnPress(beneath =>
        {
            pressed = beneath;
            pressedAt = App.Clock.Time;
        });
    }

    /// <summary>Whoever has ended the elder's words with the very button that he is asked for now needn't press it again.</summary>
    protected void TakeAnswer(Button asked, Action click)
    {
        if (asked.Node != pressed || App.Clock.Time > pressedAt + AnswerSeconds) return;
        pressed = null;
        NextFrame(() =>
        {
            if (asked.Interactable) click();
        });
    }

    /// <summary>
    /// At a lesson's last words the player may be after something already: a press on a button counts there, too, and ends the lesson.
    /// </summary>
    /// <param name="leave">What such a press does instead.</param>
    protected void OpenLastNextBtn(Action? leave = null)
    {
        OpenNextBtn();
        OnPress(beneath =>
        {
            if (beneath?.Get<Button>() is not { Interactable: true }) return;
            (leave ?? End)();
            App.Input.PressAgain();
        });
    }

    /// <summary>
    /// Points to the way back. Whoever would rather stay where he is presses something else: that counts, and the tutorial ends.
    /// </summary>
    protected void LeadBack(Button exit) => LeadBack(exit, End);

    /// <summary>The same, but the next step waits until he is back in the battle.</summary>
    protected void LeadToBattle() => LeadBack(Menu.battle, () => GoOnInBattle(actionIndex));

    /// <summary>Leaves the player alone, and goes on with this step when he is back in the battle or goes to a module himself.</summary>
    protected void GoOnInBattle(int step, ModuleType orIn = ModuleType.Battle)
    {
        Leave();
        GuideManager.Interrupt(step, orIn);
    }

    /// <summary>The same, but whoever stays does something else.</summary>
    protected void LeadBack(Button exit, Action stay)
    {
        CloseAll();
        ShowFingerAnim(exit.Node);
        nextBtn.Active = nextBtn.Interactable = true;
        nextBtn.OnClick = exit.Click;
        TakeAnswer(exit, nextBtn.Click);
        AtEnd(() => nextBtn.OnClick = null);
        OnPress(beneath =>
        {
            if (beneath == exit.Node) return;
            stay();
            App.Input.PressAgain();
        });
    }

    /// <summary>Tells a press of "go on" what lies beneath.</summary>
    void OnPress(Action<Node?> press)
    {
        nextBtn.Pressed += Look;
        AtEnd(() => nextBtn.Pressed -= Look);

        void Look(bool isDown)
        {
            if (!isDown) return;
            nextBtn.Node.Touchable = false;
            var beneath = App.Input.At(App.Input.Pointer);
            nextBtn.Node.Touchable = true;
            press(beneath);
        }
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
        nextBtn.Active = true;
        nextBtn.Interactable = false;
    }

    /// <summary>The same action, but it does nothing once this step is over.</summary>
    protected Action InThisStep(Action action)
    {
        var step = stepsBegun;
        return () =>
        {
            if (step == stepsBegun) action();
        };
    }

    protected void After(float seconds, Action action) => App.Timers.AddTimeTask(InThisStep(action), seconds, owner: this);

    protected void NextFrame(Action action) => App.Timers.AddFrameTask(InThisStep(action), 1, owner: this);

    /// <summary>Listens to a button of the game, which does its own work first.</summary>
    protected void OnClick(Button button, Action action)
    {
        var listener = InThisStep(action);
        button.Clicked += listener;
        AtEnd(() => button.Clicked -= listener);
    }

    protected void OnEvent(int id, Action action)
    {
        var listener = this.StartListening(_ => action(), id);
        AtEnd(() => listener.On = false);
    }

    /// <summary>Goes on at a click on a button; where that may fail, at one that succeeds or at the second that doesn't.</summary>
    protected void WaitFor(Button button, Func<bool>? succeeds = null)
    {
        OnClick(button, () =>
        {
            if (succeeds?.Invoke() != false) GoOn();
        });
        GoOnIfRefused(button, static () => true);
    }

    /// <summary>Goes on at the second click that a button refuses: for lack of something, or because it is switched off.</summary>
    protected void GoOnIfRefused(Button button, Func<bool> refuses)
    {
        var refused = 0;
        var count = InThisStep(() =>
        {
            if (++refused == Refusals) GoOn();
        });
        OnClick(button, () =>
        {
            if (refuses()) count();
        });
        button.Refused += count;
        AtEnd(() => button.Refused -= count);
    }

    /// <summary>Takes back with the step what that has changed.</summary>
    protected void AtEnd(Action takeBack) => endStep += takeBack;

    /// <summary>Goes on, or does something else, when a toggle is on; at once if it is.</summary>
    protected void WaitFor(Toggle toggle, Action? then = null) => WaitUntil(() => toggle.IsOn, then);

    /// <summary>Goes on at an event after which something holds; at once if it does.</summary>
    protected void WaitFor(int id, Func<bool> holds)
    {
        OnEvent(id, Look);
        Look();

        void Look()
        {
            if (holds()) GoOn();
        }
    }

    /// <summary>Goes on, or does something else, in the first frame in which something holds; at once if it does.</summary>
    protected void WaitUntil(Func<bool> holds, Action? then = null)
    {
        if (holds()) (then ?? GoOn)();
        else NextFrame(() => WaitUntil(holds, then));
    }

    /// <summary>Highlights a control and points at it: nothing else can be tapped.</summary>
    protected void PointAt(Node control)
    {
        CloseNextBtn();
        ShowGuideViewAndFingerAnim(control);
        if (control.Get<Button>() is { } button) TakeAnswer(button, button.Click);
    }

    /// <summary>Points at a button and waits for its click; at a module's only where the player isn't there already.</summary>
    protected void AskFor(Button button, Func<bool>? succeeds = null)
    {
        if (button is ModuleTab tab && tab.Module == UIMainPanel.Module)
        {
            GoOn();
            return;
        }
        PointAt(button.Node);
        WaitFor(button, succeeds);
    }

    /// <summary>Shows the step's tip, so far above its usual place; a tap anywhere goes on.</summary>
    protected void Tell(float offset = 0)
    {
        ShowHeroAndTip(offset);
        OpenNextBtn();
    }

    /// <summary>Asks for a button without a word: the last tip goes.</summary>
    protected void LeadTo(Button button)
    {
        CloseHeroAndTip();
        AskFor(button);
    }

    /// <summary>Shows the step's tip with nothing highlighted.</summary>
    protected void Explain(float offset = 0)
    {
        CloseGuideViewAndFingerAnim();
        Tell(offset);
    }

    /// <summary>The same for a lesson's last words.</summary>
    /// <inheritdoc cref="OpenLastNextBtn" path="/param"/>
    protected void Conclude(float offset = 0, Action? leave = null)
    {
        CloseGuideViewAndFingerAnim();
        ShowHeroAndTip(offset);
        OpenLastNextBtn(leave);
    }

    /// <summary>Shows nothing and lets nothing be tapped, while a page slides or scrolls.</summary>
    protected void Pause()
    {
        CloseAll();
        BlockTaps();
    }

    /// <summary>The same for so many seconds; then the step does its work.</summary>
    protected void Pause(float seconds, Action then)
    {
        Pause();
        After(seconds, then);
    }

    /// <summary>Scrolls to a kind's workshop and asks for the button of its soldier screen.</summary>
    protected void LeadToSoldierScreen(int kind, float scrollSeconds, Action? arrived = null)
    {
        Pause();
        Screen.ScrollToWorkshop(kind, scrollSeconds).OnComplete(() =>
        {
            AskFor(PlantManage.Instance!.plantItemList[kind - 1].plantManageBtn);
            arrived?.Invoke();
        });
    }

    /// <summary>Shows the step's tip, and a moment later lets the player go on.</summary>
    protected void TellAndWait()
    {
        CloseFingerAnim();
        BlockTaps();
        ShowHeroAndTip();
        After(ReadingSeconds, OpenNextBtn);
    }

    // ---- What the player sees

    /// <summary>Lets the elder say the step's tip, so far above his usual place.</summary>
    public virtual void ShowHeroAndTip(float offset = 0) => guidePanel.ShowHeroAndTip(tipsList[hintStepNum], offset);

    public virtual void CloseHeroAndTip() => guidePanel.HideHeroAndTip();

    /// <summary>Darkens everything but one control; only that can be tapped. The action runs when the view has closed in on it.</summary>
    /// <inheritdoc cref="GuideView.SetTarget" path="/param"/>
    public virtual void ShowGuideView(Node control, Action? action = null, params Node[] touchable) =>
        guidePanel.ShowGuideView(control, action is null ? null : InThisStep(action), touchable);

    public virtual void CloseGuideView() => guidePanel.CloseGuideView();

    public virtual void ShowFingerAnim(Node control) => guidePanel.StartFingerAnim(control);

    /// <summary>Lets the finger show a drag, again and again.</summary>
    protected void ShowDrag(Node from, Node to) => guidePanel.SetToFingerAnim(GuideView.MiddleOf(from), GuideView.MiddleOf(to));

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

    /// <summary>Leaves the page to the player: no dark, finger or tip, and nothing in the way of his taps.</summary>
    protected void CloseAll()
    {
        CloseGuideViewAndFingerAnim();
        CloseHeroAndTip();
        CloseNextBtn();
    }

    // ---- Nothing in the game calls these.

    public virtual void OpenShade() => guidePanel.OpenShade();

    public virtual void CloseShade() => guidePanel.CloseShade();
}
