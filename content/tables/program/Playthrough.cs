namespace Shanmen.Game.Balance;

/// <summary>A level when it was passed for the first time.</summary>
/// <param name="Kill">Seconds for an enemy, at his last try.</param>
/// <param name="Boss">Seconds for its boss.</param>
/// <param name="Stay">Minutes from reaching the level to passing it.</param>
sealed record Milestone(int Level, double Minutes, double Stay, double Kill, double Boss, int[] Grades, string Gold, int Medals, int Retreats);

/// <summary>Plays the game from its first level on, without drawing it.</summary>
sealed class Playthrough
{
    /// <summary>Pauses of the battle in seconds: between enemies, before a boss, after an escape, the march to the next level, and further to another place.</summary>
    const double NextEnemy = 0.7, BossEntry = 2, Escape = 5, March = 2.3, NewPlace = 1.5;
    /// <summary>What the first lesson takes, and the announcement of a feature.</summary>
    const double FirstLesson = 60, Announcement = 12;
    /// <summary>Seconds for which he lets a boss beat him before he retreats.</summary>
    const double Patience = 600;
    /// <summary>What a hero adds to the soldiers' damage, and his stunts once more against a boss.</summary>
    const double HeroShare = 0.12, StuntShare = 0.08;
    /// <summary>No level may hold anybody longer.</summary>
    const double GivesUp = 100 * 3600;

    static readonly Curve taps = Curve.Even((1, 5), (2, 3), (8, 1), (20, 0));

    readonly AveragePlayer player;
    readonly Battlefield field;
    readonly int until;
    double now, income, reached, lastRetreat;
    int retreats;
    readonly List<(double At, double Seconds)> waits = [];

    /// <summary>When fitting: the hit points of a plain enemy that gave the wanted seconds, by level.</summary>
    public SortedDictionary<int, double> Fitted { get; } = [];

    readonly Func<int, double>? killSeconds;
    double capability = 15;

    public Playthrough(int until, HashSet<FunctionType> ignored, Func<int, double>? killSeconds = null)
    {
        this.until = until;
        this.killSeconds = killSeconds;
        player = new(ignored);
        field = new(player.ValuesOf);
        player.Opened += field.Open;
    }

    /// <summary>The longest wait for something to buy in the first hour, in seconds.</summary>
    public double LongestWait => waits.Where(wait => wait.At < 3600).Select(wait => wait.Seconds).DefaultIfEmpty(0).Max();

    public IEnumerable<Milestone> Run()
    {
        now = FirstLesson;
        while (player.Record.MaxLevel < until)
        {
            var level = player.Record.Level;
            var isNew = level == player.Record.MaxLevel;
            var (kill, boss) = Pass(StaticData.GetInfo<LevelInfo>(level)!);
            if (boss == null)
            {
                Retreat();
                continue;
            }
            if (!isNew) continue;
            yield return new(level, now / 60, (now - reached) / 60, kill, boss.Value, [.. player.Record.SoldierList.Values.Select(soldier => soldier.Grade)],
                Tools.ToFormat(player.Purse), player.MedalsEver, retreats);
            reached = now;
            if (now > GivesUp) yield break;
        }
    }

    /// <summary>Fights a level until its boss falls. No seconds for the boss: he retreats instead.</summary>
    (double Kill, double? Boss) Pass(LevelInfo level)
    {
        var (kill, needed, began) = (0.0, 0.0, now);
        if (killSeconds != null && !Fitted.ContainsKey(level.Level))
            Fitted[level.Level] = level.Level == 1 ? 75 : Math.Max(capability * killSeconds(level.Level), Fitted[level.Level - 1] * 1.03);
        var skipped = Tools.ToInt(player.Record.TrainBuff.buff_FDCX);
        while (true)
        {
            var (spent, waves) = (0.0, 0);
            for (var wave = Math.Min(skipped, level.MonsterID.Length - 1); wave < level.MonsterID.Length; wave++, waves++)
            {
                spent += Fight(level, level.MonsterID[wave], GradeOf(level, wave), false, double.MaxValue)!.Value.Seconds;
                Earn(level, false);
            }
            kill = spent / waves;
            if (killSeconds != null) capability = Fitted[level.Level] / Math.Max(kill, 0.3);
            if (player.Harm() < needed)
            {
                if (WantsToRetreat(began)) return (kill, null);
                continue;
            }

            Wait(BossEntry);
            var (seconds, left) = Fight(level, level.BossID, level.Boss_Lv, true, level.Level == 1 ? double.MaxValue : level.Boss_Time)!.Value;
            if (left <= 0)
            {
                Earn(level, true);
                Wait(March + (level.Level % Levels.PerPlace == 0 ? NewPlace : 0));
                Advance();
                return (kill, seconds);
            }
            Wait(Escape);
            // He saw how much the boss had left, and comes back when he has grown by as much.
            needed = player.Harm() / (1 - left) * 0.97;
            if (WantsToRetreat(began)) return (kill, null);
        }
    }

