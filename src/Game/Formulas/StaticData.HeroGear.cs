/*
 * Works out what a piece of hero equipment adds, from its table row and the player's own copy of
 * it. Level bonuses grow by a fixed step and are cut down to as many as the quality shows; star
 * bonuses add up the skills that the stars have opened. The score finds the owned piece, asks both
 * methods with its grade and stars, and weighs the two results together. Nothing is kept between
 * calls.
 */
namespace Shanmen.Game;

/// <summary>What hero equipment is worth.</summary>
public sealed partial class StaticData
{
    /// <summary>The bonuses that a piece has from its level. Each quality shows one more of them.</summary>
    public static HeroEquipInfoAll GetHeroEquipLevelInfo(int equipID, int Level, int targetQuailty)
    {
        if (GetInfo<HeroEquipInfo>(equipID) is not { } row) return new();
        // The higher of the owned and the asked quality counts, so a caller can look ahead but not
        // back. A piece that isn't owned counts as quality 0, which shows one bonus.
        var shown = Math.Max(OwnedEquip(row)?.quality ?? 0, targetQuailty) + 1;
        // Keep this order: initializers run from top to bottom, and At uses up the shown places as
        // it goes. At quality 1, a piece with critical, storage and gold but no attack shows
        // critical and storage.
        return new()
        {
            attack = At(row.Attack, row.Attack_up),
            critical = At(row.Critical, row.Critical_up),
            criticalhurt = At(row.Criticalhurt, row.Criticalhurt_up),
            storage = At(row.Storage, row.Storage_up),
            gold = At(row.Gold, row.Gold_up),
            prestige = At(row.Prestige, row.Prestige_up),
        };

        float At(float first, float up)
        {
            // Fractions become percentages: 0.05 with a step of 0.01 gives 7 at level 3.
            var value = TwoDecimals((first + up * (Level - 1)) * 100);
            // A bonus that rounds to zero takes no place, since the count only falls once the
            // first test holds.
            return value != 0 && shown-- > 0 ? value : 0;
        }
    }

    /// <summary>The bonuses that a piece has from its stars.</summary>
    public static HeroEquipInfoAll GetHeroEquipStarInfo(int equipID, int starLevel)
    {
        var all = new HeroEquipInfoAll();
        if (GetInfo<HeroEquipInfo>(equipID) is not { } row) return all;
        // Star level 2 opens Skill1 and Skill2; 0 opens none, and above 5 nothing more comes.
        foreach (var id in new[] { row.Skill1, row.Skill2, row.Skill3, row.Skill4, row.Skill5 }.Take(starLevel))
        {
            if (GetInfo<HeroEquipSkillInfo>(id) is not { } skill) continue;
            switch ((HeroEquipBuffType)skill.BuffType)
            {
                case HeroEquipBuffType.NoEffect: break;
                case HeroEquipBuffType.Attack: all.attack += Tools.ToFloat(skill.Skill_1); break;
                case HeroEquipBuffType.Critical: all.critical += Tools.ToFloat(skill.Skill_1); break;
                case HeroEquipBuffType.Criticalhurt: all.criticalhurt += Tools.ToFloat(skill.Skill_1); break;
                case HeroEquipBuffType.Storage: all.storage += Tools.ToFloat(skill.Skill_1); break;
                case HeroEquipBuffType.Gold: all.gold += Tools.ToFloat(skill.Skill_1); break;
                case HeroEquipBuffType.Prestige: all.prestige += Tools.ToFloat(skill.Skill_1); break;
                default:
                    // Replaced rather than added: of several such skills, the last one opened
                    // stays.
                    all.skillData = new()
                    {
                        id = skill.BuffType, parameter1 = skill.Skill_1, parameter2 = skill.Skill_2, parameter3 = skill.Skill_3,
                    };
                    break;
            }
        }
        return all;
    }

    /// <summary>Ranks an owned piece among others.</summary>
    public static int GetHeroEquipScore(int equipID)
    {
        if (GetInfo<HeroEquipInfo>(equipID) is not { } row || OwnedEquip(row) is not { } item) return 0;
        // Target quality 0 leaves the choice to the owned one.
        var level = GetHeroEquipLevelInfo(equipID, item.Grade, 0);
        var star = GetHeroEquipStarInfo(equipID, item.starLevel);
        var score = (level.attack + star.attack) * 1000
            + (level.critical + star.critical) * 1500
            + (level.criticalhurt + star.criticalhurt) * 1200
            + (level.storage + star.storage) * 500
            + (level.gold + star.gold) * 500
            + (level.prestige + star.prestige) * 200;
        // Worth 10 points once divided by 100.
        if (item.starLevel > 4) score += 1000;
        return (int)(score / 100);
    }

    static EquipInfoItem? OwnedEquip(HeroEquipInfo row) =>
        GameData.PlayerInfo.HeroEquipList.TryGet(row.EquipType)?.listLevelInfo.TryGet(row.ID);

    /// <summary>Two decimals, halves to the even one.</summary>
    static float TwoDecimals(float value) => (float)Math.Round((double)value, 2);

    // ---- Nothing in the game calls this.

    /// <summary>All pieces of a type.</summary>
    public static List<HeroEquipInfo> GetEquipListByEquipType(int equipTypeID) =>
        [.. Rows<HeroEquipInfo>().Where(row => row.EquipType == equipTypeID)];
}
