namespace Shanmen.Game.Balance;

/// <summary>A level when it was passed for the first time.</summary>
/// <param name="Stay">Minutes from reaching the level to passing it.</param>
/// <param name="Kill">Seconds for an enemy, at the last try.</param>
/// <param name="Boss">Seconds for its boss.</param>
/// <param name="Lv">The player's own level.</param>
sealed record Milestone(int Level, double Minutes, double Stay, double Kill, double Boss, int Lv, int[] Grades, string Gold, int Medals, int Retreats);

/// <summary>Plays the game from its first level on, without drawing it.</summary>
class Playthrough
{
    /// <summary>Pauses of the battle in seconds: between enemies, before a boss, after an escape, the march to the next level, and further to another place.</summary>
    const double NextEnemy = 0.7, BossEntry = 2, Escape = 5, March = 2.3, NewPlace = 1.5;
    /// <summary>What the first lesson takes beyond its fights. Later ones don't keep the soldiers from fighting.</summary>
    const double FirstLesson = 20;
    /// <summary>Tasks ask him to try the boosts: gold when the second kind of soldier has come, training when the first has this grade. Each runs so long.</summary>
    const int TrainingBoostAt = 50;
    const double Boost = 300;
    /// <summary>Seconds for which he lets a boss beat him before he retreats.</summary>
    const double Patience = 600;
    /// <summary>He tries a boss again when he has gained half of the strength that he lacked, or after so many seconds, when the heroes have their breath back.</summary>
    public const double HalfWay = 0.5, Breath = 240;

    /// <summary>How often he taps in a second.</summary>
    static readonly Curve taps = Curve.Even((1, 5), (2, 3), (8, 1), (20, 0));
    const double TapsAtBosses = 2;
    const int LastTaps = 30;

    readonly AveragePlayer player;
    readonly Battlefield battle;
    readonly int until;
    double now, income, reached, sinceShopping, goldBoostEnds;
    int retreats;
    bool hasHurried;

    public Playthrough(int until, HashSet<FunctionType> ignored)
    {
        this.until = until;
        player = new(ignored);
        battle = new(player.ValuesOf);
        player.Opened += kind =>
        {
            battle.Open(kind);
            opened.Enqueue((kind, now + 60));
            if (kind == 2 && player.Uses(FunctionType.CoinSpeedUp)) goldBoostEnds = now + Boost;
        };
    }

    /// <summary>What the player owns at this moment.</summary>
    public PlayerInfo Record => player.Record;

    /// <summary>The dearest that the cheapest upgrade was in the first hour, in seconds of fighting enemies.</summary>
    public double LongestWait { get; private set; }

    /// <summary>The longest fight with the first enemy after a retreat, in seconds.</summary>
    public double LongestReturn { get; private set; }

    /// <summary>By how much each kind had strengthened the others a minute after it joined.</summary>
    public List<(int Kind, double Gain)> Joined { get; } = [];
    readonly Queue<(int Kind, double At)> opened = [];

    /// <summary>What the soldiers on the field and the heroes do in a second, and the hit points of an average soldier.</summary>
    protected double Harm => battle.Harm + player.Heroes.Share * player.SoldierHarm;
    protected double SoldierLife => battle.AverageLife;

    public IEnumerable<Milestone> Run()
    {
        now = FirstLesson;
        while (player.Record.MaxLevel < until)
        {
            var level = player.Record.Level;
            var isNew = level == player.Record.MaxLevel;
            var (kill, boss) = Pass(StaticData.GetInfo<LevelInfo>(level)!);
            if (boss == null) Retreat();
            else if (isNew)
            {
                yield return new(level, now / 60, (now - reached) / 60, kill, boss.Value, GameData.Lv, [.. player.Record.SoldierList.Values.Select(soldier => soldier.Grade)],
                    Tools.ToFormat(player.Purse), player.MedalsEver, retreats);
                reached = now;
            }
        }
    }

    /// <summary>Hit points of a plain enemy of the level at grade 1, and what its boss has more.</summary>
    protected virtual (double Enemy, double Boss) Health(LevelInfo level) => (level.monster_hp_xz, level.Boss_hp_xz);

    protected virtual double Blow(LevelInfo level) => level.monster_dps_xz;

    /// <summary>Whether he thinks that he can beat the boss by now.</summary>
    /// <param name="seconds">How long he has been at the level.</param>
    /// <param name="sinceTry">And since his last try.</param>
    /// <param name="needed">The damage a second that he believes it takes.</param>
    protected virtual bool Dares(LevelInfo level, double seconds, double sinceTry, double needed) => player.Harm() >= needed || sinceTry > Breath;

    protected virtual bool IsBeaten(LevelInfo level, Battlefield.Foe foe, double seconds) => foe.Left <= 0;

    /// <summary>Fights a level until its boss falls. No seconds for the boss: he retreats instead.</summary>
    (double Kill, double? Boss) Pass(LevelInfo level)
    {
        var (needed, began, tried) = (0.0, now, now);
        var first = Math.Min(Tools.ToInt(player.Record.TrainBuff.buff_FDCX), level.MonsterID.Length - 1);
        while (true)
        {
            var spent = 0.0;
            for (var wave = first; wave < level.MonsterID.Length; wave++)
            {
                var (kill, _) = Fight(level, level.MonsterID[wave], GradeOf(level, wave), false);
                if (wave == first && battle.JustCleared) (LongestReturn, battle.JustCleared) = (Math.Max(LongestReturn, kill), false);
                spent += kill;
                Earn(level, false, kill + NextEnemy);
            }
            var average = spent / (level.MonsterID.Length - first);

            if (Dares(level, now - began, now - tried, needed))
            {
                tried = now;
                Wait(BossEntry);
                var (seconds, left) = Fight(level, level.BossID, level.Boss_Lv, true);
                if (left <= 0)
                {
                    Earn(level, true, 0);
                    Wait(March + (level.Level % Levels.PerPlace == 0 ? NewPlace : 0));
                    Advance();
                    return (average, seconds);
                }
                Wait(Escape);
                // He saw how much the boss had left, and is back before he has quite made up for it.
                needed = player.Harm() * (1 + HalfWay * (1 / (1 - left) - 1));
            }
            if (player.Has(FunctionType.Drill) && level.Level >= Restart + 20 && now - began > Patience) return (average, null);
        }
    }

