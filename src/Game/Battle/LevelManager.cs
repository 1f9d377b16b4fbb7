namespace Shanmen.Game.Battle;

/// <summary>
/// Runs the battle: waves, bosses, rewards and the march from level to level. It stands on the battle field, whose
/// anchors it knows. Units and effect layers share one space, so a local position means the same place in each.
/// </summary>
public sealed partial class LevelManager : Component
{
    public LevelMode mode;

    /// <summary>Deployed heroes by their keys.</summary>
    public readonly OrderedDictionary<int, Hero> heros = [];

    /// <summary>Units stand here, in one node a row, the back row drawn first; see <see cref="Row"/>.</summary>
    [Node] public Node soldierParent, row1, row2, row3;
    [Node] Node heroRow1, heroRow2, heroRow3;
    [Node] public Node enemySite;
    /// <summary>Where the hero of each place in the line-up stands.</summary>
    [Node] public Node[] heroSite;
    /// <summary>Effects of the three heroes, one layer behind the other.</summary>
    [Node] public Node skillEffectParent, skillEffect2Parent, skillEffect3Parent;
    [Node] public Node enemyEffectParent;
    /// <summary>Parts of effects that lie below the figures.</summary>
    [Node] public Node ground;
    /// <summary>Where the soldiers of each row come onto the field.</summary>
    [Node] public Node left1, left2, left3;
    /// <summary>Places around the enemy between which a hero dashes; at those named "_Left" he looks left.</summary>
    [Node] public Node[] lbwbPos;
    [Node] public Node sixPulsePos;
    /// <summary>The tornado's way from each of the three places in the line-up.</summary>
    [Node] public Node[] qfslyPos1, qfslyPos2, qfslyPos3;
    [Node] public Node huiChunZhenPos;

    /// <summary>Set when a level begins anew; nothing reads it.</summary>
    public bool levelFirstShowBoss;

    Handle<Enemy> current;

    /// <summary>The main scene's. Elsewhere there is an idle one, which only knows that no dungeon is on.</summary>
    public static LevelManager Instance => App.Current.Service<LevelManager>();

    /// <summary>The enemy on the field; none between two.</summary>
    public Enemy? enemy => current.Value;

    /// <summary>Page pixels from the enemy's feet to the top of its head; between two enemies that of a usual one.</summary>
    public float EnemyHeight => enemy?.Height ?? 150;

    /// <summary>The player's soldiers as they fight here.</summary>
    public Army Army => mode == LevelMode.Turbulent ? Army.OfDungeons : Army.OfLevels;

    FgManager Scenery => Get<FgManager>()!;

    static UIGamePanel Screen => UIGamePanel.Instance;

    /// <summary>The node for soldiers and heroes of a row, 1 to 3; row 1 is in front.</summary>
    public Node Row(int tier) => tier switch { 1 => row1, 2 => row2, _ => row3 };

    protected override void Wake()
    {
        App.SetService(this);
        // The battle screen counts the waves as soon as it shows.
        WaveList();
    }

    protected override void Step() => StepBossTime();

    protected override void Destroyed() => SoldierManager.Instance.ClearSoldierList();
}

/// <summary>Where the battle goes on: in the levels or in a dungeon.</summary>
public enum LevelMode
{
    Level,
    Turbulent,
}
