using System.Numerics;

namespace Shanmen.Game;

/// <summary>Gold and medals of a retreat, from the offer to what is paid.</summary>
public static class RetreatRewards
{
    /// <summary>What a battle level is worth, without the player's bonuses.</summary>
    public static (BigInteger Gold, int Medals) GoldMedalNum(int level)
    {
        var (power, factor) = level switch
        {
            < 100 => (2.6857f, 0.0009f),
            < 200 => (2.3884f, 0.0047f),
            < 300 => (2.5635f, 0.0022f),
            _ => (2.6138f, 0.0018f),
        };
        return (26 * Tools.ToBigNum(Math.Exp(0.1398 * level)), (int)Math.Floor(Math.Pow(level, power) * factor));
    }

    /// <summary>What the player is offered at this level.</summary>
    public static (BigInteger Gold, int Medals) Offer(int level)
    {
        var (gold, medals) = GoldMedalNum(level);
        var more = StaticData.PercentToString(GameData.PlayerInfo.TrainBuff.buff_SHJD);
        return (gold * ((int)StaticData.GetTreasureEffect(TreasureType.XueDao) + 100) / 100, (int)((more / 100f + 1) * medals));
    }

    /// <summary>The offered medals as an advanced retreat announces them.</summary>
    public static int AdvancedMedalsShown(int medals) => Advanced(medals, 120);

    /// <summary>The offered medals as an advanced retreat hands them on; its last fifth comes with <see cref="Paid"/>.</summary>
    public static int AdvancedMedals(int medals) => Advanced(medals, 100);

    static int Advanced(int medals, int percent) => (int)((StaticData.GetTreasureEffect(TreasureType.JinSheJian) + percent) * medals / 100);

    /// <summary>The medals at the end of a retreat.</summary>
    /// <returns>
    /// Those of the retreat, those that an advanced one adds, and what the player gets in all, which a bond may raise further.
    /// </returns>
    public static (int Medals, int Extra, int Total) Paid(int medals, bool advanced)
    {
        medals = (int)((StaticData.heroPuGongAndBeiDongBuff.EWaiYuanQi + 100) * medals / 100);
        var extra = advanced ? (int)(medals * 1.2f - medals) : 0;
        var total = medals + extra;
        if (StaticData.JibanBuffAdd(JibanBuffType.XiuLianYuanqi, out var bond)) total += (int)((long)total * bond[0] / 100);
        return (medals, extra, total);
    }
}
