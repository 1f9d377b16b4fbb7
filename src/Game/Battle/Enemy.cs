using System.Numerics;

namespace Shanmen.Game.Battle;

public enum EnemyAnimType { Standby, Attack, Hit, Die }

/// <summary>What has hit the enemy; each has damage numbers of its own size.</summary>
public enum HitSource { Blow, Critical, Tap, Skill }

/// <summary>
/// Where damage numbers stand, from the nearest place to the farthest. Low is beside the enemy, too, for a page that has scrolled his sky
/// away.
/// </summary>
public enum NumberRoom { OverEnemy, TopLine, Beside, Low }

/// <summary>The enemy of a wave, or a boss. One at a time stands on the field and strikes all soldiers at once.</summary>
public sealed class Enemy : Role, INamedTemplate
{
    const float FadeAfter = 0.1f, FadeSeconds = 0.5f, StunSeconds = 0.5f;
    /// <summary>Seconds from the beginning of a blow until it is seen, and until it lands.</summary>
    const float AttackEffectTime = 0.1f, AttackHurtTime = 0.2f;
    const float StepsFrom = 90, StepSeconds = 0.22f;
    /// <summary>How far before it an attack shows, in units.</summary>
    const float Reach = 1.1f, SidesReach = 2;
    static readonly Color Ice = new(140, 214, 255), SkillHit = new(255, 214, 90), CriticalHit = new(255, 160, 70);

    [Node] Figure figure;
    [Node] Node shadow;

    EnemyAnimType state;
    float attackSpeed = 4, attackCd;
    /// <summary>Share of its speed that is left to it while it is slowed.</summary>
    float attackSpeedBonus = 1;
    BigInteger attack = 10;
    EnemyHitType attackEffectType;
    EnemyAttackScopeType attackScopeType;
    string attackEffect = "";
    int attackAnimId, attackEffectAnimId;
    readonly TimedState frozen = new(), stunned = new(), slowed = new();

    static LevelManager Runner => LevelManager.Instance;

    public int EnemyID { get; private set; }

    /// <summary>Frozen or stunned: it neither strikes nor gets ready to.</summary>
    public bool IsBan => frozen.On || stunned.On;

    /// <summary>Page pixels from the feet to the top of its head.</summary>
    public float Height => figure.FigureSize.Y;

    /// <summary>The effect of an attack has the name of its sound.</summary>
    public static string AttackEffectOf(EnemyInfo enemy) => $"effect_{enemy.MusicID}";

    public void SetTemplate(string name)
    {
        figure.Drawing = name;
        shadow.Size = figure.FigureSize.X * new Vector2(0.8f, 0.14f);
    }

    /// <summary>Puts the enemy on the field with the strength of a grade, times the level's factors.</summary>
    public void Init(EnemyInfo enemyInfo, int grade, double attackRevise, double hpRevise)
    {
        EnemyID = enemyInfo.MonsterID;
        attackEffectType = (EnemyHitType)enemyInfo.AttackEffectType;
        attackScopeType = (EnemyAttackScopeType)enemyInfo.Attack_Direction;
        attackSpeed = enemyInfo.AttackSpeed;
        attackEffect = AttackEffectOf(enemyInfo);
        attack = StaticData.GetComputeValue(enemyInfo.Attack_j, enemyInfo.Attack_z, grade, attackRevise);
        // An enemy without hit points would be dead before it stands there.
        maxHp = BigInteger.Max(1, StaticData.GetComputeValue(enemyInfo.Hp_j, enemyInfo.Hp_z, grade, hpRevise));
        Init();
    }

    public override void Init()
    {
        base.Init();
        attackCd = 0;
        figure.Speed = 1;
        figure.Mirrored = false;
        ResetColor();
        state = EnemyAnimType.Standby;
        figure.Play("Stand");
        StepIn();
        UIGamePanel.Instance.AddHpItem(this);
        HP = maxHp;
    }

    /// <summary>It steps into its place instead of standing there all at once.</summary>
    void StepIn()
    {
        figure.Node.KillTweens();
        figure.Node.X = StepsFrom;
        figure.Node.Alpha = 0;
        figure.Node.MoveXTo(0, StepSeconds);
        figure.Node.FadeTo(1, StepSeconds / 2);
    }

    protected override void Step()
    {
        if (isDie) return;
        if (attackCd <= 0 && SoldierManager.Instance.GetSoldier() is { } soldier)
        {
            attackCd = attackSpeed;
            figure.Mirrored = Node.WorldPosition.X < soldier.Node.WorldPosition.X;
            Attack();
            return;
        }
        if (!IsBan) attackCd -= App.Clock.Delta * attackSpeedBonus;
        if (figure.Completed) SwitchState(EnemyAnimType.Standby);
    }

    public void Attack()
    {
        SwitchState(EnemyAnimType.Attack);
        attackAnimId = App.Timers.AddTimeTask(Damage, AttackHurtTime / attackSpeedBonus, owner: this);
        attackEffectAnimId = App.Timers.AddTimeTask(ShowAttack, AttackEffectTime / attackSpeedBonus, owner: this);
    }

    void ShowAttack()
    {
        if (IsBan) return;
        AttackAudio("enemy", EnemyID, isArenaMusic: false);
        if (attackScopeType is EnemyAttackScopeType.TwoSides or EnemyAttackScopeType.All) ShowAttack(isLeft: !figure.Mirrored);
        if (attackScopeType == EnemyAttackScopeType.TwoSides) ShowAttack(isLeft: figure.Mirrored);
    }

