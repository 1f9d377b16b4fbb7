namespace Shanmen.Game.Balance;

/// <summary>The strong points of the six difficulties: who holds them and what falls there.</summary>
static class Dungeons
{
    const int PointsInPlace = 3, Enemies = 4, Seconds = 45;
    const float BossHealth = 3;

    /// <summary>
    /// Enemies hold out longer here than on the road: workshops hurry, and heroes and blessings make the troop stronger. The first
    /// journey is an exception, as coins and levels stand still while it lasts: some five minutes.
    /// </summary>
    static readonly Curve tougher = Curve.Even((1, 1), (2, 4), (3, 5), (6, 6));

    /// <summary>Points of each difficulty, and the battle levels that its first and last one are like.</summary>
    static readonly (int Points, int First, int Last)[] difficulties =
        [(5, 18, 31), (6, 40, 68), (7, 75, 108), (8, 112, 158), (9, 162, 216), (10, 220, 285)];

    static readonly Curve
        tokens = Curve.Growing((1, 8), (6, 50)),
        finds = Curve.Growing((1, 5), (6, 24)),
        fragments = Curve.Growing((1, 3), (6, 10));

    const int Tokens = (int)EctypeGoodsType.XiaKeLing, Scrolls = (int)EctypeGoodsType.JuanZhou, Jade = (int)EctypeGoodsType.YuPei,
        Sceptres = (int)EctypeGoodsType.RuYi;

    public static IEnumerable<EctypeMap> Map() => DungeonNames.Points.Select((point, i) => new EctypeMap
    {
        ID = i + 1,
        PointName = point.Name,
        PointIcon = point.Building,
        mapID = i / PointsInPlace + 1,
    });

    /// <summary>The points of a difficulty, 1 to 6; they follow one another on the map.</summary>
    public static IEnumerable<T> Points<T>(int difficulty, LevelInfo[] levels) where T : TurbulentInfo, new()
    {
        var (count, first, last) = difficulties[difficulty - 1];
        var before = difficulties.Take(difficulty - 1).Sum(earlier => earlier.Points);
        var alike = Curve.Even((1, first), (count, last));
        for (var point = 1; point <= count; point++)
            yield return Point<T>(difficulty, point, (before + point - 1) / PointsInPlace + 1, levels[alike.Whole(point) - 1]);
    }

    static T Point<T>(int difficulty, int point, int place, LevelInfo alike) where T : TurbulentInfo, new()
    {
        var cast = Cast.InPlace(place);
        // Scrolls and jade take turns; the sceptre that clothes the finest soldiers is found from the third difficulty on.
        var find = difficulty >= 3 && point % 3 == 0 ? Sceptres : point % 2 == 1 ? Scrolls : Jade;
        // Two treasures a difficulty; the first one's fragments are needed for longest.
        var treasure = difficulty == 1 ? 1 : difficulty - 1 + point % 2;
        return new()
        {
            Level = point,
            mapID = place,
            MonsterID = [.. Enumerable.Range(0, Enemies).Select(wave => cast[(point + wave) % cast.Length])],
            Monster_Lv1 = alike.Monster_Lv1,
            Monster_Lv2 = alike.Monster_Lv1,
            Monster_Lv3 = alike.Monster_Lv4,
            Monster_Lv4 = alike.Monster_Lv7,
            BossID = alike.BossID,
            Boss_Lv = alike.Boss_Lv,
            Boss_Time = Seconds,
            Level_jd = alike.Level,
            monster_dps_xz = alike.monster_dps_xz,
            monster_hp_xz = Math.Round(alike.monster_hp_xz * tougher[difficulty], 2),
            Boss_dps_xz = alike.Boss_dps_xz,
            Boss_hp_xz = BossHealth,
            MS_ID1 = Tokens,
            MS_icon1 = Icon(Tokens),
            Drop1_quantity = tokens.Whole(difficulty),
            Drop1_probability = 1,
            MS_ID2 = find,
            MS_icon2 = Icon(find),
            Drop2_quantity = finds.Whole(difficulty),
            Drop2_probability = 0.8f,
            MS_ID3 = 100 + treasure,
            MS_icon3 = Treasures.Icons[treasure - 1],
            Drop3_quantity = fragments.Whole(difficulty),
            Drop3_probability = 0.5f,
            // Nobody goes home with empty hands.
            MS_ID1_F = Tokens,
            MS_icon1_F = Icon(Tokens),
            Drop1_quantity_F = Math.Max(1, tokens.Whole(difficulty) / 4),
            Drop1_probability_F = 1,
            MS_ID2_F = Scrolls,
            MS_icon2_F = Icon(Scrolls),
            Drop2_quantity_F = 1,
            Drop2_probability_F = 0.4f,
            MS_ID3_F = Jade,
            MS_icon3_F = Icon(Jade),
            Drop3_quantity_F = 1,
            Drop3_probability_F = 0.2f,
        };
    }

    static string Icon(int good) =>
        good switch { Tokens => "Icon_Reward", Scrolls => "Icon_Treasure3", Jade => "Icon_Treasure4", _ => "Icon_Treasure8" };
}
