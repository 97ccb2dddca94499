/*
 * Holds one chat message as the server's JSON describes it, tells its age in words and can take
 * over the content of another message. The JSON attributes define both the wire format and what
 * CopyMessage carries across.
 */
using Brask.Client.Model;
using Brask.Pellam;
using Newtonsoft.Json;

namespace Brask.Client.Service;

/// <summary>A clan message in the form of the game server's own chat.</summary>
public sealed class ServiceChatMessage
{
    private const long Day = 86_400;

    /// <summary>
    /// The order matters, because the search takes the first unit that fits. A year is 360 days,
    /// twelve of the 30-day months, so the text goes from 11 months straight to one year.
    /// </summary>
    private static readonly (long Seconds, string One, string Many)[] unitsDescending =
    [
        (360 * Day, "ID_YEAR_AGO", "ID_YEARS_AGO"),
        (30 * Day, "ID_MONTH_AGO", "ID_MONTHS_AGO"),
        (Day, "ID_DAY_AGO", "ID_DAYS_AGO"),
        (3600, "ID_HOUR_AGO", "ID_HOURS_AGO"),
        (60, "ID_MINUTE_AGO", "ID_MINUTES_AGO"),
        (1, "ID_SECOND_AGO", "ID_SECONDS_AGO"),
    ];

    [JsonProperty("from")] public string? From { get; set; }

    [JsonProperty("msg")] public string? Message { get; set; }

    /// <summary>A Unix timestamp in milliseconds.</summary>
    [JsonProperty("_t")] public long Timestamp { get; set; }

    [JsonProperty("room")] public string? Room { get; set; }

    [JsonProperty("type")] public int _messageType { get; set; }

    [JsonProperty("status")] public int _guildStatus { get; set; }

    [JsonProperty("_c")] public int StatusCounter { get; set; }

    [JsonProperty("payload")] public ServiceChatMessagePayload? Payload { get; set; }

    /// <summary>A donor's key for each donation.</summary>
    [JsonProperty("_d_by")] public List<string>? DonatedBy { get; set; }

    [JsonProperty("_d_nick")] public Dictionary<string, string>? DonationNicknames { get; set; }

    /// <summary>
    /// A typed view of the raw number, kept out of the JSON so that the value is not written twice.
    /// </summary>
    [JsonIgnore] public GuildFeedItemPayloadType MessageType => (GuildFeedItemPayloadType)_messageType;

    [JsonIgnore] public GuildUserStatus GuildStatus => (GuildUserStatus)_guildStatus;

    /// <returns>The age of the time, such as "3 hours ago".</returns>
    public static string GetTimeStampInDeltaTextFormat(long timestampMs)
    {
        var context = RecordContext.Current;
        // The age is in whole seconds. A time in the future gives a negative age and reads as now.
        long age = (long)(context.Now - timestampMs / 1000);
        if (age < 1)
            return context.Localize("ID_NOW");
        // An age of 1 or more always finds a unit, the last being one second. For 5400 seconds
        // that is the hour: less than 7200, so the singular text with 1. At 7200 it is the plural
        // with 2.
        var (seconds, one, many) = Array.Find(unitsDescending, unit => age >= unit.Seconds);
        return SafeFormat.Format(context.Localize(age < 2 * seconds ? one : many), age / seconds);
    }

    public string GetTimestampText() => GetTimeStampInDeltaTextFormat(Timestamp);

    public void CopyMessage(ServiceChatMessage source)
    {
        // Replace keeps lists and dictionaries from being merged: otherwise donors [a] updated
        // from [a, b] would become [a, a, b]. Including nulls lets a null in the source clear the
        // old value here.
        var replaceAll = new JsonSerializerSettings { ObjectCreationHandling = ObjectCreationHandling.Replace, NullValueHandling = NullValueHandling.Include };
        JsonConvert.PopulateObject(JsonConvert.SerializeObject(source, replaceAll), this, replaceAll);
    }
}
