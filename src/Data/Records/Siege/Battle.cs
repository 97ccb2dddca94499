using Brask.Simulation;
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>A battle of the past.</summary>
public sealed class Battle<T> where T : BattlePayload
{
    [JsonProperty("b_id")] public string BattleId { get; set; } = "";

    /// <summary>A Unix timestamp in seconds.</summary>
    public int TimeStamp { get; set; }

    /// <summary>The number of <see cref="ResultType"/>.</summary>
    public int Result { get; set; }

    public Dictionary<int, UserMercenary> Party { get; set; } = [];
    public List<ProductDrop> Rewards { get; set; } = [];
    public string GameDataVersion { get; set; } = "";
    public string GamePlayVersion { get; set; } = "";
    public string ClientVersion { get; set; } = "";

    /// <summary>The battle's record.</summary>
    public string matchData { get; set; } = "";

    public T? BattlePayload { get; set; }

    [JsonIgnore] public SimSystem.ResultTypes ResultType => (SimSystem.ResultTypes)Result;
}
