namespace Shanmen.Game.Battle;

/// <summary>An aid in battle and what it does.</summary>
public sealed class JHJJData
{
    /// <summary>A <see cref="JHJJType"/>.</summary>
    public int buffType;
    /// <summary>Seconds.</summary>
    public int time;
    /// <summary>Percent.</summary>
    public float num;
}

public enum JHJJType
{
    Inpower,
    attack,
    hp,
    speed,
}
