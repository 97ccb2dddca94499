/*
 * Holds the angle constants and the helpers for clamping, interpolation, rounding and percentages.
 * Most percentage helpers go through FIntPercent or FIntDivide and then round down to an int,
 * while IntPercent works in long integers and limits its result. The methods keep no state.
 */
namespace Brask.Simulation;

/// <summary>Fixed-point mathematics: roots, tables for angles, interpolation, percentages.</summary>
public static partial class SimMath
{
    public static readonly FInt PI = FInt.Create(3217L);
    public static readonly FInt HalfPI = FInt.Create(1608L);
    /// <summary>
    /// Derived from the constants above, which must stay first because static initializers run in
    /// textual order.
    /// </summary>
    public static readonly FInt TwoPI = PI * 2;
    public static readonly FInt OneAndHalfPI = PI + HalfPI;
    /// <summary>
    /// A degree is 17.87 raw units, held as 18, so 180 degrees become raw 3240 while PI is 3217.
    /// </summary>
    public static readonly FInt DegToRad = FInt.Create(18L);
    public static readonly FInt RadToDeg = FInt.Create(58671L);

    public static FInt Abs(FInt f) => f.RawValue < 0 ? -f : f;

    public static FInt Sign(FInt f) => FInt.Create(f.RawValue < 0 ? -FInt.One : f.RawValue > 0 ? FInt.One : 0);

    /// <summary>
    /// Expects min not to exceed max; min is checked first.
    /// </summary>
    public static FInt Clamp(FInt value, FInt min, FInt max) => value < min ? min : value > max ? max : value;

    public static int Clamp(int value, int min, int max) => value < min ? min : value > max ? max : value;

    public static FInt Lerp(FInt a, FInt b, FInt t)
    {
        var value = a + (b - a) * t;
        // Clamp needs its limits in order, so they are swapped when a is the larger: from 10 to 0
        // with t = 2 the value is -10 and the result 0.
        return a < b ? Clamp(value, a, b) : Clamp(value, b, a);
    }

    /// <summary>
    /// Here t is a value on the scale of a and b, and the result is its fraction of the way: 15
    /// between 10 and 20 gives 0.5. With equal ends t comes back unchanged and unclamped.
    /// </summary>
    public static FInt InverseLerp(FInt a, FInt b, FInt t)
    {
        var length = b - a;
        return length.RawValue == 0 ? t : Clamp((t - a) / length, FInt.ZeroF, FInt.OneF);
    }

    /// <summary>Rounds to the nearest integer, halves to even.</summary>
    public static int RoundToInt(FInt f)
    {
        // The whole part is rounded down and the mantissa is never negative, so one rule serves
        // both signs: 2.5 gives 2, 3.5 gives 4 and -0.5 gives 0.
        int whole = f.IntValue;
        return f.Mantissa switch
        {
            > FInt.HalfI => whole + 1,
            FInt.HalfI => whole + (whole & 1),
            _ => whole,
        };
    }

    /// <summary>
    /// Clearing the fraction rounds down, and adding one steps up: -1.5 goes to -2 and then to -1.
    /// </summary>
    public static FInt Ceiling(FInt f) =>
        f.Mantissa == 0 ? f : FInt.Create((f.RawValue & ~FInt.MantissaMask) + FInt.One);

    /// <summary>
    /// Multiplies before dividing to keep the fraction: 25 percent of 50 is 12.5.
    /// </summary>
    public static FInt FIntPercent(int input, int percent) => (FInt)input * (FInt)percent / (FInt)100;

    /// <summary>Rounds down, and saturates instead of overflowing.</summary>
    public static int IntPercent(int input, int percent)
    {
        long product = (long)input * percent;
        // Integer division truncates toward zero, so negative products are shifted to round down:
        // -150 gives -(249 / 100) = -2.
        long result = product >= 0 ? product / 100 : -((99 - product) / 100);
        // The lower limit is -int.MaxValue, so the result can always be negated.
        return (int)Math.Clamp(result, -int.MaxValue, int.MaxValue);
    }

    /// <summary>The first number as a percentage of the second.</summary>
    public static FInt FIntDivide(int a1, int a2) => (FInt)a1 * (FInt)100 / (FInt)a2;

    /// <summary>
    /// Rounded down: 1 of 3 gives 33. A zero a2 gives 0.
    /// </summary>
    public static int IntDivide(int a1, int a2) => FIntDivide(a1, a2).IntValue;

    /// <summary>
    /// Rounds down after adding, not before: 50 plus 25 percent is 62.5 and gives 62.
    /// </summary>
    public static int IntAddMult(int input, int percent) => (FIntPercent(input, percent) + (FInt)input).IntValue;

    public static int IntSubtractMult(int input, int percent) => ((FInt)input - FIntPercent(input, percent)).IntValue;

    /// <summary>
    /// Expects a power of at least 1, since the result starts with one factor already in it.
    /// </summary>
    public static int Pow(int value, int power)
    {
        int result = value;
        for (int i = 1; i < power; i++)
            result *= value;
        return result;
    }

    /// <summary>
    /// The travel time is rounded down, so distance 10 at speed 4 gives 2. Zero speed means no
    /// delay.
    /// </summary>
    public static int GetDistanceProjectileDelay(FInt distance, int projectileSpeed) =>
        projectileSpeed == 0 ? 0 : (distance / (FInt)projectileSpeed).IntValue;
}
