/*
 * Takes in the products, the rotating store and the stamp events; a missing key leaves the first
 * two null, but the stamp events an empty list.
 */
using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client.Service;

/// <summary>The catalogue of the older store provider.</summary>
public sealed class StoreResponse
{
    [JsonProperty("products")] public List<Product>? Products { get; set; }
    [JsonProperty("prism_shop")] public RotatingStore? RotatingStore { get; set; }
    [JsonProperty("stamp_events")] public List<UserStampEvent> UserStampEvents { get; set; } = [];
}
