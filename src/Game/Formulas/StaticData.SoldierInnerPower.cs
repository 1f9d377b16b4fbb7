using System.Collections.Immutable;
using System.Globalization;

namespace Shanmen.Game;

/// <summary>The skills that soldiers gain with their grades, and what they add.</summary>
public sealed partial class StaticData
{
    const int FirstInnerPowerSkill = (int)SDInpowerAddAttribute.FHZ;

    /// <summary>The kind's skills in the order of their numbers; none for an unknown kind.</summary>
    public static ImmutableArray<SoldierSkillInfo> GetSoldierSkillInfo(int id)
    {
        if (Instance.Numbers.SoldierSkills.TryGetValue(id, out var skills)) return skills;
        App.Current.Log.Error($"找不到这个ID的士兵技能 {id}");
        return [];
    }

    /// <summary>Gives a new player the skills of all kinds, still locked.</summary>
    public static void LoadSoldierSkillInfo()
    {
        App.Current.Log.Info("加载士兵技能信息");
        var player = GameData.PlayerInfo;
        if (player.SkillListInfo.Count > 0) return;
        for (var kind = 1; kind <= 8; kind++)
            player.SkillListInfo.Add(kind, [.. GetSoldierSkillInfo(kind).Select((_, i) => new SkillInfoItem { SkillID = i + 1 })]);
    }

    /// <summary>Adds up again what the skills give; needed after each change of a skill's level.</summary>
    public static void InitSDInpowerBuff()
    {
        Kept.InnerPower = AddUpInnerPower(Army.OfLevels);
        Kept.DungeonInnerPower = null;
    }

    static SDInpowerBuffData AddUpInnerPower(Army army)
    {
        var sum = new SDInpowerBuffData();
        foreach (var (kind, skills) in GameData.PlayerInfo.SkillListInfo)
            foreach (var skill in skills)
                SoldierInpowerAdd_Soldier(sum, kind, skill.SkillID, army.LevelOf(kind, skill));
        return sum;
    }

    /// <summary>Adds one skill at a level.</summary>
    static void SoldierInpowerAdd_Soldier(SDInpowerBuffData all, int soldierID, int inpowerID, int InpowerLevel)
    {
        if (InpowerLevel == 0) return;
        var skills = GetSoldierSkillInfo(soldierID);
        if (inpowerID < 1 || inpowerID > skills.Length) return;
        var skill = skills[inpowerID - 1];
        for (var i = 0; i < 3; i++)
        {
            var value = SoldierInpowerAdd_Soldier_Num(i, skill, InpowerLevel);
            switch ((SDInpowerAddTarget)skill.EffectTarget[i])
            {
                case SDInpowerAddTarget.GoldBuff:
                    all.goldBuff += value;
                    break;
                case SDInpowerAddTarget.Soldier_All:
                    Add(all.AllBuff, skill.Intensify[i], value);
                    break;
                case SDInpowerAddTarget.Soldier_Self:
                    if (!all.eachBuff.TryGetValue(soldierID, out var own)) all.eachBuff.Add(soldierID, own = new());
                    Add(own, skill.Intensify[i], value);
                    if (skill.Intensify[i] >= FirstInnerPowerSkill) own.skillType = AsSkill(skill.Intensify[i]);
                    break;
            }
        }

        SoldierSkillData AsSkill(int id) => new() { id = id, parameter1 = Text(0), parameter2 = Text(1), parameter3 = Text(2) };

        string Text(int i) => WholeText(SoldierInpowerAdd_Soldier_Num(i, skill, InpowerLevel));

        static void Add(SDInpowerBuff buff, int attribute, int value)
        {
            switch ((SDInpowerAddAttribute)attribute)
            {
                case SDInpowerAddAttribute.Attack: buff.attack += value; break;
                case SDInpowerAddAttribute.Hp: buff.hp += value; break;
                case SDInpowerAddAttribute.Defense: buff.defense += value; break;
                case SDInpowerAddAttribute.Critical: buff.critical += value; break;
                case SDInpowerAddAttribute.Damage: buff.damage += value; break;
                case SDInpowerAddAttribute.Dodge: buff.dodge += value; break;
                case SDInpowerAddAttribute.DamageToBoss: buff.damageToBoss += value; break;
                case SDInpowerAddAttribute.MoveSpeed: buff.moveSpeed += value; break;
            }
        }
    }

