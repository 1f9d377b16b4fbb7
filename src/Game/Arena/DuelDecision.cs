using System.Numerics;

namespace Shanmen.Game.Arena;

/// <summary>
/// Decides a challenge before anything is shown. The soldiers are compared kind by kind, each kind won strengthens a side's
/// heroes, and those trade blows until one side is down. Whatever is even goes to the rival.
/// </summary>
public static class DuelDecision
{
    public const int HealthPerAttack = 4;

    const int PercentPerKind = 10;

    /// <summary>For the hero of each place, the places that he strikes first, second and third.</summary>
    static readonly int[][] targets = [[0, 1, 2], [1, 0, 2], [2, 1, 0]];

    /// <summary>A hero while the duel is decided.</summary>
    sealed class BattleStruct(BigInteger attack)
    {
        public readonly BigInteger attack = attack;
        public BigInteger hp = HealthPerAttack * attack;
        /// <summary>Damage taken in the exchange that is on.</summary>
        public BigInteger harm;

        public bool Stands => hp > 0;
    }

    public static bool ChallengerWins(ArenaBattleData player, ArenaBattleData rival)
    {
        var won = player.soldierInfo.Count(kind => WinsKind(kind.ID));
        var contested = player.soldierInfo.UnionBy(rival.soldierInfo, static kind => kind.ID).Count();
        return ChallengerWins(GetHeroAttack(player, won), GetHeroAttack(rival, contested - won));

        bool WinsKind(int id) => GetSoldierBattle(id, rival) is not { } other || GetSoldierBattle(id, player) > other;
    }

    /// <summary>The heroes' part, from their attack values in the order of their places.</summary>
    public static bool ChallengerWins(IEnumerable<BigInteger> playerAttacks, IEnumerable<BigInteger> rivalAttacks)
    {
        var player = Side(playerAttacks);
        var rival = Side(rivalAttacks);
        while (true)
        {
            Distribution(player, rival);
            Distribution(rival, player);
            foreach (var hero in player.Concat(rival))
            {
                hero.hp -= hero.harm;
                hero.harm = 0;
            }
            if (!player.Any(static hero => hero.Stands)) return false;
            if (!rival.Any(static hero => hero.Stands)) return true;
        }
    }

    /// <summary>The attack of each hero, once his side's soldiers have won so many kinds.</summary>
    public static List<BigInteger> GetHeroAttack(ArenaBattleData data, int count) => data.heroInfoItems.ConvertAll(hero =>
    {
        var attack = StaticData.GetHeroInfoSetStarInRank(hero.heroID, hero.Grade, hero.starLevel).attack;
        return attack * (100 + PercentPerKind * count) / 100;
    });

    /// <summary>The battle power of a kind; none when the side lacks it.</summary>
    static BigInteger? GetSoldierBattle(int id, ArenaBattleData data) =>
        data.soldierInfo.FindIndex(kind => kind.ID == id) is >= 0 and var place ? BigInteger.Parse(data.soldierBattle[place]) : null;

    /// <summary>An empty place is a hero who is down from the beginning.</summary>
    static BattleStruct[] Side(IEnumerable<BigInteger> attacks) =>
        [.. Enumerable.Range(0, LineUps.Places).Select(place => new BattleStruct(attacks.ElementAtOrDefault(place)))];

    /// <summary>Each attacker who stands strikes the first of his targets who does.</summary>
    static void Distribution(BattleStruct[] attackers, BattleStruct[] defenders)
    {
        foreach (var (place, hero) in attackers.Index())
        {
            if (!hero.Stands) continue;
            var target = targets[place].Select(other => defenders[other]).FirstOrDefault(static other => other.Stands);
            target?.harm += hero.attack;
        }
    }
}