    static int GradeOf(LevelInfo level, int wave) => wave switch
    {
        0 => level.Monster_Lv1, 1 => level.Monster_Lv2, 2 => level.Monster_Lv3, 3 => level.Monster_Lv4,
        4 => level.Monster_Lv5, 5 => level.Monster_Lv6, 6 => level.Monster_Lv7, _ => level.Monster_Lv8,
    };

    (double Seconds, double Left)? Fight(LevelInfo level, int enemy, int grade, bool boss, double limit)
    {
        var row = StaticData.GetInfo<EnemyInfo>(enemy)!;
        var healthFactor = killSeconds == null ? level.monster_hp_xz : Levels.Factor(Fitted[level.Level], 100, 25, level.Monster_Lv1);
        var foe = new Battlefield.Foe(row,
            (double)StaticData.GetComputeValue(row.Hp_j, row.Hp_z, grade, healthFactor * (boss ? level.Boss_hp_xz : 1)),
            (double)StaticData.GetComputeValue(row.Attack_j, row.Attack_z, grade, level.monster_dps_xz * (boss ? level.Boss_dps_xz : 1)));
        var began = now;
        while (foe.Left > 0 && now - began < limit)
        {
            foe.Left -= Taps(boss) * Battlefield.Tick;
            Tick(foe, boss);
        }
        var seconds = now - began;
        if (foe.Left <= 0) Wait(NextEnemy);
        return (seconds, foe.Left / foe.Health);
    }

    double Taps(bool boss)
    {
        var level = player.Record.MaxLevel;
        return (boss ? Math.Max(taps[level], level < 30 ? 2 : 0) : taps[Math.Min(level, 20)]) * (double)(StaticData.GetAllSoldierHarm() / 10 + 10);
    }

    double Heroes(bool boss)
    {
        var heroes = new[] { FunctionType.Hero, FunctionType.HeroPos2, FunctionType.HeroPos3 }.Count(player.Has);
        return 1 + heroes * (HeroShare + (boss ? StuntShare : 0));
    }

    void Wait(double seconds)
    {
        for (var until = now + seconds; now < until;) Tick(null, false);
    }

    double sinceShopping;

    void Tick(Battlefield.Foe? foe, bool boss)
    {
        field.Step(foe, Heroes(boss));
        now += Battlefield.Tick;
        if ((sinceShopping += Battlefield.Tick) < 1) return;
        sinceShopping = 0;
        player.Spend(income);
        if (income > 0 && player.Record.MaxLevel > 1) waits.Add((now, (double)player.LacksForNext() / income));
    }

    double lastEarned;

    void Earn(LevelInfo level, bool boss)
    {
        var gold = KillRewards.GoldPaid(KillRewards.GetEnemyGold(level.Level, level.Monster_Gold_xz * (boss ? level.Boss_Gold_xz : 1), StaticData.GoldAddBuff()));
        player.Earn(gold);
        // Over the last minute or so.
        var share = Math.Min(1, (now - lastEarned) / 60);
        income = lastEarned == 0 ? (double)gold / 5 : income * (1 - share) + (double)gold / Math.Max(now - lastEarned, 0.1) * share;
        lastEarned = now;
    }

    void Advance()
    {
        var record = player.Record;
        record.Level++;
        if (record.Level <= record.MaxLevel) return;
        record.MaxLevel = record.Level;
        player.FindGear();
        now += StaticData.Rows<FunctionNoticeInfo>().Count(feature => feature.Level == record.MaxLevel) * Announcement;
    }

    bool WantsToRetreat(double began) =>
        player.Has(FunctionType.Drill) && player.Record.Level >= Restart + 20 && now - began > Patience;

    /// <summary>Where a retreat leads back to.</summary>
    int Restart => Math.Max(1, Math.Min((int)(player.Record.MaxLevel * 0.85f), 30));

    void Retreat()
    {
        var (gold, medals) = RetreatRewards.Offer(player.Record.Level);
        player.Earn(gold);
        player.EarnMedals(RetreatRewards.Paid(medals, false).Total);
        player.Record.Level = Restart;
        player.SendSoldiersHome();
        field.Clear();
        Wait(3);
        retreats++;
        lastRetreat = now;
        lastEarned = now;
    }
}
