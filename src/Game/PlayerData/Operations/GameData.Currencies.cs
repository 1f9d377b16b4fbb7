using System.Numerics;

namespace Shanmen.Game;

/// <summary>Gold, premium currency and medals. A spend that the balance doesn't cover changes nothing and gives false.</summary>
public sealed partial class GameData
{
    public static void AddGold(BigInteger num, GetGoldPos pos = GetGoldPos.测试, bool isUpdate = true)
    {
        PlayerInfo.Gold = Tools.Add(PlayerInfo.Gold, num);
        Save();
        if (isUpdate) EventSystem.Broadcast(Const.Event_GoldChange);
        if (pos < GetGoldPos.离线) return;
        ADManager.UMParSengEvent("tq_gainp", $"{pos}");
        ADManager.UMSengEvent("tq_gainu", $"{pos}{Tools.ToFormat(num)}");
    }

    public static bool IsHaveGold(BigInteger num) => Tools.ToBigNum(PlayerInfo.Gold) >= num;

    public static bool UseGold(BigInteger num)
    {
        if (!IsHaveGold(num)) return false;
        PlayerInfo.Gold = Tools.Minus(PlayerInfo.Gold, num);
        Changed(Const.Event_GoldChange);
        return true;
    }

    public static void AddDiamond(int num, GetDiamondMethod method = GetDiamondMethod.Shop, bool isUpdate = true)
    {
        Diamond = Sum(Diamond, num);
        Save();
        ADManager.UMOneSengEvent("yb_gainp", $"{method.Text()}{num}");
        ADManager.UMSengEvent("yb_gainu", $"{method.Text()}{num}");
        if (isUpdate) EventSystem.Broadcast(Const.Event_CurrencyChange);
    }

    public static bool IsHaveDiamond(int num) => Diamond >= num;

    /// <summary>Spends premium currency. A player who is short is told so.</summary>
    public static bool UseDiamond(int num, CostDiamondMethod method = CostDiamondMethod.Null)
    {
        if (num == 0) return true;
        if (!IsHaveDiamond(num))
        {
            OfferDiamonds(num);
            return false;
        }
        Diamond = Sum(Diamond, -num);
        Save();
        if (method != CostDiamondMethod.Null)
        {
            ADManager.UMParSengEvent("yb_consumep", $"{method.Text()}{num}");
            ADManager.UMSengEvent("yb_consumeu", $"{method.Text()}{num}");
        }
        EventSystem.Broadcast(Const.Event_CurrencyChange);
        return true;
    }

    /// <summary>
    /// Spends ingots on something that isn't saved until more has been done with it, such as another turn of the equipment wheel.
    /// </summary>
    public static bool StakeDiamond(int num, CostDiamondMethod method, Stake stake)
    {
        if (!UseDiamond(num, method)) return false;
        AddToStake(stake, num);
        return true;
    }

    /// <summary>Offers ingots that the player has yet to take. They are his when the game ends before he answers.</summary>
    public static void PromiseDiamond(int num, Stake stake) => AddToStake(stake, num);

    /// <summary>What was staked has brought something that lasts, or the player has answered an offer.</summary>
    public static void SettleStake(Stake stake)
    {
        StakeOf(stake) = 0;
        Save();
    }

    /// <summary>What was staked came to nothing, or an offer had no answer.</summary>
    public static void ReturnStake(Stake stake)
    {
        if (StakeOf(stake) == 0) return;
        Diamond = Sum(Diamond, StakeOf(stake));
        StakeOf(stake) = 0;
        Changed(Const.Event_CurrencyChange);
    }

    static void AddToStake(Stake stake, int num)
    {
        StakeOf(stake) = Sum(StakeOf(stake), num);
        Save();
    }

    static ref int StakeOf(Stake stake)
    {
        if (stake == Stake.Forge) return ref PlayerInfo.StakedIngots;
        return ref PlayerInfo.StakedInDungeon;
    }

    public static void AddMedal(int num, string source)
    {
        SetMedal(Sum(Medal, num));
        Report("get_items", "元气", source, num, Medal);
    }

    public static void SetMedal(int num)
    {
        Medal = num;
        Changed(Const.Event_CurrencyChange);
    }

    public static bool IsHaveMedal(int num) => Medal >= num;

    public static bool UseMedal(int num, string name)
    {
        if (!IsHaveMedal(num)) return false;
        SetMedal(Sum(Medal, -num));
        Report("cost_item", "元气", name, num, Medal);
        return true;
    }

    /// <summary>An amount after a gain or a loss: never negative, and full at the largest number instead of wrapping around.</summary>
    static int Sum(int held, int gain) => (int)Math.Clamp((long)held + gain, 0, int.MaxValue);
}

/// <summary>Where ingots are staked. What is settled or given back at one place leaves the other's alone.</summary>
public enum Stake { Forge, Dungeon }
