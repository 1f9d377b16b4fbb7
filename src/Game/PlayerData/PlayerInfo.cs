namespace Shanmen.Game;

/// <summary>
/// Everything that is saved of a player. The field names are the save's format: older saves lose a field that is renamed, and can't be read
/// any more when one gets another type. A field that is missing there keeps the value given here. One that is no longer used stays: a save
/// with a field that isn't here is taken for a later version's. Times are seconds since 1970.
/// Ids and bounded numbers declare what they can hold (see <see cref="SavedNumberAttribute"/>), so that a save can be checked.
/// </summary>
public sealed partial class PlayerInfo
{
    // Who plays
    public string PlayerId = "";
    public string Name = "";
    /// <summary>Address of the portrait.</summary>
    public string Head = "";

    // The store's boxes and its daily hero store. "QT", "BY" and "HJ" are the bronze, silver and gold box.
    public long GetFreeDimondBox; // unused
    public int DayFreeDimondCount; // unused
    public long GetFreeQingTongBox; // unused
    public long GetFreeBaiYinBox, GetFreeHuangJinBox;
    public long GetFreeTongQianChuan, GetQingTongBox;
    public int HaojieGetCount, YingxiongGetCount; // unused
    /// <summary>Boxes opened since the last one of the highest quality.</summary>
    public int QTBoxCount, BYBoxCount, HJBoxCount;
    public int QTBoxCount_Day, BYBoxCount_Day, HJBoxCount_Day;
    /// <summary>Free ones taken in the current period.</summary>
    public int QingTongBoxCount_Day, TongQianChuanCount_Day;
    /// <summary>Refreshes of the hero store in the current period.</summary>
    public int XiaKeStore_Day;
    public long RefreshXiaKeStore;
    public long RefreshFreeDiamond; // unused
    public int GetFreeDiamondCount_Day; // unused
    /// <summary>What the hero store drew for a slot: the hero, or the row of the gear.</summary>
    [RowOf<HeroInfo>(OrZero = true)] public OrderedDictionary<int, int> NowRandomXiaKeStoreRandomHero1 = [];
    [RowOf<SoldierArms>(OrZero = true)] public OrderedDictionary<int, int> NowRandomXiaKeStoreRandomEquip2 = [];
    /// <summary>1: the slot's gear is head gear; 0: a weapon.</summary>
    [Between(0, 1)] public OrderedDictionary<int, int> NowRandomXiaKeStoreRandomType = [];
    /// <summary>The good in each slot of the hero store.</summary>
    [RowOf<ShopList_XiaKeStore>] public List<int> XiaKeStoreListID = [];
    public OrderedDictionary<int, bool> XiaKeStoreIsBuy = Map(0, 6, _ => false);
    /// <summary>The day that the counters of boxes belong to.</summary>
    public long getAnyoneBoxTime;

    // Cultivation and training
    public long QXXiuLianTime;
    /// <summary>Cultivations left.</summary>
    public int QXXiuLianCount = 2;
    /// <summary>The manuals by their keys.</summary>
    [RowOf<TrainList>(Keys = true)]
    public OrderedDictionary<int, TrainInfoItem> TrainLevelInfo = Map(1, 9, id => new TrainInfoItem { trainID = id });
    public TrainBuffData TrainBuff = new();

