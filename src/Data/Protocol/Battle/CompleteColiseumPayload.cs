/*
 * Extends the common completion payload with one id, sent as "cId".
 */
using Newtonsoft.Json;

namespace Brask.Client.Service;

public sealed class CompleteColiseumPayload : CompleteBattlePayload
{
    /// <summary>The coliseum's id.</summary>
    [JsonProperty("cId")] public string? CId;
}
