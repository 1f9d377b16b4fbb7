using System.Globalization;
using Shanmen.Game.Bars;
using Shanmen.Game.Store;

namespace Shanmen.Game.Soldiers;

/// <summary>
/// The altar in the training hall: six treasures around the pearl that sums up what they give, and the chosen one's details.
/// </summary>
public sealed class UITreasurePanel : Component
{
    const float GainAfterSeconds = 2, CountSeconds = 1, GainFromY = 40, GainToY = 125, SwollenScale = 1.12f;
    const int DeveloperTokens = 10000, DeveloperFragments = 3000;

    /// <summary>In the table's order.</summary>
    [Node] public TreasureItem[] TreasureItems;
    [Node] public Node DetailBG;
    [Node] public Button DetailUpBtn;
    [Node] Button EctypeBtn, StoreBtn, DetailUnUpBtn;
    [Node] Node PowerTran, DetailTwoAddInfo;
    [Node] Label AllPowerTF, UpPowerAnimTF, DetailTitleTF, DetailCurrInfoTF, DetailNextInfoTF, DetailOneCurrInfoTF, DetailTipsTF;
    [Node] LightTrails trails;
    [Node] Effect powerUpEffect;

    TreasureItem? currSelectedItem;
    Routine? gainTask;
    int oldPower;
    string lastLetter = "";

    protected override void Wake()
    {
        EctypeBtn.Clicked += static () => UIMainPanel.Instance.OpenEctype();
        StoreBtn.Clicked += OpenStore;
        DetailUpBtn.Clicked += OnUpBtnClick;
        this.Listen(RefreshUI, Const.Event_TreasureLevelChange, Const.Event_TreasureDebirsChange, Const.Event_EctypeMoneyChange);
        this.ListenToDeveloperKeys(DeveloperKey);
    }

    protected override void Enabled()
    {
        TreasureCtro.UnLockNewTreasure();
        RefreshUI();
        ShowOrHideEffect(true);
        oldPower = TreasureCtro.CaculateAllPower();
        AllPowerTF.Node.KillTweens();
        AllPowerTF.Text = $"+{oldPower}%";
        powerUpEffect.Active = false;
        UISkinShopPop.ReadAhead();
    }

    void RefreshUI()
    {
        foreach (var (item, row) in TreasureItems.Zip(StaticData.Rows<TreasureInfo>())) item.Init(TreasureCtro.Of((TreasureType)row.ID));
        UpdateSelectedItem(currSelectedItem ?? TreasureItems[0]);
    }

    public void Choose(TreasureItemData treasure) => UpdateSelectedItem(TreasureItems.First(item => item.IsEqual(treasure)));

    public void UpdateSelectedItem(TreasureItem chosen)
    {
        currSelectedItem = chosen;
        foreach (var item in TreasureItems) item.SwitchSelectedStatus(item == chosen);
        RefreshDetailPanel(chosen.Data);
    }

    void RefreshDetailPanel(TreasureItemData data)
    {
        var info = data.GetBaseInfo();
        var next = data.IsLock ? null : data.GetNextUpConfig();
        var standing = next is null ? "(已满级)" : $" Lv.{data.Level}";
        DetailTitleTF.Text = info.Name + (data.IsLock ? "(未解锁)" : standing);
        DetailTwoAddInfo.Active = next is not null;
        DetailOneCurrInfoTF.Active = next is null;
        DetailCurrInfoTF.Text = string.Format(CultureInfo.InvariantCulture, info.Prefix, data.GetUpConfig().Effect);
        DetailOneCurrInfoTF.Text = DetailCurrInfoTF.Text;
        DetailNextInfoTF.Text = $"+{next?.Effect}(下一级)";
        DetailTipsTF.Text = info.Tips;
        DetailUpBtn.Active = !data.IsLock;
        DetailUpBtn.Caption.Text = next is null ? "已满级" : "升级";
        DetailUpBtn.Finished = next is null;
        DetailUnUpBtn.Active = data.IsLock;
        DetailUnUpBtn.Caption.Text = $"{info.UnLock}关解锁";
    }

    void OnUpBtnClick()
    {
        var data = currSelectedItem!.Data;
        var oldLevel = data.Level;
        ShowOrHideEffect(false);
        UITreasureUpPop.Open(data).AddHideCallBack(() =>
        {
            ShowOrHideEffect(true);
            if (Running && data.Level > oldLevel) TreasureUpEventAnim(data);
        });
    }

    /// <summary>The treasures don't shine while a pop-up covers the altar.</summary>
    public void ShowOrHideEffect(bool isShown)
    {
        foreach (var item in TreasureItems) item.ShowOrHideEffect(isShown);
    }

    public void OpenStore()
    {
        var currencies = UICurrencyPnael.Instance;
        currencies.Hide();
        ShowOrHideEffect(false);
        UISkinShopPop.Open(hidden: () =>
        {
            currencies.Show();
            UIMainPanel.Instance.OpenDrill();
            ShowOrHideEffect(true);
            RefreshPower();
        });
    }

    void TreasureUpEventAnim(TreasureItemData data)
    {
        AudioManager.Play("mb_rise");
        TriggerItemUpLevelEffect(data);
    }

    /// <summary>The pearl's sum grows once the treasure's light has reached it.</summary>
    void TriggerItemUpLevelEffect(TreasureItemData data)
    {
        TreasureItems.First(item => item.IsEqual(data)).ShowUpEffect(trails, PowerTran);
        gainTask?.Stop();
        gainTask = Later(GainAfterSeconds, RefreshPower);
    }

    void RefreshPower()
    {
        var total = TreasureCtro.CaculateAllPower();
        if (total <= oldPower) return;
        TweenTools.AddNumChangeAnim(AllPowerTF, oldPower, total, CountSeconds, "+", "%");
        ShowPowerUpEffect();

        ShowGain(total - oldPower);
        oldPower = total;
    }

    /// <summary>The gain rises from the pearl and fades.</summary>
    void ShowGain(int percent)
    {
        var gain = UpPowerAnimTF.Node;
        UpPowerAnimTF.Text = $"+{percent}%";
        gain.KillTweens();
        gain.Y = GainFromY;
        gain.FadeTo(1, CountSeconds / 10);
        gain.MoveYTo(GainToY, CountSeconds);
        gain.FadeTo(0, CountSeconds / 2).Delay(CountSeconds / 2);
    }

    void ShowPowerUpEffect()
    {
        PowerTran.Swell(SwollenScale, CountSeconds / 4);
        powerUpEffect.Replay();
    }

    /// <summary>Q and 1 give 侠客令, Q and 2 show what a retreat keeps, M and a treasure's number give its fragments.</summary>
    void DeveloperKey(string key)
    {
        if (!int.TryParse(key, CultureInfo.InvariantCulture, out var number)) lastLetter = key;
        else if (lastLetter == "M") TreasureCtro.TreasureData.TreasureInfo.TryGet(number)?.AddTreasureDebirs(DeveloperFragments);
        else if (lastLetter == "Q" && number == 1) GameData.EctypeGoodsCountChange(EctypeGoodsType.XiaKeLing, DeveloperTokens);
        else if (lastLetter == "Q" && number == 2) UIManager.Instance.ShowPopUp<UIXLTreaEffectPop>();
    }
}
