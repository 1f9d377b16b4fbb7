using System.Numerics;

namespace Shanmen.Game.Soldiers;

/// <summary>
/// A stand of the forge. It shows the stone that the record has on it, except while that is lifted off or still flying in, so no
/// animation that is cut short can leave a wrong picture behind.
/// </summary>
public sealed class UIForgeItem : Draggable
{
    const float GrowSeconds = 0.2f, PulseSeconds = 0.15f, PulseScale = 1.5f;

    static readonly Color TargetTint = new(0x99, 0x99, 0x99);

    [Node] Image stoneIcon;
    [Node] Node canCom, comEffect;

    UIForgeItemParent grid = null!;
    PublicStone? incoming;
    int shownMeanwhile;

    public int thisPlantID { get; private set; }

    public int Level => Stones.On(thisPlantID);

    /// <summary>The point of the page at which a stone rests on it.</summary>
    public Vector2 thisPos => stoneIcon.Node.WorldPosition;

    public Vector2 StoneSize => stoneIcon.Node.Size;

    public bool AwaitsStone => incoming is not null;

    /// <summary>Its stone is in the player's hand, or in the stove.</summary>
    public bool IsLifted
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    protected override void Wake()
    {
        CanBegin = () => grid.CanLift(this);
        Began += _ => grid.Lift(this);
        Moved += point => grid.Carry(point);
        Dropped += point => grid.Drop(this, point);
        Cancelled += () => grid.MoveToNullOrSelf(this);
    }

    public void Init(UIForgeItemParent owner, int slot)
    {
        grid = owner;
        thisPlantID = slot;
        Refresh();
    }

    public void Refresh()
    {
        var level = IsLifted ? Stones.None : Level;
        if (AwaitsStone) level = shownMeanwhile;
        stoneIcon.Active = level != Stones.None;
        if (stoneIcon.Active) stoneIcon.Sprite = Stones.Sprite(level);
    }

    /// <summary>During a drag: the stone would land here, and it would merge with the one here.</summary>
    public void Mark(bool isTarget, bool matches)
    {
        Get<Image>()!.Color = isTarget ? TargetTint : Color.White;
        canCom.Active = matches;
    }

    /// <summary>Until a flying stone arrives, the stand shows this level in place of the record's.</summary>
    public void Await(PublicStone stone, int level)
    {
        incoming = stone;
        shownMeanwhile = level;
        Refresh();
    }

    public void Receive()
    {
        incoming = null;
        Refresh();
    }

    /// <summary>Ends what still moves here, before hand or machine do something new with the stand.</summary>
    public void ShutDownTween()
    {
        incoming?.Land();
        stoneIcon.Node.KillTweens();
        stoneIcon.Node.Scale = Vector2.One;
    }

    /// <summary>A stone that was just made grows in.</summary>
    public void CreateStone()
    {
        ShutDownTween();
        Refresh();
        stoneIcon.Node.Scale = Vector2.Zero;
        stoneIcon.Node.ScaleTo(1, GrowSeconds);
    }

    public void ShowMerged()
    {
        comEffect.Active = false;
        comEffect.Active = Running;
        stoneIcon.Node.Swell(PulseScale, PulseSeconds).SetEase(Ease.InOutQuart);
    }

    /// <summary>Ends the trip into the stove: a stone that wasn't spent flies back, and the stand is free again.</summary>
    public void BackToForge() => grid.ReturnFromStove(this);

    protected override void Disabled()
    {
        base.Disabled();
        comEffect.Active = false;
    }
}
