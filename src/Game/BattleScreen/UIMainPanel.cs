namespace Shanmen.Game;

/// <summary>The bar of modules at the page's foot.</summary>
public sealed class UIMainPanel : UIBase
{
    [Node] public UIButtonEffectParent uiButtonEffectParent;
    [Node] public Button rish, hero, forge, battle, drill, shop;

    /// <summary>The module in front.</summary>
    public static ModuleType Module => UIManager.Instance.GetBase<UIMainPanel>()?.uiButtonEffectParent.module ?? ModuleType.Battle;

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
