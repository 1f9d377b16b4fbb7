/*
 * Presents one day's sign-in gift and runs the caller's callback when the player closes it. Both
 * buttons lead to SureEvent, so the gift can't be missed by choosing the wrong one.
 */
namespace Shanmen.Game.Activities;

/// <summary>Shows the gift of the day, which is given when it closes.</summary>
public sealed class UISignInGetPop : UIBase, IGalleryScreen
{
    [Node] Button closeBtn, sureBtn;
    [Node] Label day, goodsName, getCount;
    [Node] RewardTile goodsIcon;
    Action? SureCallback;

    protected override void Wake()
    {
        closeBtn.Clicked += SureEvent;
        sureBtn.Clicked += SureEvent;
    }

    public void Init(Action callback, Sign row)
    {
        SureCallback = callback;
        AudioManager.Play("gxhd");
        var goods = row.ToGoods();
        var isFragments = goods.Kind == GoodsKind.HeroFragments;
        day.Text = $"第{row.SignID}天";
        // Hero fragments take a general name and the count of the converted goods; other gifts use
        // the row's own.
        goodsName.Text = isFragments ? "侠客碎片" : row.Name;
        getCount.Text = $"{(isFragments ? goods.Count : row.GetCount)}";
        goodsIcon.Fill(row.SignID == 1 ? goods.Line().Sprite : "StorePanel/" + row.icon, quality: goods.Line().Quality);
    }

    void SureEvent()
    {
        SureCallback?.Invoke();
        // Cleared after its run, so a second tap can't pay the gift again.
        SureCallback = null;
        Hide();
    }

    void IGalleryScreen.FillForGallery() => Init(static () => { }, StaticData.GetInfo<Sign>(1)!);
}
