using System.Numerics;
using Shanmen.Game.Activities;

namespace Shanmen.Game.Balance;

/// <summary>A level when it was passed for the first time.</summary>
/// <param name="Minutes">Of play, since the game began.</param>
/// <param name="Kill">Seconds for an enemy, at the last try.</param>
/// <param name="Boss">Seconds for its boss.</param>
/// <param name="Away">Minutes of fighting there that the gold of two hours away is worth.</param>
/// <param name="Life">Hit points of an average soldier.</param>
sealed record Milestone(int Level, int Day, double Minutes, double Kill, double Boss, double Away, double Life, int[] Grades);

/// <summary>What the player has when a day is over.</summary>
/// <param name="Stars">On average, as are the other levels.</param>
sealed record Evening(
    int Day, double Hours, int Level, int Heroes, double HeroLevel, int Bonds, double Stars, double GearLevel, int Machines,
    double TreasureLevel, int Dungeons, int Retreats = 0, int Medals = 0, int ArenaStage = 0, int Rank = 0)
{
    /// <summary>As much as the record tells.</summary>
    public static Evening Now(Calendar calendar)
    {
        var record = GameData.PlayerInfo;
        var gear = record.soldierWeaponList.Values.Concat(record.soldierHeadList.Values).DefaultIfEmpty(new()).ToList();
        var fighting = record.nowHeroID.Where(id => id != 0).Select(id => record.HeroListInfo[id].Grade);
        return new(calendar.Day, calendar.Played / Calendar.Hour, record.MaxLevel, record.HeroListInfo.Count,
            fighting.DefaultIfEmpty().Average(), record.UnLockJibanList.Count, gear.Average(piece => piece.quality),
            gear.Average(piece => piece.level), record.AutoStoneLevel,
            TreasureCtro.TreasureData.TreasureInfo.Values.Average(treasure => treasure.Level),
            record.EctypeData.FinishEctype.Count(isCleared => isCleared));
    }
}

/// <summary>Plays the game from its first level on, in sittings over days, without drawing it.</summary>
sealed class Playthrough
{
    /// <summary>He gives up after this day.</summary>
    public const int LastDay = 42;

    /// <summary>He tries a boss again when he has gained half of the strength that he lacked, or after so many seconds.</summary>
    public const double HalfWay = 0.5, Breath = 240;

    /// <summary>Pauses of the battle in seconds: before a boss, after an escape, the march to the next level.</summary>
    const double BossEntry = 2, Escape = 5, March = 2.3;
    /// <summary>What the first lesson takes beyond its fights. Later ones don't keep the soldiers from fighting.</summary>
    const double FirstLesson = 20;
    const int GiftForSecondKind = 900;
    /// <summary>Seconds between two looks through the screens, and for which he lets a boss beat him before he retreats.</summary>
    public const double BetweenLooks = 120, Patience = 720;

    /// <summary>How often he taps in a second.</summary>
    static readonly Curve taps = Curve.Even((1, 5), (2, 3), (8, 1), (20, 0));
    const double TapsAtBosses = 2;
    const int LastTaps = 30;

    readonly AveragePlayer player;
    readonly Calendar calendar;
    readonly Battlefield battle;
    readonly Fighter fighter;
    readonly int until;
    /// <summary>The damage a second that he believes the boss to take.</summary>
    double needed;
    double arrived, tried, looked, clockSet;
    int retreats, retreatedAt;

    public Playthrough(int until, HashSet<Pursuit> ignored)
    {
        this.until = until;
        player = new(ignored);
        calendar = player.Calendar;
        battle = new(player.ValuesNow, () => player.Boosts.IsHurrying);
        fighter = new(player);
        Journeys = new(player, fighter);
        player.Opened += battle.Open;
    }

    public AveragePlayer Player => player;
    public Journeys Journeys { get; }

    /// <summary>What the player owns at this moment.</summary>
    public PlayerInfo Record => player.Record;

    public List<Milestone> Milestones { get; } = [];
    public List<Evening> Evenings { get; } = [];

    /// <summary>Minutes of play before he gave up his levels for the first time.</summary>
    public double? FirstRetreat { get; private set; }

    /// <summary>Levels that the soldiers passed while he was away.</summary>
    public int PassedWhileAway { get; private set; }

