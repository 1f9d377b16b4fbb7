using Shanmen.Game.Battle;

namespace Shanmen.Game.Heroes;

/// <summary>What a skill does at one of its levels: picture, words, price and values.</summary>
public sealed class SkillFacts : Component
{
    [Node] SkillButton icon;
    [Node] Label trickName, desText, dishiDesText, cdText;
    [Node] ItemList<SkillValueRow> parameters;

    /// <summary>The number under the picture.</summary>
    public int ShownLevel { set => icon.Text = $"Lv.{value}"; }

    /// <param name="isPreview">The level is still to come: what grows is green.</param>
    public void Fill(SkillOfHero skill, int level, bool isPreview)
    {
        ShownLevel = level;
        icon.Fill(skill.Icon, energy: skill.CostAt(level));
        trickName.Text = skill.Name;
        desText.Text = skill.Description(level);
        dishiDesText.Text = "地势效果：" + skill.TerrainText(static part => part);
        cdText.Active = skill.Genre == HeroSkillGenre.JueJi;
        cdText.Text = $"技能CD：{Marked.Gain(StaticData.NumberText(UIGameSkillPanel.GetHeroCD(skill.Hero.ID, 0)))}s";
        parameters.Fill(skill.Values(level), (row, value) => row.Fill(value, isPreview));
    }
}

public sealed class SkillValueRow : Component
{
    [Node] ValueRow row;
    [Node] Node Arr;

    public void Fill(SkillValue value, bool isPreview)
    {
        row.Name(value.Title, value.Icon);
        row.Fill(value.Text);
        if (isPreview && value.Grows) row.Last.Tone = "gain";
        Arr.Active = value.IsRaisedByPlace;
    }
}
