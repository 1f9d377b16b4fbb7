using System.Numerics;

namespace Shanmen.Game;

/// <summary>Pages side by side: let go, the scroll view behind it on the same node glides to the nearest one.</summary>
public sealed class UIScrollRect : Component, IDragTarget
{
    [Node(Optional = true)] Toggle[] toggleArray;
    float targetHorizontalPosition;
    bool isDraging;
    Action? changeAction;
    Action<int>? changeActionIndex;

    /// <summary>How fast it glides.</summary>
    public float Smoothing { get; set; } = 4;

    /// <summary>Where the pages stand, from 0 to 1.</summary>
    public float[] PageArray { get; set; } = [0, 1];

    public bool IsMaxLeft => targetHorizontalPosition == 0;
    public bool IsMaxRight => targetHorizontalPosition == 1;

    ScrollView View => Get<ScrollView>()!;

    public void AddAction(Action action) => changeAction = action;
    public void AddActionIndex(Action<int> action) => changeActionIndex = action;

    protected override void Wake()
    {
        foreach (var (index, toggle) in toggleArray.Index())
            toggle.Changed += isOn =>
            {
                if (isOn) MoveToPage(index);
            };
    }

    protected override void Step()
    {
        if (isDraging) return;
        View.HorizontalPosition = float.Lerp(View.HorizontalPosition, targetHorizontalPosition, Math.Min(1, App.Clock.Delta * Smoothing));
    }

    public void MoveToPage(int index)
    {
        targetHorizontalPosition = PageArray[index];
        changeAction?.Invoke();
    }

    public void OpenToggle(int index)
    {
        if (index < toggleArray.Length) toggleArray[index].IsOn = true;
        MoveToPage(index);
    }

    bool IDragTarget.Takes(Vector2 way) => ((IDragTarget)View).Takes(way);

    void IDragTarget.DragBegin(Vector2 world)
    {
        isDraging = true;
        ((IDragTarget)View).DragBegin(world);
    }

    void IDragTarget.Drag(Vector2 world, Vector2 change) => ((IDragTarget)View).Drag(world, change);

    void IDragTarget.DragEnd(Vector2 world)
    {
        isDraging = false;
        ((IDragTarget)View).DragEnd(world);
        var at = View.HorizontalPosition;
        var index = Enumerable.Range(0, PageArray.Length).MinBy(page => Math.Abs(PageArray[page] - at));
        changeActionIndex?.Invoke(index);
        OpenToggle(index);
    }
}
