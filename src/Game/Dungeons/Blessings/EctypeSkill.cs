using Shanmen.Game.Battle;

namespace Shanmen.Game.Dungeons;

/// <summary>A blessing that strikes by itself, every so many seconds of a fight. Each start counts from 0.</summary>
public abstract class EctypeSkill : Component
{
    /// <summary>The class of each such blessing, by its key.</summary>
    public enum EctypeSkillScriptName
    {
        EctypeSkill_HanBingZhou = 20,
        EctypeSkill_LieYanZhou = 21,
        EctypeSkill_JuDuZhou = 22,
        EctypeSkill_HuiChunZhen = 28,
    }

    /// <summary>Seconds from the sight of a curse until it lands.</summary>
    const float LandsAfter = 0.5f;

    static readonly Color Harm = new(255, 131, 131);

    bool isUsed;

    public int SkillID => Row.ID;

    protected EctypeBuff Row { get; private set; } = null!;

    float intervalTime => Tools.ToFloat(Row.Parameter1);

    int attackPro => Tools.ToInt(Row.Parameter2);

    protected static LevelManager Runner => LevelManager.Instance;

    /// <summary>Makes the skill of a blessing on a node of its own, with which its timers end.</summary>
    public static EctypeSkill Attach(EctypeBuff row, Node parent)
    {
        EctypeSkill skill = (EctypeSkillScriptName)row.ID switch
        {
            EctypeSkillScriptName.EctypeSkill_HanBingZhou => new EctypeSkill_HanBingZhou(),
            EctypeSkillScriptName.EctypeSkill_LieYanZhou => new EctypeSkill_LieYanZhou(),
            EctypeSkillScriptName.EctypeSkill_JuDuZhou => new EctypeSkill_JuDuZhou(),
            EctypeSkillScriptName.EctypeSkill_HuiChunZhen => new EctypeSkill_HuiChunZhen(),
            _ => throw new ArgumentException($"Blessing {row.ID} has no skill of its own."),
        };
        skill.Row = row;
        parent.Add(skill.GetType().Name).Add(skill);
        return skill;
    }

    public void UsedEctypeSkill()
    {
        if (isUsed) return;
        App.Log.Info("使用副本技能： " + SkillID);
        isUsed = true;
        App.Timers.AddTimeTask(Strike, intervalTime, count: 0, owner: this);
    }

    /// <summary>Also takes back what is on its way.</summary>
    public virtual void EndSkill()
    {
        isUsed = false;
        Node.StopAll();
    }

    protected override void Destroyed() => App.Log.Info("销毁副本技能：" + SkillID);

    protected abstract void Strike();

    protected void ShowAtWork(Component where) => UIGamePanel.Instance.uiEctypeBossInfo.ShowAtWork(SkillID, where);

    /// <summary>Shows a curse on the enemy. It lands a moment later, on whoever stands there then.</summary>
    protected void Curse(string effect, Action<Enemy> land)
    {
        if (Runner.enemy is not { } target) return;
        PooledEffect.Show(effect, Runner.skillEffectParent, Runner.enemySite.WorldPosition);
        ShowAtWork(target);
        App.Timers.AddTimeTask(() =>
        {
            if (Runner.enemy is { IsDie: false } enemy) land(enemy);
        }, LandsAfter, owner: this);
    }

    /// <summary>Takes a share of the enemy's full hit points.</summary>
    protected void Drain(Enemy enemy) => enemy.Hit(enemy.MaxHp * attackPro / 100, HitSource.Skill, Harm);
}

/// <summary>Freezes the enemy.</summary>
public sealed class EctypeSkill_HanBingZhou : EctypeSkill
{
    protected override void Strike() => Curse("effect_hanbingzhou01", enemy => enemy.Frozen(Tools.ToFloat(Row.Parameter2)));
}

/// <summary>Burns the enemy.</summary>
public sealed class EctypeSkill_LieYanZhou : EctypeSkill
{
    protected override void Strike() => Curse("effect_lieyanzhou01", Drain);
}

/// <summary>Poisons the enemy several times in a row.</summary>
public sealed class EctypeSkill_JuDuZhou : EctypeSkill
{
    const float SecondsApart = 1;

    /// <summary>At least one, because to the timer 0 means without end.</summary>
    int Times => Math.Max(1, Tools.ToInt(Row.Parameter3));

    protected override void Strike() => App.Timers.AddTimeTask(() => Curse("effect_juduzhou01", Drain), SecondsApart, Times, owner: this);
}

/// <summary>Lays a ring on the ground, in which all soldiers are healed twice.</summary>
public sealed class EctypeSkill_HuiChunZhen : EctypeSkill
{
    const int RingSeconds = 5, SecondsApart = 2;

    Handle<PooledEffect> ring;

    protected override void Strike()
    {
        ring.Value?.Recycle();
        ring = PooledEffect.Show("effect_huichunzhen01", Runner.skillEffectParent, Runner.huiChunZhenPos.WorldPosition);
        if (ring.Value is { } shown) ShowAtWork(shown);
        App.Timers.AddTimeTask(() => ring.Value?.End(), RingSeconds, owner: this);
        App.Timers.AddTimeTask(Heal, SecondsApart, RingSeconds / SecondsApart, owner: this);
    }

    void Heal()
    {
        foreach (var soldier in SoldierManager.Instance.soldierList.Where(static soldier => !soldier.IsDie))
        {
            soldier.Heal(Tools.ToInt(Row.Parameter2));
            var chest = soldier.Node.WorldPosition + WorldUnit.At(0, 0.3f);
            PooledEffect.Show("effect_huangrongskill01-1", Runner.skillEffectParent, chest)?.Follow(soldier);
        }
    }

    public override void EndSkill()
    {
        base.EndSkill();
        ring.Value?.Recycle();
    }
}
