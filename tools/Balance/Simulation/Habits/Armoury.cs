namespace Shanmen.Game.Balance;

/// <summary>Free boxes, stars for their fragments, and skins for what the dungeons give.</summary>
sealed class Armoury : Habit
{
    const int MostStars = 5;
    const double SpeedUp = 4 * Calendar.Hour;

    readonly Allowance bronze, speedUps, pavilion;
    readonly (BoxGetType Box, Wait Wait)[] timed;

    public Armoury(AveragePlayer player) : base(player)
    {
        bronze = new(Calendar, 10);
        speedUps = new(Calendar, 50);
        pavilion = new(Calendar, 1);
        timed =
        [
            .. from box in (BoxGetType[])[BoxGetType.白银宝箱, BoxGetType.黄金宝箱]
               let row = Store.GearRolls.Row(box)
               select (box, new Wait(Calendar, row.VideoGetTime_Day, row.VideoGetTime_Hour, row.VideoGetTime_Minute)),
        ];
    }

    public override bool IsOpen => Player.Has(FunctionType.Shop) && Player.Uses(Pursuit.Gear);

    public override void Look()
    {
        Repeat(bronze.Take(), () => Player.TakeForVideo(Goods.Boxes(BoxGetType.青铜宝箱)));
        if (Player.Has(FunctionType.Treasure)) Repeat(pavilion.Take(), () => Player.Take(Goods.Boxes(BoxGetType.免费)));
        OpenTimed();
        Repeat(speedUps.Take(), () =>
        {
            Player.TakeForVideo();
            foreach (var (_, wait) in timed) wait.Shorten(SpeedUp);
            OpenTimed();
        });
        RaiseStars(isArms: true);
        RaiseStars(isArms: false);
        BuySkins();
    }

    void OpenTimed()
    {
        foreach (var (box, _) in timed.Where(box => box.Wait.Take())) Player.TakeForVideo(Goods.Boxes(box));
    }

    /// <summary>The cheapest star first.</summary>
    void RaiseStars(bool isArms)
    {
        var pieces = isArms ? Record.soldierWeaponList : Record.soldierHeadList;
        while (pieces.Keys.Where(key => pieces[key].quality < MostStars).OrderBy(Price).FirstOrDefault() is > 0 and var key
            && GameData.UseHorcrux(Price(key), isArms)) GameData.soliderEquipUpStar(key, isArms);

        int Price(int key) => key + pieces[key].quality - 1 is var row && isArms
            ? StaticData.GetInfo<SoldierArms>(row)!.Patch_use
            : StaticData.GetInfo<SoldierHelmet>(row)!.Patch_use;
    }

    void BuySkins()
    {
        var offers = StaticData.Rows<ShopSkin>().Where(offer => Record.SoldierList.ContainsKey(offer.DZ_id)
            && offer.GoodsQuality == (Record.soldierBodyList.TryGet(GameData.GearKey(offer.ID))?.quality ?? 0) + 1);
        foreach (var offer in offers.OrderBy(offer => offer.MS_quantity).ToList())
            if (GameData.UseEctypeGoods((EctypeGoodsType)offer.MS_ID, offer.MS_quantity))
                GameData.GetNewSoliderBodyEq(StaticData.GetInfo<SoldierSkin>(offer.ID)!);
    }
}
