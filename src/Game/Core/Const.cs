namespace Shanmen.Game;

/// <summary>Names and numbers that the whole game shares.</summary>
public static class Const
{
    // ---- The player and the battle

    /// <summary>Gold was spent, or gold that was won reaches the currency bar.</summary>
    public const int Event_GoldChange = 100;
    /// <summary>Inner power was gained or used, or another place or the month card changes how much there can be.</summary>
    public const int Event_MagicChange = 101;
    /// <summary>Premium currency, medals or experience changed.</summary>
    public const int Event_CurrencyChange = 102;
    /// <summary>The wave advanced, reached the boss or was reset.</summary>
    public const int Event_WaveChange = 103;
    /// <summary>The level was passed or restarted.</summary>
    public const int Event_LevelChange = 104;
    /// <summary>Speed-up time was added.</summary>
    public const int Event_SpeedTimeChange = 105;
    /// <summary>A hero's level, stars or gear changed.</summary>
    public const int Event_HeroDataChange = 106;
    /// <summary>The player's own level rose by one.</summary>
    public const int Event_GradeUpChange = 107;
    /// <summary>The current technique was recorded.</summary>
    public const int Event_HeroTrickChange = 108;
    /// <summary>The line-up changed, or its heroes come to another place.</summary>
    public const int Event_HeroChange = 109;
    /// <summary>A battle hero's energy was set.</summary>
    public const int Event_HeroEnergyChange = 110;
    /// <summary>A soldier kind was opened.</summary>
    public const int Event_SolderChange = 111;
    /// <summary>Raised by nobody.</summary>
    public const int Event_MainChange = 112; // unused
    /// <summary>A soldier kind's grade changed (upgrade or manual training).</summary>
    public const int Event_SolderGradeChange = 113;
    /// <summary>Gold-doubling time was added.</summary>
    public const int Event_GetGoldTimeChange = 114;
    /// <summary>The march to the next enemy begins.</summary>
    public const int Event_CutSceneMove = 115;
    /// <summary>The march to the next enemy is over.</summary>
    public const int Event_CutSceneMoveFinish = 116;
    /// <summary>An enemy was hit.</summary>
    public const int Event_EnemyHit = 117;
    /// <summary>The first-purchase red point may have changed.</summary>
    public const int Event_ShouChongRedPos = 118;
    /// <summary>The recharge total changed, or a level was passed.</summary>
    public const int Event_RechargeCountChange = 119;
    /// <summary>The arena challenges left changed.</summary>
    public const int Event_ChallengesNumChange = 120;
    /// <summary>The arena group information arrived from the server.</summary>
    public const int Event_ChallengesGroupInfoChange = 121;
    /// <summary>The arena line-up changed.</summary>
    public const int Event_ChallengesHeroChange = 122;
    /// <summary>The arena red point may have changed.</summary>
    public const int Event_ColiseumRedPos = 123;

    // ---- Network, red points and unlocks

    /// <summary>The server clock answered for the first time since start or since the last failure.</summary>
    public const int Event_NetSucceed = 201;
    /// <summary>A server-time fetch failed.</summary>
    public const int Event_NetFill = 202;
    /// <summary>The tasks' red point was set; the folded column of buttons beside the battle sums up its points anew.</summary>
    public const int Event_RefreshGroupRedPoint = 203;
    /// <summary>Soldier gear or a skin was gained, levelled, starred or changed; battle power is to be recomputed.</summary>
    public const int Event_SoldierEquipUpdateAllBattle = 204;
    /// <summary>A treasure was raised; its record comes with the event.</summary>
    public const int Event_TreasureLevelChange = 205;
    /// <summary>Some treasure can be raised now, or none can any more; true or false comes with the event.</summary>
    public const int Event_TreasurePanelRedPoint = 206;
    /// <summary>What the treasures add to every soldier has grown.</summary>
    public const int Event_RefreshTreasureAllPower = 207;
    /// <summary>Something may be unlocked now: an announcement closed, a tutorial ended, or the player is back at the battle.</summary>
    public const int Event_JudgeUnlockFunction = 208;
    /// <summary>A feature was unlocked.</summary>
    public const int Event_FunctionUnlockChange = 209;
    /// <summary>The world map's timed-reward target changed.</summary>
    public const int Event_TimeRewardTarChange = 210;
    /// <summary>The gift-pack record changed.</summary>
    public const int Event_LiBaoChange = 211;
    /// <summary>A dungeon point reward was taken.</summary>
    public const int Event_EctypePointRewardsStateChange = 212;
    /// <summary>A bond was unlocked.</summary>
    public const int Event_JibanUnlock = 213;
    /// <summary>The fragments of a treasure changed.</summary>
    public const int Event_TreasureDebirsChange = 214;
    /// <summary>The hero star-up fragments changed.</summary>
    public const int Event_HeroDebirsChange = 215;
    /// <summary>The hero experience books changed.</summary>
    public const int Event_HeroExpBookChange = 216;
    /// <summary>The cultivations that are left changed.</summary>
    public const int Event_QXXiuLianCountChange = 217;
    /// <summary>
    /// The date is another than when this was last raised. It comes once a day, at midnight or when the player is back after it;
    /// also when the clock was set to another day, in either direction.
    /// </summary>
    public const int Event_NewDay = 218;

