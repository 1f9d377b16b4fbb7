namespace Shanmen.Game.Store;

/// <summary>The store's two draws of heroes. They take turns, and each common one that is bought brings the better one nearer.</summary>
public static class HeroLots
{
    public const int FreeFromLevel = 4;

    /// <summary>The tutorial's draw is a common one, and costs nothing.</summary>
    static bool IsTutorial => Guides.Runs(GuideType.UnlockTrickGuide);

    static PlayerInfo Player => GameData.PlayerInfo;

    static int CommonSeconds => HeroRolls.Row(GetHeroType.haojie).DurationTime * TimeUtil.Minute;

    static int BetterSeconds => HeroRolls.Row(GetHeroType.yingxiong).DurationTime * TimeUtil.Minute;

    static int SecondsIntoRound =>
        (int)((TimeUtil.GetTimeStamp() - Player.FirstOpenShop + Player.GetHaoJieJumpTime) % (CommonSeconds + BetterSeconds));

    /// <summary>Seconds until the better draw has its turn.</summary>
    static int residueCutTime => Math.Max(0, CommonSeconds - SecondsIntoRound);

    public static GetHeroType OnOffer => residueCutTime > 0 || IsTutorial ? GetHeroType.haojie : GetHeroType.yingxiong;

    /// <summary>Until the other draw is on offer.</summary>
    public static int SecondsLeft => OnOffer == GetHeroType.haojie ? residueCutTime : CommonSeconds + BetterSeconds - SecondsIntoRound;

    /// <summary>Whom the better draw features. He changes when he has stood there for longer than its turn lasts.</summary>
    public static HeroInfo Featured()
    {
        if (Player.LimitHero == 0 || TimeUtil.GetTimeStamp() - Player.LastLimitTime > BetterSeconds) GameData.RefreshLimit();
        return StaticData.GetInfo<HeroInfo>(Player.LimitHero)!;
    }

    public static bool Buy(GetHeroType type)
    {
        var row = HeroRolls.Row(type);
        var isCommon = type == GetHeroType.haojie;
        if (!IsTutorial && !GameData.UseDiamond(row.CostCount, isCommon ? CostDiamondMethod.HaoJie : CostDiamondMethod.YingXiong))
            return false;
        if (isCommon) GameData.AddSecondTime(Math.Min(residueCutTime, row.SpeedUpTime * TimeUtil.Minute));
        Draw(type);
        return true;
    }

    /// <summary>Until the draw is free again. A wait lasts through its last second: it is over when less than nothing is left.</summary>
    public static long SecondsToFree(GetHeroType type)
    {
        var row = HeroRolls.Row(type);
        var wait = Waits.DayToSecond(row.VideoGetTime_Day, row.VideoGetTime_Hour, row.VideoGetTime_Minute);
        return (type == GetHeroType.haojie ? Player.GetFreeHaoJie : Player.GetFreeYingXiong) + wait - TimeUtil.GetTimeStamp();
    }

    public static void GetHaoJieFreeEvent()
    {
        if (Guides.IsRunning) GetHaoJieFree();
        else ADManager.ShowRwAd("商城", "豪杰签", VideoLimit.None, GetHaoJieFree);
    }

    public static void GetYingXiongFreeEvent() => ADManager.ShowRwAd("商城", "英雄签", VideoLimit.None, GetYingXiongFree);

    static void GetHaoJieFree()
    {
        Guides.Advance(GuideType.UnlockTrickGuide);
        GameData.RecordFreeGetHeroHaoJie();
        Draw(GetHeroType.haojie);
    }

    static void GetYingXiongFree()
    {
        GameData.RecordFreeGetHeroYingXiong();
        Draw(GetHeroType.yingxiong);
    }

    static void Draw(GetHeroType type)
    {
        GameData.NowMissionCountAdd(NowMissionType.XiaKeQian);
        Draws.Hero(type, cost: HeroRolls.Row(type).CostCount);
    }
}
