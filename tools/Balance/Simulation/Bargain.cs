using System.Numerics;

namespace Shanmen.Game.Balance;

/// <summary>What somebody buys who compares prices.</summary>
static class Bargain
{
    /// <summary>Damage a second of all soldiers of a kind that can be on the field at once.</summary>
    public static double Harm(int kind, SoldierGradeInfo soldier) =>
        (double)soldier.attack / soldier.attackSpeed * StaticData.GetInfo<OccupationInfo>(kind)!.Hunger / soldier.productionTime;

    /// <summary>
    /// The kind whose next grade brings the most damage for its gold, among those that can be paid; the next doubling counts on
    /// the way to it.
    /// </summary>
    /// <param name="valuesOf">The values of a kind at a grade.</param>
    public static PlantInfo? Best(IEnumerable<PlantInfo> soldiers, BigInteger gold, Func<int, int, SoldierGradeInfo> valuesOf)
    {
        PlantInfo? best = null;
        var bestWorth = 0.0;
        foreach (var soldier in soldiers)
        {
            var now = valuesOf(soldier.ID, soldier.Grade);
            if (now.price > gold) continue;
            var doubling = soldier.Grade < 10 ? 10 : soldier.Grade / 25 * 25 + 25;
            var steps = doubling - soldier.Grade;
            // Prices grow by a tenth a grade.
            var way = (double)now.price * (Math.Pow(1.11, steps) - 1) / 0.11;
            var harm = Harm(soldier.ID, now);
            var worth = Math.Max((HarmAt(soldier.Grade + 1) - harm) / (double)now.price, (HarmAt(doubling) - harm) / way);
            if (worth > bestWorth)
            {
                best = soldier;
                bestWorth = worth;
            }

            double HarmAt(int grade) => Harm(soldier.ID, valuesOf(soldier.ID, grade));
        }
        return best;
    }
}
