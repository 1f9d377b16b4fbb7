namespace Shanmen.Game;

/// <summary>The skill bar below the field: inner power, the heroes' stunts, two boosts.</summary>
public sealed class UIGameSkillPanel : GetOjbectBace
{
    [Node(Id = nameof(UIGameSkillItem), Optional = true)] public UIGameSkillItem[] skillItemList;

    public void UpdateUI() { }

    /// <summary>Locks the stunts while the field marches on.</summary>
    public void SetSkillUse(bool isUse) { }

    public void SkillItemLock(bool status) { }
    public void ShowHeroStuntAttack(string skillName, string heroName) { }

    /// <summary>Seconds until a hero's stunt can be used again, at his stars and some more.</summary>
    public static float GetHeroCD(int id, int offsetLevel) => 0;
}

/// <summary>A place for a hero's stunt.</summary>
public sealed class UIGameSkillItem : Component
{
    public void UseSkill() { }
}
