using Shanmen.Game.Bars;
using Shanmen.Game.Battle;
using Shanmen.Game.Dungeons;
using Shanmen.Game.Moments;

namespace Shanmen.Game.Tutorial;

/// <summary>
/// Runs the tutorials, one at a time. What waits to be explained begins when its feature is announced, and otherwise as soon
/// as the player is back in the battle; a tutorial that was cut off goes on where it stood.
/// </summary>
public sealed class GuideManager : CSingleton<GuideManager>
{
    /// <summary>Where the tutorials' own screens lie.</summary>
    const string Scripts = Const.Prefab + Const.UI + Const.Guide;

    bool isResuming;
    Component? triggerListener;

    /// <summary>Where an interrupted tutorial also goes on, beside the battle.</summary>
    ModuleType interruptedFor;

    public static bool isDoing => Guides.IsRunning;

    /// <summary>A tutorial that was cut off is being taken up again.</summary>
    public static bool isRollBack => Instance.isResuming;

    /// <summary>The number of the running step.</summary>
    public static int Step => Saved.actionStepIndex;

    static GuideState Saved => GameData.PlayerInfo.GuideState;

    /// <summary>What starts a tutorial, and the features that it leads through, first the one that it explains.</summary>
    static (int Event, FunctionType[] Features) Of(GuideType type) => type switch
    {
        GuideType.NewSoldierGuide => (Const.Event_NewSoldierGuide, [FunctionType.SoldierUnlock2]),
        GuideType.SpeedUpGuide => (Const.Event_SpeedUpGuide, [FunctionType.TrainingSpeedUp]),
        GuideType.UnlockForgeGuide => (Const.Event_UnlockForgeGuide, [FunctionType.Forge]),
        GuideType.UnlockStoreGuide => (Const.Event_UnlockStoreGuide, [FunctionType.Shop, FunctionType.SoldierManage]),
        GuideType.UnlockTrainGuide => (Const.Event_UnlockTrainGuide, [FunctionType.Drill]),
        GuideType.UnlockTrickGuide => (Const.Event_UnlockTrickGuide, [FunctionType.Hero, FunctionType.Shop]),
        GuideType.EquipStarGuide => (Const.Event_EquipStarGuide, [FunctionType.SoldierManage]),
        GuideType.UnlockArenaGuide => (Const.Event_UnlockArenaGuide, [FunctionType.Arena]),
        GuideType.UnlockRishGuide => (Const.Event_UnlockRishGuide, [FunctionType.Risk, FunctionType.Hero]),
        GuideType.UnlockTreasureGuide => (Const.Event_UnlockTreasureGuide, [FunctionType.Things, FunctionType.Drill]),
        GuideType.UnlockSoldierManageGuide => (Const.Event_UnlockSoldierManageGuide, [FunctionType.SoldierManage]),
        GuideType.UnlockMapGuide => (Const.Event_UnlockMapGuide, [FunctionType.Map]),
        GuideType.HeroStarGuide => (Const.Event_HeroStarGuide, [FunctionType.Hero]),
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };

    /// <summary>
    /// All that the tutorial points at is open. A save of an older version may have opened its features in another order.
    /// </summary>
    static bool IsAllOpen(GuideType type) => type == GuideType.StartGameGuide || Of(type).Features.All(IsThere);

    /// <summary>The disciples' page is opened from their workshop. With a mended save the first one may be closed again.</summary>
    static bool IsThere(FunctionType feature) =>
        Features.IsOpen(feature) && (feature != FunctionType.SoldierManage || GameData.PlayerInfo.SoldierList.ContainsKey(1));

    /// <summary>The player could follow it from its first step to its last.</summary>
    public static bool CanBeFollowed(GuideType type) => IsAllOpen(type) && (type != GuideType.UnlockRishGuide
        || !DungeonRun.IsOn && DungeonRun.HasRations && GameData.PlayerInfo.HeroListInfo.Count > 0);

    /// <summary>Those that begin with the announcement of their feature. The others wait until the player opens a screen.</summary>
    public static ReadOnlySpan<GuideType> Announced =>
    [
        GuideType.NewSoldierGuide, GuideType.UnlockSoldierManageGuide, GuideType.UnlockStoreGuide, GuideType.UnlockTrickGuide,
        GuideType.SpeedUpGuide, GuideType.UnlockArenaGuide, GuideType.UnlockTrainGuide,
    ];

    public static bool IsFinishGuide(GuideType type) => Guides.IsFinished(type);

    public static bool IsFinishAllGuide() => GameData.PlayerInfo.GuideTypes.Count == (int)GuideType.Count;

    /// <summary>A scene begins: takes up the tutorial that was cut off, or begins the one that is due.</summary>
    public static void Init()
    {
        Saved.IsRunning = false;
        Instance.isResuming = false;
        WaitingLessons.Clear();
        Rollback();
        if (IsFinishAllGuide()) return;
        JuDgeGuide();
        JuDgeTriggerGuide();
    }

