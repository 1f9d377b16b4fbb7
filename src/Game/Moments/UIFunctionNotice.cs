using Shanmen.Game.Bars;
using Shanmen.Game.Battle;
using Shanmen.Game.Tutorial;

namespace Shanmen.Game.Moments;

/// <summary>
/// Shows beside the field which feature opens next, and has those that are due announced, one after another.
/// </summary>
public sealed class UIFunctionNotice : GetOjbectBace
{
    [Node] Image picture;
    [Node] Figure face;
    [Node] Node plus;
    [Node] Label unlockHint;

    protected override void Wake()
    {
        Notice();
        this.ListenAlways(JudgeUnlock, Const.Event_LevelChange, Const.Event_JudgeUnlockFunction);
        // Something may have become due when the game was last closed: then it is told now, even if nothing else is left to show here.
        App.Timers.AddFrameTask(JudgeUnlock, 1, owner: this);
    }

    public void JudgeUnlock()
    {
        if (FreeMoment.IsComing) AnnounceNext();
        else if (Features.Waiting.Any()) App.Log.Info($"{Features.Waiting.First()} waits to be announced: {FreeMoment.Busy}");
        Notice();
    }

    /// <summary>
    /// Lines up the announcement of the first feature that is due. The feature opens when that closes, and not before: whoever
    /// leaves the game meanwhile is told next time. Then the next one follows.
    /// </summary>
    static void AnnounceNext()
    {
        Announcement.ShowWaiting();
        foreach (var feature in Features.Waiting)
        {
            if (Announcement.IsAnyOpen || Guides.IsRunning) return;
            Announce(feature);
            // Whoever uses it already needs no telling.
            if (!Announcement.IsAnyOpen) Open(feature);
        }
    }

    /// <summary>Shows the next feature that will be announced; after the last one the widget goes.</summary>
    public void Notice()
    {
        foreach (var row in StaticData.Rows<FunctionNoticeInfo>())
        {
            var feature = Features.Of(row);
            if (row.Level <= GameData.PlayerInfo.MaxLevel || Features.IsOpen(feature)) continue;
            UpdateUI(row);
            return;
        }
        App.Log.Info("功能解锁完毕，没有预告了");
        Active = false;
        UIGamePanel.Instance.FunctionNoticeUpdate();
    }

    public void UpdateUI(FunctionNoticeInfo info)
    {
        var feature = Features.Of(info);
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

    /// <summary>Opens a feature at once, if it isn't open yet, and announces it in a free moment.</summary>
    public static void Unlock(FunctionType type)
    {
        if (!Features.IsOpen(type)) Open(type);
        Announce(type);
    }

    static void Announce(FunctionType type)
    {
        if (KindOf(type) is > 0 and var kind) UIManager.Instance.ShowPopUp<UIUnlockPanel>(isQueue: true).UpdateUI(kind);
        else if (Features.TreasureOf(type) is { } treasure) UIManager.Instance.ShowPopUp<UIUnlockTreasurePop>(isQueue: true).Init(treasure);
        else UIMainPanel.Instance.UnLockMenu(Enum.Parse<UnlockType>(type.ToString()), () => Announced(type));
    }

    /// <summary>The player has seen its announcement, or is on his way there and needs none.</summary>
    public static void OpenIfDue(FunctionType type)
    {
        if (Features.Waiting.Contains(type)) Open(type);
    }

    static void Open(FunctionType type)
    {
        GameData.UnlockFunction(type);
        TreasureCtro.UnLockNewTreasure();
        if (type == FunctionType.Map) GameData.OpenWorldMapTimeRewardData();
    }

    static void Announced(FunctionType type)
    {
        OpenIfDue(type);
        if (type == FunctionType.AutoChallenge) UIGamePanel.Instance.SwitchAutoBoss(true);
        if (type == FunctionType.Risk) UIMainPanel.Instance.rish.RedPoint.Active = true;
        GuideManager.Explain(type);
    }

    // ---- Nothing in the game calls these.

    public static bool IsUnlockFunction(FunctionType type) => Features.IsOpen(type);

    public static bool IsUnlockModule(FunctionType type) => Features.IsOpen(type);

    public static int GetUnlockModuleLevel(FunctionType type) => Features.LevelOf(type);
}
