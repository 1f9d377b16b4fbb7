namespace Shanmen.Game;

/// <summary>The dungeons: the run that is on, what was reached, and the goods that they pay with.</summary>
public sealed partial class GameData
{
    public const int RiceOfARun = 10;
    const int RiceOfADay = 20, RiceOfADayWithCard = 30;

    /// <summary>Sets the difficulty of the run that is on; -1 when none is.</summary>
    public static void ChangeEctypeState(int level) => Change(player => player.EctypeData.EctypeDoingLevel = level);

    /// <summary>Opens a difficulty and all below it. Finishing the hardest one asks for the one after it, which opens all.</summary>
    public static void ChangeEctypeUnLockLevel(int level) => Change(player =>
    {
        var open = player.EctypeData.UnlockEctype;
        open.AsSpan(0, Math.Min(level + 1, open.Length)).Fill(true);
    });

    public static void SaveNewUnlockEctype(EctypeLevel level) => Change(player => player.EctypeData.NewUnlockEctype = level);

    /// <summary>A strong point was taken. After the last one the difficulty is finished, and the run is over.</summary>
    public static void ChangeEctypePoint(EctypeLevel level, int index)
    {
        var dungeons = PlayerInfo.EctypeData;
        dungeons.EctypeFinlshPoint[level] = index;
        CountPoints(level);
        dungeons.OccupyNum++;
        Changed(Const.Event_EctypeLevelRewordRedPoint);
    }

    public static void ChangeEctypeMaxPoint(EctypeLevel level, int index) =>
        Change(player => player.EctypeData.EctypeMaxPoint[level] = index);

    static void CountPoints(EctypeLevel level)
    {
        var dungeons = PlayerInfo.EctypeData;
        var reached = dungeons.EctypeFinlshPoint[level];
        var last = StaticData.GetInfo<EctypeMatchLevel>((int)level + 1)!.IncludePoint.Length;
        ChangeEctypeMaxPoint(level, Math.Min(Math.Max(reached, dungeons.EctypeMaxPoint.TryGet(level)), last));
        if (reached < last) return;
        dungeons.FinishEctype[(int)level] = true;
        RefreshEctypeData(level);
    }

    /// <summary>Ends the run. What was reached before stays.</summary>
    public static void RefreshEctypeData(EctypeLevel level)
    {
        App.Current.Log.Info("副本结束！！！重置数据");
        ChangeEctypeState(-1);
        PlayerInfo.EctypeData.EctypeFinlshPoint[level] = 0;
        EctypeGetAllBuffCount(isUse: false, 0);
        EctypeClearBless();
        CleanEctypeCount();
    }

    /// <summary>Frees players of a run whose last point is taken already, as early versions could leave it.</summary>
    public static void FixedOldPlayerBugs()
    {
        App.Current.Log.Info("修复1.1.2老玩家卡死BUG");
        var level = PlayerInfo.EctypeData.EctypeDoingLevel;
        if (level < 0) return;
        App.Current.Log.Info("判断中");
        CountPoints((EctypeLevel)level);
        if (PlayerInfo.EctypeData.EctypeDoingLevel < 0) App.Current.Log.Info("修复中");
    }

    /// <summary>Pays the rations of a run, or gives those of a new day.</summary>
    public static void ChangeEctypeRice(bool isUse)
    {
        var daily = HasMonthCard ? RiceOfADayWithCard : RiceOfADay;
        var count = isUse ? -RiceOfARun : daily;
        Change(player => player.EctypeData.EctypeRice = Sum(player.EctypeData.EctypeRice, count), Const.Event_EctypeRiceChange);
    }

    public static void AddEctypeRice(int count)
    {
        var dungeons = PlayerInfo.EctypeData;
        dungeons.EctypeRice = Sum(dungeons.EctypeRice, count);
        dungeons.EctypeRiceVIPIsReload |= dungeons.EctypeRiceIsReload;
        dungeons.EctypeRiceIsReload = true;
        Changed(Const.Event_EctypeRiceChange);
    }

    public static void RecordEctypeRiceBuyTimes(int count) => Change(player => player.EctypeData.EctypeRiceBuyTimes += count);

    /// <summary>A new day for buying rations.</summary>
    public static void RecordEctypeRiceTime() => Change(player =>
    {
        player.EctypeData.EctypeRiceBuyTimes = 0;
        player.EctypeData.EctypeRiceTime = Now;
    });

    /// <summary>Notes what a prayer for fortune has brought.</summary>
    public static void AddEctypeEffect(int type) => Change(player =>
    {
        player.EctypeData.BlessType = (BlessType)type;
        player.EctypeData.BlessCount++;
    });

    public static void CleanEctypeCount() => Change(player =>
    {
        player.EctypeData.BlessType = BlessType.NoBless;
        player.EctypeData.BlessCount = 0;
    });

    /// <summary>Keeps the blessings on offer, so that a restart doesn't draw new ones.</summary>
    public static void EctypeRandomBuffList(int[]? list) => Change(player => player.EctypeData.EctypeNowRandomBuff = list);

    public static void EctypeAddBless(int id) => Change(player => AddTo(player.EctypeData.EctypeNowBlessList, id, 1));

    public static void EctypeClearBless() => Change(player => player.EctypeData.EctypeNowBlessList.Clear());

    /// <summary>Counts how often all blessings on offer were taken at once; a new run begins at 0.</summary>
    public static void EctypeGetAllBuffCount(bool isUse, int count) =>
        Change(player => player.EctypeData.EctypeBlessAllBuffGetCount = isUse ? player.EctypeData.EctypeBlessAllBuffGetCount + count : 0);

