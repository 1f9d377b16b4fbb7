namespace Shanmen.Game;

/// <summary>A weapon or a piece of head gear at one quality: a row of either table.</summary>
public readonly record struct GearPiece(int ID, bool IsHead)
{
    public SoldierArms Weapon => StaticData.GetInfo<SoldierArms>(ID)!;
    public SoldierHelmet Helmet => StaticData.GetInfo<SoldierHelmet>(ID)!;

    public string Name => IsHead ? Helmet.Name : Weapon.Name;
    public string Icon => IsHead ? Helmet.Icon : Weapon.Icon;
    public int Quality => IsHead ? Helmet.Quality : Weapon.Quality;
    public int SoldierID => IsHead ? Helmet.SoldierID : Weapon.SoldierID;
    /// <summary>What a duplicate is worth.</summary>
    public int Fragments => IsHead ? Helmet.Patch_get : Weapon.Patch_get;

    /// <summary>The key under which the record keeps it, whatever its quality.</summary>
    public int Key => GameData.GearKey(ID);
    public SoldierEquipInfo? Owned => (IsHead ? GameData.PlayerInfo.soldierHeadList : GameData.PlayerInfo.soldierWeaponList).TryGet(Key);

    public Goods Goods => new(IsHead ? GoodsKind.HeadGear : GoodsKind.Weapon, 1, ID);

    /// <summary>All rows of one of the tables, in its order.</summary>
    public static IEnumerable<GearPiece> All(bool isHead) =>
        (isHead ? StaticData.Rows<SoldierHelmet>().Select(row => row.ID) : StaticData.Rows<SoldierArms>().Select(row => row.ID))
        .Select(id => new GearPiece(id, isHead));
}
