namespace Brask.Server;

/// <summary>A made-up player's way up the tower in one season. Ranking, records and profile all follow from it.</summary>
internal static class MadeUpClimb
{
    private const int LevelsPerFloor = 3;
    private const int FloorsPerVisit = 2;

    // From this level on nobody gets faster.
    private const int FastestLevel = 30;

    /// <returns>The highest floor that a player of this level can win.</returns>
    public static int GetHighestFloor(int level, int floorCount) => Math.Min(floorCount, level / LevelsPerFloor);

    /// <returns>The best seconds up to now on each floor won, the lowest floor first.</returns>
    public static List<int> GetTimes(Player madeUp, Season season, int floorCount)
    {
        List<int> times = [];
        foreach (var visit in MadeUpVisits.Get(madeUp, season))
        {
            int highest = GetHighestFloor(visit.Level, floorCount);
            if (times.Count > 0 && times.Count == highest)
            {
                // He has been up, and tries to better one of his times.
                int floor = visit.Random.Next(highest);
                times[floor] = Math.Min(times[floor], DrawSeconds(visit, floor));
            }
            for (int tries = FloorsPerVisit; tries > 0 && times.Count < highest; tries--)
                times.Add(DrawSeconds(visit, times.Count));
        }
        return times;
    }

    /// <summary>From level 30 on about 7 seconds on the first floor and 12 on the fifth; at level 14 twice as long.</summary>
    private static int DrawSeconds(MadeUpVisit visit, int floor)
    {
        double levelFactor = 1 + (Math.Max(0, FastestLevel - visit.Level) / 16.0);
        return (int)((7 + (1.25 * floor)) * levelFactor * (0.75 + (0.75 * visit.Random.NextDouble())));
    }
}
