using Shanmen.Game.Bars;

namespace Shanmen.Game.Dungeons;

/// <summary>Closes a run with all that it has brought. After a lost one it shows where to grow stronger.</summary>
public sealed class UIEctypeResultPop : UIBase, IGalleryScreen
{
    [Node] ResultHead head;
    [Node] ScrollView scrollRect;
    [Node] ItemList<RewardTile> parentTran;
    [Node] Node nothing, ExtraReward, jumpGO;
    [Node] RewardTile extra;
    [Node] Button winBtn, failBtn, heroBtn, forgeBtn, plantBtn;

    int? difficulty;

    /// <param name="cleared">The difficulty that was cleared; none for a run that was lost or given up.</param>
    public static void Open(int? cleared) => UIManager.Instance.ShowPopUp<UIEctypeResultPop>().Init(cleared);

    protected override void Wake()
    {
        winBtn.Clicked += BackEvent;
        failBtn.Clicked += BackEvent;
        heroBtn.Clicked += () => Leave(static menu => menu.OpenHero());
        forgeBtn.Clicked += () => Leave(static menu => menu.OpenForge());
        plantBtn.Clicked += () => Leave(static menu => menu.OpenBattle());
    }

    void Init(int? cleared)
    {
        difficulty = cleared;
        winBtn.Active = ExtraReward.Active = cleared is not null;
        failBtn.Active = jumpGO.Active = cleared is null;
        head.Fill(won: cleared is not null);
        if (cleared is { } level) extra.Fill(DungeonRun.ClearRewardOf(level));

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
        if (difficulty is { } level) UIEctypePointFinlshPop.Announce(cleared: level);
        Hide();
    }

    void Leave(Action<UIMainPanel> open)
    {
        Hide();
        open(UIMainPanel.Instance);
    }

    void IGalleryScreen.FillForGallery()
    {
        foreach (var kind in Enum.GetValues<EctypeGoodsType>().Take(6)) GameData.RecordEctypeReward(kind, 64, 0);
        Init(cleared: 2);
    }

    [GalleryState]
    void Lost()
    {
        GameData.RecordEctypeReward(EctypeGoodsType.XiaKeLing, 18, 0);
        Init(cleared: null);
    }
}