    // ---- Tutorials; the GuideType that begins comes with the event

    /// <summary>Raised by nobody.</summary>
    public const int Event_GuideTrigger = 300; // unused
    /// <summary>The action that the running tutorial step waits for happened; the tutorial moves on.</summary>
    public const int Event_NextGuideStep = 301;
    /// <summary>Start the forge tutorial (the forge screen starts).</summary>
    public const int Event_UnlockForgeGuide = 302;
    /// <summary>Start the store tutorial (the store unlocks).</summary>
    public const int Event_UnlockStoreGuide = 303;
    /// <summary>Start the training tutorial (training unlocks, the training screen starts).</summary>
    public const int Event_UnlockTrainGuide = 304;
    /// <summary>Start the technique tutorial (techniques unlock).</summary>
    public const int Event_UnlockTrickGuide = 305;
    /// <summary>Start the new-soldier tutorial (the soldier unlock panel).</summary>
    public const int Event_NewSoldierGuide = 306;
    /// <summary>Start the speed-up tutorial.</summary>
    public const int Event_SpeedUpGuide = 307;
    /// <summary>Start the equipment-star tutorial.</summary>
    public const int Event_EquipStarGuide = 308;
    /// <summary>Start the arena tutorial (the arena unlocks).</summary>
    public const int Event_UnlockArenaGuide = 309;
    /// <summary>Start the dungeon tutorial (the dungeon screen starts).</summary>
    public const int Event_UnlockRishGuide = 310;
    /// <summary>Start the treasure tutorial (the treasure tab unlocks).</summary>
    public const int Event_UnlockTreasureGuide = 311;
    /// <summary>Start the soldier-management tutorial (soldier management unlocks).</summary>
    public const int Event_UnlockSoldierManageGuide = 312;
    /// <summary>Start the world-map tutorial (the world-map screen shows).</summary>
    public const int Event_UnlockMapGuide = 313;
    /// <summary>Start the hero-star tutorial (the hero screen reloads, the star-up pop shows).</summary>
    public const int Event_HeroStarGuide = 314;

    // ---- Data of the features

