/*
 * Computes angle functions in radians from two quarter-turn tables, using integers only. Sine
 * folds an angle into one quarter and looks it up; cosine and tangent are derived from sine. Atan
 * turns its argument into a sine for Asin, and Atan2 picks the quadrant around it. Results are as
 * coarse as the table steps, with no interpolation between entries.
 */
namespace Brask.Simulation;

public static partial class SimMath
{
    // A quarter turn of the sine and of its inverse, in 1024ths.
    private static readonly int[] sinLookup =
    [
        13, 25, 38, 50, 63, 75, 88, 100, 113, 125, 138, 150, 163, 175, 187, 200, 212, 224, 237, 249, 261, 273, 285,
        297, 309, 321, 333, 345, 357, 369, 380, 392, 403, 415, 426, 438, 449, 460, 472, 483, 494, 505, 516, 526, 537,
        548, 558, 569, 579, 590, 600, 610, 620, 630, 640, 650, 659, 669, 678, 688, 697, 706, 715, 724, 733, 742, 750,
        759, 767, 775, 784, 792, 799, 807, 815, 822, 830, 837, 844, 851, 858, 865, 872, 878, 885, 891, 897, 903, 909,
        915, 920, 926, 931, 936, 941, 946, 951, 955, 960, 964, 968, 972, 976, 980, 983, 987, 990, 993, 996, 999, 1002,
        1004, 1007, 1009, 1011, 1013, 1015, 1016, 1018, 1019, 1020, 1021, 1022, 1023, 1023, 1024, 1024, 1024,
    ];

    private static readonly int[] arcSinLookup =
    [
        8, 16, 24, 32, 40, 48, 56, 64, 72, 80, 88, 96, 104, 112, 120, 128, 136, 144, 153, 161, 169, 177, 185, 193,
        201, 209, 218, 226, 234, 242, 250, 259, 267, 275, 284, 292, 300, 309, 317, 325, 334, 342, 351, 359, 368, 376,
        385, 394, 402, 411, 420, 428, 437, 446, 455, 464, 473, 482, 491, 500, 509, 518, 527, 536, 545, 555, 564, 574,
        583, 593, 602, 612, 621, 631, 641, 651, 661, 671, 681, 691, 702, 712, 722, 733, 744, 754, 765, 776, 787, 798,
        810, 821, 833, 845, 856, 868, 881, 893, 905, 918, 931, 944, 958, 971, 985, 999, 1014, 1028, 1043, 1059, 1075,
        1091, 1108, 1125, 1143, 1162, 1181, 1201, 1222, 1245, 1268, 1294, 1321, 1352, 1386, 1427, 1480, 1608,
    ];

    /// <summary>
    /// These are the last indices, not the counts. Static initializers run in textual order, so
    /// both must stay below the tables.
    /// </summary>
    private static readonly int sinLookupLength = sinLookup.Length - 1;
    private static readonly int arcSinLookupLength = arcSinLookup.Length - 1;

    public static FInt Sin(FInt x)
    {
        // Sine is odd, so the lookup works on the absolute value and the sign is put back at the
        // end.
        bool negative = x.RawValue < 0;
        int raw = SinOfPositive((negative ? -x : x) % TwoPI);
        return FInt.Create((long)(negative ? -raw : raw));
    }

    /// <summary>
    /// Expects an angle from 0 to below TwoPI and tests the quarters from the highest down, so the
    /// order of the checks matters. The second and fourth quarters read the table backwards. Raw
    /// 2412 is 804 past HalfPI: 127 * 804 / 1608 = 63.5 gives index 63, so entry 127 - 63 = 64 is
    /// read, which is 733.
    /// </summary>
    private static int SinOfPositive(FInt angle)
    {
        if (angle >= OneAndHalfPI)
            return -sinLookup[sinLookupLength - SinIndex(angle - OneAndHalfPI)];
        if (angle >= PI)
            return -sinLookup[SinIndex(angle - PI)];
        if (angle >= HalfPI)
            return sinLookup[sinLookupLength - SinIndex(angle - HalfPI)];
        return sinLookup[SinIndex(angle)];
    }

    // Quarter turns are 1608 or 1609 raw units long, so the last one can touch the end of the table.
    private static int SinIndex(FInt offset) => (sinLookupLength * offset / HalfPI).IntValue;

    /// <summary>
    /// Cosine is sine a quarter turn ahead: Cos(0) reads the last entry and gives exactly 1.
    /// </summary>
    public static FInt Cos(FInt x) => Sin(x + HalfPI);

    /// <summary>
    /// The smallest sine entry is 13, so the divisor is never 0, and at HalfPI the quotient is 1024
    /// / 13, about 78.8.
    /// </summary>
    public static FInt Tan(FInt x) => Sin(x) / Cos(x);

    public static FInt Asin(FInt x)
    {
        bool negative = x.RawValue < 0;
        var amount = negative ? -x : x;
        // Anything above 1 would index past the table. An amount of 1 reads the last entry, 1608,
        // which equals HalfPI.
        if (amount > FInt.OneF)
            amount = FInt.OneF;
        int raw = arcSinLookup[(amount * arcSinLookupLength).IntValue];
        return FInt.Create((long)(negative ? -raw : raw));
    }

    /// <summary>
    /// Uses atan(f) = asin(f / sqrt(1 + f * f)). The root is the table-based one, which returns
    /// whole numbers, so it is 1 for small f.
    /// </summary>
    public static FInt Atan(FInt f) => Asin(f / Sqrt2(1 + f * f));

    /// <summary>The angle of a vector; the vertical part comes first.</summary>
    public static FInt Atan2(FInt f1, FInt f2)
    {
        // The zero vector has no direction, and 0 is returned by convention.
        if (f1.RawValue == 0 && f2.RawValue == 0)
            return FInt.ZeroF;
        if (f2.RawValue > 0)
            return Atan(f1 / f2);
        // The quotient alone cannot tell opposite quadrants apart, so the angle is measured back
        // from PI and takes the sign of f1.
        if (f2.RawValue < 0)
        {
            var angle = PI - Atan(Abs(f1 / f2));
            return f1.RawValue >= 0 ? angle : -angle;
        }
        // Division by zero would give 0 here, so a vertical vector gets its quarter turn directly.
        return f1.RawValue >= 0 ? PI / 2 : -PI / 2;
    }

    public static FIntVector2 GetFacingFromAngle(FInt angleDeg)
    {
        var y = Sin(DegToRad * angleDeg);
        // The root has lost the sign of x, so the next line restores it for angles between 90 and
        // 270 degrees. That test does not reduce the angle and expects 0 to 360.
        var x = Sqrt(1 - y * y);
        return new(angleDeg > 90 && angleDeg < 270 ? -x : x, y);
    }
}
