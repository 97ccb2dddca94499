namespace Brask.Simulation;

/// <summary>The authored success cycle of one percentage.</summary>
public sealed record SimChanceData
{
    [JsonProperty("id")] public int ID { get; init; }
    [JsonProperty("r")] public int Range { get; init; }
    [JsonProperty("i")] public bool Invert { get; init; }
    [JsonProperty("c1")] public List<int> Chances { get; init; } = [];
}
