/*
 * Knows when each box fills again and pays out what it holds. The store's tile counts down to
 * ReadyAt, and a tap runs VideoDaySupply, which refuses while the wait lasts. After the video, Pay
 * settles the goods and records the opening, and its lines go to the opening pop-up.
 */
namespace Shanmen.Game.Store;

/// <summary>A free box that fills again in some hours. It holds ingots and either gold or stones; the large one also gear.</summary>
/// <param name="Size">1 is the small one, 3 the large one.</param>
public sealed record SupplyBox(int Size, string Name, int WaitHours, int Ingots, int GoldHours, int Stones)
{
    const int Largest = 3;

    public static SupplyBox SamllBox => new(1, "小补给箱", WaitHours: 4, Ingots: 15, GoldHours: 4, Stones: 3);

    public static SupplyBox MidBox => new(2, "中补给箱", WaitHours: 8, Ingots: 25, GoldHours: 8, Stones: 5);

    public static SupplyBox BigBox => new(Largest, "大补给箱", WaitHours: 24, Ingots: 40, GoldHours: 12, Stones: 10);

    public static SupplyBox[] All => [SamllBox, MidBox, BigBox];

    public bool IsLarge => Size == Largest;

    public long ReadyAt => LastOpened + WaitHours * TimeUtil.Hour;

    /// <summary>
    /// Every size but 1 and 2 reads the large box's record.
    /// </summary>
    long LastOpened => Size switch { 1 => Player.DaySupply_Small, 2 => Player.DaySupply_Mid, _ => Player.DaySupply_Big };

    static PlayerInfo Player => GameData.PlayerInfo;

    public void VideoDaySupply()
    {
        var wait = new VideoLimit(() => TimeUtil.SecondsUntil(ReadyAt) > 0, "倒计时结束即可领取");
        // Pay is an argument of Open, so the goods are settled before the pop-up exists, and
        // closing that early loses nothing.
        ADManager.ShowRwAd($"mrbj_box{Size}_video", wait, () => UIOpenDaySupplyBox.Open(this, Pay()));
    }

    internal List<StoreOneGoods> Pay()
    {
        var source = new GoodsSource(GetDiamondMethod.DaySupply, GetGoldPos.每日宝箱);
        // This one toss picks the second line and also, for a large box, narrows the gear below.
        var holdsStones = Luck.Toss();
        // The gold is reckoned in steps of two hours by integer division, so GoldHours has to be
        // even: 12 gives six times GetGold(2).
        List<StoreOneGoods> lines =
        [
            new Goods(GoodsKind.Ingots, Ingots).Pay(source),
            holdsStones
                ? new Goods(GoodsKind.ForgeStones, Stones).Pay(source)
                : new Goods(GoodsKind.Gold, Goods.GetGold(2) * (GoldHours / 2)).Pay(source) with { name = $"铜钱{GoldHours}小时" },
        ];
        if (IsLarge)
        {
            var isHead = Luck.Toss();
            // Only a box with stones whose gear is not for the head draws from ArmedKinds;
            // otherwise every kind in SoldierList can come up.
            var kinds = holdsStones && !isHead ? GearRolls.ArmedKinds() : [.. Player.SoldierList.Keys];
            lines.Add(GearRolls.Pick(kinds, isHead, quality: 1).Goods.Pay(source));
        }
        // The record counts the boxes from the large one down: large 0, middle 1, small 2.
        GameData.RecordDaySupply(Largest - Size);
        return lines;
    }
}
