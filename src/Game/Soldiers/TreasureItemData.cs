namespace Shanmen.Game;

public sealed partial class TreasureItemData
{
    /// <summary>What this treasure does at its level; nothing while it is locked.</summary>
    public float GetTreasureEffect() => StaticData.GetTreasureEffect((TreasureType)Id);

    public void AddTreasureDebirs(int count) => Debirs += count;
}
