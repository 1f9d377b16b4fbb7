/*
 * Init reads one fixed manual anew and shows its present and next totals, or the present one alone
 * at the cap; UITrainPanel calls it whenever it redraws the manuals.
 */
namespace Shanmen.Game.Soldiers;

/// <summary>Recommends the manual of attack at the foot of the training hall.</summary>
public sealed class UITrainUpTips : Component
{
    const int AttackManual = 3;

    [Node] Image Icon;
    [Node] Label NameTF, TitleTF, CurAddTF, NextAddTF, MaxCurAddTF;
    [Node] Node AddtionPanel;

    public void Init()
    {
        var manual = Manual.Of(AttackManual);
        Icon.Sprite = manual.Icon;
        NameTF.Text = manual.Row.Name;
        TitleTF.Text = manual.Row.Title;
        // Both labels get the same text, since only one of them is seen: MaxCurAddTF at the cap,
        // the panel otherwise.
        CurAddTF.Text = MaxCurAddTF.Text = manual.InWords(manual.Total);
        NextAddTF.Text = manual.InWords(manual.NextTotal);
        MaxCurAddTF.Active = manual.IsAtCap;
        AddtionPanel.Active = !manual.IsAtCap;
    }
}
