using System.Numerics;

namespace Shanmen.Game;

/// <summary>What a kill pays.</summary>
public static class KillRewards
{
    /// <summary>The gold of one kill at a battle level.</summary>
    /// <param name="correction">The level's factor, for a boss times the boss's.</param>
    /// <param name="bonus">How much more the player earns, in hundredths of a percent: <see cref="StaticData.GoldAddBuff"/>.</param>
    /// <param name="boost">The multiple of a gold boost while one runs.</param>
    public static BigInteger GetEnemyGold(int level, double correction, BigInteger bonus, int boost = 1) =>
        Tools.ToBigNum(Math.Exp(level * 0.143f) * 43.886 * correction) * (10000 + bonus) / 10000 * Math.Max(boost, 1);

    /// <summary>What is really paid where a share of a kill's gold is earned, with the player's bond and heroes.</summary>
    /// <param name="scale">The share in percent.</param>
    public static BigInteger GoldPaid(BigInteger gold, float scale = 100)
    {
        gold = gold * (int)scale / 100;
        if (StaticData.JibanBuffAdd(JibanBuffType.jishashouxi, out var bond))
        {
            App.Current.Log.Info($"击败敌人已获得羁绊加成：{bond[0]}   享受效果：{gold * bond[0] - gold}");
            gold *= bond[0];
        }
        return gold * (int)(StaticData.heroPuGongAndBeiDongBuff.EWaiTongQian + 100) / 100;
    }

    /// <summary>Hero experience books for a boss at a battle level.</summary>
    public static int GetBossDieReward(int level)
    {
        foreach (var row in StaticData.Rows<HeroExpBookOut>())
            if (row.MaxLevel > level) return App.Current.Random.Next(row.OutFloor, Math.Max(row.OutLimit, row.OutFloor + 1));
        return 2;
    }
}
