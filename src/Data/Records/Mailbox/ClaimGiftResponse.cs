using Newtonsoft.Json;

namespace Brask.Client.Model;

public sealed class ClaimGiftResponse
{
    /// <summary>The <see cref="Gift.UID"/> of each claimed gift.</summary>
    [JsonProperty("gift_uid")] public List<string> giftsClaimed { get; set; } = [];

    [JsonProperty("drops")] public List<ProductDrop> drops { get; set; } = [];
}
