namespace Shanmen.Game.Balance;

/// <summary>
/// The forge. Hand and machines work the ore up to stones of a middle level, which go to the kind whose gear is lowest.
/// Machines are raised while ore piles up.
/// </summary>
sealed class Smithy(AveragePlayer player) : Habit(player)
{
    public const int ByHandALook = 6, FedLevel = 5;
    const int OreForFed = 1 << (FedLevel - 1);

    /// <summary>Experience that an ore is worth.</summary>
    public static double OfOre => (double)StaticData.GetInfo<Mineral>(FedLevel)!.Exp / OreForFed;

    /// <summary>So much unworked ore makes him buy faster machines.</summary>
    public const int Pile = 150;

    double? lastLook;
    double experience;

    public override bool IsOpen => Player.Has(FunctionType.Forge) && Player.Uses(Pursuit.Forge);

    public override void Look()
    {
        var supply = StaticData.GetInfo<Mineral_Produce>(Record.AutoStoneLevel)!;
        var merging = StaticData.GetInfo<Mineral_Merge>(Record.AutoComLevel)!;
        var worked = ByHandALook + (int)((Calendar.Played - lastLook ?? 0) / Math.Max(supply.Time, merging.Time));
        lastLook = Calendar.Played;

        for (; worked > 0 && Record.NowCanCreateStoneCount > 0; worked--)
        {
            experience += StaticData.GetInfo<Mineral>(Record.NowCanCreateStoneID)!.Exp;
            GameData.UseNowCanCreateStone();
        }
        var ore = Math.Min(worked, Record.ForgeStoneCount);
        GameData.UseForgeStone(ore);
        // Each hundred of luck makes the stones a level higher.
        var fed = StaticData.GetInfo<Mineral>(FedLevel)!.Exp;
        experience += (double)ore * fed / OreForFed * Math.Pow(2, Tools.ToInt(Record.TrainBuff.buff_HYJJ) / 100.0);
        while (experience >= fed && Feed(fed)) experience -= fed;

        if (Record.ForgeStoneCount < Pile || supply.UpUsr == 0 || !Player.PayFromSurplus(supply.UpUsr + merging.UpUsr, "machines")) return;
        GameData.AutoCreateStoneTimeChange(1);
        GameData.AutoComStoneTimeChange(1);
    }

    /// <summary>He chooses the kind, the wheel chooses the piece. False when no piece can take more.</summary>
    bool Feed(int exp)
    {
        var open = Open(Record.soldierWeaponList, true).Concat(Open(Record.soldierHeadList, false)).ToList();
        if (open.Count == 0) return false;
        var kind = open.MinBy(entry => entry.Piece.level).Piece.soldierID;
        var (key, _, isArms) = open.FindAll(entry => entry.Piece.soldierID == kind).PickAny();
        GameData.SoliderEquipLevelUp(key, exp, isArms);
        return true;

        static IEnumerable<(int Key, SoldierEquipInfo Piece, bool IsArms)> Open(IDictionary<int, SoldierEquipInfo> pieces, bool isArms) =>
            pieces.Where(piece => piece.Value.level < GameData.HighestGearLevel(piece.Value.quality))
                .Select(piece => (piece.Key, piece.Value, isArms));
    }
}
