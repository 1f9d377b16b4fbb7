/*
 * Fills one hero in several looks, two lists from data and two countdowns. The lists take a static
 * function that fills a card from its entry.
 */
namespace Shanmen.Gallery;

/// <summary>What is grey beside what isn't, a hero's looks, filled lists and countdowns.</summary>
sealed class GalleryGrey : Component, IGalleryScreen
{
    const int Hero = 4;

    [Node] HeroShow plain, locked, silhouette, revealed;
    [Node] ItemList<HeroCard> heroes;
    [Node] ItemList<RewardTile> gifts;
    [Node] Label running, over;

    public void FillForGallery()
    {
        plain.Fill(Hero);
        locked.Fill(Hero, HeroLook.Locked);
        silhouette.Fill(Hero, HeroLook.Silhouette);
        revealed.Fill(Hero, HeroLook.Silhouette);
        // Starts from the silhouette filled just above, so the order of the two calls matters.
        revealed.Reveal(seconds: 4);
        heroes.Fill(StaticData.Rows<HeroInfo>(), static (card, hero) => card.Fill(hero));
        gifts.Fill([1, 2, 3, 4, 5], static (tile, count) => tile.Fill(Goods.Boxes(BoxGetType.青铜宝箱, count)));
        running.CountDown(TimeUtil.NextMidnight, static left => "刷新倒计时 " + TimeUtil.GetSecondClock(left));
        // The end lies 90 before the present timestamp, so this countdown is already over.
        over.CountDown(TimeUtil.GetTimeStamp() - 90);
    }
}
