using System.Numerics;
using Shanmen.Game.Balance;

namespace Shanmen.Game.Tests;

/// <summary>Gold goes into new workshops, and into the grades that are worth it most.</summary>
sealed class Workshops(Newcomer newcomer)
{
    /// <summary>Seconds between two looks at his gold, between two quick taps, and over which he judges his income.</summary>
    const double BetweenLooks = 2, QuickTap = 0.1, Memory = 30;

    /// <summary>For more grades than these he holds the button down.</summary>
    const int MostTaps = 12;

    double looked, income;
    BigInteger goldLeft;

    static PlayerInfo Player => GameData.PlayerInfo;
    static BigInteger Gold => Tools.ToBigNum(Player.Gold);
    Hands Hands => newcomer.Hands;

    /// <summary>True when he has bought something.</summary>
    public bool Shop()
    {
        var seconds = newcomer.Calendar.Played - looked;
        if (seconds < BetweenLooks || !UIMainPanel.IsBattleFree) return false;
        income += ((double)BigInteger.Max(0, Gold - goldLeft) / seconds - income) * Math.Min(1, seconds / Memory);
        var hasBought = Buy();
        looked = newcomer.Calendar.Played;
        goldLeft = Gold;
        return hasBought;
    }

    bool Buy()
    {
        var lines = PlantManage.Instance!.plantItemList;
        if (lines.FirstOrDefault(static line => line.isLock && line.unlock.Active) is { } closed)
        {
            var price = StaticData.GetSoldierPrice(closed.plantId, 0, true);
            if (Gold >= price) return Hands.Tap(closed.unlock.Node);
            if ((double)(price - Gold) < income * AveragePlayer.Saving) return false;
        }
        var wanted = Plan().FindAll(static kind => kind.Grade > Player.SoldierList[kind.ID].Grade);
        foreach (var kind in wanted) Raise(lines[kind.ID - 1], kind.Grade);
        return wanted.Count > 0;
    }

    /// <summary>The grades that his gold will reach.</summary>
    static List<PlantInfo> Plan()
    {
        var gold = Gold;
        var kinds = Player.SoldierList.Values.Select(static kind => new PlantInfo { ID = kind.ID, Grade = kind.Grade }).ToList();
        if (kinds.TrueForAll(kind => StaticData.GetSoldierPrice(kind.ID, kind.Grade, false) > gold)) return kinds;
        var known = new Dictionary<(int, int), SoldierGradeInfo>();
        while (Bargain.Best(kinds, gold, ValuesOf) is { } best) gold -= ValuesOf(best.ID, best.Grade++).price;
        return kinds;

        SoldierGradeInfo ValuesOf(int kind, int grade) =>
            known.TryGetValue((kind, grade), out var values) ? values : known[(kind, grade)] = StaticData.GetSoldierGradeInfo(kind, grade);
    }

    void Raise(PlantItem line, int grade)
    {
        int Missing() => grade - Player.SoldierList[line.plantId].Grade;
        for (var missing = int.MaxValue; Missing() > 0 && Missing() < missing;)
        {
            missing = Missing();
            // The steps of a hold grow, so he lets go well before he is there.
            if (missing > MostTaps) Hands.Hold(line.upgrade.Node, () => Missing() > missing / 3);
            else Hands.Tap(line.upgrade.Node, QuickTap);
            Hands.Settle();
        }
    }
}
