namespace Shanmen.Game.Arena;

/// <summary>
/// Directs the show of a duel whose winner is known: lane after lane, each worth a tenth more strength to the heroes of the side
/// that wins it, then the heroes' contest. Its seconds pass <see cref="CompeteSpeed"/> times as fast as the game's.
/// </summary>
public sealed class ArenaManager : Component
{
    const int UsualSpeed = 2, maxCompeteSpeed = 4, competeTime = 60, maxHeroCompeteDelay = 3, BonusOfLane = 10;
    const float LanesOpenEvery = 2, SlowMotionRealSeconds = 3;
    /// <summary>Seconds of the show in a real one, whatever speed the player has chosen.</summary>
    const float SlowMotionSpeed = 0.4f;
    const string SlowMotion = "duel";

    [Node] RaceItem[] raceListPre;
    [Node] public HeroRace heroRace;

    RaceItem[] raceList = [];
    Duellist[] cast = [];
    Action? showResult;
    /// <summary>Seconds of the show since it began, and the whole ones that the clock has counted.</summary>
    float elapsed;
    int ticks;
    int buffL, buffR, heroCompeteDelay;
    bool isEarlyEnd;

    public int CompeteSpeed { get; private set; } = UsualSpeed;

    public bool isCompete { get; private set; }

    internal UIArenaAnimPanel Panel => Get<UIArenaAnimPanel>()!;

    /// <summary>The lane in view; none when all are decided.</summary>
    internal RaceItem? FocusedRace => raceList.ElementAtOrDefault(Panel.currRaceIndex - 1);

    /// <summary>Seconds of the show as seconds of the game.</summary>
    public float Seconds(float ofShow) => ofShow / CompeteSpeed;

    /// <summary>Reads fighters and lanes in the background.</summary>
    public static void ReadAhead(ArenaPlayerData playerL, ArenaPlayerData playerR)
    {
        foreach (var hero in playerL.arenaHeroDatas.Concat(playerR.arenaHeroDatas)) ArenaHero.ReadAhead(hero);
        foreach (var soldier in playerL.arenaSoldierDatas.Concat(playerR.arenaSoldierDatas)) ArenaSoldier.ReadAhead(soldier);
        Rehearsal.Instance.Pictures([.. KindsOf(playerL, playerR).Select(RaceItem.Backdrop), RaceItem.Crowd]);
        Rehearsal.Instance.Effects(UIArenaAnimPanel.BonusStar, ArenaHero.BonusEffect);
    }

    /// <summary>Everybody stands still until the show is given its speed.</summary>
    public void InitDualMeet(ArenaPlayerData playerL, ArenaPlayerData playerR, WinnerCamp winnerCamp, Action ended)
    {
        showResult = ended;
        elapsed = ticks = buffL = buffR = 0;
        heroCompeteDelay = maxHeroCompeteDelay;
        heroRace.InitCompete(this, playerL.arenaHeroDatas, playerR.arenaHeroDatas, winnerCamp);

        var kinds = KindsOf(playerL, playerR);
        raceList = raceListPre[..kinds.Length];
        foreach (var lane in raceListPre) lane.Clear();
        foreach (var (place, kind) in kinds.Index())
            raceList[place].InitCompete(this, place + 1, new(SoldierOf(playerL, kind), SoldierOf(playerR, kind)), kind);
        cast = [.. Node.All<Duellist>().Where(static one => one.Node.ActiveInTree)];
        foreach (var one in cast) one.StandBy();
        Panel.ShowClock(competeTime);
    }

    static int[] KindsOf(ArenaPlayerData playerL, ArenaPlayerData playerR) =>
        [.. playerL.arenaSoldierDatas.Concat(playerR.arenaSoldierDatas).Select(static soldier => soldier.id).Distinct().Order()];

    static ArenaSoldierData SoldierOf(ArenaPlayerData side, int kind) => side.arenaSoldierDatas.FindLast(soldier => soldier.id == kind);

    public void StartCompete() => isCompete = true;

    /// <summary>Beyond the highest speed comes the usual one again.</summary>
    public void SetCompeteSpeed(int newSpeed)
    {
        CompeteSpeed = newSpeed > maxCompeteSpeed ? UsualSpeed : newSpeed;
        foreach (var one in cast) one.SetCompeteSpeed(CompeteSpeed);
        Panel.ShowSpeed(CompeteSpeed);
    }

    protected override void Step()
    {
        if (isEarlyEnd) EarlyEnd();
        if (!isCompete) return;
        elapsed += App.Clock.Delta * CompeteSpeed;
        if (elapsed > ticks) Tick();
        if (FocusedRace is { } lane) UpdateLane(lane);
        else if (!heroRace.readyBeginCompete) ReadyHeroes();
        heroRace.CompeteUpdate();
        if (heroRace.isWinnerDecided) ShowResult();
    }

    /// <summary>The clock is only for show: nothing ends when it runs out.</summary>
    void Tick()
    {
        Panel.ShowClock(Math.Max(0, competeTime - ticks++));
        if (!heroRace.readyBeginCompete || heroRace.beginCompete) return;
        if (heroCompeteDelay < 0) heroRace.BeginCompete();
        else Panel.PlayCountDownAnim(heroCompeteDelay--);
    }

    void UpdateLane(RaceItem lane)
    {
        if (elapsed > (lane.RaceIndex - 1) * LanesOpenEvery) lane.BeginCompete();
        lane.UpdateRace();
        if (lane.isWinnerDecided) Panel.UpdateFocus();
    }

    void ReadyHeroes()
    {
        heroRace.ReadyBeginCompete(buffL, buffR);
        SetCompeteSpeed(CompeteSpeed);
        Panel.ShowStage();
    }

    /// <summary>A lane's winner has cut down the other side's flag.</summary>
    public void AddBuff(WinnerCamp camp, ArenaSoldierFlag flag)
    {
        ref var bonus = ref camp == WinnerCamp.Left ? ref buffL : ref buffR;
        bonus += BonusOfLane;
        Panel.AddBuff(camp, flag, bonus);
    }

    /// <summary>Ends the show in slow motion; the result follows.</summary>
    public void ShowResult()
    {
        if (!isCompete) return;
        isCompete = false;
        isEarlyEnd = true;
        var slow = SlowMotionSpeed / CompeteSpeed;
        App.Clock.SetSpeed(SlowMotion, slow);
        Later(SlowMotionRealSeconds * slow, () =>
        {
            EndSlowMotion();
            showResult?.Invoke();
        });
    }

    void EarlyEnd()
    {
        foreach (var one in cast) one.EarlyEndAnim();
    }

    void EndSlowMotion()
    {
        isEarlyEnd = false;
        App.Clock.SetSpeed(SlowMotion, 1);
    }

    /// <summary>However the screen is left, nothing of the show goes on.</summary>
    protected override void Disabled()
    {
        isCompete = false;
        EndSlowMotion();
    }

    /// <summary>Clears away what flies, fades or is still to land.</summary>
    public void EndCompete()
    {
        ObjectPool.Instance?.DeleteBelow(Node);
        Node.StopAll();
    }
}
