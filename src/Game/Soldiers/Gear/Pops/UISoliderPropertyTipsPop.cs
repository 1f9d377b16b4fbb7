namespace Shanmen.Game.Soldiers;

/// <summary>Says what the values of a soldier mean.</summary>
public sealed class UISoliderPropertyTipsPop : UIBase
{
    [Node] Button closeBtn;
    [Node] ItemList<PropertyTipItem> tips;

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        tips.Fill(StaticData.Rows<SoliderPropertyTips>(), static (entry, tip) => entry.Fill(tip));
    }
}

/// <summary>One line of <see cref="UISoliderPropertyTipsPop"/>.</summary>
public sealed class PropertyTipItem : Component
{
    [Node] Image icon;
    [Node] Label title, description;

    public void Fill(SoliderPropertyTips tip)
    {
        icon.Sprite = "SoldierPanel_new/" + tip.Icon;
        title.Text = tip.Title;
        description.Text = tip.Describe;
    }
}
