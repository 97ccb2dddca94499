namespace Brask.Simulation;

public sealed record SimTalismanSetData
{
    [JsonProperty("set_id")] public string Id { get; init; } = "";

    /// <summary>Talismans of the set that earn one bonus.</summary>
    [JsonProperty("set_bonus_count")] public List<int> BonusCount { get; init; } = [];

    /// <summary>Property-effect ids with their powers.</summary>
    [JsonProperty("set_bonuses")] public List<SimKeyValueStringInteger> Bonuses { get; init; } = [];
}
