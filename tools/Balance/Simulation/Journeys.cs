using Shanmen.Game.Dungeons;

namespace Shanmen.Game.Balance;

/// <summary>Two runs a day through the highest dungeon whose card admits his level. Its fights take the time that they take.</summary>
sealed class Journeys(AveragePlayer player, Fighter fighter)
{
    const int RunsADay = 2, MiddleFortune = 3;
    /// <summary>What a blessing adds to the damage, on average; one comes with every point.</summary>
    const double Blessing = 0.1;
    /// <summary>Seconds of play between two runs, and for result, map and blessing between two points.</summary>
    public const double Rest = 1500, BetweenPoints = 10;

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
            day = calendar.Day;
            runs = 0;
            pointsToday = 0;
            for (var level = 0; level < ClearedAt.Count; level++) player.Take(Prizes.DayChest(level).ToGoods());
        }
        if (runs == RunsADay || calendar.Played < rested) return false;
        var cards = StaticData.Rows<EctypeGradeInfo>().Take(ClearedAt.Count + 1);
        Run(Math.Max(0, cards.Count(card => card.FloorLevel <= player.Record.MaxLevel) - 1));
        runs++;
        rested = calendar.Played + Rest;
        return true;
    }

    void Run(int difficulty)
    {
        var level = (EctypeLevel)difficulty;
        var heroes = 1 + player.Heroes.Fighting.Sum(hero => hero.Grade * 0.25 + hero.starLevel * 5) / 100;
        for (var number = 1; number <= DungeonRun.PlacesOf(difficulty).Count; number++)
        {
            var point = StaticData.GetTurbulentInfo(difficulty, number);
            var isWon = Take(point, heroes * (1 + Blessing * number));
            foreach (var (kind, _, count, chance) in point.Drops(isWon))
                if (App.Current.Random.NextDouble() < chance) player.Take(Goods.Dungeon(kind, count + MiddleFortune));
            if (!isWon)
            {
                GameData.RefreshEctypeData(level);
                return;
            }
            GameData.ChangeEctypePoint(level, number);
            for (var chest = 0; chest < Prizes.ChestsOfALevel; chest++)
            {
                if (Prizes.LevelChestState(difficulty, chest) != PrizeState.Due) continue;
                GameData.EctypeRewordIsGet(level, chest);
                player.Take(Prizes.LevelChest(difficulty, chest).ToGoods());
            }
            pointsToday++;
            player.Take(StaticData.Rows<EctypePointNumReward>().Where(row => row.Stage == pointsToday)
                .Select(row => row.ToGoods()).ToList());
        }
        player.Take(DungeonRun.ClearRewardOf(difficulty));
        if (difficulty < ClearedAt.Count) return;
        ClearedAt.Add(player.Record.MaxLevel);
        GameData.ChangeEctypeUnLockLevel(difficulty + 1);
        if (StaticData.Rows<EctypeHeroReward>().FirstOrDefault(row => row.Grade == difficulty + 1) is not { } reward) return;
        GameData.RecordEctypeHeroRewardGet(reward.ID);
        player.Take([new(GoodsKind.Hero, 1, reward.HeroID), .. reward.Reward.Zip(reward.RewardNum, Rewards.OfDungeon)]);
    }

    /// <summary>Soldiers come at their best grades and in a hurry.</summary>
    bool Take(TurbulentInfo point, double stronger)
    {
        var soldiers = player.Record.SoldierList.Keys.ToDictionary(kind => kind, Army.OfDungeons.ValuesOf);
        var field = new Battlefield(kind => soldiers[kind], () => true) { Stronger = stronger };
        foreach (var kind in soldiers.Keys) field.Open(kind);
        calendar.Play(BetweenPoints);
        int[] grades = [point.Monster_Lv1, point.Monster_Lv2, point.Monster_Lv3, point.Monster_Lv4];
        var foes = point.MonsterID.Zip(grades, (enemy, grade) => new Foe(enemy, grade, point.monster_hp_xz, point.monster_dps_xz))
            .Append(new(point.BossID, point.Boss_Lv, point.monster_hp_xz * point.Boss_hp_xz, point.monster_dps_xz * point.Boss_dps_xz));
        return foes.All(foe => fighter.Fight(field, foe, point.Boss_Time));
    }
}
