namespace Shanmen.Game;

/// <summary>An owned hero.</summary>
public sealed class HeroInfoItem
{
    [SameAsKey] public int heroID;
    /// <summary>The hero's level.</summary>
    [Modest(1)] public int Grade;
    /// <summary>1 to 5.</summary>
    [Between(1, 5)] public int starLevel;
    [LevelOf<HeroGradeInfo_2>] public int stage = 1;
}

/// <summary>A hero's two inner powers; their levels rise together.</summary>
public sealed class HeroInpowerInfo
{
    [RowOf<HeroBattleSkillInfo>] public int battleInpowerID;
    [RowOf<HeroStandbySkillInfo>] public int standbyInpowerID;
    [Modest(1)] public int battleInpowerLevel, standbyInpowerLevel;
}

/// <summary>Manuals of inner power in three grades: a stock or a price.</summary>
public sealed class HeroInpowerUpCost
{
    /// <summary>Beginner's, intermediate and advanced manuals.</summary>
    public int ChuGongFa, ZhongGongFa, GaoGongFa;

    /// <summary>True when a covers b: no amount of a is smaller.</summary>
    public static bool operator >(HeroInpowerUpCost a, HeroInpowerUpCost b) =>
        a.ChuGongFa >= b.ChuGongFa && a.ZhongGongFa >= b.ZhongGongFa && a.GaoGongFa >= b.GaoGongFa;

    /// <summary>True when b covers a.</summary>
    public static bool operator <(HeroInpowerUpCost a, HeroInpowerUpCost b) => b > a;

    /// <summary>Adds b to a itself and gives a, so that the stock in the record is what changes.</summary>
    public static HeroInpowerUpCost operator +(HeroInpowerUpCost a, HeroInpowerUpCost b)
    {
        a.ChuGongFa += b.ChuGongFa;
        a.ZhongGongFa += b.ZhongGongFa;
        a.GaoGongFa += b.GaoGongFa;
        return a;
    }

    /// <summary>Takes b from a itself and gives a.</summary>
    public static HeroInpowerUpCost operator -(HeroInpowerUpCost a, HeroInpowerUpCost b)
    {
        a.ChuGongFa -= b.ChuGongFa;
        a.ZhongGongFa -= b.ZhongGongFa;
        a.GaoGongFa -= b.GaoGongFa;
        return a;
    }
}

/// <summary>An owned technique.</summary>
public sealed class HeroTrickInfo
{
    [SameAsKey] public int trickID;
    [Modest(1)] public int level;
}

/// <summary>The owned hero equipment of one type.</summary>
public sealed class EqOneTypeList
{
    /// <summary>The piece that is worn, 0: none.</summary>
    public int UsedID;
    /// <summary>By the pieces' keys.</summary>
    [RowOf<HeroEquipInfo>(Keys = true)] public OrderedDictionary<int, EquipInfoItem> listLevelInfo = [];
}

/// <summary>An owned piece of hero equipment.</summary>
public sealed class EquipInfoItem
{
    [SameAsKey] public int equipID;
    /// <summary>Its level before the last rise.</summary>
    public int lastGrade;
    [LevelOf<HeroEquipLvInfo>] public int Grade;
    public int Exp, nextExp;
    [Between(0, 5)] public int starLevel, maxStarLevel;
    /// <summary>Each quality shows one more bonus.</summary>
    [Between(0, 3)] public int quality;
}
