using System.Text.Json;
using System.Text.Json.Serialization;

namespace Shanmen.Game;

/// <summary>
/// How records are written as JSON: field by field under their names. Unknown names are passed over, missing ones keep their defaults.
/// </summary>
public static class RecordJson
{
    public static readonly JsonSerializerOptions Options = MakeOptions();

    /// <summary>
    /// Makes the first save and load as quick as later ones. It takes a while itself, so it runs in the background while the game starts.
    /// </summary>
    public static void WarmUp() =>
        JsonSerializer.Deserialize<PlayerInfo>(JsonSerializer.SerializeToUtf8Bytes(new PlayerInfo(), Options), Options);

    static JsonSerializerOptions MakeOptions()
    {
        // A number that went astray may not keep the rest from being saved.
        var options = new JsonSerializerOptions { IncludeFields = true, NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals };
        options.MakeReadOnly(populateMissingResolver: true);
        return options;
    }
}