    /// <summary>A parameter of the skill, 0 to 2, as a whole number.</summary>
    public static int SoldierInpowerAdd_Soldier_Num(int i, SoldierSkillInfo skillInfo, int InpowerLevel) => i switch
    {
        0 => Tools.ToInt(ParameterExchange(skillInfo.Parameter1, skillInfo.Parameter1_up1, InpowerLevel)),
        1 => Tools.ToInt(ParameterExchange(skillInfo.Parameter2, skillInfo.Parameter1_up2, InpowerLevel)),
        2 => Tools.ToInt(ParameterExchange(skillInfo.Parameter3, skillInfo.Parameter1_up3, InpowerLevel)),
        _ => 0,
    };

    /// <summary>
    /// The stage of inner power that a soldier's grade has reached: its attack rate, the level of its skills, and how many have that level.
    /// </summary>
    public static int[] GetSoldierInpowerLvInfo(int soldierLevel)
    {
        SkillBaseInfo? reached = null;
        if (soldierLevel >= 50)
            foreach (var stage in Rows<SkillBaseInfo>())
            {
                if (stage.UnLockLevel > soldierLevel) break;
                reached = stage;
            }
        return reached == null ? [100, 1, 0] : [reached.AttackRate, reached.InPower, reached.skillID];
    }

    /// <summary>The level that a grade gives the skill with this number, which counts from 1; 0 while it is locked.</summary>
    public static int GetSkillLevel(int number, int grade)
    {
        var stage = GetSoldierInpowerLvInfo(grade);
        return number > stage[2] ? stage[1] - 1 : stage[1];
    }

    /// <summary>The stage of inner power that a soldier of this grade works towards, 1 to 10.</summary>
    public static int GetInnerPowerTier(int grade) => Rows<SkillBaseInfo>().FirstOrDefault(row => row.UnLockLevel > grade)?.ID ?? 10;

    /// <summary>What a skill does at a level, its numbers in green. A locked one has those of its first level.</summary>
    public static string GetSoldierSkillText(SoldierSkillInfo skill, int level)
    {
        return string.Format(CultureInfo.InvariantCulture, skill.Des,
            Value(skill.Parameter1, skill.Parameter1_up1),
            Value(skill.Parameter2, skill.Parameter1_up2),
            Value(skill.Parameter3, skill.Parameter1_up3));

        string Value(string parameter, string up) => Marked.Gain(SoldierParameterExchange(parameter, up, Math.Max(level, 1)));
    }

    // ---- Nothing in the game calls these.

    /// <summary>Another way to count stages.</summary>
    public static List<int> GetSoldierInpowerLvInfo_Recursion(int soldierLevel, int baseLevel, List<int> nextNeedLevel, List<int> dataList)
    {
        while (true)
        {
            for (var i = 0; i <= nextNeedLevel.Count; i++)
            {
                if (soldierLevel < baseLevel)
                {
                    dataList[2] = i;
                    return dataList;
                }
                if (i <= 9) baseLevel += nextNeedLevel[i];
            }
            dataList[0] += 100;
            dataList[1]++;
            for (var i = 0; i < nextNeedLevel.Count; i++) nextNeedLevel[i] += 10;
        }
    }

    /// <summary>The kind's skills at the player's levels.</summary>
    public static List<SoldierSkillData> GetSkillDataList(int id)
    {
        return [.. GetSoldierSkillInfo(id).Zip(GameData.PlayerInfo.SkillListInfo[id], AtLevel)];

        static SoldierSkillData AtLevel(SoldierSkillInfo row, SkillInfoItem owned) => new()
        {
            parameter1 = SoldierParameterExchange(row.Parameter1, row.Parameter1_up1, owned.Grade),
            parameter2 = SoldierParameterExchange(row.Parameter2, row.Parameter1_up2, owned.Grade),
            parameter3 = SoldierParameterExchange(row.Parameter3, row.Parameter1_up3, owned.Grade),
        };
    }
}

/// <summary>What a soldier's inner power raises. From 100 on it gives a skill instead.</summary>
public enum SDInpowerAddAttribute
{
    NoEffect,
    Attack,
    Hp,
    Defense,
    Critical,
    Damage,
    Dodge,
    GoldAcquire,
    DamageToBoss,
    MoveSpeed,
    FHZ = 100,
    LXGJ,
    TQ,
    HX,
    JS_Soldier_Melee,
    JS_Soldier_Remote,
    JS_Soldier_All,
    MYSW,
}
