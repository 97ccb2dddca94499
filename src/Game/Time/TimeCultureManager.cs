using System.Globalization;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Pellam;

/// <summary>
/// The game server's clock: its newest time, and what has passed on this device since that came. Before the server's
/// first answer it counts from 1970. Also knows how the player's language writes dates.
/// </summary>
public sealed class TimeCultureManager : ITimeProvider, ICultureProvider
{
    private const string CULTURE_ID = "ID_TIME_CULTURE_INFO";

    /// <summary>The server's newest time, in milliseconds since 1970-01-01 UTC.</summary>
    public double ServerTS { get; private set; }

    /// <summary>When it came, in seconds since the program started.</summary>
    public double DeltaTS { get; private set; }

    public static DateTime FromUnixTime(long seconds) => DateTime.UnixEpoch.AddSeconds(seconds);

    public double GetUTCTime() => Clock.RealNow - DeltaTS + (ServerTS / 1000);

    public double GetUTCTimeMilliseconds() => ServerTS + ((Clock.RealNow - DeltaTS) * 1000);

    public DateTime GetUTCDateTime() => DateTime.UnixEpoch.AddSeconds(GetUTCTime());

    /// <summary>A late answer, whose time is older than one that came before, changes nothing.</summary>
    public void UpdateLocalWithServerTime(double ts)
    {
        if (ts > ServerTS)
            (ServerTS, DeltaTS) = (ts, Clock.RealNow);
    }

    /// <summary>Whoever asks for it writes it next, so the thread's culture follows the language too.</summary>
    public DateTime GetLocalTimeByUTCTimestamp(long utcTimestampSeconds)
    {
        var local = FromUnixTime(utcTimestampSeconds).ToLocalTime();
        UpdateCurrentCulture();
        return local;
    }

    public DateTime UnixTimeStampToLocalDateTime(double seconds) => DateTime.UnixEpoch.AddSeconds(seconds).ToLocalTime();

    /// <summary>Seconds, moved by the time zone that the player signed in from.</summary>
    public double GetLocalTime() =>
        GetUTCTime() + ((ServiceLocator.Get<IUserProvider>()?.User?.TimeZone ?? 0) * (double)TimeConstants.SECONDS_IN_HOUR);

    public CultureInfo? GetCultureInfo() => UpdateCurrentCulture();

    /// <summary>Takes the culture that the player's texts name, for the thread too.</summary>
    public CultureInfo? UpdateCurrentCulture()
    {
        if (LocalizationManager.Instance?.FastLocalize(CULTURE_ID) is not { Length: > 0 } name)
            return null;
        if (CultureInfo.CurrentCulture.Name == name)
            return CultureInfo.CurrentCulture;
        try
        {
            return CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo(name, predefinedOnly: true);
        }
        catch (CultureNotFoundException)
        {
            return null;
        }
    }
}