    static void Rollback()
    {
        Instance.isResuming = Saved.isDoing && !IsFinishGuide(Saved.type) && IsAllOpen(Saved.type);
        if (Saved.isDoing && !isRollBack) GameData.SaveGuideState(false);
        App.Current.Log.Info(isRollBack ? "进入回滚流程" : "没有中断引导，不触发回滚");
    }

    /// <summary>Begins the first tutorial of all and lets the others wait for their events.</summary>
    static void JuDgeGuide()
    {
        if (!IsFinishGuide(GuideType.StartGameGuide)) StartGuide(GuideType.StartGameGuide);
        if (Instance.triggerListener is { Alive: true }) return;
        var triggered = Enum.GetValues<GuideType>().Except([GuideType.StartGameGuide, GuideType.Count]);
        Instance.triggerListener = LevelManager.Instance.StartListening(TriggerGuide, [.. triggered.Select(static type => Of(type).Event)]);
        LevelManager.Instance.StartListening(static _ => WaitingLessons.StartKept(),
            Const.Event_JudgeUnlockFunction, Const.Event_EctypeRiceChange);
    }

    /// <summary>Resumes what was cut off, or begins what the player has missed. Called whenever he comes back to the battle.</summary>
    public static void JuDgeTriggerGuide()
    {
        if (isDoing) return;
        if (isRollBack) StartGuide(Saved.type);
        else if (!WaitingLessons.StartKept()) WaitingLessons.StartMissed();
    }

    /// <summary>The player has seen the announcement of a feature: the tutorial that explains it begins, if there is one.</summary>
    public static void Explain(FunctionType feature)
    {
        foreach (var type in Announced)
            if (Of(type).Features[0] == feature) EventSystem.Broadcast(Of(type).Event, type);
    }

    /// <summary>Begins the tutorial that the event names. It has to wait while another one runs, or for what it points at.</summary>
    static void TriggerGuide(object? type)
    {
        if (type is not GuideType guide || IsFinishGuide(guide)) return;
        if (!Guides.IsUnderWay && CanBeFollowed(guide)) StartGuide(guide);
        else WaitingLessons.Keep(guide);
    }

    public static void StartGuide(GuideType type)
    {
        Saved.IsRunning = true;
        GameData.SaveGuideState(true);
        App.Current.Log.Info("开始引导" + type);
        if (type != GuideType.StartGameGuide) UIManager.Instance.GetBase<UIUnlockPop>()?.Forget(Of(type).Features[0]);
        GameData.SaveGuideState(type);
        var panel = UIManager.Instance.ShowPopUp<UIGuidePanel>();
        var guide = Templates.Make(Scripts + type, panel.scripts)!.Get<GuideBace>()!;
        if (isRollBack) guide.Init(Saved.actionStepIndex);
        else guide.Init();
    }

    public static void FinishGuide(GuideType type)
    {
        GameData.FinishGuide(type);
        // After the first one the announcement of what it leads to follows.
        Breath.Begin(type == GuideType.StartGameGuide ? 0 : Breath.Seconds);
        EndRun();
    }

    /// <summary>The running tutorial can't go on now. It comes again with its next trigger, or when the game next starts.</summary>
    public static void Postpone(GuideType type)
    {
        WaitingLessons.Postpone(type);
        // A dungeon's run goes on without it.
        if (type == GuideType.UnlockRishGuide && DungeonRun.IsOn) FinishGuide(type);
        else EndRun();
    }

    /// <summary>The running tutorial goes on with this step when the player is back in the battle, or goes to this module.</summary>
    public static void Interrupt(int step, ModuleType module)
    {
        Instance.interruptedFor = module;
        GameData.SaveGuideStep(step);
        UIManager.Instance.GetBase<UIGuidePanel>()?.Hide();
        Saved.IsRunning = false;
        Instance.isResuming = true;
    }

    /// <summary>The player has gone by himself where the interrupted tutorial would have led him.</summary>
    public static void GoOnIn(ModuleType module)
    {
        if (!isDoing && isRollBack && module == Instance.interruptedFor) StartGuide(Saved.type);
    }

    /// <summary>Counts a tutorial as finished without touching the one that runs.</summary>
    public static void AheadFinishGuid(GuideType type) => GameData.FinishGuide(type);

    static void EndRun()
    {
        UIManager.Instance.GetBase<UIGuidePanel>()?.Hide();
        Saved.IsRunning = false;
        Instance.isResuming = false;
        GameData.SaveGuideState(false);
        WaitingLessons.StartKept();
        EventSystem.Broadcast(Const.Event_JudgeUnlockFunction);
    }
}
