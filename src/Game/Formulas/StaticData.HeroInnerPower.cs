/*
 * Computes the values of inner powers and techniques as texts: a first value plus a step for every
 * level after the first. Inner powers have two tables, one for battle and one for standby.
 * StandbyValues walks the player's inner powers, turns their standby texts into whole numbers and
 * pairs these with a target and an attribute; the two HeroInpowerAdd methods pick what fits from
 * that sequence and add it up.
 */
namespace Shanmen.Game;

/// <summary>The values of heroes' inner powers, and of techniques.</summary>
public sealed partial class StaticData
{
    /// <summary>All techniques by their keys.</summary>
    public static IReadOnlyDictionary<int, SkillInfo> heroTrickInfoDic => Instance.Numbers.Techniques;

    /// <summary>
    /// An unknown key throws, so callers need one that the table has.
    /// </summary>
    public static SkillInfo GetOneTrickInfo(int trickID) => heroTrickInfoDic[trickID];

    // ---- Nothing in the game calls these.

    /// <summary>The three values of an inner power at a level, as texts.</summary>
    public static string[] GetHeroInpowerArith(int IPID, int level, bool isBattleSkill)
    {
        InnerPowerRow? row = isBattleSkill ? GetInfo<HeroBattleSkillInfo>(IPID) : GetInfo<HeroStandbySkillInfo>(IPID);
        if (row == null) return ["0", "0", "0"];
        // A first value of 10 with a step of 2 gives 10 at level 1 and 14 at level 3.
        return
        [
            ParameterExchange(row.BattleValue1, row.Parameter1_up1, level),
            ParameterExchange(row.BattleValue2, row.Parameter1_up2, level),
            ParameterExchange(row.BattleValue3, row.Parameter1_up3, level),
        ];
    }

    /// <summary>
    /// Text, target and attribute belong together by their index, so a row needs three entries in
    /// both arrays. Fractions are dropped before anything is summed: two values of 1.5% add 2, not
    /// 3. The query runs anew each time it is enumerated and so follows the player's present
    /// levels.
    /// </summary>
    static IEnumerable<(InpowerAddTarget Target, InpowerAddAttribute Attribute, int Value)> StandbyValues() =>
        from owned in GameData.PlayerInfo.InPowerListInfo
        let row = GetInfo<HeroStandbySkillInfo>(GetInfo<HeroInfo>(owned.Key)?.HeroStandbyMagicID ?? 0)
        where row != null
        from slot in GetHeroInpowerArith(row.ID, owned.Value.standbyInpowerLevel, isBattleSkill: false).Index()
        select ((InpowerAddTarget)row.Target[slot.Index], (InpowerAddAttribute)row.AttributeType[slot.Index], PercentToString(slot.Item));

    /// <summary>What the inner powers of all heroes would add to a group of soldiers.</summary>
    public static SoldierGradeInfo HeroInpowerAdd_Soldier(InpowerAddTarget target)
    {
        var sum = new SoldierGradeInfo();
        // Soldier_All is no valid question here and gets the empty sum.
        if (target is not (InpowerAddTarget.Soldier_Melee or InpowerAddTarget.Soldier_Remote)) return sum;
        foreach (var (to, attribute, value) in StandbyValues())
        {
            // What goes to all soldiers is part of both the melee and the remote sum, so adding
            // those two would count it twice.
            if (to != InpowerAddTarget.Soldier_All && to != target) continue;
            switch (attribute)
            {
                case InpowerAddAttribute.attack: sum.attack += value; break;
                case InpowerAddAttribute.critical: sum.critical += value; break;
                case InpowerAddAttribute.damage: sum.damage += value; break;
                case InpowerAddAttribute.attackSpeed: sum.attackSpeed += value; break;
                case InpowerAddAttribute.hp: sum.hp += value; break;
            }
        }
        return sum;
    }

    /// <summary>What they would add to gold.</summary>
    public static HeroInfoAllType HeroInpowerAdd_Hero(InpowerAddTarget target)
    {
        var sum = new HeroInfoAllType();
        if (target == InpowerAddTarget.GoldBuff)
            foreach (var (to, attribute, value) in StandbyValues())
                if (to == target && attribute == InpowerAddAttribute.goldAcquire) sum.goldAcquire += value;
        return sum;
    }

    /// <summary>Three values of a technique at a level.</summary>
    public static string[] GetOneTrickLevelInfo(int trickID, int level)
    {
        var row = GetOneTrickInfo(trickID);
        return
        [
            ParameterExchange(row.Parameter1, row.Parameter1_up, level),
            ParameterExchange(row.Parameter2, row.Parameter2_up, level),
            ParameterExchange(row.Parameter3, row.Parameter3_up, level),
        ];
    }
}
