/*
 * Turns a JSON object into the payload class that BasePayload holds for its type number. The class
 * must have been registered, or constructed once, before such a message is read. Failures are
 * logged and rethrown as one exception type, so a caller has a single one to catch.
 */
using Brask.Pellam;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Client.Model;

/// <summary>Deserializes a payload as the class registered for its type number.</summary>
public class MessagePayloadConverter<TPayload, TEnum> : JsonConverter
    where TPayload : BasePayload<TPayload, TEnum>
    where TEnum : struct, Enum
{
    public override bool CanWrite => false;

    public override bool CanConvert(Type objectType) => typeof(TPayload).IsAssignableFrom(objectType);

    /// <exception cref="UnreadableEntryException">This version of the game doesn't know such payloads.</exception>
    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        // Declared outside the try so that the error can name it; it is still the default if
        // reading the number failed.
        TEnum type = default;
        try
        {
            var payload = JObject.Load(reader);
            // Undefined numbers pass this conversion and fail at the lookup in the next step.
            type = (TEnum)Enum.ToObject(typeof(TEnum), payload.Value<int?>("type") ?? throw new JsonSerializationException("The type is missing"));
            // A default serializer is used because a converter added to the caller's own would be
            // chosen again for the concrete class and recurse.
            return payload.ToObject(BasePayload<TPayload, TEnum>.GetTypeFromEnum(type), JsonSerializer.CreateDefault());
        }
        catch (Exception failure)
        {
            LogManager.LogError(failure);
            throw new UnreadableEntryException($"Invalid Payload: {type}", failure);
        }
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
        throw new NotImplementedException("not implemented");
}
