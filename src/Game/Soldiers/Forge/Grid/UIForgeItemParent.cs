using System.Numerics;

namespace Shanmen.Game.Soldiers;

/// <summary>
/// The stands of the forge, on which hand and machines work at the same time. Both change the record first and then let pictures
/// fly; whoever needs a stand that a picture is still flying to lets that land at once.
/// </summary>
public sealed partial class UIForgeItemParent : Component
{
    const int Columns = 3;

    /// <summary>The size of a stand in a single row, and what each further row takes off it.</summary>
    static readonly Vector2 LargestCell = new(240, 190), ShrinkPerRow = new(20);

    [Node] public ItemList<UIForgeItem> itemList;
    [Node] PublicStone publicStone, stone2;
    [Node] AutoPublicStone autoPublicStone;

    Vector2 cell;

    /// <summary>The slots that the player isn't busy with.</summary>
    public IEnumerable<int> FreeSlots => Stones.Slots.Where(slot => slot != nowDragItem?.thisPlantID);

    protected override void Wake() => this.Listen(RefreshStone, Const.Event_AddForgePlant);

    protected override void Enabled() => RefreshStone();

    /// <summary>The size of each of so many stands, and the gap that spreads them evenly over the floor.</summary>
    (Vector2 Cell, Vector2 Gap) GetWidthAndHight(int stands)
    {
        var rows = (stands - 1) / Columns + 1;
        var count = new Vector2(Columns, rows);
        var size = LargestCell - ShrinkPerRow * (rows - 1);
        return (size, (Node.Size - count * size) / (count + Vector2.One));
    }

    /// <summary>Sets up the stands, each with the stone that the record has on it.</summary>
    void RefreshStone()
    {
        (cell, var gap) = GetWidthAndHight(GameData.PlayerInfo.ForgePlantCount);
        itemList.Fill(Stones.Slots, (stand, slot) =>
        {
            var fromCorner = gap + cell / 2 + new Vector2(slot % Columns, slot / Columns) * (cell + gap);
            stand.Node.Size = cell;
            stand.Position = (fromCorner - Node.Size / 2) * new Vector2(1, -1);
            stand.Init(this, slot);
        });
    }

    /// <summary>Makes a stone on an empty stand; also while the forge is hidden.</summary>
    public void Make(int slot)
    {
        Stones.Make(slot);
        if (Running) itemList[slot].CreateStone();
    }

    /// <summary>Lets the machine merge two stones; also while the forge is hidden.</summary>
    public void MergeByMachine(int from, int to)
    {
        if (Running) autoPublicStone.MoveTo(itemList[from], itemList[to]);
        else Stones.Merge(from, to);
    }

    // ---- Nothing in the game calls this.

    public static void LogNowDic()
    {
        foreach (var slot in Stones.Slots) App.Log.Info($"当前台子：{slot}          的矿石是：{Stones.On(slot)}");
    }
}
