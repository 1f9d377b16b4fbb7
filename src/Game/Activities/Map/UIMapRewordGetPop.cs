using Shanmen.Game.Heroes;
using Shanmen.Game.Store;

namespace Shanmen.Game.Activities;

/// <summary>A small notice of one thing that the player has got.</summary>
public sealed class UIMapRewordGetPop : UIBase, IGalleryScreen
{
    [Node] Button closeBtn, yesBtn;
    [Node] RewardTile icon;
    [Node] Label thisName, count;

    /// <summary>Shows what was paid: here, unless it has a show of its own.</summary>
    public static void Present(StoreOneGoods paid)
    {
        switch (paid.Goods.Kind)
        {
            case GoodsKind.None: break;
            case GoodsKind.Box or GoodsKind.HeroDraw: Draws.OpenWaiting(); break;
            case GoodsKind.Technique: UIHeroGetTrickPanel.Open(paid.Goods.Parameter, isNew: paid.Gain == Gain.New); break;
            default: UIManager.Instance.ShowPopUp<UIMapRewordGetPop>().Init(paid); break;
        }
    }

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        yesBtn.Clicked += Hide;
    }

    void Init(StoreOneGoods paid)
    {
        icon.Fill(paid.Sprite, quality: paid.Quality);
        thisName.Text = paid.name;
        count.Text = paid.CountText;
    }

    double IGalleryScreen.ShowSeconds => 0.5;

    void IGalleryScreen.FillForGallery() => Init(new Goods(GoodsKind.GoldHours, 2).Pay(GoodsSource.MapStage));
}
