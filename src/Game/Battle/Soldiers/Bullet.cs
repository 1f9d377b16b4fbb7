using System.Numerics;

namespace Shanmen.Game.Battle;

/// <summary>A projectile ends at its target, or flies on through it.</summary>
public enum BulletType { Strike, Penetrate }

/// <summary>
/// A projectile on its way to a target. Each kind has a layout of its own, or is simply the effect of its name. It needs
/// the same time for any distance.
/// </summary>
public sealed class Bullet : Component, INamedTemplate
{
    /// <summary>Units from the target at which it strikes, and at which it is lost.</summary>
    const float HitDistance = 0.8f, LostDistance = 15;
    /// <summary>How far its picture runs ahead in the end, and sinks to the enemy's chest, so that it is seen to hit.</summary>
    const float LeadPixels = 58, SinkPixels = 34;
    const float SlowPassage = 0.6f, PassageSeconds = 0.3f;

    [Node] Effect image;

    Node? targetPos;
    BigInteger attack;
    Vector2 tarDir, offset;
    float pace;
    bool isDamage, isExplode, isSkill, isCritical, hasTargetRole;
    Handle<Role> targetRole;

    static LevelManager Runner => LevelManager.Instance;

    public BulletType BulletType { get; set; }

    bool Penetrates => BulletType == BulletType.Penetrate;

    /// <summary>Ways from start to target in a second.</summary>
    public float Speed { get; set; } = 2;

    /// <summary>How high it is thrown above the straight line, in page pixels.</summary>
    public float Arc { get; set; }

    /// <summary>False keeps it level.</summary>
    public bool IsLookTarget { get; set; } = true;

    /// <summary>The effect where it strikes, and how often that shows while it passes through.</summary>
    public string Explode { get; set; } = "";
    public float TimeInterval { get; set; } = 0.1f;

    /// <summary>Seconds that one lives which passes through.</summary>
    public float ContinueTime { get; set; } = 1.5f;

    public void SetTemplate(string name) => image.Play = name;

    /// <summary>Starts the flight from where the projectile has been placed; the offset is added to the target's place.</summary>
    public void Init(Node target, BigInteger attack, Vector2 offset, bool isSkill, Role? targetRole, bool isCritical = false)
    {
        this.isCritical = isCritical;
        targetPos = target;
        this.attack = attack;
        this.offset = offset;
        this.isSkill = isSkill;
        this.targetRole = targetRole;
        hasTargetRole = targetRole is not null;
        tarDir = target.WorldPosition + offset - Node.WorldPosition;
        if (!IsLookTarget) tarDir.Y = 0;
        pace = Speed;
        isDamage = isExplode = false;
        image.Node.Position = Vector2.Zero;
        Aim(tarDir);
        if (Penetrates) App.Timers.AddTimeTask(Recycle, ContinueTime, owner: this);
    }

    /// <summary>A few directions are enough for the eye, and each is drawn only once.</summary>
    void Aim(Vector2 way)
    {
        const float step = MathF.PI / 24;
        var (sin, cos) = MathF.SinCos(MathF.Round(MathF.Atan2(way.Y, way.X) / step) * step);
        image.Target = new Vector2(cos, sin);
    }

    protected override void Step()
    {
        if (targetPos is not { Alive: true })
        {
            Recycle();
            return;
        }
        Node.Position += tarDir * pace * App.Clock.Delta;
        var left = WorldUnit.Between(targetPos.WorldPosition + offset, Node.WorldPosition);
        if (left < HitDistance) Arrive();
        else if (left > LostDistance) Recycle();
        else if (!Penetrates) ShowWay(left);
    }

    void ShowWay(float left)
    {
        var whole = tarDir.Length() / WorldUnit.Pixels - HitDistance;
        var share = whole > 0 ? Math.Clamp((left - HitDistance) / whole, 0, 1) : 0;
        var lead = Vector2.Normalize(tarDir) * LeadPixels - new Vector2(0, hasTargetRole ? 0 : SinkPixels);
        // A parabola that is Arc high halfway.
        var height = 4 * Arc * share * (1 - share);
        image.Node.Position = lead * (1 - share) + new Vector2(0, height);
        if (Arc > 0) Aim(tarDir with { Y = tarDir.Y + 4 * Arc * (2 * share - 1) });
    }

    void Arrive()
    {
        if (!isDamage)
        {
            Damage();
            if (Penetrates) PassThrough();
        }
        if (Explode != "" && !isExplode)
        {
            // In the battle it is drawn in front of all rows, so that the enemy can't hide it; in a duel, on the shooter's lane.
            PooledEffect.Show(Explode, hasTargetRole ? Node.Parent : Runner.enemyEffectParent, image.Node.WorldPosition);
            isExplode = true;
            App.Timers.AddTimeTask(() => isExplode = false, TimeInterval, owner: this);
        }
        if (!Penetrates) Recycle();
    }

    void PassThrough()
    {
        pace = SlowPassage;
        image.Node.Shake(new Vector2(0, 10), 0.5f);
        App.Timers.AddTimeTask(() => pace = Speed, PassageSeconds, owner: this);
    }

    void Damage()
    {
        isDamage = true;
        if (hasTargetRole) targetRole.Value?.Hit(attack);
        else if (isSkill) Runner.enemy?.HitBySkill(attack);
        else Runner.enemy?.HitByBlow(attack, isCritical);
    }

    void Recycle() => ObjectPool.Instance?.Unspawn(Node);

    // ---- Nothing in the game calls this.

    public void SetSpeed(float speed) => pace = Speed = speed;
}
