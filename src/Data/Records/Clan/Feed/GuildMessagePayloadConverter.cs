using Brask.Pellam;
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>Reads a payload that this version doesn't know as <see cref="InvalidPayload"/>, so the answer around it stays readable.</summary>
public sealed class GuildMessagePayloadConverter : MessagePayloadConverter<GuildFeedItemPayload, GuildFeedItemPayloadType>
{
    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        try
        {
            return base.ReadJson(reader, objectType, existingValue, serializer);
        }
        catch (UnreadableEntryException)
        {
            return new InvalidPayload();
        }
    }
}
