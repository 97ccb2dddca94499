/*
 * Brings the inventory after a potion was used, or null when the answer lacks it.
 */
using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client.Service;

public sealed class UsePotionResponse
{
    [JsonProperty("inventory")] public Inventory? Inventory { get; set; }
}
