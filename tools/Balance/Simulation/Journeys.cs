namespace Shanmen.Game.Balance;

/// <summary>Two runs a day through the highest dungeon whose card admits his level. Its fights take the time that they take.</summary>
sealed class Journeys(AveragePlayer player, Fighter fighter)
{
    const int RunsADay = 2, MiddleFortune = 3;
    /// <summary>What a blessing adds to the damage, on average; one comes with every point.</summary>
    const double Blessing = 0.1;
    /// <summary>Seconds of play between two runs, and for result, map and blessing between two points.</summary>
    const double Rest = 1500, BetweenPoints = 10;

    readonly Calendar calendar = player.Calendar;
    int day, runs, pointsToday;
    double rested;

    /// <summary>His best battle level when each difficulty was finished for the first time.</summary>
    public List<int> ClearedAt { get; } = [];

    /// <summary>Goes on a run if it is time for one. True when he has been away.</summary>
    public bool Go()
    {
        if (!player.Has(FunctionType.Risk) || !player.Uses(Pursuit.Dungeons)) return false;
        if (day != calendar.Day)
        {
            (day, runs, pointsToday) = (calendar.Day, 0, 0);
            for (var chest = 1; chest <= ClearedAt.Count; chest++) player.Take(StaticData.GetInfo<EctypeRewordInfo>(chest)!.ToGoods());
        }
        // After a retreat he first wins his levels back.
        if (runs == RunsADay || calendar.Played < rested || player.Record.Level < player.Record.MaxLevel) return false;
        var cards = StaticData.Rows<EctypeGradeInfo>().Take(ClearedAt.Count + 1);
        Run(Math.Max(0, cards.Count(card => card.FloorLevel <= player.Record.MaxLevel) - 1));
        runs++;
        rested = calendar.Played + Rest;
        return true;
    }

    void Run(int difficulty)
    {
        var heroes = 1 + player.Heroes.Fighting.Sum(hero => hero.Grade * 0.25 + hero.starLevel * 5) / 100;
        for (var number = 1; number <= StaticData.GetInfo<EctypeMatchLevel>(difficulty + 1)!.IncludePoint.Length; number++)
        {
            var point = StaticData.GetTurbulentInfo(difficulty, number);
            if (!Take(point, heroes * (1 + Blessing * number))) return;
            Drop(point.MS_ID1, point.Drop1_quantity, point.Drop1_probability);
            Drop(point.MS_ID2, point.Drop2_quantity, point.Drop2_probability);
            Drop(point.MS_ID3, point.Drop3_quantity, point.Drop3_probability);
            pointsToday++;
            player.Take(StaticData.Rows<EctypePointNumReward>().Where(row => row.Stage == pointsToday)
                .Select(row => row.ToGoods()).ToList());
        }
        if (difficulty < ClearedAt.Count) return;
        ClearedAt.Add(player.Record.MaxLevel);
        if (StaticData.Rows<EctypeHeroReward>().FirstOrDefault(row => row.Grade == difficulty + 1) is { } reward)
            player.Take(new Goods(GoodsKind.Hero, 1, reward.HeroID));
    }

    /// <summary>Soldiers come at their best grades and in a hurry.</summary>
    bool Take(TurbulentInfo point, double stronger)
    {
        var field = new Battlefield(kind => player.ValuesOf(kind, player.Record.MaxSoldierList[kind].Grade), () => true)
        { Stronger = stronger };
        foreach (var kind in player.Record.SoldierList.Keys) field.Open(kind);
        calendar.Play(BetweenPoints);
        int[] grades = [point.Monster_Lv1, point.Monster_Lv2, point.Monster_Lv3, point.Monster_Lv4];
        var foes = point.MonsterID.Zip(grades, (enemy, grade) => new Foe(enemy, grade, point.monster_hp_xz, point.monster_dps_xz))
            .Append(new(point.BossID, point.Boss_Lv, point.monster_hp_xz * point.Boss_hp_xz, point.monster_dps_xz * point.Boss_dps_xz));
        return foes.All(foe => fighter.Fight(field, foe, point.Boss_Time));
    }

    void Drop(int kind, int count, float chance)
    {
        if (App.Current.Random.NextDouble() < chance) player.Take(Goods.Dungeon((EctypeGoodsType)kind, count + MiddleFortune));
    }
}
