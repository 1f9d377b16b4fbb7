namespace Shanmen.Game.Soldiers;

/// <summary>
/// One of the three pop-ups on a stone's way through the stove: the choice of a soldier, the roulette, the result. The one that shows
/// holds the stone's stand. However it is closed, it gives the stand back, unless it has handed it on to the next.
/// </summary>
public abstract class StovePop : UIBase
{
    UIForgeItem? stand;

    /// <summary>The stone, which is remembered after it has left its stand.</summary>
    protected Mineral Stone { get; private set; } = null!;

    protected string StoneSprite => Stones.Sprite(Stone.MineralID);

    /// <summary>The pieces of a kind of soldier that can take experience: weapons first, each sort in the order in which it came.</summary>
    protected static List<GearPiece> PiecesThatGrow(int soldierID) =>
    [
        .. GearPiece.AllOwned().Where(piece => piece.SoldierID == soldierID && piece.CanGrow),
    ];

    protected void Hold(UIForgeItem source)
    {
        stand = source;
        Stone = Stones.Row(source.Level);
    }

    /// <summary>Takes the stone out of the record. Its stand stays reserved until the last pop-up closes.</summary>
    protected void SpendStone() => GameData.ChangePlantStone(stand!.thisPlantID, Stones.None);

    /// <summary>Shows the next pop-up in this one's place.</summary>
    protected T HandOn<T>() where T : StovePop
    {
        StovePop next = UIManager.Instance.ShowPopUp<T>();
        next.Stone = Stone;
        next.stand = stand;
        stand = null;
        Hide();
        return (T)next;
    }

    public override void Hide()
    {
        stand?.BackToForge();
        stand = null;
        base.Hide();
    }

    /// <summary>The gallery has no stand to take a stone from.</summary>
    protected void HoldExample() => Stone = Stones.Row(GameData.PlayerInfo.NowMaxForgeStoneID);
}
