using System.Text.Json.Serialization;

namespace Shanmen.Game;

/// <summary>The tutorials. Tips find theirs by the name, saves by the number.</summary>
public enum GuideType
{
    StartGameGuide,
    NewSoldierGuide,
    SpeedUpGuide,
    UnlockForgeGuide,
    UnlockStoreGuide,
    UnlockTrainGuide,
    UnlockTrickGuide,
    EquipStarGuide,
    UnlockArenaGuide,
    UnlockRishGuide,
    UnlockTreasureGuide,
    UnlockSoldierManageGuide,
    UnlockMapGuide,
    HeroStarGuide,
    /// <summary>How many there are.</summary>
    Count,
}

/// <summary>Where a tutorial stands, so that it goes on after a restart.</summary>
public sealed class GuideState
{
    [Between(0, (int)GuideType.Count - 1)] public GuideType type;
    /// <summary>The step begun last.</summary>
    public int actionStepIndex;
    /// <summary>The number of its tip, or of the next one. It follows from the step, so nothing reads it.</summary>
    public int hintStepIndex;
    /// <summary>It runs, or was cut off by the end of the scene.</summary>
    public bool isDoing;

    /// <summary>It has begun, or was taken up again, in this scene.</summary>
    [JsonIgnore] public bool IsRunning { get; set; }
}
