using Newtonsoft.Json;

namespace Brask.Client.Service;

/// <summary>The support heroes on offer: ids of clan mates, and of bots ("bot_…").</summary>
public sealed class GetSupportMercenariesResponse
{
    [JsonProperty("supportIds")] public List<string> SupportIds { get; set; } = [];
    [JsonProperty("cooldowns")] public Dictionary<string, CooldownInfo> Cooldowns { get; set; } = [];
}
