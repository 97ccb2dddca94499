/*
 * Holds the rotating store after a purchase and the drop, sent as "gift"; either may be null.
 */
using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client.Service;

public sealed class BuyRotatingStoreItemResponse
{
    [JsonProperty("rotatingStore")] public RotatingStore? RotatingStore { get; set; }
    [JsonProperty("gift")] public ProductDrop? Drop { get; set; }
}
