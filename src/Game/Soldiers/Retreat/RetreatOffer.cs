using System.Numerics;

namespace Shanmen.Game.Soldiers;

/// <summary>The three ways to cultivate. Focused cultivation is the one that leaves the levels alone.</summary>
public enum TraimType { LowOrder, FixLian, AdvancedPractice }

/// <summary>What the player will get for a retreat, before the bonuses of heroes and bonds.</summary>
public sealed record RetreatOffer(TraimType Kind, BigInteger Gold, int Medals)
{
    /// <summary>What his battle level is worth.</summary>
    public static RetreatOffer Now(TraimType kind)
    {
        var (gold, medals) = RetreatRewards.Offer(GameData.PlayerInfo.Level);
        return new(kind, gold, medals);
    }

    public bool Resets => Kind != TraimType.FixLian;

    bool IsAdvanced => Kind == TraimType.AdvancedPractice;

    /// <summary>The medals that he is promised.</summary>
    public int MedalsShown => IsAdvanced ? RetreatRewards.AdvancedMedalsShown(Medals) : Medals;

    /// <summary>Pays it. Answers the medals that the result shows: the retreat's own, and what an advanced one adds.</summary>
    public (int Medals, int Extra) Pay()
    {
        var source = Kind switch { TraimType.LowOrder => "低阶修炼", TraimType.FixLian => "潜心修炼", _ => "高阶修炼" };
        var paid = RetreatRewards.Paid(IsAdvanced ? RetreatRewards.AdvancedMedals(Medals) : Medals, IsAdvanced);
        GameData.RecordDayRewardCount(nameof(PlayerInfo.DayReward_Train));
        GameData.NowMissionCountAdd(NowMissionType.Train);
        GameData.AddGold(Gold, GetGoldPos.修练);
        GameData.AddMedal(paid.Total, source);
        ADManager.UMSengEvent("xl_mj", $"{source}{GameData.PlayerInfo.Level}");
        return (paid.Medals, paid.Extra);
    }
}
