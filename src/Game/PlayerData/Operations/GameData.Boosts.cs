namespace Shanmen.Game;

/// <summary>The inner power that stunt attacks spend, and the boosts that run for a time.</summary>
public sealed partial class GameData
{
    /// <summary>How many seconds of a boost can be stored up.</summary>
    public const int LongestBoost = 12 * TimeUtil.Hour;

    /// <summary>Gold boosts that a day brings.</summary>
    public const int MostGoldDoubles = 14;

    /// <summary>Inner power that can be held, without and with the month card.</summary>
    public const int MostMagic = 100, MostMagicWithCard = 150;

    public static int MostMagicPower => HasMonthCard ? MostMagicWithCard : MostMagic;

    static int Bounded(int magic) => Math.Clamp(magic, 0, MostMagicPower);

    public static bool IsHaveMagic(int num) => (InDungeon ? PlayerInfo.ectypeBattleData.MagicPower : PlayerInfo.MagicPower) >= num;

    public static void AddMagicPower(int num)
    {
        PlayerInfo.MagicPower = Bounded(PlayerInfo.MagicPower + num);
        Changed(Const.Event_MagicChange);
    }

    /// <summary>The same for the pool of a dungeon run.</summary>
    public static void AddEctypeMagicPower(int num)
    {
        PlayerInfo.ectypeBattleData.MagicPower = Bounded(PlayerInfo.ectypeBattleData.MagicPower + num);
        EventSystem.Broadcast(Const.Event_MagicChange);
    }

    public static bool UseMagicPower(int num)
    {
        if (!IsHaveMagic(num)) return false;
        if (InDungeon) PlayerInfo.ectypeBattleData.MagicPower -= num;
        else PlayerInfo.MagicPower -= num;
        Changed(Const.Event_MagicChange);
        return true;
    }

    /// <summary>A moment in which inner power comes back: at least one point, and all at once what the time away has brought.</summary>
    public static void UpdateMagicTime()
    {
        if (InDungeon)
        {
            if (FightsInDungeon) AddEctypeMagicPower(1);
            return;
        }
        var interval = StaticData.JibanNeiLiHuiFu();
        var points = interval > 0 ? (Now - PlayerInfo.MagicPowerTime) / interval : 0;
        RecordMagicTime();
        AddMagicPower((int)Math.Clamp(points, 1, 1000));
    }

    public static void RecordMagicTime() => Change(player => player.MagicPowerTime = Now);

    /// <summary>
    /// When a boost ends that gets more time: a finished one starts over, and one that a slow clock finds beyond the limit stays as it is.
    /// </summary>
    static long Prolonged(long end, int second, long longest = long.MaxValue) =>
        Math.Max(end, Now + Math.Min(Math.Max(0, end - Now) + second, longest));

    /// <summary>Speeds up the training of disciples.</summary>
    public static void AddSpeedUpTime(int second)
    {
        PlayerInfo.SpeedUpTime = Prolonged(PlayerInfo.SpeedUpTime, second, LongestBoost);
        Changed(Const.Event_SpeedTimeChange);
    }

    public static void AddGetGoldDoubleTime(int second)
    {
        // Count before adding time: only a boost that already runs keeps this one in yesterday's count.
        RecordGameGetGoldDoubleTime();
        AddGetGoldDoubleCount();
        PlayerInfo.GetGoldDoubleTime = Prolonged(PlayerInfo.GetGoldDoubleTime, second, LongestBoost);
        Changed(Const.Event_GetGoldTimeChange);
    }

    public static void AddGetGoldDoubleCount()
    {
        if (HasGoldBoostLeft) GoldBoosts.Add();
        if (GoldBoosts.Value == 1) App.Current.Log.Info("第一次获取金币记录时间");
        AddUseGoldSpeedUpCount(1);
        NowMissionCountAdd(NowMissionType.GoldSpeed);
    }

    /// <summary>True while kills pay more.</summary>
    public static bool IsGetGoldDouble() => PlayerInfo.GetGoldDoubleTime > Now;

    /// <summary>What the gold of a kill is multiplied with, now or at a moment not long ago.</summary>
    public static int GoldMultiple(long moment) => PlayerInfo.GetGoldDoubleTime > moment ? PlayerInfo.GameGetGoldMultiple : 1;

    public static void AddUseGoldSpeedUpCount(int count)
    {
        PlayerInfo.Achi_UseGoldSpeedUp += count;
        RecordDayRewardCount(nameof(PlayerInfo.DayReward_UpGetGold));
        EventSystem.Broadcast(Const.Event_RefreshDayRewardAndAchi);
    }

    public static void SetGetGoldMultiple(int multiple) => Change(player => player.GameGetGoldMultiple = multiple);

    public static void SpeedUpNewUserAddCount() => Change(player => player.SpeedUpNewUser++);

    public static void JHJJNewUserAddCount() => Change(player => player.JHJJNewUser++);

    // ---- Nothing in the game calls these.

    public static void AddAttackUpTime(int second) => Change(player => player.AttackUpTime = Prolonged(player.AttackUpTime, second));

    public static void GoldUpNewUserAddCount() => Change(player => player.GoldUpNewUser++);
}
