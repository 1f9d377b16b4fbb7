using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Shanmen.Server;

/// <summary>The request can't be answered: the status tells the client, nothing has changed.</summary>
sealed class RefusedException(int status, string reason) : Exception(reason)
{
    public int Status { get; } = status;
}

/// <summary>What every method of the server has in common: a JSON object comes in, one with a "code" goes out.</summary>
sealed class Methods(IEndpointRouteBuilder routes, Storage storage, ILogger log)
{
    /// <summary>Bytes; a long game's record takes a few hundred thousand.</summary>
    public const int LargestBody = 4 << 20;

    const int ShortestKey = 32, LongestKey = 256;

    /// <summary>
    /// Adds a method. What it changes is kept only if it ends well, so a refused request changes nothing.
    /// </summary>
    public void Add(string path, Func<Call, JsonObject> answer) => routes.MapPost(path, async context =>
    {
        JsonObject? result;
        try
        {
            var key = KeyOf(context.Request);
            var call = new Call(await ReadBody(context.Request), key, storage);
            result = storage.InOne(() => answer(call));
        }
        catch (ForeignPlayerException foreign)
        {
            // The game shows this code to the player.
            result = new JsonObject { ["code"] = 120, ["player_id"] = foreign.Player };
        }
        catch (RefusedException refused)
        {
            context.Response.StatusCode = refused.Status;
            result = new JsonObject { ["code"] = refused.Status, ["msg"] = refused.Message };
        }
        catch (SqliteException failure)
        {
            log.LogError(failure, "{Path}", path);
            context.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
            result = new JsonObject { ["code"] = StatusCodes.Status503ServiceUnavailable, ["msg"] = failure.Message };
        }
        context.Response.ContentType = "application/json; charset=utf-8";
        await context.Response.WriteAsync(result.ToJsonString());
    });

    static byte[] KeyOf(HttpRequest request)
    {
        var key = request.Headers[GameServer.KeyHeader].ToString();
        if (key.Length is < ShortestKey or > LongestKey) throw new RefusedException(StatusCodes.Status401Unauthorized, $"The header {GameServer.KeyHeader} is missing.");
        return SHA256.HashData(Encoding.UTF8.GetBytes(key));
    }

    static async Task<JsonObject> ReadBody(HttpRequest request)
    {
        using var body = new MemoryStream();
        var part = new byte[16 << 10];
        int read;
        while (body.Length <= LargestBody && (read = await request.Body.ReadAsync(part)) > 0) body.Write(part, 0, read);
        if (body.Length > LargestBody) throw new RefusedException(StatusCodes.Status413PayloadTooLarge, "The request is too large.");
        return ToObject(body.GetBuffer().AsSpan(0, (int)body.Length));
    }

    /// <summary>Refuses what is no JSON object.</summary>
    public static JsonObject ToObject(ReadOnlySpan<byte> json)
    {
        try
        {
            var value = JsonNode.Parse(json) as JsonObject;
            // Read lazily: a key that stands there twice would only show later.
            _ = value?.Count;
            if (value is not null) return value;
        }
        catch (Exception failure) when (failure is JsonException or ArgumentException) { }
        throw new RefusedException(StatusCodes.Status400BadRequest, "This is no JSON object.");
    }
}

/// <summary>One request: the fields that came with it, and whose game sent it.</summary>
sealed class Call(JsonObject body, byte[] key, Storage storage)
{
    const int LongestName = 64;

    /// <summary>Hash of the key that came with the request.</summary>
    public byte[] Key => key;

    public string Text(string field, int longest = LongestName) =>
        body[field] is JsonValue value && value.TryGetValue<string>(out var text) && text.Length <= longest ? text
            : throw new RefusedException(StatusCodes.Status400BadRequest, $"\"{field}\" is no text of at most {longest} characters.");

    public int Number(string field) =>
        body[field] is JsonValue value && value.TryGetValue<int>(out var number) ? number
            : throw new RefusedException(StatusCodes.Status400BadRequest, $"\"{field}\" is no whole number.");

    /// <summary>The player that the request is about. Refuses it when that player belongs to another game.</summary>
    public string Player()
    {
        var id = Text("player_id");
        if (id.Length == 0) throw new RefusedException(StatusCodes.Status400BadRequest, "\"player_id\" is empty.");
        Claim(id);
        return id;
    }

    /// <summary>Makes the player this game's own, or refuses the request when he is another one's.</summary>
    public void Claim(string id)
    {
        var owner = storage.Value<byte[]>("SELECT key FROM players WHERE id = $0", id);
        if (owner is null) storage.Run("INSERT INTO players (id, key) VALUES ($0, $1)", id, key);
        else if (!CryptographicOperations.FixedTimeEquals(owner, key)) throw new ForeignPlayerException(id);
    }
}

/// <summary>The player belongs to another game.</summary>
sealed class ForeignPlayerException(string player) : Exception("The player belongs to another game.")
{
    public string Player { get; } = player;
}