    /// <summary>Adds to one of the four goods, or to the fragments of a treasure.</summary>
    public static void EctypeGoodsCountChange(EctypeGoodsType type, int count)
    {
        ref var goods = ref PlayerInfo.EctypeData.EctypeGoodsCount;
        switch (type)
        {
            case EctypeGoodsType.XiaKeLing: goods.XiaKeLing = Sum(goods.XiaKeLing, count); break;
            case EctypeGoodsType.JuanZhou: goods.JuanZhou = Sum(goods.JuanZhou, count); break;
            case EctypeGoodsType.YuPei: goods.YuPei = Sum(goods.YuPei, count); break;
            case EctypeGoodsType.RuYi: goods.RuYi = Sum(goods.RuYi, count); break;
            case >= EctypeGoodsType.TLDDebris and <= EctypeGoodsType.XDMDebris:
                TreasureCtro.TreasureData.TreasureInfo[type - EctypeGoodsType.TLDDebris + 1].AddTreasureDebirs(count);
                break;
        }
        Changed(Const.Event_EctypeMoneyChange);
    }

    /// <summary>Adds what a strong point has brought, also to the sum that the run's end shows.</summary>
    /// <param name="blessCount">How much of it came through the fortune.</param>
    public static void RecordEctypeReward(EctypeGoodsType type, int count, int blessCount)
    {
        AddTo(PlayerInfo.EctypeData.EctypeAllReward, type, count);
        AddTo(PlayerInfo.EctypeData.EctypeAllBlessReward, type, blessCount);
        EctypeGoodsCountChange(type, count);
    }

    public static void CleanEctypePointReward() => Change(player =>
    {
        player.EctypeData.EctypeAllReward.Clear();
        player.EctypeData.EctypeAllBlessReward.Clear();
    });

    public static bool IsHaveEctypeGoods(EctypeGoodsType type, int count) => count <= GetEctypeGoodsCount(type);

    public static int GetEctypeGoodsCount(EctypeGoodsType type)
    {
        var goods = PlayerInfo.EctypeData.EctypeGoodsCount;
        return type switch
        {
            EctypeGoodsType.XiaKeLing => goods.XiaKeLing,
            EctypeGoodsType.JuanZhou => goods.JuanZhou,
            EctypeGoodsType.YuPei => goods.YuPei,
            EctypeGoodsType.RuYi => goods.RuYi,
            _ => 0,
        };
    }

    public static bool UseEctypeGoods(EctypeGoodsType type, int count)
    {
        if (!IsHaveEctypeGoods(type, count)) return false;
        EctypeGoodsCountChange(type, -count);
        return true;
    }

    /// <summary>Notes that one of a difficulty's three chests was taken.</summary>
    public static void EctypeRewordIsGet(EctypeLevel level, int index) =>
        Change(player => player.EctypeData.EctypeIsRewordGet[level][index] = true, Const.Event_EctypeLevelRewordRedPoint);

    public static void EctypeDayRewordIsGet(int index, bool isGet) =>
        Change(player => player.EctypeData.EctypeDayRewordIsGet[index] = isGet, Const.Event_EctypeDayRewordChange);

    /// <summary>True when today's reward of this grade for won points is taken.</summary>
    public static bool EctypeOccupyRewardIsGet(int grade) => (PlayerInfo.EctypeData.OccupyRewardGetRecordNew & (1 << grade)) != 0;

    public static void RecordEctypeOccupyRewardGet(int grade) => Change(player => player.EctypeData.OccupyRewardGetRecordNew |= 1 << grade);

    /// <summary>A new day for winning points.</summary>
    public static void ResetEctypeOccupyRecord() => Change(player =>
    {
        player.EctypeData.OccupyRewardGetRecordNew = 0;
        player.EctypeData.OccupyNum = 0;
    });

    /// <summary>Takes the reward for so many points a day; false when it isn't earned yet or taken already.</summary>
    public static bool GetEctypePointReward(EctypePointNumReward row)
    {
        if (PlayerInfo.EctypeData.OccupyNum < row.Stage || EctypeOccupyRewardIsGet(row.Grade)) return false;
        RecordEctypeOccupyRewardGet(row.Grade);
        row.ToGoods().Pay(GoodsSource.Store);
        EventSystem.Broadcast(Const.Event_EctypePointRewardsStateChange);
        return true;
    }

    public static bool EctypeHeroRewardIsGet(int grade) => (PlayerInfo.EctypeData.HeroRewardGetRecord & (1 << grade)) != 0;

    public static void RecordEctypeHeroRewardGet(int grade) => Change(player => player.EctypeData.HeroRewardGetRecord |= 1 << grade);

    /// <summary>Sets all of the heroes' marks at once.</summary>
    public static void RecordEctypeHeroGet(int id) => Change(player => player.EctypeData.HeroRewardGetRecord = id);

    /// <summary>Keeps what the next point begins with: line-up and inner power as they are, and what the fight has cost.</summary>
    public static void KeepEctypeBattle(IEnumerable<int> fallen, int triesLeft, bool hasRevived) => Change(player =>
    {
        var battle = player.ectypeBattleData;
        battle.NowUpHeroIDBF = [.. battle.NowUpHeroID];
        battle.MagicPowerBF = battle.MagicPower;
        battle.EctypeDieHerosBF = [.. fallen];
        battle.challengeCount = Math.Max(0, triesLeft);
        battle.isRevive = hasRevived;
    });

    public static void ChangeEctypeUpHero(int heroID, int index) =>
        Change(player => Place(player.ectypeBattleData.NowUpHeroID, index, heroID), Const.Event_HeroChange);

    // ---- Nothing in the game calls these.

    public static void EctypeReloadRice(bool isUse) => Change(player => player.EctypeData.EctypeRiceIsReload = isUse);

    public static void EctypeVIPReloadRice(bool isUse) => Change(player => player.EctypeData.EctypeRiceVIPIsReload = isUse);
}
