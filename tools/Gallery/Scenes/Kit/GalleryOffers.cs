/*
 * Fills two sets of price buttons with the same eight offers, then seven reward tiles. Buttons and
 * tiles are reached by fixed index, so the scene must bring at least eight of each button size and
 * seven tiles, in the order meant here.
 */
namespace Shanmen.Gallery;

/// <summary>Every kind of price on a low and on a high button, and rewards in all their states.</summary>
sealed class GalleryOffers : Component, IGalleryScreen
{
    [Node] PriceButton[] small, large;
    [Node] RewardTile[] tiles;

    public void FillForGallery()
    {
        foreach (var buttons in new[] { small, large })
        {
            buttons[0].ShowIngots(2700);
            buttons[1].ShowYuan(68, struck: 128);
            buttons[2].ShowVideo("免费(5/5)");
            buttons[3].ShowFree();
            buttons[4].ShowSoldOut();
            buttons[5].ShowCost("Icon/coin", "12.80A", affordable: false);
            buttons[6].ShowIngots(1500, struck: 2100);
            buttons[7].ShowCost("Icon/exp-book", "12360/8400");
        }
        // Amounts are ready-made text, which lets a tile show colour tags or hours. Tiles 3 and 5
        // skip the amount by naming the next argument.
        tiles[0].Fill("Icon/coin", "368940", "铜钱");
        tiles[1].Fill("Icon/hero-token", "15 <color=#3EDD00>(+3)</color>", "侠客令", quality: 2);
        tiles[2].Fill("TreasurePanel/Icon_ytj", "7", "照夜剑碎片", quality: 3);
        tiles[2].Taken = true;
        tiles[3].Fill("HeroPanel/hero-frostblade", name: "冷霜华", quality: 4);
        tiles[4].Fill("Icon/ingot", "200", "元宝", quality: 4);
        tiles[5].Fill("SoldierPanel_new/weapon-1-2", name: "听雨剑", quality: 5);
        tiles[5].Glows = true;
        tiles[6].Fill("Icon/coin", "12小时", "铜钱");
    }
}