    // Heroes and gear. Three places in the line-up; 0 is an empty one.
    /// <summary>By kind of soldier, in the order of the kind's skills.</summary>
    [RowOf<OccupationInfo>(Keys = true)] public OrderedDictionary<int, List<SkillInfoItem>> SkillListInfo = [];
    [Places(3), RowOf<HeroInfo>(OrZero = true)] public List<int> nowHeroID = [0, 0, 0];
    /// <summary>Owned heroes by their keys, in the order in which they came.</summary>
    [RowOf<HeroInfo>(Keys = true)] public OrderedDictionary<int, HeroInfoItem> HeroListInfo = [];
    /// <summary>Hero equipment by its type.</summary>
    [Between(0, 5, Keys = true)]
    public OrderedDictionary<int, EqOneTypeList> HeroEquipList =
        Map(0, 6, type => new EqOneTypeList { listLevelInfo = { [type + 1] = FirstEquip(type + 1) } });
    [RowOf<HeroInfo>(Keys = true)] public OrderedDictionary<int, HeroInpowerInfo> InPowerListInfo = [];
    /// <summary>The highest battle level reached.</summary>
    [LevelOf<LevelInfo>] public int MaxLevel = 1;
    /// <summary>Fragments of weapons and of armour.</summary>
    public int Horcrux_arms, Horcrux_hemet;
    public HeroInpowerUpCost HeroInpowerGoods = new();
    [RowOf<SkillInfo>] public List<int> HeroTrickListUnuse = [];
    [Places(3), RowOf<SkillInfo>(OrZero = true)] public List<int> HeroTrickListUsed = [0, 0, 0];
    /// <summary>Owned techniques by their keys.</summary>
    [RowOf<SkillInfo>(Keys = true)] public OrderedDictionary<int, HeroTrickInfo> NowUnLockTrickList = [];

    // The forge
    [Between(GameData.FewestForgePlants, GameData.MostForgePlants)] public int ForgePlantCount = 4;
    /// <summary>The level of the stone on each table, 0: none.</summary>
    [Between(0, GameData.MostForgePlants - 1, Keys = true), LevelOf<Mineral>(0)]
    public OrderedDictionary<int, int> ForgePlantList = Map(0, 4, _ => 0);
    /// <summary>Levels of the machines that supply stones and merge them.</summary>
    [LevelOf<Mineral_Produce>] public int AutoStoneLevel = 1;
    [LevelOf<Mineral_Merge>] public int AutoComLevel = 1;
    [Between(0, TimeUtil.Latest * 1000)] public long AutoCreateComTime; // unused
    public int ForgeStoneCount;
    public int ForgeMaxStoneCount = 1;
    /// <summary>The highest level of stone made so far.</summary>
    [LevelOf<Mineral>] public int NowMaxForgeStoneID = 1;
    /// <summary>More stones are held than fit.</summary>
    public bool UseStoneForgeStone;

    /// <summary>Owned soldier gear, each piece under the first key of its block of five.</summary>
    [RowOf<SoldierHelmet>(Keys = true)] public OrderedDictionary<int, SoldierEquipInfo> soldierHeadList = [];
    [RowOf<SoldierSkin>(Keys = true)] public OrderedDictionary<int, SoldierSkinInfo> soldierBodyList = [];
    [RowOf<SoldierArms>(Keys = true)] public OrderedDictionary<int, SoldierEquipInfo> soldierWeaponList = [];

    // Daily tasks
    public long DayRewardTime;
    public bool[] DayRewardIsGet = new bool[8], DayRewardIsRefresh = new bool[8];
    /// <summary>Today's tasks.</summary>
    [RowOf<Task>] public List<int> DayRewardIntList = [];
    /// <summary>Days on which enough tasks were claimed for the bonus; they open the chests of three and seven days.</summary>
    public int DayRewardWeedDay;
    /// <summary>Today is counted already.</summary>
    public bool DayRewardWeedDayIsRefresh;
    public bool DayRewardAllRewardBtn, DayRewardDay3CanGet, DayRewardDay7CanGet;

    // What is new and shows a red point, and the gift pack offered in battle
    [RowOf<SoldierArms>] public List<int> NewWeaponShowRedPoint = [], NewHeadShowRedPoint = [];
    [StartOfTerm] public long ShowLiBaoTime;
    [RowOf<ShopList_Libao>(OrZero = true)] public int NowShowLiBao;
    public bool NewLibaoNeedPopUp;
    [RowOf<HeroInfo>] public List<int> NewHeroShowRedPoint = [];
    [RowOf<JiBanList>] public List<int> UnLockJibanList = [];

