namespace Shanmen.Game;

/// <summary>What is offered for money: gift packs, rewards for payments, the month card.</summary>
public sealed partial class GameData
{
    /// <summary>Keys of the gift packs that the player's own progress brings up.</summary>
    const int NewcomerPack = 1, HeroPack = 2, SoldierPack = 3;

    const int FreeLibao = 10;

    // ---- Gift packs

    /// <summary>Offers a gift pack on the battle page for some time.</summary>
    /// <param name="LibaoLimitBodyID">The kind of soldier that it is for; 0: for none.</param>
    public static void ChangePlayerInfoLiBao(int libaoID, int LibaoLimitBodyID)
    {
        var pack = StaticData.GetInfo<ShopList_Libao>(libaoID);
        App.Current.Log.Info(pack?.Name ?? "");
        Change(player =>
        {
            player.NowShowLiBao = libaoID;
            player.LibaoLimitBodyID = LibaoLimitBodyID;
            player.ShowLiBaoTime = Now;
        });
        ChangeLibaoNeedPopUp(true);
        UnlockNewLibao(libaoID);
        // Its contents are put together for the new hero or soldier.
        if (pack?.LiBaoType == (int)LiBaoCategory.Refresh) ResetLiBaoTime(libaoID);
        EventSystem.Broadcast(Const.Event_LiBaoChange);
    }

    public static void ChangeLibaoNeedPopUp(bool isNeed) => Change(player => player.NewLibaoNeedPopUp = isNeed);

    /// <summary>Lists a pack in the store.</summary>
    public static void UnlockNewLibao(int LibaoID) => Change(player =>
    {
        if (!player.NewLibaoAreadyUnlock.Contains(LibaoID)) player.NewLibaoAreadyUnlock.Add(LibaoID);
    });

    public static void ResetLiBaoTime(int id) => Change(player =>
    {
        if (player.LibaoRefreshInfoDic.TryGetValue(id, out var pack)) pack.Time = 0;
    });

    public static void ChangeLibaoToZero() => Change(player => player.NowShowLiBao = 0);

    public static void CleanLibaoLimitBodyID() => Change(player => player.LibaoLimitBodyID = 0);

    /// <summary>Notes the new contents of a pack, which can then be bought again.</summary>
    public static void RefreshLibaoInfo(int id, int bodyID, int goodsId) => Change(player =>
    {
        player.LibaoRefreshInfoDic[id] = new() { BodyId = bodyID, GoodsID = goodsId, Time = Now };
        player.NewLibaoAreadyGet.Remove(id);
    });

    /// <summary>A gift pack was bought or, if it is the free one, taken.</summary>
    public static void GetNewLibao(int LibaoID)
    {
        var player = PlayerInfo;
        if (!player.NewLibaoAreadyGet.Contains(LibaoID)) player.NewLibaoAreadyGet.Add(LibaoID);
        player.NewLibaoGetTime[LibaoID] = Now;
        Save();
        if (LibaoID != FreeLibao) return;
        player.FreeLiBaoGetCount++;
        NowMissionCountAdd(NowMissionType.FreeLiBao);
    }

    // ---- Payments

    /// <summary>The reward for the first payment was taken.</summary>
    public static void IsGetShouChongReward() => Change(player => player.IsGetShouChongReward = true, Const.Event_ShouChongRedPos);

    /// <summary>Counts a payment.</summary>
    /// <param name="count">Yuan.</param>
    public static void AddRechargeCount(int count)
    {
        var player = PlayerInfo;
        player.RechargeCount = Sum(player.RechargeCount, count);
        player.LatelyPayTime = Now;
        if (player.FirstPayTime == 0) player.FirstPayTime = Now;
        App.Current.Log.Info($"充值金额{count}，共{player.RechargeCount}");
        Changed(Const.Event_RechargeCountChange, Const.Event_ShouChongRedPos);
    }

    /// <summary>The doubled first purchase of a pack of premium currency is used up.</summary>
    public static void RecordYuanbaoShouChong(int index) => Change(player => player.YuanbaoShouChongDouble[index] = true);

    /// <summary>Opens a tier of the rewards for what was paid in all.</summary>
    public static void UnlockShowChong(int id)
    {
        if (PlayerInfo.ShouChongGetInfoDic.TryAdd(id, new() { unlockTime = Now })) Changed(Const.Event_ShouChongRedPos);
    }

    /// <summary>Counts a claim of a tier.</summary>
    public static void AddShowChongGetCount(int id)
    {
        if (PlayerInfo.ShouChongGetInfoDic.TryGetValue(id, out var tier)) Change(_ => tier.count++, Const.Event_ShouChongRedPos);
        else UnlockShowChong(id);
    }

    /// <summary>The player has looked at a tier.</summary>
    public static void ClickShouChongLabel(int id) => Change(player => player.ShouChongRedPosLabel[id] = true);

    // ---- The month card

    public const int MonthCardDays = 30;

    /// <summary>
    /// The month card holds at this moment. That it was bought stands in the record until the player sees that it has ended.
    /// </summary>
    public static bool HasMonthCard => HadMonthCard(Now);

    /// <summary>The same of a moment not long ago.</summary>
    public static bool HadMonthCard(long moment) => PlayerInfo.isYuekaVIP && moment <= MonthCardEnd;

    public static long MonthCardEnd => PlayerInfo.YuekaVIPOpenTime + MonthCardDays * TimeUtil.Day;

    /// <summary>Today's reward of the month card waits.</summary>
    public static bool HasMonthCardReward => HasMonthCard && (!PlayerInfo.YuekaVIPIsGet || TimeUtil.IsNewDay(PlayerInfo.YuekaVIPGetTime));

    /// <summary>A card that was bought holds from now on, and today's reward waits. One that has run out is struck out.</summary>
    public static void YueKaVIP(bool isOpen)
    {
        Change(player => player.isYuekaVIP = isOpen);
        if (!isOpen) return;
        YuekaVIPOpenTime();
        YueKaVIPIsGet(isGet: false);
    }

    public static void YuekaVIPOpenTime() => Change(player => player.YuekaVIPOpenTime = Now);

    /// <summary>Today's reward of the month card was taken, or waits.</summary>
    public static void YueKaVIPIsGet(bool isGet)
    {
        Change(player => player.YuekaVIPIsGet = isGet);
        YueKaVIPGetTime();
    }

    public static void YueKaVIPGetTime() => Change(player => player.YuekaVIPGetTime = Now);

    // ---- Nothing in the game calls these.

    public static void RecordLiBaoTime() => Change(player => player.ShowLiBaoTime = Now);

    public static void GetLibaoReward(int index) => Change(player => player.StoreNewLibaoIsGet[index] = true);
}
