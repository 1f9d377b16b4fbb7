/*
 * Starts a skill by its type and lets it run on through timers that belong to the LevelManager.
 * UseSkill stores the numbers first, because the skill methods read them from the shared field.
 * Swords and needles work out their harm at the start, while EnemyHit reads the field at each hit,
 * so a later UseSkill changes what a running PickPockets pays. Delayed hits look up the enemy when
 * they fall due and do nothing if there is none.
 */
using System.Numerics;

namespace Shanmen.Game.Battle;

public enum SkillType { JianArray, IceSpiritNeedles, PickPockets, Shield, IceSoftPalm, SlideOverTheWater, WitheredFlourishZenWork }

/// <summary>Three numbers of a skill; what they mean differs.</summary>
public sealed class SkillData
{
    /// <summary>
    /// Swords and needles take p1 as a percentage, p2 as a factor and p3 as volleys or seconds.
    /// PickPockets takes them as gold scale, healing and seconds.
    /// </summary>
    public float p1 = 100, p2 = 20, p3 = 10;
}

/// <summary>Skills that belong to no hero or soldier and are used by their type.</summary>
public sealed class SkillManage : CSingleton<SkillManage>
{
    const int HitsASecond = 4;
    const float ShieldSeconds = 30;

    SkillData skillData = new();
    bool isSkillShield;
    Handle<PooledEffect> kongkongEffect;
    Component? hitListener;

    static LevelManager Runner => LevelManager.Instance;

    static TimerSystem Timers => TimerSystem.Instance;

    public void UseSkill(SkillType skillType, SkillData? data = null)
    {
        App.Current.Log.Info("使用技能：" + skillType);
        skillData = data ?? new SkillData();
        switch (skillType)
        {
            case SkillType.JianArray: JianArray(); break;
            case SkillType.IceSpiritNeedles: IceSpiritNeedles(); break;
            case SkillType.PickPockets: PickPockets(); break;
            case SkillType.Shield: Shield(); break;
        }
    }

    public BigInteger GetHarm() => StaticData.GetAllSoldierHarm();

    /// <summary>Volleys of swords, one each second.</summary>
    public void JianArray()
    {
        var volleys = Math.Max(1, (int)skillData.p3);
        // The total is split evenly over the volleys: with the defaults 20 times the soldiers'
        // harm becomes 10 volleys of twice that harm.
        var harm = GetHarm() * (int)skillData.p1 / 100 * (int)skillData.p2 / volleys;
        Effect(harm);
        if (volleys > 1) Timers.AddTimeTask(() => Effect(harm), 1, volleys - 1, owner: Runner);
    }

    public void Effect(BigInteger harm)
    {
        AudioManager.Play("skill1");
        PooledEffect.Show("effect_jianzhen", Runner.skillEffectParent, Runner.enemySite.WorldPosition + WorldUnit.At(0, 0.2f));
        // Half the harm falls in four quarter-second hits, the other half after one second.
        // Whole-number division drops remainders: 100 gives 4 × 12 + 50 = 98.
        Timers.AddTimeTask(() => Runner.enemy?.Hit(harm / 2 / HitsASecond), 1f / HitsASecond, HitsASecond, owner: Runner);
        Timers.AddTimeTask(() => Runner.enemy?.Hit(harm / 2), 1, owner: Runner);
    }

    /// <summary>Needles of ice, four each second.</summary>
    public void IceSpiritNeedles()
    {
        var seconds = Math.Max(1, (int)skillData.p3);
        // With the defaults 20 times the soldiers' harm is spread over 40 hits, half of that harm
        // each.
        var harm = GetHarm() * (int)skillData.p1 / 100 * (int)skillData.p2 / (seconds * HitsASecond);
        AudioManager.Play("skill2");
        if (seconds > 1) Timers.AddTimeTask(() => AudioManager.Play("skill2"), 1, seconds - 1, owner: Runner);
        var at = Runner.enemySite.WorldPosition - WorldUnit.At(0, 0.2f);
        Handle<PooledEffect> needles = PooledEffect.Show("effect_bingpoyinzhen_1", Runner.skillEffectParent, at);
        Timers.AddTimeTask(() => Runner.enemy?.Hit(harm), 1f / HitsASecond, seconds * HitsASecond, owner: Runner);
        Timers.AddTimeTask(() => needles.Value?.Recycle(), seconds, owner: Runner);
    }

    /// <summary>Heals all soldiers; for some time each hit on the enemy pays gold.</summary>
    public void PickPockets()
    {
        kongkongEffect = PooledEffect.Show("effect_miaoshoukongkong_1", Runner.skillEffectParent, Runner.enemySite.WorldPosition);
        FgManager.Instance?.fgItem?.ShowPickBg();
        App.Current.Log.Info("妙手空空");
        // A living listener is switched on again instead of adding a second, which would pay twice
        // for each hit.
        if (hitListener is { Alive: true }) hitListener.On = true;
        else hitListener = Runner.StartListening(EnemyHit, Const.Event_EnemyHit);
        Timers.AddTimeTask(EndSkill, skillData.p3, owner: Runner);
        AudioManager.Play("skill3");
        if (skillData.p3 >= 2) Timers.AddTimeTask(() => AudioManager.Play("skill3"), 1, (int)skillData.p3 - 1, owner: Runner);
        Heal();
    }

    void EnemyHit(object? msg) =>
        Runner.AddGold(Runner.enemySite.WorldPosition + WorldUnit.At(0, 1), count: 16, time: 0.1f, scale: skillData.p1);

    public void EndSkill()
    {
        // Only switched off, so that the next PickPockets can use it again.
        hitListener?.On = false;
        FgManager.Instance?.fgItem?.ClosePickBg();
        kongkongEffect.Value?.Recycle();
    }

    public void Heal()
    {
        // Goes through a copy, since a change to the list during the loop would throw.
        foreach (var soldier in SoldierManager.Instance.soldierList.ToArray()) soldier.Heal(skillData.p2);
    }

    /// <summary>A shield for half a minute, for whoever asks for it.</summary>
    public void Shield()
    {
        isSkillShield = true;
        Timers.AddTimeTask(ShieldEnd, ShieldSeconds, owner: Runner);
    }

    public void ShieldEnd() => isSkillShield = false;

    /// <summary>
    /// Asking doesn't use the shield up; it holds until ShieldEnd.
    /// </summary>
    public bool UseSkillShield()
    {
        if (isSkillShield) App.Current.Log.Info("抵档");
        return isSkillShield;
    }
}