    // What the daily tasks count
    public int DayReward_OpenBox, DayReward_BuyGoods, DayReward_ComStone, DayReward_UseSkill, DayReward_UpMiJi;
    public int DayReward_Train, DayReward_UpSpeed, DayReward_UpGetGold, DayReward_UpSoilderWeapon, DayReward_UpSoilderBody;
    public int DayReward_ChallengeRank, DayReward_UpSoldierLevel, DayReward_EctypeCount, DayReward_UpHeroLevel;

    // Achievements: the stage of each, and what they count
    public int[] AchiStage = new int[15];
    public int Achi_OpenAllBoxCount, Achi_WatchVideoCount, Achi_UseSpeedUp, Achi_UseGoldSpeedUp, Achi_OpenHero;

    // More of the forge
    /// <summary>The level and number of stones left in a batch that was bought.</summary>
    [LevelOf<Mineral>] public int NowCanCreateStoneID = 1;
    public int NowCanCreateStoneCount;
    public int TempStoneCount; // unused
    public long lastSuperComTime;
    /// <summary>Free turns of the equipment wheel: the last one, and how many are left today.</summary>
    public long ForgeFreeChangeSwichEq;
    public int ForgeFreeChangeSwichCount = 3;

    /// <summary>World map stages whose reward is taken, by row.</summary>
    public OrderedDictionary<int, bool> WorldMapReceived = [];
    /// <summary>Techniques drawn.</summary>
    public int ExtractableCount;
    public long LastSignInTime;
    [LevelOf<Sign>(0)] public int signInDay;
    /// <summary>Fragments by hero.</summary>
    [RowOf<HeroInfo>(Keys = true)] public OrderedDictionary<int, int> HeroUpStarDebris = [];
    /// <summary>Hero experience books, which the player sees as pills (侠客丹).</summary>
    public int HeroUpLevelDebris = 12;

    // Boosts: how often today, and when last
    public int GameSpeedUpCount, GameGetGoldDoubleCount;
    public long GameSpeedUpTime, GameGetGoldDoubleTime;
    public int GameGetGoldMultiple;

    /// <summary>When the game was last seen running; 0 before it ever did.</summary>
    [MayLieAhead] public long OffLineTime;
    /// <summary>A moment of the day that was announced last.</summary>
    [MayLieAhead] public long AnnouncedDay;
    public OffLineReward? OffLineReward;
    /// <summary>What happened to his files, each until the player has closed it.</summary>
    public List<string> Notices = [];
    public List<int> Absences = []; // unused
    /// <summary>Where the soldiers have come in an absence while the battle waits for the end of a tutorial; 0: nowhere.</summary>
    [LevelOf<LevelInfo>(0)] public int LevelReachedAway;
    /// <summary>None while the clock is taken for right.</summary>
    public ClockSetBack? ClockSetBack;
    /// <summary>The enemies of the current level before its boss, without those that are skipped.</summary>
    [RowOf<EnemyInfo>] public List<int> MonstersList = [];

    // Hero draws
    public int GetHeroHaoJieCount, GetHeroYingXiongCount;
    public long GetFreeHaoJie, GetFreeYingXiong;
    /// <summary>Seconds skipped of the wait for the free draw.</summary>
    [Between(0, TimeUtil.Latest)] public long GetHaoJieJumpTime;
    /// <summary>Draws since the last hero of the highest rarity.</summary>
    public int GetHeroCount;

    // The task of the main line
    [Between(1, int.MaxValue)] public int NowMissionIndex = 1;
    public int NowMissionCount;
    [MayLieAhead] public long NowMissionTime;
    public int SpeedUpNewUser, GoldUpNewUser; // unused
    /// <summary>Aids taken in battle.</summary>
    public int JHJJNewUser;

