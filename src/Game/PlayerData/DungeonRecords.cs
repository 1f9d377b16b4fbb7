namespace Shanmen.Game;

/// <summary>The player's progress in the dungeons and the run that is on.</summary>
public sealed class EctypeData
{
    /// <summary>The run's fortune, and how often it was prayed for.</summary>
    public BlessType BlessType;
    public int BlessCount;

    /// <summary>By difficulty.</summary>
    public bool[] FinishEctype = new bool[6], UnlockEctype = new bool[6];

    /// <summary>Rations, which runs cost.</summary>
    public int EctypeRice;
    public long EctypeRiceTime;
    /// <summary>Rations bought today.</summary>
    public int EctypeRiceBuyTimes;

    /// <summary>The difficulty of the run, -1: no run.</summary>
    [Between(-1, (int)EctypeLevel.Master3)] public int EctypeDoingLevel = -1;
    public bool EctypeRiceIsReload, EctypeRiceVIPIsReload; // unused
    public int EctypeBlessAllBuffGetCount;
    /// <summary>The blessings on offer.</summary>
    [RowOf<EctypeBuff>] public int[]? EctypeNowRandomBuff;
    /// <summary>The run's blessings, and how often each was taken.</summary>
    [RowOf<EctypeBuff>(Keys = true), Modest] public OrderedDictionary<int, int> EctypeNowBlessList = [];
    public EctypeGoods EctypeGoodsCount;
    /// <summary>Points won in the run of a difficulty, and the most ever.</summary>
    public OrderedDictionary<EctypeLevel, int> EctypeFinlshPoint = EachLevel(() => 0), EctypeMaxPoint = EachLevel(() => 0);

    /// <summary>The difficulty's three chests that were taken.</summary>
    public OrderedDictionary<EctypeLevel, bool[]> EctypeIsRewordGet = EachLevel(() => new bool[3]);
    /// <summary>Daily chests taken today.</summary>
    public bool[] EctypeDayRewordIsGet = new bool[6];
    /// <summary>The highest difficulty whose opening was announced.</summary>
    public EctypeLevel NewUnlockEctype;
    /// <summary>What the run has brought, and how much of it through the fortune.</summary>
    public OrderedDictionary<EctypeGoodsType, int> EctypeAllReward = [], EctypeAllBlessReward = [];

    /// <summary>Points won today.</summary>
    public int OccupyNum;
    public byte OccupyRewardGetRecord; // unused
    /// <summary>Bit sets of the rewards taken: today's for won points, and the heroes.</summary>
    [Between(int.MinValue, int.MaxValue)] public int OccupyRewardGetRecordNew, HeroRewardGetRecord;

    static OrderedDictionary<EctypeLevel, T> EachLevel<T>(Func<T> value) =>
        new(Enum.GetValues<EctypeLevel>().Select(level => KeyValuePair.Create(level, value())));
}

/// <summary>The goods that dungeons pay with.</summary>
public struct EctypeGoods
{
    public int XiaKeLing, JuanZhou, YuPei, RuYi;
}

/// <summary>What a dungeon run carries from one strong point to the next. Names with "BF" are kept copies.</summary>
public sealed class EctypeBattleData
{
    /// <summary>Line-ups left when the last point ended. Nobody reads it back; older games saved -1 there.</summary>
    [Between(-1, int.MaxValue)] public int challengeCount;
    /// <summary>The line-up; 0 is an empty place.</summary>
    [Places(3), RowOf<HeroInfo>(OrZero = true)] public List<int> NowUpHeroID = [], NowUpHeroIDBF = [];
    [Between(0, GameData.MostMagicWithCard)] public int MagicPowerBF, MagicPower;
    /// <summary>Heroes who fell.</summary>
    [RowOf<HeroInfo>] public List<int> EctypeDieHerosBF = [];
    /// <summary>The run's one revival is used up.</summary>
    public bool isRevive;
}

/// <summary>The difficulties of the dungeons.</summary>
public enum EctypeLevel
{
    Easy,
    Normal,
    Elite,
    Master1,
    Master2,
    Master3,
}

/// <summary>Goods of the dungeons; from 101 on fragments of the treasures.</summary>
public enum EctypeGoodsType
{
    XiaKeLing = 1,
    JuanZhou,
    YuPei,
    RuYi,
    TLDDebris = 101,
    YTJDebris,
    SHLDebris,
    RWJDebris,
    JSJDebris,
    XDMDebris,
}

/// <summary>The fortunes of a run, from none to the best.</summary>
public enum BlessType
{
    NoBless,
    SailWithTheWind,
    EveryDogHasHisDay,
    LuckyStrike,
    LuckyStarShinesBright,
    BeSupremelyFortunate,
}
