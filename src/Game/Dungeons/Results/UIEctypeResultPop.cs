namespace Shanmen.Game.Dungeons;

/// <summary>Closes a run with all that it has brought. After a lost one it shows where to grow stronger.</summary>
public sealed class UIEctypeResultPop : UIBase, IGalleryScreen
{
    [Node] ResultHead head;
    [Node] ScrollView scrollRect;
    [Node] ItemList<RewardTile> parentTran;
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

        var gains = DungeonRun.Record.EctypeAllReward.Where(static gain => Enum.IsDefined(gain.Key));
        parentTran.Fill(gains, static (tile, gain) =>
        {
            var line = Goods.Dungeon(gain.Key, gain.Value).Line();
            tile.Fill(line.Sprite, "x" + line.CountText, line.name, line.Quality);
        });
        nothing.Active = parentTran.Count == 0;
        // A few stand in the middle; more scroll.
        var room = scrollRect.Node.Parent!.Size;
        scrollRect.Node.Size = room with { X = Math.Min(room.X, parentTran.Node.Size.X) };
        scrollRect.MoveTo(default);
        AudioManager.Play("cd_overview");
    }

    void BackEvent()
    {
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