    // Payments and what they bring
    /// <summary>Yuan paid in all.</summary>
    public int RechargeCount;
    public bool IsGetShouChongReward;
    public bool[] StoreNewLibaoIsGet = new bool[3]; // unused
    internal const long SupplyNotStarted = -999;
    public long DaySupply_Big = SupplyNotStarted;
    [Between(0, 3)] public long DaySupply_BigCount;
    public long DaySupply_Mid = SupplyNotStarted;
    public long DaySupply_Small;
    public int DaySupply_SpeedUpCount;
    public long DaySupply_SpeedUpTime;
    public int DayYuanbaoGetCount;
    public long DayYuanbaoGetTime;
    /// <summary>Packs of premium currency whose doubled first purchase is used up.</summary>
    public bool[] YuanbaoShouChongDouble = new bool[6];
    /// <summary>Tickets that stand in for a video.</summary>
    public int GuanYingQuanCount;
    public bool GuanYingQuanVIP;
    public int AlreadyGetGuanYingQuanByRecharge; // unused
    public long GuanYingQuanGetByDay;
    /// <summary>A month card was bought and hasn't been seen to end; whether it holds tells <see cref="GameData.HasMonthCard"/>.</summary>
    public bool isYuekaVIP;
    [StartOfTerm] public long YuekaVIPOpenTime;
    public bool YuekaVIPIsGet;
    public long YuekaVIPGetTime;

    // Gift packs
    [RowOf<ShopList_Libao>(Keys = true)] public OrderedDictionary<int, LibaoRefreshInfo> LibaoRefreshInfoDic = [];
    [RowOf<ShopList_Libao>] public List<int> NewLibaoAreadyUnlock = [], NewLibaoAreadyGet = [];
    [RowOf<ShopList_Libao>(Keys = true)] public OrderedDictionary<int, long> NewLibaoGetTime = [];
    public int FreeLiBaoGetCount;

    // Draws in the pavilion, from the normal and the limited pool. Results of ten at once wait in the lists; the index counts those given.
    public int NormalGetHeroTenCount, NormalGetEquipTenCount, LimitGetHeroTenCount, LimitGetEquipTenCount;
    [RowOf<HeroInfo>] public List<int> NormalGetHeroTenList = [];
    public List<bool> NormalGetHeroTenListNewHero = [];
    [Modest] public int NormalGetHeroTenListIndex;
    /// <summary>Rows of the gear; "AOH" is 1 for head gear, 0 for a weapon.</summary>
    [RowOf<SoldierArms>] public List<int> NormalGetEquipTenList = [], LimitGetEquipTenList = [];
    public List<int> NormalGetEquipTenListAOH = [], NormalGetEquipTenListQuality = [];
    public List<int> LimitGetEquipTenListAOH = [], LimitGetEquipTenListQuality = [];
    [Modest] public int NormalGetEquipTenListIndex, LimitGetEquipTenListIndex;
    [RowOf<HeroInfo>(OrZero = true)] public int LimitHero;
    [RowOf<OccupationInfo>(OrZero = true)] public int LimitSoldier1, LimitSoldier2;
    public long LastLimitTime, LastNormalHeroTime, LastNormalEquipTime;
    public int ThisLimitGetSSRCount, ThisLimitGet4QCount;
    /// <summary>Boxes and lots that were won and aren't opened yet, in the order in which they came.</summary>
    public List<WaitingDraw> WaitingDraws = [];

    /// <summary>A paid order that still waits for the server's word.</summary>
    public string? LostOrderID;

    // The store's boxes for one kind of soldier; each list has an entry a box
    [Places(3), RowOf<OccupationInfo>(OrZero = true)] public List<int>? BoxLimitSoldiers;
    /// <summary>The period for which the kind was drawn.</summary>
    [Places(3)] public List<int>? BoxLimitRoundCount;
    public int Box_SpeedUpCount;
    public long BoxSpeedUpTime;
    /// <summary>Seconds taken off the waits in all.</summary>
    [Between(0, TimeUtil.Latest)] public long BoxSpeedUpTimeSum;
    [Places(3)] public List<bool>? BoxIsBuyList;

    // The pack of five heroes
    public int XiaKeIngotTakeCount, XiaKeTaskCount;
    [StartOfTerm] public long XiaKeLimitTime;
    [RowOf<HeroInfo>(OrZero = true)] public int XiaKeLimitHeroID;

