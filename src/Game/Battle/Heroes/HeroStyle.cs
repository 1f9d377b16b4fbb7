using System.Numerics;

namespace Shanmen.Game.Battle;

/// <summary>
/// How one hero strikes. Places are those of a hero who looks right, seen from the feet; times are those of his clips.
/// </summary>
/// <param name="Art">A word in the names of all effects of his skill and his stunt.</param>
sealed record HeroStyle(string Art)
{
    /// <summary>What he throws, and from where.</summary>
    public string Attack { get; private init; } = "";
    public Vector2 AttackPos { get; init; } = new(50, 55);
    /// <summary>Seconds into the clip until it leaves him; the clip lasts longer.</summary>
    public float HarmTime { get; init; } = 0.25f;

    /// <summary>Seconds from the beginning of the gesture until the skill or the stunt shows.</summary>
    public float SkillDelay { get; init; } = 0.2f;

    /// <summary>The style of a hero, by the name of his figure.</summary>
    public static HeroStyle Of(string name) => Styles(name) with { Attack = "attack_" + name };

    static HeroStyle Styles(string name) => name switch
    {
        "falconer" => new("shendiao") { AttackPos = new(-10, 100) },
        "wanderer" => new("xiaoyaozi") { AttackPos = new(60, 62) },
        "coinboy" => new("xiaobao"),
        "dancer" => new("huangrong"),
        "frostblade" => new("zhouzhiruo"),
        "prince" => new("duangongzi") { AttackPos = new(56, 50) },
        "sweeper" => new("saodiseng") { AttackPos = new(56, 34) },
        "archer" => new("guodaxia") { AttackPos = new(60, 62) },
        "swordcase" => new("dugujiujian") { AttackPos = new(40, 62) },
        "drunkard" => new("linghuchong") { AttackPos = new(34, 58) },
        "swordsage" => new("fengqingyang") { AttackPos = new(50, 72) },
        "taoist" => new("zhangsanfeng"),
        _ => new(""),
    };
}
