using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record EnchantmentScrollsData
{
    /// <summary>The scroll's item id.</summary>
    [JsonProperty("id")] public string Id { get; init; } = "";

    [JsonProperty("apply_cost")] public int ApplyCost { get; init; }

    /// <summary>The price of each further try.</summary>
    [JsonProperty("reroll_costs")] public List<int> RerollCosts { get; init; } = [];
}
