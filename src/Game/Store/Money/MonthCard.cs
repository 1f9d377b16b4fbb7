namespace Shanmen.Game.Store;

/// <summary>Thirty days of a daily reward and of privileges, which each feature grants by <see cref="PlayerInfo.isYuekaVIP"/>.</summary>
public static class MonthCard
{
    public const int PayID = 1, Yuan = 28;
    public const string OnlyForHolders = "此功能为月卡特权，您暂未开通月卡";
    const int Days = 30, MagicPower = 150;

    public static Goods Welcome => new(GoodsKind.Ingots, 600);

    public static Goods[] DailyReward => [new(GoodsKind.Ingots, 180), new(GoodsKind.VideoTickets, 3), new(GoodsKind.GoldHours, 2)];

    public static bool IsActive => Player.isYuekaVIP;

    public static bool HasReward => IsActive && !Player.YuekaVIPIsGet;

    public static long DaysLeft => Math.Min(Days, SecondsLeft / TimeUtil.Day + 1);

    static long SecondsLeft => Player.YuekaVIPOpenTime + Days * TimeUtil.Day - TimeUtil.GetTimeStamp();

    static PlayerInfo Player => GameData.PlayerInfo;

    static GoodsSource Source => new(Gold: GetGoldPos.月卡);

    /// <summary>Ends a card that has run out, or lays out a new day's reward.</summary>
    public static void Renew()
    {
        if (!IsActive) return;
        if (SecondsLeft < 0)
        {
            GameData.YueKaVIP(isOpen: false);
            EventSystem.Broadcast(Const.Event_MagicChange);
            return;
        }
        if (!StoreDay.DayYueKaRewordRefresh()) return;
        GameData.YueKaVIPGetTime();
        GameData.YueKaVIPIsGet(isGet: false);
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
        GameData.YuekaVIPOpenTime();
        GameData.YueKaVIPIsGet(isGet: false);
        GameData.AddRechargeCount(Yuan);
        GameData.AddMagicPower(MagicPower);
        EventSystem.Broadcast(Const.Event_MagicChange);
        GameData.ChangeQXxiulianCount_YueKa();
        Draws.Give([Welcome], Source);
        EventSystem.Broadcast(Const.Event_Pay_YuekeOpen);
    }

    public static void YuekaGetRewordEvent()
    {
        Renew();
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
