using System.Globalization;
using System.Numerics;

namespace Shanmen.Game;

/// <summary>Training manuals and cultivation.</summary>
public sealed partial class GameData
{
    /// <summary>Cultivations a day; the month card gives one more, and a treasure some.</summary>
    const int DailyCultivations = 2;
    const int CultivationRestSeconds = TimeUtil.Day;

    /// <summary>The cultivations that the player has after a refill.</summary>
    public static int MostCultivations =>
        DailyCultivations + (HasMonthCard ? 1 : 0) + (int)StaticData.GetTreasureEffect(TreasureType.RuanWeiJia);

    public static long CultivationRefillTime => PlayerInfo.QXXiuLianTime + CultivationRestSeconds;

    /// <summary>Those that are due count.</summary>
    public static int CultivationsLeft => Now > CultivationRefillTime ? MostCultivations : PlayerInfo.QXXiuLianCount;

    /// <summary>Those that the screens know of.</summary>
    int cultivationsAnnounced;

    /// <summary>Tells of cultivations that have come back since.</summary>
    public static void AnnounceCultivations()
    {
        var left = CultivationsLeft;
        if (left == Instance.cultivationsAnnounced) return;
        Instance.cultivationsAnnounced = left;
        EventSystem.Broadcast(Const.Event_QXXiuLianCountChange);
    }

    /// <summary>Refills the cultivations if their time has come, and tells whether it has.</summary>
    public static bool RefillCultivations()
    {
        if (Now <= CultivationRefillTime) return false;
        if (PlayerInfo.QXXiuLianCount != MostCultivations) ChangeQXxiulianCount(isRecord: true);
        return true;
    }

    /// <summary>Gives a manual one more level and keeps the total that it then grants.</summary>
    /// <param name="noBigInt">The total of a manual whose totals have decimals; 0: it is <paramref name="num"/>.</param>
    public static void RecordTrain(int trainID, BigInteger num, float noBigInt = 0)
    {
        if (StaticData.GetInfo<TrainList>(trainID) is not { } row) return;
        var manual = PlayerInfo.TrainLevelInfo[trainID];
        var all = PlayerInfo.TrainBuff;
        manual.nowLevel++;
        var total = noBigInt != 0 ? StaticData.NumberText(noBigInt) : num.ToString(CultureInfo.InvariantCulture);
        switch ((ManualBonus)row.BuffType)
        {
            case ManualBonus.ProductionTime: all.buff_THGD = total; break;
            case ManualBonus.Medals: all.buff_SHJD = total; break;
            // The others are read as whole numbers.
            case var _ when noBigInt != 0: break;
            case ManualBonus.Attack: all.buff_Attack = total; break;
            case ManualBonus.Health: all.buff_HPMax = total; break;
            case ManualBonus.Gold: all.buff_Gold = total; break;
            case ManualBonus.Luck: all.buff_HYJJ = total; break;
            case ManualBonus.SkippedEnemies: all.buff_FDCX = total; break;
            case ManualBonus.AttackSpeed: all.buff_XRSD = total; break;
            case ManualBonus.SkillSpeed: all.buff_YXL = total; break;
        }
        if (row.BuffType == (int)ManualBonus.Luck) App.Current.Log.Info("存档时！！！！！" + total);
        ADManager.UMSengEvent("grade_mj", $"{row.Name}{manual.nowLevel}");
        if (row.BuffType == (int)ManualBonus.ProductionTime && noBigInt != 0) EventSystem.Broadcast(Const.Event_ChangeProductionTime);
        Changed(Const.Event_RefreshDayRewardAndAchi, Const.Event_SolderGradeChange);
    }

    public static void RecordQXXiuLianTime() => Change(player => player.QXXiuLianTime = Now);

    /// <summary>Takes one of the cultivations left, or gives those of a new day.</summary>
    public static void ChangeQXxiulianCount(bool isRecord)
    {
        if (isRecord) Change(player => player.QXXiuLianCount = MostCultivations);
        else ChangeQXxiulianCount_Treasure(-1);
    }

    /// <summary>The month card was bought, which counts today already.</summary>
    public static void ChangeQXxiulianCount_YueKa() => ChangeQXxiulianCount_Treasure(1);

    /// <summary>A treasure gives more cultivations.</summary>
    public static void ChangeQXxiulianCount_Treasure(int count) =>
        Change(player => player.QXXiuLianCount = Sum(player.QXXiuLianCount, count), Const.Event_QXXiuLianCountChange);
}
