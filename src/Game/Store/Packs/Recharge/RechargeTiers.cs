namespace Shanmen.Game.Store;

/// <summary>
/// Rewards for what was paid in all. The first payment brings a hero; after it each tier that level and sum reach pays three times,
/// once more with each day since it was reached.
/// </summary>
public static class RechargeTiers
{
    public const int Claims = 3, FirstGoldHours = 12;
    const int FirstTier = 1;

    static PlayerInfo Player => GameData.PlayerInfo;

    public static IReadOnlyList<ShouChongAwardInfo> All => StaticData.Rows<ShouChongAwardInfo>();

    /// <summary>The player has gone on from the first payment to the tiers.</summary>
    public static bool HaveBegun => Player.ShouChongGetInfoDic.Count > 0;

    public static bool AreOver => All.All(tier => Claimed(tier) == Claims);

    public static bool IsReached(ShouChongAwardInfo tier) => Player.MaxLevel >= tier.Level;

    public static int MissingYuan(ShouChongAwardInfo tier) => Math.Max(0, tier.PayCount - Player.RechargeCount);

    public static int Claimed(ShouChongAwardInfo tier) => Player.ShouChongGetInfoDic.GetValueOrDefault(tier.ID)?.count ?? 0;

    /// <summary>A claim waits: the tier is paid for, and fewer were taken than days have begun since.</summary>
    public static bool IsGet(ShouChongAwardInfo tier)
    {
        if (MissingYuan(tier) > 0 || !Player.ShouChongGetInfoDic.TryGetValue(tier.ID, out var info)) return false;
        return info.count < Math.Clamp(TimeUtil.DaysSince(info.unlockTime) + 1, 1, Claims);
    }

    /// <summary>It can be claimed, or the player hasn't looked at it yet.</summary>
    public static bool HasNews(ShouChongAwardInfo tier) =>
        IsReached(tier) && (!Player.ShouChongRedPosLabel.ContainsKey(tier.ID - FirstTier) || IsGet(tier));

    public static void LookAt(ShouChongAwardInfo tier)
    {
        GameData.ClickShouChongLabel(tier.ID - FirstTier);
        if (MissingYuan(tier) == 0) GameData.UnlockShowChong(tier.ID);
    }

    public static void UnlockShowChong()
    {
        foreach (var tier in All.Where(tier => IsReached(tier) && MissingYuan(tier) == 0)) GameData.UnlockShowChong(tier.ID);
    }

    public static void TakeFirstReward()
    {
        GameData.IsGetShouChongReward();
        EventSystem.Broadcast(Const.Event_OpenShouChong);
        Draws.Hero(GetHeroType.yingxiong, ShouChongAwardInfo.HeroID, HeroRolls.Row(GetHeroType.yingxiong).CostCount);
        new Goods(GoodsKind.Gold, Goods.GetGold(FirstGoldHours)).Pay(GoodsSource.Recharge);
    }

    /// <summary>The reward of the first payment counts as the first claim of the first tier.</summary>
    public static void Begin()
    {
        UnlockShowChong();
        GameData.AddShowChongGetCount(FirstTier);
        EventSystem.Broadcast(Const.Event_OpenShouChong);
    }

    public static void Claim(ShouChongAwardInfo tier)
    {
        Draws.Give(tier.ToGoods(Claimed(tier)), GoodsSource.Recharge);
        GameData.AddShowChongGetCount(tier.ID);
        EventSystem.Broadcast(Const.Event_OpenShouChong);
        ADManager.UMSengEvent("total_pay_get", $"{tier.PayCount}_{Claimed(tier)}");
    }
}
