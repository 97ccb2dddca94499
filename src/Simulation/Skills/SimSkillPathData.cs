namespace Brask.Simulation;

public sealed record SimSkillPathData
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("sp")] public int Speed { get; init; }

    /// <summary>The points turn with the caster.</summary>
    [JsonProperty("align")] public bool Align { get; init; }

    /// <summary>Paths divided by "/", their points by ",", such as "0:2,0:4/1:2".</summary>
    [JsonProperty("json")] public string JSON { get; init; } = "";
}
