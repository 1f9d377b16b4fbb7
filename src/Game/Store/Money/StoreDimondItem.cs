using Shanmen.Game.Bars;

namespace Shanmen.Game.Store;

/// <summary>A tile with free ingots once an hour while the day's turns last, and for money after that. No page places it.</summary>
public sealed class StoreDimondItem : Component
{
    const int WaitSeconds = 3599;

    /// <summary>True once the hour since the last free ingots is over; until then, what is left of it.</summary>
    public static bool IsDiamondCanFreeGet(out int minute, out int second)
    {
        var left = (int)TimeUtil.SecondsUntil(Waits.End(GameData.PlayerInfo.GetFreeDimondBox, WaitSeconds + 1));
        (minute, second) = left > 0 ? Math.DivRem(left, 60) : (59, 60);
        return left <= 0;
    }

    public void Init(PriceButton button, Label time, int payID, int cost, int getCount)
    {
        var player = GameData.PlayerInfo;
        time.CountDown(() => Waits.End(player.GetFreeDimondBox, WaitSeconds), TimeUtil.GetShortClock, ticked: left =>
        {
            if (player.DayFreeDimondCount <= 0) button.ShowYuan(cost);
            else if (left > 0) button.ShowSoldOut($"今日剩余次数{player.DayFreeDimondCount}/5");
            else button.ShowFree();
        });
        button.OnClick = () =>
        {
            if (GameData.GetFreeBox()) Give(getCount);
            else Payments.Pay(payID, cost, "元宝" + getCount, () => Give(getCount));
        };
    }

    void Give(int ingots)
    {
        GameData.AddDiamond(ingots, GetDiamondMethod.Recharge, isUpdate: false);
        UICurrencyPnael.ShowIngots(Node.WorldPosition);
    }
}
