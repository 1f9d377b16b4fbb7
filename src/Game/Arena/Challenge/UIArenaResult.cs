/*
 * Presents a finished challenge; the award has been paid before it opens, and nothing here changes
 * it. Open shows the panel, fills it through InitUI and sets the sound. ShowRank animates only a
 * climb, with BeginCount and EndCount switching its effects. Every way out goes through LeaveFor,
 * which closes this panel and a duel behind it before it opens the chosen module.
 */
using System.Numerics;
using Shanmen.Game.Bars;

namespace Shanmen.Game.Arena;

/// <summary>No challenge ends in a draw today: whatever is even goes to the rival.</summary>
public enum ArenaResult
{
    Draw,
    Failure,
    Victory,
}

/// <summary>How a challenge has ended, with the player's rank and prestige before and after it.</summary>
public sealed record ArenaOutcome(ArenaResult Result, int OldRank, int NewRank, int OldRepu, int NewRepu, List<StoreOneGoods> Paid);

/// <summary>The end of a challenge: the rank, what it brought, and for the loser three ways to grow stronger.</summary>
public sealed class UIArenaResult : UIBase, IGalleryScreen
{
    /// <summary>The rank begins to count when the scroll has unrolled.</summary>
    const float UnrollSeconds = 0.5f, CountSeconds = 0.8f, PulseSeconds = 0.2f, PulseScale = 1.2f;

    /// <summary>How far head and scroll make way for the loser's advice.</summary>
    const float AdviceHeight = 140;

    [Node] ResultHead resultIm;
    [Node] Node infoTran, rankUp, rankUpImage, rankDownImage, effectUp, jumpPanel;
    [Node] Label rankText, rankUpText, reputationText, reputationUpText;
    [Node] ItemList<RewardTile> awards;
    [Node] Button heroUpBtn, equipUpBtn, soldierUpBtn, sureBtn, backBtn;

    public static void Open(ArenaOutcome outcome)
    {
        UIManager.Instance.ShowPopUp<UIArenaResult>().InitUI(outcome);
        // A draw has no sound of its own, but the music changes in each case.
        if (outcome.Result != ArenaResult.Draw) AudioManager.Play(outcome.Result == ArenaResult.Victory ? "jj_victory" : "jj_fail");
        AudioManager.ChangeBGM("home");
    }

    protected override void Wake()
    {
        heroUpBtn.Clicked += () => LeaveFor(UIMainPanel.Instance.OpenHero);
        equipUpBtn.Clicked += () => LeaveFor(UIMainPanel.Instance.OpenForge);
        soldierUpBtn.Clicked += () => LeaveFor(UIMainPanel.Instance.OpenBattle);
        sureBtn.Clicked += Hide;
        backBtn.Clicked += Hide;
    }

    /// <summary>Whoever closes it: behind the duel there is nothing, so the arena comes back.</summary>
    public override void Hide() => LeaveFor(UIMainPanel.Instance.OpenArena);

    void LeaveFor(Action openModule)
    {
        // Calls the base version because this class's Hide leads back to LeaveFor and would never
        // end.
        base.Hide();
        UIColiseumPanel.Instance.TakeRankOfDuel();
        // A player who skips duels may have no such panel, or an inactive one; then there is
        // nothing to close.
        if (UIManager.Instance.GetBase<UIArenaAnimPanel>() is { Active: true } duel) duel.Hide();
        UIMainPanel.Instance.Show();
        openModule();
    }

    void InitUI(ArenaOutcome outcome)
    {
        var isWon = outcome.Result == ArenaResult.Victory;
        // Fill knows only win and loss, so a draw is set directly. Everything else treats a draw
        // like a loss, with the advice and the back button.
        if (outcome.Result == ArenaResult.Draw) resultIm.Outcome = ResultHead.Result.Draw;
        else resultIm.Fill(isWon);
        infoTran.Position = new(0, isWon ? 0 : AdviceHeight);
        sureBtn.Active = isWon;
        jumpPanel.Active = backBtn.Active = !isWon;
        reputationText.Text = $"{outcome.NewRepu}";
        var gain = outcome.NewRepu - outcome.OldRepu;
        reputationUpText.Active = gain != 0;
        // From 260 to 280 it reads (+20), from 280 to 272 a marked (-8). At 0 the label is hidden,
        // so its text does not matter.
        reputationUpText.Text = gain > 0 ? $"(+{gain})" : Marked.Warning($"({gain})");
        // Prestige is left out because it has its own labels above.
        awards.Fill(outcome.Paid.Where(static line => line.Goods.Kind != GoodsKind.Prestige),
            static (tile, line) => tile.Fill(line.Sprite, "+" + line.CountText, "", line.Quality));
        ShowRank(outcome.OldRank, outcome.NewRank);
    }

    void ShowRank(int oldRank, int newRank)
    {
        // Ends a count and its effects left over from an earlier showing, before the new values
        // are set.
        rankText.Node.KillTweens();
        EndCount();
        // Positive means a climb, since a lower number is better: 27 to 21 gives 6, 21 to 27 gives
        // -6.
        var places = oldRank - newRank;
        // The larger number is the old rank after a climb, where the count starts, and the new
        // rank after a fall, where it stays.
        rankText.Text = "排名：" + Math.Max(oldRank, newRank);
        rankUp.Active = places != 0;
        rankUpImage.Active = places > 0;
        rankDownImage.Active = places < 0;
        rankUpText.Text = places > 0 ? $"{places}" : Marked.Warning($"{places}");
        if (places <= 0) return;
        // The tween passes through fractions, so each value is rounded: halfway from 27 to 21 it
        // shows 24. It starts after 0.5 seconds and ends at 1.3.
        rankText.Node.Change(oldRank, newRank, CountSeconds, rank => rankText.Text = $"排名：{MathF.Round(rank)}")
            .SetEase(Ease.Linear).Delay(UnrollSeconds).OnStart(BeginCount).OnComplete(EndCount);
    }

    void BeginCount()
    {
        effectUp.Active = true;
        rankUpImage.ScaleTo(PulseScale, PulseSeconds).Endless(Loop.Return);
    }

    void EndCount()
    {
        effectUp.Active = false;
        // The pulse is endless and may stop at any size, so it has to be killed and the scale set
        // back.
        rankUpImage.KillTweens();
        rankUpImage.Scale = Vector2.One;
    }

    /// <summary>
    /// Long enough for the count, which ends after 1.3 seconds.
    /// </summary>
    double IGalleryScreen.ShowSeconds => 1.5;

    void IGalleryScreen.FillForGallery() => InitUI(new(ArenaResult.Victory, 27, 21, 260, 280, Example(1)));

    [GalleryState]
    void Lost() => InitUI(new(ArenaResult.Failure, 100, 100, 12060, 12068, Example(2)));

    [GalleryState]
    void DrawnAndFallen() => InitUI(new(ArenaResult.Draw, 21, 27, 280, 272, Example(2)));

    static List<StoreOneGoods> Example(int award) =>
        StaticData.GetInfo<ArenaBattleAwardInfo>(award)!.ToGoods().ConvertAll(static goods => goods.Line());
}