    void ShowAttack(bool isLeft)
    {
        var reach = attackScopeType == EnemyAttackScopeType.TwoSides ? SidesReach : Reach;
        var at = Node.WorldPosition + WorldUnit.At(isLeft ? -reach : reach, 0);
        PooledEffect.Show(attackEffect, Runner.enemyEffectParent, at)?.Mirrored = isLeft;
    }

    void Damage()
    {
        if (IsBan) return;
        if (attackScopeType == EnemyAttackScopeType.LeftOrRight) App.Log.Info("这个攻击方式还没写");
        else
            foreach (var soldier in SoldierManager.Instance.soldierList.ToArray()) soldier.Hit(attack, attackEffectType);
        if (Runner.lingboWeiBuDebuff) Vertigo();
    }

    public override bool Hit(BigInteger valhit) => Hit(valhit, HitSource.Blow, Color.White);

    /// <summary>A soldier's blow; a critical one has a number of its own.</summary>
    public bool HitByBlow(BigInteger valhit, bool isCritical) => isCritical ? Hit(valhit, HitSource.Critical, CriticalHit) : Hit(valhit);

    /// <summary>A hit by a skill shows a larger number, in gold.</summary>
    public bool HitBySkill(BigInteger valhit) => Hit(valhit, HitSource.Skill, SkillHit);

    /// <summary>A hit with a damage number. False when nothing was hit.</summary>
    public bool Hit(BigInteger valhit, HitSource source, Color color)
    {
        if (Runner.isBossEscape || Runner.IsDungeonPaused) return false;
        if (valhit <= 0) valhit++;
        if (!base.Hit(valhit)) return false;
        if (!Alive) return true;
        UIGamePanel.Instance.AddShootText(this, valhit, color, source);
        figure.Flash();
        if (isDie) return true;
        SwitchState(EnemyAnimType.Hit);
        EventSystem.Broadcast(Const.Event_EnemyHit);
        return true;
    }

    void SwitchState(EnemyAnimType next)
    {
        // A blow isn't broken off by a hit.
        if (next == state || (next == EnemyAnimType.Hit && state == EnemyAnimType.Attack)) return;
        state = next;
        figure.Play(next switch
        {
            EnemyAnimType.Attack => "Attack",
            EnemyAnimType.Hit => "Hurt",
            EnemyAnimType.Die => "dead",
            _ => "Stand",
        });
    }

    public override void Die()
    {
        // The runner pays for it and sends the next one.
        base.Die();
        // With its last enemy a dungeon's field may have been cleared.
        if (!Alive) return;
        EndAttack();
        SwitchState(EnemyAnimType.Die);
        // Speed the death clip up so that it ends with the fade.
        figure.Speed = Math.Max(1, figure.LengthOf("dead") / (FadeAfter + FadeSeconds));
        Node.FadeTo(0, FadeSeconds).Delay(FadeAfter).OnComplete(Recycle);
        PooledEffect.Show("effect_die", Node.Parent, Node.WorldPosition + WorldUnit.At(0, 1));
    }

    void EndAttack()
    {
        App.Timers.DeleteTimeTask(attackAnimId);
        App.Timers.DeleteTimeTask(attackEffectAnimId);
    }

    public override void Recycle()
    {
        base.Recycle();
        ObjectPool.Instance?.Unspawn(Node);
    }

    /// <summary>Freezes it for some seconds. While it is frozen, another call does nothing.</summary>
    /// <param name="look">The effect that shows it, aimed at the top of the enemy's head.</param>
    public void Frozen(float t, string look = "effect_zhouzhiruoskill02-3")
    {
        if (frozen.On) return;
        var ice = PooledEffect.Show(look, Runner.skillEffectParent, Node.WorldPosition);
        ice?.AimAt(Node.WorldPosition + new Vector2(0, Height));
        frozen.Begin(this, ice, t, undo: KeepPace);
        KeepPace();
    }

    /// <summary>Stuns for half a second, with a hit.</summary>
    public void Vertigo()
    {
        if (stunned.On) return;
        var chest = Node.WorldPosition + new Vector2(0, Height * 0.6f);
        var stars = PooledEffect.Show("effect_duangongziattack01-1", Runner.skillEffectParent, chest);
        stunned.Begin(this, stars, StunSeconds, undo: () =>
        {
            if (!isDie) SwitchState(EnemyAnimType.Standby);
        });
        // The stun breaks off even a blow.
        state = EnemyAnimType.Hit;
        figure.Play("Hurt");
        HitBySkill(StaticData.GetAllSoldierHarm() * (int)Runner.lbwbAttackValue / 100);
    }

    /// <summary>Slows attacks and movement by a share, 0 to 1.</summary>
    public void StartSlowDown(float speed)
    {
        slowed.Begin(this, look: null, undo: () =>
        {
            attackSpeedBonus = 1;
            KeepPace();
            ResetColor();
        });
        attackSpeedBonus = 1 - speed;
        KeepPace();
        ChangeColor(Ice);
    }

    public void EndSlowDown() => slowed.End();

    /// <summary>It moves as its states let it. Its fall has a speed of its own.</summary>
    void KeepPace()
    {
        if (!isDie) figure.Speed = frozen.On ? 0 : attackSpeedBonus;
    }

    public void ChangeColor(Color c) => figure.Tint = c;

    public void ResetColor() => ChangeColor(Color.White);

    /// <summary>Hit points left, 0 to 1.</summary>
    public float GetResidueHPPro() => (float)(hp * 10000 / maxHp) / 10000;
}
