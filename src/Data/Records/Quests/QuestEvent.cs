/*
 * Places a contest in time and links it to its game data row. GetQuestTime compares the given time
 * with Start and End as they are. isAvailable first adds the offset, so with an offset of 2 the
 * contest opens and closes 7200 seconds earlier.
 */
using Brask.Client.Gamedata;
using Brask.Pellam;
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>A contest in which players or clans earn points. Its times are Unix timestamps in seconds.</summary>
public sealed class QuestEvent : ICacheable
{
    public enum Type
    {
        /// <summary>Has leaderboards and ranked rewards.</summary>
        Global = 0,
        Player = 1,
    }

    public enum QuestTime
    {
        Active = 0,
        Upcoming = 1,
        Previous = 2,
    }

    private QuestEventInfoData? data;

    [JsonProperty("_id")] public string ID { get; set; } = "";

    [JsonProperty("g_id")] public string GamedataID { get; set; } = "";

    [JsonProperty("start_time")] public long Start { get; set; }

    [JsonProperty("end_time")] public long End { get; set; }

    [JsonProperty("eventType")] public Type EventType { get; set; }

    public string CacheKey() => ID;

    public QuestEventInfoData? GetGameData()
    {
        // Only missing tables are logged. Null isn't cached, so a later call searches again.
        if (data == null && RecordContext.Current.Gamedata == null)
            LogManager.LogError("QuestEvent GetGameData is null");
        return data ??= RecordContext.Current.Gamedata?.QuestEventInfo.FindByPK(GamedataID);
    }

    /// <summary>
    /// Both ends are exclusive: with Start 100 and End 200, 100 is Upcoming, 150 Active and 200
    /// Previous.
    /// </summary>
    public QuestTime GetQuestTime(double timeNow) => timeNow <= Start ? QuestTime.Upcoming : timeNow >= End ? QuestTime.Previous : QuestTime.Active;

    /// <param name="timezoneOffset">In hours.</param>
    public bool isAvailable(double now, int timezoneOffset) => GetQuestTime(now + timezoneOffset * 3600) == QuestTime.Active;
}
