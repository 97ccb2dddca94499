using Brask.Client.Service;
using Newtonsoft.Json;

namespace Brask.Sarvik.Managers;

public sealed class CompleteSiegeData : CompleteBattlePayload
{
    /// <summary>Each attacker's might by party position.</summary>
    [JsonProperty("userMight")] public Dictionary<int, int> UserMight = [];

    /// <summary>Each defender's might by party position.</summary>
    [JsonProperty("opponentMight")] public Dictionary<int, int> OpponentMight = [];

    /// <summary>The castle rooms that the attacker completed.</summary>
    [JsonProperty("sectionRewardIndexes")] public List<int> SectionRewardIndexes = [];
}
