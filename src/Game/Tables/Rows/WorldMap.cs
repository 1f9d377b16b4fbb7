namespace Shanmen.Game;

/// <summary>One stage of the world map with its reward and its timed reward.</summary>
public sealed class WorldStage : Row
{
    public int Lv { get; init; }
    /// <summary>The battle level that must be passed.</summary>
    public int Stage { get; init; }
    /// <summary>A <see cref="rewordType"/>, or 7 for armour fragments.</summary>
    public int Gift { get; init; }
    public int Gift_n { get; init; }
    /// <summary>0: the stage has none.</summary>
    public int TimeRewardType { get; init; }
    public int TimeRewardCount { get; init; }
    /// <summary>Minutes for the timed reward.</summary>
    public int LimitTme { get; init; }
}

/// <summary>The reward of a world map stage.</summary>
public enum rewordType
{
    Gold,
    Diamond,
    TongBox,
    YinBox,
    JinBox,
    HeroTrick,
    Horcrux,
}
