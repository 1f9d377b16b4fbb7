using System.Globalization;
using System.Numerics;
using Shanmen.Game.Activities;
using Shanmen.Game.Store;

namespace Shanmen.Game.Bars;

/// <summary>
/// The bar at the page's head: the player's level or gold, premium currency, and medals or hero tokens. Rewards fly to its parts.
/// </summary>
public sealed class UICurrencyPnael : UIBase, IGalleryScreen
{
    const int FewestIngots = 5, MostIngots = 7, CheatSpeed = 5;

    [Node] public Button addMedalBtn;
    /// <summary>Where ingots are counted.</summary>
    [Node] Node ingot;
    [Node] Label level, gold, diamond, medal, xiakeling;
    [Node] Bar progress;
    [Node] Node levelGo, levelMark, levelGlow, goldGo, clouds, revealGround, revealLight;
    [Node] Button goldBtn, addDiamondBtn, addXiaKeLingBtn, test, cheat;

    public static UICurrencyPnael Instance => UIManager.Instance.GetBase<UICurrencyPnael>()!;

    /// <summary>The point of the page to which coins fly while the bar shows gold.</summary>
    public Vector2 PursePoint => gold.Node.WorldPosition;

    protected override void Wake()
    {
        addDiamondBtn.Clicked += AddDiamondEvent;
        goldBtn.Clicked += AddDiamondEvent;
        addMedalBtn.Clicked += AddMedalEvent;
        test.Clicked += OpenTestPanel;
        cheat.Clicked += Cheat;
        test.Active = cheat.Active = App.Options.Developer;
        CutMedalOrXiaKeLing(isMedal: true);
        Listen(UpdateUI, Const.Event_GoldChange, Const.Event_CurrencyChange, Const.Event_EctypeMoneyChange);
    }

    protected override void Enabled() => UpdateUI();

    protected override void Destroyed()
    {
        App.Clock.SetSpeed(nameof(Cheat), 1);
        base.Destroyed();
    }

    public override void Refresh() => UpdateUI();

    public void UpdateUI()
    {
        var player = GameData.PlayerInfo;
        progress.Value = GameData.WayToNextLv;
        ShowLevel(Whole(GameData.Lv));
        TweenTools.AddNumChangeAnim(gold, Tools.ToFormat(player.Gold));
        TweenTools.AddNumChangeAnim(diamond, Whole(GameData.Diamond));
        TweenTools.AddNumChangeAnim(medal, Whole(GameData.Medal));
        TweenTools.AddNumChangeAnim(xiakeling, Whole(player.EctypeData.EctypeGoodsCount.XiaKeLing));
    }

    void ShowLevel(string lv)
    {
        if (level.Text == lv) return;
        if (level.Text.Length > 0) Celebrate();
        level.Text = lv;
    }

    /// <summary>A new player level shows, even where no gifts come with it yet.</summary>
    void Celebrate()
    {
        levelGlow.KillTweens();
        levelGlow.Active = true;
        levelGlow.Alpha = 1;
        levelGlow.FadeTo(0, 1.2f).OnComplete(() => levelGlow.Active = false);
        Pulse(levelMark, 1.5f, 0.18f);
        if (ObjectPool.Instance?.Spawn<UIShootText>(Const.PrefabName_ShootTextItem, Const.UI, Node) is not { } text) return;
        text.Node.WorldPosition = levelMark.WorldPosition + new Vector2(60, -120);
        text.Show("等级提升！", 30);
    }

    static void Pulse(Node node, float scale, float seconds)
    {
        node.KillTweens();
        node.Scale = new(1);
        node.Swell(scale, seconds);
    }

