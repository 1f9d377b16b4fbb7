using System.Numerics;

namespace Shanmen.Game.Battle;

/// <summary>A figure with hit points. Others learn from it that these changed, that it died, or that it left the field.</summary>
public class Role : Component, IReusable
{
    /// <summary>Those that are on; each <see cref="TimedState"/> enters and leaves by itself.</summary>
    internal readonly List<TimedState> states = [];

    protected BigInteger hp, maxHp;
    protected bool isDie;
    protected Action<BigInteger, BigInteger, bool>? hpAction;
    protected Action? recycleAction, dieAction;

    /// <summary>Between 0 and the maximum; at 0 the figure dies.</summary>
    public virtual BigInteger HP
    {
        get => hp;
        set
        {
            hp = BigInteger.Clamp(value, 0, maxHp);
            hpAction?.Invoke(hp, maxHp, true);
            if (hp.IsZero) Die();
        }
    }

    public BigInteger MaxHp => maxHp;

    public bool IsDie { get => isDie; set => isDie = value; }

    /// <summary>Puts the figure on the field, alive.</summary>
    public virtual void Init() => isDie = false;

    public void AddDieAction(Action action) => dieAction += action;
    public void AddHpAction(Action<BigInteger, BigInteger, bool> action) => hpAction += action;
    public void DesHpAction(Action<BigInteger, BigInteger, bool> action) => hpAction -= action;
    public void AddRecycleAction(Action action) => recycleAction += action;
    public void DesRecycleAction(Action action) => recycleAction -= action;

    public virtual void Die()
    {
        hpAction = null;
        dieAction?.Invoke();
        dieAction = null;
        isDie = true;
    }

    /// <summary>False when the figure is dead already. A negative hit heals.</summary>
    public virtual bool Hit(BigInteger valhit)
    {
        if (isDie) return false;
        HP -= valhit;
        return true;
    }

    /// <summary>Takes the figure off the field; a derived class also gives the object back to its pool.</summary>
    public virtual void Recycle()
    {
        hpAction = null;
        dieAction = null;
        recycleAction?.Invoke();
        recycleAction = null;
    }

    void IReusable.OnUnspawn()
    {
        while (states.Count > 0) states[^1].End();
    }

    /// <summary>The sound of an attack, by "enemy" or "soldier" and the figure's key.</summary>
    protected virtual void AttackAudio(string roleType, int id, bool isArenaMusic)
    {
        if (roleType == "enemy" && StaticData.GetInfo<EnemyInfo>(id) is { } enemy) AudioManager.Play(enemy.MusicID);
        else if (roleType == "soldier" && id is >= 1 and <= 8) AudioManager.Play($"attack{id}", isArenaMusic);
    }

    // ---- Nothing in the game calls this.

    public void DesDieAction(Action action) => dieAction -= action;
}
