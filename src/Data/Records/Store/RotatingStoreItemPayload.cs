/*
 * Carries a rotating store item's tier from JSON; it stays 0 when absent.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

public sealed class RotatingStoreItemPayload
{
    [JsonProperty("tier")] public int Tier { get; set; }
}
