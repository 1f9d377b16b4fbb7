using System.Globalization;
using System.Text;

namespace Shanmen.Server;

/// <summary>How a wish for a name went, by the codes that the game knows.</summary>
enum Naming { Given = 0, Unfit = 1, TooLong = 113, Taken = 114 }

/// <summary>The names under which players see each other.</summary>
sealed class Names(Storage storage, Rivals rivals)
{
    const int MostCharacters = 12;

    /// <summary>What a player is called until he has a name here.</summary>
    public static string Until(Player player) => $"游侠{player.Number}";

    public bool Has(Player player) => storage.Text("SELECT name FROM players WHERE number = $0", player.Number) is not null;

    public Naming Give(Player player, string wish)
    {
        var name = wish.Trim();
        if (name.EnumerateRunes().Count() > MostCharacters) return Naming.TooLong;
        if (name.Length == 0 || !name.EnumerateRunes().All(IsFit)) return Naming.Unfit;
        var capitals = name.ToUpperInvariant();
        var owner = storage.Number("SELECT number FROM players WHERE name_in_capitals = $0", capitals);
        if (rivals.HasName(name) || owner is not null && owner != player.Number) return Naming.Taken;
        storage.Run("UPDATE players SET name = $1, name_in_capitals = $2 WHERE number = $0", player.Number, name, capitals);
        return Naming.Given;
    }

    /// <summary>Others' games draw the text: it must not break their lines, hide something, or be read as a tag.</summary>
    public static bool IsFit(Rune character) => character.Value is not ('<' or '>') && Rune.GetUnicodeCategory(character)
        is not (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator);
}
