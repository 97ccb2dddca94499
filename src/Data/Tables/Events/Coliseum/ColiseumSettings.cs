using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>How heroes of an evolution rest in the arena, and how the clan helps them. All times are minutes.</summary>
public sealed record ColiseumSettings
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("max")] public int MaxEnergy { get; init; }
    [JsonProperty("cooldown")] public int Cooldown { get; init; }
    [JsonProperty("refresh_cost")] public List<GamedataKeyValueStringInteger> RefreshCost { get; init; } = [];
    [JsonProperty("help_limit")] public int HelpLimit { get; init; }
    [JsonProperty("help_bonus")] public int HelpBonus { get; init; }
    [JsonProperty("help_timer")] public int HelpTimer { get; init; }
}
