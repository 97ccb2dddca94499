/*
 * Adds the opponent's id to the common start data, empty text when absent.
 */
using Newtonsoft.Json;

namespace Brask.Client.Service;

public sealed class StartColiseumResponsePayload : StartBattleResponsePayload
{
    [JsonProperty("opponentId")] public string OpponentId { get; set; } = "";
}
