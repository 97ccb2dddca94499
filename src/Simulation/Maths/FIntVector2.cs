/*
 * Provides the fixed-point 2D vector, with lengths, products, rotation and projection built on
 * FInt and SimMath. Lengths come from the squared length through an iterative root, and
 * normalizing divides both parts by that length in place. Results inherit FInt's rounding and
 * wrapping, so a unit vector is only close to length one. RotateAround takes radians, while
 * AngleBetween returns degrees.
 */
using System.Globalization;

namespace Brask.Simulation;

public struct FIntVector2 : IEquatable<FIntVector2>
{
    public static readonly FIntVector2 zero = default;

    public FInt X;
    public FInt Y;

    public FIntVector2(int x, int y)
    {
        X = (FInt)x;
        Y = (FInt)y;
    }

    [JsonConstructor]
    public FIntVector2(FInt x, FInt y)
    {
        X = x;
        Y = y;
    }

    public static FIntVector2 Zero => zero;

    /// <summary>
    /// A squared length that wrapped below zero gives 0, because the root returns 0 for negative
    /// input.
    /// </summary>
    public readonly FInt Magnitude => SimMath.Sqrt(SqrMagnitude);

    /// <summary>
    /// Each product is rounded down on its own, so a vector whose parts are both from 0 to raw 31
    /// has length 0: 31 * 31 &gt;&gt; 10 is 0.
    /// </summary>
    public readonly FInt SqrMagnitude => Y * Y + X * X;

    public static FInt Distance(FIntVector2 a, FIntVector2 b) => (a - b).Magnitude;

    /// <summary>
    /// Saves the root; compare it with a squared range.
    /// </summary>
    public static FInt DistanceSquared(FIntVector2 a, FIntVector2 b) => (a - b).SqrMagnitude;

    public static FInt Dot(FIntVector2 a, FIntVector2 b) => a.Y * b.Y + a.X * b.X;

    /// <summary>
    /// Positive when b points to the RightVector side of a, negative on the other side and 0 when
    /// they are parallel, within rounding.
    /// </summary>
    public static FInt Cross(FIntVector2 a, FIntVector2 b) => a.X * b.Y - a.Y * b.X;

    /// <summary>
    /// Turns (1, 0) into (0, 1), which is to the right where Y grows downward.
    /// </summary>
    public static FIntVector2 RightVector(FIntVector2 v) => new(-v.Y, v.X);

    public static FIntVector2 LeftVector(FIntVector2 v) => new(v.Y, -v.X);

    public void Normalize() => Normalize(Magnitude);

    /// <summary>
    /// Changes this vector itself and lets a caller reuse a length it already has. A zero length
    /// leaves the vector as it is. The quotients truncate: (3, 4) with length 5 becomes raw (614,
    /// 819).
    /// </summary>
    public void Normalize(FInt length)
    {
        if (length == FInt.ZeroF)
            return;
        X /= length;
        Y /= length;
    }

    /// <summary>
    /// Each part is clamped between its two ends, so t below 0 or above 1 stops at an end.
    /// </summary>
    public static FIntVector2 Lerp(FIntVector2 a, FIntVector2 b, FInt t) =>
        new(SimMath.Lerp(a.X, b.X, t), SimMath.Lerp(a.Y, b.Y, t));

    public static IntVector2 ToPoint(FIntVector2 v) => new(v.X.IntValue, v.Y.IntValue);

    /// <summary>The projection of the point onto the line through both ends.</summary>
    public static FIntVector2 GetPositionLineIntercept(FIntVector2 point, FIntVector2 lineStart, FIntVector2 lineEnd)
    {
        var direction = lineEnd - lineStart;
        direction.Normalize();
        // The dot product with a unit direction is the distance along the line. It is not clamped,
        // so the result may lie beyond the ends: (15, 3) on the line from (0, 0) to (10, 0) gives
        // (15, 0). If both ends coincide, the direction stays zero and the result is lineStart.
        return lineStart + direction * Dot(point - lineStart, direction);
    }

    /// <summary>
    /// Moves the target to the origin, turns the offset by the angle in radians and moves it back.
    /// A positive angle turns the X axis toward the Y axis.
    /// </summary>
    public static FIntVector2 RotateAround(FInt sourceX, FInt sourceY, FInt targetX, FInt targetY, FInt angle)
    {
        var cos = SimMath.Cos(angle);
        var sin = SimMath.Sin(angle);
        var x = sourceX - targetX;
        var y = sourceY - targetY;
        return new(targetX + cos * x - sin * y, targetY + sin * x + cos * y);
    }

    /// <summary>The direction from the first point to the second, in degrees.</summary>
    public static FInt AngleBetween(FInt firstX, FInt firstY, FInt secondX, FInt secondY) => firstX < secondX
        ? SimMath.Atan2(secondX - firstX, firstY - secondY) * 180 / SimMath.PI
        : 360 - SimMath.Atan2(firstX - secondX, firstY - secondY) * 180 / SimMath.PI;

    public static FIntVector2 operator +(FIntVector2 a, FIntVector2 b) => new(a.X + b.X, a.Y + b.Y);
    public static FIntVector2 operator -(FIntVector2 a, FIntVector2 b) => new(a.X - b.X, a.Y - b.Y);
    public static FIntVector2 operator -(FIntVector2 a) => new(-a.X, -a.Y);
    public static FIntVector2 operator *(FIntVector2 a, FInt f) => new(a.X * f, a.Y * f);
    public static FIntVector2 operator *(FIntVector2 a, int i) => new(a.X * i, a.Y * i);
    /// <summary>
    /// Dividing by zero gives the zero vector, while Normalize keeps the vector in that case.
    /// </summary>
    public static FIntVector2 operator /(FIntVector2 a, FInt f) => new(a.X / f, a.Y / f);

    public static bool operator ==(FIntVector2 a, FIntVector2 b) => a.X == b.X && a.Y == b.Y;
    public static bool operator !=(FIntVector2 a, FIntVector2 b) => !(a == b);

    public readonly bool Equals(FIntVector2 other) => this == other;

    public override readonly bool Equals(object? obj) => obj is FIntVector2 other && this == other;

    /// <summary>
    /// Built from the raw values that equality compares, so equal vectors share a hash.
    /// </summary>
    public override readonly int GetHashCode() => (int)(X.RawValue * 31 ^ Y.RawValue);

    public override readonly string ToString() => $"{X}, {Y}";

    /// <summary>The format "F" gives the floating-point values for diagnostics.</summary>
    public readonly string ToString(string? args) => args is ['F', ..]
        ? string.Create(CultureInfo.InvariantCulture, $"{X.ToFloat():G7}, {Y.ToFloat():G7}")
        : ToString();

    public readonly string ToIntString() => $"{X.ToIntString()}, {Y.ToIntString()}";
}
