namespace Shanmen.Game;

/// <summary>The features that open one after another.</summary>
public enum FunctionType
{
    SoldierUpgrade,
    AutoChallenge,
    SoldierManage,
    Treasure,
    Shop,
    Forge,
    Hero,
    Risk,
    Drill,
    Map,
    Task,
    SignIn,
    HeroPos2,
    HeroPos3,
    SoldierUnlock2,
    SoldierUnlock3,
    SoldierUnlock4,
    SoldierUnlock5,
    SoldierUnlock6,
    SoldierUnlock7,
    SoldierUnlock8,
    HeavenlySword,
    Flame,
    SoftHedgehog,
    SnakeSword,
    BloodKnife,
    Arena,
    TrainingSpeedUp,
    Things,
    CoinSpeedUp,
}

/// <summary>The modules of the bottom bar. Turbulent are the dungeons, Drill is training.</summary>
public enum ModuleType
{
    Turbulent,
    Hero,
    Forge,
    Battle,
    Drill,
    Shop,
    Arena,
    Treasure,
}
