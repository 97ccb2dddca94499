using System.Globalization;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Pellam;

/// <summary>
/// The server clock: the latest server time plus the local time elapsed since. Before the first response it counts from
/// 1970. It also provides the culture for formatting.
/// </summary>
public sealed class TimeCultureManager : ITimeProvider, ICultureProvider
{
    private const string CULTURE_ID = "ID_TIME_CULTURE_INFO";

    /// <summary>Days and months are added to the server's time, so it must stay clear of the calendar's end.</summary>
    private static readonly double endOfServerTime = new DateTimeOffset(9000, 1, 1, 0, 0, 0, TimeSpan.Zero).ToUnixTimeMilliseconds();

    /// <summary>The server's newest time, in milliseconds since 1970-01-01 UTC.</summary>
    public double ServerTS { get; private set; }

    /// <summary>When that time was received, in seconds since the program started.</summary>
    public double DeltaTS { get; private set; }

    /// <summary>A time beyond the calendar becomes its first or last second.</summary>
    public static DateTime FromUnixTime(long seconds) => UnixTime.ToDate(seconds);

    public double GetUTCTime() => Clock.RealNow - DeltaTS + (ServerTS / 1000);

    public double GetUTCTimeMilliseconds() => ServerTS + ((Clock.RealNow - DeltaTS) * 1000);

    public DateTime GetUTCDateTime() => DateTime.UnixEpoch.AddSeconds(GetUTCTime());

    /// <summary>Ignores a late response whose time is older than one already received, and a time that can't be true.</summary>
    public void UpdateLocalWithServerTime(double ts)
    {
        if (ts > ServerTS && ts < endOfServerTime)
            (ServerTS, DeltaTS) = (ts, Clock.RealNow);
    }

    /// <summary>Also updates the thread's culture, since callers format the result next.</summary>
    public DateTime GetLocalTimeByUTCTimestamp(long utcTimestampSeconds)
    {
        var local = FromUnixTime(utcTimestampSeconds).ToLocalTime();
        UpdateCurrentCulture();
        return local;
    }

    public DateTime UnixTimeStampToLocalDateTime(double seconds) => UnixTime.ToDate(seconds).ToLocalTime();

    /// <summary>The server time in seconds, shifted by the player's time zone.</summary>
    public double GetLocalTime() =>
        GetUTCTime() + ((ServiceLocator.Get<IUserProvider>()?.User?.TimeZone ?? 0) * (double)TimeConstants.SECONDS_IN_HOUR);

    public CultureInfo? GetCultureInfo() => UpdateCurrentCulture();

    /// <summary>Uses the culture named in the player's texts, for this thread and the whole program.</summary>
    public CultureInfo? UpdateCurrentCulture()
    {
        if (LocalizationManager.Instance?.FastLocalize(CULTURE_ID) is not { Length: > 0 } name)
            return null;
        if (CultureInfo.CurrentCulture.Name == name && CultureInfo.DefaultThreadCurrentCulture?.Name == name)
            return CultureInfo.CurrentCulture;
        try
        {
            // The thread's own culture is lost when the callback that has set it returns.
            return CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.GetCultureInfo(name, predefinedOnly: true);
        }
        catch (CultureNotFoundException)
        {
            return null;
        }
    }
}
