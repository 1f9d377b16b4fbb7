namespace Shanmen.Game.Soldiers;

/// <summary>Sells levels of the forge's two machines.</summary>
public sealed class UIComToolPop : UIBase, IGalleryScreen
{
    [Node] Button closeBtn;

    protected override void Wake() => closeBtn.Clicked += Hide;

    public override void Show()
    {
        base.Show();
        ADManager.ShowBanner();
    }

    public override void Hide()
    {
        base.Hide();
        ADManager.CloseBanner();
    }

    void IGalleryScreen.PrepareForGallery()
    {
        GameData.PlayerInfo.AutoStoneLevel = 3;
        GameData.PlayerInfo.AutoComLevel = StaticData.Rows<Mineral_Merge>().Length;
    }
}
