namespace Brask.Simulation;

/// <summary>A closed polygon that stops agents while it is active, such as a door or a barricade.</summary>
public sealed class PlayfieldCollisionObject
{
    [JsonProperty("a")]
    public bool Active { get; set; }

    [JsonProperty("v")]
    public List<FieldVertexConfig> Vertices { get; set; } = [];
}