    /// <summary>A manual was trained; its id comes with the event.</summary>
    public const int Event_TrainLevelUp = 1001;
    /// <summary>Hero equipment was put on from the equipment list.</summary>
    public const int Event_ChangeEquip = 1002;
    /// <summary>The number of forge slots was set.</summary>
    public const int Event_AddForgePlant = 1003;
    /// <summary>The automatic stone maker's interval changed.</summary>
    public const int Event_UpAutoCreateLevel = 1004;
    /// <summary>The automatic merger's interval changed.</summary>
    public const int Event_UpAutoComLevel = 1005;
    /// <summary>The stock of forge stones changed.</summary>
    public const int Event_ForgeStoneChange = 1006;
    /// <summary>The limit of that stock changed.</summary>
    public const int Event_ForgeMaxStoneChange = 1007;
    /// <summary>The sign-in red point may have changed (the sign-in pop closed).</summary>
    public const int Event_SignInRedPointChange = 1008;
    /// <summary>The world-map red point may have changed (the world-map screen closed).</summary>
    public const int Event_MapRedPointChange = 1009;
    /// <summary>The count of higher stones that the forge may still make changed (bought or used).</summary>
    public const int Event_StoreMaxStoneUse = 1010;
    /// <summary>Hero inner power was unlocked or raised.</summary>
    public const int Event_HeroInpowerChange = 1011;
    /// <summary>A daily reward was taken.</summary>
    public const int Event_DayRewardIsGet = 1012;
    /// <summary>Production times changed (manual training).</summary>
    public const int Event_ChangeProductionTime = 1013;
    /// <summary>A daily-task or achievement counter or state changed.</summary>
    public const int Event_RefreshDayRewardAndAchi = 1014;
    /// <summary>A soldier kind was levelled (the soldier screen closed, a soldier skill unlocked).</summary>
    public const int Event_SoldierLevelUp = 1015;
    /// <summary>The main-line task counter rose.</summary>
    public const int Event_NowMissionCountAdd = 1016;
    /// <summary>The number of video tickets changed.</summary>
    public const int Event_GuanYingQuanCountChange = 1017;
    /// <summary>A first-purchase reward was claimed.</summary>
    public const int Event_OpenShouChong = 1018;
    /// <summary>Raised by nobody.</summary>
    public const int Event_ForgeRedPointIsShow = 1019; // unused
    /// <summary>Soldier red points may have changed (new gear, gear seen).</summary>
    public const int Event_SoldierRedPointIsShow = 1020;
    /// <summary>A soldier kind's worn gear or skin changed.</summary>
    public const int Event_SoldierChangeEquip = 1021;
    /// <summary>Inner power comes back faster or slower: by bonds, heroes or blessings.</summary>
    public const int Event_JibanNeiLihuifuChange = 1022;
    /// <summary>The bonds' skill-charge bonus changed.</summary>
    public const int Event_JibanJiNengXuliChange = 1023;
    /// <summary>Raised by nobody.</summary>
    public const int Event_GetPlayerInfoSucceed = 1024; // unused
    /// <summary>A premium-currency pack was bought.</summary>
    public const int Event_ShouChongIsGet = 1025;
    /// <summary>Arena prestige changed.</summary>
    public const int Event_RankPrestigeChange = 1026;
    /// <summary>The arena rank buffs changed.</summary>
    public const int Event_RankBuffListChange = 1027;
    /// <summary>The arena challenge purchases changed or were reset.</summary>
    public const int Event_RankBuyChallengeChange = 1028;
    /// <summary>The dungeon rations changed.</summary>
    public const int Event_EctypeRiceChange = 1029;
    /// <summary>A dungeon daily reward was taken.</summary>
    public const int Event_EctypeDayRewordChange = 1030;
    /// <summary>Dungeon points or dungeon level rewards changed.</summary>
    public const int Event_EctypeLevelRewordRedPoint = 1031;
    /// <summary>One of the four dungeon goods changed.</summary>
    public const int Event_EctypeMoneyChange = 1032;
    /// <summary>A soldier skin was gained.</summary>
    public const int Event_SkinEquipChange = 1033;
    /// <summary>A big supply box was counted.</summary>
    public const int Event_OpenDaySupplyCountChange = 1034;

    // ---- Payments

    /// <summary>The month card was bought.</summary>
    public const int Event_Pay_YuekeOpen = 5001;
    /// <summary>A gift pack was bought.</summary>
    public const int Event_Pay_LibaoGet = 5002;
    /// <summary>Premium currency was bought.</summary>
    public const int Event_Pay_YuanbaoGet = 5003;

    // ---- Folders and templates

    public const string Prefab = "Prefabs/";
    public const string UI = "UI/";
    public const string Effect = "Effect/Prefabs/";
    public const string Guide = "Guide/";
    public const string Atlas = "Atlas/"; // unused
    public const string Soldier = "Soldier/";
    public const string Enemy = "Enemy/";
    public const string Hero = "Hero/";
    public const string Bullet = "Bullet/";
    public const string Fg = "Fg/";
    public const string PlantRole = "PlantRole/";
    public const string Animator = "Animator/"; // unused
    public const string PrefabName_ShootTextItemHP = "UIShootTextItem_hp";
    public const string PrefabName_ShootTextItem = "UIShootTextItem_Text";

    // ---- Paths of the game server

    public const string Interface_Login = "login/"; // unused
    public const string Interface_UserLogin = "login/user_login";
    public const string Interface_WechatLogin = "login/wechat_login";
    public const string Interface_SaveGame = "login/save_data";
    public const string Interface_GetGame = "login/get_data";
    public const string Interface_GetTime = "timestamp.action";
    public const string Interface_MergeData = "login/merge_data";
    public const string Interface_UpdateName = "login/update_name";
    public const string Interface_Pay = "pay/"; // unused
    public const string Interface_StartOrder = "pay/start_order/";
    public const string Interface_CheckOrder = "pay/check_order/";
    public const string Interface_Pvp = "login/pvp/"; // unused
    public const string Interface_GetTeam = "login/pvp/get_team";
    public const string Interface_Match = "login/pvp/match";
    public const string Interface_UpdateRank = "login/pvp/update_rank";
    public const string Interface_GetRank = "login/pvp/get_rank";
    public const string Interface_PvpLog = "login/pvp/pvp_log";
    public const string Interface_Reward = "login/pvp/reward";
}
