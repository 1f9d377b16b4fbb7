using System.Numerics;
using Shanmen.Game.Battle;

namespace Shanmen.Game.Arena;

/// <summary>A soldier or hero of the duel. He has his place in the layout and is set up anew for each show.</summary>
public abstract class Duellist : Role
{
    /// <summary>Seconds of the show between two attacks.</summary>
    const float attackSpeed = 1;

    /// <summary>What is left to one who must not fall.</summary>
    const int LastHitPoints = 2;

    const int NumberFont = 40;

    /// <summary>Units above the place where he is hit.</summary>
    const float AboveHeads = 0.85f;

    [Node] protected SoldierAnim anim;
    [Node] protected Bar hpBar;
    /// <summary>Where projectiles aim.</summary>
    [Node] public Node hitPos;

    protected ArenaManager show = null!;
    protected BigInteger attack;
    /// <summary>His side wins what he fights for.</summary>
    protected bool winner;
    protected SoldierAnimType state;
    float attackCd;
    Handle<UIShootText> lastNumber;

    public CompeteCamp competeCamp { get; set; }

    /// <summary>He looks left, which those of the right side do.</summary>
    public bool IsLeft => competeCamp == CompeteCamp.Right;

    /// <summary>Tells his old and his new state.</summary>
    public event Action<SoldierAnimType, SoldierAnimType>? stateAction;

    /// <summary>1 for who looks right, else -1.</summary>
    protected int Facing => IsLeft ? -1 : 1;

    protected abstract bool MustSurvive { get; }

    protected void Init(ArenaManager duel, string drawing, BigInteger damage, BigInteger hitPoints, bool isWinner)
    {
        show = duel;
        attack = BigInteger.Max(1, damage);
        winner = isWinner;
        attackCd = attackSpeed;
        Node.Alpha = 1;
        Active = true;
        Init();
        SetHp(BigInteger.Max(1, hitPoints));
        anim.ChangeDrawing(drawing);
        anim.SetDir(IsLeft);
        anim.Standby();
        state = SoldierAnimType.Standby;
    }

    protected void SetHp(BigInteger full)
    {
        HP = maxHp = full;
        hpBar.Value = 1;
    }

    /// <summary>Holds his pose, whose picture is made meanwhile.</summary>
    public void StandBy()
    {
        anim.SetTime(0);
        Rehearsal.Instance.Pose(anim.Figure);
    }

    public virtual void SetCompeteSpeed(int speed) => anim.SetTime(speed);

    /// <summary>Lets the time until the next attack pass.</summary>
    protected void CoolDown() => attackCd -= App.Clock.Delta * show.CompeteSpeed;

    /// <summary>Attacks when it is time, and stands in between.</summary>
    protected void Fight()
    {
        if (attackCd > 0 || state == SoldierAnimType.Attack)
        {
            EarlyEndAnim();
            return;
        }
        attackCd = attackSpeed;
        SwitchState(SoldierAnimType.Attack);
        Attack();
    }

    protected abstract void Attack();

    /// <summary>Comes to stand, at once or when his blow is over.</summary>
    public void EarlyEndAnim()
    {
        if (!isDie && (state != SoldierAnimType.Attack || anim.IsCompleted)) SwitchState(SoldierAnimType.Standby);
    }

    protected void SwitchState(SoldierAnimType next)
    {
        if (next == state) return;
        stateAction?.Invoke(state, next);
        state = next;
        switch (next)
        {
            case SoldierAnimType.Attack: anim.Attack(); break;
            case SoldierAnimType.Move: anim.Move(); break;
            case SoldierAnimType.Die: anim.Die(); break;
            default: anim.Standby(); break;
        }
    }

    public override bool Hit(BigInteger valhit)
    {
        if (isDie) return false;
        HP = MustSurvive && hp <= valhit ? LastHitPoints : hp - valhit;
        hpBar.Value = (int)(hp * 1000 / maxHp) / 1000f;
        // Blows follow each other faster than a number fades, and two in one place can't be read.
        lastNumber.Value?.Recycle();
        if (ObjectPool.Instance?.Spawn<UIShootText>(Const.PrefabName_ShootTextItemHP, Const.UI, Node.Parent) is { } number)
        {
            number.Node.WorldPosition = hitPos.WorldPosition + WorldUnit.At(0, AboveHeads + 0.1f * App.Random.NextSingle());
            number.ArenaShow(ShownDamage(valhit), NumberFont);
            lastNumber = number;
        }
        return true;
    }

    protected virtual BigInteger ShownDamage(BigInteger damage) => damage;

    /// <summary>A point of the page, from one of a small figure who looks right.</summary>
    protected Vector2 PointOf(Vector2 onFigure) => Node.ToWorld(onFigure * anim.Figure.Zoom * new Vector2(Facing, 1));

    // ---- Nothing in the game calls this.

    public BigInteger GetAttackDamage() => attack;
}
