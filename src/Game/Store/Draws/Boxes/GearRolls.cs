namespace Shanmen.Game.Store;

/// <summary>Decides what comes out of equipment boxes.</summary>
public static class GearRolls
{
    /// <summary>So many boxes after the last piece of the highest quality, the next one is certain.</summary>
    const int SureBox = 50;
    const int Rare = 3, Legendary = 4;
    const int FirstPavilionRow = 1, FirstStoreRow = 4, FirstLimitedRow = 7;

    /// <summary>The row with the chances of a kind of box.</summary>
    public static ShopList_Box Row(BoxGetType type) => StaticData.GetInfo<ShopList_Box>(type switch
    {
        <= BoxGetType.黄金宝箱 => FirstStoreRow + (type - BoxGetType.青铜宝箱),
        <= BoxGetType.十抽 => FirstPavilionRow + (type - BoxGetType.免费),
        _ => FirstLimitedRow + (type - BoxGetType.青铜限定宝箱),
    })!;

    /// <summary>The quality that a roll of 0 to 100 brings.</summary>
    public static int Quality(ShopList_Box row, int roll)
    {
        foreach (var (index, percent) in new[] { row.Pr_1, row.Pr_2, row.Pr_3, row.Pr_4 }.Index())
        {
            if (roll <= percent) return index + 1;
            roll -= percent;
        }
        return Qualities.Highest;
    }

    /// <summary>One box, counted towards the sure one.</summary>
    public static GearPiece GetRandomEquip(BoxGetType type, BoxSourceType source)
    {
        var player = GameData.PlayerInfo;
        var row = Row(type);
        GameData.RecordGetBoxCount(type);
        var opened = type switch
        {
            BoxGetType.青铜宝箱 => player.QTBoxCount,
            BoxGetType.白银宝箱 => player.BYBoxCount,
            BoxGetType.黄金宝箱 => player.HJBoxCount,
            _ => 0,
        };
        var highest = Qualities.Of(row.High);
        var isHead = Luck.Toss();
        var quality = Quality(row, Luck.Roll());
        if (source == BoxSourceType.Map) quality = 1;
        if (source == BoxSourceType.Shop && opened >= SureBox) quality = highest;
        if (quality == highest) GameData.RecordGetBoxCount(type, bingo: true);

        var featured = FeaturedKind(type);
        return Pick(featured == 0 ? ArmedKinds() : [featured], isHead, quality);
    }

    /// <summary>The kind of soldier that a limited box serves; 0 for any other box.</summary>
    static int FeaturedKind(BoxGetType type)
    {
        if (type < BoxGetType.青铜限定宝箱) return 0;
        return GameData.PlayerInfo.BoxLimitSoldiers?[type - BoxGetType.青铜限定宝箱] ?? 0;
    }

    /// <summary>Ten boxes of the pavilion, counted towards the sure legendary piece.</summary>
    public static List<GearPiece> EquipTenGetRandom(bool isLimit)
    {
        var player = GameData.PlayerInfo;
        GameData.AddGetEquipTenCount(isNormal: !isLimit, isReset: false);
        var (rareSlot, legendarySlot) = (Luck.SlotOfTen(), Luck.SlotOfTen());
        var pieces = new List<GearPiece>();
        for (var slot = 0; slot < Luck.Ten; slot++)
        {
            var isHead = Luck.Toss();
            var quality = Quality(Row(BoxGetType.十抽), Luck.Roll());
            if (slot == rareSlot) quality = Rare;
            var tensSinceLegendary = isLimit ? player.LimitGetEquipTenCount : player.NormalGetEquipTenCount;
            if (slot == legendarySlot && tensSinceLegendary > 1) quality = Legendary;
            var kinds = ArmedKinds();
            if (quality == Legendary)
            {
                GameData.AddGetEquipTenCount(isNormal: !isLimit, isReset: true);
                GameData.ThisLimitGet4QCountAdd();
                if (isLimit && Luck.IsFeatured(player.ThisLimitGet4QCount)) kinds = [player.LimitSoldier1, player.LimitSoldier2];
            }
            pieces.Add(Pick(kinds, isHead, quality));
        }
        return pieces;
    }

    /// <summary>A kind of soldier is as likely as it has weapons.</summary>
    public static List<int> ArmedKinds() => [.. GameData.PlayerInfo.soldierWeaponList.Values.Select(weapon => weapon.soldierID)];

    /// <summary>A box is never empty: where these kinds have no piece of the quality, a lower one does, and then any piece.</summary>
    public static GearPiece Pick(List<int> kinds, bool isHead, int quality)
    {
        var all = GearPiece.AllRows(isArms: !isHead).ToList();
        for (var wanted = quality; wanted >= 1; wanted--)
        {
            var candidates = kinds.SelectMany(kind => all.Where(piece => piece.SoldierID == kind && piece.Quality == wanted)).ToList();
            if (candidates.Count > 0) return candidates.PickAny();
        }
        return all.FirstOrDefault(piece => piece.Quality == quality, all[0]);
    }
}
