namespace Shanmen.Game;

/// <summary>The pigeon that brings aid in a boss fight.</summary>
public sealed class HelpFlyObject : Component
{
    public void GetOutLinePos() { }
    public void StartFlyHelpObject() { }
}

/// <summary>Offers one of the aids. One that is in force ends here too.</summary>
public sealed class UIHelpPop : UIBase
{
    public void SwichBuff(bool clickHero) { }
    public void StopAllBuff() { }
}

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
