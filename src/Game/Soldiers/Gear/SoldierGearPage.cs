namespace Shanmen.Game.Soldiers;

/// <summary>All weapons of a kind of soldier, or all its head gear, owned or not.</summary>
public sealed class SoldierGearPage : SoldierPage
{
    [Node] ItemList<SoldierEquipItem> entries;
    GearPiece[] pieces = [];

    public bool IsArms { get; set; }

    public ItemList<SoldierEquipItem> Entries => entries;

    public override void Fill(OccupationInfo kind)
    {
        pieces = [.. GearPiece.OfKind(kind.SoldierID, IsArms)];
        entries.Fill(pieces, (entry, piece) =>
        {
            entry.Fill(piece);
            entry.Tapped = () => EqEvent(piece);
        });
        var owned = Array.FindAll(pieces, static piece => piece.IsOwned);
        ShowBonuses(GearPiece.Totals(owned).Select(static value => (value.Icon, value.Title, value.Text)));
        quality.ShowQuality(owned is [.., var last] ? last.Quality : 1);
    }

    void EqEvent(GearPiece chosen)
    {
        if (!chosen.IsOwned) return;
        AudioManager.Play("button");
        quality.ShowQuality(chosen.Quality);
        chosen.MarkSeen();
        foreach (var (entry, piece) in entries.Zip(pieces)) entry.Fill(piece, isChosen: piece == chosen);
    }
}
