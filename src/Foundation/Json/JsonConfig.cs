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
    /// From now on a null in the text leaves a member as it is, and neither nulls nor loops are written.
    /// Runs before anything reads JSON.
    /// </summary>
    public static void Initialize() => JsonConvert.DefaultSettings = defaults;

    /// <summary>
    /// How records travel to and from the game server: members in camel case, dictionary keys unchanged,
    /// enumerations by name.
    /// </summary>
    public static JsonSerializerSettings ServerRecords() => new()
    {
        ContractResolver = CamelCaseExceptDictionaryKeysResolver.Instance,
        Converters = { new StringEnumConverter() },
        ReferenceLoopHandling = ReferenceLoopHandling.Ignore,
    };
}
