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
/// <param name="onlyKey">The key of the game that the server runs in; none where it serves any game.</param>
sealed class Methods(IEndpointRouteBuilder routes, Storage storage, ILogger log, string? onlyKey)
{
    /// <summary>Bytes; a long game's record takes a few hundred thousand.</summary>
    public const int LargestBody = 4 << 20;

    const int ShortestKey = 32, LongestKey = 256;

    /// <summary>Stands for the owner of a server inside a game.</summary>
    public static byte[] KeyOfOwnGame => [0];

    /// <summary>An answer that says only how it went: 0 is well.</summary>
    public static JsonObject Code(int code) => new() { ["code"] = code };

    /// <summary>A good answer. What it carries is JSON text inside its JSON.</summary>
    public static JsonObject Data(JsonNode data) => new() { ["code"] = 0, ["data"] = data.ToJsonString() };

    /// <summary>Adds a method. What it changes is kept only if it ends well, so a refused request changes nothing.</summary>
    /// <param name="failsWith">The code that tells of any failure, in place of an HTTP error.</param>
    public void Add(string path, Func<Call, JsonObject> answer, int? failsWith = null) => routes.MapPost(path, async context =>
    {
        JsonObject result;
        try
        {
            var key = KeyOf(context.Request);
            var call = new Call(await ReadBody(context.Request), key, storage, isOwnGame: onlyKey is not null);
            result = await storage.InOne(() => answer(call));
        }
        catch (TooManyPlayersException refused)
        {
            // The game shows this code to the player.
            result = new JsonObject { ["code"] = failsWith ?? 120, ["player_id"] = refused.Player };
        }
        catch (RefusedException refused) { result = Failure(refused.Status, refused.Message); }
        catch (BadHttpRequestException broken) { result = Failure(broken.StatusCode, broken.Message); }
        catch (Exception failure) when (failure is SqliteException or IOException or UnauthorizedAccessException)
        {
            log.LogError("{Path}: {Failure}", path, failure.Message);
            result = Failure(StatusCodes.Status503ServiceUnavailable, "The database can't be used.");
        }
        context.Response.ContentType = "application/json; charset=utf-8";
        await context.Response.WriteAsync(result.ToJsonString());

        JsonObject Failure(int status, string reason)
        {
            if (failsWith is null) context.Response.StatusCode = status;
            return new JsonObject { ["code"] = failsWith ?? status, ["msg"] = reason };
        }
    });

    /// <summary>Whose game asks. A server inside a game has one owner, who stays the same whatever key he comes with next time.</summary>
    byte[] KeyOf(HttpRequest request)
    {
        var key = request.Headers[GameServer.KeyHeader].ToString();
        if (key.Length is < ShortestKey or > LongestKey)
            throw new RefusedException(StatusCodes.Status401Unauthorized, $"The header {GameServer.KeyHeader} is missing.");
        if (onlyKey is null) return Hash(key);
        if (CryptographicOperations.FixedTimeEquals(Hash(key), Hash(onlyKey))) return KeyOfOwnGame;
        throw new RefusedException(StatusCodes.Status401Unauthorized, "This server is another game's own.");

        static byte[] Hash(string text) => SHA256.HashData(Encoding.UTF8.GetBytes(text));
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
            // Nodes decode their texts only when asked: broken Unicode would show in the middle of the work.
            for (var reader = new Utf8JsonReader(json); reader.Read();)
                if (reader.TokenType is JsonTokenType.String or JsonTokenType.PropertyName) reader.GetString();
            if (JsonNode.Parse(json, documentOptions: new() { AllowDuplicateProperties = false }) is JsonObject value) return value;
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException) { }
        throw new RefusedException(StatusCodes.Status400BadRequest, "This is no JSON object.");
    }

    /// <inheritdoc cref="ToObject(ReadOnlySpan{byte})"/>
    public static JsonObject ToObject(string json) => ToObject(Encoding.UTF8.GetBytes(json));
}
