using System.Numerics;

namespace Shanmen.Game.Heroes;

/// <summary>A hero of the tables as the player has him. One who isn't owned counts as of the first level, with one star.</summary>
public readonly record struct KnownHero(HeroInfo Row)
{
    public static KnownHero Of(int id) => new(StaticData.GetInfo<HeroInfo>(id) ?? throw new ArgumentException($"There is no hero {id}."));

    public static IEnumerable<KnownHero> All => StaticData.Rows<HeroInfo>().Select(static row => new KnownHero(row));

    public int ID => Row.ID;

    HeroInfoItem? Record => GameData.PlayerInfo.HeroListInfo.TryGet(ID);

    public bool IsOwned => Record is not null;

    public int Level => Record?.Grade ?? 1;

    public int Stars => Record?.starLevel ?? 1;

    public bool HasAllStars => Stars >= HeroInfo.MostStars;

    /// <summary>He needs another star before another level.</summary>
    public bool IsAtLevelCap => IsOwned && LevelCap > 0 && Level >= LevelCap;

    int LevelCap => StaticData.GetHeroMaxLevel(ID, 0);

    public bool IsInLineUp => GameData.PlayerInfo.nowHeroID.Contains(ID);

    public HeroLook Look => IsOwned ? HeroLook.Plain : HeroLook.Locked;

    public HeroInfoAllType Values => ValuesWith(Stars);

    public HeroInfoAllType ValuesWith(int stars) => StaticData.GetHeroInfoSetStar(ID, Level, stars);

    public BigInteger PowerWith(int stars) => StaticData.GetHeroBattle(GameData.PlayerInfo.SoldierList.Values, ID, Level, stars);
}
