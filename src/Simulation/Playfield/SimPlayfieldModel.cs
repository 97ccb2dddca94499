namespace Brask.Simulation;

/// <summary>A row of the playfield table: the playfield itself is JSON text.</summary>
public sealed class SimPlayfieldModel
{
    [JsonProperty("id")]
    public string? ID { get; set; }

    [JsonProperty("json")]
    public string? JSON { get; set; }

    public static SimPlayfieldModel CreatePlayfieldModel(string id, string json) => new() { ID = id, JSON = json };

    public override string ToString() => $"PlayfieldModelConfig - ID: {ID}\n{JSON}";
}
