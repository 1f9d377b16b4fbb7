namespace Shanmen.Game.Store;

/// <summary>The store's page of packs: the five heroes, then the gift packs.</summary>
public sealed class PacksTab : StoreSection
{
    [Node] ItemList<UILiBaoItem> libaoParent;

    protected override void Wake() => this.Listen(Refresh, Const.Event_Pay_LibaoGet);

    public override void Refresh() => libaoParent.Fill(GiftPack.LibaoRefresh(), (tile, pack) =>
    {
        tile.Node.Name = $"pack{pack.ID}";
        tile.Fill(pack, timeIsUp: Refresh);
    });
}
