using System.Numerics;

namespace Shanmen.Game;

/// <summary>A damage number or short text that pops in, rises a little, fades and goes back to its pool.</summary>
public sealed class UIShootText : Component
{
    /// <summary>Page pixels that it rises.</summary>
    public float Rise { get; set; } = 0.5f * WorldUnit.Pixels;

    [Node] Label text;
    Tween[]? tweens;

    /// <summary>An amount; no colour given is white.</summary>
    public void Show(BigInteger num, int size = 40, Color color = default) => Show(Tools.ToFormat(num), size, color);

    /// <summary>The amount goes on counting where it stands.</summary>
    public void ChangeAmount(BigInteger num) => text.Text = Tools.ToFormat(num);

    /// <summary>Another amount follows before this one has gone: it is seen at once, and for as long.</summary>
    public void Replace(BigInteger num, Vector2 at)
    {
        ChangeAmount(num);
        Node.WorldPosition = at;
        Node.Scale = new Vector2(1.15f);
        Node.Alpha = 1;
        Restart();
    }

    /// <summary>What a fighter in the arena loses.</summary>
    public void ArenaShow(BigInteger num, int size = 40, Color color = default) => Show("-" + Tools.ToFormat(num), size, color);

    /// <summary>Plain words, in the template's own colour.</summary>
    public void Show(string str, int size = 25)
    {
        text.Text = str;
        text.Font = size;
        text.OutlineOn = true;
        Play(fadeSeconds: 0.25f, outlineFades: false);
    }

    void Show(string number, int size, Color color)
    {
        text.Text = number;
        text.Font = size;
        text.Color = color == default ? Color.White : color;
        text.Outline = Color.From(text.Color.ToVector() * new Vector4(0.36f, 0.14f, 0.14f, 1));
        Play(fadeSeconds: 0.5f, outlineFades: true);
    }

    /// <summary>The tweens are made once and started again and again: texts come by the dozen.</summary>
    void Play(float fadeSeconds, bool outlineFades)
    {
        Node.Scale = Vector2.Zero;
        Node.Alpha = 0;
        if (tweens is not null)
        {
            Restart();
            return;
        }
        tweens =
        [
            Node.FadeTo(1, 0.2f),
            // An elastic pop would swell into its neighbours.
            Node.ScaleTo(1, 0.25f).SetEase(Ease.OutBack),
            Node.MoveBy(new(0, Rise), 0.5f),
            Node.FadeTo(0, fadeSeconds).Delay(1).OnStart(() => text.OutlineOn = outlineFades).OnComplete(Recycle),
        ];
    }

    void Restart()
    {
        foreach (var tween in tweens!) tween.Restart();
    }

    public void Recycle() => ObjectPool.Instance?.Unspawn(Node);
}
