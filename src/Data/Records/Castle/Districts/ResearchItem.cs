/*
 * Pairs a research item with its claimable number.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

public sealed class ResearchItem
{
    [JsonProperty("item")] public string Item { get; set; } = "";
    [JsonProperty("claim")] public int Claimable { get; set; }
}
