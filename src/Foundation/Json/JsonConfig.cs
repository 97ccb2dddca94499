using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Brask.Pellam;

/// <summary>The rules by which the game reads and writes JSON.</summary>
public static class JsonConfig
{
    private static readonly NullEntryResolver resolver = new(typeof(object));

    private static readonly Func<JsonSerializerSettings> defaults = static () => new JsonSerializerSettings
    {
        ContractResolver = resolver,
        NullValueHandling = NullValueHandling.Ignore,
        ReferenceLoopHandling = ReferenceLoopHandling.Ignore,
    };

    /// <summary>
    /// Sets the defaults: nulls are ignored when reading, and neither nulls nor reference loops are written. Call it before
    /// any JSON is read.
    /// </summary>
    public static void Initialize() => JsonConvert.DefaultSettings = defaults;

    /// <summary>The settings for server traffic: camel-case members, unchanged dictionary keys and enums by name.</summary>
    public static JsonSerializerSettings ServerRecords() => new()
    {
        ContractResolver = CamelCaseExceptDictionaryKeysResolver.Instance,
        Converters = { new StringEnumConverter() },
        ReferenceLoopHandling = ReferenceLoopHandling.Ignore,
    };
}
