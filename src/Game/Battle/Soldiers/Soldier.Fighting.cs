using System.Numerics;

namespace Shanmen.Game.Battle;

// Its attacks, the blows that it takes, and its death.
public partial class Soldier
{
    /// <summary>Page pixels from the middle of an enemy, and of a boss, at which a blow looks right.</summary>
    const float StrikingDistance = 105, ToBoss = 150;
    const float LungeHolds = 0.08f, LungeBack = 0.2f;
    const float ReactionSeconds = 0.5f, BodyLiesFor = 0.8f, BulletsApart = 0.08f;

    BigInteger attack;
    float attackSpeed, critical, critDamage, downHurt;
    /// <summary>Blows that its shield still keeps off.</summary>
    public int shieldCount;
    SoldierAttackType attackType;
    int defense, attackHarmCount;
    /// <summary>Attacks that still follow at once.</summary>
    int continuousAttackCount;
    /// <summary>Percent of damage, set by an attack skill.</summary>
    int tempHarmCorrection = 100;
    /// <summary>The soldier revives when it falls next, and has already revived.</summary>
    bool isRevive, isReviveState;
    int reviveAttackCorrection = 100, reviveAttackSpeedCorrection = 100;
    int attackAnimId, attackEffectId, hitEffectEndTimeId;
    readonly TimedState shield = new();
    Handle<PooledEffect> attackEffect;
    Action<Enemy>? harmAction;
    Action? attackAction;

    void SetFightingValues(OccupationInfo o, SoldierGradeInfo data)
    {
        attackType = (SoldierAttackType)o.AttackType;
        attack = data.attack;
        attackSpeed = data.attackSpeed;
        critical = data.critical;
        critDamage = data.damage;
        defense = data.defense;
        downHurt = data.downHurt;
        tempHarmCorrection = reviveAttackCorrection = reviveAttackSpeedCorrection = 100;
        continuousAttackCount = 0;
        isRevive = isReviveState = false;
    }

    /// <summary>What the training manual adds to the attack speed, as a fraction.</summary>
    static float Training => Tools.ToInt(GameData.PlayerInfo.TrainBuff.buff_XRSD) / 100f;

    public void AddHarmAction(Action<Enemy> action) => harmAction += action;

    void Attack()
    {
        attackHarmCount = 0;
        SwitchState(SoldierAnimType.Attack);
        // The clip runs at the sum, 3 unboosted; the cooldown at the product.
        var speed = JHJJBuff_Speed + DGJPBuff_Speed + ESAttackSpeed + Training;
        anim.SetTime(speed);
        if (attackType == SoldierAttackType.Melee)
        {
            attackEffectId = App.Timers.AddTimeTask(AttackEffect, style.BlowTime / speed, owner: this);
            Lunge(style.BlowTime / speed);
        }
        attackAnimId = App.Timers.AddTimeTask(Damage, style.HarmTime / speed, owner: this);
        if (CanTouchOffCMJZBuff) TouchOffCMJZBuff();
    }

    /// <summary>A soldier with a long reach darts forward to the enemy, and back.</summary>
    void Lunge(float seconds)
    {
        var way = targetPos.WorldPosition.X - Node.WorldPosition.X;
        var gap = Math.Abs(way) - (Runner.isBoss ? ToBoss : StrikingDistance);
        if (gap > 0) body.MoveXTo(way > 0 ? gap : -gap, seconds).OnComplete(() => body.MoveXTo(0, LungeBack).Delay(LungeHolds));
    }

    void EndLunge()
    {
        body.KillTweens();
        body.X = 0;
    }

    void Damage()
    {
        AttackAudio("soldier", soldierID, isArenaMusic: false);
        attackHarmCount++;
        var enemy = Runner.enemy;
        if (enemy is not null) harmAction?.Invoke(enemy);
        if (attackType == SoldierAttackType.Melee)
        {
            enemy?.HitByBlow(GetAttackDamage(out var isCritical), isCritical);
            if (attackHarmCount < style.HarmCount) attackAnimId = App.Timers.AddTimeTask(Damage, style.HarmInterval, owner: this);
            return;
        }
        InstanceBullet();
        for (; continuousAttackCount > 0; continuousAttackCount--)
            App.Timers.AddTimeTask(InstanceBullet, continuousAttackCount * BulletsApart, owner: this);
    }

    BigInteger GetAttackDamage(out bool isCritical)
    {
        var damage = attack * JHJJBuff_Attack / 100;
        if (isValor) damage *= 2;
        damage = damage * tempHarmCorrection / 100;
        if (isReviveState) damage = damage * reviveAttackCorrection / 100;
        damage = damage * skillAttackCorrection / 100;
        isCritical = App.Random.NextSingle() - BlessedCritical() < critical;
        if (isCritical) damage = damage * (int)(critDamage * 100) / 100;
        return damage / style.HarmCount;
    }

    /// <summary>A place beside the soldier, on the side to which it looks.</summary>
    Vector2 Before(Vector2 place) => body.WorldPosition + (anim.IsLeft ? place with { X = -place.X } : place);

    void InstanceBullet()
    {
        if (ObjectPool.Instance?.Spawn<Bullet>(style.Bullet, Const.Bullet, Node.Parent) is not { } bullet) return;
        bullet.Node.WorldPosition = Before(style.FiringPos);
        bullet.Init(targetPos, GetAttackDamage(out var isCritical), WorldUnit.At(0, 1), isSkill: false, targetRole: null, isCritical);
    }

