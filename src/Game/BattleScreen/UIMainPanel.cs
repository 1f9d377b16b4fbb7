namespace Shanmen.Game;

/// <summary>The bar of modules at the page's foot.</summary>
public sealed class UIMainPanel : UIBase
{
    [Node] public UIButtonEffectParent uiButtonEffectParent;
    [Node] public Button rish, hero, forge, battle, drill, shop;

    public void OpenBattle() { }
    public void OpenHero() { }
    public void OpenDrill() { }
    public void OpenShop(int index) { }
    public void OpenForge() { }
    public void OpenEctype() { }
    public void OpenArena() { }
    public void OpenCangbaoGe() { }
    public void UpdateUnlockModule() { }
}

/// <summary>Knows which module is on screen; the battle goes on behind the others.</summary>
public sealed class UIButtonEffectParent : MonoSingleton<UIButtonEffectParent>
{
    public ModuleType module = ModuleType.Battle;

    public void Select(ModuleType type) => module = type;
}
