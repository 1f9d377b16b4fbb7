using System.Text.Json;
using System.Text.Json.Serialization;

namespace Shanmen.Game;

/// <summary>
/// How records are written as JSON: field by field under their names. Unknown names are passed over, missing ones keep their defaults.
/// </summary>
public static class RecordJson
{
    public static readonly JsonSerializerOptions Options = MakeOptions();

    static JsonSerializerOptions MakeOptions()
    {
        // NaN and infinity must not keep the rest from being saved.
        var options = new JsonSerializerOptions
        {
            IncludeFields = true, NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        };
        options.MakeReadOnly(populateMissingResolver: true);
        return options;
    }
}
