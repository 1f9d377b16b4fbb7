using Shanmen.Game.Tutorial;

namespace Shanmen.Game.Store;

/// <summary>The store's two draws of heroes. They take turns, and each common one that is bought brings the better one nearer.</summary>
public static class HeroLots
{
    const int FreeFromLevel = 4;

    /// <summary>The tutorial's draw is a common one, and costs nothing.</summary>
    static bool IsTutorial => GuideManager.Runs(GuideType.UnlockTrickGuide);

    static PlayerInfo Player => GameData.PlayerInfo;

    static int CommonSeconds => HeroRolls.Row(GetHeroType.haojie).DurationTime * TimeUtil.Minute;

    static int BetterSeconds => HeroRolls.Row(GetHeroType.yingxiong).DurationTime * TimeUtil.Minute;

    static int SecondsIntoRound =>
        (int)((Math.Max(0, TimeUtil.GetTimeStamp() - Player.FirstOpenShop) + Player.GetHaoJieJumpTime) % (CommonSeconds + BetterSeconds));

    static int SecondsUntilBetter => Math.Max(0, CommonSeconds - SecondsIntoRound);

    public static GetHeroType OnOffer => SecondsUntilBetter > 0 || IsTutorial ? GetHeroType.haojie : GetHeroType.yingxiong;

    /// <summary>Until the other draw is on offer.</summary>
    public static int SecondsLeft => OnOffer == GetHeroType.haojie ? SecondsUntilBetter : CommonSeconds + BetterSeconds - SecondsIntoRound;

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
        if (isCommon) GameData.AddSecondTime(Math.Min(SecondsUntilBetter, row.SpeedUpTime * TimeUtil.Minute));
        Draw(type);
        return true;
    }

    /// <summary>Makes a button the draw for a video, with its wait. The store's tiles have no such button.</summary>
    public static void OfferFreeDraw(GetHeroType type, PriceButton button)
    {
        var row = HeroRolls.Row(type);
        var isCommon = type == GetHeroType.haojie;
        var wait = Waits.DayToSecond(row.VideoGetTime_Day, row.VideoGetTime_Hour, row.VideoGetTime_Minute);
        var left = Waits.End(isCommon ? Player.GetFreeHaoJie : Player.GetFreeYingXiong, wait) - TimeUtil.GetTimeStamp();
        if (GameData.Lv < FreeFromLevel) button.ShowSoldOut($"{FreeFromLevel}级解锁");
        else if (left >= 0) button.ShowSoldOut(Waits.UntilFree(left));
        else button.ShowVideo();
        button.OnClick = () => ADManager.ShowRwAd("商城", isCommon ? "豪杰签" : "英雄签", VideoLimit.None, () =>
        {
            if (isCommon) GameData.RecordFreeGetHeroHaoJie();
            else GameData.RecordFreeGetHeroYingXiong();
            Draw(type);
            OfferFreeDraw(type, button);
        });
    }

    static void Draw(GetHeroType type)
    {
        GameData.NowMissionCountAdd(NowMissionType.XiaKeQian);
        Draws.Hero(type);
    }
}
