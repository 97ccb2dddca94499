using Newtonsoft.Json;

namespace Brask.Server;

/// <summary>Lays the repeating seasons of content/server/seasons.json out from the server's first day. They change at midnight UTC.</summary>
public static class SeasonCalendar
{
    public const string Siege = "siege";
    public const string Coliseum = "coliseum";
    public const string Tower = "tower";
    public const string Dungeon = "dungeon";
    public const string Contest = "contest";
    public const string Modifier = "modifier";

    public const long SecondsPerDay = 86_400;

    /// <summary>For each schedule of the kind, the season that started last. It may have ended.</summary>
    /// <param name="offset">-1 gives the seasons before those, 1 the next ones.</param>
    public static List<Season> Latest(ServerCall call, string kind, int offset = 0)
    {
        long today = (long)call.NowSeconds / SecondsPerDay;
        long firstDay = call.Store.Shared<FirstSeasonDay>().Day ??= today;
        return call.Content.Read<Dictionary<string, List<Schedule>>>("seasons")[kind].ConvertAll(schedule =>
        {
            long origin = firstDay - schedule.StartedDaysAgo;
            // Rounded down also before the first day: the clock may have been ahead then.
            long start = origin + ((long)Math.Floor((double)(today - origin) / schedule.EveryDays) + offset) * schedule.EveryDays;
            return new Season(kind, schedule.Id, start * SecondsPerDay, (start + schedule.Days) * SecondsPerDay);
        });
    }

    public static List<Season> Running(ServerCall call, string kind) => Latest(call, kind).FindAll(season => season.IsRunning(call));

    private sealed record Schedule(
        string Id, int Days, [property: JsonProperty("every_days")] int EveryDays, [property: JsonProperty("started_days_ago")] int StartedDaysAgo);

    private sealed class FirstSeasonDay
    {
        /// <summary>In days since 1970-01-01.</summary>
        public long? Day { get; set; }
    }
}
