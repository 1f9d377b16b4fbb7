using Shanmen.Game.Arena;
using Shanmen.Game.Battle;
using Shanmen.Game.Dungeons;
using Shanmen.Game.Heroes;
using Shanmen.Game.Moments;
using Shanmen.Game.Soldiers;
using Shanmen.Game.Store;
using Shanmen.Game.Tutorial;

namespace Shanmen.Game.Bars;

/// <summary>
/// The bar of modules at the page's foot. A module is a full screen that covers the battle, which goes on behind it.
/// </summary>
public sealed class UIMainPanel : UIBase
{
    const string Home = "home", Fight = "fight";

    [Node] public UIButtonEffectParent uiButtonEffectParent;
    [Node] public ModuleTab rish, hero, forge, battle, drill, shop;

    /// <summary>The player has looked at his heroes since they last changed.</summary>
    bool knowsHeroes;

    public static UIMainPanel Instance => UIManager.Instance.GetBase<UIMainPanel>()!;

    /// <summary>The module in front.</summary>
    public static ModuleType Module => UIManager.Instance.Module;

    /// <summary>The field can be seen; the soldiers' page belongs to its module, but covers it.</summary>
    public static bool IsBattleInView => Module == ModuleType.Battle && !UIManager.Instance.IsShown<UISoldierPanel>();

    /// <summary>
    /// The player watches an ordinary level and nothing is being explained to him.
    /// For news and offers see <see cref="FreeMoment"/>.
    /// </summary>
    public static bool IsBattleFree => IsBattleInView && !Guides.IsUnderWay && LevelManager.Instance.mode != LevelMode.Turbulent;

    protected override void Wake()
    {
        battle.Clicked += OpenBattle;
        Opens<HeroInfoTab>(hero, OpenHero);
        Opens<UITrainPanel>(drill, OpenDrill);
        Opens<UIForgePanel>(forge, OpenForge);
        Opens<UIStorePanel>(shop, () => OpenShop());
        Opens<UIEctypePanel>(rish, OpenEctype);
        ListenAlways(RefreshForgeRedPoint, Const.Event_ForgeStoneChange, Const.Event_JudgeUnlockFunction);
        ListenAlways(RefreshDrillRedPoint,
            Const.Event_TreasureDebirsChange, Const.Event_QXXiuLianCountChange, Const.Event_CurrencyChange, Const.Event_LevelChange,
            Const.Event_TrainLevelUp, Const.Event_EctypeMoneyChange);
        ListenAlways(UpdateUnlockModule, Const.Event_LevelChange);
        ListenAlways(HeroesHaveNews, Const.Event_HeroDataChange, Const.Event_HeroDebirsChange, Const.Event_HeroExpBookChange);
    }

    void Opens<T>(ModuleTab tab, Action open) where T : Component
    {
        DrawnAhead.Behind<T>(tab);
        tab.Clicked += () => Visit(tab, open);
    }

    void Visit(ModuleTab tab, Action open)
    {
        if (!tab.IsReached)
        {
            UIStoreTipsPop.Say(Features.LevelOf(tab.Feature) + tab.Opens);
            return;
        }
        open();
        UpdateUnlockModule();
        // Whoever has found it before he was told is taught here.
        if (!Guides.IsUnderWay) GuideManager.Explain(tab.Feature);
        else GuideManager.GoOnIn(tab.Module);
    }

    public override void Show()
    {
        base.Show();
        UpdateUnlockModule();
    }

    /// <summary>Both bars make way for a fight that takes the whole page.</summary>
    public static void HideBars()
    {
        Instance.Hide();
        UICurrencyPnael.Instance.Hide();
    }

    public static void ShowBars()
    {
        Instance.Show();
        UICurrencyPnael.Instance.Show();
    }

    /// <summary>Gives each module that has opened its live look.</summary>
    public void UpdateUnlockModule()
    {
        foreach (var tab in Tabs) tab.IsOpen = tab.IsReached;
        UpdateRedPoint();
    }

    /// <summary>Announces something new; the action runs when the announcement closes.</summary>
    public void UnLockMenu(UnlockType type, Action? action = null, bool isPartOfTutorial = false) =>
        UIManager.Instance.ShowPopUp<UIUnlockPop>(isQueue: true).UnLockMenu(type, action, isPartOfTutorial);

    ModuleTab[] Tabs => [rish, hero, forge, battle, drill, shop];

    // ---- Going to a module

    /// <summary>Back to the battle, which went on meanwhile.</summary>
    public void OpenBattle()
    {
        // The column of buttons unfolds on the prestige buffs that are new.
        if (Module != ModuleType.Battle && GameData.PlayerInfo.ArenaInfo is { needShow: true, rankBuffList.Count: > 0 })
            UIGamePanel.Instance.SwitchClick();
        UIGamePanel.Instance.Reveal();
        var modules = UIManager.Instance.AllUIs.Values.Where(static screen => screen is { Layer: UIType.Normal, Active: true });
        foreach (var screen in modules.ToArray()) screen.Hide();
        ShowCurrencies(gold: false);
        Show();
        uiButtonEffectParent.Select(ModuleType.Battle);
        AudioManager.ChangeBGM(Fight);
        GuideManager.JuDgeTriggerGuide();
        EventSystem.Broadcast(Const.Event_JudgeUnlockFunction);
    }

