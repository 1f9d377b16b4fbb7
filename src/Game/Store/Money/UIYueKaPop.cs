namespace Shanmen.Game.Store;

/// <summary>The month card, wherever a feature points the player to it.</summary>
public sealed class UIYueKaPop : UIBase
{
    [Node] Button closeBtn;

    public static void Open() => UIManager.Instance.ShowPopUp<UIYueKaPop>();

    protected override void Wake() => closeBtn.Clicked += Hide;

    [GalleryState]
    void Bought() => GameData.YueKaVIP(isOpen: true);
}
