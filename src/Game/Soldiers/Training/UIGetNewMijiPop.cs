/*
 * Announce shows the first manual of the array and keeps the rest in waiting. Each Hide announces
 * that rest, which is one shorter every time, until an empty array ends the chain.
 */
namespace Shanmen.Game.Soldiers;

/// <summary>Tells of the manuals that have just opened, one after another.</summary>
public sealed class UIGetNewMijiPop : UIBase, IGalleryScreen
{
    [Node] Button closeBtn, sureBtn;
    [Node] ManualHead head;
    Manual[] waiting = [];

    public static void Announce(Manual[] opened)
    {
        if (opened.Length > 0) UIManager.Instance.ShowPopUp<UIGetNewMijiPop>().Init(opened);
    }

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        sureBtn.Clicked += Hide;
    }

    void Init(Manual[] opened)
    {
        waiting = opened[1..];
        head.Fill(opened[0]);
        head.Shine();
        AudioManager.Play("gxhd");
    }

    public override void Hide()
    {
        // Closes before announcing, because Announce opens this same pop-up again for the next
        // manual.
        base.Hide();
        Announce(waiting);
    }

    void IGalleryScreen.FillForGallery() => Init([Manual.Of(7)]);
}
