using System.Numerics;

namespace Shanmen.Game;

/// <summary>
/// The player's soldiers as a kind of place sees them: the levels at their present grades, the dungeons at the highest that they ever had.
/// The skills that come with a grade follow it, so a retreat takes nothing from the dungeons.
/// </summary>
public readonly record struct Army(bool InDungeons)
{
    public static readonly Army OfLevels = new(InDungeons: false), OfDungeons = new(InDungeons: true);

    /// <summary>The kinds with the grades that count.</summary>
    public OrderedDictionary<int, PlantInfo> Soldiers
    {
        get
        {
            var player = GameData.PlayerInfo;
            return InDungeons && player.MaxSoldierList.Count > 0 ? player.MaxSoldierList : player.SoldierList;
        }
    }

    SDInpowerBuffData InnerPower => InDungeons ? StaticData.DungeonInnerPower : StaticData.sdInpowerBuffData;

    /// <summary>The level of one of the kind's skills; 0 while it is locked.</summary>
    public int LevelOf(int kind, SkillInfoItem skill) => InDungeons ? StaticData.GetSkillLevel(skill.SkillID, GradeOf(kind)) : skill.Grade;

    /// <summary>The battle power of all soldiers together.</summary>
    public BigInteger Battle
    {
        get
        {
            var sum = BigInteger.Zero;
            foreach (var (_, soldier) in Soldiers) sum += ValuesOf(soldier.ID, soldier.Grade).battle;
            return sum;
        }
    }

    public int GradeOf(int kind) => Soldiers.TryGet(kind)?.Grade ?? 0;

    /// <summary>What a soldier of the kind is worth here.</summary>
    public SoldierGradeInfo ValuesOf(int kind) => ValuesOf(kind, GradeOf(kind));

    /// <summary>The same at another grade.</summary>
    public SoldierGradeInfo ValuesOf(int kind, int grade) => StaticData.GetSoldierGradeInfo(kind, grade, InnerPower);
}
