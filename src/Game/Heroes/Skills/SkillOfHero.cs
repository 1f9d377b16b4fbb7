namespace Shanmen.Game.Heroes;

/// <summary>A value that a skill's page lists.</summary>
/// <param name="Grows">The skill's steps add to it.</param>
public readonly record struct SkillValue(string Title, string Icon, string Text, bool Grows, bool IsRaisedByPlace);

/// <summary>One of a hero's four skills as screens show it, whichever table it stands in.</summary>
public sealed record SkillOfHero(KnownHero Hero, HeroSkillGenre Genre)
{
    /// <summary>Which parameter of a stunt attack is its price in inner power.</summary>
    const int CostParameter = 3;

    bool IsStunt => Genre == HeroSkillGenre.JueJi;

    /// <summary>The row of a stunt attack or an energy skill.</summary>
    ActiveSkillRow? Fired => Genre switch
    {
        HeroSkillGenre.JueJi => StaticData.GetInfo<SkillInfo>(Hero.Row.JueJiID),
        HeroSkillGenre.JiNeng => StaticData.GetInfo<Skill2Info>(Hero.Row.SkillID),
        _ => null,
    };

    /// <summary>The row of a normal attack or a passive skill.</summary>
    PassiveSkillRow Steady => Genre == HeroSkillGenre.PuGong
        ? StaticData.GetInfo<Skill4Info>(Hero.Row.PuGongID)!
        : StaticData.GetInfo<Skill3Info>(Hero.Row.BeiDongID)!;

    HeroSkillRow Row => Fired ?? (HeroSkillRow)Steady;

    static HeroLevelUnLock Thresholds => StaticData.GetInfo<HeroLevelUnLock>(1)!;

    public string Name => Row.Name;

    public string Icon => "HeroPanel/" + Row.Icon;

    public string Kind => Genre switch
    {
        HeroSkillGenre.JueJi => "侠客绝技",
        HeroSkillGenre.JiNeng => "侠客技能",
        HeroSkillGenre.PuGong => "侠客普攻",
        _ => "侠客被动",
    };

    /// <summary>The stars that it needs.</summary>
    public int OpensWith => Genre switch
    {
        HeroSkillGenre.JueJi => Hero.Row.JueJiLevel,
        HeroSkillGenre.JiNeng => Hero.Row.SkillLevel,
        HeroSkillGenre.PuGong => Hero.Row.PuGongLevel,
        _ => Hero.Row.BeiDongLevel,
    };

    public bool IsOpen => Genre switch
    {
        HeroSkillGenre.JueJi => Hero.IsOwned && Level > 0,
        HeroSkillGenre.PuGong => Hero.IsOwned && Hero.Stars >= OpensWith,
        _ => Hero.Stars >= OpensWith,
    };

    public int Level => StaticData.GetHeroSkillLevel(Hero.Level, Hero.Row, Thresholds, Genre);

    /// <summary>The hero's levels at which the skill reaches its levels 2 to 5.</summary>
    public int[] StepLevels
    {
        get
        {
            var row = Thresholds;
            return Genre switch
            {
                HeroSkillGenre.JueJi => [row.JueJi1, row.JueJi2, row.JueJi3, row.JueJi4],
                HeroSkillGenre.JiNeng => [row.JiNeng1, row.JiNeng2, row.JiNeng3, row.JiNeng4],
                HeroSkillGenre.PuGong => [row.PuGong1, row.PuGong2, row.PuGong3, row.PuGong4],
                _ => [row.BeiDong1, row.BeiDong2, row.BeiDong3, row.BeiDong4],
            };
        }
    }

    /// <summary>What each of those levels adds.</summary>
    public IEnumerable<string> StepTexts => Fired is { } row
        ? row.Steps().Select(step => $"{row.Titles().ElementAtOrDefault(step.Raised - 1)}+{step.By}")
        : (Genre == HeroSkillGenre.BeiDong ? PassiveGains : Steady.Increases()).Select(by => $"{Steady.ParameterDes1}+{by}");

    /// <summary>The row counts each level from the first one; players read what it adds to the one before.</summary>
    IEnumerable<string> PassiveGains =>
        from level in Enumerable.Range(1, StepLevels.Length)
        select Tools.ToPercent(Tools.ToFloat(Parameters(level + 1, out _)[0]) - Tools.ToFloat(Parameters(level, out _)[0]));

    /// <summary>What a star page says of a level that it shows ahead: the new star's level cap allows it.</summary>
    public string Outlook(int level) => $"{(Hero.HasAllStars ? "" : "升星后")}可练到{level}级";

    /// <summary>A stunt attack's price in inner power, as the battle asks it; 0 for the others.</summary>
    public int CostAt(int level) => IsStunt ? Tools.ToInt(Parameters(level, out _)[CostParameter]) : 0;

    /// <summary>The parameter, from 1, that gains from where the hero stands now; 0 for none.</summary>
    public int RaisedByPlace
    {
        get
        {
            Parameters(Level, out var raised);
            return raised;
        }
    }

    public string Description(int level) => "效果：" + string.Format(Row.Des, [.. Parameters(level, out _)]);

    /// <summary>In which place of the line-up it gains, and what.</summary>
    /// <param name="mark">Makes the place, the value's name and the gain stand out.</param>
    public string TerrainText(Func<string, string> mark)
    {
        if (Fired is not { } row) return "无";
        var raised = row.Titles().ElementAtOrDefault(row.Topography_1 - 1) ?? "";
        return string.Format(row.Topography, mark(row.Topography_0), mark(raised), mark(row.Topography_2));
    }

    public IEnumerable<SkillValue> Values(int level)
    {
        var texts = Parameters(level, out var raised);
        var titles = Row.Titles();
        var icons = Row.Icons();
        var increases = Row.Increases();
        return from index in Enumerable.Range(0, titles.Length)
               where titles[index] != ""
               let icon = icons[index] == "" ? "" : "HeroPanel/" + icons[index]
               select new SkillValue(titles[index], icon, texts[index], increases[index] != "0", raised == index + 1);
    }

    /// <summary>The four numbers of its texts; those of a normal attack are the hero's own.</summary>
    string[] Parameters(int level, out int raisedByPlace)
    {
        raisedByPlace = 0;
        if (Fired is { } row) return StaticData.GetSkillAndJuejiParameter(Hero.ID, row.ID, IsStunt, out raisedByPlace, level);
        if (Genre == HeroSkillGenre.BeiDong) return StaticData.GetPuGongAndBeiDongParameter(Hero.ID, Steady.ID, isPuGong: false, level);
        var values = Hero.Values;
        return [$"{values.attack}%", Tools.ToPercent(values.attackSpeed), Tools.ToPercent(values.crit), Tools.ToPercent(values.critDamage)];
    }

    public void ShowOn(SkillButton button)
    {
        button.Fill(Icon, Hero.IsOwned ? Level : 0, CostAt(Level));
        if (!IsOpen) button.Lock($"{OpensWith}星解锁");
    }
}
