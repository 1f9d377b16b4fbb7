using System.Numerics;
using Shanmen.Game.Battle;

namespace Shanmen.Game.Arena;

/// <summary>A side's flag at its end of a lane. The first blow fells it.</summary>
public sealed class ArenaSoldierFlag : Role
{
    /// <summary>Seconds of the show that it shakes, and then fades.</summary>
    const float FallSeconds = 2, ShakeDegrees = 6;

    [Node] Image icon;
    [Node] Node path;
    ArenaManager show = null!;

    static string[] Sects => ["Wudang", "Gaibang", "Wudu", "Shaolin", "Huashan", "Emei", "Tangmen", "Xiaoyao"];

    public void Init(ArenaManager duel, int soldierId)
    {
        show = duel;
        HP = maxHp = 1;
        icon.Sprite = "ColiseumPanel/FlagIcon_" + Sects[soldierId - 1];
        Node.Alpha = 1;
        Node.Rotation = 0;
        Active = true;
        Init();
    }

    /// <summary>The points of the page over which the bonus leaves it.</summary>
    public IEnumerable<Vector2> GetPath() => path.Children.Select(static point => point.WorldPosition).Prepend(icon.Node.WorldPosition);

    public override void Die()
    {
        var seconds = show.Seconds(FallSeconds);
        Node.Rock(ShakeDegrees, seconds).OnComplete(() => Node.FadeTo(0, seconds));
        base.Die();
    }
}