    public long FirstOpenShop;
    /// <summary>The kind of soldier that the offered gift pack is for.</summary>
    [RowOf<OccupationInfo>(OrZero = true)] public int LibaoLimitBodyID;

    // Progress and purse. Lv, Diamond and Medal are masked: only GameData reads and writes them.
    internal const float LatestVersion = 0.6f;
    public float FileVersion = LatestVersion;
    public int Lv = 1;
    public int Exp;
    [LevelOf<LevelInfo>] public int Level = 1;
    [Between(1, int.MaxValue)] public int Wave = 1, MaxWave = 1;
    /// <summary>A whole number of any length.</summary>
    [NumberText(Whole = true)] public string Gold = "1000";
    public int Diamond, Medal;
    /// <summary>
    /// What a sudden end of the game gives the player: ingots paid for something that it undoes, and those that he was being offered.
    /// <see cref="StakedIngots"/> are those of the forge.
    /// </summary>
    public int StakedIngots, StakedInDungeon;
    [Between(0, GameData.MostMagicWithCard)] public int MagicPower = 100;
    public long MagicPowerTime;

    /// <summary>When each boost ends.</summary>
    [MayLieAhead(GameData.LongestBoost)] public long SpeedUpTime, AttackUpTime, GetGoldDoubleTime;

    public bool IsHaveMusic = true, IsHaveVoice = true;
    public bool IsGetLvAward; // unused
    /// <summary>Player levels, up to the present one, whose gifts wait to be taken.</summary>
    [LevelOf<WorldLvInfo>(0)] public int LvAwardsWaiting;

    public GuideState GuideState = new();
    /// <summary>Finished tutorials. Speeding up needs no lesson any more.</summary>
    [Between(0, (int)GuideType.Count - 1)] public List<GuideType> GuideTypes = [GuideType.SpeedUpGuide];

    /// <summary>The grade of each open kind of soldier, and the highest it ever had.</summary>
    [RowOf<OccupationInfo>(Keys = true)] public OrderedDictionary<int, PlantInfo> SoldierList = [], MaxSoldierList = [];
    public int levelTime; // unused

    /// <summary>Rewards for what was paid in all, and the tabs of theirs that were looked at.</summary>
    [RowOf<ShouChongAwardInfo>(Keys = true)] public OrderedDictionary<int, ShouChongGetInfo> ShouChongGetInfoDic = [];
    public OrderedDictionary<int, bool> ShouChongRedPosLabel = [];

    public ColiseumInfo ArenaInfo = new();
    public EncryptionInfo EncryptionInfo = new();
    public CheckInfo CheckInfo = new();
    public long FirstPayTime, LatelyPayTime, FirstPlayTime;
    public EctypeBattleData ectypeBattleData = new();
    public EctypeData EctypeData = new();
    /// <summary>Made when treasures are first asked for.</summary>
    public TreasureData? TreasureData;
    /// <summary>Made when the world map is first asked for.</summary>
    public WorldMapTimeRewardData? WorldMapTimeRewardData;
    /// <summary>Features that have opened.</summary>
    public List<FunctionType> FunctionTypes = [];

    /// <summary>What a save is read into.</summary>
    public PlayerInfo() { }

    /// <summary>A new player, who begins now.</summary>
    public PlayerInfo(long now) =>
        getAnyoneBoxTime = GetFreeBaiYinBox = GetFreeHuangJinBox = GetFreeYingXiong = NowMissionTime = MagicPowerTime = AnnouncedDay = now;

    static OrderedDictionary<int, T> Map<T>(int first, int count, Func<int, T> value)
    {
        var map = new OrderedDictionary<int, T>(count);
        for (var key = first; key < first + count; key++) map.Add(key, value(key));
        return map;
    }

    static EquipInfoItem FirstEquip(int id) => new() { equipID = id, maxStarLevel = 1, lastGrade = 1, Grade = 1, nextExp = 2 };
}
