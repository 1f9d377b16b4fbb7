namespace Shanmen.Game.Store;

/// <summary>A box whose piece has been given.</summary>
/// <param name="Run">The ten that it is one of.</param>
public sealed record OpenedBox(BoxGetType Type, GearPiece Piece, Gain Gain, BoxRun? Run = null)
{
    public int Cost { get; init; }

    /// <summary>Gives the piece and reports the draw.</summary>
    public static OpenedBox Give(BoxGetType type, GearPiece piece, bool isLimit, BoxRun? run = null, bool isSkipped = false)
    {
        var wall = type switch
        {
            _ when isSkipped => GetEquipWall.商城,
            BoxGetType.白银宝箱 => GetEquipWall.白银,
            BoxGetType.黄金宝箱 => GetEquipWall.黄金,
            >= BoxGetType.青铜限定宝箱 => GetEquipWall.限定青铜 + (type - BoxGetType.青铜限定宝箱),
            _ => GetEquipWall.免费,
        };
        var gain = Goods.GiveGear(piece, wall);
        ADManager.SendEvent("draw", new()
        {
            ["draw_type"] = isLimit ? "限定" : "普通",
            ["award_type"] = "装备",
            ["draw_times"] = run is null ? "单抽" : "十连抽",
            ["hero_draw"] = $"{piece.Row.SoldierID}",
            ["cost_type"] = type == BoxGetType.免费 ? "免费" : "元宝",
        });
        return new(type, piece, gain, run);
    }
}

/// <summary>Walks through ten boxes that the record holds.</summary>
public sealed class BoxRun(bool isLimit)
{
    readonly List<OpenedBox> opened = [];

    /// <summary>Gives the next piece; none when all are given.</summary>
    public OpenedBox? Next(bool isSkipped = false)
    {
        if (PendingDraws.TakeGear(isLimit) is not { } piece) return null;
        opened.Add(OpenedBox.Give(BoxGetType.十抽, piece, isLimit, this, isSkipped));
        return opened[^1];
    }

    /// <summary>Gives the rest and returns the whole run.</summary>
    public IReadOnlyList<OpenedBox> Finish()
    {
        while (Next(isSkipped: true) is not null) { }
        return opened;
    }
}
