namespace Shanmen.Game.Battle;

// The skills of its gear.
public partial class Soldier
{
    /// <summary>Of these one may come with an attack; the others act by themselves.</summary>
    readonly List<SoldierSkill> attackSkills = [], passiveSkills = [];

    void InitSkill(List<SoldierSkillData> data)
    {
        foreach (var record in data)
        {
            if (SoldierSkill.Make(record.id) is not { } skill) continue;
            skill.Init(record, this);
            (skill is ContinuousAttack or ViolentAttack ? attackSkills : passiveSkills).Add(skill);
        }
    }

    void RandUseAttackSkill()
    {
        if (attackSkills.Count == 0 || continuousAttackCount != 0) return;
        tempHarmCorrection = 100;
        // All of them share one draw, so that together they come as often as their chances say.
        var drawn = App.Random.Next(100);
        foreach (var skill in attackSkills)
        {
            drawn -= skill.Chance;
            if (drawn >= 0) continue;
            skill.UseSkill();
            FlashBadge(SoldierIconType.Skill);
            return;
        }
    }

    /// <summary>Percent of damage until the next skill may come.</summary>
    public void TempHarmCorrection(int value) => tempHarmCorrection = value;

    /// <summary>So many attacks in a row.</summary>
    public void TempAttackCountCorrection(int value) => continuousAttackCount = value - 1;
}
