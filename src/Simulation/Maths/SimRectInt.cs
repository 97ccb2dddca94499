/*
 * Describes an integer rectangle by corner and size, tests points and other rectangles against it,
 * and writes it as JSON. ConvertToPowerOfTwo changes the rectangle in place: it picks a side,
 * centres the square on the origin and enlarges it until the old rectangle fits.
 */
namespace Brask.Simulation;

/// <summary>A whole-number rectangle of playfield data; all edges belong to it.</summary>
public struct SimRectInt(int x, int y, int w, int h)
{
    [JsonProperty("x")] public int X = x;
    [JsonProperty("y")] public int Y = y;
    [JsonProperty("w")] public int W = w;
    [JsonProperty("h")] public int H = h;

    public readonly bool Contains(int pointX, int pointY) =>
        X <= pointX && pointX <= X + W && Y <= pointY && pointY <= Y + H;

    /// <summary>
    /// Touching is enough: spans 0 to 10 and 10 to 20 overlap.
    /// </summary>
    public readonly bool Overlaps(SimRectInt rect) =>
        X + W >= rect.X && rect.X + rect.W >= X && Y + H >= rect.Y && rect.Y + rect.H >= Y;

    /// <summary>
    /// The corner of a square around the origin is negative, so signs are dropped before the test.
    /// </summary>
    public readonly bool IsPowerOfTwo() =>
        SimUtils.IsPowerOfTwo(Magnitude(X)) && SimUtils.IsPowerOfTwo(Magnitude(Y))
        && SimUtils.IsPowerOfTwo(Magnitude(W)) && SimUtils.IsPowerOfTwo(Magnitude(H));

    /// <summary>Becomes the square around the origin, with a power of two as side, that holds the rectangle.</summary>
    public void ConvertToPowerOfTwo()
    {
        // Kept because the fields are overwritten below, while the fit must be checked against the
        // old rectangle.
        var start = this;
        if (!SimUtils.IsPowerOfTwo(W))
            W = SimUtils.NearestHigherPowerOfTwo(W, false);
        if (!SimUtils.IsPowerOfTwo(H))
            H = SimUtils.NearestHigherPowerOfTwo(H, false);
        PlaceAroundOrigin(Math.Max(W, H));
        // A large enough side may still miss an off-centre rectangle: side 16 spans -8 to 8 and
        // cannot hold 10 to 15, but side 32 can. The limit is the largest power of two in an int,
        // and the loop ends there even without a fit.
        while (W < 1 << 30 && !Holds(start))
            PlaceAroundOrigin(SimUtils.NearestHigherPowerOfTwo(W, false));
    }

    private void PlaceAroundOrigin(int side)
    {
        W = H = side;
        // Side 16 starts at -8. Side 1 starts at 0, because the division truncates.
        X = Y = side / -2;
    }

    private readonly bool Holds(SimRectInt rect) =>
        X <= rect.X && rect.X + rect.W <= X + W && Y <= rect.Y && rect.Y + rect.H <= Y + H;

    // The lowest value has no positive counterpart and stays as it is.
    private static int Magnitude(int value) => value < 0 ? -value : value;

    /// <summary>
    /// The keys match the JsonProperty names above, so the output can be read back into this type.
    /// </summary>
    public readonly void WriteToJSON(JsonWriter writer)
    {
        writer.WriteStartObject();
        writer.WritePropertyName("x");
        writer.WriteValue(X);
        writer.WritePropertyName("y");
        writer.WriteValue(Y);
        writer.WritePropertyName("w");
        writer.WriteValue(W);
        writer.WritePropertyName("h");
        writer.WriteValue(H);
        writer.WriteEndObject();
    }

    public override readonly string ToString() => $"X: {X}, Y: {Y}, W: {W}, H: {H}";
}
