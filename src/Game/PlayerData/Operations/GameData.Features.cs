using Shanmen.Game.Activities;
using Shanmen.Game.Bars;
using Shanmen.Game.Battle;
using Shanmen.Game.Dungeons;
using Shanmen.Game.Store;

namespace Shanmen.Game;

/// <summary>All that the record's operations ask of features or tell them. The rest of the ground knows no feature.</summary>
public sealed partial class GameData
{
    static bool InDungeon => LevelManager.Instance.mode == LevelMode.Turbulent;

    static bool FightsInDungeon => EctypeBattleManager.Instance.isBattle;

    /// <summary>Never in a game without screens, such as the simulated one.</summary>
    static bool MayAnnounce => UIManager.Instance.Root is not null && UIMainPanel.IsBattleFree;

    static void AwaitFirstBoss() => LevelManager.Instance.levelFirstShowBoss = true;

    static void AnnounceMapReward(WorldStage stage) => UIMapRewordPop.Announce(stage);

    static void OfferDiamonds(int price) => UIYuanbaoGetPop.Open(price);
}
