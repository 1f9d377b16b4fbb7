using System.Text.Json.Nodes;

namespace Shanmen.Server;

/// <summary>A player is a game's key and an id together, so that any number of games may call theirs the same.</summary>
/// <param name="Number">What the tables know him by.</param>
/// <param name="Id">What his own game calls him. No other game learns it.</param>
sealed record Player(long Number, string Id);

/// <summary>One request: the fields that came with it, and whose game sent it.</summary>
sealed class Call(JsonObject body, byte[] key, Storage storage, bool isOwnGame)
{
    const int LongestName = 64, PlayersOfKey = 16;

    /// <summary>Stands for the game that sent the request.</summary>
    public byte[] Key => key;

    public string Text(string field, int longest = LongestName) =>
        TextIfAny(field) is { } text && text.Length <= longest
            ? text : throw Bad($"\"{field}\" is no text of at most {longest} characters.");

    public string? TextIfAny(string field) => body[field] is JsonValue value && value.TryGetValue<string>(out var text) ? text : null;

    public int Number(string field, int least) =>
        body[field] is JsonValue value && value.TryGetValue<int>(out var number) && number >= least ? number
            : throw Bad($"\"{field}\" is no whole number of at least {least}.");

    /// <summary>The player that the request is about.</summary>
    public Player Player() => Text("player_id") is { Length: > 0 } id ? Player(id) : throw Bad("\"player_id\" is empty.");

    /// <summary>This game's player of that id, who is entered when he is new.</summary>
    public Player Player(string id)
    {
        if (storage.Number("SELECT number FROM players WHERE key = $0 AND id = $1", key, id) is { } known) return new(known, id);
        if (!isOwnGame && storage.Number("SELECT count(*) FROM players WHERE key = $0", key) >= PlayersOfKey)
            throw new TooManyPlayersException(id);
        return new(storage.Number("INSERT INTO players (key, id) VALUES ($0, $1) RETURNING number", key, id)!.Value, id);
    }

    public static RefusedException Bad(string reason) => new(StatusCodes.Status400BadRequest, reason);
}

sealed class TooManyPlayersException(string player) : Exception("The game has as many players as one may have.")
{
    public string Player { get; } = player;
}
