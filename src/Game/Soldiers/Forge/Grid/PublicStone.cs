namespace Shanmen.Game.Soldiers;

/// <summary>The picture of a stone between two stands: under the pointer, or flying to where the record already has it.</summary>
public class PublicStone : Component
{
    const float FlightSeconds = 0.2f;

    UIForgeItem? target;
    Action? landed;

    public void ShowOnPos(UIForgeItem stand, int level)
    {
        Land();
        Get<Image>()!.Sprite = Stones.Sprite(level);
        Node.Size = stand.StoneSize;
        Node.WorldPosition = stand.thisPos;
        Active = true;
    }

    /// <param name="shownMeanwhile">The level that the stand shows until then.</param>
    /// <param name="then">Runs exactly once, also when the flight is cut short.</param>
    public void FlyTo(UIForgeItem stand, int shownMeanwhile, Action? then = null)
    {
        target = stand;
        landed = then;
        stand.Await(this, shownMeanwhile);
        Active = true;
        Node.MoveWorldTo(stand.thisPos, FlightSeconds).SetEase(Ease.InOutQuart).OnComplete(Land);
    }

    /// <summary>Arrives now, however far the flight has come.</summary>
    public void Land()
    {
        if (target is not { } stand) return;
        target = null;
        Node.KillTweens();
        Active = false;
        stand.Receive();
        landed?.Invoke();
    }

    /// <summary>Merges two stones in the record, and flies from the one to the other.</summary>
    public void Merge(UIForgeItem source, UIForgeItem stand, Action? then = null)
    {
        var level = stand.Level;
        Stones.Merge(source.thisPlantID, stand.thisPlantID);
        AudioManager.Play("gain");
        source.Refresh();
        FlyTo(stand, level, () =>
        {
            stand.ShowMerged();
            then?.Invoke();
        });
    }
}

/// <summary>The picture of the stone that the machine merges.</summary>
public sealed class AutoPublicStone : PublicStone
{
    public void MoveTo(UIForgeItem source, UIForgeItem stand)
    {
        if (source.AwaitsStone) App.Log.Info("手动合成被拖拽!!!");
        if (stand.AwaitsStone) App.Log.Info("自动合成打断手动合成！！！");
        source.ShutDownTween();
        stand.ShutDownTween();
        ShowOnPos(source, source.Level);
        Merge(source, stand);
    }
}
