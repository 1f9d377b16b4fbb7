/*
 * Presents a PointOutcome without changing it. Open hands it to Init, which keeps it for the later
 * steps, so nothing that reads IsSettled may run earlier. A button or the countdown then leads to
 * BackEvent, which for a settled point opens the dungeons' page and, if the run is over, may lay
 * its summary on top. Hide clears both timers and brings the music back.
 */
namespace Shanmen.Game.Dungeons;

/// <summary>Shows how a point has ended and what fell there, or that a lost wave leaves another line-up.</summary>
public sealed class UIEctypePointResultPop : UIBase, IGalleryScreen
{
    const int SecondsToRead = 5;
    const float SilentSeconds = 2, FirstDropAfter = 0.3f, DropsApart = 0.12f;

    [Node] ResultHead resultImage;
    [Node] ItemList<RewardTile> rewordGoodsGo;
    [Node] Node fristFailGo, addTextGo;
    [Node] Label qifuBuffText;
    [Node] AutoAnswer timedownTF;
    [Node] Button winBtn, failBtn, fristFailBtn;
    /// <summary>Stays hidden here; <see cref="UIEctypeResultPop"/> shows these ways when the run is lost.</summary>
    [Node] WaysToGrow jumpGO;

    PointOutcome outcome = null!;
    int hideGBGMusicTimeId;

    bool IsSettled => outcome.Result != EctypeResult.FirstFail;

    public static void Open(PointOutcome outcome)
    {
        var pop = UIManager.Instance.ShowPopUp<UIEctypePointResultPop>();
        pop.Init(outcome);
        // It comes in the middle of the fight, when the player is pressing other things.
        App.Current.Input.Ignore();
        if (pop.IsSettled) Guides.Advance(GuideType.UnlockRishGuide);
    }

    protected override void Wake()
    {
        foreach (var button in (Button[])[winBtn, failBtn, fristFailBtn]) button.Clicked += BackEvent;
        jumpGO.Chosen += Hide;
    }

    void Init(PointOutcome shown)
    {
        outcome = shown;
        // A first failure starts no countdown of its own, so one left from an earlier Init would
        // answer for it.
        timedownTF.Stop();
        RefreshUI(shown.Result);
        InitAllReward();
        if (IsSettled && DungeonRun.IsLearnt) OpenTimeDown();
    }

    void RefreshUI(EctypeResult result)
    {
        winBtn.Active = result == EctypeResult.Win;
        failBtn.Active = result == EctypeResult.Fail;
        fristFailBtn.Active = fristFailGo.Active = !IsSettled;
        addTextGo.Active = IsSettled;
        resultImage.Fill(won: winBtn.Active);
        AudioManager.SetBGMusic(false);
        AudioManager.Play(winBtn.Active ? "jj_victory" : "jj_fail");
        // The old task goes first, so that a second Init leaves one task, whose id Hide can
        // delete.
        App.Timers.DeleteTimeTask(hideGBGMusicTimeId);
        hideGBGMusicTimeId = App.Timers.AddTimeTask(PlayMusicAgain, SilentSeconds, owner: this);
    }

    void InitAllReward()
    {
        var blessAddCount = outcome.Fortune?.Value ?? 0;
        qifuBuffText.Text = outcome.Fortune is { } fortune ? $"【{fortune.Des}】加成{blessAddCount}" : "【无祝福效果】";
        rewordGoodsGo.Fill(outcome.Drops.Index(), (tile, drop) =>
        {
            var line = drop.Item;
            // The count already holds the bonus: a drop of 15 with a bonus of 3 reads 18 (+3).
            var amount = Marked.In("#FFEAAB", line.count) + " " + Marked.GainOnDark($"(+{blessAddCount})");
            tile.Fill(line.Sprite, amount, line.name, line.Quality);
            // The first three tiles appear after 0.3, 0.42 and 0.54 seconds.
            tile.Node.PopInAfter(FirstDropAfter + drop.Index * DropsApart);
        });
    }

    static void PlayMusicAgain()
    {
        AudioManager.SetBGMusic(true);
        AudioManager.ChangeBGM("home");
    }

    void OpenTimeDown() =>
        timedownTF.Begin(SecondsToRead, static left => DungeonRun.IsOn ? $"{left}秒后自动下一关" : $"{left}秒后自动返回", TimeDownEvent);

    void TimeDownEvent()
    {
        BackEvent();
        // BackEvent has opened the page by now. OpenAutoFight does nothing once the run is over,
        // so winning the last point doesn't set the hero walking.
        if (outcome.Result == EctypeResult.Win) UIEctypePanel.Instance.OpenAutoFight();
    }

    void BackEvent()
    {
        if (IsSettled)
        {
            UIEctypePanel.Open();
            var isLost = outcome.Result == EctypeResult.Fail;
            // The last point won leads to the summary in any case, a lost run only when IsLearnt
            // holds. What is left for the finger is a won point with more to come.
            if (outcome.isFinlsh || (isLost && DungeonRun.IsLearnt)) UIEctypeResultPop.Open(outcome.Result, outcome.Level);
            else if (DungeonRun.IsLearnt) UIEctypePanel.Instance.PointAtFight();
        }
        Hide();
    }

    public override void Hide()
    {
        // Closing within the two silent seconds restarts the music at once, and the pending task
        // must not start it again.
        App.Timers.DeleteTimeTask(hideGBGMusicTimeId);
        timedownTF.Stop();
        PlayMusicAgain();
        base.Hide();
    }

    double IGalleryScreen.ShowSeconds => 1;

    void IGalleryScreen.FillForGallery()
    {
        DungeonRun.Begin(0);
        var drops = DungeonRun.GradeOf(0).Reward.Take(3).Select(static key => Rewards.OfDungeon(key, 15).Line()).ToList();
        Init(new(0, EctypeResult.Win, isFinlsh: false, drops, StaticData.GetInfo<TurbulentBlessInfo>((int)BlessType.LuckyStrike)));
    }

    [GalleryState]
    void FirstFail() => Init(PointOutcome.FirstFail);
}
