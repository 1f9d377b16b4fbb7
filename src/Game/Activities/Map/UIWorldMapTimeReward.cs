namespace Shanmen.Game.Activities;

/// <summary>The strip at the map's foot: the rewards for reaching a stage in time hang as lanterns on a bar of the levels passed.</summary>
public sealed class UIWorldMapTimeReward : Component
{
    const float GlideSeconds = 0.35f;

    [Node] ScrollView strip;
    [Node] Bar ProB;
    [Node] Node progressMark;
    [Node] Label ProTF;
    [Node] Button ArrowL, ArrowR;
    [Node] ItemList<WorldMapTimeRewardItem> itemList;
    string lastKey = "";

    public static bool Waits(WorldStage stage) =>
        stage.HasTimeReward() && GameData.TimeRewardStatus(stage) == WorldMapTimeRewardIStatus.CanGet;

    protected override void Wake()
    {
        ArrowR.Clicked += LocationTar;
        this.Listen(RefreshUI, Const.Event_TimeRewardTarChange, Const.Event_LevelChange, Const.Event_MapRedPointChange);
        // The time limit also runs out while the map is closed.
        App.Timers.AddTimeTask(GameData.ExpireTimeReward, 1, count: 0, owner: this);
        this.ListenToDeveloperKeys(DrawHeroByKey);
    }

    /// <summary>Catches up with the record and shows the place that the player has reached.</summary>
    public void Open()
    {
        GameData.RefreshWorldMapTimeRewardData();
        GameData.ExpireTimeReward();
        RefreshUI();
        strip.ScrollTo(progressMark);
    }

    void RefreshUI()
    {
        var stages = StaticData.GetInfoList<WorldStage>().FindAll(static stage => stage.HasTimeReward());
        var maxStage = stages.Max(static stage => stage.Stage);
        var passed = GameData.PlayerInfo.MaxLevel - 1;
        ProTF.Text = $"{passed}/{maxStage}";
        ProB.Value = (float)passed / maxStage;
        progressMark.X = (ProB.Value - 0.5f) * ProB.Node.Size.X;
        itemList.Fill(stages, (item, stage) =>
        {
            item.Init(stage);
            item.Node.X = ((float)stage.Stage / maxStage - 0.5f) * ProB.Node.Size.X;
        });
        ArrowLRedPoint(stages.FindIndex(Waits));
    }

    /// <summary>The left arrow leads to the first reward that waits, if one does.</summary>
    void ArrowLRedPoint(int firstWaiting)
    {
        ArrowL.Active = firstWaiting >= 0;
        ArrowL.OnClick = () => LocationItem(itemList[firstWaiting]);
    }

    void LocationItem(WorldMapTimeRewardItem item) => strip.GlideTo(item.Node, GlideSeconds);

    /// <summary>Back to the levels passed.</summary>
    void LocationTar() => strip.GlideTo(progressMark, GlideSeconds);

    /// <summary>N and then A draw a hero for a developer.</summary>
    void DrawHeroByKey(string key)
    {
        if (lastKey == "N" && key == "A") WorldMapTimeRewardItem.Pay(Goods.HeroDraw(GetHeroType.haojie));
        lastKey = key;
    }
}
