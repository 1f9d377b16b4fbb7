using System.Numerics;

namespace Shanmen.Game.Battle;

// The enemy, the player's own blows, and a boss's time.
public sealed partial class UIGamePanel
{
    /// <summary>Seconds between two blows of the player's finger.</summary>
    const float BlowEvery = 0.1f;

    /// <summary>Seconds left at which the boss is about to go, at which they are counted, and at which the field's edge glows.</summary>
    const int WarningSecond = 15, CountedSeconds = 10, UrgentSeconds = 5;

    const int SpeaksEvery = 8;
    const float SpeechSeconds = 3;

    /// <summary>Steps in which the bar of a boss's time shrinks.</summary>
    const float TimeSteps = 190;

    static readonly Color BlowColor = new(0xFF, 0x7A, 0x4A);

    [Node] public UIHpItem enemyHpItem;
    [Node] public Button clickHarmBtn;
    [Node] Button autoBoss, giveUp;
    [Node] public UIBossSpeak uiBossSpeak;
    [Node] Label nameText;
    /// <summary>The wave's number, and the mark that takes its place while the boss is fought.</summary>
    [Node] Label wave;
    [Node] Node boosImage;
    [Node] Bar bossProgress;
    [Node] Image autoImage;
    [Node] Node autoRotateImage, bossEscapeTip, bassEscapeYetTip, battleHongkuang, attackBossDialogue;
    [Node] WordArt bassEscapeCountDown;

    /// <summary>After the last wave the boss comes without being called.</summary>
    public bool isBoss = true;

    float clickIntervalTime;
    Tween? autoAnim;
    int dialogueTask;

    public void ChangeName(string name) => nameText.Text = name;

    public void ShowEnemyBar(bool isShown) => enemyHpItem.Active = isShown;

    public void UpdateWave()
    {
        if (Runner.mode == LevelMode.Turbulent) return;
        var player = GameData.PlayerInfo;
        var waves = player.MonstersList.Count;
        var isBossWave = player.Wave > waves;
        giveUp.Active = boosImage.Active = isBossWave;
        wave.Node.Parent!.Active = !isBossWave;
        wave.Text = $"{player.Wave}/{waves}";
        attackBoss.SetChallengeActive(player.MaxWave > waves && player.Wave != player.MaxWave && !Runner.isBossEscape);
        attackBoss.RefreshInfo();
    }

    // ---- What the player does

    /// <summary>A tap on the field hits the enemy.</summary>
    public void ClickHarm()
    {
        if (Runner.enemy is not { } enemy || clickIntervalTime > 0) return;
        if (Runner.IsDungeonPaused) return;
        AudioManager.Play("djgj");
        if (Runner.lingboWeiBuDebuff)
        {
            enemy.Vertigo();
            return;
        }
        var at = App.Input.Pointer;
        if (PooledEffect.Show("effect_dianji", shootParent, at) is { } blow) blow.Mirrored = App.Random.Next(2) == 0;
        enemy.Hit(TapDamage, HitSource.Tap, BlowColor);
        clickIntervalTime = BlowEvery;
    }

    /// <summary>A tenth of the soldiers' damage, and a little more, so that a player without soldiers can begin.</summary>
    static BigInteger TapDamage => StaticData.GetAllSoldierHarm() / 10 + 10;

    public void GiveUp()
    {
        GameData.ResetWave();
        Runner.GiveUpBoss();
        SwitchAutoBoss(false);
    }

    public void AutoStartBoss() => SwitchAutoBoss(!isBoss);

    public void SwitchAutoBoss(bool status)
    {
        isBoss = status;
        if (!Node.ActiveInTree) return;
        autoAnim ??= autoRotateImage.TurnBy(-720, 2).SetEase(Ease.Linear).Endless(Loop.Add);
        autoAnim.Paused = !status;
        autoRotateImage.Alpha = status ? 1 : 0.5f;
        autoImage.Sprite = status ? "GamePanel/Automatic_On" : "GamePanel/Automatic_Off";
    }

    // ---- The boss and his time

    /// <summary>Time left, 0 to 1.</summary>
    public void UpdateBossProgress(float progress)
    {
        var shown = MathF.Ceiling(progress * TimeSteps) / TimeSteps;
        if (bossProgress.Value != shown) bossProgress.Value = shown;
    }

