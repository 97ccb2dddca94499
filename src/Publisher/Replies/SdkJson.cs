using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ZorvSDK.Core;

/// <summary>
/// Strict JSON reading: a value of another kind throws a <see cref="JsonException"/>. Its message names the member and
/// never quotes the value, which may be a secret.
/// </summary>
internal static class SdkJson
{
    // Its own, because the game's default settings rename members and leave out nulls.
    private static readonly JsonSerializer Serializer = JsonSerializer.Create();

    public static string Write(object? value)
    {
        using var text = new StringWriter(CultureInfo.InvariantCulture);
        Serializer.Serialize(text, value);
        return text.ToString();
    }

    /// <summary>Reads the members that the type has.</summary>
    public static T? To<T>(this JToken json) => json.ToObject<T>(Serializer);

    /// <summary>Texts that look like dates stay texts.</summary>
    public static JToken Parse(string json)
    {
        using var reader = new JsonTextReader(new StringReader(json)) { DateParseHandling = DateParseHandling.None };
        var value = JToken.ReadFrom(reader);
        return reader.Read() ? throw new JsonException("Text follows the JSON value") : value;
    }

    public static JObject ParseObject(string json) => Parse(json).AsObject();

    /// <returns>Null if the text is no JSON object.</returns>
    public static JObject? FindObject(string json)
    {
        try
        {
            return Parse(json) as JObject;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Treats a JSON null like a missing member.</summary>
    public static JToken? OrNull(this JToken? value) => value is { Type: not JTokenType.Null } ? value : null;

    public static JToken Require(this JObject json, string key) => json[key] ?? throw new JsonException($"'{key}' is missing");

    public static JObject AsObject(this JToken value) => (JObject)Expect(value, JTokenType.Object);

    public static string AsText(this JToken value) => (string)Expect(value, JTokenType.String)!;

    public static bool AsBool(this JToken value) => (bool)Expect(value, JTokenType.Boolean);

    public static int AsInt(this JToken value) => Expect(value, JTokenType.Integer).FindInt() ?? throw NoInt32(value);

    public static int AsIntFromText(this JToken value) => Expect(value, JTokenType.String).FindInt() ?? throw NoInt32(value);

    /// <returns>A JSON integer or the integer in a text; null for anything else.</returns>
    public static int? FindInt(this JToken value) =>
        value.Type is JTokenType.Integer or JTokenType.String
        && int.TryParse((string?)value, CultureInfo.InvariantCulture, out int number) ? number : null;

    /// <returns>Null unless the value is a text.</returns>
    public static string? FindText(this JToken? value) => value is { Type: JTokenType.String } ? (string?)value : null;

    private static JToken Expect(JToken value, JTokenType kind) =>
        value.Type == kind ? value : throw new JsonException($"'{value.Path}' is {value.Type}, not {kind}");

    private static JsonException NoInt32(JToken value) => new($"'{value.Path}' is no 32-bit integer");
}
