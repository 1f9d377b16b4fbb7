using Shanmen.Game.Battle;

namespace Shanmen.Game.Soldiers;

/// <summary>The card of a skin on the soldier screen, with a disciple who wears it.</summary>
public sealed class SoldierBodyItem : Button
{
    [Node] CardButton InfoBtn;
    [Node] SoldierAnim wearer;
    [Node] Label skinName, quality, bonus;
    [Node] Image bonusIcon;
    [Node] Node facts, wornMark, padlock, mark;

    public void Fill(SkinPiece skin, OccupationInfo kind, Action use)
    {
        Get<Image>()!.Sprite = skin.IsOwned ? Qualities.Card(skin.Quality) : "Kit/gear-locked";
        skinName.Text = skin.Row.Name;
        wearer.ChangeDrawing(kind.PlantName);
        SoldierManager.Instance.ChangeSkin(skin.Key, wearer);
        wearer.Node.Grey = padlock.Active = !skin.IsOwned;
        facts.Active = skin.IsOwned;
        quality.ShowQuality(skin.Quality);
        bonusIcon.Sprite = skin.BonusIcon;
        bonus.Text = skin.BonusText;
        wornMark.Active = skin.IsWorn;
        var action = skin switch
        {
            { IsWorn: true } => "已使用",
            { IsOwned: true } => "使用",
            _ => "购买",
        };
        InfoBtn.Fill(action, isQuiet: skin.IsWorn, FunctionType.Risk, "关解锁游历时解锁", use);
    }

    protected override void Show(bool pressed)
    {
        if (mark is not null) mark.Active = Selected;
    }
}
