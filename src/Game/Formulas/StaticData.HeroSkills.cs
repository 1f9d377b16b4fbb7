namespace Shanmen.Game;

/// <summary>The values of heroes' skills, and what their passive ones give everybody.</summary>
public sealed partial class StaticData
{
    /// <summary>A skill's level from 1 to 5, which follows the hero's; 0 while he is too low for skills.</summary>
    public static int GetHeroSkillLevel(int heroLevel, HeroInfo hero, HeroLevelUnLock unlock, HeroSkillGenre genre)
    {
        if (hero.JueJiLevel > heroLevel) return 0;
        var (second, third, fourth, fifth) = genre switch
        {
            HeroSkillGenre.JiNeng => (unlock.JiNeng1, unlock.JiNeng2, unlock.JiNeng3, unlock.JiNeng4),
            HeroSkillGenre.JueJi => (unlock.JueJi1, unlock.JueJi2, unlock.JueJi3, unlock.JueJi4),
            HeroSkillGenre.BeiDong => (unlock.BeiDong1, unlock.BeiDong2, unlock.BeiDong3, unlock.BeiDong4),
            HeroSkillGenre.PuGong => (unlock.PuGong1, unlock.PuGong2, unlock.PuGong3, unlock.PuGong4),
            _ => default,
        };
        if (heroLevel < second) return 1;
        if (heroLevel < third) return 2;
        if (heroLevel < fourth) return 3;
        return heroLevel < fifth ? 4 : 5;
    }

    /// <summary>Of a skill's parameters, counted from 1: the one that is a stunt attack's price.</summary>
    const int PriceParameter = 4;

    static ActiveSkillRow? Find(int id, bool isJueJi) => isJueJi ? GetInfo<SkillInfo>(id) : GetInfo<Skill2Info>(id);

    /// <summary>
    /// The four parameters of a stunt attack or an energy skill, as texts. The fourth of a stunt attack is its price in inner power.
    /// </summary>
    /// <param name="addBuffIndex">The parameter that gains from the hero's place in the line-up, 1 to 4; 0: none.</param>
    /// <param name="showLevel">The skill's level; 0 takes the hero's own.</param>
    public static string[] GetSkillAndJuejiParameter(int heroID, int skillID, bool isJueJi, out int addBuffIndex, int showLevel = 0)
    {
        addBuffIndex = 0;
        if (Find(skillID, isJueJi) is not { } skill) return ["0", "0", "0", "0"];
        if (showLevel == 0) showLevel = OwnSkillLevel(heroID, isJueJi ? HeroSkillGenre.JueJi : HeroSkillGenre.JiNeng);
        var values = skill.Parameters();
        foreach (var (raised, by) in skill.Steps().Take(showLevel - 1))
            if (raised is >= 1 and <= 4) values[raised - 1] = ParameterExchange(values[raised - 1], by);

        if (StandsInBestPlace(heroID, skill) && skill.Topography_1 is >= 1 and <= 4)
        {
            addBuffIndex = skill.Topography_1;
            AddPlaceBonus(ref values[addBuffIndex - 1], skill);
        }
        LowerByBond(ref values[PriceParameter - 1]);
        return values;
    }

    static int OwnSkillLevel(int heroID, HeroSkillGenre genre)
    {
        if (GetInfo<HeroInfo>(heroID) is not { } hero || GetInfo<HeroLevelUnLock>(1) is not { } unlock) return 0;
        return GetHeroSkillLevel(GameData.PlayerInfo.HeroListInfo.TryGet(heroID)?.Grade ?? 1, hero, unlock, genre);
    }

    /// <summary>The table's text for the place has the place's number as its second character.</summary>
    static bool StandsInBestPlace(int heroID, ActiveSkillRow skill)
    {
        var place = GameData.PlayerInfo.nowHeroID.IndexOf(heroID) + 1;
        return place > 0 && skill.Topography_0.Length > 1 && skill.Topography_0[1] - '0' == place;
    }

    static void AddPlaceBonus(ref string parameter, ActiveSkillRow skill)
    {
        var bonus = Tools.ToFloat(skill.Topography_2);
        var isPrice = skill.Topography_1 == PriceParameter && !Tools.IsPercent(parameter);
        parameter = ParameterPlus(parameter, isPrice ? -bonus : bonus);
    }

    static void LowerByBond(ref string price)
    {
        if (!JibanBuffAdd(JibanBuffType.neilixiaohao, out var bond)) return;
        var before = price;
        var cost = PercentToString(price);
        price = WholeText(cost - cost * bond[0] / 100);
        App.Current.Log.Info($"侠客内力消耗已获得羁绊加成：{bond[0]}   享受效果前：{before}   享受效果后：{price}");
    }

