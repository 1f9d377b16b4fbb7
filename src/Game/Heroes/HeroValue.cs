namespace Shanmen.Game.Heroes;

/// <summary>One of a hero's values, in percent: how it is called and pictured, and the cap that stars can raise it to.</summary>
public sealed record HeroValue(string Title, string Icon, Func<HeroInfoAllType, float> Of, Func<HeroGradeInfo_1, float> Cap)
{
    public static HeroValue Attack => new("攻击力", "Icon/attack", hero => (float)hero.attack, row => row.Attack_cz_max);
    public static HeroValue AttackSpeed => new("攻击速度", "Icon/speed", hero => hero.attackSpeed, row => row.AttackSpeed_max);
    public static HeroValue Crit => new("暴击率", "Icon/critical", hero => hero.crit, row => row.Critical_max);
    public static HeroValue CritDamage => new("暴击伤害", "Icon/critical-hurt", hero => hero.critDamage, row => row.Criticalhurt_max);
    public static HeroValue SkillSpeed => new("蓄力速度", "Icon/energy", hero => hero.skillSpeed, row => row.Storage_max);
    public static HeroValue Gold => new("铜钱获取", "Icon/coin", hero => hero.goldAcquire, row => row.Gold_max);
    public static HeroValue Prestige => new("门派威望", "Icon/prestige", hero => hero.prestige, row => row.Prestige_max);

    public static HeroValue[] All => [Attack, AttackSpeed, Crit, CritDamage, SkillSpeed, Gold, Prestige];

    /// <summary>Without its decimals, as most pages show a value.</summary>
    public static string Whole(float percent) => $"{(int)percent}%";

    /// <summary>How much of its cap a value is.</summary>
    public float Share(HeroInfoAllType values, HeroInfo hero) =>
        Of(values) / (100 * Cap(StaticData.GetInfo<HeroGradeInfo_1>(hero.HeroGradeInfo_1)!));
}
