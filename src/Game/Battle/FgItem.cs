namespace Shanmen.Game.Battle;

/// <summary>
/// One place with its layers. On a march all of them move to the left, each at its own speed, until the ground has
/// moved on by one field.
/// </summary>
public sealed class FgItem : Component, INamedTemplate
{
    /// <summary>Ends of the files of a place, back to front.</summary>
    public static readonly string[] Layers = ["1-sky", "2-hills", "3-near", "4-ground", "5-front"];

    /// <summary>Page pixels of one field.</summary>
    const float FieldWidth = 750;

    /// <summary>
    /// Where the ground drops and where it rises again, seen from the field's middle as a march begins. Both run with the
    /// front layer, so that they pass below everybody before it ends.
    /// </summary>
    const float DropPoint = 130, RisePoint = 520;

    [Node] FgView[] fgViews;
    [Node] Image bossEffect;
    [Node] Node far, pickBg;

    double start;
    bool isMove;
    Action? arriveAction;

    /// <summary>The map whose place this is, fg_03.</summary>
    public string Map { get; private set; } = "";

    /// <summary>Seconds of a march.</summary>
    public float Time { get; set; } = 2;

    /// <summary>Page pixels that the ground has moved so far.</summary>
    public double Way { get; private set; }

    /// <summary>The layer that lies before the figures; it stands in another node than the rest.</summary>
    public Node Front => fgViews[^1].Node;

    public void SetTemplate(string name)
    {
        Map = name;
        for (var i = 0; i < fgViews.Length; i++)
        {
            fgViews[i].Item = this;
            fgViews[i].Part = Layers[i];
        }
    }

    /// <summary>
    /// Draws the pictures of all layers in the background, at this many device pixels a page pixel; 0 while nobody looks.
    /// </summary>
    public void Prepare(float scale)
    {
        if (scale == 0) return;
        foreach (var view in fgViews) view.Prepare(scale);
    }

    /// <summary>Marches on by one field and runs the action there; without one it goes on until it is stopped.</summary>
    public void StartMove(Action? action)
    {
        start = Way;
        isMove = true;
        arriveAction = action;
    }

    public void StopMove()
    {
        isMove = false;
        arriveAction = null;
    }

    protected override void Step()
    {
        // In a fight nothing of it moves: one picture takes a third of the time of four.
        if (!isMove && fgViews.All(static view => view.IsSharp)) far.AsPicture = true;
        else if (far.AsPicture) far.Tree.Pictures.Forget(far);
        if (!isMove) return;
        Way += App.Clock.Delta * FieldWidth / Time;
        if (arriveAction is not { } arrived || Way < start + FieldWidth) return;
        Way = start + FieldWidth;
        StopMove();
        arrived();
    }

    public bool IsDown(float siteX) => Passed(DropPoint, siteX);

    public bool IsJunm(float siteX) => Passed(RisePoint, siteX);

    bool Passed(float marker, float siteX) => Node.ToWorld(new(marker, 0)).X - (Way - start) * fgViews[^1].Speed < siteX;

    /// <summary>The place glows red behind a boss.</summary>
    public void OpenBossBG()
    {
        CloseBossBG();
        bossEffect.Active = true;
        bossEffect.Node.Alpha = 0;
        bossEffect.Node.FadeTo(0.7f, 1).SetEase(Ease.Linear).OnComplete(Pulse);

        void Pulse() => bossEffect.Node.FadeTo(1, 1).SetEase(Ease.Linear).Endless(Loop.Return);
    }

    public void CloseBossBG()
    {
        bossEffect.Node.KillTweens();
        bossEffect.Active = false;
    }

    // ---- Nothing in the game calls these.

    /// <summary>A turning ring on the ground.</summary>
    public void ShowPickBg()
    {
        pickBg.Active = true;
        pickBg.TurnBy(180, 2).SetEase(Ease.Linear).Endless(Loop.Add);
    }

    public void ClosePickBg()
    {
        pickBg.KillTweens();
        pickBg.Active = false;
    }
}
