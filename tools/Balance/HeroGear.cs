/*
 * Builds three tables for the gear of heroes: the pieces, their skills and the experience of each
 * level. The rows come lazily from the constant arrays and curve here, and nothing is kept between
 * calls. The tables hang together by number alone: a piece stores the IDs of the skill rows of its
 * own kind, and both sides get them from the same formula. The order of kinds must therefore be
 * the same in the names, in the skills and in the values that a piece raises.
 */
namespace Shanmen.Game.Balance;

/// <summary>What heroes carry: six kinds of things, each in three makes that take more and more stars.</summary>
static class HeroGear
{
    const int Kinds = 6, Stars = 5, MaxLevel = 30;

    /// <summary>
    /// Rows go by make, columns by kind. Pieces counts the makes by these rows, so another row
    /// needs its entry in starsOfMake too.
    /// </summary>
    static readonly string[][] names =
    [
        ["竹节护腕", "青玉发带", "月牙小剑", "桂花香囊", "旧布钱袋", "木头腰牌"],
        ["铁线护腕", "紫绢发带", "银柄小剑", "龙涎香囊", "绣金钱袋", "铜头腰牌"],
        ["虎纹护腕", "流霞发带", "金鞘小剑", "雪莲香囊", "聚宝钱袋", "掌门腰牌"],
    ];

    /// <summary>
    /// starsOfMake goes by make; fragments goes by step of stars and is the same for all pieces.
    /// </summary>
    static readonly int[] starsOfMake = [1, 3, 5], fragments = [20, 60, 120, 200, 320];

    /// <summary>They count for a piece's score alone, and their words must promise no more.</summary>
    static readonly (HeroEquipBuffType Type, string Name, string Text, int[] Percent)[] skills =
    [
        (HeroEquipBuffType.Attack, "手上有劲", "评分按攻击力+{0}计算", [5, 8, 12, 18, 28]),
        (HeroEquipBuffType.Critical, "眼里有准", "评分按暴击率+{0}计算", [2, 3, 4, 6, 9]),
        (HeroEquipBuffType.Criticalhurt, "刀刀见底", "评分按暴击伤害+{0}计算", [5, 8, 12, 18, 28]),
        (HeroEquipBuffType.Storage, "气息绵长", "评分按蓄力速度+{0}计算", [3, 5, 8, 12, 18]),
        (HeroEquipBuffType.Gold, "财不离身", "评分按铜钱获取+{0}计算", [5, 8, 12, 18, 28]),
        (HeroEquipBuffType.Prestige, "名声在外", "评分按门派威望+{0}计算", [2, 3, 5, 7, 10]),
    ];

    static readonly Curve experience = Curve.Growing((1, 2), (10, 30), (20, 600), (MaxLevel, 12000));

    public static IEnumerable<HeroEquipInfo> Pieces() =>
        from make in Enumerable.Range(0, names.Length)
        from kind in Enumerable.Range(0, Kinds)
        select Piece(make, kind);

    /// <summary>
    /// IDs run on from make to make: make 2, kind 5 gives 2 * 6 + 5 + 1 = 18, the last one. The lv
    /// values are 10, 20 and 30, so none passes MaxLevel.
    /// </summary>
    static HeroEquipInfo Piece(int make, int kind)
    {
        // Each kind of thing raises one value, a better make more of it.
        float Base(int of) => kind == of ? 0.05f * (make + 1) : 0;
        // The strings of Base and Growth calls leave one pair above zero: kind 1 of make 2 gets
        // Critical 0.15 and Critical_up 0.03.
        float Growth(int of) => kind == of ? 0.01f * (make + 1) : 0;
        return new()
        {
            ID = make * Kinds + kind + 1,
            Name = names[make][kind],
            EquipType = kind,
            Star = starsOfMake[make],
            Quality = [make + 1],
            Attack = Base(0),
            Critical = Base(1),
            Criticalhurt = Base(2),
            Storage = Base(3),
            Gold = Base(4),
            Prestige = Base(5),
            lv = 10 * (make + 1),
            Attack_up = Growth(0),
            Critical_up = Growth(1),
            Criticalhurt_up = Growth(2),
            Storage_up = Growth(3),
            Gold_up = Growth(4),
            Prestige_up = Growth(5),
            Icon = $"hero-gear-{kind + 1}-{make + 1}",
            Skill1 = Skill(kind, 1),
            Skill2 = Skill(kind, 2),
            Skill3 = Skill(kind, 3),
            Skill4 = Skill(kind, 4),
            Skill5 = Skill(kind, 5),
            Patch_use1 = fragments[0],
            Patch_use2 = fragments[1],
            Patch_use3 = fragments[2],
            Patch_use4 = fragments[3],
            Patch_use5 = fragments[4],
        };
    }

    /// <summary>
    /// Kinds count from 0 but stars from 1, so kind 0 has 1 to 5 and kind 5 has 26 to 30. A star of
    /// 0 would give the last ID of the kind before.
    /// </summary>
    static int Skill(int kind, int star) => kind * Stars + star;

    /// <summary>
    /// The {0} stays in the text, and the percentage goes into Skill_1 beside it: kind 1 with 5
    /// stars becomes row 10 with "9%".
    /// </summary>
    public static IEnumerable<HeroEquipSkillInfo> Skills() =>
        from kind in Enumerable.Range(0, Kinds)
        from star in Enumerable.Range(1, Stars)
        let skill = skills[kind]
        select new HeroEquipSkillInfo
        {
            ID = Skill(kind, star),
            Name = skill.Name,
            EquipType = kind,
            Quality = star,
            BuffType = (int)skill.Type,
            Skill = skill.Text,
            Skill_1 = $"{skill.Percent[star - 1]}%",
            Skill_2 = "0",
            Skill_3 = "0",
        };

    public static IEnumerable<HeroEquipLvInfo> Levels() => Enumerable.Range(1, MaxLevel).Select(level => new HeroEquipLvInfo
    {
        ID = level,
        Lv = level,
        LvExp = PlayerLevels.Round(experience[level]),
    });
}
