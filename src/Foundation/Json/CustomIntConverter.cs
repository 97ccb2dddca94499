/*
 * Lets an int member be read from a JSON number or from numeric text, by loading the whole value
 * as a token and converting its content under the invariant culture. Malformed text and other
 * kinds of token, such as objects, end in a JsonSerializationException.
 */
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Pellam;

/// <summary>Reads an integer from a number or a numeric text.</summary>
public sealed class CustomIntConverter : JsonConverter
{
    /// <summary>
    /// Leaves writing to the serializer, so WriteJson isn't reached through it.
    /// </summary>
    public override bool CanWrite => false;

    public override bool CanConvert(Type objectType) => objectType == typeof(int);

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        var value = JToken.Load(reader);
        if (value.Type is JTokenType.Null)
            return null;
        // The numbers 2.5 and 3.5 give 2 and 4, but the text "2.5" fails, since text must hold a
        // whole number.
        try
        {
            // Halves round to even.
            if (value.Type is JTokenType.Integer or JTokenType.Float or JTokenType.String)
                return Convert.ToInt32(((JValue)value).Value, CultureInfo.InvariantCulture);
        }
        catch (Exception exception) when (exception is FormatException or OverflowException)
        {
            throw new JsonSerializationException($"Not an integer: {value}", exception);
        }
        throw new JsonSerializationException($"Not an integer: {value}");
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
        throw new NotSupportedException();
}
