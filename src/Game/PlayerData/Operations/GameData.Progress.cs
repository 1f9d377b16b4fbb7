/*
 * Keeps the player's sign-in days, sound switches, tutorial position and opened features in the
 * shared PlayerInfo, writing through Change. The current tutorial lives in GuideState, whose type,
 * running flag and two step indexes are set separately, while finished tutorials are collected in
 * GuideTypes. Sign-in days and action steps also go to analytics, read back after the write.
 */
namespace Shanmen.Game;

/// <summary>Sign-in, time away, tutorials and opened features.</summary>
public sealed partial class GameData
{
    const int SignInDays = 7;

    public static void SetMusic(bool isMusic) => Change(player => player.IsHaveMusic = isMusic);

    public static void SetSFX(bool isSfx) => Change(player => player.IsHaveVoice = isSfx);

    /// <summary>The rewards of all seven days are taken.</summary>
    public static bool IsSignInOver => PlayerInfo.signInDay >= SignInDays;

    public static void RecordSignInTime(long moment) => Change(player => player.LastSignInTime = moment);

    /// <summary>
    /// Leaves LastSignInTime alone, so the caller sets that through RecordSignInTime. Nothing caps
    /// the count here; IsSignInOver simply stays true from 7 on.
    /// </summary>
    public static void RecordSignInDay()
    {
        Change(player => player.signInDay++);
        // Sent after the increment: going from 2 to 3 reports "3".
        ADManager.UMParSengEvent("daily8_suc", $"{PlayerInfo.signInDay}");
    }

    /// <summary>Moves the store's changing hero draws on.</summary>
    public static void AddSecondTime(int second) => Change(player => player.GetHaoJieJumpTime += second);

    public static void SaveGuideHintStep(int step) => Change(player => player.GuideState.hintStepIndex = step);

    /// <summary>
    /// The report takes its name from the stored type, so SaveGuideState(GuideType) has to come
    /// first; step 2 of UnlockStoreGuide is sent as "商城引导2".
    /// </summary>
    public static void SaveGuideStep(int state)
    {
        Change(player => player.GuideState.actionStepIndex = state);
        ADManager.UMSengEvent("newer_guide", $"{NameOf(PlayerInfo.GuideState.type)}{state}");
    }

    /// <summary>
    /// Changes the type only; step indexes of the previous tutorial remain until they are saved
    /// anew.
    /// </summary>
    public static void SaveGuideState(GuideType state) => Change(player => player.GuideState.type = state);

    public static void SaveGuideState(bool state) => Change(player => player.GuideState.isDoing = state);

    public static void FinishGuide(GuideType type)
    {
        // A repeat is logged and not added, so the type isn't entered twice.
        if (PlayerInfo.GuideTypes.Contains(type)) App.Current.Log.Error("重复完成引导");
        else Change(player => player.GuideTypes.Add(type));
    }

    public static void UnlockFunction(FunctionType type)
    {
        if (PlayerInfo.FunctionTypes.Contains(type)) App.Current.Log.Error("已经解锁此功能");
        else Change(player => player.FunctionTypes.Add(type));
        // Goes out even when the feature was already open, so listeners must bear repeats.
        EventSystem.Broadcast(Const.Event_FunctionUnlockChange);
    }

    /// <summary>As analytics know the tutorial.</summary>
    static string NameOf(GuideType type) => type switch
    {
        GuideType.NewSoldierGuide => "新士兵引导",
        GuideType.SpeedUpGuide => "训练加速引导",
        GuideType.UnlockForgeGuide => "锻造引导",
        GuideType.UnlockStoreGuide => "商城引导",
        GuideType.UnlockTrainGuide => "训练引导",
        GuideType.UnlockTrickGuide => "英雄引导",
        GuideType.EquipStarGuide => "装备升星引导",
        GuideType.UnlockArenaGuide => "竞技场引导",
        GuideType.UnlockRishGuide => "游历引导",
        GuideType.UnlockTreasureGuide => "秘宝引导",
        GuideType.UnlockSoldierManageGuide => "弟子管理引导",
        GuideType.UnlockMapGuide => "江湖地图引导",
        GuideType.HeroStarGuide => "英雄升星引导",
        _ => "开始游戏引导",
    };
}