    public void SetBossProgressShow(bool isShow)
    {
        if (bossProgress.Node.Parent!.Active == isShow) return;
        bossProgress.Node.Parent.Active = isShow;
        if (!isShow) EndWarnings();
    }

    /// <summary>A second of the countdown begins.</summary>
    public void ShowBosssDialogueEscape(int countDown, bool first)
    {
        if (first || countDown % SpeaksEvery == 0) BossSpeak();
        if (countDown == WarningSecond) RunWarningAcross();
        else if (countDown <= CountedSeconds)
        {
            bassEscapeCountDown.Word = $"Text_Countdown_0{countDown}";
            AudioManager.Play("bosstime");
            PlayCountDownAnim();
            if (countDown == UrgentSeconds) ShowBattleHongKuang(true);
        }
    }

    void RunWarningAcross()
    {
        const float BeyondEdgeX = 860, Seconds = 5;
        bossEscapeTip.KillTweens();
        bossEscapeTip.Active = true;
        bossEscapeTip.X = BeyondEdgeX;
        bossEscapeTip.MoveXTo(-BeyondEdgeX, Seconds).SetEase(Ease.Linear).OnComplete(() => bossEscapeTip.Active = false);
    }

    void BossSpeak()
    {
        if (Runner.enemy is not { } boss || StaticData.GetInfo<EnemyInfo>(boss.EnemyID) is not { Dialogue: { Length: > 0 } lines }) return;
        if (lines[App.Random.Next(lines.Length)] is { Length: > 0 } line) ShowBossSpeak(line);
    }

    void PlayCountDownAnim()
    {
        var digit = bassEscapeCountDown.Node;
        digit.KillTweens();
        digit.Active = true;
        digit.Scale = Vector2.Zero;
        digit.Sequence()
            .Append(digit.ScaleTo(1, 0.4f).SetEase(Ease.InQuad))
            .Append(digit.ScaleTo(1.7f, 0.3f).SetEase(Ease.InQuad))
            .Append(digit.ScaleTo(2, 0.2f).SetEase(Ease.InQuad))
            .OnComplete(HideBossEscapy);
    }

    /// <summary>The red glow along the field's edge.</summary>
    void ShowBattleHongKuang(bool flag)
    {
        battleHongkuang.KillTweens();
        battleHongkuang.Active = flag;
        battleHongkuang.Alpha = 0;
        if (!flag) return;
        battleHongkuang.FadeTo(1, 1).SetEase(Ease.Linear).Repeat(UrgentSeconds, Loop.Return).OnComplete(() => ShowBattleHongKuang(false));
    }

    /// <summary>The boss is gone, and with him whatever urged the player on.</summary>
    public void EndWarnings()
    {
        HideBossEscapy();
        ShowBattleHongKuang(false);
        bossEscapeTip.KillTweens();
        bossEscapeTip.Active = false;
    }

    public void HideBossEscapy() => bassEscapeCountDown.Active = false;

    public void ShowBossEscapeYet()
    {
        bassEscapeYetTip.KillTweens();
        bassEscapeYetTip.ShowAlone();
        bassEscapeYetTip.Scale = Vector2.Zero;
        bassEscapeYetTip.ScaleTo(1, 0.2f);
        bassEscapeYetTip.ScaleTo(0, 0.2f).Delay(2).OnComplete(() => bassEscapeYetTip.Active = false);
    }

    public void ShowBossSpeak(string text) => uiBossSpeak.Init(text, SpeechSeconds);
    public void HideBossSpeak() => uiBossSpeak.Recycle();

    public void ShowBossHint(bool isBoss, string name) => uiBossHint.Show(isBoss, name);
    public void ShowBeatBoss() => uiBossHint.ShowPass();
    public void ShowEctypeStartAnim() => uiBossHint.ShowEctypeStartAnim();

    // ---- Nothing in the game calls these.

    /// <summary>Calls the boss at once.</summary>
    public void StartBoss() => attackBoss.ChallengeEvent();

    /// <summary>Reminds the player that the boss can be called.</summary>
    public void ShowAttackBoss()
    {
        attackBossDialogue.Active = true;
        App.Timers.DeleteTimeTask(dialogueTask);
        dialogueTask = App.Timers.AddTimeTask(() => attackBossDialogue.Active = false, 2, owner: this);
    }
}
