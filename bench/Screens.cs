using Shanmen.Engine;
using Shanmen.Gallery;
using Shanmen.Game;
using Shanmen.Game.Activities;
using Shanmen.Game.Arena;
using Shanmen.Game.Bars;
using Shanmen.Game.Battle;
using Shanmen.Game.Dungeons;
using Shanmen.Game.Heroes;
using Shanmen.Game.Soldiers;
using Shanmen.Game.Store;

namespace Shanmen.Bench;

/// <summary>The screens that a player opens, each with the example that it has for the gallery.</summary>
static class Screens
{
    public static IEnumerable<Type> All(Content content) => Pages.Names(content)
        .Select(Layouts.Of(content).ComponentNamed)
        .OfType<Type>()
        .Where(static type => type.IsSubclassOf(typeof(UIBase)));

    /// <summary>Puts into the record what the screen needs, without reading any of its layout.</summary>
    public static void Prepare(Type type) => (Activator.CreateInstance(type) as IGalleryScreen)?.PrepareForGallery();

    /// <summary>
    /// The player's way there: he presses the page's button for a tenth of a second, in which the page is drawn ahead. Some he opens
    /// from another page, which reads them ahead.
    /// </summary>
    public static void Approach(Type type)
    {
        const int Milliseconds = 100;
        if (OpenerOfPageBefore(type) is { } open)
        {
            open();
            // The arena shows its rivals when the server has answered.
            for (var step = 0; step < 20; step++)
            {
                App.Current.Step(0.05);
                Thread.Sleep(10);
            }
            Rehearsal.Instance.Pending.Wait();
        }
        if (ButtonOf(type) is not IPointerTarget button) return;
        button.PointerDown(default);
        Thread.Sleep(Milliseconds);
        button.PointerUp(default, inside: false);
    }

    static Action? OpenerOfPageBefore(Type type) => type.Name switch
    {
        nameof(UIArenaAnimPanel) => OpenArena,
        nameof(UIHeroDrawTipsPop) => static () => UIMainPanel.Instance.OpenShop(StoreTab.Goods),
        _ => null,
    };

    static void OpenArena()
    {
        Prepare(typeof(UIColiseumPanel));
        UIMainPanel.Instance.OpenArena();
    }

    static Button? ButtonOf(Type type) => type.Name switch
    {
        nameof(UIHeroPanel) => UIMainPanel.Instance.hero,
        nameof(UITrainPanel) => UIMainPanel.Instance.drill,
        nameof(UIForgePanel) => UIMainPanel.Instance.forge,
        nameof(UIStorePanel) => UIMainPanel.Instance.shop,
        nameof(UIEctypePanel) => UIMainPanel.Instance.rish,
        nameof(UIColiseumPanel) => UIGamePanel.Instance.arenaBtn,
        nameof(UIWorldMapPanel) => UIGamePanel.Instance.mapBtn,
        nameof(UICangBaoGePop) => UIGamePanel.Instance.CangBaoGeBtn,
        nameof(UIArenaAnimPanel) => UIColiseumPanel.Instance.arena.arenaInfoItems[0].threat,
        nameof(UISoldierPanel) => PlantManage.Instance!.plantItemList[0].plantManageBtn,
        _ => null,
    };

    public static UIBase Open(Type type)
    {
        var screen = UIManager.Instance.Show(type)!;
        // As the bar of modules does. Pop-ups have the battle beneath them, which is the dearest that they can have.
        if (screen.Layer == UIType.Normal) UIGamePanel.Instance.Conceal();
        Pages.Fill(screen.Node);
        return screen;
    }

    /// <summary>Back to the battle with its bars.</summary>
    public static void Close(UIBase screen)
    {
        if (screen is { Layer: not UIType.Fixed, Active: true }) screen.Hide();
        UIManager.Instance.HideAllPopUp();
        UIGamePanel.Instance.Reveal();
    }
}