    /// <summary>
    /// Ingots that are the player's already fly from a point of the page to the bar; what it shows grows when they arrive.
    /// </summary>
    /// <param name="over">A pop-up that stays open, and would hide them.</param>
    public static void ShowIngots(Vector2 from, int? count = null, Node? over = null)
    {
        if (UIManager.Instance.GetBase<UICurrencyPnael>() is not { Running: true } bar)
        {
            EventSystem.Broadcast(Const.Event_CurrencyChange);
            return;
        }
        count ??= App.Current.Random.Next(FewestIngots, MostIngots + 1);
        FlyingThings.Fly(over ?? bar.Node, from, bar.ingot.WorldPosition, "YuanbaoEffect", count.Value, onArrival: bar.CountIngots);
    }

    void CountIngots()
    {
        Pulse(ingot, 1.25f, 0.08f);
        EventSystem.Broadcast(Const.Event_CurrencyChange);
    }

    static string Whole(int amount) => amount.ToString(CultureInfo.InvariantCulture);

    /// <summary>Shows gold in the level's place, or the level again.</summary>
    public void SetGoldGo(bool isShow)
    {
        goldGo.Active = isShow;
        levelGo.Active = !isShow;
    }

    /// <summary>Shows medals, once the tutorial of training is over, or hero tokens.</summary>
    public void CutMedalOrXiaKeLing(bool isMedal)
    {
        addXiaKeLingBtn.Active = !isMedal;
        if (!isMedal) addMedalBtn.Active = false;
        else if (Guides.IsFinished(GuideType.UnlockTrainGuide)) addMedalBtn.Active = true;
    }

    /// <summary>The medals appear in the page's middle, shine there a while and fly to their place.</summary>
    public void RevealMedals(Action then)
    {
        const float MoveSeconds = 0.5f, ShineSeconds = 1.5f;
        var medals = addMedalBtn.Node;
        var place = medals.Position;
        medals.Position = revealLight.Position;
        medals.Scale = new(0);
        medals.Active = revealLight.Active = revealGround.Active = true;
        medals.ScaleTo(1, MoveSeconds);
        medals.MoveTo(place, MoveSeconds).Delay(MoveSeconds + ShineSeconds).OnStart(() => revealLight.Active = false).OnComplete(() =>
        {
            revealGround.Active = false;
            then();
        });
    }

    // The carved clouds show while no second currency takes their place.
    protected override void LateStep() => clouds.Active = !addMedalBtn.Active && !addXiaKeLingBtn.Active;

    void AddDiamondEvent()
    {
        if (Guides.IsRunning) return;
        if (!Features.CanBeUsed(FunctionType.Shop)) UIStoreTipsPop.Say("未解锁商店功能");
        else Leave(static _ => UIStorePanel.LeadToIngots());
    }

    void AddMedalEvent()
    {
        if (!Guides.IsRunning) Leave(main => main.OpenDrill());
    }

    /// <summary>Goes to another module, unless new gear is just being looked at, and closes what would lie over it.</summary>
    static void Leave(Action<UIMainPanel> open)
    {
        var screens = UIManager.Instance;
        if (screens.IsShown<UIGetNewEquipPop>()) return;
        screens.CloseOpenPopUps();
        open(UIMainPanel.Instance);
    }

    public void OpenTestPanel()
    {
        if (App.Options.Developer) UIManager.Instance.ShowPopUp<UITestPanel>();
    }

    /// <summary>Lets the game run five times as fast, or as usual again.</summary>
    public void Cheat()
    {
        var fast = progress.Text.Length == 0;
        App.Clock.SetSpeed(nameof(Cheat), fast ? CheatSpeed : 1);
        progress.Text = fast ? $"×{CheatSpeed}" : "";
    }

    void IGalleryScreen.FillForGallery()
    {
        GameData.SaveNewPlayerInfo(PlayerInfo.CreatePlayerInfo(1, TimeUtil.GetTimeStamp()));
        GameData.PlayerInfo.GuideTypes.Add(GuideType.UnlockTrainGuide);
        GameData.PlayerInfo.Exp = GameData.ExpToLeave(25) * 3 / 5;
        CutMedalOrXiaKeLing(isMedal: true);
        level.Text = "";
        UpdateUI();
    }
}
