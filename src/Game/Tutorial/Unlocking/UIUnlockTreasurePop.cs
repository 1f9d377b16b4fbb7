/*
 * Fills an announcement with a treasure's name, icon, tips and effect, and offers a way to the
 * treasures. Init and Show together keep isWait, which tells the base class whether the filled
 * pop-up has yet to appear.
 */
using System.Globalization;
using Shanmen.Game.Bars;
using Shanmen.Game.Soldiers;

namespace Shanmen.Game.Tutorial;

/// <summary>Presents a treasure that the player can now collect.</summary>
public sealed class UIUnlockTreasurePop : Announcement, IGalleryScreen
{
    [Node(Id = "title")] Label NameTF;
    [Node] Image Icon;
    [Node] Label DetailTF, TipsTF;
    [Node] Button GoBtn;
    [Node(Id = "closeBtn")] Button CloseBtn;

    bool isWait;

    protected override bool IsWaiting => isWait;

    protected override void Wake()
    {
        GoBtn.Clicked += GoTo;
        CloseBtn.Clicked += Hide;
    }

    public void Init(TreasureType treasureType)
    {
        // Filled while hidden, it waits until Show clears the flag; filled when already open, it
        // must not wait, as Show has already run.
        isWait = !Active;
        var owned = TreasureCtro.Of(treasureType);
        var treasure = owned.GetBaseInfo();
        var effect = owned.GetUpConfig().Effect;
        NameTF.Text = treasure.Name;
        Icon.Sprite = TreasureItem.IconOf(owned);
        TipsTF.Text = treasure.Tips;
        DetailTF.Text = string.Format(CultureInfo.InvariantCulture, treasure.Prefix, Marked.Gain($"+{effect}"));
    }

    public override void Show()
    {
        isWait = false;
        base.Show();
    }

    /// <summary>To the treasures, which lie in the training hall, once the player knows his way there.</summary>
    void GoTo()
    {
        // Until the training guide is finished the tap does nothing and the pop-up stays open.
        if (!Guides.IsFinished(GuideType.UnlockTrainGuide)) return;
        UIMainPanel.Instance.OpenDrill();
        UITrainPanel.OpenTreasurePanel();
        Hide();
    }

    void IGalleryScreen.FillForGallery() => Init(TreasureType.YiTianJian);
}
