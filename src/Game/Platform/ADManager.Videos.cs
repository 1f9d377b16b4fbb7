namespace Shanmen.Game;

// Rewarded videos. A ticket stands in for one, and some bonds between heroes pay for each.
public sealed partial class ADManager
{
    /// <summary>As long as a video would last. They end at once here, so without it a bond would pay as fast as somebody can tap.</summary>
    const double SecondsBetweenBonds = 30;

    double bondsPaidAt = double.NegativeInfinity;

    /// <summary>
    /// Plays the video of a place and then runs the reward. Where the limit refuses, nothing plays, no ticket is spent and no
    /// bond pays.
    /// </summary>
    public static void ShowRwAd(string position, VideoLimit limit, Action complete, Action? noAd = null) =>
        ShowRwAd(null, position, limit, complete, noAd);

    /// <summary>The same for a place that belongs to a type.</summary>
    public static void ShowRwAd(string? type, string position, VideoLimit limit, Action complete, Action? noAd = null)
    {
        if (limit.Refuses()) return;
        App.Current.Log.Info("播放广告");
        if (GameData.PlayerInfo.GuanYingQuanCount > 0)
        {
            GameData.GuanYingQuanCountChange(isAdd: false, 1);
            Reward();
        }
        else
            Platform.ShowRwAd(type, position, Reward, () =>
            {
                noAd?.Invoke();
                ShowNoAdHint();
            });

        void Reward()
        {
            // The limit may have been reached while the video played.
            if (limit.Refuses()) return;
            complete();
            ADSuccessEffect();
        }
    }

    public static void ShowBanner() => Platform.ShowBanner();

    public static void CloseBanner() => Platform.CloseBanner();

    static void ShowNoAdHint() => UIStoreTipsPop.Say("广告加载中,请稍后再试!");

    static void ADSuccessEffect()
    {
        GameData.AddWatchVideoCount(1);
        var now = App.Current.Clock.RealTime;
        if (now - Instance.bondsPaidAt < SecondsBetweenBonds) return;
        Instance.bondsPaidAt = now;
        if (StaticData.JibanBuffAdd(JibanBuffType.vedioGold, out var bond) && bond[0] > 0)
        {
            // Sixty divided by the bond's value are the hours of gold that it pays.
            var gold = Goods.GetGold(2) / 2 * (60 / bond[0]);
            GameData.AddGold(gold, GetGoldPos.羁绊);
            App.Current.Log.Info($"广告已获得羁绊加成：{bond[0]}   享受效果：{gold}");
        }
        if (!StaticData.JibanBuffAdd(JibanBuffType.VedioDiamond, out bond)) return;
        GameData.AddDiamond(bond[0]);
        App.Current.Log.Info($"广告已获得羁绊加成：{bond[0]}   享受效果：{bond[0]}");
    }
}