    /// <summary>Often at first; later the soldiers get on without him, but for a boss.</summary>
    public static double TapsASecond(int level, bool boss) =>
        level >= LastTaps ? 0 : Math.Max(Math.Max(taps[level], 0), boss ? TapsAtBosses : 0);

    /// <summary>A whole game in an app of its own.</summary>
    public static Playthrough Of(Content content, int seed, int until = Levels.Count, params HashSet<Pursuit> ignored)
    {
        using var app = new App(content, new() { Seed = seed });
        var play = new Playthrough(until, ignored);
        foreach (var _ in play.Run()) { }
        return play;
    }

    /// <summary>Plays on, and stops at each level that is passed for the first time.</summary>
    public IEnumerable<Milestone> Run()
    {
        calendar.Play(FirstLesson);
        while (Record.MaxLevel < until && calendar.Day <= LastDay)
        {
            var known = Milestones.Count;
            FightRound(StaticData.GetInfo<LevelInfo>(Record.Level)!);
            if (calendar.IsSittingOver) Leave();
            else if (player.IsHeldUp && calendar.Played - arrived > Patience) Retreat();
            else if (Journeys.Go()) battle.Clear();
            for (; known < Milestones.Count; known++) yield return Milestones[known];
        }
        // The last day is played to its end.
        if (until == Levels.Count && calendar.Day <= LastDay) Linger();
        Evenings.Add(Stock());
    }

    /// <summary>At the last level he plays on for the dungeon and the arena, until nothing is left to win.</summary>
    void Linger()
    {
        while (calendar.Day <= LastDay && IsAnythingLeft())
        {
            FightRound(StaticData.GetInfo<LevelInfo>(Record.Level)!);
            if (calendar.IsSittingOver) Leave();
            else if (Journeys.Go()) battle.Clear();
        }
    }

    bool IsAnythingLeft() => player.Arena.IsOpen && !player.Arena.IsOnTop
        || player.Uses(Pursuit.Dungeons) && Journeys.ClearedAt.Count < StaticData.Rows<EctypeGradeInfo>().Length;

    /// <summary>The waves of a level, and its boss if he dares.</summary>
    void FightRound(LevelInfo level)
    {
        var first = Math.Min(Tools.ToInt(Record.TrainBuff.buff_FDCX), level.MonsterID.Length - 1);
        int[] grades =
        [
            level.Monster_Lv1, level.Monster_Lv2, level.Monster_Lv3, level.Monster_Lv4,
            level.Monster_Lv5, level.Monster_Lv6, level.Monster_Lv7, level.Monster_Lv8,
        ];
        var began = calendar.Played;
        for (var wave = first; wave < level.MonsterID.Length; wave++)
        {
            var foe = new Foe(level.MonsterID[wave], grades[wave], level.monster_hp_xz, level.monster_dps_xz);
            fighter.Fight(battle, foe, Breath, TapsASecond(Record.MaxLevel, boss: false));
            if (foe.Left <= 0) Earn(level, isBoss: false);
            if (calendar.Played >= looked + BetweenLooks) LookAround();
        }
        var perKill = (calendar.Played - began) / (level.MonsterID.Length - first);
        player.Income = (double)KillRewards.GoldPaid(player.GoldOf(level, isBoss: false, player.Boosts.GoldMultiple)) / perKill;
        if (Strength >= needed || calendar.Played - tried > Breath) FightBoss(level, perKill);
    }

    double Strength => player.Harm() * (player.Boosts.IsHurrying ? 2 : 1);

    void FightBoss(LevelInfo level, double perKill)
    {
        tried = calendar.Played;
        fighter.Wait(battle, BossEntry);
        var boss = Foe.BossOf(level);
        var began = calendar.Played;
        var isNew = level.Level == Record.MaxLevel;
        // Stunts are kept for the bosses that he hasn't beaten yet, or that got away.
        if (isNew || needed > 0) boss.Left -= player.Heroes.FireStunts() * player.SoldierHarm;
        // The very first boss can't escape.
        var limit = level.Level == 1 ? double.PositiveInfinity : level.Boss_Time;
        if (!fighter.Fight(battle, boss, limit, TapsASecond(Record.MaxLevel, boss: true)))
        {
            fighter.Wait(battle, Escape);
            // He saw how much the boss had left, and is back before he has quite made up for it.
            needed = Strength * (1 + HalfWay * boss.Left / Math.Max(boss.Health - boss.Left, 1));
            player.IsHeldUp = isNew;
            return;
        }
        Earn(level, isBoss: true);
        GameData.AddForgeStoneCount(1, GetForgeStoneType.Boss);
        GameData.AddHeroUpLevelDebris(KillRewards.GetBossDieReward(level.Level));
        var seconds = calendar.Played - began - Fighter.NextEnemy;
        fighter.Wait(battle, March);
        Advance(level, perKill, seconds);
    }

