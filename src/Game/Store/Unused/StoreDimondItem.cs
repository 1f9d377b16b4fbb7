using Shanmen.Game.Bars;

namespace Shanmen.Game.Store;

/// <summary>A tile with free ingots once an hour while the day's turns last, and for money after that.</summary>
public sealed class StoreDimondItem : Component
{
    const int WaitSeconds = 3599, FreeADay = 5, FewestIngots = 4, IngotsAPlace = 7;

    PriceButton button = null!;
    Label time = null!;
    int cost, getCount;
    bool noCount, countDowning;

    static PlayerInfo Player => GameData.PlayerInfo;

    bool IsForMoney => noCount || Player.DayFreeDimondCount <= 0;

    /// <summary>True once the hour since the last free ingots is over; until then, what is left of it.</summary>
    public static bool IsDiamondCanFreeGet(out int minute, out int second)
    {
        var left = (int)TimeUtil.SecondsUntil(Player.GetFreeDimondBox + WaitSeconds + 1);
        (minute, second) = left > 0 ? Math.DivRem(left, 60) : (59, 60);
        return left <= 0;
    }

    /// <param name="noCount">It has no free turns at all.</param>
    public void Init(PriceButton button, Label time, int payID, bool startCountDown, int cost, bool noCount, int getCount)
    {
        this.button = button;
        this.time = time;
        this.cost = cost;
        this.noCount = noCount;
        this.getCount = getCount;
        countDowning = startCountDown;
        button.OnClick = () =>
        {
            if (IsForMoney) Payments.Pay(payID, cost, "元宝" + getCount, RMBGetEvent);
            else VideoGetEvent();
        };
        StartCountDown();
    }

    /// <summary>A new day ends the wait.</summary>
    public void ChangeDay()
    {
        countDowning = false;
        time.StopCountdown();
        if (IsForMoney) button.ShowYuan(cost);
        else button.ShowFree();
    }

    /// <summary>Takes up a wait that isn't over.</summary>
    public void StartCountDown()
    {
        if (!countDowning || IsForMoney)
        {
            ChangeDay();
            return;
        }
        button.ShowSoldOut($"今日剩余次数{Player.DayFreeDimondCount}/{FreeADay}");
        time.CountDown(static () => Player.GetFreeDimondBox + WaitSeconds, TimeUtil.GetShortClock, ended: ChangeDay);
    }

    void VideoGetEvent()
    {
        if (!GameData.GetFreeBox()) App.Log.Info("宝箱免费获取次数为0了！！！！！");
        RMBGetEvent();
        countDowning = true;
        StartCountDown();
    }

    /// <summary>The further along its row the tile stands, the more ingots fly.</summary>
    void RMBGetEvent()
    {
        App.Log.Info("充值成功！！！！！！！");
        GameData.AddDiamond(getCount, GetDiamondMethod.Recharge, isUpdate: false);
        UICurrencyPnael.ShowIngots(Node.WorldPosition, FewestIngots + IngotsAPlace * Node.Index + App.Random.Next(Node.Index));
    }
}
