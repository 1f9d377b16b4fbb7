namespace Shanmen.Game.Dungeons;

/// <summary>The daily chests, one for each difficulty.</summary>
public sealed class UIEctypeRewordPop : UIBase, IGalleryScreen
{
    [Node] Button closeBtn;
    [Node] ItemList<DayChestItem> chests;

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        Listen(Refresh, Const.Event_EctypeDayRewordChange);
    }

    public override void Refresh() => chests.Fill(Enumerable.Range(0, DungeonRun.Difficulties), static (item, level) => item.Init(level));

    void IGalleryScreen.PrepareForGallery()
    {
        DungeonRun.Record.FinishEctype.AsSpan(0, 3).Fill(true);
        GameData.EctypeDayRewordIsGet(0, true);
    }
}

/// <summary>A difficulty's daily chest, and what is in it.</summary>
public sealed class DayChestItem : Component
{
    [Node] Image badge;
    [Node] Label levelName, stateText;
    [Node] ItemList<RewardTile> goods;
    [Node] DungeonPrize chest;
    [Node] Node redPoint;

    public void Init(int level)
    {
        var pack = Prizes.DayChest(level);
        var state = Prizes.DayChestState(level);
        badge.Sprite = DungeonRun.GetSprite(level);
        levelName.Text = DungeonRun.GetEctypeLevelStr(level);
        stateText.Text = state == PrizeState.Far ? "未通关" : "已通关";
        goods.Fill(Prizes.LibaoGoodsListCreat(pack), static (tile, line) => tile.Fill(line.Sprite, line.CountText, quality: line.Quality));
        chest.Fill(Prizes.PictureOf(pack), state == PrizeState.Due ? "领取" : "", state);
        redPoint.Active = state == PrizeState.Due;
        chest.Node.Grey = state == PrizeState.Far;
        chest.OnClick = () => Prizes.BoxClickEvent(level);
    }
}
