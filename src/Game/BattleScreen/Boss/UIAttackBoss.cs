/*
 * Compares the player's current and best wave with the level's wave list and shows one of three
 * states: a progress bar, a button that calls the boss, or a sign that he is being fought.
 * RefreshInfo picks the state and passes it to SwitchStatus, which sets the visible nodes, the
 * glow and the size. It then starts or cancels a chain of timers that shows the reminder bubble. A
 * tap only changes the wave and cuts the enemy; the display follows at the next RefreshInfo.
 */
namespace Shanmen.Game.Battle;

/// <summary>
/// The level's boss and how far the waves have come. Once he was reached in this level it grows and glows: then a tap
/// calls him at once.
/// </summary>
public sealed class UIAttackBoss : Component
{
    public enum Status { CanChallenge, CannotChallenge, Challenging }

    const float LargeScale = 1.3f, ScaleSeconds = 0.5f, BubbleSeconds = 5;

    [Node] public Button ChallengeBtn;
    [Node] Image Icon;
    [Node] Label LevelTF;
    [Node] Bar ProGo;
    [Node] Node ChallengingBtn, BubbleGO, RedLight;

    Status curStatus;
    Tween? tween;
    int bubbleTimeID;
    bool isWaitingPop;

    /// <summary>Seconds between two bubbles that remind the player.</summary>
    public float BubbleTime { get; set; } = 20;

    protected override void Wake() => ChallengeBtn.Clicked += ChallengeEvent;

    public void RefreshInfo()
    {
        var player = GameData.PlayerInfo;
        var boss = StaticData.GetInfo<LevelInfo>(player.Level) is { } level ? StaticData.GetInfo<EnemyInfo>(level.BossID) : null;
        Icon.Sprite = boss is null ? "" : "MapPanel/" + boss.MapIcon2;
        LevelTF.Text = $"第{player.Level}关";

        var waves = player.MonstersList.Count;
        var wave = player.Wave;
        var best = player.MaxWave;
        var wasBossReached = best > waves;
        // The current wave is tested first, since during a boss fight the best wave may lie beyond
        // the list too.
        if (wave > waves) SwitchStatus(Status.Challenging);
        else SwitchStatus(wasBossReached ? Status.CanChallenge : Status.CannotChallenge);
        if (curStatus == Status.CanChallenge) StartBubbles();
        else CancelBubble();
        // With 10 waves and a best of 4, this gives 3, shown as "3/10" with the bar at 0.3. The
        // clamp keeps a best of 0 from giving -1.
        var passed = Math.Clamp((curStatus == Status.CanChallenge ? waves : best) - 1, 0, waves);
        ProGo.Value = waves > 0 ? (float)passed / waves : 0;
        ProGo.Text = $"{passed}/{waves}";
    }

    /// <summary>While a boss is getting away he can't be called: until then nothing invites to it.</summary>
    public void SetChallengeActive(bool status)
    {
        ChallengeBtn.Interactable = status;
        ChallengeBtn.Node.Grey = !status;
        // The status stays the same; the call makes glow and size follow the new Interactable.
        SwitchStatus(curStatus);
    }

    public void ChallengeEvent()
    {
        GameData.BossWave();
        LevelManager.Instance.CutEnemy();
    }

    public void SwitchStatus(Status status)
    {
        curStatus = status;
        var can = status == Status.CanChallenge;
        ChallengingBtn.Active = status == Status.Challenging;
        ProGo.Active = status == Status.CannotChallenge;
        ChallengeBtn.Active = can;
        if (!can) BubbleGO.Active = false;
        var invites = RedLight.Active = can && ChallengeBtn.Interactable;
        tween?.Kill();
        tween = Node.ScaleTo(invites ? LargeScale : 1, ScaleSeconds);
    }

    void StartBubbles()
    {
        // Repeated refreshes must not start a second chain or put off the waiting bubble.
        if (isWaitingPop) return;
        isWaitingPop = true;
        BubbleGO.Active = false;
        bubbleTimeID = App.Timers.AddTimeTask(ShowBubble, BubbleTime, owner: this);
    }

    public void ShowBubble()
    {
        BubbleGO.Active = true;
        // Each step stores its own timer's ID, so CancelBubble can break the chain at either
        // stage. By default a bubble shows after 20 seconds, hides at 25 and returns at 45.
        bubbleTimeID = App.Timers.AddTimeTask(() =>
        {
            BubbleGO.Active = false;
            bubbleTimeID = App.Timers.AddTimeTask(ShowBubble, BubbleTime, owner: this);
        }, BubbleSeconds, owner: this);
    }

    public void CancelBubble()
    {
        App.Timers.DeleteTimeTask(bubbleTimeID);
        isWaitingPop = false;
    }
}
