namespace Shanmen.Game.Soldiers;

/// <summary>The machine that supplies stones, or the one that merges them: one view of both tables and both levels in the record.</summary>
public readonly record struct ForgeMachine(bool IsMerger)
{
    public static ForgeMachine Maker => new(IsMerger: false);

    public static ForgeMachine Merger => new(IsMerger: true);

    /// <summary>What it does with stones.</summary>
    public string Work => IsMerger ? "合成" : "供给";

    public int Level => IsMerger ? GameData.PlayerInfo.AutoComLevel : GameData.PlayerInfo.AutoStoneLevel;

    public bool IsAtHighest => Level >= (IsMerger ? StaticData.Rows<Mineral_Merge>().Length : StaticData.Rows<Mineral_Produce>().Length);

    /// <summary>Seconds between two runs.</summary>
    public float Interval => IntervalAt(Level);

    public float NextInterval => IntervalAt(Level + 1);

    /// <summary>Ingots for the next level.</summary>
    public int Price => IsMerger ? StaticData.GetAutoComTime(Level)!.UpUsr : StaticData.GetAutoCreateTime(Level)!.UpUsr;

    /// <summary>Buys the next level. False, and the player is told why, where there is none or he can't pay.</summary>
    public bool Upgrade()
    {
        if (IsAtHighest)
        {
            UIStoreTipsPop.Say("已满级");
            return false;
        }
        if (!GameData.UseDiamond(Price, CostDiamondMethod.Forge)) return false;
        if (IsMerger) GameData.AutoComStoneTimeChange(1);
        else GameData.AutoCreateStoneTimeChange(1);
        return true;
    }

    float IntervalAt(int level) => IsMerger ? StaticData.GetAutoComTime(level)!.Time : StaticData.GetAutoCreateTime(level)!.Time;
}
