namespace Shanmen.Game.Store;

/// <summary>The pavilion's draws: heroes and gear, one or ten, out of the normal pool or the limited one.</summary>
public static class Pavilion
{
    public const int OnePrice = 300, TenPrice = 2700;
    const long FreeWaitSeconds = TimeUtil.Day, LimitSeconds = 2 * TimeUtil.Day;

    static PlayerInfo Player => GameData.PlayerInfo;

    // A wait is over when these are below 0, not at 0.

    public static long SecondsToFreeHero => SecondsLeft(Player.LastNormalHeroTime, FreeWaitSeconds);

    public static long SecondsToFreeGear => SecondsLeft(Player.LastNormalEquipTime, FreeWaitSeconds);

    public static long SecondsOfLimit => SecondsLeft(Player.LastLimitTime, LimitSeconds);

    static long SecondsLeft(long since, long wait) => since + wait - TimeUtil.GetTimeStamp();

    public static void LimitTimer()
    {
        if (SecondsOfLimit < 0 || Player.LimitHero == 0) GameData.RefreshLimit();
    }

    public static void DrawHero(bool isLimit)
    {
        if (!isLimit && SecondsToFreeHero < 0) GameData.RefreshGetOneHeroTime();
        else if (!GameData.UseDiamond(OnePrice, isLimit ? CostDiamondMethod.CangbaogeOneHero : CostDiamondMethod.Null)) return;
        CountHeroes(1);
        Draws.Hero(GetHeroType.haojie);
    }

    public static void DrawTenHeroes(bool isLimit)
    {
        if (!GameData.UseDiamond(TenPrice, CostDiamondMethod.CangbaogeTenHero)) return;
        CountHeroes(Luck.Ten);
        Draws.TenHeroes(isLimit);
    }

    public static void DrawGear(bool isLimit)
    {
        var isFree = !isLimit && SecondsToFreeGear < 0;
        if (isFree) GameData.RefreshGetOneEquipTime();
        else if (!GameData.UseDiamond(OnePrice, isLimit ? CostDiamondMethod.CangbaogeOneEquip : CostDiamondMethod.Null)) return;
        CountBoxes(1);
        Draws.Box(isFree ? BoxGetType.免费 : BoxGetType.单抽, isLimit: isLimit);
    }

    public static void DrawTenGear(bool isLimit)
    {
        if (!GameData.UseDiamond(TenPrice, CostDiamondMethod.CangbaogeTenEquip)) return;
        CountBoxes(Luck.Ten);
        Draws.TenBoxes(isLimit);
    }

    static void CountHeroes(int count)
    {
        GameData.NowMissionCountAdd(NowMissionType.XiaKeQian, count);
        GameData.AddOpenHeroCount(count);
    }

    static void CountBoxes(int count)
    {
        GameData.NowMissionCountAdd(NowMissionType.OpenBox, count);
        GameData.RecordDayRewardCount(nameof(PlayerInfo.DayReward_OpenBox), count);
        GameData.AddOpenAllBoxCount(count);
    }
}
