using System.Collections;
using System.Numerics;

namespace Shanmen.Game;

/// <summary>Tells what else than a click happens to the button beside it: long and double presses, and each press and release.</summary>
public sealed class UIButtonExtension : Component, IPointerTarget
{
    Routine? hold;
    bool isPointerDown;
    double? lastClickTime;

    public event Action? OnDown, OnUp, OnEnter, OnExit, OnDoubleClick, OnLongClick, OnLongClickUpdate;

    /// <summary>Seconds of hold that make a long press.</summary>
    public float OnLongWaitTime { get; set; } = 1.5f;

    /// <summary>Seconds between the updates of a lasting long press.</summary>
    public float OnLongUpdateTime { get; set; } = 1.5f;

    /// <summary>The long press itself repeats, and there are no updates.</summary>
    public bool OnLongContinue { get; set; }

    /// <summary>Two presses closer together than this are a double press.</summary>
    public float OnDoubleClickTime { get; set; } = 0.5f;

    bool Interactable => Get<Button>() is not { Interactable: false };

    protected override void Disabled() => isPointerDown = false;

    void IPointerTarget.PointerDown(Vector2 world)
    {
        if (!Interactable) return;
        isPointerDown = true;
        OnDown?.Invoke();
        var now = App.Clock.Time;
        if (now - lastClickTime < OnDoubleClickTime) OnDoubleClick?.Invoke();
        lastClickTime = now;
        hold?.Stop();
        hold = Run(Hold());
    }

    void IPointerTarget.PointerUp(Vector2 world, bool inside)
    {
        if (!isPointerDown) return;
        isPointerDown = false;
        hold?.Stop();
        OnUp?.Invoke();
    }

    void IPointerTarget.PointerEnter() => OnEnter?.Invoke();
    void IPointerTarget.PointerExit() => OnExit?.Invoke();

    IEnumerator Hold()
    {
        do
        {
            yield return OnLongWaitTime;
            OnLongClick?.Invoke();
        }
        while (OnLongContinue);
        while (true)
        {
            OnLongClickUpdate?.Invoke();
            yield return OnLongUpdateTime;
        }
    }
}
