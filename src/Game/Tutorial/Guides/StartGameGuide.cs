using Shanmen.Game.Battle;
using Shanmen.Game.Moments;

namespace Shanmen.Game.Tutorial;

/// <summary>
/// The first minutes: the player beats the first boss by taps alone, buys a workshop and sees his first soldier come out of it.
/// </summary>
public sealed class StartGameGuide : GuideBace<StartGameGuide.Steps>
{
    public enum Steps
    {
        [Tip] TapTheEnemy,
        AnnounceTasks,
        [Tip] ShowTasks,
        FightOn,
        [Tip] TellOfBoss,
        HideTip,
        CallBoss,
        FightBoss,
        [Tip] PraiseVictory,
        OpenWorkshop,
        WaitForOpening,
        WatchFirstSoldier,
        [Tip] PromiseMore,
        AnnounceNotice,
    }

    const float FingerSeconds = 2, OpeningSeconds = 1.5f, FirstSoldierSeconds = 7;

    /// <summary>The first enemy falls and his coins are counted before anything else happens.</summary>
    const float FirstCoinsSeconds = 1.1f;

    /// <summary>Waves that the tutorial has seen come.</summary>
    int count;

    static PlayerInfo Player => GameData.PlayerInfo;

    static PlantItem Workshop => PlantManage.Instance!.plantItemList[0];

    static bool IsBossBeaten => Player.MaxLevel > 1;

    static bool IsBossCalled => IsBossBeaten || Player.Wave > Player.MonstersList.Count;

    /// <summary>A player who was fighting the boss calls him again.</summary>
    protected override Steps? Rollback(Steps saved) => saved == Steps.FightBoss ? Steps.CallBoss : saved;

    public override void Init()
    {
        base.Init();
        CloseNextBtn();
        SetSteps(
            (Steps.TapTheEnemy, TapTheEnemy),
            (Steps.AnnounceTasks, AnnounceTasks),
            (Steps.ShowTasks, ShowTasks),
            (Steps.FightOn, FightOn),
            (Steps.TellOfBoss, TellOfBoss),
            (Steps.HideTip, HideTip),
            (Steps.CallBoss, CallBoss),
            (Steps.FightBoss, FightBoss),
            (Steps.PraiseVictory, TellAndWait),
            (Steps.OpenWorkshop, OpenWorkshop),
            (Steps.WaitForOpening, WaitForOpening),
            (Steps.WatchFirstSoldier, WatchFirstSoldier),
            (Steps.PromiseMore, TellAndWait),
            (Steps.AnnounceNotice, AnnounceNotice));
        Screen.CanScroll = false;
        // Each of them comes when it is spoken of.
        Screen.mission.Active = actionIndex > (int)Steps.AnnounceTasks;
        Screen.attackBoss.Active = actionIndex >= (int)Steps.CallBoss;
        Screen.functionNotice.Active = Workshop.unlock.Active = Workshop.upgrade.Active = false;
        GoOn();
    }

    // ---- The first enemies

    void TapTheEnemy()
    {
        ShowHeroAndTip();
        Screen.ScrollTo(0, 0.2f).OnComplete(() =>
        {
            ShowGuideViewAndFingerAnim(Screen.clickHarmBtn.Node);
            var hasTapped = false;
            OnClick(Screen.clickHarmBtn, () => hasTapped = true);
            WaitFor(Const.Event_WaveChange, () => hasTapped);
        });
    }

    void AnnounceTasks() => Pause(FirstCoinsSeconds, () => Announce(UnlockType.MainTask));

    void ShowTasks()
    {
        Screen.mission.Active = true;
        ShowGuideView(Screen.mission.Node, () => Tell());
    }

    void FightOn()
    {
        CloseAll();
        ShowFingerAnim(Screen.clickHarmBtn.Node);
        OnEvent(Const.Event_WaveChange, CountWave);
    }

    void CountWave()
    {
        if (++count > 1) GoOn();
    }

    // ---- The boss

    /// <summary>Where 自动 is on he has come already, and his time runs: nobody is asked to call him.</summary>
    void TellOfBoss()
    {
        if (IsBossCalled) GoOn();
        else TellAndWait();
    }

    void HideTip()
    {
        CloseHeroAndTip();
        CloseNextBtn();
        GoOn();
    }

    void CallBoss()
    {
        var button = Screen.attackBoss.ChallengeBtn;
        // When he got away, or the game was closed, he can be called after another wave.
        ShowFingerAnim(Screen.clickHarmBtn.Node);
        WaitUntil(() => IsBossCalled || button is { Active: true, Interactable: true }, () =>
        {
            if (IsBossCalled) GoOn();
            else AskFor(button);
        });
    }

    void FightBoss()
    {
        CloseGuideViewAndFingerAnim();
        if (IsBossBeaten)
        {
            GoOn();
            return;
        }
        OnEvent(Const.Event_WaveChange, LeaveBoss);
        After(FingerSeconds, () => ShowFingerAnim(Screen.clickHarmBtn.Node));
    }

    void LeaveBoss()
    {
        // A player who lets him go has to call him again.
        if (IsBossBeaten) GoOn();
        else JumpTo(Steps.CallBoss);
    }

    // ---- The first soldiers

    void OpenWorkshop()
    {
        CloseNextBtn();
        CloseHeroAndTip();
        if (!Workshop.isLock)
        {
            GoOn();
            return;
        }
        Workshop.unlock.Active = true;
        AskFor(Workshop.unlock, static () => !Workshop.isLock);
    }

    void WaitForOpening()
    {
        CloseGuideViewAndFingerAnim();
        After(OpeningSeconds, GoOn);
    }

    void WatchFirstSoldier()
    {
        Workshop.SetBodySpeak("袍来！");
        Workshop.SetWeaponSpeak("剑来！");
        Screen.CanScroll = true;
        Workshop.CloseAllSoldier();
        Workshop.OpenSoldier(0);
        Workshop.SetSoldierCount(1);
        After(FirstSoldierSeconds, () =>
        {
            Workshop.SetBirthSpeak("倒下了一个我");
            Workshop.SetBodySpeak("还有千千万万个我！");
            Workshop.SetWeaponSpeak("你倒是帮忙戳一下啊！");
            Workshop.SetSoldierCount(-1);
            ShowFingerAnim(Screen.clickHarmBtn.Node);
            OnEvent(Const.Event_WaveChange, CountWave);
        });
    }

    void AnnounceNotice()
    {
        CloseNextBtn();
        CloseHeroAndTip();
        Announce(UnlockType.Notice);
    }

    void Announce(UnlockType type) => Menu.UnLockMenu(type, GoOn, isPartOfTutorial: true);
}
