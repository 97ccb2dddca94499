/*
 * Turns battle data into JSON and back with one set of settings, used among others for snapshots
 * and for cloning commands. Commands take their own path when read: CommandReader creates the
 * right class, then fills it from the buffered object. Writing them uses the ordinary
 * serialization.
 */
using Brask.Pellam;
using Newtonsoft.Json.Linq;

namespace Brask.Simulation;

/// <summary>The battle's JSON settings: nulls and reference loops are not written.</summary>
public static class SimJson
{
    private static readonly JsonSerializerSettings settings = new()
    {
        NullValueHandling = NullValueHandling.Ignore,
        ReferenceLoopHandling = ReferenceLoopHandling.Ignore,
        // Heroes and talismans are positional: their gaps stay.
        ContractResolver = new NullEntryResolver(typeof(SimSystemCommand)),
        Converters = { new CommandReader() },
    };

    public static string Write(object value) => JsonConvert.SerializeObject(value, settings);

    public static T? Read<T>(string json) => JsonConvert.DeserializeObject<T>(json, settings);

    public static object? Read(string json, Type type) => JsonConvert.DeserializeObject(json, type, settings);

    /// <summary>
    /// Members that are missing or null in the JSON keep the value they have in the target.
    /// </summary>
    public static void Fill(object target, string json) => JsonConvert.PopulateObject(json, target, settings);

    /// <summary>Deserializes recorded commands. Only classes in the command table can be instantiated.</summary>
    private sealed class CommandReader : JsonConverter<SimSystemCommand>
    {
        /// <summary>
        /// Makes the serializer write commands as it does other objects, without calling WriteJson.
        /// </summary>
        public override bool CanWrite => false;

        public override SimSystemCommand? ReadJson(JsonReader reader, Type objectType,
            SimSystemCommand? existingValue, bool hasExistingValue, JsonSerializer serializer)
        {
            if (reader.TokenType == JsonToken.Null)
                return null;
            try
            {
                // The whole object is buffered because the class must be known before its members
                // can be filled, wherever type_name stands in it.
                var record = JObject.Load(reader);
                // A list of commands asks for the base class, so the recorded name picks the type.
                // CloneCommand asks for a concrete class, which is created directly, even through
                // a non-public constructor.
                var command = objectType == typeof(SimSystemCommand)
                    ? SimCommandTable.Create((string?)record["type_name"])
                    : (SimSystemCommand)Activator.CreateInstance(objectType, true)!;
                using var content = record.CreateReader();
                // Use a separate serializer: the calling one would rethrow the first exception it saw.
                JsonSerializer.Create(settings).Populate(content, command);
                return command;
            }
            catch (Exception failure) when (failure is ArgumentException or ArithmeticException or InvalidCastException or FormatException)
            {
                // Callers then need to expect only JSON exceptions: reading a snapshot, for
                // example, treats a JsonException as unreadable data.
                throw new JsonSerializationException($"The command at '{reader.Path}' is malformed: {failure.Message}", failure);
            }
        }

        public override void WriteJson(JsonWriter writer, SimSystemCommand? value, JsonSerializer serializer) =>
            throw new NotSupportedException();
    }
}
