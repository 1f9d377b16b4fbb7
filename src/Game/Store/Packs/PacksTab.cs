namespace Shanmen.Game.Store;

/// <summary>The store's page of packs: the five heroes, then the gift packs.</summary>
public sealed class PacksTab : StoreSection
{
    [Node] ItemList<UILiBaoItem> libaoParent;

    protected override void Wake() => this.Listen(LibaoRefresh, Const.Event_Pay_LibaoGet);

    protected override void Enabled() => LibaoRefresh();

    public void LibaoRefresh() => libaoParent.Fill(GiftPack.SwichLibaoLockOrNo(), (tile, pack) =>
    {
        tile.Node.Name = $"pack{pack.ID}";
        tile.Init(pack, timeIsUp: LibaoRefresh);
    });
}
