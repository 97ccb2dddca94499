using System.Globalization;
using Brask.Pellam;
using Brask.Pellam.Services;

namespace Brask.Sarvik.UI;

/// <summary>Says how long ago something was, in the player's language.</summary>
public static class UITimeUtility
{
    private const int MINUTE = 60, HOUR = 3600, DAY = 86_400, MONTH = 30 * DAY, YEAR = 12 * MONTH;
    private const int MAX_RELATIVE_DAYS = 8;

    // Longest first: the threshold, the unit to count in, and the text id.
    private static readonly (int From, int Unit, string Text)[] _steps =
    [
        (2 * YEAR, YEAR, "ID_YEARS_AGO"),
        (YEAR, YEAR, "ID_YEAR_AGO"),
        (2 * MONTH, MONTH, "ID_MONTHS_AGO"),
        (MONTH, MONTH, "ID_MONTH_AGO"),
        (2 * DAY, DAY, "ID_DAYS_AGO"),
        (DAY, DAY, "ID_DAY_AGO"),
        (2 * HOUR, HOUR, "ID_HOURS_AGO"),
        (HOUR, HOUR, "ID_HOUR_AGO"),
        (2 * MINUTE, MINUTE, "ID_MINUTES_AGO"),
        (MINUTE, MINUTE, "ID_MINUTE_AGO"),
        (2, 1, "ID_SECONDS_AGO"),
    ];

    /// <summary>How long ago the date was. When that is more than a week, the day itself, and in another year its month.</summary>
    /// <param name="date">UTC.</param>
    public static string GetDeltaFromDate(DateTime date)
    {
        var now = ServiceLocator.Require<ITimeProvider>().GetUTCDateTime();
        var delta = now - date;
        if (delta.Days < MAX_RELATIVE_DAYS)
            return GetTimeStampInDeltaTextFormat(delta);
        var day = ToLocal(date);
        return day.ToString(day.Year == ToLocal(now).Year ? "M" : "Y", GetCulture());

        static DateTime ToLocal(DateTime utc) => DateTime.SpecifyKind(utc, DateTimeKind.Utc).ToLocalTime();
    }

    public static string GetTimeStampInDeltaTextFormat(TimeSpan delta)
    {
        long seconds = (long)delta.TotalSeconds;
        foreach (var (from, unit, text) in _steps)
            if (seconds >= from)
                return SafeFormat.Format(Texts.Localize(text), seconds / unit);
        return Texts.Localize("ID_NOW");
    }

    /// <summary>Whole seconds since 1970-01-01 UTC.</summary>
    public static double ConvertToUnixTimestamp(DateTime date) => Pellam.Utils.ConvertToUnixTimestamp(date);

    private static CultureInfo? GetCulture() => ServiceLocator.Require<ICultureProvider>().GetCultureInfo();
}
