using Shanmen.Game.Store;
using Shanmen.Game.Tutorial;

namespace Shanmen.Game.Dungeons;

/// <summary>Shows how a point has ended and what fell there, or that a lost wave leaves another line-up.</summary>
public sealed class UIEctypePointResultPop : UIBase, IGalleryScreen
{
    const int SecondsToRead = 5;
    const float SilentSeconds = 2, FirstDropAfter = 0.3f, DropsApart = 0.12f;

    [Node] ResultHead resultImage;
    [Node] ItemList<RewardTile> rewordGoodsGo;
    [Node] Node fristFailGo, addTextGo;
    [Node] Label qifuBuffText, timedownTF;
    [Node] Button winBtn, failBtn, fristFailBtn;

    /// <summary>None while the point isn't over.</summary>
    PointOutcome? outcome;
    int timedownID, hideGBGMusicTimeId;

    public static void Open(PointOutcome outcome)
    {
        UIManager.Instance.ShowPopUp<UIEctypePointResultPop>().Init(outcome);
        GuideManager.Advance(GuideType.UnlockRishGuide);
    }

    public static void OpenFirstFail() => UIManager.Instance.ShowPopUp<UIEctypePointResultPop>().Init(null);

    protected override void Wake()
    {
        foreach (var button in (Button[])[winBtn, failBtn, fristFailBtn]) button.Clicked += BackEvent;
    }

    void Init(PointOutcome? shown)
    {
        outcome = shown;
        EndTimers();
        winBtn.Active = shown is { IsWon: true };
        failBtn.Active = shown is { IsWon: false };
        fristFailBtn.Active = fristFailGo.Active = shown is null;
        addTextGo.Active = shown is not null;
        resultImage.Fill(won: winBtn.Active);
        AudioManager.SetBGMusic(false);
        AudioManager.Play(winBtn.Active ? "jj_victory" : "jj_fail");
        hideGBGMusicTimeId = App.Timers.AddTimeTask(PlayMusicAgain, SilentSeconds, owner: this);

        var bonus = shown?.Fortune?.Value ?? 0;
        qifuBuffText.Text = shown?.Fortune is { } fortune ? $"【{fortune.Des}】加成{bonus}" : "【无祝福效果】";
        rewordGoodsGo.Fill((shown?.Drops ?? []).Index(), (tile, drop) =>
        {
            var line = drop.Item.Line();
            tile.Fill(line.Sprite, $"<color=#FFEAAB>{line.count}</color> <color=#3EDD00>(+{bonus})</color>", line.name, line.Quality);
            tile.Node.PopInAfter(FirstDropAfter + drop.Index * DropsApart);
        });
        if (shown is not null && DungeonRun.IsLearnt) OpenTimeDown(shown.IsWon);
    }

    static void PlayMusicAgain()
    {
        AudioManager.SetBGMusic(true);
        AudioManager.ChangeBGM("home");
    }

    void OpenTimeDown(bool isWon)
    {
        var left = SecondsToRead;
        timedownID = App.Timers.AddTimeTask(() =>
        {
            timedownTF.Text = DungeonRun.IsOn ? $"{left}秒后自动下一关" : $"{left}秒后自动返回";
            if (--left >= 0) return;
            BackEvent();
            if (isWon) UIEctypePanel.Instance.OpenAutoFight();
        }, 1, count: 0, owner: this);
    }

    void BackEvent()
    {
        if (outcome is not null)
        {
            UIEctypePanel.Open();
            if (outcome.IsCleared) UIEctypeResultPop.Open(cleared: outcome.Level);
            else if (DungeonRun.IsLearnt && outcome.IsWon) UIEctypePanel.Instance.PointAtFight();
            else if (DungeonRun.IsLearnt) UIEctypeResultPop.Open(cleared: null);
        }
        Hide();
    }

    public override void Hide()
    {
        EndTimers();
        PlayMusicAgain();
        base.Hide();
    }

    void EndTimers()
    {
        App.Timers.DeleteTimeTask(hideGBGMusicTimeId);
        App.Timers.DeleteTimeTask(timedownID);
        timedownTF.Text = "";
    }

    double IGalleryScreen.ShowSeconds => 1;

    void IGalleryScreen.FillForGallery()
    {
        DungeonRun.Begin(0);
        List<Goods> drops = [.. DungeonRun.GradeOf(0).Reward.Take(3).Select(static key => Rewards.OfDungeon(key, 15))];
        Init(new(0, IsWon: true, IsCleared: false, drops, StaticData.GetInfo<TurbulentBlessInfo>((int)BlessType.LuckyStrike)));
    }

    [GalleryState]
    void FirstFail() => Init(null);
}
