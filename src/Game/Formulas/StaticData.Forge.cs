namespace Shanmen.Game;

/// <summary>The levels of the forge's machines.</summary>
public sealed partial class StaticData
{
    public static Mineral_Merge? GetAutoComTime(int level) => GetInfo<Mineral_Merge>(level);

    public static Mineral_Produce? GetAutoCreateTime(int level) => GetInfo<Mineral_Produce>(level);
}
