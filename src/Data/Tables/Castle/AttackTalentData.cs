using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A talent of the besieger.</summary>
public sealed record AttackTalentData
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("charges")] public int Charges { get; init; }
    [JsonProperty("cooldown")] public string Cooldown { get; init; } = "";

    /// <summary>The price of each missing charge.</summary>
    [JsonProperty("refresh_cost")] public List<GamedataKeyValueStringInteger> RefreshCost { get; init; } = [];
}
