using Shanmen.Game.Battle;

namespace Shanmen.Game.Dungeons;

/// <summary>
/// Runs the fight for a strong point. A lost wave leaves one more line-up at each point and one revival in the run. What the
/// fight leaves is saved when the point ends, so a point that was cut off begins again as it began before.
/// </summary>
public sealed class EctypeBattleManager : Component
{
    const int TriesAtAPoint = 2, Places = HeroInfo.Places;
    const float PercentPerLevel = 0.25f, PercentPerStar = 5;
    const int SecondsAfterRedeploy = 20, SecondsAfterRevive = 30;
    const float FallSeconds = 1, RedeployAfter = 1.1f, DeployAfterRevive = 0.5f;

    /// <summary>A fight is on: the clock runs, and blows count.</summary>
    public bool isBattle;
    /// <summary>The wave of the current point, from 1; the fifth is its boss.</summary>
    public int levelIndex = 1;

    /// <summary>Heroes who fell in this run.</summary>
    public List<int> ectypeDieHeros = [];

    int challengeCount;
    bool isRevive, isReviveOffered;
    /// <summary>What the next start does: send the first enemy, or give more time for the one who stands there.</summary>
    Action? startBattleEvent;

    /// <summary>The main scene's. Elsewhere there is an idle one.</summary>
    public static EctypeBattleManager Instance => App.Current.Service<EctypeBattleManager>();

    /// <summary>A point has been entered and is not settled yet.</summary>
    public bool IsAtPoint { get; private set; }

    /// <summary>The heroes by their places; 0 leaves one empty.</summary>
    public static List<int> LineUp => Saved.NowUpHeroID;

    /// <summary>Percent of attack that the deployed heroes give every soldier.</summary>
    public static int SoldierPower => (int)LineUp.Where(static id => id != 0).Sum(static id => PowerOf(Player.HeroListInfo[id]));

    static PlayerInfo Player => GameData.PlayerInfo;

    static EctypeBattleData Saved => Player.ectypeBattleData;

    static LevelManager Runner => LevelManager.Instance;

    static UIGamePanel Screen => UIGamePanel.Instance;

    static EctypeSkillManager Blessings => EctypeSkillManager.Instance;

    /// <summary>One hero's share of <see cref="SoldierPower"/>.</summary>
    public static float PowerOf(HeroInfoItem hero) => hero.Grade * PercentPerLevel + hero.starLevel * PercentPerStar;

    public static int GetUpHeroCount() => LineUp.Count(static id => id != 0);

    protected override void Wake() => App.SetService(this);

    protected override void Destroyed() => App.SetService<EctypeBattleManager>(null);

    /// <summary>The offer stands until it is taken or the run is given up, however its pop-ups are closed.</summary>
    protected override void Step()
    {
        if (!isReviveOffered) return;
        var screens = UIManager.Instance;
        if (screens.IsShown<UIRevivePop>() || screens.IsShown<UIReviveSurePop>()) return;
        screens.ShowPopUp<UIRevivePop>();
        // The player may still be beating a drum where it sells the revival.
        App.Input.Ignore();
    }

    // ---- Beginning

    /// <summary>The first point waits for a line-up; at a later one those fight at once who won the last.</summary>
    public void EnterNewStrongPoint()
    {
        LeavePoint();
        IsAtPoint = true;
        levelIndex = 1;
        challengeCount = TriesAtAPoint;
        startBattleEvent = Runner.StartTurbulent;
        FgManager.Instance!.CutEctypeMap();
        AudioManager.ChangeBGM("fight");
        App.Log.Info("进入据点-" + DungeonRun.PointInFight);

        var isFirst = DungeonRun.PointsWon == 0;
        if (isFirst) InitData();
        else ReadRecord();
        ShowEctypeInfoUI();
        Screen.ScrollToTop();
        Screen.ShowEnemyBar(false);
        Screen.ChangeName("");
        HeroChangeEvent();
        EventSystem.Broadcast(Const.Event_MagicChange);
        Blessings.RandomReviveHero(ectypeDieHeros);

        if (isFirst) ChooseHeroUp();
        else StartChallenge();
        if (isFirst && DungeonRun.IsLearnt) Screen.uiEctypeHeroUp.OneKeyUpHero();
    }

    public void StartChallenge()
    {
        App.Log.Info("开始挑战");
        isBattle = true;
        PlantManage.Instance!.EctypeUpdateState();
        PlantManage.Instance.UpdateShowPlant(0);
        AudioManager.ChangeBGM("fight");
        Screen.ShowEnemyBar(true);
        Screen.uiEctypeBossInfo.SwitchSoliderPower(true);
        startBattleEvent?.Invoke();
        startBattleEvent = null;
        Blessings.UseActiveSkill();
    }

    static void ChooseHeroUp()
    {
        Screen.uiEctypeBossInfo.HidePower();
        Screen.uiEctypeHeroUp.ShowUI();
    }

    static void HeroChangeEvent() => EventSystem.Broadcast(Const.Event_HeroChange);

