using Newtonsoft.Json;

namespace Brask.Client.Service;

public sealed class StartBattleResponse<T> where T : StartBattleResponsePayload
{
    /// <summary>Every later request about the battle names it.</summary>
    [JsonProperty("battleId")] public string BattleId = "";
    [JsonProperty("payload")] public T? Payload;
}
