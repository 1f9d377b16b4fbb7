using static Shanmen.Game.WorldMapTimeRewardIStatus;

namespace Shanmen.Game;

/// <summary>The stages of the world map: their rewards, and those for reaching them in time.</summary>
public sealed partial class GameData
{
    public static bool IsPassed(WorldStage stage) => PlayerInfo.MaxLevel > stage.Stage;

    public static bool IsReceived(WorldStage stage) => PlayerInfo.WorldMapReceived.TryGet(stage.Lv - 1);

    /// <summary>Notes that the reward of a stage was taken.</summary>
    public static void ReceiveWorldMapReword(int WorldStageID) =>
        Change(player => player.WorldMapReceived[WorldStageID - 1] = true, Const.Event_MapRedPointChange);

    /// <summary>The rewards for reaching a stage in time; made when they are first asked for.</summary>
    public static WorldMapTimeRewardData WorldMapTimeRewardData => PlayerInfo.WorldMapTimeRewardData ??= NewTimeRewards();

    static WorldMapTimeRewardData NewTimeRewards()
    {
        var rewards = new WorldMapTimeRewardData();
        foreach (var stage in StaticData.Rows<WorldStage>()) rewards.ItemsStatus[stage.Lv] = FirstStatus(stage);
        AimAtNextStage(rewards);
        return rewards;
    }

    static WorldMapTimeRewardIStatus FirstStatus(WorldStage stage) => IsPassed(stage) ? CanGet : CannotGet;

    /// <summary>Where a stage's timed reward stands, also one that came into the table after the record was made.</summary>
    public static WorldMapTimeRewardIStatus TimeRewardStatus(WorldStage stage) =>
        WorldMapTimeRewardData.ItemsStatus.TryGetValue(stage.Lv, out var status) ? status : FirstStatus(stage);

    /// <summary>After a new highest level: stages reached in time can be claimed, and the next one has its own time.</summary>
    public static void RefreshWorldMapTimeRewardData()
    {
        if (!Features.IsOpen(FunctionType.Map)) return;
        if (StaticData.GetInfo<WorldStage>(WorldMapTimeRewardData.CurrTarID) is { } target && !IsPassed(target)) return;
        OpenWorldMapTimeRewardData();
        EventSystem.Broadcast(Const.Event_TimeRewardTarChange);
    }

    /// <summary>Makes the first stage that isn't reached the one to reach in time. After the last one the target stays.</summary>
    public static void OpenWorldMapTimeRewardData() => AimAtNextStage(WorldMapTimeRewardData);

    static void AimAtNextStage(WorldMapTimeRewardData rewards)
    {
        if (!Features.IsOpen(FunctionType.Map)) return;
        var stages = StaticData.Rows<WorldStage>();
        foreach (var stage in stages)
            if (IsPassed(stage) && rewards.ItemsStatus.GetValueOrDefault(stage.Lv, CannotGet) == CannotGet)
                rewards.ItemsStatus[stage.Lv] = CanGet;
        if (stages.FirstOrDefault(stage => !IsPassed(stage)) is { } target && target.Lv != rewards.CurrTarID)
        {
            rewards.CurrTarID = target.Lv;
            rewards.LimitTime = Now + TimeUtil.Minute * target.LimitTme;
        }
        Save();
    }

    /// <summary>The target's reward is lost if its time is over and the soldiers haven't reached it in an absence.</summary>
    public static void ExpireTimeReward()
    {
        if (!IsTimeKnown || PlayerInfo.LevelReachedAway > 0) return;
        var rewards = WorldMapTimeRewardData;
        if (Now <= rewards.LimitTime || StaticData.GetInfo<WorldStage>(rewards.CurrTarID) is not { } target) return;
        if (TimeRewardStatus(target) != CannotGet) return;
        rewards.ItemsStatus[target.Lv] = OverTime;
        Changed(Const.Event_TimeRewardTarChange);
    }

    /// <summary>Notes that the timed reward of a stage was taken.</summary>
    public static void ReceiveTimeReward(WorldStage stage)
    {
        WorldMapTimeRewardData.ItemsStatus[stage.Lv] = HasGet;
        Changed(Const.Event_MapRedPointChange);
    }
}
