using Shanmen.Game.Battle;

namespace Shanmen.Game.Activities;

/// <summary>What the map shows of a stage, which it takes from the stage's last level.</summary>
static class Stages
{
    public static EnemyInfo Boss(this WorldStage stage) => StaticData.GetInfo<EnemyInfo>(LevelOf(stage).BossID)!;

    /// <summary>The sprite of the place where it is fought.</summary>
    public static string Landmark(this WorldStage stage) =>
        "MapPanel/place-" + Places.Of(App.Current.Content).NameOf(Places.Map(LevelOf(stage).mapID));

    static LevelInfo LevelOf(WorldStage stage) => StaticData.GetInfo<LevelInfo>(stage.Stage)!;
}
