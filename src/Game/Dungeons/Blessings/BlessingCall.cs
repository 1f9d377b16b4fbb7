using System.Numerics;

namespace Shanmen.Game.Dungeons;

/// <summary>Picture and name of a blessing, rising from the field where it has just been at work.</summary>
public sealed class BlessingCall : Component
{
    const float Seconds = 1.6f, FadeSeconds = 0.3f, Rise = 50;

    /// <summary>Soldiers come from beyond the page's edge; the call stays so near its middle.</summary>
    const float FarthestX = 260;

    [Node] Image icon;
    [Node] Label words;

    public static void Show(EctypeBuff row, Node field, Vector2 world)
    {
        var call = ObjectPool.Instance!.Spawn<BlessingCall>(nameof(BlessingCall), Const.UI, field)!;
        call.icon.Sprite = BlessCard.IconOf(row);
        call.words.Text = row.BuffName;
        call.Node.WorldPosition = world with { X = Math.Clamp(world.X, -FarthestX, FarthestX) };
        call.Node.MoveBy(new(0, Rise), Seconds).SetEase(Ease.Linear);
        call.Node.FadeTo(0, FadeSeconds).Delay(Seconds - FadeSeconds).OnComplete(() => ObjectPool.Instance?.Unspawn(call.Node));
    }
}
