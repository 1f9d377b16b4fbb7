using System.Numerics;

namespace Shanmen.Game.Store;

/// <summary>The gold of some hours of play, as it is offered at one moment.</summary>
public sealed record CoinTicket(ShopList_Ticket Row)
{
    public const int FreeADay = 5;

    public static int FreeLeft => FreeADay - GameData.FreeTickets.Value;

    public int Hours { get; } = HoursIn(Row.Name);

    public BigInteger Gold { get; } = Goods.GetGold(HoursIn(Row.Name));

    public bool IsFree { get; } = Row.VideoGetCount > 0 && FreeLeft > 0;

    public string Icon => "StorePanel/" + Row.icon;

    /// <summary>The table has the hours only in a ticket's name, before "小时".</summary>
    static int HoursIn(string name) => Tools.ToInt(name.Split('小')[0]);
}
