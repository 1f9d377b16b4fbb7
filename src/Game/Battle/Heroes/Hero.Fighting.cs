using System.Numerics;

namespace Shanmen.Game.Battle;

// He strikes on his own, uses his energy skill when the bar is full, and his stunt when the player asks for it.
public sealed partial class Hero
{
    /// <summary>His name shows before he begins.</summary>
    const float AnnounceSeconds = 0.5f, FlightSeconds = 0.5f;

    /// <summary>Percent of the soldiers' damage.</summary>
    public BigInteger attack = 10;
    /// <summary>How long he holds the middle of a row of clips.</summary>
    public float stuntAttackTime = 1, skillTime = 1;
    /// <summary>A stunt, or an energy skill, is under way. Neither strikes nor gathers energy meanwhile.</summary>
    public bool isReadyStuntSkill, isUseSkill;
    /// <summary>Repeat the clips for as long as this is set.</summary>
    public bool isLoopSkill, isLoopStuntSkill;

    public HeroSkill? heroSkill;
    public HeroStuntAttack? heroStuntAttack;

    float attackCd = 2, critical, critDamage;
    int attackAnimId, attackEffectId, holdId, skillTimeID;
    int ESAttackBuff = 100;
    float ESAttackSpeedBuff = 1;
    Handle<PooledEffect> attackEffect;

    void InitSkill()
    {
        heroSkill = HeroSkill.Of(heroInfo.SkillID);
        if (heroSkill is null) return;
        Node.Add(heroSkill);
        heroSkill.Init(heroInfo.SkillID, this);
    }

    void InitStuntAttack()
    {
        heroStuntAttack = HeroStuntAttack.Of(heroInfo.JueJiID);
        if (heroStuntAttack is null) return;
        Node.Add(heroStuntAttack);
        heroStuntAttack.Init(heroInfo.JueJiID, this);
    }

    protected override void Step()
    {
        if (Runner.IsDungeonPaused) return;
        var isBusy = isReadyStuntSkill || isUseSkill;
        if (attackCd > 0 && state == HeroAnimType.Standby && !isBusy) attackCd -= App.Clock.Delta * ESAttackSpeedBuff;
        var gathersEnergy = isEnergySkill && !isBusy && state is not (HeroAnimType.Skill or HeroAnimType.StuntAttack);
        if (gathersEnergy && energy < energyMax)
            Energy = energy + energySpeed * App.Clock.Delta;
        if (!isCutMove && targetPos is not null) BattleUpdate(isBusy);
    }

    void BattleUpdate(bool isBusy)
    {
        if (energy >= energyMax && !isBusy)
        {
            UseSkill();
            Energy = 0;
        }
        else if (attackCd <= 0 && !isBusy)
        {
            attackCd = attackSpeed;
            Attack();
        }
        else if (anim.IsCompleted) NextClip();
    }

    void NextClip()
    {
        if (state == HeroAnimType.StuntAttack && !anim.isStuntAttackCompleteed)
        {
            if (anim.attackIndex == 1) Hold(anim.StuntAttack, stuntAttackTime);
        }
        else if (state == HeroAnimType.Skill && !anim.isSkillCompleteed)
        {
            if (anim.skillIndex == 1) Hold(anim.Skill, skillTime);
        }
        else if (state == HeroAnimType.StuntAttack && isLoopStuntSkill) anim.StuntAttack(isLoop: false);
        else if (state == HeroAnimType.Skill && isLoopSkill) anim.Skill(isLoop: false);
        else SwitchState(HeroAnimType.Standby);
    }

    /// <summary>Repeats the middle clip for some time, then plays the closing one.</summary>
    void Hold(Action<bool> play, float seconds)
    {
        play(true);
        holdId = App.Timers.AddTimeTask(() => play(false), seconds, owner: this);
    }

    public void SetStuntSkillLoop(bool isLoop)
    {
        isLoopStuntSkill = isLoop;
        if (!isLoop) SwitchState(HeroAnimType.Standby);
    }

    public void SwitchState(HeroAnimType animType)
    {
        if (animType == state) return;
        if (state == HeroAnimType.Attack) BreakAttack();
        App.Timers.DeleteTimeTask(holdId);
        state = animType;
        switch (animType)
        {
            case HeroAnimType.Standby: anim.Standby(); break;
            case HeroAnimType.Attack: anim.Attack(); break;
            case HeroAnimType.Move:
                anim.SetDir(Node.WorldPosition.X > targetPos?.WorldPosition.X);
                anim.Move();
                break;
            case HeroAnimType.Skill:
                anim.skillIndex = 0;
                anim.Skill(isLoop: false);
                break;
            case HeroAnimType.StuntAttack:
                anim.attackIndex = 0;
                anim.StuntAttack(isLoop: false);
                break;
        }
    }

    /// <summary>Stands still, unless he is busy with a skill.</summary>
    void Rest()
    {
        if (state is not (HeroAnimType.Skill or HeroAnimType.StuntAttack)) SwitchState(HeroAnimType.Standby);
    }

