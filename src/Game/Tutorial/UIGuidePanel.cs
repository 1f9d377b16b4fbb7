using System.Numerics;
using Shanmen.Game.Bars;
using Shanmen.Game.Battle;

namespace Shanmen.Game.Tutorial;

/// <summary>
/// Lies over everything while a tutorial runs. It darkens the page around one control, points at it, lets the elder speak
/// and keeps taps away.
/// </summary>
public sealed class UIGuidePanel : UIBase, IGalleryScreen
{
    const float GlideSeconds = 0.2f, RisesFrom = -100, FarthestAside = 80, DragSeconds = 1.2f;
    static readonly Vector2 OnEnemy = new(20, 60);

    [Node] public GuideView guideView;
    /// <summary>Holds the running tutorial, above the dark and below the elder.</summary>
    [Node] public Node scripts;
    [Node] Node pointer, finger, guideTip, goOn, shade;
    [Node] Label tipText;

    Tween? tween;
    Node? pointedAt;
    bool isShaded;
    double shadedUntil;

    /// <summary>The drag that the finger shows, seen from the page's middle.</summary>
    public (Vector2 From, Vector2 To)? Drag { get; private set; }

    protected override void Wake() => goOn.Children[0].FadeTo(0.4f, 0.7f).SetEase(Ease.InOutSine).Endless(Loop.Return);

    public override void Show()
    {
        // A tutorial that is taken up again may need what is open.
        if (!GuideManager.isRollBack) UIManager.Instance.HideAllPopUp();
        base.Show();
    }

    public override void Hide()
    {
        CloseGuideView();
        CloseFingerAnim();
        HideHeroAndTip();
        CloseShade();
        base.Hide();
    }

    // ---- The shade, which keeps all taps away

    public void CloseShade()
    {
        isShaded = false;
        UpdateShade();
    }

    public void ShadeFor(float seconds)
    {
        shadedUntil = App.Clock.Time + seconds;
        UpdateShade();
    }

    void UpdateShade() => shade.Active = isShaded || App.Clock.Time < shadedUntil || guideView.IsClosingIn;

    /// <summary>Darkens all but one control. Until the view has closed in on it nothing can be tapped.</summary>
    /// <inheritdoc cref="GuideView.SetTarget" path="/param"/>
    public void ShowGuideView(Node control, Action? endAction = null, params Node[] touchable)
    {
        guideView.Active = true;
        guideView.SetTarget(control, endAction, touchable);
        UpdateShade();
    }

    public void CloseGuideView() => guideView.Active = false;

    // ---- The finger

    /// <summary>Taps at a control, wherever that goes.</summary>
    public void StartFingerAnim(Node control, Vector2 offset = default)
    {
        StartFingerAnim(TapOn(control), offset);
        pointedAt = control;
    }

    /// <summary>
    /// Right of a button's middle, where the hand doesn't hide what is written there; on the field at the enemy, below his face.
    /// </summary>
    static Vector2 TapOn(Node control)
    {
        if (control == UIGamePanel.Instance.clickHarmBtn.Node) return LevelManager.Instance.enemySite.WorldPosition + OnEnemy;
        var aside = Math.Min(control.Size.X / 4, FarthestAside);
        return control.ToWorld(control.Corner + control.Size / 2 + new Vector2(aside, 0));
    }

    /// <summary>Taps at a point of the page.</summary>
    public void StartFingerAnim(Vector2 pos, Vector2 offset)
    {
        ShowFinger(offset);
        PointAt(pos);
        tween = UIFingerTips.Tap(finger);
    }

    void PointAt(Vector2 pos)
    {
        pointer.WorldPosition = pos;
        // At the page's right edge the hand comes from the left and at its foot from above, or it would be out of sight.
        var isAtRight = pointer.X + finger.Size.X * 0.8f > SceneTree.PageSize.X / 2;
        var isAtFoot = pointer.Y - finger.Size.Y < -SceneTree.PageSize.Y / 2;
        pointer.Scale = new Vector2(isAtRight ? -1 : 1, isAtFoot ? -1 : 1);
    }

    /// <summary>Drags from one point to another, both seen from the page's middle.</summary>
    public void SetToFingerAnim(Vector2 pos, Vector2 targetPos)
    {
        ShowFinger(Vector2.Zero);
        pointer.Position = pos;
        Drag = (pos, targetPos);
        tween = finger.MoveTo(targetPos - pos, DragSeconds).Endless();
    }

    void ShowFinger(Vector2 at)
    {
        tween?.Kill();
        pointedAt = null;
        pointer.Scale = Vector2.One;
        Drag = null;
        pointer.Active = true;
        finger.Position = at;
    }

    public void CloseFingerAnim()
    {
        tween?.Kill();
        Drag = null;
        pointer.Active = false;
    }

    protected override void LateStep()
    {
        UpdateShade();
        var standsAside = guideView.IsTargetCovered && !goOn.Active;
        guideView.Node.Concealed = guideTip.Concealed = standsAside;
        pointer.Concealed = standsAside || GuideView.IsCovered(pointedAt);
        if (pointedAt is { Alive: true }) PointAt(TapOn(pointedAt));
    }

    // ---- The elder

    /// <summary>Lets the elder say something; he comes up from below, or glides to the other height.</summary>
    public void ShowHeroAndTip(string text, float offset = 0)
    {
        tipText.Text = text;
        if (!guideTip.Active)
        {
            guideTip.Active = true;
            guideTip.Y += RisesFrom;
        }
        guideTip.KillTweens();
        guideTip.MoveYTo(offset, GlideSeconds);
    }

    public void HideHeroAndTip() => guideTip.Active = false;

    /// <summary>Tells under the tip that a tap anywhere goes on.</summary>
    public void ShowGoOn(bool isShow) => goOn.Active = isShow;

    double IGalleryScreen.ShowSeconds => 1;

    void IGalleryScreen.FillForGallery()
    {
        var control = UIMainPanel.Instance.battle.Node;
        ShowGuideView(control);
        StartFingerAnim(control);
        ShowHeroAndTip("点这里，回去看弟子们打架。");
    }

    [GalleryState]
    void InTheBattlesColumn()
    {
        var battle = UIGamePanel.Instance;
        battle.Node.Parent!.Concealed = false;
        ShowGuideView(battle.arenaBtn.Node);
        StartFingerAnim(battle.arenaBtn.Node);
    }

    // ---- Nothing in the game calls this.

    public void OpenShade() => shade.Active = isShaded = true;
}
