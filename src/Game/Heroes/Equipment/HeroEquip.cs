namespace Shanmen.Game.Heroes;

/// <summary>An owned piece of hero equipment, as its pop-ups show it.</summary>
public sealed record HeroEquip(HeroEquipInfo Row)
{
    public const string FragmentIcon = "Icon/weapon-fragment";

    public static HeroEquip Of(int id) => new(StaticData.GetInfo<HeroEquipInfo>(id)!);

    /// <summary>In the order in which they came.</summary>
    public static IEnumerable<HeroEquip> OfType(int type) =>
        GameData.PlayerInfo.HeroEquipList.TryGet(type)?.listLevelInfo.Keys.Select(Of) ?? [];

    public static HeroEquip? Worn(int type) =>
        GameData.PlayerInfo.HeroEquipList.TryGet(type) is { UsedID: not 0 } owned ? Of(owned.UsedID) : null;

    public EquipInfoItem Owned => GameData.PlayerInfo.HeroEquipList[Row.EquipType].listLevelInfo[Row.ID];

    public string Icon => "HeroPanel/" + Row.Icon;

    /// <summary>Counted from 1, as frames are.</summary>
    public int Quality => Owned.quality + 1;

    public int Score => StaticData.GetHeroEquipScore(Row.ID);

    public bool IsWorn => this == Worn(Row.EquipType);

    public bool HasAllStars => Owned.starLevel >= Owned.maxStarLevel;

    /// <summary>Weapon fragments for the next star.</summary>
    public int StarPrice =>
        new[] { Row.Patch_use1, Row.Patch_use2, Row.Patch_use3, Row.Patch_use4, Row.Patch_use5 }.ElementAtOrDefault(Owned.starLevel);

    /// <summary>What each of the five stars brings.</summary>
    public IEnumerable<(int Star, string Text)> StarSkills =>
        from entry in new[] { Row.Skill1, Row.Skill2, Row.Skill3, Row.Skill4, Row.Skill5 }.Index()
        let skill = StaticData.GetInfo<HeroEquipSkillInfo>(entry.Item)!
        select (entry.Index + 1, string.Format(skill.Skill, skill.Skill_1, skill.Skill_2, skill.Skill_3));

    /// <summary>The values that it has at a level.</summary>
    public (string Title, string Icon, string Text)[] ValuesAt(int level)
    {
        var all = StaticData.GetHeroEquipLevelInfo(Row.ID, level, 0);
        (HeroValue Kind, float Percent)[] values =
        [
            (HeroValue.Attack, all.attack), (HeroValue.Crit, all.critical), (HeroValue.CritDamage, all.criticalhurt),
            (HeroValue.SkillSpeed, all.storage), (HeroValue.Gold with { Title = "金币获取" }, all.gold), (HeroValue.Prestige, all.prestige),
        ];
        return [.. from value in values
                   where value.Percent != 0
                   select (value.Kind.Title, value.Kind.Icon, Tools.ToPercent(value.Percent))];
    }

    public void ShowOn(GearCard card, int moreStars = 0)
    {
        card.Fill(Row.Name, Icon, Quality, Owned.starLevel + moreStars);
        card.Stars.Slots = Owned.maxStarLevel;
        card.ShowLevel(Owned.Grade, Owned.Exp, Owned.nextExp);
    }
}
