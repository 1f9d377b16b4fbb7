using System.Globalization;
using Shanmen.Game.Bars;
using Shanmen.Game.Soldiers;

namespace Shanmen.Game.Moments;

/// <summary>Presents a treasure that the player can now collect.</summary>
public sealed class UIUnlockTreasurePop : Announcement, IGalleryScreen
{
    [Node(Id = "title")] Label NameTF;
    [Node] Image Icon;
    [Node] Label DetailTF, TipsTF;
    [Node] Button GoBtn;
    [Node(Id = "closeBtn")] Button CloseBtn;

    TreasureItemData treasure = null!;
    bool isWait;

    protected override bool IsWaiting => isWait;

    protected override void Wake()
    {
        GoBtn.Clicked += GoTo;
        CloseBtn.Clicked += Hide;
    }

    public void Init(TreasureType treasureType)
    {
        isWait = !Active;
        treasure = TreasureCtro.Of(treasureType);
        var info = treasure.GetBaseInfo();
        var effect = treasure.GetUpConfig().Effect;
        NameTF.Text = info.Name;
        Icon.Sprite = TreasureItem.IconOf(treasure);
        TipsTF.Text = info.Tips;
        DetailTF.Text = string.Format(CultureInfo.InvariantCulture, info.Prefix, Marked.Gain($"+{effect}"));
    }

    public override void Show()
    {
        isWait = false;
        base.Show();
    }

    protected override void Closed() => UIFunctionNotice.OpenIfDue(Features.Of((TreasureType)treasure.Id));

    /// <summary>To the treasures, which lie in the training hall, once the player knows his way there.</summary>
    void GoTo()
    {
        if (!Guides.IsFinished(GuideType.UnlockTrainGuide)) return;
        UIMainPanel.Instance.OpenDrill();
        UITrainPanel.OpenTreasurePanel();
        UITrainPanel.Instance!.treasurePanel.Choose(treasure);
        Hide();
    }

    void IGalleryScreen.FillForGallery() => Init(TreasureType.YiTianJian);
}
