namespace Shanmen.Game.Soldiers;

/// <summary>A tab of the soldier screen: what the kind's whole collection gives, and below that a card for each piece.</summary>
public abstract class SoldierPage : Component
{
    public const float SlideSeconds = 0.8f;

    /// <summary>Of the piece that was chosen.</summary>
    [Node] protected Label quality;
    [Node] ItemList<BonusItem> bonuses;
    [Node] Node slider, noBonus;

    public abstract void Fill(OccupationInfo kind);

    protected void ShowBonuses(IEnumerable<(string Icon, string Title, string Amount)> all)
    {
        bonuses.Fill(all, static (entry, bonus) => entry.Fill(bonus.Icon, bonus.Title, bonus.Amount));
        noBonus.Active = bonuses.Count == 0;
    }

    /// <summary>The cards slide in from the right.</summary>
    public void ListMove()
    {
        slider.KillTweens();
        slider.X = SceneTree.PageSize.X;
        slider.MoveXTo(0, SlideSeconds).SetEase(Ease.OutBack);
    }
}

/// <summary>One value that a collection raises.</summary>
public sealed class BonusItem : Component
{
    [Node] Image icon;
    [Node] Label title, amount;

    public void Fill(string sprite, string name, string value)
    {
        icon.Sprite = sprite;
        title.Text = name;
        amount.Text = value;
    }
}
