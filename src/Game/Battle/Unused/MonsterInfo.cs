namespace Shanmen.Game.Battle;

/// <summary>An enemy with skills of its own. No level has one.</summary>
public sealed record MonsterInfo(int ID, int Hp, int Attack, int Gold, int StepCount, int StepCount_Skill, int SkillID,
    float SkillParameter1, float SkillParameter2, int SpecialSkillID, float SpecialSkillParameter1, float SpecialSkillParameter2);
