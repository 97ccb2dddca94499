using Newtonsoft.Json;

namespace Brask.Client.Service;

public sealed class BuyProductRequest
{
    public string productId { get; set; } = "";
    [JsonProperty(NullValueHandling = NullValueHandling.Include)] public string? receipt { get; set; }

    /// <summary>Pays with the product's free tokens instead of its price.</summary>
    public bool free_token { get; set; }

    public int buyCount { get; set; } = 1;
}
