namespace Shanmen.Game.Store;

/// <summary>
/// A draw of ten is written down before it is handed out piece by piece. Its index steps in the same moment in which an entry
/// is given, so a game that is closed at any time owes exactly the rest.
/// </summary>
public static class PendingDraws
{
    static PlayerInfo Player => GameData.PlayerInfo;

    /// <summary>Gives what is still owed, without a show.</summary>
    public static void GiveAll()
    {
        while (TakeHero() is { } hero) Goods.GiveHero(hero);
        while (TakeGear(isLimit: false) is { } piece) Goods.GiveGear(piece);
        while (TakeGear(isLimit: true) is { } piece) Goods.GiveGear(piece);
    }

    public static void Keep(List<int> heroes)
    {
        GiveAll();
        GameData.RecordHeroTenList([.. heroes]);
        GameData.RecordHeroTenListIndex(isReset: true);
        GameData.TenHeroIsNewHero([.. heroes.Select(hero => !Player.HeroListInfo.ContainsKey(hero))]);
    }

    public static void Keep(List<GearPiece> pieces, bool isLimit)
    {
        GiveAll();
        Record(pieces, isLimit);
    }

    /// <summary>The next hero, whom the caller gives at once; none when all are given.</summary>
    public static int? TakeHero()
    {
        var heroes = Player.NormalGetHeroTenList;
        var given = Player.NormalGetHeroTenListIndex;
        if (heroes.Count == 0) return null;
        var isLast = given + 1 >= heroes.Count;
        GameData.RecordHeroTenListIndex(isReset: isLast);
        if (isLast) GameData.RecordHeroTenList([]);
        return given < heroes.Count ? heroes[given] : null;
    }

    /// <summary>The same for the gear of one of the two pools.</summary>
    public static GearPiece? TakeGear(bool isLimit)
    {
        var (ids, kinds, given) = isLimit
            ? (Player.LimitGetEquipTenList, Player.LimitGetEquipTenListAOH, Player.LimitGetEquipTenListIndex)
            : (Player.NormalGetEquipTenList, Player.NormalGetEquipTenListAOH, Player.NormalGetEquipTenListIndex);
        if (ids.Count == 0) return null;
        if (given + 1 >= ids.Count) Record([], isLimit);
        else GameData.RecordEquipTenListIndex(isReset: false, isLimit);
        return given < ids.Count ? GearPiece.OfRow(ids[given], isArms: kinds[given] == 0) : null;
    }

    static void Record(List<GearPiece> pieces, bool isLimit)
    {
        Action<List<int>, List<int>, List<int>> record = isLimit ? GameData.RecordlimitEquipTenList : GameData.RecordEquipTenList;
        record(pieces.ConvertAll(piece => piece.RowID), pieces.ConvertAll(piece => piece.IsArms ? 0 : 1),
            pieces.ConvertAll(piece => piece.Quality));
        GameData.RecordEquipTenListIndex(isReset: true, isLimit);
    }
}
