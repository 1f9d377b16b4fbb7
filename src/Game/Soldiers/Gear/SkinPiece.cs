namespace Shanmen.Game.Soldiers;

/// <summary>A soldier's skin as the player has it. One that he doesn't own counts as of the lowest quality.</summary>
/// <param name="Key">The first of its five rows, under which the record keeps it.</param>
public readonly record struct SkinPiece(int Key)
{
    /// <summary>Owned or not, in the order of the table.</summary>
    public static IEnumerable<SkinPiece> OfKind(int soldierID) =>
        from row in StaticData.Rows<SoldierSkin>()
        where row.SoldierID == soldierID && row.ID == GameData.GearKey(row.ID)
        select new SkinPiece(row.ID);

    SoldierSkinInfo? Owned => GameData.PlayerInfo.soldierBodyList.TryGet(Key);

    public bool IsOwned => Owned is not null;
    public bool IsWorn => Owned is { isUsed: true };
    public int Quality => Owned?.quality ?? 1;
    public SoldierSkin Row => StaticData.GetInfo<SoldierSkin>(Key + Quality - 1)!;

    public string BonusIcon => "SoldierPanel_new/" + Row.BuffIcon;
    public string BonusText => Tools.ToPercent(Row.Addition_n * 100);
}