    static int GradeOf(LevelInfo level, int wave) => wave switch
    {
        0 => level.Monster_Lv1,
        1 => level.Monster_Lv2,
        2 => level.Monster_Lv3,
        3 => level.Monster_Lv4,
        4 => level.Monster_Lv5,
        5 => level.Monster_Lv6,
        6 => level.Monster_Lv7,
        _ => level.Monster_Lv8,
    };

    (double Seconds, double Left) Fight(LevelInfo level, int enemy, int grade, bool boss)
    {
        var row = StaticData.GetInfo<EnemyInfo>(enemy)!;
        var (health, more) = Health(level);
        var foe = new Battlefield.Foe(row,
            (double)StaticData.GetComputeValue(row.Hp_j, row.Hp_z, grade, health * (boss ? more : 1)),
            (double)StaticData.GetComputeValue(row.Attack_j, row.Attack_z, grade, Blow(level) * (boss ? level.Boss_dps_xz : 1)));
        var began = now;
        if (boss) foe.Left -= player.Heroes.FireStunts() * player.SoldierHarm;
        // The very first boss can't escape.
        while (!IsBeaten(level, foe, now - began) && !(boss && level.Level > 1 && now - began >= level.Boss_Time))
        {
            foe.Left -= (Taps(boss) + player.Heroes.Share * player.SoldierHarm) * Battlefield.Tick;
            Tick(foe);
        }
        var seconds = now - began;
        if (foe.Left <= 0) Wait(NextEnemy);
        return (seconds, foe.Left / foe.Health);
    }

    double Taps(bool boss) => TapsASecond(player.Record.MaxLevel, boss) * (player.SoldierHarm / 10 + 10);

    /// <summary>Often at first; later the soldiers get on without him, but for a boss.</summary>
    public static double TapsASecond(int level, bool boss) => level >= LastTaps ? 0 : Math.Max(Math.Max(taps[level], 0), boss ? TapsAtBosses : 0);

    void Wait(double seconds)
    {
        for (var end = now + seconds; now < end;) Tick(null);
    }

    void Tick(Battlefield.Foe? foe)
    {
        battle.Step(foe);
        now += Battlefield.Tick;
        if ((sinceShopping += Battlefield.Tick) < 1) return;
        player.Heroes.Rest(sinceShopping);
        sinceShopping = 0;
        player.Spend(income);
        if (!hasHurried && player.Uses(FunctionType.TrainingSpeedUp) && player.Record.SoldierList.TryGetValue(1, out var first) && first.Grade >= TrainingBoostAt)
        {
            hasHurried = true;
            battle.HurryFor(Boost);
        }
        if (opened.TryPeek(out var next) && now >= next.At) Joined.Add((opened.Dequeue().Kind, battle.HarmOf(next.Kind)));
        if (now < 3600 && income > 0) LongestWait = Math.Max(LongestWait, (double)player.LacksForNext() / income);
    }

    /// <param name="seconds">What an enemy took; for a boss nothing is learnt about the income.</param>
    void Earn(LevelInfo level, bool boss, double seconds)
    {
        var gold = KillRewards.GoldPaid(KillRewards.GetEnemyGold(level.Level, level.Monster_Gold_xz * (boss ? level.Boss_Gold_xz : 1), StaticData.GoldAddBuff(), now < goldBoostEnds ? 2 : 1));
        player.Earn(gold);
        GameData.AddExp(boss ? level.M_Exp * 2 : level.M_Exp);
        if (!boss) income = (double)gold / seconds;
    }

    void Advance()
    {
        var record = player.Record;
        record.Level++;
        if (record.Level <= record.MaxLevel) return;
        record.MaxLevel = record.Level;
        player.Grow();
        foreach (var feature in StaticData.Rows<FunctionNoticeInfo>())
        {
            if (feature.Level != record.MaxLevel) continue;
            // Two lessons bring gifts: the gold for the second kind of soldier, and the first cultivation.
            if (feature.Function == (int)FunctionType.SoldierUnlock2 + 1) player.Earn(900);
            if (feature.Function == (int)FunctionType.Drill + 1) TakeOffer();
        }
    }

    /// <summary>Where a retreat leads back to.</summary>
    int Restart => Math.Max(1, Math.Min((int)(player.Record.MaxLevel * 0.85f), (int)StaticData.GetTreasureEffect(TreasureType.TuLongDao)));

    void TakeOffer()
    {
        var (gold, medals) = RetreatRewards.Offer(player.Record.Level);
        player.Earn(gold);
        player.EarnMedals(RetreatRewards.Paid(medals, false).Total);
    }

    void Retreat()
    {
        TakeOffer();
        player.Record.Level = Restart;
        player.SendSoldiersHome();
        battle.Clear();
        Wait(3);
        retreats++;
    }
}
