namespace Brask.Simulation;

/// <summary>One hit of a basic-attack combo; its id is the skill's, "_" and the hit's index.</summary>
public sealed record SimComboData
{
    [JsonProperty("id")] public string ID { get; init; } = "";

    /// <summary>Replaces the skill's pattern for this hit.</summary>
    [JsonProperty("pattern_id")] public string PatternID { get; init; } = "";

    [JsonProperty("move_speed")] public int MoveSpeed { get; init; }
    [JsonProperty("move_dist")] public int MoveDist { get; init; }
}
