using System.Numerics;

namespace Shanmen.Game.Battle;

/// <summary>
/// A bar of hit points. A soldier's follows him and goes back to its pool with him; the enemy's is fixed and stays for
/// the next one.
/// </summary>
public sealed class UIHpItem : Component
{
    /// <summary>How far below its soldier the bar hangs.</summary>
    static readonly Vector2 Below = WorldUnit.At(0, -0.07f);

    /// <summary>A large bar with numbers, or the thin one of a soldier.</summary>
    [Node(Optional = true)] Bar bar;
    [Node(Optional = true)] Image progressBar;

    Node? target;
    Vector2 offset;
    Role? role;

    /// <summary>Binds the bar to a figure; with a target it follows that.</summary>
    public void Init(Role role, Node? target, Vector2 offset)
    {
        if (target is not null)
        {
            this.target = target;
            this.offset = offset == Vector2.Zero ? Below : offset;
        }
        this.role = role;
        role.AddHpAction(UpdateUI);
        if (role is not Enemy) role.AddRecycleAction(Recycle);
        Follow();
    }

    public void UpdateUI(BigInteger hp, BigInteger maxHp, bool flag)
    {
        var share = (int)(hp * 10000 / maxHp) / 10000f;
        if (bar is not null)
        {
            bar.Text = $"{Tools.ToFormat(hp)}/{Tools.ToFormat(maxHp)}";
            bar.Value = share;
        }
        else progressBar.Fill = share;
        if (hp <= 0) Recycle();
    }

    /// <summary>The next enemy isn't there yet.</summary>
    public void Clear()
    {
        bar.Text = "";
        bar.Value = 0;
    }

    public void Recycle()
    {
        if (role is null or Enemy) return;
        role.DesHpAction(UpdateUI);
        role.DesRecycleAction(Recycle);
        role = null;
        target = null;
        ObjectPool.Instance?.Unspawn(Node);
    }

    protected override void LateStep() => Follow();

    void Follow()
    {
        if (target is { Alive: true } followed) Node.WorldPosition = followed.WorldPosition + offset;
    }
}
