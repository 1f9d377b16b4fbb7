using System.Numerics;

namespace Shanmen.Game;

public enum PressedType
{
    /// <summary>A hold acts once.</summary>
    once,
    /// <summary>A hold acts again and again.</summary>
    continuous,
}

/// <summary>
/// Lets a held button act. It stands beside the button, whose own click still follows a release over it. Switched off
/// it ends the hold without a word, and so does a pop-up or a tutorial that comes above it. Runs on game time.
/// </summary>
public sealed class PressedManager : Component, IPointerTarget
{
    Action? downAction, upAction, pressedAction, exitAction;
    bool isPresseding, isDown, isOnce;
    double lastIsDownTime;
    /// <summary>What lay in front when the press began.</summary>
    UIBase? frontPopUp;
    bool wasTutorial;

    /// <summary>Seconds until a press counts as a hold.</summary>
    public float Delay { get; set; } = 0.2f;

    public PressedType Type { get; set; }

    /// <summary>Seconds between two actions of a lasting hold; it has to be shorter than the delay.</summary>
    public float ContinuousDelay { get; set; }

    /// <summary>A hold that already acts doesn't turn into scrolling when the pointer slips.</summary>
    bool IPointerTarget.KeepsPress => isPresseding;

    public void AddDownAction(Action action) => downAction += action;
    public void AddUpAction(Action action) => upAction += action;
    public void AddPressedAction(Action action) => pressedAction += action;
    public void AddExitAction(Action action) => exitAction += action;

    /// <summary>Ends the hold as a release does.</summary>
    public void OnPointerUp()
    {
        upAction?.Invoke();
        Reset();
    }

    protected override void Enabled() => Reset();

    void Reset() => isPresseding = isDown = isOnce = false;

    void IPointerTarget.PointerDown(Vector2 world)
    {
        downAction?.Invoke();
        isDown = true;
        frontPopUp = UIManager.Instance.FrontPopUp;
        wasTutorial = Guides.IsRunning;
        lastIsDownTime = App.Clock.Time;
    }

    void IPointerTarget.PointerUp(Vector2 world, bool inside) => OnPointerUp();

    void IPointerTarget.PointerExit()
    {
        // A mouse can leave without having pressed.
        if (isDown) exitAction?.Invoke();
    }

    bool IsCovered =>
        (UIManager.Instance.FrontPopUp is { } front && front != frontPopUp) || (Guides.IsRunning && !wasTutorial);

    protected override void Step()
    {
        if (!isDown || pressedAction is null) return;
        if (IsCovered)
        {
            Reset();
            return;
        }
        var now = App.Clock.Time;
        if (now - lastIsDownTime > Delay)
        {
            isPresseding = true;
            lastIsDownTime = now;
            if (Type == PressedType.once && !isOnce)
            {
                isOnce = true;
                pressedAction();
            }
        }
        if (!isPresseding || now - lastIsDownTime <= ContinuousDelay) return;
        lastIsDownTime = now;
        if (Type == PressedType.continuous) pressedAction?.Invoke();
    }

    // ---- Nothing in the game calls this.

    public void RemovePressedAction(Action action) => pressedAction -= action;
}
