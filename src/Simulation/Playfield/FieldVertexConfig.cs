/*
 * Turns the corners read from JSON into the lines and boxes that move tests use. Neither derived
 * value is written to JSON, and both stay unset until CreateRuntimeCollisionLine has run, so
 * changing X or Y afterwards leaves them at the old place until it runs again.
 */
namespace Brask.Simulation;

/// <summary>A corner of a polygon, and the wall that starts at it.</summary>
public sealed class FieldVertexConfig
{
    public FieldVertexConfig()
    {
    }

    public FieldVertexConfig(int x, int y)
    {
        X = x;
        Y = y;
    }

    [JsonProperty("x")]
    public int X { get; set; }

    [JsonProperty("y")]
    public int Y { get; set; }

    [JsonIgnore]
    public SimRuntimeCollisionLine? RuntimeCollisionLine { get; private set; }

    [JsonIgnore]
    public FIntRectAbs Bounds { get; private set; }

    /// <summary>
    /// Corner (4, 15) becomes (400, 1500).
    /// </summary>
    public FIntVector2 ToSim() => new(X * 100, Y * 100);

    public void CreateRuntimeCollisionLine(FieldVertexConfig nextVertex, int index)
    {
        FIntVector2 from = ToSim(), to = nextVertex.ToSim();
        // A wall passes its edge number twice, since activeIndex is only looked up in the gate
        // list for lines marked as gates.
        RuntimeCollisionLine = new SimRuntimeCollisionLine(from, to, index, index);
        Bounds = FIntRectAbs.Create(from.X, from.Y, to.X, to.Y);
    }

    /// <summary>The polygon that a new playfield starts with in the editor.</summary>
    public static List<FieldVertexConfig> GetDefaultVerticies(int style) => style switch
    {
        1 => [new(-25, -6), new(25, -6), new(25, 6), new(-25, 6)],
        2 => [new(-6, -25), new(6, -25), new(6, 25), new(-6, 25)],
        _ =>
        [
            new(4, 15), new(4, 25), new(-4, 25), new(-4, 15), new(-15, 4), new(-25, 4), new(-25, -4), new(-15, -4),
            new(-4, -15), new(-4, -25), new(4, -25), new(4, -15), new(15, -4), new(25, -4), new(25, 4), new(15, 4),
        ],
    };

    public override string ToString() => $"FieldVertexConfig - X: {X}; Y: {Y}";
}
