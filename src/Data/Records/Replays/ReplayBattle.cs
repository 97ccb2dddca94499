/*
 * Describes a replayable battle by player, type, time, result and versions, without the battle's
 * recorded data.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>A battle of which the server has a replay.</summary>
public sealed class ReplayBattle : iCopyable<ReplayBattle>
{
    /// <summary>
    /// Filled from "_id", while the battle's own id comes from "b_id".
    /// </summary>
    [JsonProperty("_id")] public string userId { get; set; } = "";
    [JsonProperty("b_id")] public string battleId { get; set; } = "";
    [JsonProperty("battleType")] public string battleType { get; set; } = "";
    [JsonProperty("timestamp")] public int timestamp { get; set; }
    [JsonProperty("userName")] public string userName { get; set; } = "";
    [JsonProperty("clientVersion")] public string clientVersion { get; set; } = "";
    [JsonProperty("result")] public int result { get; set; }
    [JsonProperty("gameDataVersion")] public string gameDataVersion { get; set; } = "";

    /// <summary>
    /// Overwrites this entry in place, so code that holds it sees the new values. Each property is
    /// assigned by hand; one added above and not here would keep its old value.
    /// </summary>
    public void Copy(ReplayBattle newReplay)
    {
        userId = newReplay.userId;
        battleId = newReplay.battleId;
        battleType = newReplay.battleType;
        timestamp = newReplay.timestamp;
        userName = newReplay.userName;
        clientVersion = newReplay.clientVersion;
        result = newReplay.result;
        gameDataVersion = newReplay.gameDataVersion;
    }
}
