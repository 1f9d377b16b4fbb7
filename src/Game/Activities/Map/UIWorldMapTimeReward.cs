namespace Shanmen.Game.Activities;

/// <summary>The strip at the map's foot: the rewards for reaching a stage in time hang as lanterns on a bar of the levels passed.</summary>
public sealed class UIWorldMapTimeReward : Component
{
    const float GlideSeconds = 0.35f;

    [Node] ScrollView strip;
    [Node] Bar proB;
    [Node] Node progressMark;
    [Node] Label proTF;
    [Node] Button arrowL, arrowR;
    [Node] ItemList<WorldMapTimeRewardItem> itemList;

    public static bool Waits(WorldStage stage) =>
        stage.HasTimeReward() && GameData.TimeRewardStatus(stage) == WorldMapTimeRewardIStatus.CanGet;

    protected override void Wake()
    {
        arrowR.Clicked += () => strip.GlideTo(progressMark, GlideSeconds);
        this.Listen(RefreshUI, Const.Event_TimeRewardTarChange, Const.Event_LevelChange, Const.Event_MapRedPointChange);
        // Once the player has seen the clock it holds, also while the map is closed.
        App.Timers.AddTimeTask(GameData.ExpireTimeReward, 1, count: 0, owner: this);
        if (App.Options.Developer) WhileRunning(() => App.Input.Key += DrawHeroByKey, () => App.Input.Key -= DrawHeroByKey);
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
        proTF.Text = $"{passed}/{maxStage}";
        proB.Value = (float)passed / maxStage;
        progressMark.X = (proB.Value - 0.5f) * proB.Node.Size.X;
        itemList.Fill(stages, (item, stage) =>
        {
            item.Init(stage);
            item.Node.X = ((float)stage.Stage / maxStage - 0.5f) * proB.Node.Size.X;
        });
        var firstWaiting = stages.FindIndex(Waits);
        arrowL.Active = firstWaiting >= 0;
        arrowL.OnClick = () => strip.GlideTo(itemList[firstWaiting].Node, GlideSeconds);
    }

    static void DrawHeroByKey(string key)
    {
        if (key == "N") WorldMapTimeRewardItem.Pay(Goods.HeroDraw(GetHeroType.haojie));
    }
}
