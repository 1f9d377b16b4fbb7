using System.Numerics;

namespace Shanmen.Game.Battle;

/// <summary>
/// How one kind of soldier strikes. Times are those of its attack clip, which runs at three times its speed or more.
/// Places are those of a soldier who looks right, seen from the feet.
/// </summary>
sealed record FightingStyle(string Clip, float HarmTime)
{
    /// <summary>Blows of one attack, and seconds between them; each deals its share of the damage.</summary>
    public int HarmCount { get; init; } = 1;
    public float HarmInterval { get; init; } = 0.2f;

    /// <summary>What a close fighter's blow looks like, where, and from which moment of the clip on.</summary>
    public string Blow { get; init; } = "";
    public Vector2 BlowPos { get; init; } = new(58, 40);
    public float BlowTime { get; init; }

    /// <summary>What a ranged one throws, and from where.</summary>
    public string Bullet { get; init; } = "bullet_01";
    public Vector2 FiringPos { get; init; } = new(34, 42);

    /// <summary>The style of a kind, by the name of its figure.</summary>
    public static FightingStyle Of(string name) => name switch
    {
        "soldier-2" => new("Knock", 0.45f) { HarmCount = 2, HarmInterval = 0.14f, Blow = "blow_stick", BlowTime = 0.36f },
        "soldier-3" => new("Throw", 0.6f) { Bullet = "bullet_bug" },
        "soldier-4" => new("Smash", 0.75f) { Blow = "blow_staff", BlowTime = 0.66f, BlowPos = new(84, 8) },
        "soldier-5" => new("Thrust", 0.36f) { HarmCount = 2, HarmInterval = 0.12f, Blow = "blow_rapier", BlowTime = 0.3f },
        "soldier-6" => new("Sweep", 0.66f) { Bullet = "bullet_whisk" },
        "soldier-7" => new("Flick", 0.3f) { Bullet = "bullet_dart" },
        "soldier-8" => new("Write", 0.9f) { Bullet = "bullet_swallow", FiringPos = new(44, 62) },
        _ => new("Attack", 0.6f) { Blow = "blow_sword", BlowTime = 0.5f },
    };
}
