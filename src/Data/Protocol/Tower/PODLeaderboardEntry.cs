using Newtonsoft.Json;

namespace Brask.Client.Service;

public sealed class PODLeaderboardEntry
{
    [JsonProperty("_id")] public string ID { get; set; } = "";
    public string Username { get; set; } = "";
    public int Rank { get; set; }
    [JsonProperty("guild_name")] public string Guild { get; set; } = "";

    /// <summary>The highest floor won.</summary>
    public int Score { get; set; }

    /// <summary>The seconds spent on the floors won.</summary>
    public double Timestamp { get; set; }
}
