namespace Shanmen.Game.Store;

/// <summary>Offers a player who is short of ingots the one pack that covers what is missing.</summary>
public sealed class UIYuanbaoGetPop : UIBase, IGalleryScreen
{
    [Node] Button closeBtn;
    [Node] PriceButton buyBtn;
    [Node] IngotTile itemGO;
    [Node] Label missingText;
    IngotPack? pack;

    public static void Open(int targetNum)
    {
        // Below a tutorial's highlight it could not be closed.
        if (Guides.IsRunning) UIStoreTipsPop.Say("元宝不足");
        else UIManager.Instance.ShowPopUp<UIYuanbaoGetPop>().Init(targetNum);
    }

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        buyBtn.Clicked += buyEvent;
        Listen(BuySucss, Const.Event_Pay_YuanbaoGet);
    }

    void Init(int targetNum)
    {
        var missing = Math.Abs(targetNum - GameData.Diamond);
        App.Log.Info("展示元宝 当前不足金额" + missing);
        pack = IngotPack.Covering(missing);
        missingText.Text = $"还差{Marked.Warning(missing)}元宝";
        itemGO.Fill(pack);
        buyBtn.ShowYuan(pack.Row.Cost);
    }

    void buyEvent() => pack?.Buy();

    void BuySucss()
    {
        EventSystem.Broadcast(Const.Event_ShouChongIsGet);
        Hide();
    }

    void IGalleryScreen.FillForGallery() => Init(GameData.Diamond + 2000);
}
