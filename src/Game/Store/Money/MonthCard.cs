namespace Shanmen.Game.Store;

/// <summary>Thirty days of a daily reward and of privileges, which each feature grants by <see cref="GameData.HasMonthCard"/>.</summary>
public static class MonthCard
{
    public const int PayID = 1, Yuan = 28;
    public const string OnlyForHolders = "此功能为月卡特权，您暂未开通月卡";

    public static Goods Welcome => new(GoodsKind.Ingots, 600);

    public static Goods[] DailyReward => [new(GoodsKind.Ingots, 180), new(GoodsKind.VideoTickets, 3), new(GoodsKind.GoldHours, 2)];

    public static bool IsActive => GameData.HasMonthCard;

    public static bool HasReward => GameData.HasMonthCardReward;

    public static long DaysLeft => Math.Min(GameData.MonthCardDays, TimeUtil.SecondsUntil(GameData.MonthCardEnd) / TimeUtil.Day + 1);

    static GoodsSource Source => new(Gold: GetGoldPos.月卡);

    /// <summary>
    /// Strikes out a card that has run out. Only where the player sees it, so that a clock that is ahead for one start doesn't
    /// take it from him behind his back.
    /// </summary>
    public static void StrikeOut()
    {
        if (!GameData.PlayerInfo.isYuekaVIP || IsActive) return;
        GameData.YueKaVIP(isOpen: false);
        EventSystem.Broadcast(Const.Event_MagicChange);
    }

    /// <summary>For what only holders of the card may do. Anybody else is told so, and offered the card.</summary>
    public static bool GrantsPrivilege()
    {
        if (IsActive) return true;
        UIYueKaPop.Open();
        UIStoreTipsPop.Say(OnlyForHolders);
        return false;
    }

    public static void YueKaBuyEvent() => Payments.Pay(PayID, Yuan, "开启月卡");

    /// <summary>The card is paid.</summary>
    internal static void Open()
    {
        GameData.YueKaVIP(isOpen: true);
        GameData.AddRechargeCount(Yuan);
        GameData.AddMagicPower(GameData.MostMagicWithCard);
        EventSystem.Broadcast(Const.Event_MagicChange);
        GameData.ChangeQXxiulianCount_YueKa();
        Draws.Give([Welcome], Source);
        EventSystem.Broadcast(Const.Event_Pay_YuekeOpen);
    }

    public static void YuekaGetRewordEvent()
    {
        if (!HasReward)
        {
            if (IsActive) UIStoreTipsPop.Say("今日已领取");
            return;
        }
        GameData.YueKaVIPIsGet(isGet: true);
        var lines = Goods.Pay(DailyReward, Source);
        lines[^1] = lines[^1] with { name = "铜钱 x 2小时" };
        Draws.Show(lines);
    }
}
