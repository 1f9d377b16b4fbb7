using System.Text.Json.Nodes;
using Shanmen.Game.Arena;
using Shanmen.Game.Store;

namespace Shanmen.Game.Startup;

/// <summary>
/// Loads what the whole game stands on when the first scene with it begins. Every second it looks after what ends by itself,
/// and it reports how long is played.
/// </summary>
public sealed class MainGame : Component
{
    const int ReportAfter = 60;

    /// <summary>Outlives the scenes.</summary>
    sealed class Session
    {
        public bool isInit;
        /// <summary>Seconds played since the last report.</summary>
        public int time;
    }

    int timeId = -1;

    static Session Here => App.Service<Session>();

    protected override void Wake()
    {
        if (Here.isInit) return;
        GameData.InitInfo();
        StaticData.InitInfo();
        Here.isInit = true;
    }

    protected override void Start()
    {
        timeId = App.Timers.AddTimeTask(EverySecond, 1, count: -1, isRealtime: true);
        App.FocusLost += SendTime;
        if (SentChallenge.Settle() is { Count: > 0 } paid) UICongarGetPop.Open(paid, isQueue: true);
        foreach (var stake in Enum.GetValues<Stake>()) GameData.ReturnStake(stake);
    }

    protected override void Destroyed()
    {
        App.Timers.DeleteTimeTask(timeId);
        App.FocusLost -= SendTime;
    }

    static void EverySecond()
    {
        GameData.RankBuffFinish();
        if (++Here.time >= ReportAfter) SendTime();
    }

    static void SendTime()
    {
        ADManager.SendEvent("play_session", new JsonObject { ["duration"] = Here.time });
        Here.time = 0;
    }
}
