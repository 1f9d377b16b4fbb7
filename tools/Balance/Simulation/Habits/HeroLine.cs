using Shanmen.Game.Store;

namespace Shanmen.Game.Balance;

/// <summary>Heroes: the pavilion's lot and lots for spare ingots, stars, levels, and the three strongest in the line-up.</summary>
sealed class HeroLine(AveragePlayer player) : Habit(player)
{
    /// <summary>
    /// What an energy skill and a stunt do, in seconds of the damage of one soldier of each kind: the middle of the twelve.
    /// </summary>
    const double EnergySkill = 4, Stunt = 16;
    /// <summary>What each level of a skill adds to that.</summary>
    const double SkillGrowth = 0.2;
    const int MostPower = 100, HeroOfTheLesson = 5, OthersCount = 4;

    static readonly FunctionType[] places = [FunctionType.Hero, FunctionType.HeroPos2, FunctionType.HeroPos3];

    readonly Allowance pavilion = new(player.Calendar, 1), bought = new(player.Calendar, 20);
    double innerPower = MostPower, rested;

    /// <summary>Damage a second without stunts, as a multiple of that of one soldier of each kind.</summary>
    public double Share { get; private set; }

    public IEnumerable<HeroInfoItem> Fighting => Record.nowHeroID.Where(id => id != 0).Select(id => Record.HeroListInfo[id]);

    /// <summary>His heroes by what they will do at the level that their stars allow, the best first.</summary>
    public static IEnumerable<HeroInfoItem> ByPromise =>
        Record.HeroListInfo.Values.OrderByDescending(hero => ShareOf(hero, StaticData.GetHeroMaxLevel(hero.heroID, 0)));

    /// <summary>Those who fight come first; the others get what is a trifle beside that, for their passive skills.</summary>
    public static HeroInfoItem? NextToRaise => Record.HeroListInfo.Values
        .Where(hero => hero.Grade < StaticData.GetHeroMaxLevel(hero.heroID, 0))
        .MinBy(hero => GameData.UpLevelCost(hero.Grade) * (Record.nowHeroID.Contains(hero.heroID) ? 1 : OthersCount));

    public override bool IsOpen => Player.Has(FunctionType.Hero) && Player.Uses(Pursuit.Heroes);

    public override void Look()
    {
        if (!Record.HeroListInfo.ContainsKey(HeroOfTheLesson)) Goods.GiveHero(HeroOfTheLesson);
        if (Player.Has(FunctionType.Treasure)) Repeat(pavilion.Take(), () => Player.Take(Goods.HeroDraw(GetHeroType.haojie)));
        Repeat(bought.Take(), () =>
        {
            if (Player.PayFromSurplus(HeroRolls.Row(GetHeroType.haojie).CostCount, "lots")) Player.Take(Goods.HeroDraw(GetHeroType.haojie));
        });

        foreach (var hero in Record.HeroListInfo.Values) RaiseStars(hero);
        foreach (var (place, hero) in ByPromise.Take(places.Count(Player.Has)).Index().ToList()) GameData.ChangeUpHero(hero.heroID, place);
        while (NextToRaise is { } next && GameData.UseHeroUpLevelDebris(GameData.UpLevelCost(next.Grade)))
            GameData.UpgradeHero(next.heroID);
        Share = Fighting.Sum(hero => ShareOf(hero, hero.Grade));
    }

    static void RaiseStars(HeroInfoItem hero)
    {
        var row = StaticData.GetInfo<HeroInfo>(hero.heroID)!;
        int[] prices = [row.Patch_use1, row.Patch_use2, row.Patch_use3, row.Patch_use4];
        while (hero.starLevel <= prices.Length && GameData.UseHeroUpStarDebris(hero.heroID, prices[hero.starLevel - 1]))
            GameData.HeroStarUp(hero.heroID);
    }

    static double ShareOf(HeroInfoItem hero, int level)
    {
        var row = StaticData.GetInfo<HeroInfo>(hero.heroID)!;
        var values = StaticData.GetHeroInfoSetStar(hero.heroID, level, hero.starLevel);
        var blows = (double)values.attack / 100 * values.attackSpeed / 100 / row.AttackSpeed;
        if (hero.starLevel < row.SkillLevel) return blows;
        StaticData.JibanBuffAdd(JibanBuffType.jinengxuneng, out var bond);
        var skillsASecond = row.Skill_e * values.skillSpeed / 100 / row.Skill_max * (1 + bond[0] / 100.0);
        return blows + skillsASecond * EnergySkill * Grown(row, level, HeroSkillGenre.JiNeng);
    }

    static double Grown(HeroInfo row, int level, HeroSkillGenre genre) =>
        1 + SkillGrowth * (StaticData.GetHeroSkillLevel(level, row, StaticData.GetInfo<HeroLevelUnLock>(1)!, genre) - 1);

    /// <summary>Everybody who has the inner power for it fires his stunt. Gives the damage, measured like <see cref="Share"/>.</summary>
    public double FireStunts()
    {
        innerPower = Math.Min(MostPower, innerPower + (Calendar.Now - rested) / StaticData.JibanNeiLiHuiFu());
        rested = Calendar.Now;
        var damage = 0.0;
        foreach (var hero in Fighting)
        {
            var price = StaticData.GetInfo<SkillInfo>(hero.heroID)!.MagicPower;
            if (innerPower < price) continue;
            innerPower -= price;
            damage += Stunt * Grown(StaticData.GetInfo<HeroInfo>(hero.heroID)!, hero.Grade, HeroSkillGenre.JueJi);
        }
        return damage;
    }
}
