/*
 * Lets a string member be read from JSON text or a number, by loading the value as a token and
 * choosing by its type. Numbers are formatted under the invariant culture, so the decimal
 * separator is a point on every machine.
 */
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Pellam;

/// <summary>Reads a text from a text or a number.</summary>
public sealed class CustomStringConverter : JsonConverter
{
    public override bool CanWrite => false;

    public override bool CanConvert(Type objectType) => objectType == typeof(string);

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        var value = JToken.Load(reader);
        // Fifteen significant digits hide binary rounding: 0.30000000000000004 becomes "0.3", and
        // 5.0 becomes "5". Booleans, objects and arrays are refused.
        return value.Type switch
        {
            JTokenType.Null => null,
            JTokenType.String => value.Value<string>(),
            JTokenType.Integer => Convert.ToString(((JValue)value).Value, CultureInfo.InvariantCulture),
            JTokenType.Float => value.Value<double>().ToString("G15", CultureInfo.InvariantCulture),
            _ => throw new JsonSerializationException($"Neither text nor number: {value}"),
        };
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
        throw new NotSupportedException();
}
