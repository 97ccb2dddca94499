using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client;

public sealed class CheckLoginRewardResponse
{
    /// <summary>Null or empty when today's reward has been claimed already.</summary>
    [JsonProperty("drops")] public List<ProductDrop>? Drops { get; set; }
}
