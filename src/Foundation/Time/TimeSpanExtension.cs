using System.Globalization;
using System.Text;
using Brask.Pellam.Services;

namespace Brask.Pellam;

/// <summary>Writes durations with the player's unit signs, such as 02h:05m.</summary>
public static class TimeSpanExtension
{
    public const string TIME_SEPARATOR = ":";
    public const string LOC_PREFIX = "ID_TIME_FORMAT_";

    private const int Days = 0;
    private const int Hours = 1;
    private const int Seconds = 3;

    private static readonly string[] SuffixIds = [LOC_PREFIX + 0, LOC_PREFIX + 1, LOC_PREFIX + 2, LOC_PREFIX + 3];

    /// <summary>Hours, minutes and seconds, after the days when there are any or they are asked for.</summary>
    public static string GetFormattedTime(this TimeSpan duration, bool showDays)
    {
        var text = new StringBuilder();
        duration.GetFormattedTime(text, showDays);
        return text.ToString();
    }

    public static void GetFormattedTime(this TimeSpan duration, StringBuilder text, bool showDays) =>
        AppendUnits(text, duration, showDays || duration.Days > 0 ? Days : Hours, Seconds);

    /// <summary>At most <paramref name="maxUnits"/> units, from the first that is not 0.</summary>
    public static string GetFormattedTime(this TimeSpan duration, int maxUnits)
    {
        var text = new StringBuilder();
        duration.GetFormattedTime(text, maxUnits);
        return text.ToString();
    }

    public static void GetFormattedTime(this TimeSpan duration, StringBuilder text, int maxUnits)
    {
        if (maxUnits < 1)
        {
            duration.GetFormattedTime(text, showDays: false);
            return;
        }

        int first = Days;
        while (first < Seconds && ValueOf(duration, first) < 1)
            first++;
        AppendUnits(text, duration, first, Math.Min(Seconds, first + Math.Min(maxUnits, Seconds + 1) - 1));
    }

    private static void AppendUnits(StringBuilder text, TimeSpan duration, int first, int last)
    {
        for (int unit = first; unit <= last; unit++)
        {
            if (unit > first)
                text.Append(TIME_SEPARATOR);
            text.Append(CultureInfo.InvariantCulture, $"{ValueOf(duration, unit):00}").Append(SuffixOf(unit));
        }
    }

    private static int ValueOf(TimeSpan duration, int unit) => unit switch
    {
        Days => duration.Days,
        Hours => duration.Hours,
        Seconds => duration.Seconds,
        _ => duration.Minutes,
    };

    private static string SuffixOf(int unit)
    {
        string id = SuffixIds[unit];
        string? suffix = ServiceLocator.Get<ILocalizationProvider>()?.Localize(id);
        return suffix == null || suffix == id ? "" : suffix;
    }
}
