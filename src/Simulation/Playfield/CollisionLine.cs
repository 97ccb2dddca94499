namespace Brask.Simulation;

/// <summary>An entry of the playfield's quadtree: the wall that starts at vertex <see cref="vert0"/> of its polygon.</summary>
public sealed class CollisionLine
{
    [JsonProperty("v0")]
    public int vert0 { get; set; }

    [JsonProperty("v1")]
    public int vert1 { get; set; }

    /// <summary>0: the walkable polygon; otherwise the number of a collision object.</summary>
    [JsonProperty("o")]
    public int objectId { get; set; }

    [JsonProperty("Bounds")]
    public SimRectInt Bounds { get; set; }

    public void CreateBounds(int x0, int y0, int x1, int y1) => Bounds = new SimRectInt
    {
        X = Math.Min(x0, x1),
        Y = Math.Min(y0, y1),
        W = Math.Abs(x1 - x0),
        H = Math.Abs(y1 - y0),
    };
}
