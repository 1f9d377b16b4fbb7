namespace Shanmen.Game.Activities;

/// <summary>The world map: a road that climbs from boss to boss, with the hero where the battle stands.</summary>
public sealed class UIWorldMapPanel : UIBase, IGalleryScreen
{
    /// <summary>So many stages show beyond the hero's; clouds hide the rest.</summary>
    const int StagesAhead = 5;

    const int WalkingHero = 1;

    internal const float RowHeight = 240;

    /// <summary>The first stage's row is the third from the lower edge of its tile.</summary>
    const float TileBelowFirstRow = 2 * RowHeight;

    /// <summary>For the clouds at both ends of the road.</summary>
    const float RoomBelow = 190, RoomAbove = 290;

    /// <summary>How far from the road's middle the hero stands, towards his boss.</summary>
    const float HeroAside = 50;

    const float BobHeight = 6, BobSeconds = 0.7f;

    [Node] Button closeBtn;
    [Node] Label maxLevel, heroLevel;
    [Node] ScrollView listScrollRect;
    [Node] ItemList<WorldMapItem> mapItemListParent;
    [Node] Node hero, bubble;
    [Node] HeroShow heroPos;
    [Node] UIWorldMapTimeReward timeReward;

    static PlayerInfo Player => GameData.PlayerInfo;

    public static void Open() => UIManager.Instance.ShowPopUp<UIWorldMapPanel>();

    /// <summary>True when the reward of a stage below the current level waits, or a timed one.</summary>
    public static bool MapRedPoint() =>
        StaticData.Rows<WorldStage>().Any(static stage => BountyWaits(stage) || UIWorldMapTimeReward.Waits(stage));

    static bool BountyWaits(WorldStage stage) => stage.Stage < Player.Level && !GameData.IsReceived(stage);

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        heroPos.Fill(WalkingHero);
        bubble.MoveBy(new(0, BobHeight), BobSeconds).SetEase(Ease.InOutSine).Endless(Loop.Return);
        // The battle goes on behind the map.
        Listen(Init, Const.Event_LevelChange, Const.Event_MapRedPointChange);
    }

    public override void Show()
    {
        // First, because a tutorial begins by clearing the pop-ups away.
        if (!Guides.IsRunning) EventSystem.Broadcast(Const.Event_UnlockMapGuide, GuideType.UnlockMapGuide);
        base.Show();
        ADManager.UMSengEvent("map_show");
    }

    public override void Refresh()
    {
        Init();
        listScrollRect.ScrollTo(hero);
        timeReward.Open();
    }

    public override void Hide()
    {
        base.Hide();
        EventSystem.Broadcast(Const.Event_MapRedPointChange);
    }

    void Init()
    {
        var stages = StaticData.Rows<WorldStage>();
        var current = stages.FirstOrDefault(static stage => stage.Stage >= Player.Level) ?? stages[^1];
        maxLevel.Text = $"第{Player.MaxLevel}关";
        mapItemListParent.Fill(stages.Take(current.Lv + StagesAhead), static (item, stage) =>
        {
            item.Init(stage);
            item.Node.Anchored = new(0, HeightOf(stage));
        });
        var height = RoomBelow + mapItemListParent.Count * RowHeight + RoomAbove;
        listScrollRect.Content.Size = listScrollRect.Content.Size with { Y = height };
        Get<UIMapAutoChange>()!.LayTiles(RoomBelow - TileBelowFirstRow, height);
        PlaceHero(current);
    }

    static float HeightOf(WorldStage stage) => RoomBelow + (stage.Lv - 0.5f) * RowHeight;

    void PlaceHero(WorldStage stage)
    {
        var side = WorldMapItem.SideOf(stage);
        hero.Anchored = new(side * HeroAside, HeightOf(stage));
        heroPos.Figure.Mirrored = side < 0;
        heroLevel.Text = $"第{Player.Level}关";
    }

    void IGalleryScreen.FillForGallery()
    {
        GameData.WorldMapTimeRewardData.ItemsStatus[2] = WorldMapTimeRewardIStatus.OverTime;
        GameData.ReceiveWorldMapReword(3);
        GameData.ReceiveTimeReward(StaticData.Rows<WorldStage>()[0]);
        ShowAt(level: 92);
    }

    [GalleryState]
    void Foot() => ShowAt(level: 21);

    [GalleryState]
    void Summit() => ShowAt(StaticData.Rows<LevelInfo>().Length);

    void ShowAt(int level)
    {
        GameData.SetLevel(level);
        Refresh();
    }
}
