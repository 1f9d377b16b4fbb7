using Shanmen.Game.Activities;
using Shanmen.Game.Bars;

namespace Shanmen.Game.Soldiers;

/// <summary>Tells where fragments of gear come from, and leads there.</summary>
public sealed class UIFragmentPanel : UIBase
{
    [Node] Button closeBtn, treasure, shop, forge;

    public static void Open() => UIManager.Instance.ShowPopUp<UIFragmentPanel>();

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        treasure.Clicked += OpenTreasure;
        shop.Clicked += OpenShop;
        forge.Clicked += OpenForge;
    }

    public override void Refresh()
    {
        ShowLock(treasure, FunctionType.Treasure);
        ShowLock(shop, FunctionType.Shop);
    }

    static void ShowLock(Button way, FunctionType feature)
    {
        way.Finished = !Features.CanBeUsed(feature);
        way.Caption.Text = way.Finished ? Features.LockText(feature) : "前往";
    }

    void OpenTreasure() => GoTo(FunctionType.Treasure, UIMainPanel.Instance.OpenCangbaoGe);

    void OpenShop() => GoTo(FunctionType.Shop, static () => UIMainPanel.Instance.OpenShop());

    /// <summary>A module takes the place of the soldier screen; where it is closed, the player gets back to where he came from.</summary>
    void GoTo(FunctionType feature, Action open)
    {
        HideAllPop();
        if (Features.CanBeUsed(feature)) open();
        else UISoldierPanel.Instance?.Leave();
    }

    /// <summary>Despite its name it leads to the world map, which can be looked at from the first level on.</summary>
    void OpenForge()
    {
        HideAllPop();
        UISoldierPanel.Instance?.Leave();
        UIWorldMapPanel.Open();
    }

    void HideAllPop()
    {
        Hide();
        UIManager.Instance.GetBase<UISoldierEquipUpStarPop>()?.Hide();
    }

    [GalleryState]
    void Locked()
    {
        GameData.PlayerInfo.MaxLevel = Features.LevelOf(FunctionType.Shop) - 1;
        GameData.PlayerInfo.FunctionTypes = [.. Features.Due(GameData.PlayerInfo.MaxLevel)];
        Refresh();
    }
}
