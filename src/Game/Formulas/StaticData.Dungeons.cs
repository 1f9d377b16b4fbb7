namespace Shanmen.Game;

public sealed partial class StaticData
{
    /// <summary>
    /// A point of a dungeon, by the dungeon's difficulty (0 to 5) and the point's number; an empty one where there is none.
    /// </summary>
    public static TurbulentInfo GetTurbulentInfo(int type, int level) => FindTurbulentInfo(type, level) ?? new();

    static TurbulentInfo? FindTurbulentInfo(int type, int level) => type switch
    {
        0 => GetInfo<TurbulentInfo1>(level),
        1 => GetInfo<TurbulentInfo2>(level),
        2 => GetInfo<TurbulentInfo3>(level),
        3 => GetInfo<TurbulentInfo4>(level),
        4 => GetInfo<TurbulentInfo5>(level),
        5 => GetInfo<TurbulentInfo6>(level),
        _ => null,
    };
}
