using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>An expansion of the rotating store.</summary>
public sealed record RotatingStoreUnlockCostsData
{
    /// <summary>The number of slots after the expansion.</summary>
    [JsonProperty("id")] public int Id { get; init; }

    [JsonProperty("u_cost")] public int Cost { get; init; }
    [JsonProperty("u_currency")] public string CurrencyId { get; init; } = "";
}
