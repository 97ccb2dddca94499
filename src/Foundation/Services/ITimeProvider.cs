namespace Brask.Pellam.Services;

/// <summary>The game server's clock. Every timer of the game runs on it, not on the device's.</summary>
public interface ITimeProvider
{
    /// <returns>A Unix timestamp in seconds.</returns>
    double GetUTCTime();

    DateTime GetUTCDateTime();

    DateTime GetLocalTimeByUTCTimestamp(long utcTimestampSeconds);

    /// <param name="ts">Milliseconds since 1970-01-01 UTC, as the server sent them.</param>
    void UpdateLocalWithServerTime(double ts);
}
