namespace Shanmen.Game;

/// <summary>The folders of content/sprites from which tables take their pictures; some sheets name them by number.</summary>
public enum AtlasType
{
    Icon, GamePanel, StorePanel, TrainPanel, HeroPanel, SoldierPanel, StonePanel, MapPanel, MainPanel, SignInPanel, MissionPanel,
    SoldierPanel_new, ShouChongPanel, ColiseumPanel, TurbulentPnael, TreasurePanel,
    /// <summary>How many there are.</summary>
    Count,
}
