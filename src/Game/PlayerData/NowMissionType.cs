using System.Collections.Immutable;

namespace Shanmen.Game;

/// <summary>Actions that the task of the main line can wait for.</summary>
public enum NowMissionType
{
    SoldierUpLevel,
    TrainSpeed,
    LevelPass,
    GoldSpeed,
    HeroSkill,
    OpenBox,
    ComStone,
    UpSoldierGoods,
    Train,
    UpMiJi,
    XiaKeQian,
    JHJJ,
    Arena,
    CDJH,
    SoldierGoodsLevel,
    KillEnemy,
    FreeLiBao,
}

/// <summary>How the tasks name the actions.</summary>
static class NowMissionTypes
{
    static readonly ImmutableArray<string> names =
    [
        "", "训练加速", "挑战关卡", "铜钱加速", "侠客技能", "商城宝箱抽奖", "锻造矿石", "锻造装备", "任意修炼", "秘籍参悟", "商城侠客抽签", "江湖救急",
        "竞技场", "闯荡江湖", "装备到达", "消灭敌人", "免费礼包",
    ];

    static readonly ImmutableArray<string> soldiers =
        ["护法罗汉", "首座弟子", "三袋弟子", "苗疆蛊女", "华山剑客", "峨眉修士", "唐门门徒", "逍遥墨客"];

    /// <summary>True when the task waits for this action. Some are only counted by the main line's first stretch.</summary>
    public static bool Advances(this NowMissionType type, MainTaskRow task) => type switch
    {
        // The task names the kind of soldier that is to rise.
        NowMissionType.SoldierUpLevel => soldiers.Contains(task.MainTaskTypes),
        >= NowMissionType.Arena and <= NowMissionType.KillEnemy when task is not MainTaskEarly => false,
        _ => names[(int)type] == task.MainTaskTypes,
    };
}
