using System.Numerics;

namespace Shanmen.Game;

/// <summary>A picture from elsewhere, such as a player's portrait. It fills its rectangle and is cut to it.</summary>
public sealed class Photo : Graphic
{
    /// <summary>The address from which the picture came, or is coming.</summary>
    string asked = "";

    public KeptImage? Picture { get; set; }

    /// <summary>Fetches the picture once. Until it is there, without an address, or if it can't be had, what lies beneath shows.</summary>
    public void Load(string? address)
    {
        address ??= "";
        if (address == asked) return;
        asked = address;
        Picture = null;
        if (!Uri.TryCreate(address, UriKind.Absolute, out var url) || url.Scheme is not ("http" or "https")) return;
        HttpTool.Instance?.LoadImage(address, picture =>
        {
            // A list entry may have been filled for another player by now.
            if (!Alive || address != asked) return;
            if (picture is null) asked = "";
            else Picture = new KeptImage(picture);
        });
    }

    public override void Draw(Painter painter)
    {
        if (Picture is null) return;
        var room = Node.Size;
        var whole = new Vector2(Picture.Width, Picture.Height);
        var size = whole * Math.Max(room.X / whole.X, room.Y / whole.Y);
        painter.DrawImage(Picture, Node.Corner + (room - size) / 2, size, Color);
    }
}
