using Brask.Client.Model;
using Brask.Pellam;
using Newtonsoft.Json;

namespace Brask.Client.Service;

public abstract class GuildResponse : Response
{
    /// <summary>Null while a request to join waits for approval, and for a player without a clan.</summary>
    [JsonProperty("guild")] public Guild? Guild { get; set; }

    [JsonProperty("pos")] public int GlobalPosition { get; set; }

    [JsonProperty("online")] public int OnlineCount { get; set; }

    /// <summary><see cref="int.MinValue"/> when the answer doesn't carry it.</summary>
    [JsonProperty("daily_donations")] public int DailyDonations { get; set; } = int.MinValue;

    /// <summary>The time at which the member list was read.</summary>
    [JsonConverter(typeof(MillisecondEpochConverter))] public DateTime Timestamp { get; set; }
}
