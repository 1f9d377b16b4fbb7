using System.Numerics;
using Shanmen.Game.Bars;
using Shanmen.Game.Tutorial;

namespace Shanmen.Game.Arena;

/// <summary>How a challenge has ended.</summary>
/// <param name="Prestige">What the player has now.</param>
/// <param name="Paid">What the challenge brought, the prestige first.</param>
public sealed record ArenaOutcome(bool IsWon, int OldRank, int NewRank, int Prestige, List<StoreOneGoods> Paid);

/// <summary>The end of a challenge: the rank, what it brought, and for the loser three ways to grow stronger.</summary>
public sealed class UIArenaResult : UIBase, IGalleryScreen
{
    /// <summary>The rank begins to count when the scroll has unrolled.</summary>
    const float UnrollSeconds = 0.5f, CountSeconds = 0.8f, PulseSeconds = 0.2f, PulseScale = 1.2f;

    /// <summary>How far head and scroll make way for the loser's advice.</summary>
    const float AdviceHeight = 140;

    [Node] ResultHead resultIm;
    [Node] Node infoTran, rankUp, rankUpImage, effectUp, jumpPanel;
    [Node] Label rankText, rankUpText, reputationText, reputationUpText;
    [Node] ItemList<RewardTile> awards;
    [Node] Button heroUpBtn, equipUpBtn, soldierUpBtn, sureBtn, backBtn;

    public static void Open(ArenaOutcome outcome)
    {
        UIManager.Instance.ShowPopUp<UIArenaResult>().InitUI(outcome);
        AudioManager.Play(outcome.IsWon ? "jj_victory" : "jj_fail");
        AudioManager.ChangeBGM("home");
        if (GuideManager.Step == UnlockArenaGuide.DuelStep) GuideManager.Advance(GuideType.UnlockArenaGuide);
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
        base.Hide();
        if (UIManager.Instance.GetBase<UIArenaAnimPanel>() is { Active: true } duel) duel.Hide();
        UIMainPanel.Instance.Show();
        openModule();
    }

    void InitUI(ArenaOutcome outcome)
    {
        resultIm.Fill(outcome.IsWon);
        infoTran.Position = new(0, outcome.IsWon ? 0 : AdviceHeight);
        sureBtn.Active = outcome.IsWon;
        jumpPanel.Active = backBtn.Active = !outcome.IsWon;
        reputationText.Text = $"{outcome.Prestige}";
        reputationUpText.Text = $"(+{outcome.Paid[0].count})";
        awards.Fill(outcome.Paid.Skip(1), static (tile, line) => tile.Fill(line.Sprite, "+" + line.CountText, "", line.Quality));
        ShowRank(outcome.OldRank, outcome.NewRank);
    }

    void ShowRank(int oldRank, int newRank)
    {
        rankText.Node.KillTweens();
        EndCount();
        rankText.Text = "排名：" + oldRank;
        rankUp.Active = newRank < oldRank;
        if (!rankUp.Active) return;
        rankUpText.Text = $"{oldRank - newRank}";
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
        rankUpImage.KillTweens();
        rankUpImage.Scale = Vector2.One;
    }

    double IGalleryScreen.ShowSeconds => 1.5;

    void IGalleryScreen.FillForGallery() => InitUI(new(true, 27, 21, 280, Example(1)));

    [GalleryState]
    void Lost() => InitUI(new(false, 100, 100, 12068, Example(2)));

    static List<StoreOneGoods> Example(int award) =>
        StaticData.GetInfo<ArenaBattleAwardInfo>(award)!.ToGoods().ConvertAll(static goods => goods.Line());
}