    void AttackEffect()
    {
        // Drawn in front of all rows, so that the enemy can't hide it.
        if (PooledEffect.Show(style.Blow, Runner.enemyEffectParent, Before(style.BlowPos)) is not { } blow) return;
        blow.Mirrored = anim.IsLeft;
        attackEffect = blow;
    }

    /// <summary>Cancels the lunge, the blow and the damage of the attack that is under way.</summary>
    void BreakAttack()
    {
        attackEffect.Value?.Recycle();
        EndLunge();
        App.Timers.DeleteTimeTask(attackAnimId);
        App.Timers.DeleteTimeTask(attackEffectId);
    }

    /// <summary>An enemy's blow. False when it did nothing.</summary>
    public bool Hit(BigInteger valhit, EnemyHitType enemyHitType)
    {
        if (HasDGJPBuff || AtWork(EctypeSkillID.JinZhongZhao, UseShield())) return false;
        var felt = Softened(valhit);
        if (AtWork(EctypeSkillID.JingJi, JingJiBuff)) Runner.enemy?.Hit(felt * (int)(jingJiPro * 100) / 10000);
        if (!base.Hit(felt)) return false;
        if (isDie || enemyHitType == EnemyHitType.Normal) return true;

        if (enemyHitType is EnemyHitType.Diaup or EnemyHitType.DiaupAndRepel) Diaup();
        if (enemyHitType is EnemyHitType.Repel or EnemyHitType.DiaupAndRepel) Repel();
        if (state == SoldierAnimType.Attack) BreakAttack();
        SwitchState(SoldierAnimType.Hit);
        hitEffectEndTimeId = App.Timers.AddTimeTask(HitEffectEnd, ReactionSeconds, owner: this);
        return true;
    }

    /// <summary>Ten points of defence keep off a percent of a blow, and <see cref="downHurt"/> its own percent of the rest.</summary>
    BigInteger Softened(BigInteger blow)
    {
        var pastDefence = Math.Max(0, 100 - defense / 10);
        var pastReduction = Math.Max(0, (int)(100 - downHurt));
        return BigInteger.Max(0, blow * pastDefence * pastReduction / 10000);
    }

    /// <summary>Tossed into the air.</summary>
    void Diaup() => Node.MoveBy(new Vector2(0, 50), 0.25f).Repeat(2, Loop.Return);

    /// <summary>Pushed back; one that flees is always pushed to the left.</summary>
    void Repel() => Node.MoveBy(WorldUnit.At(anim.IsLeft && !isFlee ? 0.5f : -0.5f, 0), 0.5f);

    void HitEffectEnd()
    {
        // A march may have begun meanwhile.
        if (!isDie && state == SoldierAnimType.Hit) SwitchState(SoldierAnimType.Standby);
    }

    /// <summary>Keeps off so many blows.</summary>
    public void SetShield(int count)
    {
        var look = PooledEffect.Show("effect_baohuzhao01", body, body.ToWorld(new Vector2(0, 40)));
        shield.Begin(this, look, undo: () => shieldCount = 0);
        shieldCount = count;
    }

    bool UseShield()
    {
        if (shieldCount <= 0) return false;
        shieldCount--;
        // It is seen only until the first blow, even when it keeps off more.
        shield.TakeLook()?.Recycle();
        if (shieldCount == 0) shield.End();
        UIGamePanel.Instance.ShowWardedOff(Node.WorldPosition);
        return true;
    }

    /// <summary>Gives back a share of the hit points, in percent.</summary>
    public void Heal(float scale) => HP += maxHp * (int)scale / 100;

    /// <summary>It will stand up again when it falls, and strike harder and faster from then on; in percent.</summary>
    public void Resurgence(int attackCorrection, int speedCorrection, bool isHalf)
    {
        reviveAttackCorrection = attackCorrection;
        reviveAttackSpeedCorrection = speedCorrection;
        ChangeTopIcon(isHalf ? SoldierIconType.HalfRevive : SoldierIconType.Revive);
        isRevive = true;
    }

    public override void Die()
    {
        if (isRevive)
        {
            StandUp();
            return;
        }
        BreakAttack();
        App.Timers.DeleteTimeTask(hitEffectEndTimeId);
        base.Die();
        SwitchState(SoldierAnimType.Die);
        HideBadges();
        App.Timers.AddTimeTask(() =>
        {
            UIGamePanel.Instance.ShowDieItem(Node.WorldPosition + WorldUnit.At(anim.IsLeft ? 0.25f : -0.25f, 0));
            Recycle();
        }, BodyLiesFor, owner: this);
    }

    void StandUp()
    {
        SwitchState(SoldierAnimType.Standby);
        isRevive = false;
        isReviveState = true;
        // The health bar was removed at 0 hit points.
        UIGamePanel.Instance.AddHpItem(this);
        SetHp(BigInteger.Max(1, gradeInfo.hp * 100));
        PooledEffect.Show("effect_fuhuojia", Node.Parent, Node.WorldPosition + WorldUnit.At(0, 0.25f));
    }

    // ---- Nothing in the game calls these.

    /// <summary>Kept until the soldier leaves the field; nothing runs it.</summary>
    public void AddAttackAction(Action action) => attackAction += action;

    /// <summary>One blow's damage, rolled each time.</summary>
    public BigInteger GetAttackDamage() => GetAttackDamage(out _);

    /// <summary>A hit that nothing softens.</summary>
    public void DirectDamage(BigInteger valhit) => base.Hit(valhit);
}
