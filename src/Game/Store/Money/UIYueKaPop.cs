namespace Shanmen.Game.Store;

/// <summary>The month card, wherever a feature points the player to it.</summary>
public sealed class UIYueKaPop : UIBase
{
    [Node] Button closeBtn;
    [Node] Node noCharge;

    public static void Open() => UIManager.Instance.ShowPopUp<UIYueKaPop>();

    protected override void Wake() => closeBtn.Clicked += Hide;

    /// <summary>Its holder sees no price.</summary>
    protected override void Step() => noCharge.Active = !MonthCard.IsActive;

    [GalleryState]
    void Bought() => GameData.YueKaVIP(isOpen: true);
}
