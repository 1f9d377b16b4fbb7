using System.Numerics;

namespace Shanmen.Game;

/// <summary>
/// How one hero strikes: what he throws, and when. Places are those of a hero who looks right, seen from the feet.
/// </summary>
sealed record HeroStyle(string Attack)
{
    /// <summary>Seconds into the clip until it leaves him; the clip lasts longer.</summary>
    public float HarmTime { get; init; } = 0.25f;
    public Vector2 AttackPos { get; init; } = new(50, 55);
    /// <summary>Where it hits, seen from the enemy's feet.</summary>
    public Vector2 Aim { get; init; } = new(0, 75);

    /// <summary>Seconds from the beginning of the gesture until the skill or the stunt shows.</summary>
    public float SkillDelay { get; init; } = 0.2f;
    public float StuntDelay { get; init; } = 0.2f;

    /// <summary>The style of a hero, by the name of his figure.</summary>
    public static HeroStyle Of(string name) => new("attack_" + name);
}
