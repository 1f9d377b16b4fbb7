using System.Collections;
using System.Numerics;

namespace Shanmen.Game;

/// <summary>Tells what else than a click happens to the button beside it: long and double presses, and each press and release.</summary>
public sealed class UIButtonExtension : Component, IPointerTarget
{
    Routine? hold;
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

    public bool IsDown { get; private set; }

    /// <summary>The pointer is over the button.</summary>
    public bool IsEnter { get; private set; }

    /// <summary>The button's words; null where it has none.</summary>
    public string? Text
    {
        get => Caption?.Text;
        set => Caption?.Text = value ?? "";
    }

    Label? Caption => Node.Child("Text")?.Get<Label>() ?? Node.Find<Label>();

    bool Interactable => Get<Button>() is not { Interactable: false };

    protected override void Disabled() => IsDown = IsEnter = false;

    void IPointerTarget.PointerDown(Vector2 world)
    {
        if (!Interactable) return;
        IsDown = true;
        OnDown?.Invoke();
        var now = App.Clock.Time;
        if (now - lastClickTime < OnDoubleClickTime) OnDoubleClick?.Invoke();
        lastClickTime = now;
        hold?.Stop();
        hold = Run(Hold());
    }

    void IPointerTarget.PointerUp(Vector2 world, bool inside)
    {
        if (!IsDown) return;
        IsDown = false;
        hold?.Stop();
        OnUp?.Invoke();
    }

    void IPointerTarget.PointerEnter()
    {
        IsEnter = true;
        OnEnter?.Invoke();
    }

    void IPointerTarget.PointerExit()
    {
        if (IsEnter) OnExit?.Invoke();
        IsEnter = false;
    }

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

/// <summary>The unseen touch area of a button.</summary>
public sealed class UIButtonEx_transparent : TransparencyImage;
