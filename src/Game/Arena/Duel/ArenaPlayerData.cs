using System.Numerics;

namespace Shanmen.Game.Arena;

/// <summary>The side that wins a lane or the duel. Left is the player, right his rival.</summary>
public enum WinnerCamp
{
    None,
    Left,
    Right,
}

/// <summary>The side that somebody fights for.</summary>
public enum CompeteCamp
{
    Left,
    Right,
}

/// <param name="attackValue">Decides the lane, and is the damage of each blow.</param>
/// <param name="skinId">0 for the kind's plain look.</param>
public readonly record struct ArenaSoldierData(int id, BigInteger attackValue, string power, int skinId);

/// <param name="tier">His place in the line-up, from 1.</param>
public readonly record struct ArenaHeroData(int id, BigInteger attackValue, BigInteger hp, int tier, int star, string power, int level);

/// <summary>One side of a duel.</summary>
/// <param name="level">His rank.</param>
public sealed record ArenaPlayerData(string name, int level, string? sprite)
{
    /// <summary>Where a picture of his own lies, which then covers the sprite.</summary>
    public string HeadAddress { get; init; } = "";

    public List<ArenaHeroData> arenaHeroDatas { get; } = [];
    public List<ArenaSoldierData> arenaSoldierDatas { get; } = [];

    public void AddHero(ArenaHeroData hero) => arenaHeroDatas.Add(hero);

    public void AddSoldier(ArenaSoldierData soldier) => arenaSoldierDatas.Add(soldier);
}
