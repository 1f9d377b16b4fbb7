using System.Numerics;

namespace Shanmen.Game.Tutorial;

/// <summary>
/// The dark over the page with a hole around one control. Only that control can be touched, and it holds still: nothing that it
/// lies in scrolls.
/// </summary>
public sealed class GuideView : Graphic
{
    const float ClosingSeconds = 0.5f, PulseSeconds = 0.5f;

    /// <summary>How much larger than the control its golden frame is, and how far the light reaches beyond it: up to that frame.</summary>
    static readonly Vector2 Frame = new(34), Margin = new(11), EdgeRoom = new(4);

    /// <summary>The same in the battle's column, where a wider frame would cut through the neighbours' words.</summary>
    static readonly Vector2 CloseFrame = new(20, 4), CloseMargin = new(8, 0);

    /// <summary>Small controls that are about as high as wide are round, and so is their hole; the column's are smaller still.</summary>
    const float LargestRoundWidth = 115, LargestCloseWidth = 70, CornerRadius = 14;

    /// <summary>On dark ground only the frame tells what is meant, so it never fades away.</summary>
    const float FaintestFrame = 0.45f;

    /// <summary>A pop-up has darkened the page already, and its own words shall still be read.</summary>
    const float OverPopUp = 0.4f;

    [Node] Image flash;

    readonly List<ScrollView> held = [];
    Node? target;
    /// <summary>What can be touched: as a rule the target itself.</summary>
    Node[] touched = [];
    float dark = 1;
    Tween? closing;
    /// <summary>Half the width and height of the hole, from beyond the page's edges down to the control's own.</summary>
    Vector2 half;
    /// <summary>1 while the hole is as large as the page, 0 when it has closed in.</summary>
    float open;
    Vector2 center;
    bool isRound;

    public GuideView() => Touch = true;

    public bool IsClosingIn => Active && open > 0;

    public static Vector2 MiddleOf(Node node) => node.ToWorld(node.Corner + node.Size / 2);

    protected override void Wake() => flash.FadeTo(FaintestFrame, PulseSeconds).SetEase(Ease.InOutSine).Endless(Loop.Return);

    /// <summary>Closes in on a control; then the action runs.</summary>
    /// <param name="touchable">Where not all that is lit may be touched, what may.</param>
    public void SetTarget(Node control, Action? closed, params Node[] touchable)
    {
        target = control;
        touched = touchable.Length > 0 ? touchable : [control];
        HoldStill();
        dark = ScreenOf(touched[0]) is { Layer: UIType.PopUp } ? OverPopUp : 1;
        closing?.Kill();
        // On real time: the game may stand still.
        closing = Node.Change(1, 0, ClosingSeconds, value => open = value).OnRealTime().OnComplete(() => closed?.Invoke());
        open = 1;
        Follow();
    }

    protected override void Disabled()
    {
        closing?.Kill();
        LetGo();
    }

    void HoldStill()
    {
        LetGo();
        foreach (var node in touched)
            for (var above = node.Parent; above is not null; above = above.Parent)
                if (above.Get<ScrollView>() is { Held: false } view) held.Add(view);
        foreach (var view in held) view.Held = true;
    }

    void LetGo()
    {
        foreach (var view in held) view.Held = false;
        held.Clear();
    }

    static UIBase? ScreenOf(Node? node)
    {
        while (node is not null && node.Get<UIBase>() is null) node = node.Parent;
        return node?.Get<UIBase>();
    }

    /// <summary>A pop-up that the tutorial knows nothing of lies over the control. The player must be able to close it.</summary>
    public bool IsTargetCovered => Active && IsCovered(touched[0]);

    /// <summary>The control has left the page, or was scrolled away.</summary>
    public bool HasLostTarget => Active && !touched.Any(IsOnPage);

    static bool IsOnPage(Node node)
    {
        if (!node.Alive || !node.ActiveInTree) return false;
        var middle = MiddleOf(node);
        for (var above = node; above is not null; above = above.Parent)
            if (above.Concealed || above.Clips && !above.Contains(middle)) return false;
        return true;
    }

    /// <inheritdoc cref="IsTargetCovered"/>
    public static bool IsCovered(Node? control) =>
        UIManager.Instance.FrontPopUp is { } front
        && ScreenOf(control) is { } own and not UIGuidePanel
        && own != front;

    /// <summary>The control may move with the page, or grow.</summary>
    protected override void LateStep() => Follow();

    void Follow()
    {
        if (target is not { Alive: true }) return;
        center = Node.ToLocal(MiddleOf(target));
        var own = Vector2.Abs(Node.ToLocal(target.ToWorld(target.Corner)) - center);
        var isClose = 2 * own.X <= LargestCloseWidth;
        var (frame, margin) = isClose ? (CloseFrame, CloseMargin) : (Frame, Margin);
        isRound = !isClose && 2 * own.X <= LargestRoundWidth && Math.Abs(own.X - own.Y) < own.X / 8;
        if (isRound) own = new(Math.Max(own.X, own.Y));
        flash.Sprite = isRound ? "Guide/ring" : "Guide/frame";
        half = own + margin + open * (SceneTree.PageSize - own);
        var from = center - own - frame / 2;
        var to = center + own + frame / 2;
        if (!isRound)
        {
            // Around a large control at the page's edge the frame stays on the page.
            var edge = Node.Size / 2 - EdgeRoom;
            from = Vector2.Max(from, -edge);
            to = Vector2.Min(to, edge);
        }
        flash.Position = (from + to) / 2;
        flash.Node.Size = to - from;
    }

    public override bool Hits(Vector2 local)
    {
        var world = Node.ToWorld(local);
        return !touched.Any(node => node.Alive && node.Contains(world));
    }

    public override void Draw(Painter painter) => painter.FillAround(Node.Corner, Node.Size, center - half, 2 * half,
        isRound ? half.X : CornerRadius, Color.WithAlpha(Color.A / 255f * dark));
}
