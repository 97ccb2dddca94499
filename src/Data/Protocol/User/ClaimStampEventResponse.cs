/*
 * Returns the stamp events and the drops of a claim; a missing key leaves an empty list.
 */
using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client;

public sealed class ClaimStampEventResponse
{
    [JsonProperty("stamp_events")] public List<UserStampEvent> StampEvents { get; set; } = [];
    [JsonProperty("drops")] public List<ProductDrop> Drops { get; set; } = [];
}
