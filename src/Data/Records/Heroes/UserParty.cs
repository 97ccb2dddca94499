using Newtonsoft.Json;

namespace Brask.Client.Model;

public sealed class UserParty
{
    /// <summary>In the order of the places.</summary>
    [JsonProperty("mercenaries")] public List<string> MercenaryIds { get; set; } = [];
}
