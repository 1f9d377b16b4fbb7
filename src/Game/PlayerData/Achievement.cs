namespace Shanmen.Game;

/// <summary>The ladder at one position of the table of achievements, and how far the player has climbed it.</summary>
public readonly record struct Achievement(int Position)
{
    static PlayerInfo Player => GameData.PlayerInfo;

    public static IEnumerable<Achievement> All =>
        Enumerable.Range(0, StaticData.Rows<Achievements>().Length).Select(static position => new Achievement(position));

    public Achievements Row => StaticData.Rows<Achievements>()[Position];

    public int StagesClaimed => Math.Min(Player.AchiStage[Position], Stages);

    public int Stages => Row.Achievements_n.Length;

    public bool IsFinished => StagesClaimed == Stages;

    /// <summary>Of the next stage; of the last one when all are claimed.</summary>
    public int Target => Row.Achievements_n[Math.Min(StagesClaimed, Stages - 1)];

    public bool IsReached => Measure >= Target;

    public bool CanBeClaimed => !IsFinished && IsReached;

    public int Measure => Row.AchievementsID switch
    {
        >= 1 and <= 8 and var kind => Player.SoldierList.TryGet(kind)?.Grade ?? 0,
        9 => Player.soldierWeaponList.Values.Concat(Player.soldierHeadList.Values).Sum(static piece => piece.level),
        10 => Player.Level,
        11 => Player.Achi_OpenAllBoxCount,
        12 => Player.TrainLevelInfo.Values.Sum(static manual => manual.nowLevel),
        13 => Player.Achi_UseSpeedUp,
        14 => Player.Achi_UseGoldSpeedUp,
        15 => Player.Achi_WatchVideoCount,
        _ => 0,
    };

    /// <summary>Pays one stage, however many are reached.</summary>
    public StoreOneGoods Claim()
    {
        GameData.AchiUpStage(Position);
        var reward = Row.ToGoods();
        var label = reward.Kind switch { GoodsKind.Ingots => "每日悬赏", GoodsKind.WeaponFragments => "江湖成就", _ => "" };
        if (!IsFinished) ADManager.UMParSengEvent("task_get", $"{label}{Row.AchievementsID}");
        return reward.Pay(GoodsSource.Achievement);
    }
}
