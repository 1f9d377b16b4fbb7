namespace Shanmen.Game;

/// <summary>What a gift pack with changing contents holds now.</summary>
public sealed class LibaoRefreshInfo
{
    /// <summary>The last change; 0 asks for a new one.</summary>
    public long Time;
    /// <summary>The hero or kind of soldier that it is for.</summary>
    public int BodyId;
    /// <summary>The <see cref="ShopLibaoGoods"/>.</summary>
    [RowOf<ShopLibaoGoods>(OrZero = true)] public int GoodsID;
}

/// <summary>A tier of the rewards for what was paid in all.</summary>
public sealed class ShouChongGetInfo
{
    /// <summary>Claims made.</summary>
    public int count;
    public long unlockTime;
}

/// <summary>Boxes or lots of one kind that wait to be opened.</summary>
public sealed record WaitingDraw
{
    /// <summary>One of the two is set.</summary>
    public BoxGetType? Box;
    public GetHeroType? Hero;
    [Modest(1)] public int Count;
    public BoxSourceType Source;

    public Goods ToGoods() => Box is { } box ? Goods.Boxes(box, Count) : new(GoodsKind.HeroDraw, Count, (int)Hero.GetValueOrDefault());
}
