/*
 * Collects boxes and spends their yield on gear stars and skins. A look takes the boxes that are
 * due, shortens the waits of the timed ones, and only then buys stars and skins, so that new
 * fragments can be used in the same look. Allowances spread the daily boxes over the looks, while
 * each timed box has a wait that restarts when it is taken.
 */
using Shanmen.Game.Store;

namespace Shanmen.Game.Balance;

/// <summary>Free boxes, stars for their fragments, and skins for what the dungeons give.</summary>
sealed class Armoury : Habit
{
    readonly Allowance bronze, speedUps, pavilion;
    /// <summary>
    /// Each wait starts out ready, so the first look opens both boxes.
    /// </summary>
    readonly (BoxGetType Box, Wait Wait)[] timed;

    public Armoury(AveragePlayer player) : base(player)
    {
        bronze = new(Calendar, BoxOffer.FreeBronzeADay);
        speedUps = new(Calendar, BoxSection.SpeedUpsADay);
        pavilion = new(Calendar, 1);
        timed =
        [
            .. from box in (BoxGetType[])[BoxGetType.白银宝箱, BoxGetType.黄金宝箱]
               let row = GearRolls.Row(box)
               select (box, new Wait(Calendar, row.VideoGetTime_Day, row.VideoGetTime_Hour, row.VideoGetTime_Minute)),
        ];
    }

    public override bool IsOpen => Player.Has(FunctionType.Shop) && Player.Uses(Pursuit.Gear);

    public override void Look()
    {
        Repeat(bronze.Take(), () => Player.TakeForVideo(Goods.Boxes(BoxGetType.青铜宝箱)));
        if (Player.Has(FunctionType.Treasure)) Repeat(pavilion.Take(), () => Player.Take(Goods.Boxes(BoxGetType.免费)));
        // This must come before the speed-ups: a wait has no end until it is first asked, and
        // shortening it until then does nothing.
        OpenTimed();
        Repeat(speedUps.Take(), () =>
        {
            Player.TakeForVideo();
            // One speed-up shortens both waits. They are tried again right away, since a wait
            // restarts from the present and time cut beyond its end would be lost.
            foreach (var (_, wait) in timed) wait.Shorten(BoxSection.SpeedUpSeconds);
            OpenTimed();
        });
        // Arms go first, even when a star for the other kind is cheaper; those get their turn once
        // no arms star can be paid.
        while ((NextStar(isArms: true) ?? NextStar(isArms: false)) is { } piece && GameData.UseHorcrux(piece.StarPrice, piece.IsArms))
            GameData.soliderEquipUpStar(piece.Key, piece.IsArms);
        while (NextSkin is { } offer && GameData.UseEctypeGoods((EctypeGoodsType)offer.MS_ID, offer.MS_quantity))
            GameData.GetNewSoliderBodyEq(offer.Skin());
    }

    void OpenTimed()
    {
        // Asking a wait also restarts it, so each one that answers true must lead to a box here.
        foreach (var (box, _) in timed.Where(box => box.Wait.Take())) Player.TakeForVideo(Goods.Boxes(box));
    }

    /// <summary>The piece with the cheapest star, if he can pay it.</summary>
    public static GearPiece? NextStar(bool isArms) => GearPiece.AllOwned(isArms)
        .Where(piece => !piece.HasAllStars && piece.CanPayStar && Record.SoldierList.ContainsKey(piece.SoldierID))
        .Cast<GearPiece?>().MinBy(piece => piece!.Value.StarPrice);

    /// <summary>The cheapest skin that he can pay and that is one better than the one he has.</summary>
    public static ShopSkin? NextSkin => StaticData.Rows<ShopSkin>()
        .Where(offer => Record.SoldierList.ContainsKey(offer.DZ_id) && offer.GoodsQuality == offer.OwnedQuality() + 1
            && GameData.GetEctypeGoodsCount((EctypeGoodsType)offer.MS_ID) >= offer.MS_quantity)
        .MinBy(offer => offer.MS_quantity);
}
