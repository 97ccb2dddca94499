using System.Numerics;

namespace Engine;

/// <summary>An axis-aligned rectangle from its lower left to its upper right corner.</summary>
public readonly record struct Area(Vector2 Min, Vector2 Max)
{
    /// <summary>An inverted rectangle that contains nothing: the start value for <c>Include</c>.</summary>
    public static readonly Area Empty = new(new(float.PositiveInfinity), new(float.NegativeInfinity));

    public static readonly Area Infinite = new(new(float.NegativeInfinity), new(float.PositiveInfinity));

    public Vector2 Size => Max - Min;
    public Vector2 Center => (Min + Max) / 2;
    public bool IsEmpty => Max.X <= Min.X || Max.Y <= Min.Y;

    public bool Contains(Vector2 point) =>
        point.X >= Min.X && point.X < Max.X && point.Y >= Min.Y && point.Y < Max.Y;

    /// <summary>Whether the two share more than an edge.</summary>
    public bool Overlaps(in Area other) =>
        Min.X < other.Max.X && other.Min.X < Max.X && Min.Y < other.Max.Y && other.Min.Y < Max.Y;

    public Area Include(Vector2 point) => new(Vector2.Min(Min, point), Vector2.Max(Max, point));
    public Area Include(in Area other) => new(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));
    public Area Intersect(in Area other) => new(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));
}
