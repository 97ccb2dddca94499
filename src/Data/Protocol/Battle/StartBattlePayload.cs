using Newtonsoft.Json;

namespace Brask.Client.Service;

/// <summary>Asks the server to start a battle.</summary>
public class StartBattlePayload(List<string> party, string? supportId)
{
    /// <summary>The heroes' ids in slot order.</summary>
    [JsonProperty("party")] public List<string> Party = party;
    [JsonProperty("supportId")] public string? SupportId = supportId;
    [JsonProperty("gameDataVersion")] public string GameDataVersion = "";
}