    static void ShowEctypeInfoUI() => Screen.uiEctypeBossInfo.ShowUI();

    public void UpdateBossInfo() => Screen.uiEctypeBossInfo.UpdateInfo();

    // ---- A lost wave

    /// <summary>The time for a wave has run out. True when the whole run is lost with it.</summary>
    public bool ChallengeFail()
    {
        App.Log.Info("挑战失败");
        StopBattle();
        PlantManage.Instance!.LockAll();
        Screen.EndWarnings();
        HeroSoldierDie();
        var isNobodyLeft = ectypeDieHeros.Count >= Player.HeroListInfo.Count;
        challengeCount -= isNobodyLeft ? TriesAtAPoint : 1;
        if (challengeCount == 1)
        {
            App.Log.Info("重新上阵");
            UIEctypePointResultPop.Open(PointOutcome.FirstFail);
            DeployAgain(RedeployAfter, SecondsAfterRedeploy);
            return false;
        }
        App.Log.Info(isRevive ? "结算" : "首次复活");
        isReviveOffered = !isRevive;
        return isRevive;
    }

    void HeroSoldierDie()
    {
        foreach (var id in LineUp.Where(static id => id != 0))
        {
            if (!ectypeDieHeros.Contains(id)) ectypeDieHeros.Add(id);
            Runner.heros.GetValueOrDefault(id)?.Die();
        }
        foreach (var soldier in SoldierManager.Instance.soldierList.Where(static soldier => !soldier.IsDie).ToArray()) soldier.Die();
        App.Timers.AddTimeTask(EmptyLineUp, FallSeconds, owner: this);
    }

    static void EmptyLineUp()
    {
        for (var place = 0; place < Places; place++) GameData.ChangeEctypeUpHero(0, place);
    }

    /// <summary>All fallen heroes stand up, once in a run.</summary>
    public void EctypeRevive()
    {
        isRevive = true;
        isReviveOffered = false;
        ectypeDieHeros.Clear();
        DeployAgain(DeployAfterRevive, SecondsAfterRevive);
    }

    void DeployAgain(float delay, int moreSeconds)
    {
        startBattleEvent = () => Runner.AddBossTime(moreSeconds);
        App.Timers.AddTimeTask(() =>
        {
            // After a quick revival the fallen are still fading; their timer must not empty the new line-up.
            EndTimers();
            EmptyLineUp();
            ChooseHeroUp();
        }, delay, owner: this);
    }

    // ---- The end of a point

    public void PointChallengeEnd() => EndPoint(isWon: true);

    /// <summary>The run is lost or given up.</summary>
    public void PointChallengeFail() => EndPoint(isWon: false);

    void EndPoint(bool isWon)
    {
        // A run can be given up while its last enemy is already getting away.
        if (!IsAtPoint) return;
        LeavePoint();
        if (isWon) App.Log.Info("据点挑战结束");
        else challengeCount = 0;
        SaveEctypeData();
        GameData.SettleStake(Stake.Dungeon);
        var outcome = PointOutcome.Settle(isWon, Blessings.allEctypeSkill.Values);
        if (!isWon) Blessings.EndEctype();
        Runner.CleanBattle();
        Screen.ShowEnemyBar(false);
        Screen.uiEctypeHeroUp.HideUI();
        Screen.HideBossSpeak();
        UIManager.Instance.GetBase<UIEctypeGiveUpPop>()?.Hide();
        UIManager.Instance.GetBase<UIEctypeBlessReviewPop>()?.Hide();
        UIEctypePointResultPop.Open(outcome);
    }

    /// <summary>The field goes back to the levels.</summary>
    public void HideEctypeInfoUI()
    {
        LeavePoint();
        Screen.uiEctypeBossInfo.HideUI();
        Screen.uiEctypeHeroUp.HideUI();
        Screen.ShowEnemyBar(true);
    }

    void LeavePoint()
    {
        StopBattle();
        EndTimers();
        IsAtPoint = isReviveOffered = false;
    }

    void StopBattle()
    {
        isBattle = false;
        Blessings.EndLevel();
    }

    void EndTimers() => Node.StopAll();

    // ---- What goes from point to point

    void InitData()
    {
        App.Log.Info("闯荡副本初始化");
        isRevive = false;
        ectypeDieHeros.Clear();
        Saved.NowUpHeroID = [.. new int[Places]];
        Saved.MagicPower = GameData.MostMagicPower;
        SaveEctypeData();
    }

    internal void SaveEctypeData() => GameData.KeepEctypeBattle(ectypeDieHeros, challengeCount, isRevive);

    internal void ReadRecord()
    {
        Saved.NowUpHeroID = Saved.NowUpHeroIDBF.Count > Places ? [.. new int[Places]] : [.. Saved.NowUpHeroIDBF];
        Saved.MagicPower = Saved.MagicPowerBF;
        ectypeDieHeros = [.. Saved.EctypeDieHerosBF];
        isRevive = Saved.isRevive;
    }
}
