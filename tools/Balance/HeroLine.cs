namespace Shanmen.Game.Balance;

/// <summary>The heroes of the average player: one for each place that opens, with levels and stars as the books and fragments come in.</summary>
sealed class HeroLine(AveragePlayer player)
{
    /// <summary>What an energy skill and a stunt do, in seconds of the damage of one soldier of each kind; the twelve differ, this is their middle.</summary>
    const double EnergySkill = 4, Stunt = 16;
    const int LevelsPerStar = 70, MostPower = 100;

    static readonly Curve levels = Curve.Even((8, 1), (30, 14), (100, 42), (301, 80));

    /// <summary>The lesson's gift, the first day's, and a common one from a draw.</summary>
    static readonly (FunctionType Place, int Hero)[] joins = [(FunctionType.Hero, 5), (FunctionType.HeroPos2, 1), (FunctionType.HeroPos3, 10)];

    double innerPower = MostPower;

    /// <summary>Damage a second without stunts, as a multiple of that of one soldier of each kind.</summary>
    public double Share { get; private set; }

    /// <summary>After each new level: who joins, who has grown.</summary>
    public void Refresh()
    {
        var record = player.Record;
        foreach (var (place, hero) in joins)
            if (player.Has(place) && !record.HeroListInfo.ContainsKey(hero) && StaticData.GetInfo<HeroInfo>(hero) != null)
            {
                record.HeroListInfo.Add(hero, new() { heroID = hero, Grade = 1, starLevel = 1 });
                record.nowHeroID[record.HeroListInfo.Count - 1] = hero;
            }
        Share = 0;
        foreach (var (id, owned) in record.HeroListInfo)
        {
            (owned.Grade, owned.starLevel) = (levels.Whole(record.MaxLevel), Math.Min(1 + record.MaxLevel / LevelsPerStar, 5));
            var (row, values) = (StaticData.GetInfo<HeroInfo>(id)!, StaticData.GetHeroInfoSetStar(id, owned.Grade, owned.starLevel));
            Share += (double)values.attack / 100 * values.attackSpeed / 100 / row.AttackSpeed;
            if (owned.starLevel >= row.SkillLevel) Share += EnergySkill * row.Skill_e * values.skillSpeed / 100 / row.Skill_max;
        }
        StaticData.RefreshHeroPuGongAndBeiDongBuff();
    }

    /// <summary>Inner power comes back.</summary>
    public void Rest(double seconds) => innerPower = Math.Min(MostPower, innerPower + seconds / StaticData.JibanNeiLiHuiFu());

    /// <summary>Everybody who has the power for it fires his stunt. Gives the damage, measured like <see cref="Share"/>.</summary>
    public double FireStunts()
    {
        var damage = 0.0;
        foreach (var id in player.Record.HeroListInfo.Keys)
            if (StaticData.GetInfo<SkillInfo>(id) is { } stunt && innerPower >= stunt.MagicPower)
            {
                innerPower -= stunt.MagicPower;
                damage += Stunt;
            }
        return damage;
    }
}
