/*
 * JSON row for an enchantment; Modifier stays null when "mod" is absent.
 */
namespace Brask.Simulation;

public sealed record SimEnchantmentData
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("type")] public string Type { get; init; } = "";
    [JsonProperty("mod")] public List<int>? Modifier { get; init; }
}
