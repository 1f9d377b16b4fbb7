/*
 * Sums up a finished run from the gains in the record, with the clearing reward after a victory or
 * the ways to grow after a defeat. It pays nothing itself. Init keeps the result and the
 * difficulty because BackEvent needs them on closing, when a won run leads on to the news of the
 * next difficulty.
 */
namespace Shanmen.Game.Dungeons;

/// <summary>Closes a run with all that it has brought. After a lost one it shows where to grow stronger.</summary>
public sealed class UIEctypeResultPop : UIBase, IGalleryScreen
{
    const int MostLarge = 3;

    [Node] ResultHead head;
    [Node] ScrollView scrollRect;
    /// <summary>Up to three gains are shown large; more scroll.</summary>
    [Node] ItemList<RewardTile> few, parentTran;
    [Node] Node nothing, ExtraReward;
    [Node] WaysToGrow jumpGO;
    [Node] RewardTile extra;
    [Node] Button winBtn, failBtn;

    EctypeResult result;
    int difficulty;

    bool IsWon => result == EctypeResult.Win;

    public static void Open(EctypeResult result, int level) => UIManager.Instance.ShowPopUp<UIEctypeResultPop>().Init(result, level);

    protected override void Wake()
    {
        winBtn.Clicked += BackEvent;
        failBtn.Clicked += BackEvent;
        jumpGO.Chosen += Hide;
    }

    void Init(EctypeResult shown, int level)
    {
        result = shown;
        difficulty = level;
        winBtn.Active = ExtraReward.Active = IsWon;
        failBtn.Active = jumpGO.Active = !IsWon;
        head.Fill(IsWon);
        if (IsWon) extra.Fill(DungeonRun.ClearRewardOf(level));

        // Keys that the enum doesn't define are left out before they are turned into goods.
        var gains = DungeonRun.Record.EctypeAllReward.Where(static gain => Enum.IsDefined(gain.Key))
            .Select(static gain => Goods.Dungeon(gain.Key, gain.Value).Line()).ToList();
        nothing.Active = gains.Count == 0;
        var areFew = gains.Count <= MostLarge;
        // Both lists are filled each time, one of them with nothing, so that no earlier tiles
        // remain. Three gains go to few, four to parentTran.
        few.Fill(areFew ? gains : [], ShowGain);
        parentTran.Fill(areFew ? [] : gains, ShowGain);
        // What fits stands in the middle.
        var room = scrollRect.Node.Parent!.Size;
        // The view takes the smaller width: a list of 500 in a room of 700 gets 500, while one of
        // 900 gets 700 and scrolls.
        scrollRect.Node.Size = room with { X = Math.Min(room.X, parentTran.Node.Size.X) };
        scrollRect.MoveTo(default);
        AudioManager.Play("cd_overview");
    }

    static void ShowGain(RewardTile tile, StoreOneGoods gain) => tile.Fill(gain.Sprite, "x" + gain.CountText, gain.name, gain.Quality);

    void BackEvent()
    {
        // Announce may still show nothing, if that difficulty was announced before or none
        // follows.
        if (IsWon) UIEctypePointFinlshPop.Announce(cleared: difficulty);
        Hide();
    }

    void IGalleryScreen.FillForGallery()
    {
        foreach (var kind in Enum.GetValues<EctypeGoodsType>().Take(6)) GameData.RecordEctypeReward(kind, 64, 0);
        Init(EctypeResult.Win, level: 2);
    }

    [GalleryState]
    void Lost()
    {
        GameData.RecordEctypeReward(EctypeGoodsType.XiaKeLing, 18, 0);
        Init(EctypeResult.Fail, level: 0);
    }
}
