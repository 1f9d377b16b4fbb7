namespace Shanmen.Game;

/// <summary>The player's own level, and the battle's levels and waves.</summary>
public sealed partial class GameData
{
    /// <summary>Beyond this one experience no longer counts.</summary>
    const int LastLvThatLearns = 100;

    const TreasureType TreasureThatSkipsWaves = TreasureType.ShengHuoLing;

    /// <summary>After a retreat the player starts at no more than these shares of his best level and grades.</summary>
    const float RetreatLevelShare = 0.85f, RetreatGradeShare = 0.95f;

    static int LastLevel => Math.Max(1, StaticData.Rows<LevelInfo>().Length);

    /// <summary>The experience with which a player of this level reaches the next.</summary>
    public static int ExpToLeave(int lv) => StaticData.GetInfo<WorldLvInfo>(lv)?.Exp ?? 100;

    /// <summary>His share of the way to the next level; all of it at the last one.</summary>
    public static float WayToNextLv => Lv > LastLvThatLearns ? 1 : (float)PlayerInfo.Exp / ExpToLeave(Lv);

    /// <summary>At most one level is gained at a time; what is left over is lost.</summary>
    public static void AddExp(int num)
    {
        var lv = Lv;
        if (lv > LastLvThatLearns) return;
        PlayerInfo.Exp = Sum(PlayerInfo.Exp, num);
        if (PlayerInfo.Exp >= ExpToLeave(lv)) GainLv(lv + 1);
        Changed(Const.Event_CurrencyChange);
    }

    static void GainLv(int lv)
    {
        Lv = lv;
        PlayerInfo.Exp = 0;
        PlayerInfo.LvAwardsWaiting++;
        GrowForge(lv);
        EventSystem.Broadcast(Const.Event_GradeUpChange);
        ADManager.UpdateGameLv(lv);
        ADManager.UMSengEvent("role_levelup", $"{lv}");
    }

    /// <summary>Notes that the gifts of so many player levels were taken.</summary>
    public static void TakeLvAwards(int count) => Change(player => player.LvAwardsWaiting -= count);

    /// <summary>Goes to a level to try something there.</summary>
    public static void JumpLevel(int level)
    {
        PlayerInfo.Level = Math.Min(level, LastLevel);
        PlayerInfo.MaxLevel = Math.Max(PlayerInfo.MaxLevel, PlayerInfo.Level);
    }

    /// <summary>Puts the player at a level; <see cref="PassLevel(bool)"/> follows and begins the next one.</summary>
    public static void SetLevel(int level)
    {
        PlayerInfo.Level = level;
        if (PlayerInfo.MaxLevel < level)
        {
            PlayerInfo.MaxLevel = level;
            RefreshWorldMapTimeRewardData();
        }
        Save();
    }

    /// <summary>
    /// The soldiers have come to this level by themselves, unless they have won more since; it begins with its first wave.
    /// </summary>
    public static void ReachLevel(int level)
    {
        var before = PlayerInfo.Level;
        var hasMetBoss = PlayerInfo.MaxWave > PlayerInfo.MonstersList.Count;
        PlayerInfo.LevelReachedAway = 0;
        SetLevel(Math.Max(level, before) - 1);
        BeginWaves();
        PassLevel(before, isSave: true);
        // A boss who was reached in this level can still be called.
        if (hasMetBoss && PlayerInfo.Level == before) PlayerInfo.MaxWave = PlayerInfo.MonstersList.Count + 1;
        EventSystem.Broadcast(Const.Event_WaveChange);
    }

    /// <summary>Begins the next level; the last one is played again and again.</summary>
    public static void PassLevel(bool isSave = true) => PassLevel(PlayerInfo.Level, isSave);

    /// <param name="before">The level from which the player has come.</param>
    static void PassLevel(int before, bool isSave)
    {
        var player = PlayerInfo;
        player.Level = Math.Min(player.Level + 1, LastLevel);
        NowMissionCountAdd(NowMissionType.LevelPass);
        player.MonstersList = Monsters(player.Level);
        ClearLevelTime(isSave: false);
        if (player.Level > player.MaxLevel)
        {
            player.MaxLevel = player.Level;
            RefreshWorldMapTimeRewardData();
            TreasureCtro.UnLockNewTreasure();
            EventSystem.Broadcast(Const.Event_RechargeCountChange);
            EventSystem.Broadcast(Const.Event_ShouChongRedPos);
        }
        if (player.Level > before) AnnounceStage();
        if (isSave) Save();
        EventSystem.Broadcast(Const.Event_LevelChange);
        EventSystem.Broadcast(Const.Event_RefreshDayRewardAndAchi);
    }

