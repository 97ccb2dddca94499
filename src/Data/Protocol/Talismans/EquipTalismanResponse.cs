using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client.Service;

/// <summary>Hero and talisman after equipping or unequipping.</summary>
public sealed class EquipTalismanResponse
{
    [JsonProperty("mercenary")] public UserMercenary? Mercenary { get; set; }
    [JsonProperty("talisman")] public Talisman? Talisman { get; set; }
}
