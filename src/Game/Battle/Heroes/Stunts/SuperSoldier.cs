using System.Numerics;

namespace Shanmen.Game.Battle;

/// <summary>A giant who was called to help: nobody strikes him, and he strikes as long as he is there.</summary>
public sealed class SuperSoldier : Component
{
    /// <summary>Seconds from the beginning of his slow blow until it lands.</summary>
    const float BlowLands = 0.7f;
    /// <summary>How much larger than a hero he is.</summary>
    const float Size = 1.95f;

    [Node] SoldierAnim anim;

    float attackSpeed = 2, attackCd;
    string attackStr = "";
    BigInteger heroAttack;

    static LevelManager Runner => LevelManager.Instance;

    protected override void Wake() => anim.Figure.Zoom = Size;

    /// <summary>Reads his drawing ahead.</summary>
    public static void Rehearse() => Rehearsal.Instance.Figure("fighter");

    /// <summary>Effects of his blows hang here.</summary>
    public Node? Stage { get; set; }

    /// <param name="attack">Percent of what his hero would do.</param>
    /// <param name="speed">Seconds between two blows.</param>
    public void Init(string attack, string speed, BigInteger heroAttack)
    {
        attackStr = attack;
        attackSpeed = Tools.ToFloat(speed);
        attackCd = 0;
        this.heroAttack = heroAttack;
    }

    protected override void Step()
    {
        // He doesn't march with the others.
        Node.Alpha = Runner.isShowSkillEffect ? 1 : 0;
        if (attackCd > 0)
        {
            attackCd -= App.Clock.Delta;
            if (anim.IsCompleted) anim.Standby();
            return;
        }
        attackCd = attackSpeed;
        Attack();
    }

    public void Attack()
    {
        if (Runner.isShowSkillEffect) AudioManager.Play("xk_attack2");
        Show("effect_shendiaodaxiaskill03-1", Node.WorldPosition + WorldUnit.At(0, 1));
        anim.Attack();
        App.Timers.AddTimeTask(Damage, BlowLands, owner: this);
    }

    public void Damage()
    {
        var target = Runner.enemySite.WorldPosition;
        Show("effect_shendiaodaxiaskill03", Node.WorldPosition + WorldUnit.At(0.5f, 1.4f))?.AimAt(target);
        if (Runner.enemy is not { } enemy) return;
        enemy.HitBySkill(StaticData.GetAllSoldierHarm() * Tools.ToInt(attackStr) * heroAttack / 10000);
        Show("effect_shouji", target + new Vector2(0, enemy.Height / 2));
    }

    PooledEffect? Show(string effect, Vector2 at) => PooledEffect.Show(effect, Stage, at);
}
