using Brask.Simulation;
using Newtonsoft.Json;

namespace Brask.Client.Service;

/// <summary>What the server is told about a finished battle.</summary>
public class CompleteBattlePayload
{
    [JsonProperty("battleId")] public string? BattleId;
    [JsonProperty("replayData")] public SimReplay.SimReplayData? ReplayData;

    /// <summary>The heroes' ids in party order.</summary>
    [JsonProperty("party")] public List<string> Party = [];

    /// <summary>A <see cref="SimSystem.ResultTypes"/> value.</summary>
    [JsonProperty("result")] public int Result;

    /// <summary>Whether each star objective was achieved, by its id.</summary>
    [JsonProperty("stars", NullValueHandling = NullValueHandling.Include)]
    public Dictionary<string, bool>? Stars;

    [JsonProperty("gameEventLog")] public SimGameEventLog? GameEventLog;

    /// <summary>Remaining health in percent by hero id. Towers only.</summary>
    [JsonProperty("mercHealth", NullValueHandling = NullValueHandling.Include)]
    public Dictionary<string, int>? MercHealth;

    /// <summary>The loot drops that the player opened.</summary>
    [JsonProperty("lootIndexes", NullValueHandling = NullValueHandling.Include)]
    public List<int>? LootIndexes;

    [JsonProperty("simLogs", NullValueHandling = NullValueHandling.Include)]
    public SimEventLogController? SimLogs;

    [JsonProperty("simVersion")] public int SimVersion = BuildInfo.CL;
    [JsonProperty("simPlayer")] public SimSystem.SimPlayer? SimPlayer;
}