    void Earn(LevelInfo level, bool isBoss)
    {
        player.Earn(KillRewards.GoldPaid(player.GoldOf(level, isBoss, player.Boosts.GoldMultiple)));
        GameData.AddExp(isBoss ? level.M_Exp * 2 : level.M_Exp);
    }

    void Advance(LevelInfo level, double perKill, double bossSeconds)
    {
        Record.Level = Math.Min(level.Level + 1, Levels.Count);
        Arrive();
        if (Record.Level <= Record.MaxLevel) return;
        Record.MaxLevel = Record.Level;
        var kills = (double)(GoldAway(level) * OffLineTimeCtrl.MinutesFought)
            / (double)KillRewards.GoldPaid(player.GoldOf(level, isBoss: false));
        Milestones.Add(new(level.Level, calendar.Day, calendar.Played / 60, perKill - Fighter.NextEnemy, bossSeconds, kills * perKill / 60,
            battle.AverageLife, [.. Record.SoldierList.Values.Select(soldier => soldier.Grade)]));

        var opened = StaticData.Rows<FunctionNoticeInfo>().Where(row => row.Level == Record.MaxLevel).ToList();
        if (opened.Exists(row => row.Function == (int)FunctionType.SoldierUnlock2 + 1)) player.Earn(GiftForSecondKind);
        if (opened.Count > 0) LookAround();
    }

    void Arrive()
    {
        arrived = calendar.Played;
        needed = 0;
        player.IsHeldUp = false;
    }

    void LookAround()
    {
        SetClock();
        looked = calendar.Played;
        player.LookAround();
    }

    /// <summary>The app isn't stepped, yet buffs end by its clock.</summary>
    void SetClock()
    {
        App.Current.RegainFocus(calendar.Now - clockSet);
        clockSet = calendar.Now;
    }

    void Retreat()
    {
        if (!player.MayRetreat || !player.Uses(Pursuit.Manuals)) return;
        FirstRetreat ??= calendar.Played / 60;
        player.Retreat();
        battle.Clear();
        Arrive();
        retreats++;
        retreatedAt = Record.MaxLevel;
    }

    /// <summary>Who has got further and is held up retreats before he leaves: the soldiers win the first levels back meanwhile.</summary>
    void Leave()
    {
        if (player.IsHeldUp && Record.MaxLevel > retreatedAt && Record.MaxLevel < Levels.Count) Retreat();
        player.Shop();
        var evening = Stock();
        var away = (int)calendar.Leave();
        if (calendar.Day > evening.Day) Evenings.Add(evening);
        if (player.Uses(Pursuit.TimeAway)) PassTimeAway(away);
        battle.Clear();
        LookAround();
    }

    /// <summary>He doubles the earnings for a video.</summary>
    void PassTimeAway(int seconds)
    {
        SetClock();
        var (reached, gold, ore) = OffLineTimeCtrl.Fight(seconds);
        for (; Record.Level < reached; PassedWhileAway++) Advance(StaticData.GetInfo<LevelInfo>(Record.Level)!, Fighter.NextEnemy, 0);
        player.Earn(2 * gold);
        player.TakeForVideo(new Goods(GoodsKind.ForgeStones, 2 * ore));
    }

    /// <summary>For a minute, doubled for a video.</summary>
    BigInteger GoldAway(LevelInfo level) => 2 * player.GoldOf(level, isBoss: true);

    Evening Stock() => Evening.Now(calendar) with
    {
        Retreats = retreats,
        Medals = player.Training.MedalsEver,
        Dungeons = Journeys.ClearedAt.Count,
        ArenaStage = player.Arena.Stage,
        Rank = player.Arena.Rank,
    };
}
