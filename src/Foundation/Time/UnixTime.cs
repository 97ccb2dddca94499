namespace Brask.Pellam;

/// <summary>Reads seconds since 1970-01-01 UTC, and between two such moments. What is beyond the calendar becomes its first or last second.</summary>
public static class UnixTime
{
    private static readonly double first = (DateTime.MinValue - DateTime.UnixEpoch).TotalSeconds;

    // A second early: so far away, a number this long is no longer exact.
    private static readonly double last = (DateTime.MaxValue - DateTime.UnixEpoch).TotalSeconds - 1;

    /// <returns>UTC.</returns>
    public static DateTime ToDate(double seconds) => DateTime.UnixEpoch.AddSeconds(Math.Clamp(seconds, first, last));

    public static TimeSpan ToSpan(double seconds) => TimeSpan.FromSeconds(Math.Clamp(seconds, first, last));
}
