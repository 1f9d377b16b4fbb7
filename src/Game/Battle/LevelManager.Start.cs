using Shanmen.Game.Activities;
using Shanmen.Game.Soldiers;
using Shanmen.Game.Store;
using Shanmen.Game.Tutorial;

namespace Shanmen.Game.Battle;

// What is due when the main scene begins.
public sealed partial class LevelManager
{
    const float BattleBeginsAfter = 1;
    const int TicketsOfTheDay = 5, SignInLv = 4;

    protected override void Start()
    {
        ADManager.UMOneSengEvent("FirstEnterLoadingsuccess");
        StaticData.SESkillBuffRefresh();
        StaticData.LoadSoldierSkillInfo();
        StaticData.RefreshHeroPuGongAndBeiDongBuff();
        StaticData.InitSDInpowerBuff();
        TreasureCtro.UnLockNewTreasure();
        GameData.SaveFirstTime();
        App.Timers.AddTimeTask(StartGame, BattleBeginsAfter, owner: this);
        App.Log.Info("声音初始化");
        AudioManager.Init();
        // A tutorial that is taken up again may lead to another page, which has its own music.
        AudioManager.ChangeBGM("fight");
        GuideManager.Init();
        if (Guides.IsFinished(GuideType.UnlockForgeGuide)) ForgeAutoTime.StartForgeAutoCreateCom();
        var isGuided = GuideManager.isRollBack || Guides.IsRunning;
        GiveTicketsOfTheDay();
        SignIn(isGuided);
        Screen.InitLiBao();
        Draws.Resume();
        Payments.CheckLostOrder();
        UIShouChongPanel.RegisterEvent(this);
    }

    static void SignIn(bool isGuided)
    {
        var player = GameData.PlayerInfo;
        if (player.LastSignInTime == 0)
        {
            App.Log.Info("用户首次打开签到，开始计时！！！");
            GameData.RecordSignInTime(TimeUtil.GetTimeStamp());
        }
        var isOffered = GameData.Lv >= SignInLv && Guides.IsFinished(GuideType.UnlockTrickGuide);
        if (isOffered && !isGuided && UISignInPop.RefreshRedPoint()) UISignInPop.Announce();
    }

    static void GiveTicketsOfTheDay()
    {
        if (!GameData.PlayerInfo.GuanYingQuanVIP || !TimeUtil.IsNewDay(GameData.PlayerInfo.GuanYingQuanGetByDay)) return;
        GameData.AlreadyGetDayGuanYingQuan();
        Draws.Give([new(GoodsKind.VideoTickets, TicketsOfTheDay)], GoodsSource.Store);
    }

    /// <summary>Leaves the main scene for the loading scene.</summary>
    public void BackLoad() => SceneManager.Instance.BackToLoading();

    // ---- Nothing in the game calls this.

    /// <summary>Counts a second of the account's play. A player who has played too long, or plays at night, is sent out.</summary>
    public void UpdateGameTime()
    {
        const int LongestPlaySeconds = 5400, FirstHour = 7, LastHour = 21;
        GameData.UpdateGameTime();
        var isNight = App.Clock.UtcNow.LocalDateTime.Hour is < FirstHour or > LastHour;
        if (isNight || GameData.AccountInfo.accountInfoItem!.PlayTime >= LongestPlaySeconds) BackLoad();
    }
}
