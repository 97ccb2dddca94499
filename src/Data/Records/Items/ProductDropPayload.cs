using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>The hero or talisman that a drop gave.</summary>
public sealed class ProductDropPayload
{
    [JsonProperty("mercenary")] public UserMercenary? Mercenary { get; set; }
    [JsonProperty("talisman")] public Talisman? Talisman { get; set; }
}
