namespace Brask.Simulation;

/// <summary>The battle's only source of chance: the same seed gives the same numbers everywhere.</summary>
public sealed class SimRandom(int seed) : IPseudoRandomable
{
    private uint x = (uint)seed;
    private uint y = 362436069;
    private uint z = 521288629;
    private uint w = 88675123;

    /// <summary>A bound of 0 gives the whole number without its sign.</summary>
    public int Next(int maxValue)
    {
        uint t = x ^ (x << 11);
        x = y;
        y = z;
        z = w;
        w = w ^ (w >> 19) ^ t ^ (t >> 8);
        // The lowest number has no positive counterpart, and dividing it by -1 faults: hence 64 bits.
        long number = (int)w;
        return (int)Math.Abs(maxValue == 0 ? number : number % maxValue);
    }
}
