/*
 * Provides the whole-number 2D vector, with lengths measured through the fixed-point root and then
 * rounded down. Distances go through subtraction and FLength. Division truncates toward zero and
 * gives 0 for a zero divisor.
 */
namespace Brask.Simulation;

public struct IntVector2(int x, int y) : IEquatable<IntVector2>
{
    public int X = x;
    public int Y = y;

    public static IntVector2 Zero => default;

    /// <summary>
    /// Computed in int, so a single part beyond 46340 already leaves the range.
    /// </summary>
    public readonly int FLengthSquared => X * X + Y * Y;

    /// <summary>
    /// Rounded down: (3, 4) gives 5, and (1, 1) gives 1. A square that wrapped below zero gives 0.
    /// </summary>
    public readonly int FLength => SimMath.Sqrt((FInt)FLengthSquared).IntValue;

    /// <summary>
    /// Points from a to b, so the order of the arguments decides the sign.
    /// </summary>
    public static IntVector2 Delta(IntVector2 a, IntVector2 b) => b - a;

    public static int Dist(IntVector2 a, IntVector2 b) => (b - a).FLength;

    public static IntVector2 operator +(IntVector2 a, IntVector2 b) => new(a.X + b.X, a.Y + b.Y);
    public static IntVector2 operator -(IntVector2 a, IntVector2 b) => new(a.X - b.X, a.Y - b.Y);
    public static IntVector2 operator *(IntVector2 a, int i) => new(a.X * i, a.Y * i);
    public static IntVector2 operator /(IntVector2 a, int i) => new(Divide(a.X, i), Divide(a.Y, i));

    // int.MinValue / -1 would throw; negating wraps instead.
    private static int Divide(int a, int b) => b switch { 0 => 0, -1 => -a, _ => a / b };

    public static bool operator ==(IntVector2 a, IntVector2 b) => a.X == b.X && a.Y == b.Y;
    public static bool operator !=(IntVector2 a, IntVector2 b) => !(a == b);

    public readonly bool Equals(IntVector2 other) => this == other;

    public override readonly bool Equals(object? obj) => obj is IntVector2 other && this == other;

    /// <summary>
    /// (1, 2) and (2, 1) share a hash, and equality tells them apart.
    /// </summary>
    public override readonly int GetHashCode() => X ^ Y;

    public override readonly string ToString() => $"[{X}, {Y}]";
}
