using Newtonsoft.Json;

namespace Brask.Client.Model;

public sealed class UserParty
{
    /// <summary>In slot order.</summary>
    [JsonProperty("mercenaries")] public List<string> MercenaryIds { get; set; } = [];
}
