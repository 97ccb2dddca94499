namespace Brask.Simulation;

public static class SimUtils
{
    /// <summary>The same hash on every device and in every run.</summary>
    public static int GetStableHashCode(string text)
    {
        unchecked
        {
            int h1 = 5381;
            int h2 = 5381;
            for (int i = 0; i < text.Length && text[i] != 0; i += 2)
            {
                h1 = (h1 * 33) ^ text[i];
                if (i == text.Length - 1 || text[i + 1] == 0)
                    break;
                h2 = (h2 * 33) ^ text[i + 1];
            }
            return h1 + h2 * 1566083941;
        }
    }

    /// <summary>Always draws over the full count; replays rely on it.</summary>
    public static void Shuffle<T>(List<T> list, IPseudoRandomable random)
    {
        for (int i = list.Count - 1; i >= 0; i--)
        {
            int j = random.Next(list.Count);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }

    /// <summary>0 counts as a power of two.</summary>
    public static bool IsPowerOfTwo(int v) => (v & (v - 1)) == 0;

    /// <summary>The smallest power of two above the value; negative values are handled by magnitude on demand.</summary>
    public static int NearestHigherPowerOfTwo(int v, bool handleNegative)
    {
        if (v < 0 && handleNegative)
            return v == int.MinValue ? v : -NearestHigherPowerOfTwo(-v, false);
        int power = 2;
        while (power <= v && power > 0)
            power <<= 1;
        return power;
    }
}
