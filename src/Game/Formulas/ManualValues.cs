using System.Numerics;

namespace Shanmen.Game;

/// <summary>What the training manuals cost and give. A manual's name decides which curve it follows.</summary>
public static class ManualValues
{
    /// <summary>The rows of the manuals whose gain for a level stands in the table.</summary>
    const int ProductionTimeManual = 5, SkippedEnemiesManual = 7, AttackSpeedManual = 8, SkillSpeedManual = 9;

    /// <summary>Every tenth level gives a jump; this is its size for the level reached.</summary>
    public static int Phase(int level) => level > 0 && level % 10 == 0 ? level / 10 : 0;

    /// <summary>Medals for the next level.</summary>
    /// <param name="level">The level that the manual has.</param>
    public static int MedalArith(string name, int level)
    {
        var next = level + 1;
        var tens = MathF.Floor(next / 10f);
        return (int)(name switch
        {
            "嫁衣神功" or "天山折梅手" => Math.Pow(next, 2) * 25,
            "易筋经" or "铁布衫" => Math.Pow(next, 1 + next / (next + 260f)) * 1.05f,
            "飞龙探云手" => Math.Pow(next, 1 + next / (next + 148f)) * 1.55f,
            "紫霞神功" or "左右互博术" => (1 + tens * (double)0.1f) * (100 * Math.Pow(next, 2) + 500),
            "北冥神功" => (1 + tens * (double)0.3f) * (20 * Math.Pow(next, 2) + 30),
            "化功大法" => level switch { 0 => 500, 1 => 2000, 2 => 12500, 3 => 41500, _ => 0 },
            _ => 0,
        });
    }

    /// <summary>What a manual gives in all at a level, where that is a whole number.</summary>
    /// <param name="phase">The level's <see cref="Phase"/>.</param>
    public static BigInteger BuffNumArith(string name, int level, int phase) => name switch
    {
        "易筋经" => Steps(level, phase) / 4,
        "铁布衫" => Steps(level, phase) / 2,
        "飞龙探云手" => Steps(level, phase),
        "天山折梅手" => 10 * level,
        "化功大法" => (int)(PerLevel(SkippedEnemiesManual) * level),
        "左右互博术" => (int)(PerLevel(AttackSpeedManual) * 100 * level),
        "紫霞神功" => (int)(PerLevel(SkillSpeedManual) * level * 100),
        _ => 888888,
    };

    /// <summary>The same for the two manuals whose totals have decimals or are kept like those.</summary>
    public static float BuffNumArithFloat(string name, int level, int phase = 0)
    {
        switch (name)
        {
            case "嫁衣神功":
                return PerLevel(ProductionTimeManual) * level;
            case "北冥神功":
                var tens = MathF.Floor((level + 1) / 10f);
                return (float)Math.Round((Math.Pow(tens, 2) * 0.15f + level * 0.05f) * 100);
            default:
                return 8.888889e8f;
        }
    }

    /// <summary>Percent that grow by half with every ten levels.</summary>
    static BigInteger Steps(int level, int phase) =>
        (level + 5 * phase) * Tools.ToBigNum(Math.Pow(1.5, MathF.Ceiling(level / 10f) - 1) * 100);

    static float PerLevel(int manual) => StaticData.GetInfo<TrainList>(manual)?.Initial_up ?? 0;
}
