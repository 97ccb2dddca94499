namespace Brask.Simulation;

/// <summary>The battle's only random number generator. The same seed gives the same numbers on every platform.</summary>
public sealed class SimRandom(int seed) : IPseudoRandomable
{
    private uint x = (uint)seed;
    private uint y = 362436069;
    private uint z = 521288629;
    private uint w = 88675123;

    /// <summary>A bound of 0 returns the absolute value of the raw number.</summary>
    public int Next(int maxValue)
    {
        uint t = x ^ (x << 11);
        x = y;
        y = z;
        z = w;
        w = w ^ (w >> 19) ^ t ^ (t >> 8);
        // Use 64 bits: int.MinValue has no positive counterpart, and dividing it by -1 overflows.
        long number = (int)w;
        return (int)Math.Abs(maxValue == 0 ? number : number % maxValue);
    }
}
