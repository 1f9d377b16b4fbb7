namespace Shanmen.Game.Balance;

/// <summary>Forge stones and the two machines that work while the player does something else.</summary>
static class Forge
{
    static readonly string[] stones =
    [
        "碎铁石", "粗铁石", "青铁石", "赤铜石", "紫铜石", "白锡石", "寒银石", "亮银石", "沙金石", "赤金石",
        "乌金石", "流火石", "听雷石", "霜心石", "碧波石", "黄龙石", "玄龟石", "朱羽石", "白额石", "青鳞石",
        "月魄石", "日精石", "星屑石", "银河石", "云根石", "天梯石", "补天石", "开山石", "混元石", "镇山石",
    ];

    const int MachineLevels = 12;
    static readonly Curve seconds = Curve.Growing((1, 30), (MachineLevels, 6));
    static readonly Curve ingots = Curve.Growing((1, 30), (MachineLevels - 1, 600));

    public static IEnumerable<Mineral> Stones()
    {
        // Two stones make one that is worth a little more than both; from twice two thousand million on the number would not fit.
        var worth = 0;
        for (var level = 1; level <= stones.Length; level++)
        {
            worth = worth * 2 + 1;
            yield return new()
            {
                MineralID = level, Lv = level, Name = stones[level - 1], Exp = worth, Yuanbao = level == 1 ? 0 : 5 + level / 2 * 5,
            };
        }
    }

    public static IEnumerable<Mineral_Merge> Merging() => Enumerable.Range(1, MachineLevels).Select(level => new Mineral_Merge
    {
        MineralMergeID = level,
        Lv = level,
        Time = Seconds(level),
        UpUsr = Price(level),
    });

    public static IEnumerable<Mineral_Produce> Supply() => Enumerable.Range(1, MachineLevels).Select(level => new Mineral_Produce
    {
        MineralProduceID = level,
        Lv = $"{level}",
        Time = Seconds(level),
        UpUsr = Price(level),
    });

    static float Seconds(int level) => (float)Math.Round(seconds[level], 1);

    static int Price(int level) => level == MachineLevels ? 0 : PlayerLevels.Round(ingots[level]);
}
