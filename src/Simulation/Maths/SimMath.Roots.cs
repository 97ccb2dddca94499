/*
 * Offers two square roots: Sqrt refines a guess by Newton steps on the fixed-point value, and
 * Sqrt2 combines two table entries into a whole number. Vector lengths use the first, Atan the
 * second.
 */
using System.Numerics;

namespace Brask.Simulation;

public static partial class SimMath
{
    /// <summary>
    /// Entry n + 1 is the root of 2^n, rounded down.
    /// </summary>
    private static readonly int[] ftbl =
    [
        0, 1, 1, 2, 2, 4, 5, 8, 11, 16, 22, 32, 45, 64, 90, 128, 181, 256, 362, 512, 724, 1024, 1448, 2048, 2896,
        4096, 5792, 8192, 11585, 16384, 23170, 32768, 46340,
    ];

    /// <summary>
    /// Entry i is the root of 1 + i / 32, scaled by 32768.
    /// </summary>
    private static readonly int[] ftbl2 =
    [
        32768, 33276, 33776, 34269, 34755, 35235, 35708, 36174, 36635, 37090, 37540, 37984, 38423, 38858, 39287,
        39712, 40132, 40548, 40960, 41367, 41771, 42170, 42566, 42959, 43347, 43733, 44115, 44493, 44869, 45241,
        45611, 45977,
    ];

    /// <summary>
    /// The first guess is about half of f, farther from the root the larger f is, so values above
    /// 400 and above 4000 get more steps.
    /// </summary>
    public static FInt Sqrt(FInt f) => Sqrt(f, f.RawValue <= 409600 ? 8 : f.RawValue <= 4096000 ? 12 : 16);

    public static FInt Sqrt(FInt f, int numberOfIterations)
    {
        if (f.RawValue <= 0)
            return FInt.ZeroF;
        // This start is never below the root and never zero. For 2 the raw steps are 1536, 1450,
        // 1448.
        var root = (f + FInt.OneF) >> 1;
        for (int i = 0; i < numberOfIterations; i++)
        {
            var next = (root + f / root) >> 1;
            // From here on every step gives the same root.
            if (next == root)
                break;
            root = next;
        }
        return root.RawValue < 0 ? throw new KeyNotFoundException("Overflow") : root;
    }

    /// <summary>A coarse root of the whole part, by table.</summary>
    public static FInt Sqrt2(FInt f)
    {
        int a = f.IntValue;
        if (a < 1)
            return FInt.ZeroF;
        int highestBit = BitOperations.Log2((uint)a);
        // Keeps the highest bit and the five below it; the mask then drops the highest, which is
        // always set. For 100 this gives 50, index 18, and 8 * 40960 >> 15 = 10.
        int sixBits = highestBit > 5 ? a >> (highestBit - 5) : a << (5 - highestBit);
        return (FInt)((ftbl[highestBit + 1] * ftbl2[sixBits & 31]) >> 15);
    }
}
