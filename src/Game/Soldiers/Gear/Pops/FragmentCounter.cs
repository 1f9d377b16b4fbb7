namespace Shanmen.Game.Soldiers;

/// <summary>The player's fragments of weapons or of head gear. A tap tells where there are more.</summary>
public sealed class FragmentCounter : Button
{
    [Node] Image icon;
    [Node] Label count;

    public bool IsArms { get; set; }

    public static string IconOf(bool isArms) => isArms ? "Icon/weapon-fragment" : "Icon/armour-fragment";

    protected override void Wake() => Clicked += UIFragmentPanel.Open;

    public void Refresh()
    {
        icon.Sprite = IconOf(IsArms);
        count.Text = $"{GameData.GetHorcrux(IsArms)}";
    }
}
