using System.Globalization;
using System.Runtime.CompilerServices;

namespace Brask.Simulation;

/// <summary>
/// The battle's fixed-point number: a 64-bit integer in 1024ths. Overflow wraps and division by zero gives 0, so that every
/// device computes the same bits.
/// </summary>
public readonly partial struct FInt : IComparable<FInt>, IEquatable<FInt>
{
    public const int SHIFT_AMOUNT = 10;
    public const long One = 1024;
    public const int OneI = 1024;
    public const int HalfI = 512;
    public const int QuarterI = 256;
    public const long Max = long.MaxValue;
    public const long MantissaMask = 1023;

    public static readonly FInt OneF = Create(One);
    public static readonly FInt HalfF = Create((long)HalfI);
    public static readonly FInt QuarterF = Create((long)QuarterI);
    public static readonly FInt ZeroF = default;
    public static readonly FInt MaxF = Create(Max);

    // Thresholds for the dot product of unit vectors.
    public static readonly int Dot10I = 950;
    public static readonly int Dot30I = 887;
    public static readonly int Dot45I = 724;
    public static readonly int Dot60I = 512;

    public readonly long RawValue;

    [JsonConstructor]
    private FInt(long rawValue) => RawValue = rawValue;

    /// <summary>Takes the raw value as it is: 1024 is one.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static FInt Create(long rawValue) => new(rawValue);

    /// <summary>Takes an integer.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static FInt CreateUseMultiple(long wholeValue) => new(wholeValue << SHIFT_AMOUNT);

    public static FInt Create(float value) => new(ToRaw(value * OneI));

    public static FInt Create(double value) => new(ToRaw(value * OneI));

    private static long ToRaw(double scaled) => double.IsNaN(scaled)
        ? 0
        : (long)Math.Clamp(Math.Round(scaled, MidpointRounding.ToEven), int.MinValue, int.MaxValue);

    /// <summary>The whole part, rounded down: -0.5 gives -1.</summary>
    [JsonIgnore]
    public int IntValue
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get => (int)(RawValue >> SHIFT_AMOUNT);
    }

    [JsonIgnore]
    public long Mantissa => RawValue & MantissaMask;

    /// <summary>The negated value, not the reciprocal.</summary>
    [JsonIgnore]
    public FInt Inverse => new(-RawValue);

    public float ToFloat() => RawValue * 0.0009765625f;

    public double ToDouble() => RawValue * 0.0009765625;

    public string ToIntString() => IntValue.ToString(CultureInfo.InvariantCulture);

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{RawValue} [{IntValue}]");

    public int CompareTo(FInt other) => RawValue > other.RawValue ? 1 : RawValue < other.RawValue ? -1 : 0;

    public bool Equals(FInt other) => RawValue == other.RawValue;

    public override bool Equals(object? obj) => obj is FInt other && RawValue == other.RawValue;

    public override int GetHashCode() => (int)RawValue ^ (int)(RawValue >> 32);
}
