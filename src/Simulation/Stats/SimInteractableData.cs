namespace Brask.Simulation;

public sealed record SimInteractableData
{
    [JsonProperty("id")] public string ID { get; init; } = "";

    /// <summary>The mercenary record that stands for the object.</summary>
    [JsonProperty("mid")] public string MercenaryDataID { get; init; } = "";

    [JsonProperty("g")] public string Group { get; init; } = "";
}
