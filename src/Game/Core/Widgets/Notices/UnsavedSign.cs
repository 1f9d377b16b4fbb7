namespace Shanmen.Game;

/// <summary>Hangs at the edge of every page while nothing can be saved.</summary>
public sealed class UnsavedSign : Component
{
    [Node] Node slip;

    protected override void LateStep()
    {
        var isNeeded = GameData.SaveProblem is not null;
        if (slip.Active == isNeeded) return;
        slip.Active = isNeeded;
        if (isNeeded) UIStoreTipsPop.Say("暂时无法保存进度\n请检查磁盘空间和存档目录");
    }
}
