/*
 * Presents a skin on its soldier and lets the player put it on at once. Init fills everything from
 * one shop row and, below the best quality, adds a preview of the next; Wear later uses the row
 * that Init stored.
 */
namespace Shanmen.Game.Store;

/// <summary>Shows a skin that the player has just got, and which quality of it is on offer now.</summary>
public sealed class UISkinAwardPop : UIBase, IGalleryScreen
{
    [Node] public Button wear;
    [Node(Id = "closeBtn")] Button close;
    [Node] Label name, quality, buff, unlockText, buyLaterBuff;
    [Node] Image buffIcon, buyLaterIcon;
    [Node] Node laterHint, bestHint;
    [Node] SkinModel pos;
    ShopSkin skinInfo = null!;

    protected override void Wake()
    {
        close.Clicked += Hide;
        wear.Clicked += Wear;
    }

    public void Init(ShopSkin info)
    {
        skinInfo = info;
        pos.InitSoldier(info);
        name.Text = info.GoodsName;
        quality.ShowQuality(info.GoodsQuality);
        buff.Text = info.Skin().Bonus();
        // One icon serves both places, as the next quality is taken to raise the same bonus.
        buffIcon.Sprite = buyLaterIcon.Sprite = info.Skin().BonusIcon();
        laterHint.Active = info.GoodsQuality < Qualities.Highest;
        bestHint.Active = !laterHint.Active;
        // The qualities of a skin have consecutive IDs, so ID + 1 is the next one. At the highest
        // quality that step would leave the skin's own rows, hence the check.
        if (laterHint.Active) ShowNext(StaticData.GetInfo<ShopSkin>(info.ID + 1)!);
        Guides.Advance(GuideType.UnlockRishGuide);
    }

    void ShowNext(ShopSkin next)
    {
        var word = Marked.In(Qualities.Ink(next.GoodsQuality), Qualities.Word(next.GoodsQuality));
        unlockText.Text = $"解锁{next.GoodsName}({word})";
        buyLaterBuff.Text = next.Skin().Bonus();
    }

    void Wear()
    {
        // The gear key comes from the skin's ID, and DZ_id names the kind of soldier that is to
        // wear it.
        GameData.ChangeSoliderSkin(GameData.GearKey(skinInfo.ID), skinInfo.DZ_id);
        UIStoreTipsPop.Say("穿戴成功");
        Hide();
    }

    void IGalleryScreen.FillForGallery() => Init(StaticData.GetInfo<ShopSkin>(12)!);
}
