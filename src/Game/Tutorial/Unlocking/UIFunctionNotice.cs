using Shanmen.Game.Bars;
using Shanmen.Game.Battle;

namespace Shanmen.Game.Tutorial;

/// <summary>
/// Shows beside the field which feature opens next, and opens those that are due, one after another. Any screen asks here
/// what is open.
/// </summary>
public sealed class UIFunctionNotice : GetOjbectBace
{
    [Node] Image picture;
    [Node] Figure face;
    [Node] Node plus;
    [Node] Label unlockHint;

    public static bool IsUnlockFunction(FunctionType type) => GameData.PlayerInfo.FunctionTypes.Contains(type);

    /// <summary>Another name for <see cref="IsUnlockFunction"/>.</summary>
    public static bool IsUnlockModule(FunctionType type) => IsUnlockFunction(type);

    /// <summary>The battle level that opens the feature.</summary>
    public static int GetUnlockModuleLevel(FunctionType type) => StaticData.GetInfo<FunctionNoticeInfo>((int)type + 1)?.Level ?? 0;

    /// <summary>What stands on the padlock of a feature.</summary>
    public static string LockText(FunctionType type) => GetUnlockModuleLevel(type) + "关解锁";

    protected override void Wake()
    {
        Notice();
        this.ListenAlways(JudgeUnlock, Const.Event_LevelChange, Const.Event_JudgeUnlockFunction);
    }

    /// <summary>Something may have become due, or been cut off, when the game was last closed.</summary>
    protected override void Start() => JudgeUnlock(null);

    /// <summary>Opens the first feature that is due. It announces itself, and when that is over the next one follows.</summary>
    public void JudgeUnlock(object? msg)
    {
        if (UIMainPanel.IsBattleFree)
        {
            Announcement.ShowWaiting();
            foreach (var feature in Due(GameData.PlayerInfo.MaxLevel))
            {
                if (Announcement.IsAnyOpen || GuideManager.isDoing) break;
                Unlock(feature);
            }
        }
        Notice();
    }

    /// <summary>The features that open up to a battle level, in their order.</summary>
    public static IEnumerable<FunctionType> Due(int level) =>
        StaticData.GetInfoList<FunctionNoticeInfo>().Where(row => row.Level <= level).Select(FeatureOf);

    static FunctionType FeatureOf(FunctionNoticeInfo row) => (FunctionType)(row.Function - 1);

    /// <summary>Shows the next feature that will be announced; after the last one the widget goes.</summary>
    public void Notice()
    {
        foreach (var row in StaticData.Rows<FunctionNoticeInfo>())
        {
            var feature = FeatureOf(row);
            if (row.Level <= GameData.PlayerInfo.MaxLevel || IsUnlockFunction(feature)) continue;
            UpdateUI(row);
            return;
        }
        App.Log.Info("功能解锁完毕，没有预告了");
        Active = false;
        UIGamePanel.Instance.FunctionNoticeUpdate();
    }

    public void UpdateUI(FunctionNoticeInfo info)
    {
        var feature = FeatureOf(info);
        var kind = KindOf(feature);
        picture.Active = kind == 0;
        face.Node.Parent!.Active = kind > 0;
        if (kind == 0) picture.Sprite = "Feature/" + feature;
        else
        {
            face.Drawing = StaticData.GetInfo<OccupationInfo>(kind)!.PrefabName;
            face.ShowHead(0.5f);
        }
        plus.Active = feature is FunctionType.HeroPos2 or FunctionType.HeroPos3;
        unlockHint.Text = info.Level + "关解锁";
    }

    /// <summary>The kind of soldiers that a feature opens; 0 for all others.</summary>
    static int KindOf(FunctionType type) =>
        type is >= FunctionType.SoldierUnlock2 and <= FunctionType.SoldierUnlock8 ? type - FunctionType.SoldierUnlock2 + 2 : 0;

    // ---- Opening

    /// <summary>Opens a feature and announces it.</summary>
    public static void Unlock(FunctionType type)
    {
        if (IsUnlockFunction(type)) return;
        GameData.UnlockFunction(type);
        TreasureCtro.UnLockNewTreasure();
        if (type == FunctionType.Map) GameData.OpenWorldMapTimeRewardData();
        if (KindOf(type) is > 0 and var kind) UIManager.Instance.ShowPopUp<UIUnlockPanel>(isQueue: true).UpdateUI(kind);
        else if (TreasureOf(type) is { } treasure) UIManager.Instance.ShowPopUp<UIUnlockTreasurePop>(isQueue: true).Init(treasure);
        else UIMainPanel.Instance.UnLockMenu(Enum.Parse<UnlockType>(type.ToString()), () => Announced(type));
    }

    static TreasureType? TreasureOf(FunctionType type) =>
        type is >= FunctionType.HeavenlySword and <= FunctionType.BloodKnife
            ? TreasureType.YiTianJian + (type - FunctionType.HeavenlySword)
            : null;

    /// <summary>The player has seen the feature's announcement: its tutorial begins.</summary>
    static void Announced(FunctionType type)
    {
        switch (type)
        {
            case FunctionType.SoldierManage: Explain(Const.Event_UnlockSoldierManageGuide, GuideType.UnlockSoldierManageGuide); break;
            case FunctionType.Shop: Explain(Const.Event_UnlockStoreGuide, GuideType.UnlockStoreGuide); break;
            case FunctionType.Drill: Explain(Const.Event_UnlockTrainGuide, GuideType.UnlockTrainGuide); break;
            case FunctionType.Arena: Explain(Const.Event_UnlockArenaGuide, GuideType.UnlockArenaGuide); break;
            case FunctionType.TrainingSpeedUp: Explain(Const.Event_SpeedUpGuide, GuideType.SpeedUpGuide); break;
            case FunctionType.Risk: UIMainPanel.Instance.rish.RedPoint.Active = true; break;
            case FunctionType.Hero: Explain(Const.Event_UnlockTrickGuide, GuideType.UnlockTrickGuide); break;
        }
    }

    static void Explain(int id, GuideType guide) => EventSystem.Broadcast(id, guide);
}
