namespace Shanmen.Game.Balance;

/// <summary>Weapons, head gear and skins of the soldiers: three pieces a kind, each with five stars.</summary>
static class Gear
{
    const int Stars = 5, MaxLevel = 30;

    /// <summary>Whose the pieces are, in the order of their keys. Saves know these, so a kind's fourth piece comes at the end.</summary>
    static readonly int[] owners = [1, 1, 1, 2, 2, 2, 3, 3, 3, 4, 4, 4, 5, 5, 5, 6, 6, 6, 7, 7, 7, 8, 8, 8];

    // By star.
    static readonly int[] attack = [3, 6, 10, 16, 25], attackGrowth = [1, 2, 4, 6, 8];
    static readonly int[] health = [5, 9, 14, 22, 33], healthGrowth = [1, 2, 4, 6, 8];
    static readonly int[] prestige = [1, 2, 4, 6, 9], prestigeGrowth = [0, 0, 1, 1, 2];
    // Ten points of defence ward off one percent, and fewer nothing.
    static readonly int[] defence = [10, 20, 30, 40, 50], courage = [25, 35, 50, 70, 100];
    static readonly float[] critical = [5, 8, 12, 17, 25];
    static readonly int[] fragments = [5, 10, 20, 50, 120], fragmentsNeeded = [20, 60, 130, 260, 0];

    static readonly Curve experience = Curve.Growing((1, 2), (10, 18), (20, 130), (MaxLevel, 400));

    public static int Key(int kind, int piece, int star) =>
        owners.Index().Where(owner => owner.Item == kind).ElementAt(piece - 1).Index * Stars + star;

    static IEnumerable<T> Each<T>(Func<int, int, int, T> make) =>
        from owner in owners.Index()
        let piece = owners.Take(owner.Index + 1).Count(kind => kind == owner.Item)
        from star in Enumerable.Range(1, Stars)
        select make(owner.Item, piece, star);

    public static IEnumerable<SoldierArms> Weapons()
    {
        var intervals = Soldiers.Grades().Select(kind => kind.AttackSpeed).ToArray();
        return Each((kind, piece, star) =>
        {
            var skill = GearSkills.OfWeapon(kind, piece, star);
            return new SoldierArms
            {
                ID = Key(kind, piece, star),
                Name = GearNames.Weapons[kind - 1][piece - 1],
                Quality = star,
                Patch_get = fragments[star - 1],
                Patch_use = fragmentsNeeded[star - 1],
                Attack = attack[star - 1],
                Prestige = prestige[star - 1],
                // The weapon gained last decides for the whole kind, so none may be slower than another.
                Speed = intervals[kind - 1],
                Critical = critical[star - 1],
                Attack_up = attackGrowth[star - 1],
                Prestige_up = prestigeGrowth[star - 1],
                Critical_up = 0.5f,
                SoldierID = kind,
                Icon = $"weapon-{kind}-{piece}",
                DBName = $"weapon-{kind}-{piece}",
                Effect = "",
                BuffType = skill.Type,
                BuffObject = skill.Serves,
                Skill = skill.Text,
                Skill_1 = skill.First,
                Skill_2 = skill.Second,
                Skill_3 = skill.Third,
            };
        });
    }

    public static IEnumerable<SoldierHelmet> Helmets() => Each((kind, piece, star) =>
    {
        var skill = GearSkills.OfHelmet(kind, piece, star);
        return new SoldierHelmet
        {
            ID = Key(kind, piece, star),
            Name = GearNames.Helmets[kind - 1][piece - 1],
            Quality = star,
            Patch_get = fragments[star - 1],
            Patch_use = fragmentsNeeded[star - 1],
            Hp = health[star - 1],
            Prestige = prestige[star - 1],
            Defense = defence[star - 1],
            Courage = courage[star - 1],
            Attack_up = healthGrowth[star - 1],
            Prestige_up = prestigeGrowth[star - 1],
            SoldierID = kind,
            Icon = $"helmet-{kind}-{piece}",
            DBName = $"helmet-{kind}-{piece}",
            BuffType = skill.Type,
            BuffObject = skill.Serves,
            Skill = skill.Text,
            Skill_1 = skill.First,
            Skill_2 = skill.Second,
            Skill_3 = skill.Third,
        };
    });

    /// <summary>What a skin raises: the kind in the tables, its icon, and the share at one star and at five.</summary>
    sealed record SkinBonus(int Kind, string Icon, double First, double Last);

    static readonly SkinBonus
        attackBonus = new(1, "Dizi_Icon_Attack", 0.05, 0.4),
        // The power shown falls with more critical hits, but rises with harder ones.
        criticalBonus = new(5, "Dizi_Icon_Hurt", 0.1, 0.5),
        healthBonus = new(6, "Dizi_Icon_Power", 0.1, 0.6),
        defenceBonus = new(7, "Dizi_Icon_Defense", 0.25, 1);

    /// <summary>The first skin is what everybody wears from the start, the third has the kind's own charm.</summary>
    static SkinBonus Bonus(int kind, int piece) => piece switch
    {
        1 => attackBonus,
        2 => healthBonus,
        _ => kind switch
        {
            1 => attackBonus,
            4 => defenceBonus,
            6 => attackBonus,
            _ => criticalBonus,
        },
    };

    public static IEnumerable<SoldierSkin> Skins() => Each((kind, piece, star) =>
    {
        var bonus = Bonus(kind, piece);
        return new SoldierSkin
        {
            ID = Key(kind, piece, star),
            Name = GearNames.Skins[kind - 1][piece - 1],
            Quality = star,
            Addition = bonus.Kind,
            Addition_n = (float)Math.Round(Curve.Growing((1, bonus.First), (Stars, bonus.Last))[star], 2),
            SoldierID = kind,
            BuffIcon = bonus.Icon,
            Icon = $"skin-{kind}-{piece}",
            DBName = $"skin-{kind}-{piece}",
        };
    });

    /// <summary>Paid with what the dungeons give: scrolls, jade and, for the finest, the sceptre that grants wishes.</summary>
    public static IEnumerable<ShopSkin> SkinPrices() => Each((kind, piece, star) => new ShopSkin
    {
        ID = Key(kind, piece, star),
        DZ_id = kind,
        GoodsName = GearNames.Skins[kind - 1][piece - 1],
        GoodsQuality = star,
        GetCount = 1,
        MS_ID = Math.Min(piece + 1, 4),
        MS_quantity = PlayerLevels.Round(Curve.Growing((1, 10), (Stars, 400))[star] * (1 + 0.1 * (kind - 1))),
        GoodsIcon = $"skin-{kind}-{piece}",
    });

    public static IEnumerable<SoldierEquipLvInfo> Levels() => Enumerable.Range(1, MaxLevel).Select(level => new SoldierEquipLvInfo
    {
        ID = level,
        Lv = level,
        LvExp = PlayerLevels.Round(experience[level]),
    });
}
