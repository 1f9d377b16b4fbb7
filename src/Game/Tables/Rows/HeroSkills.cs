namespace Shanmen.Game;

/// <summary>A hero's skill: up to four parameters, each with its title and icon.</summary>
public abstract class HeroSkillRow : Row
{
    public int ID { get; init; }
    public string Name { get; init; }
    public string Des { get; init; }
    /// <summary>Titles of the parameters; an empty one hides its parameter.</summary>
    public string ParameterDes1 { get; init; }
    public string ParameterDes2 { get; init; }
    public string ParameterDes3 { get; init; }
    public string ParameterDes4 { get; init; }
    /// <summary>At level 1; "%" marks a percentage.</summary>
    public string Parameter1 { get; init; }
    public string Parameter2 { get; init; }
    public string Parameter3 { get; init; }
    public string Parameter4 { get; init; }
    /// <summary>What each level adds.</summary>
    public string Parameter1_up { get; init; }
    public string Parameter2_up { get; init; }
    public string Parameter3_up { get; init; }
    public string Parameter4_up { get; init; }
    public string Icon { get; init; }
    public string IconName1 { get; init; }
    public string IconName2 { get; init; }
    public string IconName3 { get; init; }
    public string IconName4 { get; init; }

    public string[] Titles() => [ParameterDes1, ParameterDes2, ParameterDes3, ParameterDes4];
    public string[] Parameters() => [Parameter1, Parameter2, Parameter3, Parameter4];
    public string[] Increases() => [Parameter1_up, Parameter2_up, Parameter3_up, Parameter4_up];
    public string[] Icons() => [IconName1, IconName2, IconName3, IconName4];
}

/// <summary>A hero's skill that is fired: a stunt attack or an energy skill.</summary>
public abstract class ActiveSkillRow : HeroSkillRow
{
    /// <summary>The parameter that each step of the skill's level raises.</summary>
    public int UpParameterLevel1 { get; init; }
    public int UpParameterLevel2 { get; init; }
    public int UpParameterLevel3 { get; init; }
    public int UpParameterLevel4 { get; init; }
    /// <summary>Describes the bonus of a place in the line-up: {0} the place, {1} the parameter, {2} the bonus.</summary>
    public string Topography { get; init; }
    /// <summary>The place; its second character is the number.</summary>
    public string Topography_0 { get; init; }
    /// <summary>The parameter that gains, 1 to 4.</summary>
    public int Topography_1 { get; init; }
    /// <summary>The bonus.</summary>
    public string Topography_2 { get; init; }
    public int LevelMax { get; init; } // unread
    public int Count { get; init; } // unread

    /// <summary>From level 2 on: which parameter each level raises, 1 to 4, and by how much.</summary>
    public (int Raised, string By)[] Steps() =>
    [
        (UpParameterLevel1, Parameter1_up),
        (UpParameterLevel2, Parameter2_up),
        (UpParameterLevel3, Parameter3_up),
        (UpParameterLevel4, Parameter4_up),
    ];
}

/// <summary>A hero's stunt attack, also drawn as a technique. Keys run 1, 2, 3, … without a gap.</summary>
public sealed class SkillInfo : ActiveSkillRow
{
    /// <summary>Inner power shown with a drawn hero and on techniques; the battle spends the fourth parameter.</summary>
    public int MagicPower { get; init; }
    /// <summary>Seconds between two uses, by stars.</summary>
    public float CD1 { get; init; }
    public float CD2 { get; init; }
    public float CD3 { get; init; }
    public float CD4 { get; init; }
    public float CD5 { get; init; }
    /// <summary>The name as a picture, shown when it fires.</summary>
    public string NameIcon { get; init; }
}

/// <summary>A hero's energy skill.</summary>
public sealed class Skill2Info : ActiveSkillRow;

/// <summary>A hero's skill that works by itself.</summary>
public abstract class PassiveSkillRow : HeroSkillRow
{
    /// <summary>0 heroes; 1 close fighters, 2 ranged ones, 3 all soldiers; 4 to 6 the same in the arena.</summary>
    public int AddTarget { get; init; }
    /// <summary>The value that it raises, by its Chinese name.</summary>
    public string AddType { get; init; }
}

/// <summary>A hero's passive skill.</summary>
public sealed class Skill3Info : PassiveSkillRow;

/// <summary>A hero's normal attack.</summary>
public sealed class Skill4Info : PassiveSkillRow;

/// <summary>What drawing a technique costs. The first row whose <see cref="Level"/> reaches the player's counts.</summary>
public sealed class Skill : Row
{
    public int ID { get; init; }
    public int Level { get; init; }
    public int SkillCost { get; init; }
}

/// <summary>Values of a skill by level, which no feature uses.</summary>
public sealed class SkillGradeInfo : Row
{
    public int ID { get; init; }
    public int SkillID { get; init; } // unread
    public int Level { get; init; }
    public float Parameter1 { get; init; } // unread
    public float Parameter2 { get; init; } // unread
    public float Parameter3 { get; init; } // unread
    public int Count { get; init; } // unread
}
