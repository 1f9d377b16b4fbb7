using System.Numerics;

namespace Shanmen.Game.Soldiers;

// What the player does with a stone: move, swap, merge, burn or throw it away.
public sealed partial class UIForgeItemParent
{
    Vector2 pointer;

    /// <summary>The stand of the stone that is dragged, lands, or is in the stove. Machines and other drags leave it alone.</summary>
    public UIForgeItem? nowDragItem { get; private set; }

    public Node Stove { get; set; } = null!;

    /// <summary>A stone that is dropped here is thrown away.</summary>
    public Node Bin { get; set; } = null!;

    /// <summary>The tutorial keeps the stone inside of this.</summary>
    public Node? Fence { get; set; }

    /// <summary>The tutorial has come to the stove; until then that takes no stone.</summary>
    public bool guideMoveToStove { get; set; }

    /// <summary>A stone is being dragged.</summary>
    public bool canStoveMove => nowDragItem is { IsDragged: true };

    /// <summary>The point of the page at which the dragged stone is.</summary>
    public Vector2 CarriedAt => publicStone.Node.WorldPosition;

    public bool isPlayStoveEffect => canStoveMove && IsOverStove;

    /// <summary>No stone is dragged, lands, or is in the stove.</summary>
    bool canBeStar => nowDragItem is null;

    bool IsOverStove => Stove.Contains(pointer) && (guideMoveToStove || !InTutorial);

    static bool InTutorial => Guides.Runs(GuideType.UnlockForgeGuide);

    public bool CanLift(UIForgeItem stand) => canBeStar && stand.Level != Stones.None && !stand.AwaitsStone;

    public void Lift(UIForgeItem stand)
    {
        nowDragItem = stand;
        stand.ShutDownTween();
        stand.IsLifted = true;
        publicStone.ShowOnPos(stand, stand.Level);
    }

    public void Carry(Vector2 point)
    {
        pointer = point;
        publicStone.Node.WorldPosition = Fence is { } fence
            ? fence.ToWorld(Vector2.Clamp(fence.ToLocal(point), fence.Corner, fence.Corner + fence.Size))
            : point;
    }

    /// <summary>In every frame: the machines change the stands also while the pointer doesn't move.</summary>
    protected override void Step() => NowDragCanCom(canStoveMove ? nowDragItem : null);

    /// <summary>Marks the stands with which the held stone would merge, and the one on which it would land.</summary>
    void NowDragCanCom(UIForgeItem? held)
    {
        var target = held is null ? null : SwichCanChange(held);
        for (var slot = 0; slot < itemList.Count; slot++)
        {
            var stand = itemList[slot];
            stand.Mark(isTarget: stand == target, matches: stand != held && stand.Level == held?.Level);
        }
    }

    /// <summary>The stand nearest to the carried stone; its own where none is within a cell of it.</summary>
    UIForgeItem SwichCanChange(UIForgeItem source)
    {
        var (nearest, shortest) = (source, cell.Y);
        for (var slot = 0; slot < itemList.Count; slot++)
        {
            var distance = Vector2.Distance(itemList[slot].thisPos, CarriedAt);
            if (distance < shortest)
            {
                nearest = itemList[slot];
                shortest = distance;
            }
        }
        return nearest;
    }

    public void Drop(UIForgeItem source, Vector2 point)
    {
        Carry(point);
        if (IsOverStove) Burn(source);
        // The tutorial can't go on without its stones.
        else if (Bin.Contains(point) && !InTutorial) ThrowAway(source);
        else DropOn(source, SwichCanChange(source));
    }

    public void MoveToNullOrSelf(UIForgeItem source)
    {
        source.IsLifted = false;
        publicStone.FlyTo(source, Stones.None, Release);
    }

    void Release() => nowDragItem = null;

    void DropOn(UIForgeItem source, UIForgeItem target)
    {
        if (target.AwaitsStone) App.Log.Info(target.Level == source.Level ? "手动合成打断自动合成！！！" : "自动合成被拖动打断！！！");
        target.ShutDownTween();
        if (target == source) MoveToNullOrSelf(source);
        else if (target.Level != source.Level) MoveAndExchange(source, target);
        else if (source.Level < Stones.HighestLevel) MoveAndCom(source, target);
        else
        {
            UIStoreTipsPop.Say("已达到最大等级");
            MoveToNullOrSelf(source);
        }
    }

    void MoveAndExchange(UIForgeItem source, UIForgeItem target)
    {
        GameData.ChangeStonePos(source.thisPlantID, target.thisPlantID);
        source.IsLifted = false;
        if (source.Level == Stones.None)
        {
            publicStone.FlyTo(target, Stones.None, Release);
            return;
        }
        publicStone.FlyTo(target, Stones.None);
        stone2.ShowOnPos(target, source.Level);
        stone2.FlyTo(source, Stones.None, Release);
    }

    void MoveAndCom(UIForgeItem source, UIForgeItem target)
    {
        var merged = source.Level + 1;
        source.IsLifted = false;
        publicStone.Merge(source, target, () =>
        {
            Release();
            UIGetNewStonePop.OpenIfNew(merged);
        });
    }

    void ThrowAway(UIForgeItem source)
    {
        GameData.ChangePlantStone(source.thisPlantID, Stones.None);
        publicStone.Active = false;
        source.IsLifted = false;
        Release();
    }

    /// <summary>Hands a stone to the stove. It stays in the record until a piece of gear has got its experience.</summary>
    public void Burn(UIForgeItem source)
    {
        Lift(source);
        publicStone.Active = false;
        if (UIReadyPop.Open(source)) Guides.Advance(GuideType.UnlockForgeGuide);
        else ReturnFromStove(source);
    }

    public void ReturnFromStove(UIForgeItem source)
    {
        if (source.Level == Stones.None)
        {
            source.IsLifted = false;
            Release();
            return;
        }
        publicStone.Node.WorldPosition = Stove.WorldPosition;
        MoveToNullOrSelf(source);
    }
}