    /// <summary>The four parameters of a normal attack or a passive skill at its level, as texts. The first is what it gives.</summary>
    public static string[] GetPuGongAndBeiDongParameter(int heroID, int skillID, bool isPuGong, int skillLevel)
    {
        PassiveSkillRow? row = isPuGong ? GetInfo<Skill4Info>(skillID) : GetInfo<Skill3Info>(skillID);
        if (row == null) return ["0", "0", "0", "0"];
        return
        [
            isPuGong ? NormalAttackGives(row, skillLevel) : PassiveGives(row, skillLevel),
            ParameterExchange(row.Parameter2, row.Parameter2_up, skillLevel),
            ParameterExchange(row.Parameter3, row.Parameter3_up, skillLevel),
            ParameterExchange(row.Parameter4, row.Parameter4_up, skillLevel),
        ];
    }

    /// <summary>The steps from level 2 on add up.</summary>
    static string NormalAttackGives(PassiveSkillRow row, int level)
    {
        var sum = 0f;
        if (level >= 2) sum += Tools.ToFloat(row.Parameter1_up);
        if (level >= 3) sum += Tools.ToFloat(row.Parameter2_up);
        if (level >= 4) sum += Tools.ToFloat(row.Parameter3_up);
        if (level >= 5) sum += Tools.ToFloat(row.Parameter4_up);
        return NumberText(sum) + PercentSign(row.Parameter1_up);
    }

    /// <summary>Each step takes the place of the one before; level 0 gives nothing.</summary>
    static string PassiveGives(PassiveSkillRow row, int level) => level switch
    {
        1 => ParameterExchange(row.Parameter1, ""),
        2 => ParameterExchange(row.Parameter1, row.Parameter1_up),
        3 => ParameterExchange(row.Parameter1, row.Parameter2_up),
        4 => ParameterExchange(row.Parameter1, row.Parameter3_up),
        5 => ParameterExchange(row.Parameter1, row.Parameter4_up),
        _ => "0" + PercentSign(row.Parameter1),
    };

    /// <summary>
    /// Adds up again what the passive skills and normal attacks of all owned heroes give; needed when a hero is gained or rises.
    /// </summary>
    public static void RefreshHeroPuGongAndBeiDongBuff()
    {
        var all = Kept.Heroes = new();
        if (GetInfo<HeroLevelUnLock>(1) is not { } unlock) return;
        foreach (var (id, owned) in GameData.PlayerInfo.HeroListInfo)
        {
            if (GetInfo<HeroInfo>(id) is not { } hero) continue;
            if (GetInfo<Skill3Info>(hero.BeiDongID) is { } passive) AddPassive(all, passive, Gives(passive, HeroSkillGenre.BeiDong));
            // Normal attacks don't add up: that of the hero who came last counts.
            if (GetInfo<Skill4Info>(hero.PuGongID) is { AddTarget: 0, AddType: "攻击力" } normal)
                all.HeroAttackBuff = Gives(normal, HeroSkillGenre.PuGong);

            int Gives(PassiveSkillRow skill, HeroSkillGenre genre)
            {
                var level = GetHeroSkillLevel(owned.Grade, hero, unlock, genre);
                return PercentToString(GetPuGongAndBeiDongParameter(id, skill.ID, isPuGong: genre == HeroSkillGenre.PuGong, level)[0]);
            }
        }
        App.Current.Log.Info($"内力恢复{NumberText(all.NeiLiHuiFu)}");
    }

    static void AddPassive(HeroPuGongAndBeiDongBuffAll all, Skill3Info passive, int value)
    {
        var soldiers = passive.AddTarget switch
        {
            1 => all.JZDZBuff,
            2 => all.YCDZBuff,
            3 => all.AllBuff,
            4 => all.JJCJZDZBuff,
            5 => all.JJCYCDZBuff,
            6 => all.JJCAllBuff,
            _ => null,
        };
        switch (passive.AddType)
        {
            case "内力恢复" when passive.AddTarget == 0: all.NeiLiHuiFu += value; break;
            case "额外铜钱" when passive.AddTarget == 0: all.EWaiTongQian += value; break;
            case "额外元气" when passive.AddTarget == 0: all.EWaiYuanQi += value; break;
            case "攻击力" when soldiers != null: soldiers.attack += value; break;
            case "体力" when soldiers != null: soldiers.hp += value; break;
            case "致命一击" when soldiers != null: soldiers.critical += value; break;
            case "移动速度" when soldiers != null: soldiers.moveSpeed += value; break;
        }
    }

    // ---- Nothing in the game calls this.

    /// <summary>A skill's row by its key and level.</summary>
    public static SkillGradeInfo? GetSkillGradeInfo(int id, int level) =>
        GetInfo<SkillGradeInfo>(id) is { } row && row.Level == level ? row : null;
}

/// <summary>A hero's skills: energy skill, stunt attack, passive skill, normal attack.</summary>
public enum HeroSkillGenre
{
    JiNeng,
    JueJi,
    BeiDong,
    PuGong,
}
