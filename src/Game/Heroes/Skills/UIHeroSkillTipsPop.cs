namespace Shanmen.Game.Heroes;

/// <summary>A short note above the line-up; a press anywhere puts it away.</summary>
public sealed class UIHeroSkillTipsPop : UIBase, IGalleryScreen
{
    [Node] Label titleText, desText;
    [Node] PressedManager pm;

    protected override void Wake() => pm.AddDownAction(Hide);

    public void Init(string title, string des)
    {
        titleText.Text = title;
        desText.Text = des;
    }

    void IGalleryScreen.FillForGallery() => Init("地势效果", $"侠客绝技:\n排在{Marked.GainOnDark("第1位")}时，伤害+60%");
}
