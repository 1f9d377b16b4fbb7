using System.Globalization;
using Shanmen.Game.Dungeons;

namespace Shanmen.Game.Soldiers;

/// <summary>Sells the levels of a treasure for its fragments and 侠客令.</summary>
public sealed class UITreasureUpPop : UIBase, IGalleryScreen
{
    /// <summary>The treasures' tutorial gives the levels up to this one.</summary>
    public const int LastFreeLevel = 5;
    const string CostInk = "#8A621B";

    [Node] public Button FreeBtn;
    [Node(Id = nameof(FreeBtn))] PressedManager freeHold;
    [Node] Button UpBtn, MaxLvBtn, closeBtn;
    [Node(Id = "title")] Label NameTF;
    [Node] Label LvTF, DescribeTF, Describe2TF, AddPowerTF, UpPowerTF, CostXiaKeTF, CostTreaTF;
    [Node] Image Icon, CostTreaIcon;
    [Node] ValueRow effectRow;
    [Node] Node CostPanel;
    [Node] Effect rise;

    TreasureItemData data = null!;
    Action? upCallBack, hideCallBack;

    public static UITreasureUpPop Open(TreasureItemData treasure)
    {
        var pop = UIManager.Instance.ShowPopUp<UITreasureUpPop>();
        pop.Init(treasure);
        return pop;
    }

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        UpBtn.Clicked += UpEvent;
        FreeBtn.Clicked += FreeUpEvent;
        freeHold.AddPressedAction(FreeUpEvent);
        Listen(ShowRise, Const.Event_TreasureLevelChange);
    }

    /// <summary>Runs when this showing ends, unless the player goes on to the store.</summary>
    public void AddHideCallBack(Action callBack) => hideCallBack = callBack;

    void Init(TreasureItemData treasure)
    {
        data = treasure;
        upCallBack = hideCallBack = null;
        rise.Active = false;
        RefreshUI();
    }

    void RefreshUI()
    {
        var info = data.GetBaseInfo();
        var now = data.GetUpConfig();
        var next = data.GetNextUpConfig();
        NameTF.Text = info.Name;
        LvTF.Text = $"Lv{data.Level}";
        Icon.Sprite = CostTreaIcon.Sprite = TreasureItem.IconOf(data);
        DescribeTF.Text = info.Describe;
        Describe2TF.Text = info.Tips;
        AddPowerTF.Text = $"+{TreasureCtro.CaculateAllPower()}%";

        ShowEffect(info.Prefix, now, next);
        ShowOffer(now, next);
    }

    /// <param name="sentence">The table's "what：how much".</param>
    void ShowEffect(string sentence, UpTreasureInfo now, UpTreasureInfo? next)
    {
        var halves = sentence.Split('：');
        effectRow.Name(halves[0], Icon.Sprite);
        effectRow.Fill(Amount(now), next is null ? "" : Amount(next));

        string Amount(UpTreasureInfo level) => "+" + string.Format(CultureInfo.InvariantCulture, halves[^1], level.Effect);
    }

    void ShowOffer(UpTreasureInfo now, UpTreasureInfo? next)
    {
        var isFree = Guides.Runs(GuideType.UnlockTreasureGuide) && data.Level < LastFreeLevel;
        MaxLvBtn.Active = next is null;
        UpPowerTF.Active = next is not null;
        FreeBtn.Active = next is not null && isFree;
        UpBtn.Active = CostPanel.Active = next is not null && !isFree;
        if (next is null) return;
        UpPowerTF.Text = $"+{next.Addtion - now.Addtion}%";
        CostXiaKeTF.Text = Cost(GameData.GetEctypeGoodsCount(EctypeGoodsType.XiaKeLing), next.XiaKeCost);
        CostTreaTF.Text = Cost(data.Debirs, next.TreaCost);
    }

    static string Cost(int held, int price) =>
        (held < price ? Marked.Warning(held) : Marked.In(CostInk, held)) + Marked.In(CostInk, $"/{price}");

    void ShowRise()
    {
        rise.Replay();
        RefreshUI();
    }

    void UpEvent()
    {
        if (data.UpTreasure()) RunOnce(ref upCallBack);
        else UIManager.Instance.ShowPopUp<UIEctypeJumpPop>().Init(GoToStore);
    }

    void FreeUpEvent()
    {
        if (data.FreeUpTreasure()) RunOnce(ref upCallBack);
        else UIStoreTipsPop.Say("已满级");
    }

    void GoToStore()
    {
        hideCallBack = null;
        Hide();
        UITrainPanel.Instance!.treasurePanel.OpenStore();
    }

    public override void Hide()
    {
        base.Hide();
        RunOnce(ref hideCallBack);
    }

    static void RunOnce(ref Action? callBack)
    {
        var due = callBack;
        callBack = null;
        due?.Invoke();
    }

    void IGalleryScreen.FillForGallery() => Init(TreasureCtro.Of(TreasureType.TuLongDao));

    [GalleryState]
    void AtCap()
    {
        Init(TreasureCtro.Of(TreasureType.ShengHuoLing));
        data.UnLock();
        while (!data.IsMaxLevel()) data.FreeUpTreasure();
    }

    // ---- Nothing in the game calls this.

    /// <summary>Runs after the next level that is gained in this showing.</summary>
    public void AddUpCallBack(Action callBack) => upCallBack = callBack;
}
