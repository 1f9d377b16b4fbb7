using System.Numerics;

namespace Shanmen.Game;

/// <summary>What heroes are worth at a level and with some stars.</summary>
public sealed partial class StaticData
{
    /// <summary>
    /// A hero's values. Attack, critical chance and energy speed grow with levels and with stars, the others with stars alone.
    /// </summary>
    public static HeroInfoAllType GetHeroInfoSetStar(int heroID, int level, int star)
    {
        if (GetInfo<HeroInfo>(heroID) is not { } hero || GetInfo<HeroGradeInfo_1>(hero.HeroGradeInfo_1) is not { } row) return new();
        float more = star - 1;
        return new()
        {
            // Attack is compared with its cap before it becomes a percentage; the others after.
            attack = Tools.ToBigNum(ByLevel(1, row.Attack_cz))
                + Tools.ToBigNum(100 * Math.Min(row.Attack_cz + row.Attack_cz_up * more, 100 * row.Attack_cz_max))
                + Tools.ToBigNum(heroPuGongAndBeiDongBuff.HeroAttackBuff),
            crit = ByLevel(2, row.Crit) + ByStar(row.Crit, row.Critical_up, row.Critical_max),
            critDamage = ByStar(row.CritDamage, row.Criticalhurt_up, row.Criticalhurt_max),
            skillSpeed = ByLevel(3, row.SkillSpeed) + ByStar(row.SkillSpeed, row.Storage_up, row.Storage_max)
                + Tools.ToFloat(GameData.PlayerInfo.TrainBuff.buff_YXL),
            goldAcquire = ByStar(row.GoldAcquire, row.Gold_up, row.Gold_max),
            prestige = ByStar(row.Prestige, row.Prestige_up, row.Prestige_max),
            attackSpeed = ByStar(row.AttackSpeed, row.AttackSpeed_up, row.AttackSpeed_max),
        };

        float ByLevel(int id, float first)
        {
            if (GetInfo<HeroLevelData>(id) is not { } growth) return first;
            var steps = growth.Interval == 0 ? 0 : level / growth.Interval;
            return Math.Min(first + growth.AddNum * 100 * steps, growth.MaxNum);
        }

        float ByStar(float first, float up, float most) => TwoDecimals(Math.Min(100 * (first + up * more), 100 * most));
    }

    /// <summary>The same; the arena asks by this name.</summary>
    public static HeroInfoAllType GetHeroInfoSetStarInRank(int heroID, int level, int star) => GetHeroInfoSetStar(heroID, level, star);

    /// <summary>The highest level of an owned hero with his stars and so many more or fewer.</summary>
    public static int GetHeroMaxLevel(int heroID, int starOffset)
    {
        var most = 0;
        if (GetInfo<HeroInfo>(heroID) is { } hero && GameData.PlayerInfo.HeroListInfo.TryGetValue(heroID, out var owned))
            foreach (var row in Rows<HeroMaxLevel>())
                if (row.Rarity == hero.Rarity && row.StarLevel == owned.starLevel + starOffset) most = row.MaxLevel;
        if (most == 0) App.Current.Log.Error("没有正确获取到侠客最大等级!!!");
        return most;
    }

    // ---- Nothing in the game calls these.

    /// <summary>What a hero's level would cost in gold.</summary>
    public static BigInteger GetHeroPrice(int heroID, int level, bool isBreak)
    {
        var stage = GameData.PlayerInfo.HeroListInfo.TryGet(heroID)?.stage ?? 1;
        if (GetInfo<HeroGradeInfo_1>(heroID) is not { } row || GetInfo<HeroGradeInfo_2>(stage) is not { } stageRow) return 0;
        return Tools.ToBigNum(BasePrice(level) * ((isBreak ? stageRow.Price_n : stageRow.Price_n2) * 100)
            * (row.Price_xz * 100) / 10000);
    }

    /// <summary>Skills wait for energy, not for a time.</summary>
    public static int GetHeroSkillCD(int heroID) => 0;

    /// <summary>All heroes.</summary>
    public static List<HeroInfo> GetAllHeroType() => GetInfoList<HeroInfo>();
}
