using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>How heroes of an evolution rest in the tower, and how the clan helps them. All times are minutes.</summary>
public sealed record PitOfDespairHelpData
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("cooldown")] public int Cooldown { get; init; }
    [JsonProperty("refresh_cost")] public List<GamedataKeyValueStringInteger> RefreshCost { get; init; } = [];
    [JsonProperty("help_limit")] public int HelpLimit { get; init; }
    [JsonProperty("help_bonus")] public int HelpBonus { get; init; }
    [JsonProperty("help_timer")] public int HelpTimer { get; init; }
    [JsonProperty("loyalty_earned")] public int LoyaltyEarned { get; init; }
}