    /// <summary>
    /// The enemies before a level's boss, without the first ones that manual and treasure let the player skip; the last one always stays.
    /// </summary>
    static List<int> Monsters(int level)
    {
        if (StaticData.GetInfo<LevelInfo>(level) is not { MonsterID: var all }) return [];
        var skip = Tools.ToInt(PlayerInfo.TrainBuff.buff_FDCX);
        var treasure = TreasureCtro.TreasureData.TreasureInfo.TryGet((int)TreasureThatSkipsWaves);
        if (treasure is { IsLock: false } && treasure.GetTreasureEffect() > App.Current.Random.Next(100)) skip++;
        return [.. all.Skip(Math.Min(skip, all.Length - 1))];
    }

    /// <summary>Shows the reward of a world map stage that is reached, where it doesn't get in the way.</summary>
    static void AnnounceStage()
    {
        if (!MayAnnounce) return;
        var stages = StaticData.Rows<WorldStage>();
        for (var i = 0; i < stages.Length; i++)
        {
            if (stages[i].Stage + 1 != PlayerInfo.Level || PlayerInfo.WorldMapReceived.TryGet(i)) continue;
            ADManager.UMParSengEvent("map_arrive", $"{PlayerInfo.Level}");
            AnnounceMapReward(stages[i]);
        }
    }

    /// <summary>
    /// Counts a beaten enemy. After the last one the waves begin again, or the boss comes when <paramref name="isBoos"/> is set.
    /// True when it was the boss, and with it the level.
    /// </summary>
    public static bool PassWave(bool isBoos)
    {
        var player = PlayerInfo;
        player.Wave++;
        player.MaxWave = Math.Max(player.MaxWave, player.Wave);
        var passed = player.Wave - 1 > player.MonstersList.Count;
        if (passed)
        {
            ADManager.UMParSengEvent("fight_win", $"{player.Level}");
            BeginWaves();
            PassLevel(isSave: false);
        }
        else if (player.Wave > player.MonstersList.Count && !isBoos) player.Wave = 1;
        NowMissionCountAdd(NowMissionType.KillEnemy);
        Changed(Const.Event_WaveChange);
        return passed;
    }

    static void BeginWaves()
    {
        PlayerInfo.Wave = PlayerInfo.MaxWave = 1;
        AwaitFirstBoss();
    }

    /// <summary>Goes straight to the boss.</summary>
    public static void BossWave() => SetWave(PlayerInfo.MonstersList.Count + 1);

    public static void ResetWave() => SetWave(1);

    static void SetWave(int wave)
    {
        PlayerInfo.Wave = wave;
        Changed(Const.Event_WaveChange);
    }

    public static void RecordMonstersList(List<int> list) => Change(player => player.MonstersList = list);

    public static void ClearLevelTime(bool isSave)
    {
        PlayerInfo.levelTime = 0;
        if (isSave) Save();
    }

    public static void AddLevelTime() => PlayerInfo.levelTime++;

    /// <summary>
    /// The retreat: levels and grades begin again, as high as the first two treasures reach, but below the best that was ever reached.
    /// </summary>
    public static void RestartLevel()
    {
        var player = PlayerInfo;
        player.Level = LevelAfterRetreat;
        player.LevelReachedAway = 0;
        player.MonstersList = Monsters(player.Level);
        BeginWaves();
        foreach (var (kind, soldier) in player.SoldierList)
        {
            RefreshSoldierMaxLevel(kind);
            soldier.Grade = GradeAfterRetreat(kind);
            UpgradeSoilderInpower(kind);
        }
        ClearLevelTime(isSave: true);
        EventSystem.Broadcast(Const.Event_LevelChange);
    }

    public static int LevelAfterRetreat => Restart(PlayerInfo.MaxLevel, RetreatLevelShare, TreasureType.TuLongDao);

    public static int GradeAfterRetreat(int kind)
    {
        var best = Math.Max(PlayerInfo.SoldierList[kind].Grade, PlayerInfo.MaxSoldierList.TryGet(kind)?.Grade ?? 0);
        return Restart(best, RetreatGradeShare, TreasureType.YiTianJian);
    }

    static int Restart(int best, float share, TreasureType treasure) =>
        Math.Max(1, Math.Min((int)(best * share), (int)StaticData.GetTreasureEffect(treasure)));
}