    public void OpenHero() => Open<UIHeroPanel>(ModuleType.Hero);

    public void OpenDrill() => Open<UITrainPanel>(ModuleType.Drill);

    public void OpenShop(StoreTab tab = StoreTab.InTurn)
    {
        OpenShopAsItIs();
        UIStorePanel.Instance.SetLabelIndex(tab);
    }

    /// <summary>The store on the page where it was left, which is no visit in turn.</summary>
    public void OpenShopAsItIs()
    {
        Open<UIStorePanel>(ModuleType.Shop);
        ShowCurrencies(gold: true);
    }

    public void OpenForge() => Open<UIForgePanel>(ModuleType.Forge);

    public void OpenEctype()
    {
        Open<UIEctypePanel>(ModuleType.Turbulent);
        rish.RedPoint.Active = false;
        ADManager.SendEvent("game_button", new() { ["button_click"] = "闯荡江湖" });
    }

    /// <summary>The arena; out of the dungeons it opens above them.</summary>
    public void OpenArena()
    {
        Open<UIColiseumPanel>(Module == ModuleType.Turbulent ? ModuleType.Turbulent : ModuleType.Arena);
        ADManager.SendEvent("game_button", new() { ["button_click"] = "竞技场" });
    }

    public void OpenCangbaoGe() => Open<UICangBaoGePop>(ModuleType.Treasure);

    /// <summary>Puts a module's full screen in front of the battle.</summary>
    public void Open<T>(ModuleType type) where T : UIBase
    {
        if (Module == type && UIManager.Instance.IsShown<T>()) return;
        if (Array.Find(Tabs, tab => tab.Module == type) is { } way) UIFunctionNotice.OpenIfDue(way.Feature);
        ShowCurrencies(gold: false);
        UIManager.Instance.Show<T>();
        UIGamePanel.Instance.Conceal();
        AudioManager.ChangeBGM(Home);
        uiButtonEffectParent.Select(type);
        WaitingLessons.StartKept();
    }

    static void ShowCurrencies(bool gold)
    {
        UICurrencyPnael.Instance.SetGoldGo(gold);
        UICurrencyPnael.Instance.Show();
    }

    // ---- Red points

    protected override void Step() => UpdateColiseumRedPoint();

    public void UpdateRedPoint()
    {
        UpdateColiseumRedPoint();
        RefreshForgeRedPoint();
        RefreshDrillRedPoint();
        RefreshHeroPanelRedPoint();
    }

    /// <summary>Despite its name it is the store's point: the arena has no tab in this bar.</summary>
    void UpdateColiseumRedPoint()
    {
        if (shop.IsOpen) shop.RedPoint.Active = UIStorePanel.RedPointOn();
    }

    void RefreshForgeRedPoint()
    {
        App.Log.Info("锻造界面红点判断");
        var player = GameData.PlayerInfo;
        forge.RedPoint.Active = forge.IsOpen
            && (!Guides.IsFinished(GuideType.UnlockForgeGuide) || player.ForgeStoneCount >= player.ForgeMaxStoneCount);
    }

    void RefreshDrillRedPoint()
    {
        var canTrain = drill.IsOpen && UITrainPanel.RefreshRedPoint();
        // Asked in any case, as it also sets the red point of the treasures' tab.
        var canRaiseTreasure = drill.IsOpen && TreasureCtro.HasTreasureCanUpLevel();
        drill.RedPoint.Active = canTrain || canRaiseTreasure;
    }

    /// <summary>A visit to the heroes puts their point out until a pill, a fragment or a hero comes afterwards.</summary>
    public void HeroesAreSeen()
    {
        knowsHeroes = true;
        RefreshHeroPanelRedPoint();
    }

    void HeroesHaveNews()
    {
        knowsHeroes = Module == ModuleType.Hero;
        RefreshHeroPanelRedPoint();
    }

    void RefreshHeroPanelRedPoint() =>
        hero.RedPoint.Active = hero.IsOpen && !knowsHeroes && Guides.IsFinished(GuideType.UnlockTrickGuide) && CalculateHeroCanUpStar();

    /// <summary>Some hero can gain a star or a level.</summary>
    public bool CalculateHeroCanUpStar() =>
        GameData.PlayerInfo.HeroListInfo.Keys.Any(static id => GameData.CalculateHeroCanUpStar(id) || GameData.CalculateHeroCanUpLevel(id));

    // ---- Nothing in the game calls these.

    /// <summary>Modules without a tab are open: the buttons that lead to them have their own locks.</summary>
    public bool IsUnlockModule(ModuleType type) => Tabs.All(tab => tab.Module != type || tab.IsReached);

    /// <summary>A bond that can be made lights a point on the hero screen only, never on the bar.</summary>
    public static bool JibanRedPoint() => false;
}

/// <summary>Tells which module is on screen and lets its button stand out.</summary>
public sealed class UIButtonEffectParent : MonoSingleton<UIButtonEffectParent>
{
    public void Select(ModuleType type)
    {
        UIManager.Instance.Module = type;
        foreach (var tab in Node.All<ModuleTab>()) tab.Selected = tab.Module == type;
    }
}