    // ---- his own attack

    public void Attack()
    {
        SwitchState(HeroAnimType.Attack);
        attackAnimId = App.Timers.AddTimeTask(InstanceBullet, style.HarmTime, owner: this);
    }

    /// <summary>What he throws flies to the enemy and hits whoever stands there then.</summary>
    void InstanceBullet()
    {
        if (PooledEffect.Show(style.Attack, Runner.skillEffectParent, Node.ToWorld(style.AttackPos)) is not { } thrown) return;
        var target = targetPos!.WorldPosition + new Vector2(0, Runner.EnemyHeight / 2);
        thrown.AimAt(target);
        thrown.Node.MoveWorldTo(target, FlightSeconds).SetEase(Ease.Linear).OnComplete(() =>
        {
            Runner.enemy?.Hit(GetAttackDamage());
            thrown.Recycle();
        });
    }

    public BigInteger GetAttackDamage() => StaticData.GetAllSoldierHarm() * attack * ESAttackBuff / 100 / 100;

    void RecycleAttackEffect() => attackEffect.Value?.Recycle();

    /// <summary>Cancels a throw that hasn't left his hand yet.</summary>
    void BreakAttack()
    {
        RecycleAttackEffect();
        App.Timers.DeleteTimeTask(attackAnimId);
    }

    // ---- his energy skill and his stunt

    public void UseSkill()
    {
        if (heroSkill is not { } skill) return;
        UIGamePanel.Instance.ShowSkillHint(Node.WorldPosition + WorldUnit.At(0, 1), "SkillText_0" + heroInfo.ID);
        isUseSkill = true;
        skillTimeID = App.Timers.AddTimeTask(() =>
        {
            attackEffectId = App.Timers.AddTimeTask(skill.UseSkill, style.SkillDelay, owner: this);
            SwitchState(HeroAnimType.Skill);
        }, AnnounceSeconds, owner: this);
    }

    /// <summary>Fires his stunt. The skill bar has taken its cost and keeps its cooldown.</summary>
    public void StuntAttack()
    {
        if (heroStuntAttack is not { } stunt) return;
        var name = StaticData.GetInfo<SkillInfo>(heroInfo.JueJiID)?.NameIcon ?? "";
        App.Log.Info(name);
        UIGamePanel.Instance.ShowHeroStuntAttack(name, heroInfo.PrefabName + "_Show");
        isReadyStuntSkill = true;
        isUseSkill = false;
        App.Timers.AddTimeTask(() =>
        {
            if (state == HeroAnimType.Skill) BreakSkill();
            attackEffectId = App.Timers.AddTimeTask(stunt.UseSkill, style.SkillDelay, owner: this);
            SwitchState(HeroAnimType.StuntAttack);
        }, AnnounceSeconds, owner: this);
    }

    /// <summary>Cuts the running energy skill off.</summary>
    public void BreakSkill()
    {
        App.Timers.DeleteTimeTask(skillTimeID);
        App.Timers.DeleteTimeTask(attackEffectId);
        heroSkill?.BreakSkill();
        App.Log.Info("打断技能");
    }

    // ---- a dungeon's blessings, in percent

    public void AddEctypeAttackBuff(int value) => ESAttackBuff = value + 100;
    public void AddEctypeAttackSpeedBuff(int value) => ESAttackSpeedBuff = (value + 100) / 100f;

    // ---- Nothing in the game calls these.

    /// <summary>Lets go of the middle of the stunt's clips at once.</summary>
    public void EndStuntAttackTime()
    {
        if (App.Timers.DeleteTimeTask(holdId)) anim.StuntAttack(isLoop: false);
    }

    public void SetSkillTime(float time) => skillTime = time;
    public void SetStuntAttackTime(float time) => stuntAttackTime = time;

    public void SetSkillLoop(bool isLoop)
    {
        isLoopSkill = isLoop;
        if (!isLoop) SwitchState(HeroAnimType.Standby);
    }

    /// <summary>A blow by his own strength alone, which may be critical.</summary>
    public void Damage()
    {
        AudioManager.Play(heroInfo.ID == 1 ? "xk_attack1" : $"xk{heroInfo.ID}_attack1");
        var damage = critical > App.Random.Next(100) ? attack * (int)critDamage / 100 : attack;
        if (heroInfo.AttackType == (int)HeroAttackType.Melee)
        {
            Runner.enemy?.Hit(damage);
            return;
        }
        var bullet = ObjectPool.Instance?.Spawn<Bullet>("bullet_01", Const.Bullet, Node.Parent);
        if (bullet is null) return;
        bullet.Node.WorldPosition = Node.ToWorld(style.AttackPos);
        bullet.Init(targetPos!, damage, WorldUnit.At(0, 1), isSkill: false, targetRole: null);
    }

    /// <summary>Shows what he throws where it leaves him, until his attack ends.</summary>
    public void AttackEffect()
    {
        RecycleAttackEffect();
        attackEffect = PooledEffect.Show(style.Attack, Node.Parent, Node.ToWorld(style.AttackPos));
    }
}
