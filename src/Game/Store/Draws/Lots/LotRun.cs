namespace Shanmen.Game.Store;

/// <summary>A lot whose hero has been given.</summary>
/// <param name="IsRolled">A single lot that could have been anybody.</param>
/// <param name="Run">The lots that it is one of.</param>
public sealed record DrawnLot(GetHeroType Type, HeroInfo Hero, Gain Gain, bool IsRolled = false, LotRun? Run = null)
{
    public static DrawnLot Give(GetHeroType type, int heroID) => new(type, StaticData.GetInfo<HeroInfo>(heroID)!, Goods.GiveHero(heroID));

    public int Cost { get; init; }

    public Goods Goods => new(GoodsKind.Hero, 1, Hero.ID);
}

/// <summary>Walks through several lots that the record holds.</summary>
public sealed class LotRun
{
    readonly List<DrawnLot> drawn = [];

    /// <summary>Gives the next hero; none when all are given.</summary>
    public DrawnLot? Next()
    {
        if (PendingDraws.TakeHero() is not { } hero) return null;
        drawn.Add(DrawnLot.Give(GetHeroType.yingxiong, hero) with { Run = this });
        return drawn[^1];
    }

    /// <summary>Gives the rest and returns the whole run. A hero who was new when it began is marked new in each of his lots.</summary>
    public IReadOnlyList<DrawnLot> Finish()
    {
        while (Next() is not null) { }
        return [.. drawn.Zip(GameData.PlayerInfo.NormalGetHeroTenListNewHero, (lot, isNew) => isNew ? lot with { Gain = Gain.New } : lot)];
    }
}
