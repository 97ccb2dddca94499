using Newtonsoft.Json;

namespace Brask.Client.Model;

public sealed class UserParty
{
    /// <summary>The heroes in the order of the party's slots.</summary>
    [JsonProperty("mercenaries")] public List<string> MercenaryIds { get; set; } = [];
}
