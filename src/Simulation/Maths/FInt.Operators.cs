/*
 * Gives FInt its conversions, arithmetic and comparisons, all done on the raw 64-bit value. The
 * operators that mix in an int first convert it and then call the FInt version, so rounding,
 * wrapping and zero handling are settled in one place. Sums work on raw values directly, while
 * products and quotients need a shift to restore the scale. Multiplication rounds down, but
 * division truncates toward zero.
 */
using System.Runtime.CompilerServices;

namespace Brask.Simulation;

public readonly partial struct FInt
{
    /// <summary>
    /// Widens to long before shifting, so every int fits: 3 becomes raw 3072.
    /// </summary>
    public static explicit operator FInt(int value) => new((long)value << SHIFT_AMOUNT);
    /// <summary>
    /// From 2^53 up, the shift pushes the top bits out and the value wraps.
    /// </summary>
    public static explicit operator FInt(long value) => new(value << SHIFT_AMOUNT);
    public static explicit operator FInt(ulong value) => new((long)(value << SHIFT_AMOUNT));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static FInt operator +(FInt a, FInt b) => new(a.RawValue + b.RawValue);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static FInt operator -(FInt a, FInt b) => new(a.RawValue - b.RawValue);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static FInt operator -(FInt a) => new(-a.RawValue);

    /// <summary>
    /// The raw product carries twenty fraction bits and the shift drops ten: 1.5 * 1.5 is 1536 *
    /// 1536 &gt;&gt; 10 = 2304, which is 2.25. The product can wrap before the shift even where the
    /// final result would fit.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static FInt operator *(FInt a, FInt b) => new((a.RawValue * b.RawValue) >> SHIFT_AMOUNT);

    /// <summary>
    /// Shifting the dividend first keeps ten fraction bits: 1 / 3 is 1048576 / 3072 = raw 341.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static FInt operator /(FInt a, FInt b) => new(Divide(a.RawValue << SHIFT_AMOUNT, b.RawValue));

    /// <summary>
    /// A zero divisor returns the dividend, whereas division by zero gives 0. Otherwise the result
    /// takes the sign of the dividend.
    /// </summary>
    public static FInt operator %(FInt a, FInt b)
    {
        // long.MinValue % -1 would throw.
        if (b.RawValue == 0)
            return a;
        return b.RawValue == -1 ? ZeroF : new(a.RawValue % b.RawValue);
    }

    public static FInt operator <<(FInt a, int shift) => new(a.RawValue << shift);

    /// <summary>
    /// Throws on negative values, so callers must know the sign beforehand. A sum that wrapped
    /// below zero is caught here too.
    /// </summary>
    public static FInt operator >>(FInt a, int shift) => a.RawValue < 0
        ? throw new KeyNotFoundException("Input Error")
        : new(a.RawValue >> shift);

    /// <summary>
    /// The int counts as a whole number, not as a raw value: a + 1 adds raw 1024.
    /// </summary>
    public static FInt operator +(FInt a, int b) => a + (FInt)b;
    public static FInt operator +(int a, FInt b) => (FInt)a + b;
    public static FInt operator -(FInt a, int b) => a - (FInt)b;
    public static FInt operator -(int a, FInt b) => (FInt)a - b;
    public static FInt operator *(FInt a, int b) => a * (FInt)b;
    public static FInt operator *(int a, FInt b) => (FInt)a * b;
    public static FInt operator /(FInt a, int b) => a / (FInt)b;
    public static FInt operator /(int a, FInt b) => (FInt)a / b;
    public static FInt operator %(FInt a, int b) => a % (FInt)b;
    public static FInt operator %(int a, FInt b) => (FInt)a % b;

    public static bool operator ==(FInt a, FInt b) => a.RawValue == b.RawValue;
    public static bool operator !=(FInt a, FInt b) => a.RawValue != b.RawValue;
    public static bool operator <(FInt a, FInt b) => a.RawValue < b.RawValue;
    public static bool operator <=(FInt a, FInt b) => a.RawValue <= b.RawValue;
    public static bool operator >(FInt a, FInt b) => a.RawValue > b.RawValue;
    public static bool operator >=(FInt a, FInt b) => a.RawValue >= b.RawValue;

    /// <summary>
    /// Compares exactly, without tolerance: raw 1025 is not equal to 1.
    /// </summary>
    public static bool operator ==(FInt a, int b) => a == (FInt)b;
    public static bool operator !=(FInt a, int b) => a != (FInt)b;
    public static bool operator <(FInt a, int b) => a < (FInt)b;
    public static bool operator <=(FInt a, int b) => a <= (FInt)b;
    public static bool operator >(FInt a, int b) => a > (FInt)b;
    public static bool operator >=(FInt a, int b) => a >= (FInt)b;
    public static bool operator ==(int a, FInt b) => (FInt)a == b;
    public static bool operator !=(int a, FInt b) => (FInt)a != b;
    public static bool operator <(int a, FInt b) => (FInt)a < b;
    public static bool operator <=(int a, FInt b) => (FInt)a <= b;
    public static bool operator >(int a, FInt b) => (FInt)a > b;
    public static bool operator >=(int a, FInt b) => (FInt)a >= b;

    // long.MinValue / -1 would throw; negating wraps instead.
    private static long Divide(long a, long b) => b switch
    {
        0 => 0,
        -1 => -a,
        _ => a / b,
    };
}
