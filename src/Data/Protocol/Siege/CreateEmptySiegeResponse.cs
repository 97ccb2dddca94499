using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client.Service;

public sealed class CreateEmptySiegeResponse
{
    /// <summary>The player's party and attack talents, without an opponent.</summary>
    [JsonProperty("empty_siege")] public Siege EmptySiege { get; set; } = new();

    /// <summary>Null without one. The client remembers whether the player has left it.</summary>
    public OpenSiegeSearch? OpenSearch { get; set; }

    /// <summary>0 until the player has attacked in this season.</summary>
    public int Rank { get; set; }

    /// <summary>The season's end, as a Unix timestamp in seconds.</summary>
    public int EndTime { get; set; }

    /// <summary>The player's attacks, the oldest first.</summary>
    [JsonProperty("attack_history")] public List<Battle<SiegeBattlePayload>> AttackHsitory { get; set; } = [];
}
