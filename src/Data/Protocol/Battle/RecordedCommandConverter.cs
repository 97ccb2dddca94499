/*
 * Loads a command as a whole JSON object, passes its text to SimJson and wraps a JSON failure in
 * an exception that names the command's type.
 */
using Brask.Simulation;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask;

/// <summary>Reads a command of a replay by its "type_name". Only the classes of <see cref="SimCommandTable"/> are created.</summary>
public sealed class RecordedCommandConverter : JsonConverter<SimSystemCommand>
{
    /// <summary>
    /// Makes the serializer write commands in its default way, so WriteJson isn't reached through
    /// it.
    /// </summary>
    public override bool CanWrite => false;

    public override SimSystemCommand? ReadJson(
        JsonReader reader, Type objectType, SimSystemCommand? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        // A null has to be caught here, because JObject.Load accepts only an object.
        if (reader.TokenType == JsonToken.Null)
            return null;
        var record = JObject.Load(reader);
        // Dropped so that a class name in the text plays no part in choosing the command's class.
        record.Remove("$type");
        try
        {
            return SimJson.Read<SimSystemCommand>(record.ToString(Formatting.None));
        }
        catch (JsonException failure)
        {
            throw new JsonSerializationException($"Couldn't deserialize SimSystemCommand! Type={record["type_name"]}", failure);
        }
    }

    public override void WriteJson(JsonWriter writer, SimSystemCommand? value, JsonSerializer serializer) =>
        throw new NotSupportedException();
}
