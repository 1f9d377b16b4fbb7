namespace Shanmen.Game.Soldiers;

/// <summary>All weapons of a kind of soldier, or all its head gear, owned or not.</summary>
public sealed class SoldierGearPage : SoldierPage
{
    [Node] ItemList<SoldierEquipItem> entries;
    GearPiece[] pieces = [];

    public bool IsArms { get; set; }

    public ItemList<SoldierEquipItem> Entries => entries;

    /// <summary>Some piece hasn't been looked at yet.</summary>
    public bool HasNews => pieces.Any(static piece => piece.IsNew);

    public override void Fill(OccupationInfo kind)
    {
        pieces = [.. GearPiece.OfKind(kind.SoldierID, IsArms)];
        entries.Fill(pieces, (entry, piece) =>
        {
            entry.Fill(piece);
            entry.Tapped = () => Choose(piece);
        });
        var owned = Array.FindAll(pieces, static piece => piece.IsOwned);
        bonuses.Fill(GearPiece.Totals(owned), static (entry, value) => entry.Fill(value.Icon, value.Title, value.Text));
        if (owned is [.., var last]) quality.ShowQuality(last.Quality);
        else quality.Text = "无";
    }

    void Choose(GearPiece chosen)
    {
        if (!chosen.IsOwned) return;
        AudioManager.Play("button");
        quality.ShowQuality(chosen.Quality);
        chosen.MarkSeen();
        foreach (var (entry, piece) in entries.Zip(pieces)) entry.Fill(piece, isChosen: piece == chosen);
    }
}
